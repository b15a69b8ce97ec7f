/*
 * Sets up one item of the clothes list: icon, new mark and effect marks. Init can be called again
 * on the same item, since it switches each mark on or off explicitly. The order of the calls to
 * `show` decides which effects are left out when there are more than three.
 */
#include "game/avatar/avatar_modify_clothes_item_view.h"

#include "engine/object/description.h"
#include "state/player/avatar_info.h"
#include "state/tables/master.h"

namespace game {

void AvatarModifyClothesItemView::Describe(Description& d) {
  using Item = AvatarModifyClothesItemView;
  d.Fields<&Item::SpriteClothes_, &Item::SpriteMarkNew_, &Item::GridMark_, &Item::SpriteMarkEventPoint_,
           &Item::SpriteMarkReview_, &Item::SpriteMarkCoin_, &Item::SpriteMarkFavorite_>();
}
COMPONENT(AvatarModifyClothesItemView)

void AvatarModifyClothesItemView::Init(uint64_t costume_id, bool is_new) {
  using wire::SymbolDefine::CafeEffectable;
  SpriteClothes_->SetIconClothes(costume_id, {}, true);
  SpriteMarkNew_->SetActive(is_new);

  const auto does = [costume_id](CafeEffectable effect) {
    // Searches the effect table by costume and type together, so an effect of another costume
    // doesn't count.
    return master::First(&wire::AvatarCostumeEffect::_avatar_costume_id, costume_id,
                         &wire::AvatarCostumeEffect::_effect_type, static_cast<int32_t>(effect)) != nullptr;
  };
  int marks = 0;
  const auto show = [&](Object& mark, bool is_wanted) {
    mark.SetActive(is_wanted && marks < 3);
    // The count goes up just for marks that were really switched on. With the event, coin and
    // friendship effects it ends at 3, and the skipped review mark uses up no place.
    if (mark.IsActiveItself()) ++marks;
  };
  show(*SpriteMarkEventPoint_, AvatarInfo::GetEventEffect(costume_id) != nullptr);
  show(*SpriteMarkReview_, does(CafeEffectable::ExpUp));
  show(*SpriteMarkCoin_, does(CafeEffectable::CoinUp));
  show(*SpriteMarkFavorite_, does(CafeEffectable::FriendshipExpUp));
  // Must follow the calls to `show`, because they change which marks take up room.
  GridMark_->Reposition();
}

}  // namespace game
