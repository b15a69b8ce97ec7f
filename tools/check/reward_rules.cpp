// Missions and rewards.

#include <algorithm>
#include <array>
#include <cstdint>
#include <map>
#include <set>
#include <string_view>
#include <utility>
#include <vector>

#include "tools/check/rules.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/master_rewards.h"

namespace tools {
namespace {

using wire::Rewardable;
using wire::Wealth;

// The table of the things that a kind of reward is for, indexed by the kind.
constexpr std::array<std::string_view, 25> kRewarded{
    "",
    "LoginBonusSheetDay",
    "SpecialCustomer",
    "SpecialCustomerStep",
    "SpecialCustomerJoinHelp",
    "SpecialCustomerMvpHelp",
    "VipCustomer",
    "VipCustomerStep",
    "VipCustomerJoinHelp",
    "VipCustomerMvpHelp",
    "EventPurchaseProduct",
    "TutorialGachaLotteryResult",
    "BeginnerMissionPage",
    "BeginnerMission",
    "DailyMissionGroup",
    "DailyMission",
    "EventMissionGroup",
    "EventMission",
    "FameMission",
    "EventPointBonus",
    "CampaignAnniversary",
    "FurnitureExchangeFurniture",
    "FurnitureExchangeRarity",
    "FirstPurchaseProduct",
    "PurchaseProduct",
};

// The table of a kind of wealth; empty if it is only a number.
constexpr std::array<std::string_view, 14> kWealth{
    "",           "Furniture", "Card", "Food",       "Dish",           "AvatarCostume",
    "",           "",          "",     "EventPoint", "ItemBreakLimit", "ItemGachaTicket",
    "ItemPuzzle", "ItemCafe"};

using Ids = std::map<std::string_view, std::set<uint64_t>>;

// Collects the ids of each table under its name. The names are views of those in `tables`, so the
// result must not outlive it. A table without rows or without an unsigned 64-bit id has no entry.
Ids AllIds(const Tables& tables) {
  Ids ids;
  for (const auto& [table, rows] : tables.all()) {
    for (const auto& [record, line] : rows) {
      const wire::Field* id = record.type().Find("id");
      if (id && id->kind == wire::Kind::U64) ids[table].insert(id->In<uint64_t>(record.get()));
    }
  }
  return ids;
}

}  // namespace

// Checks both directions: each Reward row must point to an existing thing and give existing
// wealth, and then the things must have a Reward row. `given` carries the pairs of kind and id
// from the first loop to the second.
void CheckRewards(const Checked& check) {
  // Not const, because the lookups below use []: a table without ids gives an empty set, and so
  // counts as having no such thing.
  Ids ids = AllIds(check.tables);
  std::set<std::pair<int, uint64_t>> given;
  for (const auto& reward : check.All<wire::Reward>()) {
    // As size_t, a negative value becomes huge and fails the range tests below.
    const auto kind = static_cast<size_t>(reward->_rewardable_type),
               wealth = static_cast<size_t>(reward->_wealth_type);
    given.emplace(reward->_rewardable_type, reward->_rewardable_id);
    // The range is tested before the kind is used as an index. Kind 2 with id 7, for example,
    // needs a row 7 in SpecialCustomer.
    if (kind < 1 || kind >= kRewarded.size() || !ids[kRewarded[kind]].contains(reward->_rewardable_id)) {
      check.Wrong(reward, "rewardable {} {}: there is no such thing", kind, reward->_rewardable_id);
    }
    // Wealth 1 needs its id in Furniture. Wealth 6 has no table, so its id must be 0.
    const bool is_there = wealth >= 1 && wealth < kWealth.size() &&
                          (kWealth[wealth].empty() ? reward->_wealth_id == 0
                                                   : ids[kWealth[wealth]].contains(reward->_wealth_id));
    if (!is_there || reward->_wealth_count < 1) {
      check.Wrong(reward, "wealth {} {}, {} of it: there is no such thing", wealth, reward->_wealth_id,
                  reward->_wealth_count);
    }
  }
  for (const auto& [table, rows] : check.tables.all()) {
    const auto kind = std::ranges::find(kRewarded, table) - kRewarded.begin();
    // Tables that are no kind of reward are skipped, and so are FirstPurchaseProduct and
    // PurchaseProduct, whose rows may go without a Reward. EventPurchaseProduct ends the same way
    // but is still checked.
    if (kind == std::ssize(kRewarded) ||
        table.ends_with("PurchaseProduct") != (table == "EventPurchaseProduct"))
      continue;
    for (const auto& [record, line] : rows) {
      const auto id = record.type().Find("id")->In<uint64_t>(record.get());
      // The kind is part of the pair because different tables use the same ids: a reward for row 3
      // of DailyMission says nothing about row 3 of EventMission.
      if (!given.contains({static_cast<int>(kind), id})) {
        check.mistakes.Add("tables/" + table + ".csv", line,
                           fmt::format("gives nothing: Reward has no row {} {}", kind, id));
      }
    }
  }

  // Each kind of present needs a text; some kinds also need one that names another player.
  std::set<std::pair<int, bool>> texts;
  for (const auto& text : check.All<wire::PresentRewardableReward>()) {
    texts.emplace(text->_present_rewardable_type, text->_present_rewardable_user_flag);
  }
  // True stands for a text that names another player. Kinds from 101 on lie outside kRewarded, so
  // the loop below can't add them.
  std::vector<std::pair<int, bool>> needed{{4, true},    {5, true},    {8, true},    {9, true},
                                           {101, false}, {102, false}, {103, false}, {104, false}};
  for (int kind = 1; kind < std::ssize(kRewarded); ++kind) {
    // Kinds 4 and 8 get a second entry here and need both texts, while 5 and 9 need only the one
    // with another player. Kind 11 needs none.
    if (kind != 5 && kind != 9 && kind != 11) needed.emplace_back(kind, false);
  }
  for (const auto& [kind, from_user] : needed) {
    if (!texts.contains({kind, from_user})) {
      check.Lacks<wire::PresentRewardableReward>("no text for presents of kind {}{}", kind,
                                                 from_user ? " from another player" : "");
    }
  }
}

// Checks that details, their clear ways and the missions that use them match one to one, then the
// beginner pages, the daily rewards and the steps of fame missions.
void CheckMissions(const Checked& check) {
  auto ways = By(check.All<wire::MissionClearWay>(), &wire::MissionClearWay::_mission_detail_id);
  // Counts uses over three tables together, so a detail shared by a daily and an event mission has
  // 2 and is reported.
  std::map<wire::Id<wire::MissionDetail>, int> users;
  for (const auto& mission : check.All<wire::BeginnerMission>()) ++users[mission->_mission_detail_id];
  for (const auto& mission : check.All<wire::DailyMission>()) ++users[mission->_mission_detail_id];
  for (const auto& mission : check.All<wire::EventMission>()) ++users[mission->_mission_detail_id];
  for (const auto& detail : check.All<wire::MissionDetail>()) {
    // A detail without a way gets an empty group from [], so none is reported just like two.
    if (ways[detail->_id].size() != 1) check.Wrong(detail, "needs one MissionClearWay");
    if (users[detail->_id] != 1) check.Wrong(detail, "{} missions use it; one should", users[detail->_id]);
  }
  Ids ids = AllIds(check.tables);
  for (const auto& way : check.All<wire::MissionClearWay>()) {
    const int kind = way->_mission_clearable_type;
    if (kind < 1 || kind > 30 || way->_mission_clearable_count < 1)
      check.Wrong(way, "kind 1 to 30, count above 0");
    // Only kinds 1 and 6 have a target table. For the others the name is empty and has no ids, so
    // kind 3 with id 5 is reported. Id 0 passes for every kind.
    const std::string_view target = kind == 1 ? "Dish" : kind == 6 ? "Stage" : "";
    if (way->_mission_clearable_id && !ids[target].contains(way->_mission_clearable_id)) {
      check.Wrong(way, "mission_clearable_id {}: there is no such thing", way->_mission_clearable_id);
    }
  }

  const auto& pages = check.All<wire::BeginnerMissionPage>();
  // Together the two checks make row n have id n and page n. The test of the last page below
  // depends on this, since it takes the last row for the last page.
  CheckCounts(check, pages, &wire::BeginnerMissionPage::_id, 1, "pages have no gap");
  CheckCounts(check, pages, &wire::BeginnerMissionPage::_page, 1, "page and id are the same");
  for (const auto& reward : check.All<wire::Reward>()) {
    // Applies to each reward of the last page, so a second reward beside the card must be a card
    // too.
    if (reward->_rewardable_type == Rewardable::BeginnerMissionPages &&
        reward->_rewardable_id == pages.back()->_id && reward->_wealth_type != Wealth::Cards) {
      check.Wrong(reward, "the last page gives a card");
    }
    if (reward->_rewardable_type == Rewardable::DailyMissionGroups && reward->_wealth_type != Wealth::Gems &&
        reward->_wealth_type != Wealth::Coins) {
      check.Wrong(reward, "a day gives gems or coins");
    }
  }

  // Counts are compared only within one clear way, so rows of different ways may be mixed in the
  // table. Counts 10, 50, 50 in one way are a mistake at the third row, because equal is not
  // rising.
  for (const auto& [way, missions] :
       By(check.All<wire::FameMission>(), &wire::FameMission::_fame_mission_clear_way_id)) {
    CheckRises(check, missions, &wire::FameMission::_fame_mission_clear_way_count,
               "fame_mission_clear_way_count");
  }
  auto shown = By(check.All<wire::FameMissionClearableDetail>(),
                  &wire::FameMissionClearableDetail::_fame_mission_clearable_type);
  for (const auto& way : check.All<wire::FameMissionClearWay>()) {
    if (shown[way->_fame_mission_clearable_type].size() != 1)
      check.Wrong(way, "needs one FameMissionClearableDetail for its kind");
  }
}

// Follows each bonus to its sheets and their days, noting who presents each day. The rewards come
// last because their check needs the finished list of presenters.
void CheckLoginBonuses(const Checked& check) {
  const auto& festive = check.All<wire::EventLoginBonus>();
  auto sheets = By(check.All<wire::LoginBonusSheet>(), &wire::LoginBonusSheet::_login_bonus_id);
  auto days = By(check.All<wire::LoginBonusSheetDay>(), &wire::LoginBonusSheetDay::_login_bonus_sheet_id);
  const auto& farewells = check.All<wire::LoginBonusRewardNextText>();
  std::set<std::pair<wire::Id<wire::CharacterAsset>, int>> words;
  for (const auto& text : check.All<wire::LoginBonusRewardText>())
    words.emplace(text->_character_asset_id, text->_wealth_type);
  // The character who presents each day.
  std::map<wire::Id<wire::LoginBonusSheetDay>, wire::Id<wire::CharacterAsset>> presenters;
  for (const auto& bonus : check.All<wire::LoginBonus>()) {
    // A bonus counts as a festival's if an EventLoginBonus row refers to it; this decides how many
    // days its sheets may have.
    const bool is_festive = Find(festive, &wire::EventLoginBonus::_login_bonus_id, bonus->_id);
    CheckCounts(check, sheets[bonus->_id], &wire::LoginBonusSheet::_sheet_count, 1, "sheets have no gap");
    for (const auto& sheet : sheets[bonus->_id]) {
      const auto& own = days[sheet->_id];
      CheckCounts(check, own, &wire::LoginBonusSheetDay::_login_daily_count, 1, "days have no gap");
      // CheckCounts accepts an empty list, so a sheet without days is caught only here.
      if (is_festive ? own.empty() || own.size() > 8 : own.size() != 15) {
        check.Wrong(sheet, "{} days: the daily sheet has 15, a festival's 1 to 8", own.size());
      }
      if (!Find(farewells, &wire::LoginBonusRewardNextText::_character_asset_id,
                sheet->_character_asset_id)) {
        check.Wrong(sheet, "who presents it has no LoginBonusRewardNextText");
      }
      // A day doesn't name its character, so it takes the one of its sheet.
      for (const auto& day : own) presenters[day->_id] = sheet->_character_asset_id;
    }
  }
  for (const auto& reward : check.All<wire::Reward>()) {
    // The reward knows only its day, which leads to the presenter. If character 2 presents day 4
    // and the day gives wealth 1, there must be a LoginBonusRewardText for character 2 and wealth
    // 1.
    if (reward->_rewardable_type == Rewardable::LoginBonusSheetDays &&
        !words.contains({presenters[reward->_rewardable_id], reward->_wealth_type})) {
      check.Wrong(reward, "LoginBonusRewardText has no words for wealth {}", reward->_wealth_type);
    }
  }
}

}  // namespace tools
