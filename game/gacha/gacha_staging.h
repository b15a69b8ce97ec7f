#pragma once
// A simpler effect for the prizes of a draw. The game uses GachaCeremony; this one is only in --show.

#include <vector>

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "game/assets/bundle_sprite.h"
#include "game/figures/portrait.h"
#include "game/sound/scene_sounds.h"
#include "state/gacha/gacha.h"

namespace game {

// One at a time: the player touches a hidden prize, which grows and lights up.
class GachaStaging : public Component {
 public:
  // May be called only once. Ends when the player has seen all prizes, or skips the rest.
  Routine Show(std::vector<state::GachaPrize> prizes);

  HANDLER(OnClick) { is_tapped_ = true; }
  HANDLER(OnNext) { is_next_ = true; }
  HANDLER(OnSkip) { is_skipped_ = true; }

 private:
  Routine ShowPrize(state::GachaPrize prize);
  // Creates the prize's picture, still invisible.
  RoutineOf<Ref<Object>> Load(state::GachaItem item);
  // Waits until the flag is set, or the player skips.
  WaitFor Hear(bool GachaStaging::*flag);

  FIELDS(Ref<GachaSounds>, Sounds_);
  FIELDS(Ref<BundleSprite>, SpriteCharacter_, SpriteFurniture_);
  FIELDS(Ref<Portrait>, TextureClothes_);
  FIELDS(Ref<Object>, Button_, NextItemButton_, SkipButton_);
  FIELDS(Ref<Label>, NextLabel_);
  bool is_tapped_ = false, is_next_ = false, is_skipped_ = false;
};

}  // namespace game
