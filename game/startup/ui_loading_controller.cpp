/*
 * Common ground of the loading screens: it ties a bar and a line of text to the progress of a
 * LoginManager and runs the loads that feed it. Init must come first, because it chooses login_,
 * which both loads use. LoadAll downloads and then fetches the whole player, while LoadNews asks
 * only for updates. Both hand the same progress object on, so the bar follows without further
 * calls.
 */
#include "game/startup/ui_loading_controller.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/frame/app_manager.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/startup/player_data_loading.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "state/common/debug_info.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"

namespace game {

COMPONENT(UILoadingProgressView)

void UILoadingProgressView::UpdateConnectingProgress(const DownloadingProgressData& data,
                                                     const std::string& rest) {
  DownloadSlider_->SetValue(data.Share());
  // The share is scaled for the label only: 0.3333 on the bar reads "33.33%".
  DownloadLabel_->SetText(fmt::format("{:.2f}%{}", data.Share() * 100, rest));
}

void UILoadingController::Describe(Description& d) {
  d.Fields<&UILoadingController::Panel_, &UILoadingController::LoadingTextView_,
           &UILoadingController::ProgressView_>();
}

void UILoadingController::Init(LoginManager* login) {
  // Without a login from the caller, the screen adds one to its own object, so login_ is set from
  // here on.
  login_ = login ? login : &object().Add<LoginManager>();
  UIPanelExtension::SetHighPriority(*Panel_);
  WebViewBannerController::CloseBannerStatic();
  LoadingTextView_->Init("");
  SetLoadingText(LoadType::Connect);
  const auto show = [this](const DownloadingProgressData& data) {
    ProgressView_->UpdateConnectingProgress(data, login_->LoadingRestText());
  };
  login_->progress->did_change.Add(Guard(this, show));
  // The event reports only changes, so the first state is drawn by hand.
  show(*login_->progress);
}

void UILoadingController::SetLoadingText(LoadType type) {
  const bool connect = type == LoadType::Connect;
  Object& text = LoadingTextView_->object();
  // Only x differs between the two texts; y and z stay as they are.
  text.SetPosition({connect ? 10.f : 0.f, text.position().y, text.position().z});
  LoadingTextView_->SetLabelPos({connect ? -200.f : -150.f, 0, 0});
  LoadingTextView_->SetLoadingText(connect ? "Now Connecting" : "Now Loading");
}

WaitFor UILoadingController::Appeared() {
  // Also ends when the screen is gone, so that nobody waits for a screen that can no longer
  // appear.
  return Until([self = Ref(this)] { return !self || self->has_appeared_; });
}

RoutineOf<UILoadingController::Bonuses> UILoadingController::LoadAll() {
  co_await login_->Download();
  // Stands between the download and the player's data, so the answer is there before anything is
  // requested.
  if (ask_first && AppManager::CurrentScene() == state::Scene::Title) co_await ask_first();
  SetLoadingText(LoadType::Load);
  co_return co_await RequestAllPlayerData(login_->progress);
}

Routine UILoadingController::LoadNews() {
  SetLoadingText(LoadType::Load);
  if (state::GameDataInfo::Inst().tutorial->AreFirstStepsLeft()) {  // the server has nothing new then
    // One needed and one done make a full bar without a request. The reset comes first so that
    // earlier counts do not mix in.
    login_->progress->Reset();
    login_->progress->AddNeeded(1);
    login_->progress->AddDone(1);
    co_return;
  }
  co_await RequestUpdatePlayerData(login_->progress);
}

}  // namespace game
