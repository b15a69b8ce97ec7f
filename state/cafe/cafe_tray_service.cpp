#include "state/cafe/cafe_tray_service.h"

#include <algorithm>

#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/common/server_time.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"
#include "wire/rules/dishes.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user_kitchen.h"

namespace game {

CafeTrayService::CafeTrayService(uint64_t idCuisine, int count, uint64_t idTray, base::DateTime timeEnd)
    : CuisineId(idCuisine), UniqueTrayId(idTray) {
  Update(count, timeEnd);
}

void CafeTrayService::Update(int count, base::DateTime timeEnd) {
  tray_.count = count;
  tray_.end = timeEnd;
  const auto* dish = master::Get<wire::Dish>(CuisineId);
  if (!dish) return;
  const GameDataCafeInfo& cafe = *GameDataInfo::Inst().CafeInfo;
  tray_.per_unit = dish->_tray_services_num;
  tray_.seconds_per_unit = wire::rules::SecondsPerUnit(
      dish->_tray_services_time, cafe.Efficacy().CafeFactorCustomerSpeed, cafe.Furniture->CountTableValid());
}

base::Span CafeTrayService::RestTime() const {
  return tray_.end - DateTimeNow();
}

int CafeTrayService::Eat() {
  if (tray_.count < 1) return 0;
  const int units = tray_.UnitsGone(DateTimeNow());
  tray_.count = std::max(tray_.count - units * tray_.per_unit, 0);
  DidEat();
  return units;
}

int CafeTrayService::Coin() const {
  return getCuisinePrice(CuisineId) * tray_.per_unit;
}

int CafeTrayService::getCuisinePrice(uint64_t cuisineId) {
  const GameDataCafeInfo& cafe = *GameDataInfo::Inst().CafeInfo;
  const auto dish = cafe.CuisineData->GetCuisineData(cuisineId);
  return dish ? wire::rules::WithPercent(dish->data.price, cafe.Efficacy().CafeFactorCurrency) : 0;
}

std::vector<uint64_t> CafeTrayServiceInfo::TrayedCuisineUpdate() {
  const auto& player = GameDataInfo::Inst();
  std::vector<uint64_t> empty;
  for (const auto& tray : TrayServices) {
    const int units = tray->Eat();
    if (units == 0) continue;
    const int coin = units * tray->Coin();
    player.User->UserStatus.AddCoin(coin);
    player.User->UserStatus.AddExp(units * tray->Exp);
    player.CafeInfo->Order->AddArrivalPoint(coin);
    const auto dish = player.CafeInfo->CuisineData->GetCuisineData(tray->CuisineId);
    if (dish && dish->MinusItem(tray->UniqueTrayId, units * tray->ConsumeCount())) {
      empty.push_back(tray->UniqueTrayId);
    }
  }
  return empty;
}

void CafeTrayServiceInfo::UpdateData(const wire::List<wire::UserTrayService>& trayServicesServer) {
  if (!trayServicesServer) return;
  const auto known = std::exchange(TrayServices, {});
  for (const auto& row : trayServicesServer) {
    const auto counter =
        GameDataInfo::Inst().CafeInfo->Furniture->GetFurnitureLayoutData(row->_user_cafe_furniture_id);
    if (row->_num == 0 || !counter) continue;
    const auto same = std::ranges::find_if(known, [&](const auto& tray) {
      return tray->UniqueTrayId == counter->ClientUniqueId && tray->CuisineId == row->_dish_id;
    });
    if (same == known.end()) {
      TrayServices.push_back(std::make_shared<CafeTrayService>(
          row->_dish_id, row->_num, counter->ClientUniqueId, row->_tray_services_end_time));
    } else {
      (*same)->Update(row->_num, row->_tray_services_end_time);
      TrayServices.push_back(*same);
    }
  }
}

void CafeTrayServiceInfo::TutorialAddTrayService(uint64_t idCuisine, int count, uint64_t uniqueid) {
  constexpr base::Span kHalfADay = base::Span::WholeSeconds(12 * 3600);
  auto tray = std::make_shared<CafeTrayService>(idCuisine, count, uniqueid, DateTimeNow() + kHalfADay);
  tray->Exp = 0;
  TrayServices = {std::move(tray)};
}

int64_t CafeTrayServiceInfo::GetTrayServiceMaxTime() const {
  if (TrayServices.empty()) return 0;
  base::Span longest = TrayServices.front()->RestTime();
  for (const auto& tray : TrayServices) longest = std::max(longest, tray->RestTime());
  return longest.ticks / base::Span::kPerSecond;
}

}  // namespace game
