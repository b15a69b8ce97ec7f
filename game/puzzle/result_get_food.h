#pragma once
// Cell of a food that was won.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"

namespace game {

class ResultGetFood : public Component {
 public:
  static void Describe(Description& d);

  // Stays empty until it is shown.
  void SetIconData(uint64_t foodId, int count);
  void SetCount(int count);
  void Show(bool withEffect);

 private:
  Ref<UISpriteAssetBundle> SpFood_;
  Ref<Label> LblGetNum_;
  Ref<Object> Effect_;
};

}  // namespace game
