#pragma once
// One ball of a draw.

#include <vector>

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "game/assets/bundle_sprite.h"
#include "state/gacha/gacha.h"

namespace game {

// The ball bursts, and the prize grows out of the light. A tap ends the effect, another one continues.
class GachaReveal : public Component {
 public:
  // May be called only once. Ends when the player continues; false if the player skips the other balls.
  RoutineOf<bool> Show(state::GachaPrize prize);

  HANDLER(OnButtonPress);
  HANDLER(OnButtonSkip) { is_left_ = is_skipped_ = true; }

 private:
  void Fill(const state::GachaPrize& prize);
  Routine PlaySounds(state::GachaItem item);
  void SkipEffect();

  FIELDS(Ref<BundleSprite>, ItemSprite_);
  FIELDS(std::vector<Ref<Object>>, BallObject_);  // common and rare
  FIELDS(Ref<Label>, ItemName_);
  FIELDS(Ref<Sprite>, ItemNameFrame_);
  FIELDS(std::vector<Ref<Object>>, ItemRarityStar_);  // a group for each number of stars
  FIELDS(Ref<Object>, NewMark_, Cloud_, Hint_);       // the cloud is only for clerks

  float scale_ = 1;  // of the prize, fully grown
  bool is_left_ = false, is_skipped_ = false;
};

}  // namespace game
