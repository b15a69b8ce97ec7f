/*
 * Keeps one record for each placed stove in step with the furniture layout and the cookings in
 * replies, and answers questions about stoves and stock from those records. UpdateData drops the
 * records of stoves that are gone, adds new ones and then hands out the cookings. The queries scan
 * the same list and keep no results, so they follow changes in a record at once.
 */
#include "state/cafe/cafe_info.h"

#include <algorithm>

#include "state/cafe/cafe_tray_service.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/uptension_data.h"
#include "state/cards/cafe_card_info.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/cooking/stove_data.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/avatar_info.h"
#include "state/player/game_data_info.h"
#include "wire/structures/user_kitchen.h"

namespace state {
namespace {

std::shared_ptr<StoveData> MakeStove(const FurniturePiece& item) {
  return std::make_shared<StoveData>(item.furniture_id, item.piece_id, item.saved_id, item.max_reservation);
}

// Items that aren't saved yet have no server id.
bool IsOf(const StoveData& stove, const FurniturePiece& item) {
  // The server id decides once there is one; piece_id counts only while both ids are 0. A record
  // with saved_id 0 thus doesn't match the same piece after it was saved as 12: UpdateData
  // replaces it.
  return stove.saved_id == item.saved_id && (item.saved_id != 0 || stove.piece_id == item.piece_id);
}

}  // namespace

CafeInfo::CafeInfo()
    : dishes(std::make_shared<CafeDishInfo>()),
      cards(std::make_shared<CafeCardInfo>()),
      tray_service(std::make_shared<CafeTrayServiceInfo>()),
      furniture(std::make_shared<FurnitureInfo>()),
      uptension_data(std::make_shared<state::UptensionData>()),
      order(std::make_shared<CafeOrderInfo>()) {}

// --- stoves ---

void CafeInfo::UpdateData(const wire::List<wire::UserCooking>& cookings) {
  std::vector<const FurniturePiece*> placed;
  for (const auto& item : furniture->furniture_layout) {
    if (item->category == CafeDefine::FurnitureCategory::Stove) placed.push_back(item.get());
  }
  // Erasing keeps the order of the stoves that stay, so new ones can simply be added at the end.
  std::erase_if(stoves_, [&](const auto& stove) {
    return std::ranges::none_of(placed, [&](const auto* item) { return IsOf(*stove, *item); });
  });
  // Called for its side effects: it adds a missing record and renews piece_id. This must come
  // before the cookings, because UpdateCook drops a cooking whose stove has no record.
  for (const FurniturePiece* item : placed) GetStoveByFurniture(*item);
  UpdateCookList(cookings);
}

void CafeInfo::UpdateCookList(const wire::List<wire::UserCooking>& cookings) {
  for (const auto& cooking : cookings) UpdateCook(*cooking);
}

void CafeInfo::UpdateCook(const wire::UserCooking& cooking) {
  for (const auto& stove : stoves_) {
    if (stove->saved_id != cooking._user_cafe_furniture_id) continue;
    stove->UpdateCook(
        CookingData(cooking._id, cooking._dish_id, cooking._cooking_end_time, cooking._cooking_add_num));
    return;
  }
}

std::shared_ptr<StoveData> CafeInfo::GetStoveByFurniture(const FurniturePiece& item) {
  for (const auto& stove : stoves_) {
    if (!IsOf(*stove, item)) continue;
    // A saved stove is matched by its server id alone, so its piece_id may differ in a new layout;
    // the record takes over the current one.
    stove->piece_id = item.piece_id;
    return stove;
  }
  stoves_.push_back(MakeStove(item));
  return stoves_.back();
}

std::shared_ptr<StoveData> CafeInfo::GetRecommendedStove() const {
  // Pairs compare the wait first, then false before true. With no wait on either stove, (0, false)
  // of an empty one beats (0, true) of one with a finished dish.
  const auto wait = [](const StoveData& stove) {
    return std::pair(stove.GetWaitTime(), stove.HasCookings());
  };
  std::shared_ptr<StoveData> best;
  for (const auto& stove : stoves_) {
    if (stove->IsFull()) continue;
    if (!best || wait(*stove) < wait(*best)) best = stove;
  }
  return best;
}

std::shared_ptr<StoveData> CafeInfo::GetNextFinishedStove() const {
  std::shared_ptr<StoveData> nearest;
  for (const auto& stove : stoves_) {
    const auto cooking = stove->CurrentCooking();
    if (!cooking || cooking->IsDone()) continue;
    // `nearest` is set only to stoves with a current cooking, so its end time can be read without
    // another null check. On a tie the earlier stove stays.
    if (!nearest || cooking->end_cook_time < nearest->CurrentCooking()->end_cook_time) nearest = stove;
  }
  return nearest;
}

bool CafeInfo::HasFinishedStove() const {
  return std::ranges::any_of(stoves_, [](const auto& stove) { return stove->HasFinishedDish(); });
}

int64_t CafeInfo::GetCookingMaxTime() const {
  base::Span longest;
  // Stoves cook side by side, so the longest wait counts, not the sum. The result drops fractions:
  // 59.9 seconds give 59.
  for (const auto& stove : stoves_) longest = std::max(longest, stove->GetWaitTime());
  return longest.ticks / base::Span::kPerSecond;
}

// --- stock ---

bool CafeInfo::HasRoomInStock(wire::Id<wire::Dish> dish) const {
  const auto owned = dishes->GetDishData(dish);
  // A dish without a record passes as well; only a known dish that isn't in stock needs a free
  // place.
  if (!owned || owned->IsStocked()) return true;
  return GetStockTotalCount() < CafeDishInfo::StockCapacityCurrent();
}

int CafeInfo::GetStockTotalCount() const {
  return static_cast<int>(dishes->GetStockItems().size());
}

SpecialEfficacy CafeInfo::Efficacy() const {
  return GameDataInfo::Inst().avatar->Efficacy() + furniture->Efficacy();
}

}  // namespace state
