#pragma once
// Surplus furniture for presents.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "game/uikit/rarity_star.h"
#include "state/cafe/furniture_data.h"
#include "state/missions/item_data.h"

namespace game {

// What is given away, or what one gets for it.
class UIFurnitureExchangeSide : public Component {
 public:
  static void Describe(Description& d);

  void Show(const ItemData& item);
  void SetCount(int count);

 private:
  Ref<UISpriteAssetBundle> Icon_;
  Ref<RarityStar> RarityStar_;
  Ref<Label> LabelName_, LabelCount_;
};

// The player chooses how many unplaced pieces of one kind he trades in. Answers whether he did.
class UIFurnitureExchangeController : public Question<bool> {
 public:
  static constexpr std::string_view kLayout = "layout_edit/FurnitureExchange";
  static void Describe(Description& d);

  void Show(uint64_t furniture_id);

  void OnClickOneAdd() { SetCount(count_ + 1); }
  void OnClickMaxAdd() { SetCount(max_count_); }
  void OnClickOneDec() { SetCount(count_ - 1); }
  void OnClickMaxDec() { SetCount(1); }
  void OnClickExchange() { Start(Exchange()); }
  void OnClickClose() { Answer(false); }

 private:
  void SetCount(int count);
  Routine Exchange();

  Ref<UIFurnitureExchangeSide> TargetView_, ItemView_;
  Ref<Label> LabelConsumptionCount_;
  FurnitureBaseData furniture_;
  ItemData reward_{0, Wealth::Coins, 0};  // for one piece
  int count_ = 1, max_count_ = 1;
};

}  // namespace game
