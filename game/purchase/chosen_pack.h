#pragma once
// The selected pack of the gem shop.

#include <functional>
#include <string>
#include <vector>

#include "engine/draw/label.h"
#include "game/assets/bundle_sprite.h"
#include "game/uikit/windows/window_base.h"
#include "state/purchase/gem_offer.h"

namespace game {

// Shows what is in it before the player pays.
class ChosenPack : public Component {
 public:
  // Pops in with a pack and its picture from the list. Stays open until the player closes it, or until it is
  // closed after the purchase.
  void Show(const state::GemOffer& offer, const std::string& picture);
  void Close();

  // The player wants to pay for the pack.
  std::function<void(const state::GemOffer&)> did_buy;

  HANDLER(OnPay) { did_buy(offer_); }

 private:
  FIELDS(Ref<WindowPanel>, Panel_);
  FIELDS(Ref<Object>, ObjectPack_, ObjectBonus_);  // gems and price; what comes with them
  FIELDS(Ref<Sprite>, SpriteGemIcon_);
  FIELDS(Ref<Label>, LabelTotalGem_, LabelTollGem_, LabelFreeGem_, LabelPrice_);
  FIELDS(std::vector<Ref<Object>>, ObjectItemList_);
  FIELDS(std::vector<Ref<Label>>, LabelItemName_, LabelItemCount_);
  FIELDS(std::vector<Ref<BundleSprite>>, SpriteItem_);

  state::GemOffer offer_;
};

}  // namespace game
