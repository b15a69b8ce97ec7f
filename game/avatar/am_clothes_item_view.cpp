/*
 * Fills one clothes item with its icon, a mark for new clothes and up to three effect marks. The
 * event mark comes from the player's avatar data, the other three from the effect table, and a
 * shared counter limits how many are shown.
 */
#include "game/avatar/am_clothes_item_view.h"

#include "engine/object/description.h"
#include "state/player/game_data_avatar_info.h"
#include "state/tables/master.h"

namespace game {

void AMClothesItemView::Describe(Description& d) {
  using Item = AMClothesItemView;
  d.Fields<&Item::ABSpriteClothes_, &Item::SpriteMarkNew_, &Item::GridMark_, &Item::SpriteMarkEventPoint_,
           &Item::SpriteMarkReview_, &Item::SpriteMarkLil_, &Item::SpriteMarkFavorite_>();
}
COMPONENT(AMClothesItemView)

void AMClothesItemView::Init(uint64_t costumeId, bool isNew) {
  using wire::SymbolDefine::CafeEffectable;
  ABSpriteClothes_->SetIconClothes(costumeId, {}, true);
  SpriteMarkNew_->SetActive(isNew);

  const auto does = [costumeId](CafeEffectable effect) {
    // A row must match both the costume and the effect type; null means that the costume lacks
    // this effect.
    return master::First(&wire::AvatarCostumeEffect::_avatar_costume_id, costumeId,
                         &wire::AvatarCostumeEffect::_effect_type, static_cast<int32_t>(effect)) != nullptr;
  };
  int marks = 0;
  const auto show = [&](Object& mark, bool is_wanted) {
    // Earlier calls win. If a costume has all four effects, the first three take the places and
    // the friendship mark stays hidden.
    mark.SetActive(is_wanted && marks < 3);
    if (mark.IsActiveItself()) ++marks;
  };
  show(*SpriteMarkEventPoint_, GameDataAvatarInfo::GetEventEffect(costumeId) != nullptr);
  show(*SpriteMarkReview_, does(CafeEffectable::ExpUp));
  show(*SpriteMarkLil_, does(CafeEffectable::CoinUp));
  show(*SpriteMarkFavorite_, does(CafeEffectable::FriendshipExpUp));
  // The grid is laid out last, once it is settled which marks are visible.
  GridMark_->Reposition();
}

}  // namespace game
