/*
 * Turns a kind and an id into a name, an icon and a rarity, and books received things on the
 * player's local data. The lookups go through FaceOf, which picks the master table by kind;
 * ItemData fetches its name that way once, on construction, and keeps it.
 */
#include "state/missions/item_data.h"

#include <fmt/format.h>

#include "base/text.h"
#include "state/player/game_data_info.h"
#include "state/player/inventory_info.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_avatar.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/master_items.h"
#include "wire/structures/master_rewards.h"
#include "wire/values.h"

namespace state {
namespace {

// What the tables tell of a thing, whatever its kind. Fields that a kind doesn't have stay 0 or
// empty.
struct Face {
  std::string name;
  uint64_t icon = 0;
  int rarity = 0;
};

// Reads the master row of a thing; empty if there is none.
template <typename Row>
Face FaceOf(uint64_t id, Face (*read)(const Row&)) {
  // An unknown id gives an empty Face, so callers get an empty name and rarity 0 instead of an
  // error.
  const auto* row = master::Get<Row>(id);
  return row ? read(*row) : Face{};
}

Face FaceOf(Wealth kind, uint64_t id) {
  using namespace wire;
  switch (kind) {
    case Wealth::Furnitures:
      return FaceOf<Furniture>(id, [](const auto& row) { return Face{row._name, 0, row._rarity}; });
    case Wealth::Cards:
      return FaceOf<Card>(id, [](const auto& row) {
        // The icon is that of the character, so cards of the same character share it.
        return Face{row._card_name, row._character_asset_id, row._rarity};
      });
    case Wealth::Foods:
      return FaceOf<Food>(id, [](const auto& row) { return Face{row._name, row._id}; });
    case Wealth::Dishes:
      return FaceOf<Dish>(id, [](const auto& row) { return Face{row._name, row._id}; });
    case Wealth::AvatarCostumes:
      return FaceOf<AvatarCostume>(id, [](const auto& row) { return Face{row._name, row._id, row._rarity}; });
    case Wealth::Gems:
      // Gems, coins and exps have fixed names and no table here, so their id is ignored.
      return {std::string(ValueDefine::Gem::Name)};
    case Wealth::Coins:
      return {std::string(ValueDefine::Coin::Name)};
    case Wealth::Exps:
      return {std::string(ValueDefine::Exp::Name)};
    case Wealth::EventPoints:
      return FaceOf<EventPoint>(id, [](const auto& row) { return Face{row._name}; });
    case Wealth::ItemBreakLimits:
      return FaceOf<ItemBreakLimit>(id, [](const auto& row) {
        return Face{row._name, row._item_asset_id, row._rarity};
      });
    case Wealth::ItemGachaTickets:
      return FaceOf<ItemGachaTicket>(id, [](const auto& row) { return Face{row._name, row._item_asset_id}; });
    case Wealth::ItemPuzzles:
      return FaceOf<ItemPuzzle>(id, [](const auto& row) { return Face{row._name, row._item_asset_id}; });
    case Wealth::ItemCafes:
      return FaceOf<ItemCafe>(id, [](const auto& row) { return Face{row._name, row._item_asset_id}; });
  }
  // Reached by kinds that the switch doesn't list, such as a new number from the server.
  return {};
}

}  // namespace

ItemData::ItemData(uint64_t id, Wealth type, int count)
    : id(id), type(type), count(count), name(ItemUtil::GetItemName(type, id)) {}

ItemData::ItemData(const wire::Reward& reward)
    : ItemData(reward._wealth_id, Wealth{reward._wealth_type}, reward._wealth_count) {}

std::string ItemData::NameWithCount() const {
  return IsItem() ? fmt::format("{} ×{}", name, count) : base::WithCommas(count) + name;
}

void ItemData::GiveToPlayer() const {
  const auto& player = GameDataInfo::Inst();
  if (type == Wealth::Coins) {
    player.user->user_status.AddCoin(count);
  } else if (type == Wealth::Gems) {
    player.user->user_status.AddFreeGem(count);
  } else {
    // Every kind but coins and gems goes this way, exps and event points included. Coins and gems
    // are balances in the user's status and need no id.
    player.inventory->AddItem(type, id, count);
  }
}

std::string ItemUtil::GetItemName(Wealth kind, uint64_t id) {
  return FaceOf(kind, id).name;
}
int ItemUtil::GetItemRarity(Wealth kind, uint64_t id) {
  return FaceOf(kind, id).rarity;
}

std::string ItemUtil::GetItemCount(Wealth kind, int count) {
  // Relies on the order of the enum: a kind added before Furnitures or after ItemCafes gets no
  // count text until this range is widened.
  const bool known = kind >= Wealth::Furnitures && kind <= Wealth::ItemCafes;
  if (!known || kind == Wealth::Cards) return "";
  // 1500 coins give "1,500"; 1500 of another kind give "×1500", without a comma.
  return kind == Wealth::Coins ? base::WithCommas(count) : fmt::format("×{}", count);
}

}  // namespace state
