#pragma once
// Who comes to a café with an order, and when. Each person has one condition for ever, which says when the
// next visit is due, and a row for each visit. As who the person comes depends on the café's level.

#include <algorithm>
#include <cstdint>
#include <vector>

#include "server/rules/guest_kinds.h"
#include "wire/values.h"

namespace server {

using wire::SymbolDefine::CustomerStatus;

// What time alone brings: new people hear of the café, rested ones think of it again, and who waited too long
// has left. Belongs before each request.
void PassGuestsTime(Player& player);

// Lets everybody think of the café again who has rested since the last visit.
void EndRests(Player& player);

// Coins from the counters spread the café's fame among special guests.
void AttractGuests(Player& player, int64_t coins);

// Who stayed as long as possible leaves. The game is told by the next list.
void SeeOffGuests(Player& player);

// Until a takeout guest may come again, and a special one gathers points anew: shorter while a festival runs.
base::Span TakeoutPause(const Player& player);
base::Span SpecialPause(const Player& player);

// The café's limits at its level.
const wire::Level& LimitsOf(const Player& player);

// Whether a visit isn't over yet.
inline bool IsHere(const auto& guest) {
  return CustomerStatus::Coming == guest._customer_status ||
         CustomerStatus::Received == guest._customer_status;
}

template <typename Kind>
int32_t CountGuests(const Player& player) {
  return static_cast<int32_t>(
      Kind::Guests(player).Where([](const auto& guest) { return IsHere(guest); }).size());
}

// As who the person of a condition comes next; null if not at all at the café's level. Each row of a person
// is another wish, made for some levels. The newest ones take turns, so that nobody wants the same twice
// running.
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
      if (Kind::CustomerOf(*guest) == row->_id) last_visit = std::max<uint64_t>(last_visit, guest->_id);
    }
    return last_visit;
  });
}

// Rows for a reply.
template <typename Record>
wire::List<Record> ListOf(const Rows<Record>& rows, const std::vector<const Record*>& wanted) {
  wire::List<Record> list = None<Record>();
  for (const Record* record : wanted) list.push_back(rows.Share(*record));
  return list;
}

}  // namespace server
