#pragma once
// One place of a stove.

#include "engine/draw/label.h"
#include "engine/ui/button.h"
#include "state/names.h"

namespace game {

class CookingData;
class UISpriteAssetBundle;

// Shows a dish with the time that it still takes, or a free place.
class UIStoveReservationListItem : public Component {
 public:
  static void Describe(Description& d);

  // `number` counts the places from 0, the one on the fire. Without a cooking the place is free.
  void Init(int number, std::shared_ptr<CookingData> cooking, std::function<void()> did_tap);

  void OnFrame(float delta) override;

 private:
  Ref<Object> ObjectBackgroundOn_, ObjectBackgroundOff_;  // with a dish, free
  Ref<UISpriteAssetBundle> SpriteFood_;
  Ref<Label> LabelFoodName_, LabelFoodCompleteTime_;
  Ref<Label> LabelFoodText_, LabelNum_;  // only on places that can be reserved
  Ref<Button> ButtonReservation_;

  std::shared_ptr<CookingData> cooking_;
  int64_t shown_ = -1;  // seconds
};

}  // namespace game
