/*
 * Keeps one stove state for each stove in the furniture layout, and answers questions about
 * cooking, stock and bonuses from the parts that the constructor creates. Replies come in through
 * UpdateData, which first brings stoves_ in line with the layout and then hands each cooking to
 * the stove with its server id. UpdateCookList and UpdateCook do just the second step, so they
 * need stoves_ to match the layout already.
 */
#include "state/cafe/game_data_cafe_info.h"

#include <algorithm>

#include "state/cafe/cafe_tray_service.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/up_tension_data.h"
#include "state/cards/game_data_cafe_character_info.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/cooking/stove_data.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_avatar_info.h"
#include "state/player/game_data_info.h"
#include "wire/structures/user_kitchen.h"

namespace game {
namespace {

std::shared_ptr<StoveData> MakeStove(const FurnitureLayoutData& item) {
  return std::make_shared<StoveData>(item.FurnitureId, item.ClientUniqueId, item.ServerUniqueId,
                                     item.MaxReserv);
}

// Items that aren't saved yet have no server id.
bool IsOf(const StoveData& stove, const FurnitureLayoutData& item) {
  // A server id decides if there is one; two unsaved items both have 0, so there the client id
  // must agree too. A stove with server id 0 and client id 7 fits item (0, 7) but not (0, 8).
  return stove.ServerUniqueIndex == item.ServerUniqueId &&
         (item.ServerUniqueId != 0 || stove.UniqueIndex == item.ClientUniqueId);
}

}  // namespace

GameDataCafeInfo::GameDataCafeInfo()
    : CuisineData(std::make_shared<GameDataCafeCuisineDataInfo>()),
      CharaData(std::make_shared<GameDataCafeCharacterInfo>()),
      TrayService(std::make_shared<CafeTrayServiceInfo>()),
      Furniture(std::make_shared<FurnitureInfo>()),
      UpTensionData(std::make_shared<game::UpTensionData>()),
      Order(std::make_shared<CafeOrderInfo>()) {}

// --- stoves ---

void GameDataCafeInfo::UpdateData(const wire::List<wire::UserCooking>& cookings) {
  std::vector<const FurnitureLayoutData*> placed;
  for (const auto& item : Furniture->FurnitureLayout) {
    if (item->Category == CafeDefine::FurnitureCategory::Stove) placed.push_back(item.get());
  }
  // Erasing before adding keeps the objects of stoves that stay, and with them their cookings and
  // the pointers that callers hold.
  std::erase_if(stoves_, [&](const auto& stove) {
    return std::ranges::none_of(placed, [&](const auto* item) { return IsOf(*stove, *item); });
  });
  for (const FurnitureLayoutData* item : placed) GetStoveByFurniture(*item);
  // Cookings come last, because UpdateCook drops one whose stove isn't in stoves_ yet.
  UpdateCookList(cookings);
}

// Stoves that the list doesn't mention keep what they have.
void GameDataCafeInfo::UpdateCookList(const wire::List<wire::UserCooking>& cookings) {
  for (const auto& cooking : cookings) UpdateCook(*cooking);
}

void GameDataCafeInfo::UpdateCook(const wire::UserCooking& cooking) {
  for (const auto& stove : stoves_) {
    if (stove->ServerUniqueIndex != cooking._user_cafe_furniture_id) continue;
    stove->UpdateCook(
        CookData(cooking._id, cooking._dish_id, cooking._cooking_end_time, cooking._cooking_add_num));
    return;
  }
}

std::shared_ptr<StoveData> GameDataCafeInfo::GetStoveByFurniture(const FurnitureLayoutData& item) {
  for (const auto& stove : stoves_) {
    if (!IsOf(*stove, item)) continue;
    // A match by server id may come with a new client id, so the stove takes it over.
    stove->UniqueIndex = item.ClientUniqueId;
    return stove;
  }
  stoves_.push_back(MakeStove(item));
  return stoves_.back();
}

std::shared_ptr<StoveData> GameDataCafeInfo::GetRecomendStove() const {
  std::shared_ptr<StoveData> best;
  for (const auto& stove : stoves_) {
    if (stove->IsUseAllReserv()) continue;
    if (!best || stove->GetWaitTime() < best->GetWaitTime()) best = stove;
  }
  return best;
}

std::shared_ptr<StoveData> GameDataCafeInfo::GetStoveNearestCookEnd() const {
  std::shared_ptr<StoveData> nearest;
  for (const auto& stove : stoves_) {
    const auto cooking = stove->NowCooking();
    // Finished cookings are passed over, so `nearest` has a running one whose NowCooking can be
    // read below.
    if (!cooking || cooking->IsCookEnd()) continue;
    if (!nearest || cooking->EndCookTime < nearest->NowCooking()->EndCookTime) nearest = stove;
  }
  return nearest;
}

bool GameDataCafeInfo::IsThereCookEndStove() const {
  return std::ranges::any_of(stoves_, [](const auto& stove) { return stove->IsCookComplete(); });
}

int64_t GameDataCafeInfo::GetCookingMaxTime() const {
  base::Span longest;
  for (const auto& stove : stoves_) longest = std::max(longest, stove->GetWaitTime());
  // The integer division drops a started second: 90.9 seconds give 90.
  return longest.ticks / base::Span::kPerSecond;
}

// --- stock ---

bool GameDataCafeInfo::CheckAddStock(uint64_t cookId) const {
  const auto dish = CuisineData->GetCuisineData(cookId);
  // An unknown dish isn't held back either. The capacity counts kinds, so a capacity of 10 lets a
  // new kind in at 9 but not at 10.
  if (!dish || dish->CheckStocked()) return true;
  return GetStockTotalCount() < GameDataCafeCuisineDataInfo::StockCapacityCurrent();
}

int GameDataCafeInfo::GetStockTotalCount() const {
  return static_cast<int>(CuisineData->GetStockItems().size());
}

SpecialEfficacy GameDataCafeInfo::Efficacy() const {
  return GameDataInfo::Inst().Avatar->Efficacy() + Furniture->CreateEfficacy();
}

}  // namespace game
