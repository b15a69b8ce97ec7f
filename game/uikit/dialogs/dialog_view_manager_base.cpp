#include "game/uikit/dialogs/dialog_view_manager_base.h"

#include "base/log.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/net/net_manager.h"
#include "state/story/tutorial_manager.h"

namespace game {

// --- the window ---

void DialogViewManagerBase::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&DialogViewManagerBase::ObjPanel_, &DialogViewManagerBase::dialog_>();
}

void DialogViewManagerBase::AddView(int view, PageParam param) {
  pages_.push_back({view, std::move(param)});
}

void DialogViewManagerBase::ChangeLastParam(PageParam param) {
  if (!pages_.empty()) pages_.back().param = std::move(param);
}

void DialogViewManagerBase::ChangeView(int nextView, PageParam param) {
  if (closing_) return;
  AddView(nextView, param);
  RemovePage(true, false);
  ChangePrefab(GetViewPrefabName(nextView), param);
}

bool DialogViewManagerBase::BackView() {
  if (pages_.empty() || closing_) return false;
  RemovePage(false, false);
  pages_.pop_back();
  if (pages_.empty()) {
    Close(nullptr, true);
  } else {
    const Page page = pages_.back();
    ChangePrefab(GetViewPrefabName(page.view), page.param);
  }
  return true;
}

void DialogViewManagerBase::SetLoading(bool on) {
  if (std::exchange(loading_, on) != on) NetManager::Inst().DisplayLoadingWheel(on);
}

void DialogViewManagerBase::RemovePage(bool tell, bool backOn) {
  SetLoading(false);
  Object* page = nowViewPrefab_.get();
  nowViewPrefab_ = nullptr;
  if (!page) return;
  if (tell) page->Get<DialogViewControllerBase>()->Destroy(backOn);
  page->Destroy();
}

void DialogViewManagerBase::ChangePrefab(const std::string& prefabName, const PageParam& param) {
  Object& made = Instantiate(prefabName, ObjPanel_.get());
  auto* page = made.Get<DialogViewControllerBase>();
  if (!page) {
    base::LogError("{} is no page", prefabName);
    made.Destroy();
    BackView();
    return;
  }
  nowViewPrefab_ = made;
  SetLoading(true);  // before the page begins: it may be ready at once
  page->Init(*this);
  View_->object().SetScale({0, 0, 0});
  page->Init(param, Bind(this, &DialogViewManagerBase::CallInitEnd));
  int depth = 0;
  if (View_->GetPanelDepth(depth)) page->SetPanelDepthRec(depth + 1);
  View_->SetPanelChildren();
  View_->ChangeButtonList(made);
  View_->SetEnabled(false);
}

void DialogViewManagerBase::CallInitEnd() {
  SetLoading(false);
  if (closing_) return;
  View_->PlayWindow(true, Guard(this, [this] { View_->SetEnabled(true); }));
}

void DialogViewManagerBase::Close(std::function<void()> didEnd, bool backOn) {
  closing_ = true;
  CloseNoDestroy(Guard(this, [this, didEnd, backOn] {
    if (didEnd) didEnd();
    ObjPanel_ = nullptr;
    RemovePage(true, backOn);
    pages_.clear();
    object().Destroy();
    if (DidCloseCallBack) std::exchange(DidCloseCallBack, nullptr)();
  }));
}

// --- a page ---

void DialogViewControllerBase::Describe(Description& d) {
  d.Fields<&DialogViewControllerBase::Panels_>();
}

void DialogViewControllerBase::Init(const PageParam&, std::function<void()> didInitEnd) {
  did_init_end_ = std::move(didInitEnd);
}

void DialogViewControllerBase::InitEnd() {
  if (!did_init_end_) return;
  TutorialManager::Util::SetStopper(false);
  did_init_end_();
}

void DialogViewControllerBase::Destroy(bool backOn) {
  const Ref<DialogViewManagerBase> manager = std::exchange(manager_, nullptr);
  if (manager && backOn) manager->BackView();
}

void DialogViewControllerBase::DropDownListWait() {
  Start([]() -> Routine {
    Object* list = nullptr;
    co_await Until([&list] { return (list = World::Inst().Find("Drop-down List")) != nullptr; });
    if (Panel* panel = list->Get<Panel>()) panel->SetLayer(Layer::TopLayer);
  });
}

void DialogViewControllerBase::SetPanelDepthRec(int depth) {
  UIPanelExtension::SetPriorityChildren(Panels_, depth);
}

}  // namespace game
