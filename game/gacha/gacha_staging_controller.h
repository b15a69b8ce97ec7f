#pragma once
// A simpler effect for the prizes of a draw. The game uses GachaEffectView; this one is only in --show.

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/figures/ui_part_animation_texture.h"
#include "game/sound/scene_audio.h"
#include "state/gacha/gacha_info.h"

namespace game {

// One at a time: the player touches a hidden prize, which grows and lights up.
class GachaStagingController : public Component {
 public:
  // May be called only once. Ends when the player has seen all prizes, or skips the rest.
  Routine Show(std::vector<state::GachaPrize> prizes);

  HANDLER(OnClick) { is_tapped_ = true; }
  HANDLER(OnClickNextGacha) { is_next_ = true; }
  HANDLER(OnClickSkipGacha) { is_skipped_ = true; }

 private:
  Routine ShowPrize(state::GachaPrize prize);
  // Creates the prize's picture, still invisible.
  RoutineOf<Ref<Object>> Load(state::GachaItem item);
  // Waits until the flag is set, or the player skips.
  WaitFor Hear(bool GachaStagingController::*flag);

  FIELDS(Ref<GachaAudioController>, AudioManager_);
  FIELDS(Ref<UISpriteAssetBundle>, SpriteCharacter_, SpriteFurniture_);
  FIELDS(Ref<UIPartAnimationTexture>, TextureClothes_);
  FIELDS(Ref<Object>, Button_, NextItemButton_, SkipButton_);
  FIELDS(Ref<Label>, NextLabel_);
  bool is_tapped_ = false, is_next_ = false, is_skipped_ = false;
};

}  // namespace game
