#pragma once
// One kind of furniture in the list of the layout edit.

#include "engine/draw/label.h"
#include "engine/object/event.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/cafe/furniture_data.h"

namespace game {

class UICafeEditFooterView;

// Shows how many pieces are in stock, or else the price. Dragged upwards it gives a piece to the finger;
// sideways the finger turns the page.
class UICafeEditFooterItem : public Component {
 public:
  static void Describe(Description& d);

  // Null for an empty place at the list's end.
  void SetData(const FurnitureShopData* data, bool is_new);
  // Marks what the exchange doesn't take.
  void SetChangeItemMode(bool is_exchange);

  // --- touches; the list tells on ---
  void OnPress() { is_begun_ = false; }
  void OnDrag(Vec2 way);
  void OnClick();
  void OnLongPress();

 private:
  UICafeEditFooterView& List() const { return *object().GetAbove<UICafeEditFooterView>(); }

  Ref<Object> Content_;  // all but the empty place
  Ref<UISpriteAssetBundle> FurnitureIcon_;
  Ref<Object> IconCoin_, IconGem_, IconNew_, NotExchange_;
  Ref<Label> LabelPrice_, LabelNumber_;
  uint64_t furniture_id_ = 0;
  bool is_begun_ = false;  // it is clear what this drag means
};

}  // namespace game
