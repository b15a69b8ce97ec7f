/*
 * Slides a news tab in and out and hides it while windows are open. The player's choice lives in
 * the static isBannerOpen_, which outlasts the scene, while the page, the tween and the positions
 * belong to the component in inst_. Closing for a window leaves that choice alone, so
 * OpenBannerStatic can restore it.
 */
#include "game/frame/webview_banner_controller.h"

#include "engine/object/description.h"
#include "game/frame/dialog_web_view.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"
#include "wire/api/pages.h"

namespace game {

COMPONENT(WebviewBannerController)
void WebviewBannerController::Describe(Description& d) {
  d.Field("Page", &WebviewBannerController::page_);
  d.Fields<&WebviewBannerController::tweenPos_, &WebviewBannerController::leftPos_,
           &WebviewBannerController::rightPos_>();
  d.Handlers<&WebviewBannerController::OnClickBannerTab, &WebviewBannerController::OnEndTween>();
}

void WebviewBannerController::OnLayout() {
  inst_ = this;
  hears_windows_ = {UIDialogViewBase::DidOpen.Hear(CloseBannerStatic), UIDialogViewBase::DidCloseAll.Hear([] {
                      if (IsOpenFlg()) OpenBannerStatic();
                    })};
  page_->message.Add(Bind(this, &WebviewBannerController::OpenAllNews));
}

bool WebviewBannerController::IsHeld() const {
  // Holds back opening and clicks, but not CloseBannerStatic, which may interrupt a tween.
  return isTweening_ || !GameDataInfo::Inst().Tutorial->IsFirstTutorialFinished;
}

void WebviewBannerController::PlayTweenTab(bool out) {
  isTweening_ = true;
  out ? tweenPos_->Play() : tweenPos_->PlayBack();
}

void WebviewBannerController::OnEndTween() {
  isTweening_ = false;
}

void WebviewBannerController::OpenBannerStatic() {
  if (!inst_ || !inst_->object().IsActive() || inst_->IsHeld()) return;
  // The first showing loads the page and slides the tab out; later ones find an address and jump
  // straight to rightPos_.
  if (inst_->page_->address().empty()) {
    inst_->page_->Load(
        NetManager::Inst().PageUrl(std::make_shared<wire::RequestWebViewNotificationListViewBanner>()));
    if (isBannerOpen_) inst_->PlayTweenTab(true);
  } else if (isBannerOpen_) {
    inst_->object().SetPosition(inst_->rightPos_);
  }
}

void WebviewBannerController::CloseBannerStatic() {
  if (!inst_) return;
  inst_->tweenPos_->Stop();
  // Stands in for OnEndTween when the tween is cut short; otherwise IsHeld could stay true.
  inst_->isTweening_ = false;
  inst_->object().SetPosition(inst_->leftPos_);
}

void WebviewBannerController::OnClickBannerTab() {
  if (IsHeld()) return;
  // Taken from the position, so a tab that was put away while still wanted opens on a click
  // instead of toggling to closed.
  isBannerOpen_ = object().position().x <= leftPos_.x;
  PlayTweenTab(isBannerOpen_);
}

void WebviewBannerController::OpenAllNews() {
  CloseBannerStatic();
  Dialog_WebView::OpenWebViewBanner(wire::RequestWebViewTopIndex(), OpenBannerStatic);
}

}  // namespace game
