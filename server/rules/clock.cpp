#include "server/rules/clock.h"

#include <algorithm>
#include <span>
#include <string_view>

#include "server/store/player.h"
#include "wire/rules/game_day.h"

namespace server {
namespace {

// Clocks are often corrected slightly.
constexpr base::Duration kUnnoticed = base::Duration::WholeSeconds(60);

// When the daily stamp, missions and helps were last given.
constexpr std::string_view kDaily[] = {"last_login_datetime", "last_assist_datetime", "login_last_datetime"};
// Left alone: a present that is kept too long is better than a lost one, and a birthday stays the same day.
constexpr std::string_view kStays[] = {"receive_limit_datetime", "get_data_time"};

bool IsOneOf(std::span<const std::string_view> fields, std::string_view field) {
  return std::ranges::find(fields, field) != fields.end();
}

base::DateTime LastChange(const Player& player) {
  if (player.last_change.Exists()) return player.last_change->_time;
  return player.user.Exists() ? player.user->_last_login_datetime : base::DateTime::Min();
}

}  // namespace

void FollowClock(Player& player) {
  const base::DateTime now = player.now, today = wire::rules::GameDay(now), last = LastChange(player);
  const base::Duration ahead = last - now;
  if (ahead > kUnnoticed) {
    player.ChangeTimes([&](std::string_view field, base::DateTime time) {
      if (time <= now || IsOneOf(kStays, field)) return time;
      return IsOneOf(kDaily, field) ? now : std::max(time - ahead, now);
    });
    if (wire::rules::IsNewDay(now, last)) player.last_change.Change()._day_ahead = wire::rules::GameDay(last);
  } else if (player.last_change.Exists() && player.last_change->_day_ahead == today) {
    player.ChangeTimes([&](std::string_view field, base::DateTime time) {
      return IsOneOf(kDaily, field) && time != base::DateTime::Min() ? std::max(time, now) : time;
    });
    player.last_change.Change()._day_ahead = base::DateTime::Min();
  }
}

}  // namespace server
