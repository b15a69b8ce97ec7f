/*
 * Keeps the café's stoves in step with its furniture and answers questions about cooking and
 * stock. UpdateStoves derives the stoves from the placed furniture; UpdateCookings then hands
 * cookings to them, so it has to come second when a stove is new. The searches only read that
 * state.
 */
#include "state/cafe/cafe.h"

#include <algorithm>
#include <utility>

#include "state/cafe/cafe_trays.h"
#include "state/cafe/furnishings.h"
#include "state/cafe/uptension.h"
#include "state/cards/cafe_cards.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/stove.h"
#include "state/orders/cafe_orders.h"
#include "state/player/avatar.h"
#include "state/player/player.h"
#include "wire/structures/user_kitchen.h"

namespace state {
namespace {

std::shared_ptr<Stove> MakeStove(const FurniturePiece& item) {
  return std::make_shared<Stove>(item.furniture_id, item.piece_id, item.saved_id, item.max_reservation);
}

// In the first steps, no piece has a server id.
bool IsOf(const Stove& stove, const FurniturePiece& item) {
  // The server id decides if there is one; piece ids count only while both server ids are 0.
  // Server ids 7 and 7 match even with piece ids 1 and 2, but 0 and 0 don't.
  return stove.saved_id == item.saved_id && (item.saved_id != 0 || stove.piece_id == item.piece_id);
}

}  // namespace

Cafe::Cafe()
    : dishes(std::make_shared<CafeDishes>()),
      cards(std::make_shared<CafeCards>()),
      trays(std::make_shared<CafeTrays>()),
      furniture(std::make_shared<Furnishings>()),
      uptension(std::make_shared<Uptension>()),
      orders(std::make_shared<CafeOrders>()) {}

// --- stoves ---

void Cafe::UpdateStoves() {
  std::vector<const FurniturePiece*> placed;
  for (const auto& item : furniture->pieces) {
    if (item->category == FurnitureCategory::Stove) placed.push_back(item.get());
  }
  // Only stoves without a piece are dropped. The others remain the same objects and so keep their
  // cookings.
  std::erase_if(stoves_, [&](const auto& stove) {
    return std::ranges::none_of(placed, [&](const auto* item) { return IsOf(*stove, *item); });
  });
  for (const FurniturePiece* item : placed) {
    if (const auto stove = FindStove(*item)) {
      // A stove found by its server id may have another piece id by now.
      stove->piece_id = item->piece_id;
    } else {
      stoves_.push_back(MakeStove(*item));
    }
  }
}

void Cafe::UpdateCookings(const wire::List<wire::UserCooking>& cookings) {
  for (const auto& cooking : cookings) {
    const auto stove = std::ranges::find(stoves_, cooking->_user_cafe_furniture_id,
                                         [](const auto& stove) { return stove->saved_id; });
    // Cookings of a stove that isn't placed are skipped.
    if (stove == stoves_.end()) continue;
    (*stove)->UpdateCooking(
        Cooking(cooking->_id, cooking->_dish_id, cooking->_cooking_end_time, cooking->_cooking_add_num));
  }
}

std::shared_ptr<Stove> Cafe::FindStove(const FurniturePiece& item) const {
  const auto found = std::ranges::find_if(stoves_, [&](const auto& stove) { return IsOf(*stove, item); });
  return found == stoves_.end() ? nullptr : *found;
}

std::shared_ptr<Stove> Cafe::FindRecommendedStove() const {
  // Pairs compare the wait first, then false before true: of two stoves with no wait, the one
  // without cookings wins. If both are equal, the earlier stove stays.
  const auto wait = [](const Stove& stove) { return std::pair(stove.GetWaitTime(), stove.HasCookings()); };
  std::shared_ptr<Stove> best;
  for (const auto& stove : stoves_) {
    if (stove->IsFull()) continue;
    if (!best || wait(*stove) < wait(*best)) best = stove;
  }
  return best;
}

std::shared_ptr<Stove> Cafe::FindNextFinishedStove() const {
  std::shared_ptr<Stove> nearest;
  for (const auto& stove : stoves_) {
    const auto cooking = stove->CurrentCooking();
    if (!cooking || cooking->IsDone()) continue;
    if (!nearest || cooking->end_cook_time < nearest->CurrentCooking()->end_cook_time) nearest = stove;
  }
  return nearest;
}

bool Cafe::HasFinishedStove() const {
  return std::ranges::any_of(stoves_, [](const auto& stove) { return stove->HasFinishedDish(); });
}

int64_t Cafe::SecondsUntilAllCooked() const {
  // Stoves cook side by side, so the longest wait counts and not the sum: 30 and 50.9 seconds give
  // 50, as the fraction is cut off.
  base::Duration longest;
  for (const auto& stove : stoves_) longest = std::max(longest, stove->GetWaitTime());
  return longest.ticks / base::Duration::kPerSecond;
}

// --- stock ---

bool Cafe::HasRoomInStock(wire::Id<wire::Dish> dish) const {
  const auto owned = dishes->Find(dish);
  // More of a dish that is in stock needs no new place, so it fits even when the stock is full.
  if (owned && owned->IsStocked()) return true;
  return GetStockTotalCount() < CafeDishes::StockCapacityCurrent();
}

int Cafe::GetStockTotalCount() const {
  return static_cast<int>(dishes->GetStockItems().size());
}

SpecialEfficacy Cafe::Efficacy() const {
  return ThePlayer().avatar->Efficacy() + furniture->Efficacy();
}

}  // namespace state
