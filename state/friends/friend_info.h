#pragma once
// Friends, those who may become friends, and who has visited.

#include <cstdint>
#include <memory>
#include <vector>

#include "base/event.h"
#include "base/ticks.h"
#include "state/friends/friend_news.h"
#include "state/friends/player_data.h"
#include "wire/list.h"

namespace wire {
struct Other;
struct OtherEquipAvatarCostume;
struct ResponseFootprintGetList;
struct ResponseOtherFriendList;
struct User;
}  // namespace wire

namespace state {

class FriendInfo {
 public:
  using Players = std::vector<std::shared_ptr<PlayerData>>;
  using Ids = std::vector<wire::Id<wire::User>>;
  using Costumes = std::vector<std::shared_ptr<wire::OtherEquipAvatarCostume>>;

  // How many friends the player's café may have, and how many of his requests may wait for an answer.
  static size_t Limit();

  FriendState GetState(wire::Id<wire::User> user_id) const;
  // Friends and both kinds of requests, in the server's order; those of one kind.
  const Players& GetPlayers() const { return players_; }
  Players GetPlayers(FriendState state) const;
  // The strangers that were last looked up.
  const Players& Strangers() const { return strangers_; }
  // Null for somebody who is neither among these nor among the strangers.
  std::shared_ptr<PlayerData> GetPlayerById(wire::Id<wire::User> user_id) const;
  // So many of them at most, in random order.
  Players GetRandomFriends(size_t count) const;
  Players GetRandomStrangers(size_t count) const;

  // The server's own records of friends and requests.
  const std::vector<std::shared_ptr<wire::Other>>& Others() const { return others_; }
  std::shared_ptr<wire::Other> GetOther(wire::Id<wire::User> user_id) const;
  const Ids& FriendIds() const { return friends_; }
  // Somebody waits for an answer.
  bool HasReceivedRequests() const { return !received_requests_.empty(); }
  // Somebody waits who didn't at the last call of this.
  bool TakeNewRequests();
  // What somebody wears, slot by slot.
  Costumes CostumesOf(wire::Id<wire::User> user_id) const;
  // The same, out of a list of anybody's.
  static Costumes CostumesOf(wire::Id<wire::User> user_id, const Costumes& all);

  // After every reply that changed friends or requests.
  base::Event<> did_update;

  // --- visits to the player's café ---
  // Somebody has left footprints since the player last looked at them on this machine.
  bool HasNewFootprints() const;
  // The player looks at them now.
  void SeeFootprints();
  FriendNews news;

  // --- replies ---
  void UpdateFriendList(const wire::ResponseOtherFriendList& reply);
  void UpdateFootprints(const wire::ResponseFootprintGetList& reply);
  void ReplaceStrangers(const wire::List<wire::Other>& players,
                        const wire::List<wire::OtherEquipAvatarCostume>& costumes);

  std::shared_ptr<PlayerData> ToPlayerData(const wire::Other& player, const Costumes& costumes) const;
  // "5分以内" to "3日以上".
  static std::string LastLoginText(base::DateTime last_login);

 private:
  std::vector<std::shared_ptr<wire::Other>> others_;
  Costumes costumes_;
  Ids friends_, sent_requests_, received_requests_, told_requests_;
  Players players_, strangers_;
  base::DateTime newest_footprint_;
};

}  // namespace state
