#pragma once
// The puzzle's screens that can be opened from anywhere:  Open(ShowPuzzleMap{});

#include <cstdint>
#include <optional>
#include <string>

#include "game/frame/scene_change.h"
#include "game/uikit/windows/window_base.h"
#include "state/puzzle/puzzle_stage.h"

namespace state {
class Puzzle;
}
namespace game {

// The map with the stages of the puzzle.
struct ShowPuzzleMap {
  static constexpr state::Scene kLayout = state::Scene::Puzzle;
  // The stage to show; without one, begins with the map of the world.
  std::optional<state::PuzzleStage> stage = {};
  bool is_field_enough = false;  // shows the stage's field, but doesn't open its window
};

// Offers ten more seconds for ten gems, when the next rank is near. The answer is true once they are paid.
struct AskForMoreTime {
  static constexpr WindowLayout kLayout{"puzzle/MoreTimeWindow"};
  using Answer = bool;
  const state::Puzzle* game = nullptr;
};

// A new high score. Offers to share it, with a picture of the screen behind the window.
struct ShowHighScore {
  static constexpr WindowLayout kLayout{"puzzle/HighScoreWindow"};
  int64_t score = 0;
  std::string share_text = {};
};

}  // namespace game
