/*
 * Shows the result of a finished game on that game's panel. Open brings the menu back without its
 * footer, hands the played game to the view and starts Play. Play waits for the view's animation,
 * offers a high score for sharing and enables the buttons last. Their handlers lead on to the map,
 * to the same stage or home.
 */
#include "game/puzzle/puzzle_result.h"

#include <utility>

#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/frame/tap_sparkle.h"
#include "game/menu/leaving.h"
#include "game/menu/main_menu.h"
#include "game/puzzle/screens.h"
#include "game/uikit/windows/answers.h"
#include "game/uikit/windows/window_panel.h"
#include "state/player/player.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/story/tutorial_steps.h"

namespace game {

COMPONENT(PuzzleResult)

PuzzleResult& PuzzleResult::Open(Object& game_panel, state::FinishedPuzzle played) {
  auto& result = *InstantiateAs<PuzzleResult>("puzzle/PuzzleResult", &game_panel);
  auto& menu = *TheWorld().FindComponent<MainMenu>();
  menu.Active(true);
  menu.Footer().object().SetActive(false);
  menu.Header().HideCorners();
  result.played_ = std::move(played);
  // Init reads the member, because `played` was moved from in the line before.
  result.View_->Init(result.played_);
  result.Start(result.Play());
  return result;
}

Routine PuzzleResult::Play() {
  co_await View_->Play();
  if (auto* step = state::Tutorials::Running<state::FoodAndPuzzleStep>())
    step->progress = state::FoodAndPuzzleStep::Progress::ResultSeen;
  if (played_.is_high_score && !state::Tutorials::IsRunning()) {
    // The menu's windows, such as the shop, can already be opened. They would be in the shared picture.
    co_await Until([] { return WindowPanel::OpenCount() == 0; });
    co_await ShareHighScore();
  }
  View_->SetButtons(true);
}

Routine PuzzleResult::ShareHighScore() {
  View_->ShowHighScore();
  // A routine's local lives across co_await, so this one lasts until the window has closed.
  const NoSparkle plain;
  co_await Closed(game::Open(ShowHighScore{played_.score, played_.ScoreText()}));
}

void PuzzleResult::OnMap() {
  LeaveFor(ShowPuzzleMap{});
}

void PuzzleResult::OnRestart() {
  // The played stage has to be among the player's stages, as the found entry is dereferenced.
  LeaveFor(ShowPuzzleMap{*state::ThePlayer().stages->Find(played_.stage_id)});
}

void PuzzleResult::OnCafe() {
  GoHome();
}

}  // namespace game
