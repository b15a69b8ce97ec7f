/*
 * Connects a bar and a line of text with the progress of a LoginManager and offers three ways to
 * load: everything, only updates, or nothing at all. Init must run before any of them, since they
 * all use login_. The progress object is shared with the requests, and its change event redraws
 * the bar. The end of a load reaches the caller through a callback.
 */
#include "game/startup/ui_loading_ctrl.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/frame/app_mng.h"
#include "game/frame/webview_banner_controller.h"
#include "game/startup/player_data_loading.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "state/common/debug_info.h"

namespace game {

COMPONENT(UILoadingProgressView)

void UILoadingProgressView::Describe(Description& d) {
  d.Fields<&UILoadingProgressView::downLoadSlider_, &UILoadingProgressView::downLoadLabel_>();
}

void UILoadingProgressView::UpdateConnectingProgress(const DownloadingProgessData& data,
                                                     const std::string& rest) {
  downLoadSlider_->SetValue(data.ProgressValue());
  downLoadLabel_->SetText(fmt::format("{:.2f}%{}", data.ProgressValue() * 100, rest));
}

void UILoadingCtrl::Describe(Description& d) {
  d.Fields<&UILoadingCtrl::Panel_, &UILoadingCtrl::LoadingTextView_, &UILoadingCtrl::ProgressView_>();
}

void UILoadingCtrl::Init(LoginManager* login) {
  // A null login gets a manager on the screen's own object, so the code below need not ask again.
  login_ = login ? login : &object().Add<LoginManager>();
  UIPanelExtension::SetHighPriority(*Panel_);
  WebviewBannerController::CloseBannerStatic();
  LoadingTextView_->Init("");
  SetLoadingText(LoadType::Connect);
  // Reads login_ at each call, so login_ has to be set before this is first used.
  const auto show = [this](const DownloadingProgessData& data) {
    ProgressView_->UpdateConnectingProgress(data, login_->LoadingRestText());
  };
  login_->Progress->DidChangeEvent.Add(Guard(this, show));
  // Draws the starting state, as the event speaks up only at the next change.
  show(*login_->Progress);
}

void UILoadingCtrl::SetLoadingText(LoadType type) {
  const bool connect = type == LoadType::Connect;
  Object& text = LoadingTextView_->object();
  text.SetPosition({connect ? 10.f : 0.f, text.position().y, text.position().z});
  LoadingTextView_->SetLabelPos({connect ? -200.f : -150.f, 0, 0});
  LoadingTextView_->SetLoadingText(connect ? "Now Connecting" : "Now Loading");
}

void UILoadingCtrl::StartDownloadConnecting(DidLoad didEnd) {
  Start(LoadAll(std::move(didEnd)));
}

Routine UILoadingCtrl::LoadAll(DidLoad didEnd) {
  // The routine goes on only when the download calls back; the player's data must not be requested
  // earlier.
  co_await Called([this](auto end) { login_->StartDataDownload(end); });
  if (AskFirst && AppMng::CurrentScene() == Scene::Title) co_await AskFirst();
  SetLoadingText(LoadType::Load);
  // Not waited for: this routine ends here, and didEnd travels on with the request.
  RequestAllPlayerData(login_->Progress, std::move(didEnd));
}

void UILoadingCtrl::StartGetDataConnecting(std::function<void()> didEnd) {
  SetLoadingText(LoadType::Load);
  RequestUpdatePlayerData(login_->Progress, std::move(didEnd));
}

void UILoadingCtrl::StartTutorialConnecting(std::function<void()> didEnd) {
  // Clears old counts, then one of one fills the bar, though nothing is loaded.
  login_->Progress->Reset();
  login_->Progress->AddNeedDownloadNum(1);
  login_->Progress->AddDownloadEndNum(1);
  // Comes after the counts, so that the label ends up without the rest text that the change event
  // adds.
  ProgressView_->UpdateConnectingProgress(*login_->Progress, "");
  // Runs before this method returns, unlike a callback that waits for an answer, so the caller
  // must have everything ready by then.
  didEnd();
}

}  // namespace game
