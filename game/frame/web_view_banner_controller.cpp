/*
 * Slides a news tab between two positions and moves it aside while windows are open. A window
 * opening snaps it to LeftPos_ without touching is_open_, so when all are closed it can return as
 * the player left it. The page loads on the first OpenBannerStatic that is not held back. The
 * static methods work through inst_, so they do nothing before OnLayout.
 */
#include "game/frame/web_view_banner_controller.h"

#include "engine/object/description.h"
#include "game/frame/ui_dialog_web_view.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"
#include "wire/api/pages.h"

namespace game {
namespace {

bool IsHome() {
  return state::GameDataInfo::Inst().visiting_cafe->IsHome();
}

}  // namespace

COMPONENT(WebViewBannerController)
void WebViewBannerController::Describe(Description& d) {
  d.Field("Page", &WebViewBannerController::page_);
  d.Fields<&WebViewBannerController::TweenPos_, &WebViewBannerController::LeftPos_,
           &WebViewBannerController::RightPos_>();
  d.Handlers<&WebViewBannerController::OnClickBannerTab, &WebViewBannerController::OnEndTween>();
}

void WebViewBannerController::OnLayout() {
  inst_ = this;
  hears_windows_ = {UIDialogViewBase::did_open.Hear(CloseBannerStatic),
                    UIDialogViewBase::did_close_all.Hear([] {
                      if (IsOpen()) OpenBannerStatic();
                    })};
  page_->message.Add([](const std::string&) { OpenAllNews(); });
}

bool WebViewBannerController::IsHeld() const {
  return is_tweening_ || !state::GameDataInfo::Inst().tutorial->is_first_tutorial_finished;
}

void WebViewBannerController::PlayTweenTab(bool out) {
  is_tweening_ = true;
  out ? TweenPos_->Play() : TweenPos_->PlayBack();
}

void WebViewBannerController::OnEndTween() {
  is_tweening_ = false;
}

void WebViewBannerController::OpenBannerStatic() {
  if (!inst_ || !inst_->object().IsActive() || inst_->IsHeld()) return;
  if (inst_->page_->address().empty()) {
    // An empty address marks the first showing. At home with is_open_at_home_ false this gives
    // false: the page loads, but the tab stays in.
    inst_->is_open_ = IsHome() && is_open_at_home_;
    inst_->page_->Load(
        NetManager::Inst().PageUrl(std::make_shared<wire::RequestWebViewNotificationListViewBanner>()));
    if (inst_->is_open_) inst_->PlayTweenTab(true);
  } else if (inst_->is_open_) {
    inst_->object().SetPosition(inst_->RightPos_);
  }
}

void WebViewBannerController::CloseBannerStatic() {
  if (!inst_) return;
  inst_->TweenPos_->Stop();
  // A tween cut short must not leave IsHeld true, which would block clicks and reopening.
  inst_->is_tweening_ = false;
  inst_->object().SetPosition(inst_->LeftPos_);
}

void WebViewBannerController::OnClickBannerTab() {
  if (IsHeld()) return;
  // Goes by where the tab stands, not by is_open_: at x = 22 a click opens it, at 294 it closes
  // it.
  is_open_ = object().position().x <= LeftPos_.x;
  if (IsHome()) is_open_at_home_ = is_open_;
  PlayTweenTab(is_open_);
}

Outcome WebViewBannerController::OpenAllNews() {
  CloseBannerStatic();
  co_await UIDialogWebView::OpenWebViewBanner(wire::RequestWebViewTopIndex());
  OpenBannerStatic();
  co_return true;
}

}  // namespace game
