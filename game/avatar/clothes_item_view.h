#pragma once
// Clothes in the dressing room.

#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "wire/id.h"

namespace wire {
struct AvatarCostume;
}

namespace game {

// The clothes, whether they are new, and marks for up to three of their effects on the café.
class ClothesItemView : public Component {
 public:
  // `is_new`: the player hasn't looked at them yet.
  void Show(wire::Id<wire::AvatarCostume> costume, bool is_new);
  void HideMarkNew() { SpriteMarkNew_->SetActive(false); }

 private:
  FIELDS(Ref<UISpriteAssetBundle>, SpriteClothes_);
  FIELDS(Ref<Grid>, GridMark_);
  FIELDS(Ref<Object>, SpriteMarkNew_, SpriteMarkEventPoint_, SpriteMarkReview_, SpriteMarkCoin_,
         SpriteMarkFavorite_);
};

}  // namespace game
