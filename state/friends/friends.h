#pragma once
// Friends, friend requests, and visits to the player's café.

#include <memory>
#include <string>
#include <vector>

#include "base/event.h"
#include "base/ticks.h"
#include "state/friends/friend_news.h"
#include "state/friends/other_player.h"
#include "wire/list.h"

namespace wire {
struct Other;
struct OtherEquipAvatarCostume;
struct ResponseFootprintGetList;
struct ResponseOtherFriendList;
struct User;
}  // namespace wire

namespace state {

class Friends {
 public:
  using Players = std::vector<std::shared_ptr<OtherPlayer>>;
  using Ids = std::vector<wire::Id<wire::User>>;
  using Costumes = std::vector<std::shared_ptr<wire::OtherEquipAvatarCostume>>;

  // The highest number of friends, and of the player's requests that wait for an answer.
  static size_t Limit();

  FriendState GetState(wire::Id<wire::User> user_id) const;
  // Friends and both kinds of requests, in the server's order: all of them, or those in one state.
  const Players& GetPlayers() const { return players_; }
  Players GetPlayers(FriendState state) const;
  // The strangers from the last search.
  const Players& Strangers() const { return strangers_; }
  // Searches friends, requests and strangers. Null if the player isn't among them.
  std::shared_ptr<OtherPlayer> FindPlayerById(wire::Id<wire::User> user_id) const;
  // Up to `count` players in random order. The first draws from GetPlayers(), requests included.
  Players GetRandomFriends(size_t count) const;
  Players GetRandomStrangers(size_t count) const;

  // The server's records of friends and requests.
  const std::vector<std::shared_ptr<wire::Other>>& Others() const { return others_; }
  std::shared_ptr<wire::Other> FindOther(wire::Id<wire::User> user_id) const;
  const Ids& FriendIds() const { return friends_; }
  // Whether a request waits for the player's answer.
  bool HasReceivedRequests() const { return !received_requests_.empty(); }
  // Whether there are requests that weren't there at the last call.
  bool TakeNewRequests();
  // What a player wears, ordered by slot.
  Costumes CostumesOf(wire::Id<wire::User> user_id) const;
  // The same, from a list with the costumes of many players.
  static Costumes CostumesOf(wire::Id<wire::User> user_id, const Costumes& all);

  // Fires after every reply that changed friends or requests.
  base::Event<> did_update;

  // --- visits to the player's café ---
  // Whether there are footprints that the player hasn't looked at on this machine.
  bool HasNewFootprints() const;
  // Marks all footprints as seen.
  void SeeFootprints();
  FriendNews news;

  // --- replies ---
  void UpdateFriendList(const wire::ResponseOtherFriendList& reply);
  void UpdateFootprints(const wire::ResponseFootprintGetList& reply);
  void ReplaceStrangers(const wire::List<wire::Other>& players,
                        const wire::List<wire::OtherEquipAvatarCostume>& costumes);

  std::shared_ptr<OtherPlayer> ToPlayer(const wire::Other& player, const Costumes& costumes) const;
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
