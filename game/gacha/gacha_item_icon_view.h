#pragma once
// Prizes in lists.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/startup/ui_sprite_asset_bundle.h"
#include "state/gacha/gacha_info.h"

namespace game {

// A prize with its stars.
class GachaItemIconView : public Component {
 public:
  static void Describe(Description& d);
  // One that can be drawn, and how likely that is.
  static void Create(const GachaOdds& odds, Object& parent);
  // One that was drawn: new, or the crystal into which it turned.
  static void Create(const GachaPrize& prize, Object& parent);

 private:
  void ShowItem(const GachaItem& item);

  Ref<UISpriteAssetBundle> Character_, Furniture_, Clothes_, Item_;
  Ref<Grid> starGrid_;
  std::vector<Ref<Object>> Stars_;
  Ref<Object> NewMark_;
  Ref<Label> Rate_;
};

}  // namespace game
