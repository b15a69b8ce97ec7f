/*
 * Draws from a gacha and marks the prizes against what was owned before.
 */
#include "game/api/gacha_api.h"

#include "wire/api/gacha.h"

namespace game::GachaApi {

OutcomeOf<std::vector<state::GachaPrize>> Draw(wire::Id<wire::GachaDetail> draw) {
  // Must be taken before the request, whose reply may change what is owned.
  const state::OwnedOnce owned = state::OwnedOnce::Now();
  const auto drawn = co_await Ask<wire::ResponseGachaDraw>(wire::RequestGachaDraw{draw});
  if (!drawn) co_return {};
  co_return state::MarkPrizes(state::ItemsOf(drawn->_gacha_second_lottery_list), owned);
}

}  // namespace game::GachaApi
