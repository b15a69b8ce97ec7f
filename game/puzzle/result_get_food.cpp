/*
 * SetIconData passes the number on to SetCount, so the count can also change alone; Show merely
 * activates objects and leaves the effect as it is without `with_effect`.
 */
#include "game/puzzle/result_get_food.h"

#include <fmt/format.h>

#include "engine/object/description.h"

namespace game {

COMPONENT(ResultGetFood)

void ResultGetFood::SetIconData(wire::Id<wire::Food> food, int count) {
  SpriteFood_->SetSpriteCafeFood(food);
  SetCount(count);
}

void ResultGetFood::SetCount(int count) {
  LabelGetNum_->SetText(fmt::to_string(count));
}

void ResultGetFood::Show(bool with_effect) {
  SpriteFood_->object().SetActive(true);
  LabelGetNum_->object().SetActive(true);
  if (with_effect) Effect_->SetActive(true);
}

}  // namespace game
