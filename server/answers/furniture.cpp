// The furniture exchange.

#include "wire/api/furniture.h"

#include <cstdint>
#include <utility>

#include "server/answers/requests.h"
#include "server/rules/wealth.h"

namespace server {
namespace {

using wire::PresentRewardable;
using wire::Rewardable;

// Takes spare furniture from a player and sends a reward for it as a present. Exchange first
// checks the request against the furniture table and the player's own row, then lowers the
// player's count, and FindReward picks the reward from the table rows for the kind or its rarity.
// The reply carries the user and the changed furniture row. One request covers a single kind, and
// at most 30 pieces of it.
constexpr int32_t kMostAtOnce = 30;

// Furniture with a price in coins or gems can't be exchanged, whatever its rarity: a price of 100
// coins rules out rarity 3, and rarity 1 fails even without a price.
bool CanBeExchanged(const wire::Furniture& kind) {
  return kind._price_coin <= 0 && kind._price_gem <= 0 && kind._rarity >= 2 && !kind._no_exchange_flag;
}

// The reward for this kind of furniture; if there is none, the reward for its rarity.
std::pair<PresentRewardable, const wire::Reward*> FindReward(const Tables& tables,
                                                             const wire::Furniture& kind) {
  const auto* own =
      tables.exchange_furniture.Find(&wire::FurnitureExchangeFurniture::_furniture_id, kind._id);
  const auto* rarity = tables.exchange_rarities.Find(&wire::FurnitureExchangeRarity::_rarity, kind._rarity);
  const Rewardable type =
      own ? Rewardable::FurnitureExchangeFurnitures : Rewardable::FurnitureExchangeRarities;
  // The furniture's own row wins if both exist; 0 means that neither table has one.
  const uint64_t id = own ? uint64_t{own->_id} : rarity ? uint64_t{rarity->_id} : 0;
  for (const wire::Reward* reward : tables.rewards.Where(&wire::Reward::_rewardable_id, id)) {
    // Rewards of different types can share a rewardable id, so the id alone doesn't identify the
    // reward.
    if (type == reward->_rewardable_type) return {PresentRewardable{static_cast<int32_t>(type)}, reward};
  }
  Refuse(ResponseCode::BaseMasterError);
}

wire::ResponseFurnitureExchange Exchange(Player& player, const wire::RequestFurnitureExchange& request) {
  const wire::Furniture* kind = player.tables.furniture.Find(request._furniture_id);
  const auto* owned = player.furniture.Find(&wire::UserFurniture::_furniture_id, request._furniture_id);
  const int32_t count = request._furniture_count;
  // The null checks must come first, as the later conditions read both rows. With a _get_sum of 5
  // and a _set_sum of 3, a count of 2 passes and 3 is refused.
  RefuseIf(!kind || !owned || !CanBeExchanged(*kind) || count < 1 || count > kMostAtOnce ||
               count > owned->_get_sum - owned->_set_sum,
           ResponseCode::BaseInvalidRequestParam);
  player.furniture.Change(*owned)._get_sum -= count;
  const auto [why, reward] = FindReward(player.tables, *kind);
  // One present holds the whole reward: 10 for each piece and a count of 3 make 30.
  SendPresent(player, why, reward->_rewardable_id, wire::Wealth{reward->_wealth_type}, reward->_wealth_id,
              reward->_wealth_count * count);
  return {player.user.Share(), player.furniture.Share(*owned)};
}

}  // namespace

void AddFurniture(Requests& requests) {
  requests.Add(Exchange);
}

}  // namespace server
