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

  void Init(const LoginBonusDay& day, Frame frame, bool isStamped);
  Object& stamp() const { return *StampObj_; }

 private:
  Ref<Label> dayLabel_, itemNumLabel_;
  Ref<Sprite> bgSprite_, bgDecoSprite_;
  Ref<Object> StampObj_;
  Ref<UISpriteAssetBundle> ItemSprite_;
};

}  // namespace game
