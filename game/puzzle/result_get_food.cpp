#include "game/puzzle/result_get_food.h"

#include <fmt/format.h>

#include "engine/object/description.h"

namespace game {

void ResultGetFood::Describe(Description& d) {
  d.Fields<&ResultGetFood::SpFood_, &ResultGetFood::LblGetNum_, &ResultGetFood::Effect_>();
}
COMPONENT(ResultGetFood)

void ResultGetFood::SetIconData(uint64_t foodId, int count) {
  SpFood_->SetSpriteCafeFood(foodId);
  SetCount(count);
}

void ResultGetFood::SetCount(int count) {
  LblGetNum_->SetText(fmt::to_string(count));
}

void ResultGetFood::Show(bool withEffect) {
  SpFood_->object().SetActive(true);
  LblGetNum_->object().SetActive(true);
  if (withEffect) Effect_->SetActive(true);
}

}  // namespace game
