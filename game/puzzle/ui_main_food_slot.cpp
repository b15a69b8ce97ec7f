/*
 * Plays a drum of foods that stops at the main food and carries it to its plate. Run copies what
 * it needs from the model and starts Spin, which awaits one Show per picture. The scale tween
 * serves both the turns and the final move.
 */
#include "game/puzzle/ui_main_food_slot.h"

#include "engine/object/description.h"
#include "game/sound/cue_sound_manager.h"
#include "state/common/random.h"
#include "state/cooking/food_data.h"
#include "state/puzzle/puzzle_model.h"

namespace game {

COMPONENT(UIMainFoodSlot)
void UIMainFoodSlot::Describe(Description& d) {
  d.Fields<&UIMainFoodSlot::SpFood_, &UIMainFoodSlot::TwnScale_, &UIMainFoodSlot::TwnAlpha_,
           &UIMainFoodSlot::TwnPosition_, &UIMainFoodSlot::ObjSlotEffect_>();
}

void UIMainFoodSlot::Run(const PuzzleModel& model) {
  std::vector<uint64_t> foods;
  // The routine goes on after Run has returned, so it gets its own list of ids and no reference to
  // the model.
  for (const auto& food : model.FoodKinds) foods.push_back(food->PuzzleFoodId);
  object().SetActive(true);
  Start(Spin(std::move(foods), model.MainFoodId));
}

Routine UIMainFoodSlot::Spin(std::vector<uint64_t> foods, uint64_t mainFood) {
  constexpr int kSpins = 8;
  CueSoundManager& sound = CueSoundManager::Instance();
  for (int spin = 0; spin < kSpins; ++spin) {
    sound.PlaySE(E_SE_Puzzle::FoodSelect_Shuffle);
    // The list must not be empty, as front() needs an element. The first turn is fixed, the other
    // seven are drawn at random and may repeat a food.
    co_await Show(spin == 0 ? foods.front() : foods[CRandom::Inst().Below(foods.size())]);
  }
  sound.PlaySE(E_SE_Puzzle::FoodSelect_Enter);
  ObjSlotEffect_->SetActive(true);
  co_await Show(mainFood);
  co_await Seconds(0.6f);

  TwnPosition_->Play();
  // Scales the picture to a width of 53: one 106 wide gets 0.5. The tween may be changed only
  // after the last Show, because the turns play it with its earlier settings.
  const float size = 53 / SpFood_->size().x;
  TwnScale_->SetFrom(std::nullopt);
  TwnScale_->SetTo(Vec3{size, size, 1});
  TwnScale_->SetTime(0.5f);
  TwnScale_->Play();
}

// One turn of the drum.
Routine UIMainFoodSlot::Show(uint64_t food) {
  SpFood_->SetSpritePuzzleFood(food, true);
  TwnScale_->Play();
  TwnAlpha_->Play();
  // Only the scale tween is waited for. The condition holds its own reference and also ends if the
  // tween is gone.
  co_await Until([turn = TwnScale_] { return !turn || !turn->IsPlaying(); });
}

}  // namespace game
