/*
 * Shows one page at a time and keeps a builder for each opened page in pages_, so that going back
 * builds the earlier page anew. AddPage and BackView remove the page on show before they run a
 * builder. Place takes over a page, shrinks the window to nothing and starts Fill, which pops the
 * window in once the page is ready. After Close has begun, pages are neither added nor gone back
 * to.
 */
#include "game/uikit/dialogs/dialog_view_manager_base.h"

#include "engine/object/world.h"
#include "game/net/net_manager.h"
#include "state/story/tutorial_manager.h"

namespace game {

// --- the window ---

void DialogViewManagerBase::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&DialogViewManagerBase::ObjectPanel_>();
}

void DialogViewManagerBase::AddPage(Page page) {
  if (closing_) return;
  pages_.push_back(page);
  RemovePage();
  page();
}

void DialogViewManagerBase::BackView() {
  if (pages_.empty() || closing_) return;
  RemovePage();
  pages_.pop_back();
  if (!pages_.empty()) {
    // A copy, since the builder may change pages_ while it runs. With pages A and B open, the
    // first call rebuilds A and the second closes the window.
    const Page build = pages_.back();
    return build();
  }
  if (did_go_back) did_go_back();
  Close(nullptr);
}

void DialogViewManagerBase::SetLoading(bool on) {
  // Passes on changes only, so each true is followed by one false however often this is called.
  if (std::exchange(loading_, on) != on) NetManager::Inst().DisplayLoadingWheel(on);
}

void DialogViewManagerBase::RemovePage() {
  // A page can go while it is still loading. Its Fill ends with it and could no longer turn the
  // wheel off.
  SetLoading(false);
  if (!shown_) return;
  // Cut first, so that a tap on the old page's close button can't go back once more.
  shown_->manager_ = nullptr;
  shown_->object().Destroy();
  shown_ = nullptr;
}

void DialogViewManagerBase::Place(DialogViewControllerBase& page, Routine filling) {
  shown_ = page;
  page.manager_ = *this;
  SetLoading(true);  // before the page begins: it may be ready at once
  View_->object().SetScale({0, 0, 0});
  // Runs on the page, not on the window, so that it stops when the page is destroyed.
  page.Start(Fill(std::move(filling)));
  int depth = 0;
  // One above the window's own depth: 21 for a window at 20.
  if (View_->GetPanelDepth(depth)) UIPanelExtension::SetPriorityChildren(page.Panels_, depth + 1);
  View_->SetPanelChildren();
  View_->ChangeButtonList(page.object());
  View_->SetEnabled(false);
}

Routine DialogViewManagerBase::Fill(Routine filling) {
  co_await std::move(filling);
  state::TutorialManager::EndWait();
  SetLoading(false);
  // A window that is closing must not pop in again. Otherwise it is enabled only when the
  // animation has ended.
  if (!closing_) View_->PlayWindow(true, Guard(this, [this] { View_->SetEnabled(true); }));
}

void DialogViewManagerBase::Close(std::function<void()> did_end) {
  // Set before the closing animation, during which taps could still ask for another page.
  closing_ = true;
  CloseNoDestroy(Guard(this, [this, did_end] {
    if (did_end) did_end();
    ObjectPanel_ = nullptr;
    RemovePage();
    object().Destroy();
  }));
}

// --- a page ---

void DialogViewControllerBase::Describe(Description& d) {
  d.Fields<&DialogViewControllerBase::Panels_>();
  d.Handlers<&DialogViewControllerBase::OnClose>();
  d.Handler("OnSortClick", &DialogViewControllerBase::DropDownListWait);
}

void DialogViewControllerBase::OnClose() {
  if (manager_) manager_->BackView();
}

void DialogViewControllerBase::DropDownListWait() {
  Start([]() -> Routine {
    Object* list = nullptr;
    // The list doesn't exist yet at the click, so it is looked for by name until it appears.
    co_await Until([&list] { return (list = World::Inst().Find("Drop-down List")) != nullptr; });
    if (Panel* panel = list->Get<Panel>()) panel->SetLayer(Layer::TopLayer);
  });
}

}  // namespace game
