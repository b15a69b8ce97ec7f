/*
 * Finds names and rarities of rewards in the master tables, formats their numbers and credits them
 * to the player. Name and rarity both come from FaceOf, which picks the table by kind and reads
 * one row, or takes a constant for kinds that need no row. A Reward asks for its name once, while
 * it is built, and later formats or hands over what it holds.
 */
#include "state/missions/reward.h"

#include <fmt/format.h>

#include "base/text.h"
#include "state/player/inventory.h"
#include "state/player/player.h"
#include "state/player/user.h"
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

// Name and rarity travel together so that one switch can serve both queries. Rarity stays 0 for
// kinds that fill in only a name.
struct Face {
  std::string name;
  int rarity = 0;
};

// Reads the master row of a thing; empty if there is none.
template <typename Row>
Face FaceOf(uint64_t id, Face (*read)(const Row&)) {
  const auto* row = master::Find<Row>(id);
  return row ? read(*row) : Face{};
}

// Each case names its row type, because the template can't deduce it from a lambda. A kind without
// a case leaves the switch and ends at the empty Face below.
Face FaceOf(Wealth kind, uint64_t id) {
  switch (kind) {
    case Wealth::Furnitures:
      return FaceOf<wire::Furniture>(id, [](const auto& row) { return Face{row._name, row._rarity}; });
    case Wealth::Cards:
      return FaceOf<wire::Card>(id, [](const auto& row) { return Face{row._card_name, row._rarity}; });
    case Wealth::Foods:
      return FaceOf<wire::Food>(id, [](const auto& row) { return Face{row._name}; });
    case Wealth::Dishes:
      return FaceOf<wire::Dish>(id, [](const auto& row) { return Face{row._name}; });
    case Wealth::AvatarCostumes:
      return FaceOf<wire::AvatarCostume>(id, [](const auto& row) { return Face{row._name, row._rarity}; });
    case Wealth::Gems:
      // Gems, coins and experience have one fixed name each, so the id plays no part here.
      return {std::string(wire::values::Gem::Name)};
    case Wealth::Coins:
      return {std::string(wire::values::Coin::Name)};
    case Wealth::Exps:
      return {std::string(wire::values::Exp::Name)};
    case Wealth::EventPoints:
      return FaceOf<wire::EventPoint>(id, [](const auto& row) { return Face{row._name}; });
    case Wealth::ItemBreakLimits:
      return FaceOf<wire::ItemBreakLimit>(id, [](const auto& row) { return Face{row._name, row._rarity}; });
    case Wealth::ItemGachaTickets:
      return FaceOf<wire::ItemGachaTicket>(id, [](const auto& row) { return Face{row._name}; });
    case Wealth::ItemPuzzles:
      return FaceOf<wire::ItemPuzzle>(id, [](const auto& row) { return Face{row._name}; });
    case Wealth::ItemCafes:
      return FaceOf<wire::ItemCafe>(id, [](const auto& row) { return Face{row._name}; });
  }
  return {};
}

}  // namespace

// The name is looked up only here. Changing id or type afterwards leaves the old name in place.
Reward::Reward(wire::AnyId id, Wealth type, int count)
    : id(id), type(type), count(count), name(GetItemName(type, id)) {}

Reward::Reward(const wire::Reward& reward)
    : Reward(reward._wealth_id, Wealth{reward._wealth_type}, reward._wealth_count) {}

std::string Reward::NameWithCount() const {
  // Experience counts as an item here, so it takes the × form without commas: 1500 gives ×1500.
  return IsItem() ? fmt::format("{} ×{}", name, count) : base::WithCommas(count) + name;
}

void Reward::GiveToPlayer() const {
  const auto& player = ThePlayer();
  // Coins and gems are sums in the user's status and need no id; other kinds go to the inventory
  // under their type and id.
  if (type == Wealth::Coins) {
    player.user->status.AddCoin(count);
  } else if (type == Wealth::Gems) {
    player.user->status.AddFreeGem(count);
  } else {
    player.inventory->AddItem(type, id, count);
  }
}

std::string GetItemName(Wealth kind, wire::AnyId id) {
  return FaceOf(kind, id).name;
}
int GetItemRarity(Wealth kind, wire::AnyId id) {
  return FaceOf(kind, id).rarity;
}

std::string GetItemCount(Wealth kind, int count) {
  // This relies on the order of the enumerators: a kind placed outside Furnitures to ItemCafes
  // gets no text at all.
  const bool known = kind >= Wealth::Furnitures && kind <= Wealth::ItemCafes;
  if (!known || kind == Wealth::Cards) return "";
  // Commas are for coins only: 1500 coins give 1,500, but 1500 gems give ×1500.
  return kind == Wealth::Coins ? base::WithCommas(count) : fmt::format("×{}", count);
}

}  // namespace state
