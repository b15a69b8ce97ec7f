// Friends and friend requests.

#include "server/answers/friends.h"

#include <algorithm>
#include <cstdint>
#include <limits>
#include <memory>
#include <vector>

#include "server/answers/requests.h"
#include "server/rules/missions.h"
#include "server/rules/neighbours.h"
#include "server/rules/others.h"
#include "wire/api/other.h"

namespace server {
namespace {

constexpr size_t kStrangers = 10;  // shown at once

// Neighbours have no limit, so that late players can still find friends.
int32_t FriendLimit(const Player& player) {
  if (IsNeighbour(player.tables, player.id)) return std::numeric_limits<int32_t>::max();
  const wire::Level* level = player.tables.levels.Find(&wire::Level::_level, player.user->_lv);
  // Without a row for the player's level the limit is 0, which leaves no room for friends.
  return level ? level->_friend_limit : 0;
}

// Looks in the asker's own list of sent requests, so the order of the arguments gives the
// direction.
bool HasAsked(const Player& player, wire::Id<wire::User> other) {
  return player.sent_requests.Find(&wire::UserFriendRequest::_target_user_id, other);
}

// Withdraws the request from `player` to `other`.
void EndRequest(Player& player, Player& other) {
  // A request is stored twice, as sent with one player and as received with the other. Both rows
  // must go together. Either may be absent, so calling this without a request does nothing.
  if (const auto* sent = player.sent_requests.Find(&wire::UserFriendRequest::_target_user_id, other.id))
    player.sent_requests.Remove(*sent);
  if (const auto* got = other.received_requests.Find(&wire::UserReceivedFriendRequest::_user_id, player.id))
    other.received_requests.Remove(*got);
}

// Ends one side only. Remove calls it once for each player.
void EndFriendship(Player& player, wire::Id<wire::User> other) {
  if (const auto* row = player.friends.Find(&wire::UserFriend::_friend_user_id, other))
    player.friends.Remove(*row);
}

// All players in the player's lists: friends and the senders and receivers of friend requests.
wire::ResponseOtherFriendList Lists(Player& player) {
  wire::ResponseOtherFriendList lists{
      ._other_list = EmptyList<wire::Other>(),
      ._user_friend_list = player.friends.All(),
      ._user_friend_request_list = player.sent_requests.All(),
      ._other_friend_request_list = EmptyList<wire::OtherFriendRequest>(),
      ._other_equip_avatar_costume_list = EmptyList<wire::OtherEquipAvatarCostume>(),
  };
  const auto add = [&](wire::Id<wire::User> id) {
    const Player* other = FindOther(player, id);
    // A player who can't be found is left out of the details, and the rest of the lists still
    // load.
    if (!other) return;
    lists._other_list.push_back(AsOther(*other));
    AddCostumes(*other, lists._other_equip_avatar_costume_list);
  };
  for (const auto* row : player.friends.Everything()) add(row->_friend_user_id);
  for (const auto* row : player.sent_requests.Everything()) add(row->_target_user_id);
  for (const auto* row : player.received_requests.Everything()) {
    add(row->_user_id);
    lists._other_friend_request_list.push_back(std::make_shared<wire::OtherFriendRequest>(
        wire::OtherFriendRequest{._id = uint64_t{row->_id}, ._user_id = row->_user_id}));
  }
  return lists;
}

wire::ResponseOtherFriendList GetList(Player& player, const wire::RequestOtherGetList&) {
  // Comes before Lists so that whatever it changes is already in this reply.
  HearFromNeighbours(player);
  return Lists(player);
}

wire::ResponseOtherFriendList Ask(Player& player, const wire::RequestOtherFriendRequest& request) {
  Player& other = OpenOther(player, request._target_user_id);
  const ResponseCode why_not = MayAsk(player, other);
  RefuseIf(why_not != ResponseCode::BaseSuccess, why_not);
  // If the other player has already asked, this makes them friends at once.
  AskToBeFriends(player, other);
  return Lists(player);
}

wire::ResponseOtherFriendList Withdraw(Player& player, const wire::RequestOtherFriendRequestRemove& request) {
  // Once the request was accepted there is nothing left to withdraw, and the game is told why.
  RefuseIf(AreFriends(player, request._target_user_id), ResponseCode::FriendMutualFriend);
  if (Player* other = FindOther(player, request._target_user_id)) EndRequest(player, *other);
  return Lists(player);
}

// The sender of a friend request; refuses if the request no longer exists.
Player& WhoAsks(Player& player, wire::Id<wire::User> id) {
  Player* other = FindOther(player, id);
  // Checks the sender's list, so a request that was withdrawn in the meantime can't be accepted or
  // rejected.
  RefuseIf(!other || !HasAsked(*other, player.id), ResponseCode::FriendFriendRequestNotReceived);
  return *other;
}

wire::ResponseOtherFriendList Accept(Player& player, const wire::RequestOtherFriendRequestAccept& request) {
  Player& other = WhoAsks(player, request._target_user_id);
  // Both players need room, since each gets a row. The two codes tell the game whose list is full.
  RefuseIf(!HasRoomForFriend(player), ResponseCode::FriendFriendCountOver);
  RefuseIf(!HasRoomForFriend(other), ResponseCode::FriendFriendCountOverByTarget);
  BecomeFriends(player, other);
  return Lists(player);
}

wire::ResponseOtherFriendList Reject(Player& player, const wire::RequestOtherFriendRequestReject& request) {
  // The sender comes first: this ends the request from the other player to this one, not the
  // reverse.
  EndRequest(WhoAsks(player, request._target_user_id), player);
  return Lists(player);
}

wire::ResponseOtherFriendList Remove(Player& player, const wire::RequestOtherFriendRemove& request) {
  // The player's own side ends even if the other can't be found.
  EndFriendship(player, request._friend_user_id);
  if (Player* other = FindOther(player, request._friend_user_id)) EndFriendship(*other, player.id);
  return Lists(player);
}

wire::ResponseOtherGetNonFriend GetNonFriend(Player& player, const wire::RequestOtherGetNonFriend&) {
  constexpr int32_t kNewest = 50;
  std::vector<uint64_t> ids = player.store().NewestPlayers(kNewest);
  for (const auto& neighbour : player.tables.neighbours) ids.push_back(uint64_t{neighbour->_id});
  // unique removes only neighbouring duplicates, so the ids must be sorted first. A neighbour may
  // also be among the newest players.
  std::ranges::sort(ids);
  ids.erase(std::ranges::unique(ids).begin(), ids.end());
  std::erase_if(ids, [&](uint64_t id) { return id == player.id || AreFriends(player, id); });
  // Must come after sorting and before cutting. Otherwise the ten lowest ids would be shown each
  // time.
  player.chance.Shuffle(ids);
  if (ids.size() > kStrangers) ids.resize(kStrangers);

  wire::ResponseOtherGetNonFriend reply{EmptyList<wire::Other>(), EmptyList<wire::OtherEquipAvatarCostume>()};
  for (const uint64_t id : ids) {
    const Player& other = OpenOther(player, id);
    reply._other_list.push_back(AsOther(other));
    AddCostumes(other, reply._other_equip_avatar_costume_list);
  }
  return reply;
}

wire::ResponseOtherSearch Search(Player& player, const wire::RequestOtherSearch& request) {
  const uint64_t id = player.store().PlayerWithToken(request._user_token);
  // An id of 0 means that no player has this token. The player's own token gets the same answer.
  RefuseIf(id == 0 || id == player.id, ResponseCode::FriendInvalidUserToken);
  const Player& other = OpenOther(player, id);
  wire::ResponseOtherSearch reply{AsOther(other), EmptyList<wire::OtherEquipAvatarCostume>()};
  AddCostumes(other, reply._other_equip_avatar_costume_list);
  return reply;
}

}  // namespace

// Reads one side only. This is enough because BecomeFriends adds both rows and Remove ends both.
bool AreFriends(const Player& player, wire::Id<wire::User> other) {
  return player.friends.Find(&wire::UserFriend::_friend_user_id, other);
}

bool HasRoomForFriend(const Player& player) {
  // With a limit of 30, a player with 29 friends has room and one with 30 doesn't.
  return std::ssize(player.friends.Everything()) < FriendLimit(player);
}

// Returns the first reason that applies, or BaseSuccess, and changes nothing. Both players need
// room already when asking, not just when the request is accepted.
ResponseCode MayAsk(const Player& player, const Player& other) {
  if (other.id == player.id) return ResponseCode::FriendInvalidUserToken;
  if (AreFriends(player, other.id)) return ResponseCode::FriendMutualFriend;
  if (!HasRoomForFriend(player)) return ResponseCode::FriendFriendCountOver;
  if (!HasRoomForFriend(other)) return ResponseCode::FriendFriendCountOverByTarget;
  // Repeating a request or answering the other's with one's own adds no request row, so the two
  // limits on waiting requests don't apply.
  const bool new_request = !HasAsked(player, other.id) && !HasAsked(other, player.id);
  if (new_request && std::ssize(player.sent_requests.Everything()) >= FriendLimit(player))
    return ResponseCode::FriendFriendRequestCountOver;
  // The game loads all that wait for an answer at each start, and they are answered one by one.
  if (new_request && std::ssize(other.received_requests.Everything()) >= FriendLimit(other))
    return ResponseCode::FriendFriendCountOverByTarget;
  return ResponseCode::BaseSuccess;
}

// Expects the caller to have checked MayAsk, as it tests no limits itself.
void AskToBeFriends(Player& player, Player& other) {
  // Two players who ask each other both want it, so no second request is stored.
  if (HasAsked(other, player.id)) return BecomeFriends(player, other);
  // Asking again changes nothing, which avoids double rows and a deed counted twice.
  if (HasAsked(player, other.id)) return;
  player.sent_requests.Add({._target_user_id = other.id});
  other.received_requests.Add({._user_id = player.id, ._asked = player.now});
  Did(player, Deed::AskToBeFriends, other.id);
}

void BecomeFriends(Player& player, Player& other) {
  // Requests in both directions go first, so none remains between friends and a second Accept
  // finds nothing to accept.
  EndRequest(player, other);
  EndRequest(other, player);
  // Adds the rows without looking for existing ones; callers must make sure that the two aren't
  // friends yet.
  player.friends.Add({._friend_user_id = other.id});
  other.friends.Add({._friend_user_id = player.id});
  // Counts for both players, whoever asked.
  Did(player, Deed::BecomeFriends, other.id);
  Did(other, Deed::BecomeFriends, player.id);
}

// Lists the handlers for the server. The functions above that stand outside the unnamed namespace
// are shared rules, not requests.
void AddFriends(Requests& requests) {
  requests.Add(GetList);
  requests.Add(Ask);
  requests.Add(Withdraw);
  requests.Add(Accept);
  requests.Add(Reject);
  requests.Add(Remove);
  requests.Add(GetNonFriend);
  requests.Add(Search);
}

}  // namespace server
