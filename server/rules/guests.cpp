/*
 * Moves each person through a cycle of waiting, visiting and resting. A condition with the id of a
 * visit belongs to somebody who is here or resting; an id of 0 means that the next visit can
 * approach, by time or, for special guests, by coins. PassGuestsTime closes visits before it ends
 * rests, because a rest is counted from the closing time.
 */
#include "server/rules/guests.h"

#include <utility>

#include "server/rules/festivals.h"

namespace server {
namespace {

// The points at which a special guest is due.
constexpr int32_t kDue = wire::values::SpecialCustomer::MaxArrivalPoint;

base::Duration Shortened(const Player& player, base::Duration pause,
                         int32_t wire::EventCustomerConfig::*rate) {
  const wire::Event* festival = RunningEvent(player.tables, player.now);
  const auto* config =
      festival ? player.tables.event_customers.Find(&wire::EventCustomerConfig::_event_id, festival->_id)
               : nullptr;
  if (!config || config->*rate <= 0) return pause;
  // The rate is a percentage of the usual speed: at 150, a pause of 600 seconds becomes 400. Rates
  // of 0 or less were sorted out above, so this never divides by zero.
  return base::Duration::WholeSeconds(static_cast<int64_t>(pause.TotalSeconds()) * 100 / (config->*rate));
}

// Adds a condition for each person who may come at this level and has none yet.
template <typename Kind>
void MeetPeople(Player& player, const typename Kind::Condition& first) {
  for (const auto& row : Kind::Customers(player.tables)) {
    if (player.user->_lv < row->_cafe_level_min || player.user->_lv > row->_cafe_level_max) continue;
    // People are compared by character, not by row, because one person has several rows for
    // different levels. Otherwise a higher level would give the same person a second condition.
    // Conditions added earlier in this loop count too.
    const auto known = Kind::Conditions(player).Where([&](const auto& condition) {
      const auto* person = Kind::Customers(player.tables).Find(Kind::CustomerOf(condition));
      return person && person->_character_asset_id == row->_character_asset_id;
    });
    if (!known.empty()) continue;
    auto condition = first;
    Kind::CustomerOf(condition) = row->_id;
    Kind::Conditions(player).Add(std::move(condition));
  }
}

template <typename Kind>
void SeeOff(Player& player) {
  for (const auto* guest : Kind::Guests(player).Everything()) {
    if (!IsHere(*guest) || guest->_return_datetime > player.now) continue;
    auto& gone = Kind::Guests(player).Change(*guest);
    gone._customer_status = static_cast<int32_t>(CustomerStatus::Timeup);
    // The visit closes when its time was up, not when this was noticed, so a player who returns
    // late doesn't have to wait for the whole rest.
    gone._close_datetime = guest->_return_datetime;
  }
}

// During a rest, the condition keeps the id of the last visit. Without it, a special guest would be due with
// the next coins.
template <typename Kind>
void EndRests(Player& player, base::Duration pause) {
  for (const auto* condition : Kind::Conditions(player).Everything()) {
    if (Kind::GuestOf(*condition) == 0) continue;
    const auto* visit = Kind::Guests(player).Find(Kind::GuestOf(*condition));
    // A visit that closed at 12:00 with a pause of 30 minutes still blocks at 12:29 but no longer
    // at 12:30. If the visit's row is gone, the rest ends at once.
    if (visit && (IsHere(*visit) || visit->_close_datetime + pause > player.now)) continue;
    auto& rested = Kind::Conditions(player).Change(*condition);
    Kind::GuestOf(rested) = 0;
    // Only conditions that count points have this field; for others the line isn't compiled.
    if constexpr (requires { rested._next_arrival_point; }) rested._next_arrival_point = 0;
  }
}

}  // namespace

void EndRests(Player& player) {
  EndRests<SpecialGuests>(player, SpecialPause(player));
  EndRests<VipGuests>(player, {});  // VIPs come at fixed times
}

void SeeOffGuests(Player& player) {
  SeeOff<SpecialGuests>(player);
  SeeOff<VipGuests>(player);
}

void PassGuestsTime(Player& player) {
  SeeOffGuests(player);
  EndRests(player);
  // New takeout guests are due at once, special guests start without points, and VIPs wait for a
  // first pause.
  MeetPeople<TakeoutGuests>(player, {._next_arrival_datetime = player.now});
  MeetPeople<SpecialGuests>(player, {});
  MeetPeople<VipGuests>(player, {._next_arrival_datetime = player.now + player.tables.vip_first});
}

void AttractGuests(Player& player, int64_t coins) {
  if (coins <= 0) return;
  const bool full = CountGuests<SpecialGuests>(player) >= LimitsOf(player)._special_customer_limit;
  for (const auto* condition : player.special_conditions.Everything()) {
    if (condition->_user_arrival_special_customer_id != 0) continue;
    // The sum is limited before it is narrowed to 32 bits. In a full café points stop one short of
    // due, so that nobody becomes due without a free place.
    const auto points = static_cast<int32_t>(
        std::min<int64_t>(condition->_next_arrival_point + coins, full ? kDue - 1 : kDue));
    // Somebody who was already due when the café filled up would lose a point without this check.
    if (points > condition->_next_arrival_point)
      player.special_conditions.Change(*condition)._next_arrival_point = points;
  }
}

base::Duration TakeoutPause(const Player& player) {
  return Shortened(player, player.tables.takeout_pause, &wire::EventCustomerConfig::_takeout_customer_rate);
}

base::Duration SpecialPause(const Player& player) {
  return Shortened(player, player.tables.guest_pause, &wire::EventCustomerConfig::_special_customer_rate);
}

const wire::Level& LimitsOf(const Player& player) {
  const wire::Level* level = player.tables.levels.Find(&wire::Level::_level, player.user->_lv);
  RefuseIf(!level, ResponseCode::BaseMasterError);
  return *level;
}

}  // namespace server
