#pragma once
// One place of a stove.

#include "engine/draw/label.h"
#include "engine/ui/button.h"
#include "state/names.h"

namespace game {

class CookData;
class UISpriteAssetBundle;

// Shows a dish with the time that it still takes, or a free place.
class UIStoveReservListItem : public Component {
 public:
  static void Describe(Description& d);

  // `number` counts the places from 0, the one on the fire. Without a cooking the place is free.
  void Init(int number, std::shared_ptr<CookData> cooking, std::function<void()> didTap);

  void OnFrame(float delta) override;

 private:
  Ref<Object> ObjBackGroundOn_, ObjBackGroundOff_;  // with a dish, free
  Ref<UISpriteAssetBundle> SpFood_;
  Ref<Label> LblFoodName_, LblFoodCompleteTime_;
  Ref<Label> LblFoodText_, LblNum_;  // only on places that can be reserved
  Ref<Button> BtnReserv_;

  std::shared_ptr<CookData> cooking_;
  int64_t shown_ = -1;  // seconds
};

}  // namespace game
