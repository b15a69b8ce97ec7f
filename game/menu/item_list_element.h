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

  // `did_use` makes the button do something, if the item has one.
  void Show(const state::ListedItem& item, std::function<void()> did_use);
  void OnClickUse() { did_use_(); }

 private:
  Ref<Label> LabelName_, LabelDetail_, LabelCount_;
  Ref<UIButtonEx> ButtonUse_;
  Ref<UISpriteAssetBundle> Sprite_;
  std::function<void()> did_use_;
};

}  // namespace game
