/*
 * Fills a result cell without making it visible; Show then reveals picture and number, and
 * switches the effect on if wanted, but never off.
 */
#include "game/puzzle/won_food.h"

#include <fmt/format.h>

#include "engine/object/description.h"

namespace game {

COMPONENT(WonFood)

void WonFood::Fill(wire::Id<wire::Food> food, int count) {
  SpriteFood_->SetSpriteCafeFood(food);
  SetCount(count);
}

void WonFood::SetCount(int count) {
  LabelGetNum_->SetText(fmt::to_string(count));
}

void WonFood::Show(bool with_effect) {
  SpriteFood_->object().SetActive(true);
  LabelGetNum_->object().SetActive(true);
  if (with_effect) Effect_->SetActive(true);
}

}  // namespace game
