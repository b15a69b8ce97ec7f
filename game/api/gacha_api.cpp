#include "game/api/gacha_api.h"

#include "game/api/reward_api.h"
#include "wire/api/gacha.h"

namespace game::GachaApi {

Outcome Draw(wire::Id<wire::GachaDetail> draw, std::function<void(std::vector<GachaPrize>)> did_end) {
  return Transmit(wire::RequestGachaDraw{draw}, [=](const BRMResponse& reply) {
    const Answer<wire::ResponseGachaDraw> drawn(reply);
    std::vector<GachaPrize> prizes;
    if (drawn) prizes = MarkPrizes(ItemsOf(drawn->_gacha_second_lottery_list));
    RewardApi::TakeRewards(reply);
    Tell(did_end, std::move(prizes));
  });
}

}  // namespace game::GachaApi
