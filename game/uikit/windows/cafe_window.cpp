/*
 * Keeps a stack of functions that build pages, and shows the page of the top one. AddPage pushes
 * and builds; GoBack pops and rebuilds the one below, or closes the window if none is left. A
 * built page goes to Place, which hides the view and starts Fill; Fill pops the view in once the
 * page is ready.
 */
#include "game/uikit/windows/cafe_window.h"

#include "engine/object/world.h"
#include "game/net/server_line.h"
#include "state/story/tutorials.h"

namespace game {

// --- the window ---

COMPONENT(CafeWindow)

void CafeWindow::AddPage(Page page) {
  if (closing_) return;
  // Pushed before it is built: if the layout lacks the right component, Build calls GoBack, which
  // must remove this entry and not the one before.
  pages_.push_back(page);
  RemovePage();
  page();
}

void CafeWindow::GoBack() {
  if (pages_.empty() || closing_) return;
  RemovePage();
  pages_.pop_back();
  if (!pages_.empty()) {
    // A copy, because building may replace or remove the entry in pages_ while the function runs.
    const Page build = pages_.back();
    return build();
  }
  if (did_go_back) did_go_back();
  Close();
}

void CafeWindow::SetLoading(bool on) {
  // Passes on changes only, so that repeated calls with false don't hide the cup more often than
  // it was shown.
  if (std::exchange(loading_, on) != on) TheServerLine().ShowSceneCup(on);
}

void CafeWindow::RemovePage() {
  SetLoading(false);
  if (!shown_) return;
  shown_->window_ = nullptr;
  shown_->object().SetActive(false);  // ends its routines in this frame, too: they need the window
  shown_->object().Destroy();
  shown_ = nullptr;
}

void CafeWindow::Place(PageBase& page, Routine filling) {
  shown_ = page;
  page.window_ = *this;
  int depth = View_->PanelMain()->depth();
  // Panels get rising depths in the order of the list: with the main panel at 10 they get 11, 12,
  // 13.
  for (Panel* panel : page.object().GetAllBelow<Panel>()) panel->SetDepth(++depth);
  SetLoading(true);  // before the page starts: it may be ready at once
  View_->object().SetScale({0, 0, 0});
  // Runs on the page, not on the window: if RemovePage deactivates the page, an unfinished filling
  // ends with it and can't pop the window in for the next page.
  page.Start(Fill(std::move(filling)));
  View_->SetPanelChildren();
  View_->ChangeButtonList(page.object());
  View_->SetEnabled(false);
}

Routine CafeWindow::Fill(Routine filling) {
  co_await std::move(filling);
  state::Tutorials::EndWait();
  SetLoading(false);
  // The window may have been closed while the page was filling; popping in now would bring it
  // back.
  if (closing_) co_return;
  co_await View_->PopIn();
  View_->SetEnabled(true);
}

Outcome CafeWindow::Close() {
  closing_ = true;
  return WindowBase::Close();
}

// --- a page ---

void PageBase::Describe(Description& d) {
  d.Handlers<&PageBase::OnClose>();
  d.Handler("OnSortClick", &PageBase::DropDownListWait);
}

void PageBase::OnClose() {
  if (window_) window_->GoBack();
}

void PageBase::DropDownListWait() {
  Start([]() -> Routine {
    Object* list = nullptr;
    // Looks again until the list exists, as it may be created after the click.
    co_await Until([&list] { return (list = TheWorld().Find("Drop-down List")) != nullptr; });
    if (Panel* panel = list->Get<Panel>()) panel->SetLayer(Layer::TopLayer);
  });
}

}  // namespace game
