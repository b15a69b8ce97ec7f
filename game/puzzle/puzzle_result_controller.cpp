/*
 * Puts a finished game's result on the panel and holds its buttons back until the show is over.
 * Open fills played_ and the view before it starts Play, which relies on both. Play awaits the
 * view, marks the tutorial step and has a high score shared if no tutorial is running.
 */
#include "game/puzzle/puzzle_result_controller.h"

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/frame/touch_effect_control.h"
#include "game/menu/leaving.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/puzzle/screens.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/story/tutorial_steps.h"

namespace game {

COMPONENT(PuzzleResultController)

PuzzleResultController& PuzzleResultController::Open(Object& game_panel, state::PuzzleResultModel played) {
  auto& result = *InstantiateAs<PuzzleResultController>("puzzle/PuzzleResult", &game_panel);
  auto& menu = *World::Inst().FindComponent<UIMainMenuController>();
  menu.Active(true);
  menu.FooterView().object().SetActive(false);
  menu.HeaderView().HideCorners();
  result.played_ = std::move(played);
  result.View_->Init(result.played_);
  result.Start(result.Play());
  return result;
}

Routine PuzzleResultController::Play() {
  co_await View_->Play();
  if (auto* step = state::TutorialManager::Running<state::FoodAndPuzzleStep>())
    step->progress = state::FoodAndPuzzleStep::Progress::ResultSeen;
  if (played_.is_high_score && !state::TutorialManager::IsRunning()) co_await ShareHighScore();
  // The buttons are disabled at first, so Play has to get here with or without a high score.
  View_->SetButtons(true);
}

Routine PuzzleResultController::ShareHighScore() {
  View_->ShowHighScore();
  // The effect stays off while the window is open. ActiveEffect has to follow the wait, since
  // nothing else here turns it on again.
  TouchEffectControl::Inst()->DisableEffect();
  co_await Closed(game::Open(ShowHighScore{played_.score, played_.ScoreText()}));
  TouchEffectControl::Inst()->ActiveEffect();
}

void PuzzleResultController::OnStageSelectClick() {
  LeaveFor(ShowPuzzleMap{});
}

void PuzzleResultController::OnRestartClick() {
  LeaveFor(ShowPuzzleMap{*state::GameDataInfo::Inst().stage_info->GetStageData(played_.stage_id)});
}

void PuzzleResultController::OnCafeClick() {
  GoHome();
}

}  // namespace game
