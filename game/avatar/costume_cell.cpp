/*
 * Fills a cell of the clothes list with the costume's icon, its new mark and up to three effect
 * marks. Since marks are switched off as well as on, the same cell can be filled again for another
 * costume.
 */
#include "game/avatar/costume_cell.h"

#include <cstdint>

#include "state/player/avatar.h"
#include "state/tables/master.h"

namespace game {

COMPONENT(CostumeCell)

void CostumeCell::Show(wire::Id<wire::AvatarCostume> costume, bool is_new) {
  using wire::CafeEffectable;
  SpriteClothes_->SetIconClothes(costume);
  SpriteMarkNew_->SetActive(is_new);

  const auto does = [costume](CafeEffectable effect) {
    return state::master::Find(&wire::AvatarCostumeEffect::_avatar_costume_id, costume,
                               &wire::AvatarCostumeEffect::_effect_type,
                               static_cast<int32_t>(effect)) != nullptr;
  };
  int marks = 0;
  const auto show = [&](Object& mark, bool is_wanted) {
    // Places go in the order of the calls below: event, experience, coins, friendship. With all
    // four, friendship is left out.
    mark.SetActive(is_wanted && marks < 3);
    if (mark.IsActiveItself()) ++marks;
  };
  show(*SpriteMarkEventPoint_, state::Avatar::FindEventEffect(costume) != nullptr);
  show(*SpriteMarkReview_, does(CafeEffectable::ExpUp));
  show(*SpriteMarkCoin_, does(CafeEffectable::CoinUp));
  show(*SpriteMarkFavorite_, does(CafeEffectable::FriendshipExpUp));
  // Done after the marks are settled, so that the grid arranges the final set.
  GridMark_->Reposition();
}

}  // namespace game
