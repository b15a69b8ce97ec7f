/*
 * Decides what finishing a dish at once would cost. Items that shorten cooking come first, and
 * gems are the fallback. A null item in the offer means gems.
 */
#include "game/cooking/finish_offer.h"

#include "state/player/game_data_info.h"
#include "state/player/game_data_inventory_info.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"
#include "wire/rules/cooking.h"

namespace game {

using wire::SymbolDefine::CafeEffectable;

FinishOffer FinishOffer::For(base::Span rest) {
  const GameDataInfo& player = GameDataInfo::Inst();
  if (const auto* owned = player.Inventory->FindCafeItem(CafeEffectable::CookingShortTime)) {
    const int needed = wire::rules::ItemsToFinish(rest, owned->Item._cafe_effectable_time);
    // The items must cover the whole rest: with 3 needed and 2 owned, the offer is for gems, not a
    // mix.
    if (owned->Count >= needed) return {master::Get<wire::ItemCafe>(owned->Item._id), needed, owned->Count};
  }
  return {nullptr, wire::rules::GemsToFinish(rest), player.User->UserStatus.Gem()};
}

// One item at a cost of one, whatever the player really owns.
FinishOffer FinishOffer::ForTutorial() {
  return {master::First(&wire::ItemCafe::_cafe_effectable_type,
                        static_cast<int32_t>(CafeEffectable::CookingShortTime)),
          1, 1};
}

}  // namespace game
