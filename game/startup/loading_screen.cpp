/*
 * Drives a progress bar from a GameLogin's progress and runs what the screen waits for. Init must
 * come first, because LoadAll and LoadNews use the login_ that it sets. From then on each change
 * of the progress redraws the bar, first for the downloads and then for the player's data.
 */
#include "game/startup/loading_screen.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/frame/news_tab.h"
#include "game/frame/the_game.h"
#include "game/startup/player_data_loading.h"
#include "game/uikit/windows/panel_priority.h"
#include "state/common/debug.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"

namespace game {

COMPONENT(LoadingBar)

void LoadingBar::Show(const LoadingProgress& progress, const std::string& step) {
  DownloadSlider_->SetValue(progress.Share());
  const float percent = progress.Share() * 100;
  DownloadLabel_->SetText(percent == 0 ? "" : fmt::format("{:.2f}%{}", percent, step));
}

void LoadingScreen::Describe(Description& d) {
  d.Fields<&LoadingScreen::Panel_, &LoadingScreen::Cup_, &LoadingScreen::Bar_>();
}

void LoadingScreen::Init(GameLogin* login) {
  login_ = login ? login : &object().Add<GameLogin>();
  PanelPriority::SetHighPriority(*Panel_);
  NewsTab::PutAway();
  Cup_->Init("");
  SetLoadingText(CupWords::Connect);
  const auto show = [this](const LoadingProgress& progress) { Bar_->Show(progress, login_->StepText()); };
  login_->progress->did_change.Add(Guard(this, show));
  // did_change fires only on a change, so the starting state is drawn here.
  show(*login_->progress);
}

void LoadingScreen::SetLoadingText(CupWords type) {
  const bool connect = type == CupWords::Connect;
  Object& text = Cup_->object();
  text.SetPosition({connect ? 10.f : 0.f, text.position().y, text.position().z});
  Cup_->SetLabelPos({connect ? -200.f : -150.f, 0, 0});
  Cup_->SetLoadingText(connect ? "Now Connecting" : "Now Loading");
}

WaitFor LoadingScreen::Appeared() {
  // The lambda holds a Ref instead of the bare pointer, so the wait also ends when the screen is
  // gone.
  return Until([self = Ref(this)] { return !self || self->has_appeared_; });
}

RoutineOf<LoadingScreen::Bonuses> LoadingScreen::LoadAll() {
  co_await login_->Download();
  if (ask_first && TheGame::CurrentScene() == state::Scene::Title) co_await ask_first();
  SetLoadingText(CupWords::Load);
  co_return co_await RequestAllPlayerData(login_->progress);
}

Routine LoadingScreen::LoadNews() {
  SetLoadingText(CupWords::Load);
  if (state::ThePlayer().tutorial->AreFirstStepsLeft()) {  // the server has nothing new then
    // A separate progress of 1 of 1 fills the bar to "100.00%" and leaves the shared one
    // untouched.
    LoadingProgress whole;
    whole.AddNeeded(1);
    whole.AddDone(1);
    Bar_->Show(whole, "");
    co_return;
  }
  co_await RequestUpdatePlayerData(login_->progress);
}

}  // namespace game
