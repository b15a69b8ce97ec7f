#include "game/puzzle/puzzle_result_controller.h"

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/frame/touch_effect_control.h"
#include "game/menu/leaving.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/puzzle/ui_dialog_high_score.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/story/food_and_puzzle.h"

namespace game {

void PuzzleResultController::Describe(Description& d) {
  d.Fields<&PuzzleResultController::View_>();
  d.Handlers<&PuzzleResultController::OnStageSelectClick, &PuzzleResultController::OnRestartClick,
             &PuzzleResultController::OnCafeClick>();
}
COMPONENT(PuzzleResultController)

PuzzleResultController& PuzzleResultController::Open(Object& game_panel, PuzzleResultModel played) {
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
  if (auto* step = TutorialManager::Util::Running<FoodAndPuzzle>()) step->is_not_finish_puzzle = false;
  if (played_.is_high_score && !TutorialManager::Util::IsExecuting()) co_await ShareHighScore();
  View_->SetButtons(true);
}

Routine PuzzleResultController::ShareHighScore() {
  View_->ShowHighScore();
  TouchEffectControl::Inst()->DisableEffect();
  co_await Ask<UIDialogHighScore>(played_.score, played_.ScoreText());
  TouchEffectControl::Inst()->ActiveEffect();
}

void PuzzleResultController::OnStageSelectClick() {
  LeaveFor(Scene::Puzzle, SceneArguments{});
}

void PuzzleResultController::OnRestartClick() {
  LeaveFor(Scene::Puzzle, SceneArguments{*GameDataInfo::Inst().stage_info->GetStageData(played_.stage_id)});
}

void PuzzleResultController::OnCafeClick() {
  GoHome();
}

}  // namespace game
