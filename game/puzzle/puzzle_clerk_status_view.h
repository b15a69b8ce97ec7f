#pragma once
// The details of the selected partner.

#include <functional>

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/cards/clerk_card_base.h"

namespace state {
class CardData;
}
namespace game {

// Picture, score, skill, foods, level and friendship. The picture fades while a flick moves the panel away.
class PuzzleClerkStatusView : public ClerkCardBase {
 public:
  // Null if there is no partner.
  void SetCard(const state::CardData* card);

  void OnLayout() override { pos_x_start_ = object().position().x; }
  void OnAfterFrame(float delta) override;

 private:
  void SetCharacter(const state::CardData& card);
  void SetText(std::string_view label, std::string_view text);

  FIELDS(Ref<UITextureAssetBundle>, CharacterAsset_);   // standing
  FIELDS(Ref<UITextureAssetBundle>, CharacterAsset2_);  // the card's own picture, where there is one
  FIELDS(Ref<Progress>, BarLevel_, BarLevelFriend_);
  float pos_x_start_ = 0;
};

}  // namespace game
