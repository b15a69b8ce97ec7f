/*
 * Simulates a player's first week against the content tables and judges whether the pace of the
 * game is right. The tables are checked first, then one WeekPlayer goes through a fixed timetable,
 * carrying its state from visit to visit. Each visit is printed as a table row and kept, and the
 * kept visits are finally measured against limits for level, news, coins and jewels. The command
 * returns 0 only if the content has no mistakes and nothing is complained about.
 */
#include <fmt/format.h>

#include "base/csv.h"
#include "base/files.h"
#include "tools/check/check.h"
#include "tools/check/sheet.h"
#include "tools/commands.h"
#include "tools/week/player.h"
#include "wire/structures/master_gacha.h"

namespace tools {
namespace {

struct Appointment {
  double hour, minutes;  // since midnight of the first day
};

// One evening, then morning, noon, evening and bedtime of each day.
std::vector<Appointment> Appointments() {
  // Day 0 has only these two visits; the six later days have four each, which makes 26.
  std::vector<Appointment> all{{20, 35}, {22.5, 15}};
  for (int day = 1; day < 7; ++day) {
    for (const auto& [hour, minutes] : {Appointment{7.5, 8}, {12.3, 10}, {19.5, 25}, {22.6, 12}})
      all.push_back({24.0 * day + hour, minutes});
  }
  return all;
}

void Print(size_t number, const Visit& visit) {
  auto news = visit.news;
  // Only five items are printed, so stories go to the front to survive the cut; the rest keep
  // their order.
  std::ranges::stable_partition(
      news, [](const std::string& text) { return text.starts_with("「"); });  // stories first
  const size_t shown = std::min<size_t>(news.size(), 5);
  std::string list =
      fmt::format("{}", fmt::join(news.begin(), news.begin() + static_cast<ptrdiff_t>(shown), "、"));
  if (news.size() > shown) list += fmt::format(" +{}", news.size() - shown);
  // Hour 31.5 gives 1890 minutes, printed as day 2, 7:30.
  const int minutes = static_cast<int>(visit.hour * 60);
  fmt::print(
      "{:2}  day {} {:2}:{:02}  {:3.0f}  {:2} > {:2}  {:4}  {:6}  {:5}  {:5}  {:2} {:4.1f} h  {:2} {:9}  "
      "{:5}  {}\n",
      number, minutes / 1440 + 1, minutes / 60 % 24, minutes % 60, visit.minutes, visit.level_before,
      visit.level, visit.exp, visit.earned, visit.spent, visit.coins, visit.cooked, visit.cooking_hours,
      visit.puzzles, visit.ranks, visit.jewels, list);
}

// What would make a player stop.
std::vector<std::string> Complaints(const std::vector<Visit>& visits, int jewels, int price_of_ten) {
  std::vector<std::string> complaints;
  // Needs at least two visits, as the second one ends the first evening. Level 6 is still
  // tolerated.
  if (visits[1].level < 5 || visits[1].level > 6) {
    complaints.push_back(fmt::format("level {} after the first evening; 5 is right", visits[1].level));
  }
  for (size_t i = 0; i < visits.size(); ++i) {
    const Visit& visit = visits[i];
    if (i < 10 && visit.news.empty()) complaints.push_back(fmt::format("nothing new in visit {}", i + 1));
    if (visit.coins < 100)
      complaints.push_back(fmt::format("broke after visit {}: {} coins", i + 1, visit.coins));
    // The sum below reaches three visits back, so the first visits are left out.
    if (i <= 3) continue;
    const int lately = visit.earned + visits[i - 1].earned + visits[i - 2].earned + visits[i - 3].earned;
    // Both limits must be passed, so that saving for something dear is no complaint. With 3000
    // earned in four visits and a goal of 5000, more than 5500 coins are too many, not 4500.
    if (visit.coins > 1.5 * std::max(2500, lately) && visit.coins > 1.1 * visit.saving) {
      complaints.push_back(fmt::format("drowning in coins after visit {}: {}", i + 1, visit.coins));
    }
  }
  // At a price of 3000, anything from 3000 to 4350 jewels passes.
  if (jewels < price_of_ten || jewels > 1.45 * price_of_ten) {
    complaints.push_back(fmt::format("{} jewels in a week; a ten-draw costs {}", jewels, price_of_ten));
  }
  return complaints;
}

}  // namespace

int Week(Arguments arguments) {
  const std::filesystem::path content = arguments.empty() ? "content" : arguments[0];
  Mistakes mistakes;
  const Sources sources(content, mistakes);
  CheckContent(sources, mistakes);
  // Must come before the player is made, which relies on tables that are in order.
  if (!mistakes.None()) {
    fmt::print(stderr, "{}", mistakes.Text());
    return 1;
  }
  std::map<std::string, int> rules;
  // Text that is no number becomes 0, and the last of several rows with the same key wins.
  for (const SheetRow& row : ReadSheet(content / "tables/server/rules.csv"))
    rules[row["key"]] = std::atoi(row["value"].c_str());

  const std::vector<Appointment> appointments = Appointments();
  WeekPlayer player(sources.tables, rules, appointments[0].hour);
  std::vector<Visit> visits;
  fmt::print("visit            min  level    exp  earned  spent  coins  cooked    hearts      jewels  new\n");
  for (size_t i = 0; i < appointments.size(); ++i) {
    const auto& [hour, minutes] = appointments[i];
    // Runs from the end of this visit to the start of the next: 20:00 plus 35 minutes until 22:30
    // is 6900 seconds. The last visit has no successor and gets nine hours.
    const double gap =
        i + 1 < appointments.size() ? (appointments[i + 1].hour - hour) * 3600 - minutes * 60 : 9 * 3600;
    visits.push_back(player.Play(hour, minutes, gap));
    Print(i + 1, visits.back());
  }
  fmt::print(
      "level {}, {} jewels, {} ribbons; {} dishes served, {} cookings, {} puzzles, {} takeouts, {} guests; "
      "coins from trays {}, takeout {}, guests {}, rewards {}\n",
      player.level(), player.jewels(), player.event_points(), player.Count("served"), player.Count("cooked"),
      player.Count("puzzles"), player.Count("takeouts"), player.Count("guests"), player.Income("trays"),
      player.Income("takeout"), player.Income("guests"), player.Income("rewards"));
  // Stays 0 if gacha 1 has no draw of ten, and then any jewels at all bring a complaint.
  int price_of_ten = 0;
  for (const auto& play : sources.tables.All<wire::GachaDetail>()) {
    if (play->_gacha_id == 1 && play->_gacha_count == 10) price_of_ten = play->_consumable_cost;
  }
  const auto complaints = Complaints(visits, player.jewels(), price_of_ten);
  for (const std::string& complaint : complaints) fmt::print("{}\n", complaint);
  return complaints.empty() ? 0 : 1;
}

}  // namespace tools
