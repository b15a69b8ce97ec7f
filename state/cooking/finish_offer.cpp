/*
 * Prices the immediate end of a cooking, either wholly in time-shortening items or wholly in gems.
 */
#include "state/cooking/finish_offer.h"

#include "state/player/inventory.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/tables/master.h"
#include "wire/rules/cooking.h"

namespace state {

using wire::CafeEffectable;

FinishOffer FinishOffer::For(base::Duration rest) {
  const Player& player = ThePlayer();
  if (const auto* owned = player.inventory->FindCafeItem(CafeEffectable::CookingShortTime)) {
    const int needed = wire::rules::ItemsToFinish(rest, owned->item._cafe_effectable_time);
    // Items and gems are not mixed: with 3 items needed and 2 owned, the whole price is in gems.
    // The offer points to the master row, not to the inventory's entry.
    if (owned->count >= needed) return {master::Find<wire::ItemCafe>(owned->item._id), needed, owned->count};
  }
  return {nullptr, wire::rules::GemsToFinish(rest), player.user->status.Gem()};
}

FinishOffer FinishOffer::ForTutorial() {
  // Fixed at one needed and one owned, without looking at the player's inventory.
  return {master::Find(&wire::ItemCafe::_cafe_effectable_type,
                       static_cast<int32_t>(CafeEffectable::CookingShortTime)),
          1, 1};
}

}  // namespace state
