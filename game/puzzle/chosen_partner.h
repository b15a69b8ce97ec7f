#pragma once
// The details of the selected partner.

#include <string_view>

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "game/assets/bundle_texture.h"
#include "game/cards/clerk_card_base.h"

namespace state {
class Card;
}
namespace game {

// Picture, score, skill, foods, level and friendship. The picture fades while a flick moves the panel away.
class ChosenPartner : public ClerkCardBase {
 public:
  // Null if there is no partner.
  void SetCard(const state::Card* card);

  void OnLayout() override { pos_x_start_ = object().position().x; }
  void OnAfterFrame(float delta) override;

 private:
  void SetCharacter(const state::Card& card);
  void SetText(std::string_view label, std::string_view text);

  FIELDS(Ref<BundleTexture>, CharacterAsset_);   // standing
  FIELDS(Ref<BundleTexture>, CharacterAsset2_);  // the card's own picture, where there is one
  FIELDS(Ref<Progress>, BarLevel_, BarLevelFriend_);
  float pos_x_start_ = 0;
};

}  // namespace game
