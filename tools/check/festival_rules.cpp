// Festivals, gachas and products.

#include <algorithm>
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "base/files.h"
#include "tools/check/rules.h"
#include "wire/csv.h"
#include "wire/rules/game_day.h"
#include "wire/structures/master_avatar.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/master_gacha.h"
#include "wire/structures/master_items.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/master_puzzle.h"
#include "wire/structures/master_rewards.h"
#include "wire/structures/master_schedules.h"
#include "wire/structures/master_shop.h"
#include "wire/structures/master_stories.h"

namespace tools {
namespace {

using wire::Schedulable;
using wire::Wealth;

// Returns the end of each schedule by its id, and reports mistakes in the dates.
std::map<wire::Id<wire::ScheduleRecent>, base::DateTime> CheckDates(const Checked& check) {
  const std::string file = "tables/server/ScheduleRecentSetting.csv";
  std::vector<int> lines;
  // A file that can't be read counts as empty text. The reader fills lines beside records, so
  // lines[i] is the line of records[i].
  const auto records = wire::ReadCsv(
      wire::TypeOf<wire::ScheduleRecentSetting>(), base::ReadFile(check.content / file).value_or(""),
      [&](int line, std::string mistake) { check.mistakes.Add(file, line, std::move(mistake)); }, &lines);
  std::map<wire::Id<wire::ScheduleRecent>, base::DateTime> ends;
  for (size_t i = 0; i < records.size(); ++i) {
    const auto& period = *std::static_pointer_cast<wire::ScheduleRecentSetting>(records[i]);
    // Year 1 stands for a date without a year, which makes the period a yearly one. Both dates
    // must agree on this.
    const bool is_yearly = period._start_datetime.Fields().year == 1;
    if (is_yearly != (period._end_datetime.Fields().year == 1)) {
      check.mistakes.Add(file, lines[i], "a year stands in both dates or in none");
    } else if (!is_yearly && period._start_datetime >= period._end_datetime) {
      // Only dates with years are compared: a yearly period may run over New Year, say from 28
      // December to 5 January, where the start looks later.
      check.mistakes.Add(file, lines[i], "the start comes first");
    }
    // A start at the first moment of a game day stays as it is in GameDay; one at 06:00:00 would
    // change and is reported.
    if (wire::rules::GameDay(period._start_datetime) != period._start_datetime)
      check.mistakes.Add(file, lines[i], "begins with the game's day, at 05:00:00");
    // emplace keeps the first time of a schedule, so a second row is reported and its end isn't
    // used.
    if (!ends.emplace(period._schedule_recent_id, period._end_datetime).second) {
      check.mistakes.Add(file, lines[i],
                         fmt::format("schedule {} has a time already", period._schedule_recent_id));
    }
  }
  return ends;
}

// One row of Record with this festival's id is enough; more of them are no mistake here.
template <typename Record>
void NeedsOne(const Checked& check, const Row<wire::Event>& festival) {
  const auto& rows = check.All<Record>();
  if (!Find(rows, &Record::_event_id, festival->_id))
    check.Wrong(festival, "needs a row in {}", wire::TypeOf<Record>().Name());
}

}  // namespace

void CheckFestivals(const Checked& check) {
  const auto ends = CheckDates(check);
  const auto& festivals = check.All<wire::Event>();
  const auto& gachas = check.All<wire::Gacha>();
  const auto& stages = check.All<wire::Stage>();
  // The end of each scheduled thing by kind and id. If a thing has several schedules, the last in
  // the table counts.
  std::map<std::pair<int, uint64_t>, base::DateTime> timed;
  for (const auto& schedule : check.All<wire::ScheduleRecent>()) {
    const uint64_t id = schedule->_schedulable_id;
    const bool is_there = schedule->_schedulable_type == Schedulable::Gachas   ? !!ById(gachas, id)
                          : schedule->_schedulable_type == Schedulable::Stages ? !!ById(stages, id)
                                                                               : !!ById(festivals, id);
    if (!is_there) check.Wrong(schedule, "schedulable_id {}: there is no such gacha, place or festival", id);
    const auto end = ends.find(schedule->_id);
    if (end == ends.end()) check.Wrong(schedule, "server/ScheduleRecentSetting.csv has no time for it");
    // A schedule without a time is entered too, with a default date, so its festival or gacha
    // isn't also reported as having no ScheduleRecent row.
    timed[{schedule->_schedulable_type, id}] = end == ends.end() ? base::DateTime{} : end->second;
  }
  const auto end_of = [&](Schedulable kind, wire::AnyId id) {
    const auto end = timed.find({static_cast<int>(kind), id});
    return end == timed.end() ? std::nullopt : std::optional(end->second);
  };
  for (const auto& festival : festivals) {
    const auto end = end_of(Schedulable::Events, festival->_id);
    if (!end) check.Wrong(festival, "needs a ScheduleRecent row of kind 3");
    // A festival without an end compares as smaller than any date, so it is reported once, not
    // twice. With ends on 10 May and 20 May, the one of 20 May must be the last row.
    if (end > end_of(Schedulable::Events, festivals.back()->_id)) {
      check.Wrong(festival, "the festival that ends last stands last: the game shows the first that runs");
    }
    NeedsOne<wire::EventPoint>(check, festival);
    NeedsOne<wire::EventMissionGroup>(check, festival);
    NeedsOne<wire::EventAdventure>(check, festival);
  }
  for (const auto& gacha : check.All<wire::EventGacha>()) {
    if (!end_of(Schedulable::Gachas, gacha->_gacha_id))
      check.Wrong(gacha, "its gacha needs a ScheduleRecent row of kind 1");
  }
  const auto& bonuses = check.All<wire::EventPointBonus>();
  for (const auto& [festival, rows] : By(bonuses, &wire::EventPointBonus::_event_id)) {
    CheckRises(check, rows, &wire::EventPointBonus::_point, "point");
  }
  for (const auto& story : check.All<wire::EventAdventure>()) {
    if (story->_event_adventure_fireable_type != wire::EventAdventureFireable::EventPointBonuses) continue;
    const auto* bonus = ById(bonuses, story->_event_adventure_fireable_id);
    // The bonus must exist and belong to the story's own festival; a bonus of another festival
    // would pass a mere search by id.
    if (!bonus || (*bonus)->_event_id != story->_event_id)
      check.Wrong(story, "no such bonus in this festival");
  }
}

// Checks the normal gachas by comparing their two lotteries, then the first gachas by the prizes
// that rewards give them. Both parts use rarity_of to tell what can be won.
void CheckGachas(const Checked& check) {
  const auto& furniture = check.All<wire::Furniture>();
  const auto& cards = check.All<wire::Card>();
  const auto& costumes = check.All<wire::AvatarCostume>();
  // 0 for what can't be won.
  const auto rarity_of = [&](int kind, uint64_t id) {
    const auto* piece = kind == Wealth::Furnitures ? ById(furniture, id) : nullptr;
    const auto* card = kind == Wealth::Cards ? ById(cards, id) : nullptr;
    const auto* costume = kind == Wealth::AvatarCostumes ? ById(costumes, id) : nullptr;
    // A secret card falls through to 0 like an unknown id, so both callers report it as no prize.
    return piece                            ? (*piece)->_rarity
           : card && !(*card)->_secret_flag ? (*card)->_rarity
           : costume                        ? (*costume)->_rarity
                                            : 0;
  };
  // Not const, because [] below adds an empty group for a gacha or play without rows, which then
  // fails the checks on size or rates.
  auto prizes = By(check.All<wire::GachaSecondLottery>(), &wire::GachaSecondLottery::_gacha_id);
  auto plays = By(check.All<wire::GachaDetail>(), &wire::GachaDetail::_gacha_id);
  auto shares = By(check.All<wire::GachaFirstLottery>(), &wire::GachaFirstLottery::_gacha_detail_id);
  const auto& tickets = check.All<wire::ItemGachaTicket>();
  for (const auto& gacha : check.All<wire::Gacha>()) {
    const auto& own = plays[gacha->_id];
    if (gacha->_id > 9999 || own.size() != 2 || own[0]->_gacha_count != 1 || own[1]->_gacha_count != 10 ||
        prizes[gacha->_id].size() < 15) {
      check.Wrong(gacha, "id below 10000; one play, then ten; at least 15 prizes");
    }
    using Share = std::map<std::pair<int, int>, int>;  // rate by rarity and kind
    Share second;
    int all = 0;
    for (const auto& prize : prizes[gacha->_id]) {
      const int rarity = rarity_of(prize->_wealth_type, prize->_wealth_id);
      if (!rarity) check.Wrong(prize, "prizes are furniture, known cards and costumes");
      if (rarity && rarity != prize->_rarity) check.Wrong(prize, "its rarity is {}", rarity);
      // Prizes add up by rarity and kind: three pieces of furniture with rarity 2 and rates of
      // 500, 300 and 200 give 1000, which the first lottery must have as one rate.
      second[{prize->_rarity, prize->_wealth_type}] += prize->_rate;
      all += prize->_rate;
    }
    for (const auto& play : own) {
      Share first;
      bool is_sure = false;
      for (const auto& share : shares[play->_id]) {
        first[{share->_rarity, share->_wealth_type}] = share->_rate;
        is_sure |= share->_decision_rate > 0;
      }
      // Both maps must have the same keys as well, so a rarity and kind with the rate 0 in one
      // lottery needs a row in the other. Each play of the gacha is compared with the same prizes.
      if (first != second || all != 10'000)
        check.Wrong(play, "the rates of both lotteries differ, or are not 10000 in all");
      // One share with a decision_rate is enough to make the play sure; without a decision_count
      // no share may have one.
      if (is_sure != (play->_decision_count > 0))
        check.Wrong(play, "decision_count and decision_rate go together");
      const bool by_ticket = play->_consumable_type == wire::Consumable::ItemGachaTickets;
      // This also holds the other way: a play paid in something else must not carry the id of a
      // ticket.
      if (by_ticket != !!ById(tickets, play->_consumable_id))
        check.Wrong(play, "a ticket for plays of kind 3, 0 for others");
      if (!play->_suggestion_message.empty() && play->_consumable_type != wire::Consumable::Gems) {
        check.Wrong(play, "suggestion_message is only seen beside gems");
      }
    }
  }

  const auto& first_gachas = check.All<wire::TutorialGacha>();
  const auto& results = check.All<wire::TutorialGachaLotteryResult>();
  std::map<wire::Id<wire::TutorialGacha>, std::vector<int>> won;  // kinds of prizes
  for (const auto& reward : check.All<wire::Reward>()) {
    if (reward->_rewardable_type != wire::Rewardable::TutorialGachaLotteryResults) continue;
    // The result is used without a test: CheckContent runs this rule only if references and
    // rewards showed no mistake.
    won[(*ById(results, reward->_rewardable_id))->_tutorial_gacha_id].push_back(reward->_wealth_type);
    if (!rarity_of(reward->_wealth_type, reward->_wealth_id))
      check.Wrong(reward, "the first gacha gives furniture, known cards and costumes");
  }
  if (first_gachas.size() < 3) check.Lacks<wire::TutorialGacha>("at least three");
  for (const auto& gacha : first_gachas) {
    const auto& kinds = won[gacha->_id];
    // A first gacha that no reward names has an empty list here and is reported. Kinds are kept
    // once per prize, so two cards count as two prizes.
    if (uint64_t{gacha->_id} % 100 || kinds.size() < 2 ||
        !std::ranges::count(kinds, static_cast<int>(Wealth::Cards))) {
      check.Wrong(gacha, "id 100, 200, 300; at least two prizes, one of them a card");
    }
  }
}

void CheckProducts(const Checked& check) {
  const auto& products = check.All<wire::PurchaseProduct>();
  const auto& first_products = check.All<wire::FirstPurchaseProduct>();
  const auto& event_products = check.All<wire::EventPurchaseProduct>();
  CheckDiffers(check, products, &wire::PurchaseProduct::_product_short_token, "product_short_token");
  for (const auto& product : products) {
    const bool is_shown = product->_view_flag;  // the others are for developers
    // Products that aren't shown need no row in the two other tables, but their platform and token
    // are checked like the rest.
    if (product->_platform_type != wire::Platform::Android ||
        (is_shown && !Find(first_products, &wire::FirstPurchaseProduct::_purchase_product_id, product->_id) &&
         !Find(event_products, &wire::EventPurchaseProduct::_purchase_product_id, product->_id))) {
      check.Wrong(product, "platform_type 2, and a FirstPurchaseProduct or EventPurchaseProduct row");
    }
  }
}

}  // namespace tools
