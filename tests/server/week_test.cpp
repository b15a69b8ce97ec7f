// Simulates the first seven days of a new café and checks that they are fun and fair. Run it with `./play
// --week` after changing a number in content/tables.

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "base/log.h"
#include "tests/server/visitor.h"

namespace server {
namespace {

using Day = std::vector<Visit>;

// The player stays for the first number of minutes and comes back after the second.
struct Appointment {
  int64_t minutes, minutes_away;
};
// From eight in the evening these add up to 690 minutes, so the next day begins at 7:30.
const std::vector<Appointment> kFirstEvening = {{35, 115}, {15, 525}};
// The numbers add up to 1440 minutes, so that each day begins at the same time. The visits are at
// 7:30, 12:18, 19:30 and 22:36. Keep the sum when you change one of them.
const std::vector<Appointment> kDay = {{8, 280}, {10, 422}, {25, 161}, {12, 522}};  // from half past seven
// These 730 minutes lead from 20:00 to 8:10 on the next morning.
const std::vector<Appointment> kCasualEvening = {{10, 110}, {10, 600}};
// The two plans take turns and last 1710 and 1170 minutes, together exactly two days. The first
// has visits at 8:10, 12:40 and 21:00, the second at 12:40 and 21:00, after which it is 8:10
// again.
const std::vector<Appointment> kCasualDays[] = {{{10, 260}, {10, 490}, {10, 930}}, {{10, 490}, {10, 660}}};

// The expected progress of a café at the end of each day, with some tolerance.
constexpr struct {
  // JudgeDay accepts two levels more or less, and a third more or less of the coins.
  int32_t level;
  int64_t earned;  // coins since the beginning
} kPace[] = {{7, 6'400},    {11, 30'000},  {14, 56'000}, {17, 98'000},
             {18, 138'000}, {20, 182'000}, {21, 220'000}};

// Takes a member of Visit or a function of a visit, because std::invoke handles both. A condition
// counts as 0 or 1, so this can also count visits.
int64_t Sum(std::span<const Day> days, auto what) {
  int64_t sum = 0;
  for (const Day& day : days) {
    for (const Visit& visit : day) sum += std::invoke(what, visit);
  }
  return sum;
}

std::string TimeOf(const Visit& visit) {
  // Leaves the hours and minutes: "2026-04-01 20:00:00" becomes "20:00".
  return visit.begin.Text().substr(11, 5);
}

constexpr std::string_view kColumns =
    "day  time  mins  level   earned  gifts  while away  spent  coins   wish  cooked  puzzles  takeouts  "
    "orders  new\n";

void Print(size_t number, const Day& day) {
  for (const Visit& visit : day) {
    // Six pieces of news are shown as the first four and "+2".
    const auto shown = std::span(visit.news).first(std::min<size_t>(visit.news.size(), 4));
    const std::string more = visit.news.size() > 4 ? fmt::format(" +{}", visit.news.size() - 4) : "";
    fmt::print("{:3} {} {:5} {:5} > {:2} {:7} {:6} {:11} {:6} {:6} {:6} {:7} {:8} {:9} {:7}  {}{}\n", number,
               TimeOf(visit), visit.minutes, visit.level_before, visit.level, visit.earned, visit.gifts,
               visit.while_away, visit.spent, visit.coins, visit.wish, visit.cooked, visit.plays,
               visit.takeouts, visit.orders, fmt::join(shown, "、"), more);
  }
}

// Problems that would make a player stop, with the tables to change in brackets.
using Complaints = std::vector<std::string>;

// Judges the last of the given days; the earlier ones are needed for the total of coins. That day
// must have at least one visit, and there can't be more days than kPace has entries.
void JudgeDay(std::span<const Day> until_then, Complaints& complaints) {
  const size_t number = until_then.size();
  const auto today = until_then.last(1);
  const Visit& end = until_then.back().back();
  const auto complain = [&](const std::string& what) {
    complaints.push_back(fmt::format("Day {}: {}", number, what));
  };

  const auto& [level, coins] = kPace[number - 1];
  const int64_t all_earned = Sum(until_then, &Visit::earned), earned = Sum(today, &Visit::earned);
  if (std::abs(end.level - level) > 2)
    complain(fmt::format("the café is at level {}, not at {}. (Level)", end.level, level));
  // The comparison is multiplied out to stay with whole numbers. For 6,400 coins on the first day,
  // 4,267 to 8,533 pass.
  if (3 * std::abs(all_earned - coins) > coins)
    complain(fmt::format("the café has earned {} coins by now, not {}. (Dish, Reward)", all_earned, coins));

  if (Sum(today, [](const Visit& visit) { return visit.news.size(); }) == 0)
    complain("nothing is new: no dish, place, story, guest, title or colleague.");
  const int64_t minutes = Sum(today, &Visit::minutes), planned = Sum(today, &Visit::planned);
  // At least 70 % of the planned time must be filled. Of 55 minutes, 39 are enough and 38 are not.
  if (10 * minutes < 7 * planned)
    complain(fmt::format("after {} of {} minutes there is nothing left to do. (Grade)", minutes, planned));
  const int64_t cold = Sum(today, &Visit::cold_stoves), stoves = Sum(today, &Visit::stoves);
  if (4 * cold > stoves)
    complain(
        fmt::format("{} of {} stoves stay empty for lack of food. (StageScore, NeedFood)", cold, stoves));
  if (Sum(today, &Visit::takeouts) == 0) complain("nobody is served at the window. (TakeoutCustomer)");

  // A wish of 0 means that nothing useful is left, and it passes.
  if (end.wish > 3 * earned) {
    complain(
        fmt::format("the next useful thing costs {} coins, and the whole day brings {}. (Furniture, "
                    "AddCafeSpace)",
                    end.wish, earned));
  }
  // Measured against the wish as well, so that saving for something dear isn't taken for idle
  // coins. With 10,000 earned and a wish for 30,000, up to 60,000 coins are fine.
  if (end.coins > 2 * std::max<int64_t>(earned, end.wish))
    complain(
        fmt::format("there are {} coins, and nothing worth buying. (Furniture, AddCafeSpace)", end.coins));
}

// One piece of all furniture that is sold for coins, and all enlargements of the café.
int64_t PriceOfEverything() {
  int64_t price = 0;
  for (const auto& kind : TestTables().furniture) price += kind->_price_coin;
  for (const auto& size : TestTables().spaces) price += size->_next_need_coin;
  return price;
}

// Judges what shows only over the whole week, while JudgeDay looks at each day.
void JudgeWeek(const std::vector<Day>& days, int32_t gems, bool has_done_notes, Complaints& complaints) {
  std::vector<std::string> hungry;
  for (const Day& day : days) {
    for (const Visit& visit : day) hungry.insert(hungry.end(), visit.hungry.begin(), visit.hungry.end());
  }
  // Complains if there are more than half as many unserved orders as served ones: with 10 served,
  // 5 pass and 6 don't.
  if (const int64_t served = Sum(days, &Visit::orders); 2 * std::ssize(hungry) > served) {
    complaints.push_back(
        fmt::format("{} guests get what they order, but these don't: {}. (SpecialCustomerOrder, "
                    "VipCustomerOrder)",
                    served, fmt::join(hungry, ", ")));
  }
  const int32_t ten_draws = TestTables().gacha_draws.Get(Visitor::kTenForGems)._consumable_cost;
  // Allows from 1 to 1.6 times the price. If ten draws cost 3,000 gems, 3,000 to 4,800 pass.
  if (gems < ten_draws || 10 * gems > 16 * ten_draws) {
    complaints.push_back(
        fmt::format("The week gives {} gems; it should be enough for one ten-draw ({}), but not for two. "
                    "(Reward)",
                    gems, ten_draws));
  }
  if (!has_done_notes)
    complaints.push_back("The beginner missions take longer than a week. (MissionClearWay)");
  // From now on, the coins of a day hardly rise.
  const int64_t everything = PriceOfEverything(), earned = Sum(std::span(days).last(1), &Visit::earned);
  // The last day's income stands for each day of the following month.
  if (everything < 30 * earned) {
    complaints.push_back(
        fmt::format("One of everything costs {} coins, and the last day brings {}. Coins should have a use "
                    "for a month. (Furniture, AddCafeSpace)",
                    everything, earned));
  }
}

// The day on which the player first buys this useful thing; 0: never.
size_t DayOf(std::string_view helper, std::span<const Day> days) {
  // Days count from 1, which leaves 0 free for "never" and lets the caller test the result like a
  // condition. The name must be the one that FulfilWish records.
  for (size_t number = 1; const Day& day : days) {
    for (const Visit& visit : day) {
      if (std::ranges::count(visit.helpers, helper)) return number;
    }
    ++number;
  }
  return 0;
}

// A casual player should also earn most coins by cooking.
void JudgeCasualWeek(std::span<const Day> days, Complaints& complaints) {
  const auto& furniture = TestTables().furniture;
  const wire::Furniture &counter = furniture.Get(3), &table = furniture.Get(101), &chair = furniture.Get(201);
  // The days must be at least four: three for this, and one more because the nights begin with the
  // second day and three of them are checked below.
  const auto first_days = days.first(3);
  const int64_t earned = Sum(first_days, &Visit::earned), gifts = Sum(first_days, &Visit::gifts);
  // Presents are taken off, so that what remains is the income from the café itself.
  const int64_t evening = Sum(days.first(1), &Visit::earned) - Sum(days.first(1), &Visit::gifts);
  std::vector<int64_t> nights;
  // What came in before a day's first visit was earned since the last visit of the day before.
  for (const Day& day : days.subspan(1)) nights.push_back(day.front().while_away);
  const int64_t away = Sum(days, &Visit::away), open = Sum(days, &Visit::open);
  // Counts the visits before which the trays had food for less than the whole absence.
  const int64_t sold_out = Sum(days, [](const Visit& visit) { return visit.open < visit.away; });
  const int64_t heard = Sum(days, &Visit::heard), again = Sum(days, &Visit::heard_again);
  const size_t second_counter = DayOf(counter._name, days), larger = DayOf("larger café", days);
  fmt::print("Coins from cooking: {} on the first evening, {} of {} in three days. Earned over night: {}.\n",
             evening, earned - gifts, earned, fmt::join(nights, ", "));
  fmt::print("Trays sold out before {} visits; between visits they had food for {} % of the time.\n",
             sold_out, 100 * open / away);
  fmt::print(
      "Second counter on day {}, larger café on day {}. {} of {} orders repeat the guest's last one.\n",
      second_counter, larger, again, heard);

  const auto complain_if = [&](bool minds, std::string_view what) {
    if (minds) complaints.emplace_back(what);
  };
  complain_if(evening < chair._price_coin,
              "The first evening's cooking doesn't pay for a chair. (Dish, Furniture)");
  complain_if(2 * gifts > earned, "After three days most of the coins are presents. (Dish, Reward)");
  // One good night out of three is enough, and a seat means a chair and a table together.
  complain_if(std::ranges::max(std::span(nights).first(3)) < chair._price_coin + table._price_coin,
              "None of the first nights earns enough for a seat. (Dish)");
  // The 0 for "never" needs its own test, because it would pass as a day before the third.
  complain_if(!second_counter || second_counter > 3,
              "There is no second counter after three days. (Furniture)");
  complain_if(!larger, "The café doesn't grow in a week. (AddCafeSpace)");
  complain_if(2 * again > heard, "Guests repeat their orders too often. (SpecialCustomer)");
}

// Checks that everything finished has given its rewards exactly once.
void ExpectRewards(Visitor& visitor, const wire::ResponseMissionGetMissionList& missions) {
  using wire::MissionKind;
  using wire::PresentRewardable;
  // Gathers what has been finished, each with its kind, and compares the presents afterwards. The
  // kind is needed because rewards of different kinds can have the same row number.
  std::vector<std::pair<PresentRewardable, uint64_t>> done;
  // No current page means that all pages are finished. If the player is on page 4, those with a
  // lower number count as done.
  const auto page = missions._user_beginner_mission_page_condition_data->_beginner_mission_page_id;
  for (const auto& earlier : TestTables().beginner_pages) {
    if (!page || earlier->_id < page)
      done.emplace_back(PresentRewardable::BeginnerMissionPages, earlier->_id);
  }
  for (const auto& title : missions._user_fame_mission_list)
    done.emplace_back(PresentRewardable::FameMissions, title->_fame_mission_id);
  for (const auto& mission : missions._user_mission_list) {
    // Daily missions are left out of this check.
    if (!mission->_clear_flag || MissionKind::DailyMissions == mission->_mission_category_type) continue;
    // What is neither a daily nor a beginner mission is looked up as an event mission.
    const bool is_note = MissionKind::BeginnerMissions == mission->_mission_category_type;
    done.emplace_back(is_note ? PresentRewardable::BeginnerMissions : PresentRewardable::EventMissions,
                      mission->_mission_category_id);
  }
  for (const auto& [why, row] : done) {
    const auto rewards = TestTables().rewards.Where(&wire::Reward::_rewardable_id, row);
    const auto kind = static_cast<int32_t>(why);
    // With two matching rewards there must be two presents: fewer means that one is missing, more
    // that one was given again. If there are no rewards, no present may have come.
    EXPECT_EQ(visitor.PresentsFor({kind, row}),
              std::ranges::count(rewards, kind, &wire::Reward::_rewardable_type))
        << kind << " " << row;
  }
}

TEST(Week, IsFunAndFair) {
  const base::LogListener quiet([](base::LogLevel, std::string_view) {});  // many attempts are refused
  // kFirstEvening and the times in kDay are worked out from this hour.
  Town town(*base::DateTime::Parse("2026-04-01 20:00:00"));
  Visitor visitor(town);
  fmt::print(kColumns);
  std::vector<Day> days;
  Complaints complaints;
  // The length of kPace sets the number of days, here and in the casual week.
  while (days.size() < std::size(kPace)) {
    const std::vector<Appointment>& appointments = days.empty() ? kFirstEvening : kDay;
    Day& day = days.emplace_back();
    for (const auto& [minutes, away] : appointments) day.push_back(visitor.Come(minutes, away));
    Print(days.size(), day);
    // Judged after each day with all days so far, because the expected coins are a running total.
    JudgeDay(days, complaints);
  }
  const auto missions = visitor.Missions();
  const bool has_done_notes =
      !missions->_user_beginner_mission_page_condition_data->_beginner_mission_page_id;
  JudgeWeek(days, visitor.Gems(), has_done_notes, complaints);
  // Complaints are collected and shown together, so that one run tells everything that needs
  // tuning.
  if (!complaints.empty()) ADD_FAILURE() << fmt::format("{}", fmt::join(complaints, "\n"));
  ExpectRewards(visitor, *missions);
}

TEST(Week, IsFunForACasualPlayer) {
  const base::LogListener quiet([](base::LogLevel, std::string_view) {});
  Town town(*base::DateTime::Parse("2026-04-01 20:00:00"));
  Visitor visitor(town, Manner::Casual);
  fmt::print(kColumns);
  std::vector<Day> days;
  while (days.size() < std::size(kPace)) {
    Day& day = days.emplace_back();
    // The new day is already in the list, so the size is 1 on the first evening. Day 2 takes the
    // plan with three visits, day 3 the one with two, and so on in turn.
    for (const auto& [minutes, away] : days.size() == 1 ? kCasualEvening : kCasualDays[days.size() % 2])
      day.push_back(visitor.Come(minutes, away));
    Print(days.size(), day);
  }
  Complaints complaints;
  // There is no JudgeDay here, since kPace describes the other player's progress.
  JudgeCasualWeek(days, complaints);
  if (!complaints.empty()) ADD_FAILURE() << fmt::format("{}", fmt::join(complaints, "\n"));
}

}  // namespace
}  // namespace server
