#pragma once
// What of the puzzle can be opened, from anywhere:  Open(ShowPuzzleMap{});

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/puzzle/puzzle_stage_master_data.h"

namespace state {
class PuzzleModel;
}
namespace game {

// The map of the places where food is gathered.
struct ShowPuzzleMap {
  static constexpr state::Scene kLayout = state::Scene::Puzzle;
  // Where it begins; without a place at the whole world.
  std::optional<state::PuzzleStageMasterData> stage = {};
  bool is_field_enough = false;  // shows the place's field, and not its window
};

// Time is up and the next rank is near: ten more seconds for ten gems? The answer is true once they are paid.
struct AskForMoreTime {
  static constexpr WindowLayout kLayout{"puzzle/ExtendWindow"};
  using Answer = bool;
  const state::PuzzleModel* game = nullptr;
};

// A new best score. Offers to share it, with a picture of the screen that the window is about to cover.
struct ShowHighScore {
  static constexpr WindowLayout kLayout{"puzzle/DialogHighScore"};
  int64_t score = 0;
  std::string share_text = {};
};

}  // namespace game
