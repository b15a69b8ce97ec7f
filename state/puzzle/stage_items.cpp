/*
 * Keeps the set of items chosen for a puzzle and works out their cost in friend points. Prices are
 * looked up afresh at each call, so the total follows what the player owns.
 */
#include "state/puzzle/stage_items.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "state/player/inventory.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/tables/master.h"

namespace state {

StageItems::StageItems(const PuzzleStage& stage)
    : counts_chains_(stage.game_mode == PuzzleRules::PuzzleGameMode::CountDown) {}

bool StageItems::IsOfUse(wire::Id<wire::ItemPuzzle> item_id) const {
  const auto* item = master::Find(item_id);
  return !item || !counts_chains_ || item->_add_time_limit == 0;
}

int StageItems::PriceOf(wire::Id<wire::ItemPuzzle> item_id) {
  if (ThePlayer().inventory->GetCount(Wealth::ItemPuzzles, item_id) > 0) return 0;
  const auto* item = master::Find(item_id);
  return item ? item->_need_friend_point : 0;
}

bool StageItems::Toggle(wire::Id<wire::ItemPuzzle> item_id) {
  if (chosen_.erase(item_id)) return true;
  // A new item has to fit in with those already chosen: with 500 points and 300 of them committed,
  // a price of 250 is refused, as 550 exceeds 500.
  if (const int price = PriceOf(item_id)) {
    if (ThePlayer().user->status.friend_point < FriendPoints() + price) return false;
  }
  chosen_.insert(item_id);
  return true;
}

std::string StageItems::Text() const {
  return fmt::format("[{}]", fmt::join(chosen_, ","));
}

int StageItems::FriendPoints() const {
  int points = 0;
  for (const auto item : chosen_) points += PriceOf(item);
  return points;
}

}  // namespace state
