/*
 * Declares the cell that LoginBonusView creates for each day; Init fills it, and stamp() lets the
 * view animate the stamp afterwards, which needs StampObject_ to be bound.
 */
#pragma once
// One day on a login sheet.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"

namespace game {

struct LoginBonusDay;

class LoginBonusRewardItem : public Component {
 public:
  enum class Frame { Normal, Silver, Special };

  static void Describe(Description& d);

  void Init(const LoginBonusDay& day, Frame frame, bool is_stamped);
  Object& stamp() const { return *StampObject_; }

 private:
  Ref<Label> DayLabel_, ItemNumLabel_;
  Ref<Sprite> BackgroundSprite_, BackgroundDecoSprite_;
  Ref<Object> StampObject_;
  Ref<UISpriteAssetBundle> ItemSprite_;
};

}  // namespace game
