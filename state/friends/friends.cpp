/*
 * Holds what the server last said about friends, requests and strangers, and turns its records
 * into OtherPlayer entries for display. A friend list reply replaces records, costumes and ids,
 * rebuilds the players from them and then fires did_update. Strangers come by a reply of their
 * own, but get their state from the same ids and leave their costumes in the same list. What the
 * player has already seen is remembered in two ways: requests in this object, footprints in the
 * local data.
 */
#include "state/friends/friends.h"

#include <algorithm>
#include <utility>

#include "state/common/cafe_name.h"
#include "state/common/random.h"
#include "state/common/server_time.h"
#include "state/player/local_data.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/tables/master.h"
#include "wire/api/footprint.h"
#include "wire/api/other.h"
#include "wire/structures/master_cafe.h"

namespace state {
namespace {

bool Holds(const Friends::Ids& ids, wire::Id<wire::User> id) {
  return std::ranges::find(ids, id) != ids.end();
}

// The member pointer picks the field that names the other player, which differs between the kinds
// of records.
template <typename Record>
Friends::Ids IdsOf(const wire::List<Record>& records, wire::Id<wire::User> Record::*id) {
  Friends::Ids ids;
  for (const auto& record : records) ids.push_back((*record).*id);
  return ids;
}

// Takes its own copy of the list, as it removes each player drawn. So nobody is drawn twice, and
// asking for 5 out of 3 gives all 3 in random order.
Friends::Players Draw(Friends::Players players, size_t count) {
  Friends::Players drawn;
  while (drawn.size() < count && !players.empty()) {
    const auto chosen = players.begin() + static_cast<ptrdiff_t>(TheRandom().Below(players.size()));
    // Must come before the erase, which makes the iterator invalid.
    drawn.push_back(*chosen);
    players.erase(chosen);
  }
  return drawn;
}

}  // namespace

size_t Friends::Limit() {
  const int level = ThePlayer().user->status.cafe_level;
  const auto* row = master::Find(&wire::Level::_level, level);
  // A level without a row allows no friends.
  return row ? static_cast<size_t>(row->_friend_limit) : 0;
}

// The first list that holds the id wins, so a friend stays a friend even if a request is still
// listed. Anybody in no list is Normal.
FriendState Friends::GetState(wire::Id<wire::User> user_id) const {
  if (Holds(friends_, user_id)) return FriendState::Friend;
  if (Holds(sent_requests_, user_id)) return FriendState::WaitAccept;
  if (Holds(received_requests_, user_id)) return FriendState::Request;
  return FriendState::Normal;
}

// Goes by the state stored in each entry when it was built, not by a new look at the id lists.
Friends::Players Friends::GetPlayers(FriendState state) const {
  Players found;
  std::ranges::copy_if(players_, std::back_inserter(found),
                       [&](const auto& player) { return player->friendship == state; });
  return found;
}

std::shared_ptr<OtherPlayer> Friends::FindPlayerById(wire::Id<wire::User> user_id) const {
  // Players from the friend list come first, so somebody who is in both lists is found with that
  // entry.
  for (const Players* list : {&players_, &strangers_}) {
    const auto found =
        std::ranges::find_if(*list, [&](const auto& player) { return player->account_id == user_id; });
    if (found != list->end()) return *found;
  }
  return nullptr;
}

Friends::Players Friends::GetRandomFriends(size_t count) const {
  return Draw(players_, count);
}

Friends::Players Friends::GetRandomStrangers(size_t count) const {
  return Draw(strangers_, count);
}

// Searches only the records of the last friend list reply; strangers have none here, so they give
// null.
std::shared_ptr<wire::Other> Friends::FindOther(wire::Id<wire::User> user_id) const {
  const auto found = std::ranges::find_if(others_, [&](const auto& other) { return other->_id == user_id; });
  return found == others_.end() ? nullptr : *found;
}

Friends::Costumes Friends::CostumesOf(wire::Id<wire::User> user_id) const {
  return CostumesOf(user_id, costumes_);
}

Friends::Costumes Friends::CostumesOf(wire::Id<wire::User> user_id, const Costumes& all) {
  Costumes worn;
  std::ranges::copy_if(all, std::back_inserter(worn),
                       [&](const auto& costume) { return costume->_user_id == user_id; });
  // Puts the slots in order of their type; costumes of the same type stay as they came.
  std::ranges::stable_sort(worn, {}, [](const auto& costume) { return costume->_equipable_type; });
  return worn;
}

bool Friends::TakeNewRequests() {
  // Remembers the current requests and compares them with those of the last call. With 1 and 2
  // remembered and 2 and 3 waiting, 3 makes it true; a second call gives false. A request that was
  // gone at one call counts as new when it returns.
  const auto before = std::exchange(told_requests_, received_requests_);
  return std::ranges::any_of(received_requests_, [&](auto id) { return !Holds(before, id); });
}

bool Friends::HasNewFootprints() const {
  return newest_footprint_.ticks > LocalData::Get<SeenNews>().footprint;
}

void Friends::SeeFootprints() {
  // Avoids a needless write, and keeps the stored time from going backwards.
  if (!HasNewFootprints()) return;
  // Starts from the stored record, so that setting the footprint leaves the rest of it unchanged.
  SeenNews seen = LocalData::Get<SeenNews>();
  seen.footprint = newest_footprint_.ticks;
  LocalData::Set(seen);
}

// --- replies ---

void Friends::UpdateFriendList(const wire::ResponseOtherFriendList& reply) {
  others_ = reply._other_list.Elements();
  costumes_ = reply._other_equip_avatar_costume_list.Elements();
  // The three id lists must be filled before the players are built, because ToPlayer asks GetState
  // for each one's friendship.
  friends_ = IdsOf(reply._user_friend_list, &wire::UserFriend::_friend_user_id);
  sent_requests_ = IdsOf(reply._user_friend_request_list, &wire::UserFriendRequest::_target_user_id);
  received_requests_ = IdsOf(reply._other_friend_request_list, &wire::OtherFriendRequest::_user_id);
  players_.clear();
  // Makes new entries each time; a pointer kept from before goes on showing the old data.
  for (const auto& other : others_) players_.push_back(ToPlayer(*other, costumes_));
  // Comes last, so that listeners find records, ids and players already in step.
  did_update();
}

void Friends::UpdateFootprints(const wire::ResponseFootprintGetList& reply) {
  // Handles the notices, apart from the time kept below, which serves HasNewFootprints. That time
  // is a maximum, so the order of the visits doesn't matter and an empty reply changes nothing.
  news.UpdateFootprint(reply);
  for (const auto& visit : reply._user_footprint_list)
    newest_footprint_ = std::max(newest_footprint_, visit->_visit_datetime);
}

void Friends::ReplaceStrangers(const wire::List<wire::Other>& players,
                               const wire::List<wire::OtherEquipAvatarCostume>& costumes) {
  strangers_.clear();
  for (const auto& player : players) {
    // Uses the costumes of this reply, since they are added to costumes_ only afterwards.
    strangers_.push_back(ToPlayer(*player, costumes.Elements()));
  }
  // Their profiles look up what they wear here.
  for (const auto& costume : costumes) {
    const bool is_held =
        std::ranges::any_of(costumes_, [&](const auto& held) { return held->_id == costume->_id; });
    // Records are told apart by their id, so looking up the same stranger again doesn't add the
    // same costume twice.
    if (!is_held) costumes_.push_back(costume);
  }
}

// A snapshot: friendship, login text and figure are worked out now and don't follow later changes.
// The id lists should therefore be up to date before this is called.
std::shared_ptr<OtherPlayer> Friends::ToPlayer(const wire::Other& player, const Costumes& costumes) const {
  return std::make_shared<OtherPlayer>(OtherPlayer{
      .account_id = player._id,
      .player_id = player._user_token,
      .player_name = player._user_name,
      .cafe_name = NameForOthers(player._cafe_name, player._user_name),
      .cafe_level = player._lv,
      .message = player._one_word_message,
      .high_score = player._max_high_score,
      .high_score_stage_id = player._max_high_score_stage_id,
      .last_login = LastLoginText(player._last_login_datetime),
      .friendship = GetState(player._id),
      .figure_parts = Avatar::ConvertToParts(CostumesOf(player._id, costumes)),
  });
}

std::string Friends::LastLoginText(base::DateTime last_login) {
  // Upper bounds in minutes. They must ascend, because the first one above the elapsed time is
  // taken.
  static constexpr std::pair<int, const char*> kTexts[] = {
      {5, "5分以内"}, {60, "1時間以内"}, {600, "10時間以内"}, {1440, "1日以内"}, {2880, "2日以内"}};
  const double minutes = (DateTimeNow() - last_login).TotalSeconds() / 60;
  for (const auto& [bound, text] : kTexts) {
    // 90 minutes pass 5 and 60 and stop at 600, "10時間以内"; exactly 60 also goes on to that text. A
    // login time ahead of the clock gives negative minutes and so the first text.
    if (minutes < bound) return text;
  }
  return "3日以上";
}

}  // namespace state
