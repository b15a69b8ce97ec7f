// Login bonus: a stamp and a present for the first login of each day, and a present on the café's birthday.

#include "wire/api/login_bonus.h"

#include <algorithm>
#include <cstdint>
#include <utility>
#include <vector>

#include "server/answers/requests.h"
#include "server/rules/festivals.h"
#include "server/rules/wealth.h"
#include "wire/rules/game_day.h"

namespace server {
namespace {

// All days of a login bonus, sheet by sheet.
std::vector<const wire::LoginBonusSheetDay*> DaysOf(const Tables& tables, wire::Id<wire::LoginBonus> bonus) {
  std::vector<const wire::LoginBonusSheetDay*> days;
  for (const auto* sheet : tables.login_bonus_sheets.Where(&wire::LoginBonusSheet::_login_bonus_id, bonus)) {
    for (const auto* day :
         tables.login_bonus_days.Where(&wire::LoginBonusSheetDay::_login_bonus_sheet_id, sheet->_id)) {
      days.push_back(day);
    }
  }
  return days;
}

// Stamps the next day, if there is one and nothing was stamped today.
void Stamp(Player& player, const wire::LoginBonus& bonus) {
  const auto days = DaysOf(player.tables, bonus._id);
  const auto* before = player.login_bonuses.Find(&wire::UserLoginBonus::_login_bonus_id, bonus._id);
  if (days.empty()) return;
  if (before && !wire::rules::IsNewDay(before->_login_last_datetime, player.now)) return;
  // A finished login bonus has its last day as the next one, too.
  if (before && before->_login_bonus_sheet_day_id == before->_login_bonus_sheet_day_id_next) return;

  auto today = days.begin();
  if (before)
    today = std::ranges::find(days, before->_login_bonus_sheet_day_id_next, &wire::LoginBonusSheetDay::_id);
  if (today == days.end()) return;
  const auto tomorrow = std::next(today) != days.end() ? std::next(today)
                        : bonus._loop_reward_flag      ? days.begin()
                                                       : today;

  auto& row = before ? player.login_bonuses.Change(*before)
                     : player.login_bonuses.Add({._login_bonus_id = bonus._id});
  row._login_bonus_sheet_day_id = (*today)->_id;
  row._login_bonus_sheet_day_id_next = (*tomorrow)->_id;
  row._login_last_datetime = player.now;
  SendRewards(player, wire::PresentRewardable::LoginBonusSheetDays, (*today)->_id,
              player.now + player.tables.present_time);
}

int32_t YearsBetween(base::DateTime from, base::DateTime to) {
  const base::Calendar first = from.Fields(), last = to.Fields();
  return last.year - first.year - (std::pair(last.month, last.day) < std::pair(first.month, first.day));
}

// A café's birthday is the day its first clerk came. A player who is away that day gets the present later.
void CelebrateBirthdays(Player& player) {
  const auto staff = player.cards.Everything();
  if (staff.empty()) return;
  const auto* first = *std::ranges::min_element(staff, {}, &wire::UserCard::_get_data_time);
  const int32_t age =
      YearsBetween(wire::rules::GameDay(first->_get_data_time), wire::rules::GameDay(player.now));
  for (const auto& birthday : player.tables.anniversaries) {
    using Done = wire::UserCampaignAnniversary;
    if (std::cmp_greater(uint64_t{birthday->_id}, age) ||
        player.anniversaries.Find(&Done::_campaign_anniversary_id, birthday->_id))
      continue;
    player.anniversaries.Add({._campaign_anniversary_id = birthday->_id});
    SendRewards(player, wire::PresentRewardable::CampaignAnniversaries, birthday->_id);
  }
}

wire::ResponseLoginBonusGetList GetList(Player& player, const wire::RequestLoginBonusGetList&) {
  for (const auto& bonus : player.tables.login_bonuses) {
    if (IsInSeason(player, player.tables.event_login_bonuses, &wire::EventLoginBonus::_login_bonus_id,
                   bonus->_id)) {
      Stamp(player, *bonus);
    }
  }
  CelebrateBirthdays(player);
  return {player.login_bonuses.Changed()};
}

}  // namespace

void AddLoginBonus(Requests& requests) {
  requests.Add(GetList);
}

}  // namespace server
