#pragma once
// Cell of a food that was won.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"

namespace game {

class ResultGetFood : public Component {
 public:
  static void Describe(Description& d);

  // Stays empty until it is shown.
  void SetIconData(uint64_t food_id, int count);
  void SetCount(int count);
  void Show(bool with_effect);

 private:
  Ref<UISpriteAssetBundle> SpriteFood_;
  Ref<Label> LabelGetNum_;
  Ref<Object> Effect_;
};

}  // namespace game
