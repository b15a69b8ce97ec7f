/*
 * Shows a row of quick random pictures and then the main food, which was settled beforehand. Each
 * picture waits for its scale tween, so the length of that tween sets the pace of the spin.
 */
#include "game/puzzle/main_food_slot.h"

#include <optional>
#include <utility>

#include "engine/object/description.h"
#include "game/sound/cue_sounds.h"
#include "state/common/random.h"
#include "state/cooking/food.h"
#include "state/puzzle/puzzle.h"

namespace game {

COMPONENT(MainFoodSlot)

void MainFoodSlot::Run(const state::Puzzle& puzzle) {
  std::vector<wire::Id<wire::Vege>> foods;
  // The routine gets its own list of ids and so does not depend on the puzzle while it runs.
  for (const auto& food : puzzle.food_kinds) foods.push_back(food->puzzle_food_id);
  object().SetActive(true);
  Start(Spin(std::move(foods), puzzle.main_food_id));
}

Routine MainFoodSlot::Spin(std::vector<wire::Id<wire::Vege>> foods, wire::Id<wire::Vege> main_food) {
  constexpr int kSpins = 8;
  CueSounds& sound = TheCueSounds();
  for (int spin = 0; spin < kSpins; ++spin) {
    sound.PlaySe(SePuzzle::FoodSelectShuffle);
    // The list must not be empty. The first picture is fixed, the later ones are drawn at random
    // and may repeat.
    co_await Show(spin == 0 ? foods.front() : foods[state::TheRandom().Below(foods.size())]);
  }
  sound.PlaySe(SePuzzle::FoodSelectEnter);
  ObjectSlotEffect_->SetActive(true);
  co_await Show(main_food);
  co_await Seconds(0.6f);

  TweenPosition_->Play();
  // Brings the picture to a width of 53: one that is 106 wide gets a scale of 0.5.
  const float size = 53 / SpriteFood_->size().x;
  // The tween that showed each food now gets other values, so this has to come after the last
  // Show.
  TweenScale_->SetFrom(std::nullopt);
  TweenScale_->SetTo(Vec3{size, size, 1});
  TweenScale_->SetTime(0.5f);
  TweenScale_->Play();
}

// Shows one food while it spins.
Routine MainFoodSlot::Show(wire::Id<wire::Vege> food) {
  SpriteFood_->SetSpritePiece(food);
  TweenScale_->Play();
  TweenAlpha_->Play();
  co_await Until([turn = TweenScale_] { return !turn || !turn->IsPlaying(); });
}

}  // namespace game
