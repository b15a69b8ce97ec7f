/*
 * Sorts the outcome of receiving presents into sums received, things the player already had,
 * presents left and presents gone, and words the time limit of a present. OwnedOnce::Now takes a
 * snapshot of what the player owns, and the constructor of ReceivedPresents checks the new
 * presents against it. Take the snapshot before the new things reach the player, or each new card
 * would count as already owned.
 */
#include "state/missions/received_presents.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/common/server_time.h"
#include "state/player/avatar.h"
#include "state/player/player.h"
#include "wire/rules/periods.h"
#include "wire/structures/user_avatar.h"
#include "wire/symbols.h"

namespace state {
namespace {

using wire::Wealth;

// The same present in another list, or null. Its number may differ.
const wire::UserPresentbox* Find(const Presents& presents, const wire::UserPresentbox& wanted) {
  const auto found = std::ranges::find(presents, wanted._id, &wire::UserPresentbox::_id);
  return found == presents.end() ? nullptr : &*found;
}

// A sum starts as a copy of the first present of its type and id, so its other fields, such as
// _id, are that present's alone.
void AddUp(Presents& sums, const wire::UserPresentbox& present) {
  const auto same = std::ranges::find_if(sums, [&](const wire::UserPresentbox& sum) {
    return sum._wealth_type == present._wealth_type && sum._wealth_id == present._wealth_id;
  });
  if (same == sums.end()) {
    sums.push_back(present);
  } else {
    same->_wealth_count += present._wealth_count;
  }
}

}  // namespace

OwnedOnce OwnedOnce::Now() {
  OwnedOnce owned;
  const Player& player = ThePlayer();
  for (const auto& card : player.cafe->cards->Cards())
    owned.things_.emplace(static_cast<int32_t>(Wealth::Cards), card->card_id);
  for (const auto& costume : player.avatar->owned_parts)
    owned.things_.emplace(static_cast<int32_t>(Wealth::AvatarCostumes), costume->_avatar_costume_id);
  for (const OwnedFurniture& piece : player.cafe->furniture->stock)
    if (piece.count > 0) owned.things_.emplace(static_cast<int32_t>(Wealth::Furnitures), piece.furniture_id);
  return owned;
}

// True if the thing was there already. A new one is remembered, so of two equal new cards the
// first gives false and the second true.
bool OwnedOnce::Add(int32_t kind, uint64_t id) {
  return !things_.emplace(kind, id).second;
}

ReceivedPresents::ReceivedPresents(const Presents& asked, const Presents& received, const Presents& box,
                                   OwnedOnce owned)
    : is_single(received.size() == 1) {
  // is_single counts presents before they are summed: two presents of the same thing make one sum
  // but are not single.
  for (const wire::UserPresentbox& present : received) {
    AddUp(this->received, present);
    const bool is_unique =
        present._wealth_type == Wealth::Cards || present._wealth_type == Wealth::AvatarCostumes;
    if (is_unique && owned.Add(present._wealth_type, present._wealth_id)) converted.push_back(present);
  }
  for (const wire::UserPresentbox& present : asked) {
    if (const auto* rest = Find(box, present)) {
      // Takes the box's entry, not the one asked for, because its count is what remains.
      left.push_back(*rest);
    } else if (!Find(received, present)) {
      // The box shows only so many presents. One that isn't among them may still be there.
      const bool is_there = wire::rules::Period{.end = present._receive_limit_datetime}.Holds(DateTimeNow());
      (is_there ? left : deleted).push_back(present);
    }
  }
}

std::string GetPresentLimitText(base::DateTime limit, base::DateTime now) {
  constexpr int64_t kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;
  // A limit that has passed counts as 0 seconds left and reads 00:00.
  const int64_t left = std::max(base::Duration{}, limit - now).ticks / base::Duration::kPerSecond;
  // Min() stands for no limit and needs its own check, since it would otherwise look long past.
  if (limit == base::DateTime::Min() || left >= 3 * kDay) return "";
  if (left > 23 * kHour) return fmt::format("受取期限:あと{}日", left / kDay);
  // Seconds are cut off: 5 h 7 min 30 s reads 05:07.
  return fmt::format("受取期限:あと{:02}:{:02}", left / kHour, left % kHour / kMinute);
}

}  // namespace state
