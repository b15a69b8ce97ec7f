// The present box.

#include "wire/api/reward.h"

#include <set>

#include "server/answers/requests.h"
#include "server/rules/missions.h"
#include "server/rules/others.h"
#include "server/rules/wealth.h"
#include "wire/values.h"

namespace server {
namespace {

bool IsExpired(const Player& player, const wire::UserPresentbox& present) {
  const base::DateTime limit = present._receive_limit_datetime;
  return limit != base::DateTime::Min() && limit < player.now;
}

// Shows only the oldest presents; the others follow when there is room.
wire::List<wire::UserPresentbox> Shown(Player& player) {
  for (const wire::UserPresentbox* present : player.presents.Everything()) {
    if (IsExpired(player, *present)) player.presents.Remove(*present);
  }
  auto presents = player.presents.All().Elements();
  if (presents.size() > wire::values::Presentbox::MaxPresentboxListNum) {
    presents.resize(wire::values::Presentbox::MaxPresentboxListNum);
  }
  return presents;
}

// The players named in presents.
wire::List<wire::Other> Senders(Player& player, const wire::List<wire::UserPresentbox>& presents) {
  auto senders = None<wire::Other>();
  std::set<uint64_t> known = {0};
  for (const auto& present : presents) {
    if (!known.insert(present->_present_rewardable_user_id).second) continue;
    if (const Player* sender = FindOther(player, present->_present_rewardable_user_id))
      senders.push_back(AsOther(*sender));
  }
  return senders;
}

wire::ResponseRewardGetList GetList(Player& player, const wire::RequestRewardGetList&) {
  auto presents = Shown(player);
  auto senders = Senders(player, presents);
  return {std::move(presents), std::move(senders)};
}

// Gives a present to the player and removes it from the box. It stays there if there is no room.
void Receive(Player& player, const std::shared_ptr<wire::UserPresentbox>& present,
             wire::List<wire::UserPresentbox>& received) {
  if (!Give(player, present->_wealth_type, present->_wealth_id, present->_wealth_count)) return;
  received.push_back(present);
  player.presents.Remove(*present);
}

wire::ResponseRewardReceive ReceiveOne(Player& player, const wire::RequestRewardReceive& request) {
  const wire::UserPresentbox& present = player.presents.Get(request._user_presentbox_id);
  RefuseIf(IsExpired(player, present), ResponseCode::RewardExpired);
  wire::ResponseRewardReceive reply;
  reply._user_presentbox_list_by_received.clear();
  Receive(player, player.presents.Share(present), reply._user_presentbox_list_by_received);
  reply._user_data = player.user.Share();
  return reply;
}

wire::ResponseRewardReceiveAll ReceiveAll(Player& player, const wire::RequestRewardReceiveAll&) {
  wire::ResponseRewardReceiveAll reply;
  reply._user_presentbox_list_by_received.clear();
  for (const auto& present : Shown(player)) Receive(player, present, reply._user_presentbox_list_by_received);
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
