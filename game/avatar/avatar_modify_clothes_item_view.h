#pragma once
// Clothes on the hanger.

#include "engine/ui/grid.h"
#include "game/assets/ui_sprite_asset_bundle.h"

namespace game {

// An item of the dressing room: the clothes, whether they are new, and marks for up to three of the things
// that they do for the café.
class AvatarModifyClothesItemView : public Component {
 public:
  static void Describe(Description& d);

  void Init(uint64_t costume_id, bool is_new);
  // The player has looked at them.
  void HideMarkNew() { SpriteMarkNew_->SetActive(false); }

 private:
  Ref<UISpriteAssetBundle> SpriteClothes_;
  Ref<Object> SpriteMarkNew_;
  Ref<Grid> GridMark_;
  Ref<Object> SpriteMarkEventPoint_, SpriteMarkReview_, SpriteMarkCoin_, SpriteMarkFavorite_;
};

}  // namespace game
