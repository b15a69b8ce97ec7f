#pragma once
// The tutorial steps that change how screens behave. The screens record the player's progress in the step:
//
//   if (auto* step = state::Tutorials::Running<state::GachaStep>()) step->has_drawn = true;

#include <cstdint>
#include <functional>
#include <memory>

#include "state/cafe/point.h"
#include "state/story/tutorials.h"
#include "wire/id.h"

namespace wire {
struct Dish;
struct Furniture;
}  // namespace wire

namespace state {

// --- the first tutorial ---

// The player creates an avatar. The editor saves it with TutorialApi::NextAvatar, which also starts the next
// step. The café shows no avatar before that.
struct CreateUserAvatarStep : TutorialStep {
  bool is_saved = false;
};

// The player places the café's first chair: opens the layout editor, chooses a tab, drags the chair to a
// marked square and saves.
struct ChangeCafeLayoutStep : TutorialStep {
  // The kind of chair to place; 0 if a new café has none.
  static wire::Id<wire::Furniture> ChairId();
  // The square for the chair.
  static constexpr Point kSquare{2, 2};

  // Marks that square for as long as the returned object is kept. Empty until the editor has opened.
  std::function<std::shared_ptr<void>()> mark_square;
  bool is_chair_placed = false;
};

// The player draws the first clerk. The gacha uses TutorialApi::FirstGacha, which also starts the next step.
struct GachaStep : TutorialStep {
  bool has_drawn = false;
  bool has_closed_result = false;
};

// The player cooks one dish, finishes it at once and puts it on the counter. The screens do this without the
// server, which grants everything at the end of the tutorial.
struct CreateDishStep : TutorialStep {
  // The only dish in the recipe list during this step.
  static constexpr wire::Id<wire::Dish> kDishId = 1001;
  // What the dish earns: coins for all of its portions, and exp.
  static int64_t DishValue();
  static constexpr int kExp = 5;
};

// --- the first game of the puzzle ---

struct FoodAndPuzzleStep : TutorialStep {
  enum class Progress { Choosing, SetUp, Over, ResultSeen } progress = Progress::Choosing;
  // Starts the game, which waits for this call once it is set up.
  std::function<void()> begin_game;
};

}  // namespace state
