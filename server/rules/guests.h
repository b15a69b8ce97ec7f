#pragma once
// Determines which guests (customers with orders) visit a café, and when. Each person has one permanent
// condition, which says when the next visit is due, and a row for each visit. The café's level determines the
// role in which the person comes.

#include <algorithm>
#include <cstdint>
#include <functional>
#include <vector>

#include "server/rules/guest_kinds.h"
#include "wire/values.h"

namespace server {

using wire::CustomerStatus;

// Updates everything that depends only on time: new people become due, others end their rest, and guests
// whose time is up leave. Call it before each request.
void PassGuestsTime(Player& player);

// Makes people due again whose rest since the last visit is over.
void EndRests(Player& player);

// Coins earned from trays bring special guests closer to their next visit.
void AttractGuests(Player& player, int64_t coins);

// Ends the visits of guests whose time is up. The game learns it from the next list of guests.
void SeeOffGuests(Player& player);

// The pause before a takeout guest can come again, and before a special guest gathers points again. Festivals
// shorten both.
base::Duration TakeoutPause(const Player& player);
base::Duration SpecialPause(const Player& player);

// The café's limits at its level.
const wire::Level& LimitsOf(const Player& player);

// True if the visit isn't over yet.
inline bool IsHere(const auto& guest) {
  return guest._customer_status == CustomerStatus::Coming ||
         guest._customer_status == CustomerStatus::Received;
}

template <typename Kind>
int32_t CountGuests(const Player& player) {
  return static_cast<int32_t>(
      Kind::Guests(player).Where([](const auto& guest) { return IsHere(guest); }).size());
}

// The role in which a condition's person comes next; null if there is none at the café's level. Each row of a
// person has another order, for a range of levels. The newest ones alternate, so that nobody orders the same
// twice in a row.
template <typename Kind>
const typename Kind::Customer* PersonOf(const Player& player, const typename Kind::Condition& condition) {
  constexpr size_t kWishes = 3;
  const auto& customers = Kind::Customers(player.tables);
  const auto* known = customers.Find(Kind::CustomerOf(condition));
  if (!known) return nullptr;
  auto rows = customers.Where(&Kind::Customer::_character_asset_id, known->_character_asset_id);
  std::erase_if(rows, [&](const auto* row) { return row->_cafe_level_min > player.user->_lv; });
  std::ranges::sort(rows, std::greater(), &Kind::Customer::_cafe_level_min);
  if (rows.empty() || rows.front()->_cafe_level_max < player.user->_lv) return nullptr;
  if (rows.size() > kWishes) rows.resize(kWishes);
  return *std::ranges::min_element(rows, {}, [&](const auto* row) {
    uint64_t last_visit = 0;
    for (const auto* guest : Kind::Guests(player).Everything()) {
      if (Kind::CustomerOf(*guest) == row->_id) last_visit = std::max(last_visit, uint64_t{guest->_id});
    }
    return last_visit;
  });
}

// Collects rows for a reply.
template <typename Record>
wire::List<Record> ListOf(const Rows<Record>& rows, const std::vector<const Record*>& wanted) {
  wire::List<Record> list = EmptyList<Record>();
  for (const Record* record : wanted) list.push_back(rows.Share(*record));
  return list;
}

}  // namespace server
