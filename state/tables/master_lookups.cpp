/*
 * Answers compound questions about the master data by joining, scanning or filtering tables
 * through Find, Where and Table. Nothing is cached here: a call reads the tables again, and the
 * event look-up also asks the player's schedule, which must exist by then. A miss comes back as
 * null, 0 or false.
 */
#include "state/tables/master_lookups.h"

#include <algorithm>
#include <cstdint>

#include "base/text.h"
#include "state/common/random.h"
#include "state/common/server_time.h"
#include "state/missions/events.h"
#include "state/player/player.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/master_puzzle.h"
#include "wire/structures/master_rewards.h"
#include "wire/structures/master_shop.h"
#include "wire/structures/master_stories.h"

namespace state::master {

using wire::ScoreRank;

const wire::CardWord* FindPuzzleResultComment(wire::Id<wire::Clerk> clerk_id, ScoreRank rank) {
  int line = static_cast<int>(rank);
  if (rank == ScoreRank::S) line = 5 + static_cast<int>(TheRandom().Below(2));
  if (rank == ScoreRank::SS) line = 7 + static_cast<int>(TheRandom().Below(2));
  // All cards of a clerk share the lines of the first, which has the clerk's id.
  return Find(&wire::CardWord::_card_id, uint64_t{clerk_id}, &wire::CardWord::_rank, line);
}

bool HasAnotherCard(wire::Id<wire::Card> card_id) {
  const auto* card = Find<wire::Card>(card_id);
  // The card itself is among the rows, so there must be a second one. An unknown card gives false.
  return card && Where(&wire::Card::_clerk_id, card->_clerk_id).size() > 1;
}

const wire::PurchaseProduct* FindPurchaseProduct(std::string_view product_id, double price, bool is_yen) {
  // The part after the last dot is what counts: "….gem_80" is looked up as "gem_80".
  const std::string token(base::Split(product_id, '.').back());
  for (const auto* row : Where(&wire::PurchaseProduct::_product_short_token, token)) {
    const bool is_ours = row->_platform_type == wire::Platform::Android;
    // In another currency the token and the platform decide, and the first such row wins.
    if (is_ours && (!is_yen || row->_price_jpy == static_cast<int>(price))) return row;
  }
  return nullptr;
}

wire::Id<wire::Event> FindEventWithMissions() {
  const Schedule& schedule = *ThePlayer().schedule;
  for (const wire::Event& event : Table<wire::Event>()) {
    if (schedule.IsInTime(event._id, Schedulable::Events) &&
        Find(&wire::EventMissionGroup::_event_id, event._id))
      return event._id;
  }
  return 0;
}

wire::Id<wire::BeginnerMissionPage> GetBeginnerMissionLastPageId() {
  const wire::BeginnerMissionPage* last = nullptr;
  for (const wire::BeginnerMissionPage& page : Table<wire::BeginnerMissionPage>()) {
    // The rows needn't be in page order; of equal page numbers the first row stays.
    if (!last || page._page > last->_page) last = &page;
  }
  return last ? last->_id : 0;
}

// The highest day number, not the count of rows; 0 if the sheet has no days.
int GetLoginBonusMaxDay(wire::Id<wire::LoginBonusSheet> sheet_id) {
  uint32_t last = 0;
  for (const auto* day : Where(&wire::LoginBonusSheetDay::_login_bonus_sheet_id, sheet_id)) {
    last = std::max(last, day->_login_daily_count);
  }
  return static_cast<int>(last);
}

const wire::AdventureScript* FindAdventureScript(std::string_view script_name) {
  // The index finds exact values, so a search that ignores case has to go through the table row by
  // row.
  const std::string wanted = base::LowerCase(script_name);
  for (const wire::AdventureScript& script : Table<wire::AdventureScript>()) {
    if (base::LowerCase(script._script_name) == wanted) return &script;
  }
  return nullptr;
}

const wire::AdventureScript* FindAdventureScript(wire::Id<wire::Adventure> adventure_id) {
  const auto* story = Find<wire::Adventure>(adventure_id);
  return story ? Find<wire::AdventureScript>(story->_adventure_script_id) : nullptr;
}

}  // namespace state::master
