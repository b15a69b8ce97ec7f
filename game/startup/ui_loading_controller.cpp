#include "game/startup/ui_loading_controller.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/frame/app_manager.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/startup/player_data_loading.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "state/common/debug_info.h"

namespace game {

COMPONENT(UILoadingProgressView)

void UILoadingProgressView::Describe(Description& d) {
  d.Fields<&UILoadingProgressView::DownloadSlider_, &UILoadingProgressView::DownloadLabel_>();
}

void UILoadingProgressView::UpdateConnectingProgress(const DownloadingProgressData& data,
                                                     const std::string& rest) {
  DownloadSlider_->SetValue(data.ProgressValue());
  DownloadLabel_->SetText(fmt::format("{:.2f}%{}", data.ProgressValue() * 100, rest));
}

void UILoadingController::Describe(Description& d) {
  d.Fields<&UILoadingController::Panel_, &UILoadingController::LoadingTextView_,
           &UILoadingController::ProgressView_>();
}

void UILoadingController::Init(LoginManager* login) {
  login_ = login ? login : &object().Add<LoginManager>();
  UIPanelExtension::SetHighPriority(*Panel_);
  WebViewBannerController::CloseBannerStatic();
  LoadingTextView_->Init("");
  SetLoadingText(LoadType::Connect);
  const auto show = [this](const DownloadingProgressData& data) {
    ProgressView_->UpdateConnectingProgress(data, login_->LoadingRestText());
  };
  login_->progress->did_change_event.Add(Guard(this, show));
  show(*login_->progress);
}

void UILoadingController::SetLoadingText(LoadType type) {
  const bool connect = type == LoadType::Connect;
  Object& text = LoadingTextView_->object();
  text.SetPosition({connect ? 10.f : 0.f, text.position().y, text.position().z});
  LoadingTextView_->SetLabelPos({connect ? -200.f : -150.f, 0, 0});
  LoadingTextView_->SetLoadingText(connect ? "Now Connecting" : "Now Loading");
}

void UILoadingController::StartDownloadConnecting(DidLoad did_end) {
  Start(LoadAll(std::move(did_end)));
}

Routine UILoadingController::LoadAll(DidLoad did_end) {
  co_await login_->Download();
  if (ask_first && AppManager::CurrentScene() == Scene::Title) co_await ask_first();
  SetLoadingText(LoadType::Load);
  RequestAllPlayerData(login_->progress, std::move(did_end));
}

void UILoadingController::StartGetDataConnecting(std::function<void()> did_end) {
  SetLoadingText(LoadType::Load);
  RequestUpdatePlayerData(login_->progress, std::move(did_end));
}

void UILoadingController::StartTutorialConnecting(std::function<void()> did_end) {
  login_->progress->Reset();
  login_->progress->AddNeedDownloadNum(1);
  login_->progress->AddDownloadEndNum(1);
  ProgressView_->UpdateConnectingProgress(*login_->progress, "");
  did_end();
}

}  // namespace game
