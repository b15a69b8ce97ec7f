#pragma once
// One ball of a draw.

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/gacha/gacha_info.h"

namespace game {

// The ball bursts, and out of the light grows the prize. The first tap shows all of it at once, the next one
// leads on.
class GachaRevealView : public Component {
 public:
  // Once only. Ends when the player goes on; false if he skips the other balls.
  RoutineOf<bool> Show(state::GachaPrize prize);

  HANDLER(OnButtonPress);
  HANDLER(OnButtonSkip) { is_left_ = is_skipped_ = true; }

 private:
  void Fill(const state::GachaPrize& prize);
  Routine PlaySounds(state::GachaItem item);
  void SkipEffect();

  FIELDS(Ref<UISpriteAssetBundle>, ItemSprite_);
  FIELDS(std::vector<Ref<Object>>, BallObject_);  // common and rare
  FIELDS(Ref<Label>, ItemName_);
  FIELDS(Ref<Sprite>, ItemNameFrame_);
  FIELDS(std::vector<Ref<Object>>, ItemRarityStar_);  // a group for each number of stars
  FIELDS(Ref<Object>, NewMark_, Cloud_);              // a portrait ends in the cloud

  float scale_ = 1;  // of the prize, fully grown
  bool is_left_ = false, is_skipped_ = false;
};

}  // namespace game
