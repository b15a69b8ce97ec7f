#pragma once
// The steps of tutorials in which screens behave otherwise. They note in the step how far the player has
// come:
//
//   if (auto* step = state::TutorialManager::Running<state::GachaStep>()) step->has_drawn = true;

#include <functional>

#include "state/cafe/point.h"
#include "state/story/tutorial_manager.h"
#include "wire/id.h"

namespace wire {
struct Dish;
struct Furniture;
}  // namespace wire

namespace state {

// --- the first tutorial ---

// The player makes an avatar. The editor saves it with TutorialApi::NextAvatar, which also moves the tutorial
// on. The café shows no avatar before.
struct CreateUserAvatarStep : TutorialStep {
  bool is_saved = false;
};

// The player gives the café its first chair: he opens the layout edit, chooses a tab, drags the chair to a
// marked square and saves.
struct ChangeCafeLayoutStep : TutorialStep {
  // The kind of chair to place; 0 if a new café has none.
  static wire::Id<wire::Furniture> ChairId();
  // Where it belongs.
  static constexpr Point kSquare{2, 2};

  // Marks that square, for as long as somebody keeps what it gives. Empty until the edit has opened.
  std::function<std::shared_ptr<void>()> mark_square;
  bool is_chair_placed = false;
};

// The player wins the first friend for the staff. The gacha draws with TutorialApi::FirstGacha, which also
// moves the tutorial on.
struct GachaStep : TutorialStep {
  bool has_drawn = false;
  bool has_closed_result = false;
};

// The player cooks one dish, finishes it at once and puts it on the counter. The screens on the way do that
// without the server, which gives everything out at the end of the tutorial.
struct CreateDishStep : TutorialStep {
  // The only dish on the recipe list meanwhile.
  static constexpr wire::Id<wire::Dish> kDishId = 1001;
  // What it brings: the coins of all its pieces, and experience.
  static int64_t DishValue();
  static constexpr int kExp = 5;
};

// --- the first game of the puzzle ---

struct FoodAndPuzzleStep : TutorialStep {
  enum class Progress { Choosing, SetUp, Over, ResultSeen } progress = Progress::Choosing;
  // Lets the game begin, which waits for it once it is set up.
  std::function<void()> begin_game;
};

}  // namespace state
