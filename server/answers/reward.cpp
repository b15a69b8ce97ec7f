// The present box.

#include "wire/api/reward.h"

#include <algorithm>
#include <cstdint>
#include <memory>
#include <set>
#include <utility>

#include "server/answers/requests.h"
#include "server/rules/missions.h"
#include "server/rules/others.h"
#include "server/rules/wealth.h"
#include "wire/rules/periods.h"
#include "wire/values.h"

namespace server {
namespace {

bool IsExpired(const Player& player, const wire::UserPresentbox& present) {
  return !wire::rules::Period{.end = present._receive_limit_datetime}.Holds(player.now);
}

int32_t RoomForPresent(const Player& player, const wire::UserPresentbox& present) {
  return RoomFor(player, wire::Wealth{present._wealth_type}, present._wealth_id);
}

// The presents that the game lists: first those for which there is room, and among these the ones that expire
// soonest. If there are too many, the others follow when these are gone.
wire::List<wire::UserPresentbox> Shown(Player& player) {
  for (const wire::UserPresentbox* present : player.presents.Everything()) {
    if (IsExpired(player, *present)) player.presents.Remove(*present);
  }
  auto presents = player.presents.All().Elements();
  std::ranges::stable_sort(presents, {}, [](const auto& present) {
    const base::DateTime limit = present->_receive_limit_datetime;
    return std::pair(limit == base::DateTime::Min(), limit);  // those without a limit come last
  });
  std::ranges::stable_partition(presents,
                                [&](const auto& present) { return RoomForPresent(player, *present) > 0; });
  if (presents.size() > wire::values::Presentbox::MaxPresentboxListNum) {
    presents.resize(wire::values::Presentbox::MaxPresentboxListNum);
  }
  return presents;
}

// The players named in presents.
wire::List<wire::Other> Senders(Player& player, const wire::List<wire::UserPresentbox>& presents) {
  auto senders = EmptyList<wire::Other>();
  std::set<wire::Id<wire::User>> known = {0};
  for (const auto& present : presents) {
    if (!known.insert(present->_present_rewardable_user_id).second) continue;
    if (const Player* sender = FindOther(player, present->_present_rewardable_user_id))
      senders.push_back(AsOther(*sender));
  }
  return senders;
}

wire::ResponseRewardGetList GetList(Player& player, const wire::RequestRewardGetList&) {
  GatherSurplus(player);  // older versions of the server kept each surplus by itself
  auto presents = Shown(player);
  auto senders = Senders(player, presents);
  return {std::move(presents), std::move(senders)};
}

// Gives the player as much of a present as there is room for. The rest stays in the box.
void Receive(Player& player, const wire::UserPresentbox& present,
             wire::List<wire::UserPresentbox>& received) {
  const int32_t count = std::min(present._wealth_count, RoomForPresent(player, present));
  if (count == 0) return;
  Give(player, wire::Wealth{present._wealth_type}, present._wealth_id, count);
  const auto part = std::make_shared<wire::UserPresentbox>(present);
  part->_wealth_count = count;
  received.push_back(part);
  if (count == present._wealth_count) {
    player.presents.Remove(present);
  } else {
    player.presents.Change(present)._wealth_count -= count;
  }
}

wire::ResponseRewardReceive ReceiveOne(Player& player, const wire::RequestRewardReceive& request) {
  const wire::UserPresentbox& present = player.presents.Get(request._user_presentbox_id);
  RefuseIf(IsExpired(player, present), ResponseCode::RewardExpired);
  wire::ResponseRewardReceive reply;
  reply._user_presentbox_list_by_received.clear();
  Receive(player, present, reply._user_presentbox_list_by_received);
  reply._user_data = player.user.Share();
  return reply;
}

wire::ResponseRewardReceiveAll ReceiveAll(Player& player, const wire::RequestRewardReceiveAll&) {
  wire::ResponseRewardReceiveAll reply;
  reply._user_presentbox_list_by_received.clear();
  for (const auto& present : Shown(player))
    Receive(player, *present, reply._user_presentbox_list_by_received);
  FinishMissions(player);  // experience may have raised the café's level
  reply._user_data = player.user.Share();
  reply._user_presentbox_list = Shown(player);
  reply._other_list = Senders(player, reply._user_presentbox_list);
  return reply;
}

}  // namespace

void AddReward(Requests& requests) {
  requests.Add(GetList);
  requests.Add(ReceiveOne);
  requests.Add(ReceiveAll);
}

}  // namespace server
