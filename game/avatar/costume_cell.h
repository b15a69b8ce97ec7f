#pragma once
// Clothes in the dressing room.

#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "game/assets/bundle_sprite.h"
#include "wire/id.h"

namespace wire {
struct AvatarCostume;
}

namespace game {

// The clothes, whether they are new, and marks for up to three of their effects on the café.
class CostumeCell : public Component {
 public:
  // `is_new`: the player hasn't looked at them yet.
  void Show(wire::Id<wire::AvatarCostume> costume, bool is_new);
  void HideMarkNew() { SpriteMarkNew_->SetActive(false); }

 private:
  FIELDS(Ref<BundleSprite>, SpriteClothes_);
  FIELDS(Ref<Grid>, GridMark_);
  FIELDS(Ref<Object>, SpriteMarkNew_, SpriteMarkEventPoint_, SpriteMarkReview_, SpriteMarkCoin_,
         SpriteMarkFavorite_);
};

}  // namespace game
