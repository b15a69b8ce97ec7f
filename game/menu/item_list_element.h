#pragma once
// A row in the list of items.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/ui_button_ex.h"
#include "state/player/item_list.h"

namespace game {

class ItemListElement : public Component {
 public:
  static void Describe(Description& d);

  // `didUse` makes the button do something, if the item has one.
  void Show(const ListedItem& item, std::function<void()> didUse);
  void OnClickUse() { didUse_(); }

 private:
  Ref<Label> LabelName_, LabelDetail_, LabelCount_;
  Ref<UIButtonEx> ButtonUse_;
  Ref<UISpriteAssetBundle> ABSprite_;
  std::function<void()> didUse_;
};

}  // namespace game
