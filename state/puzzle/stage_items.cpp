#include "state/puzzle/stage_items.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "state/player/game_data_info.h"
#include "state/player/game_data_inventory_info.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"

namespace game {

int StageItems::PriceOf(uint64_t itemId) {
  if (GameDataInfo::Inst().Inventory->GetCount(Wealth::ItemPuzzles, itemId) > 0) return 0;
  const auto* item = master::Get<wire::ItemPuzzle>(itemId);
  return item ? item->_need_friend_point : 0;
}

bool StageItems::Toggle(uint64_t itemId) {
  if (chosen_.erase(itemId)) return true;
  if (const int price = PriceOf(itemId)) {
    if (GameDataInfo::Inst().User->UserStatus.FriendPoint < FriendPoints() + price) return false;
  }
  chosen_.insert(itemId);
  return true;
}

std::string StageItems::Text() const {
  return fmt::format("[{}]", fmt::join(chosen_, ","));
}

int StageItems::FriendPoints() const {
  int points = 0;
  for (const uint64_t item : chosen_) points += PriceOf(item);
  return points;
}

}  // namespace game
