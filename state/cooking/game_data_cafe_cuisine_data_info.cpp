/*
 * Holds the player's kinds of dishes, one shared object per id, and applies the server's lists of
 * stock, trays and grades to them. Each list reaches its dish through GetOrAdd, so a kind appears
 * here with the first news of it. Tray data refers to placed furniture, so the furniture layout
 * must be up to date before the trays are applied. The queries return new lists in the same order
 * that share the dish objects.
 */
#include "state/cooking/game_data_cafe_cuisine_data_info.h"

#include <algorithm>

#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/cuisine_data.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/create_dish.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user_kitchen.h"
#include "wire/values.h"

namespace game {
namespace {

template <typename Test>
GameDataCafeCuisineDataInfo::Dishes Filter(const GameDataCafeCuisineDataInfo::Dishes& dishes, Test test) {
  GameDataCafeCuisineDataInfo::Dishes found;
  // Copies the pointers, not the dishes, so a change to a dish in the result is a change to the
  // player's own.
  std::ranges::copy_if(dishes, std::back_inserter(found), [&](const auto& dish) { return test(*dish); });
  return found;
}

}  // namespace

std::shared_ptr<CuisineData> GameDataCafeCuisineDataInfo::GetCuisineData(uint64_t cuisineId) const {
  const auto found =
      std::ranges::find_if(dishes_, [&](const auto& dish) { return dish->CuisineId() == cuisineId; });
  return found == dishes_.end() ? nullptr : *found;
}

CuisineData& GameDataCafeCuisineDataInfo::GetOrAdd(uint64_t cuisineId) {
  if (const auto held = GetCuisineData(cuisineId)) return *held;
  dishes_.push_back(std::make_shared<CuisineData>(cuisineId));
  // The reference stays good when dishes_ grows, because the vector moves only the pointers and
  // the dish itself stays where it is.
  return *dishes_.back();
}

std::shared_ptr<CuisineData> GameDataCafeCuisineDataInfo::GetOrBeginners(uint64_t cuisineId) const {
  const auto dish = GetCuisineData(cuisineId);
  // A kind not held gives a fresh object that is not added to dishes_, so asking about a dish does
  // not make it the player's. Changes to that object are lost with it.
  return dish ? dish : std::make_shared<CuisineData>(cuisineId);
}

GameDataCafeCuisineDataInfo::Dishes GameDataCafeCuisineDataInfo::GetTrayItems() const {
  return Filter(dishes_, [](const CuisineData& dish) { return dish.TrayCount() > 0; });
}

GameDataCafeCuisineDataInfo::Dishes GameDataCafeCuisineDataInfo::GetTrayItemsByUid(
    uint64_t furnitureClientUniqueId) const {
  // Capturing the id by reference is fine, since Filter runs the test before it returns.
  return Filter(dishes_,
                [&](const CuisineData& dish) { return dish.CountOnTray(furnitureClientUniqueId) > 0; });
}

GameDataCafeCuisineDataInfo::Dishes GameDataCafeCuisineDataInfo::GetStockItems() const {
  return Filter(dishes_, [](const CuisineData& dish) { return dish.CheckStocked(); });
}

int GameDataCafeCuisineDataInfo::StockCapacityCurrent() {
  // The base capacity plus what the player has added; read anew on each call, so it follows the
  // user's status.
  return wire::ValueDefine::Dish::DefaultStockNum +
         GameDataInfo::Inst().User->UserStatus.AddCuisineStockCount;
}

bool GameDataCafeCuisineDataInfo::IsStockCapacityCurrentMax() {
  using wire::ValueDefine::Dish;
  // At the maximum when one more step would not fit. With a step of 5 and a limit of 100, a
  // capacity of 95 can still grow, but 96 cannot.
  return StockCapacityCurrent() + Dish::AddStockNum > Dish::MaxStockNum;
}

void GameDataCafeCuisineDataInfo::ClearCuisinDate() {
  for (const auto& dish : dishes_) dish->removeTrayedCuisine();
}

void GameDataCafeCuisineDataInfo::UpdateData(const wire::List<wire::UserDish>& dishes) {
  // Sets the stock to the number given. Kinds that the list leaves out keep their stock.
  for (const auto& dish : dishes) GetOrAdd(dish->_dish_id).ChangeStockItem(dish->_num);
}

void GameDataCafeCuisineDataInfo::UpdateData(const wire::List<wire::UserTrayService>& trays) {
  // No list leaves the trays alone, while an empty one goes on and clears them.
  if (!trays) return;
  // Done before the loop, because the list names only the trays that it knows: a dish that has
  // left its tray would otherwise stay counted there.
  ClearCuisinDate();
  const FurnitureInfo& furniture = *GameDataInfo::Inst().CafeInfo->Furniture;
  for (const auto& tray : trays) {
    const auto item = furniture.GetFurnitureLayoutData(tray->_user_cafe_furniture_id);
    // Skips trays whose furniture is not in the layout, and trays with dish id 0, which would
    // otherwise add a kind with that id.
    if (!item || tray->_dish_id == 0) continue;
    // The server names the tray by its own id; the layout supplies the furniture id and client id
    // under which the dish keeps its count.
    GetOrAdd(tray->_dish_id).ChangeItem(item->FurnitureId, item->ClientUniqueId, tray->_num);
  }
}

void GameDataCafeCuisineDataInfo::UpdateData(const wire::List<wire::UserGrade>& grades, bool first) {
  for (const auto& grade : grades) {
    const auto* row = master::Get<wire::Grade>(grade->_grade_id);
    // Tested before GetOrAdd, so an unknown grade does not add a dish.
    if (!row) continue;
    CuisineData& dish = GetOrAdd(grade->_dish_id);
    dish.GradeUpdate(row->_grade_type, grade->_create_num, first);
    // Reads the flag and clears it in one step, so a rise is announced once. By then the dish
    // already has its new grade for the listeners.
    if (std::exchange(dish.CookSkill.LevelUp, false)) DidGradeUp(dish);
  }
}

void GameDataCafeCuisineDataInfo::TutorialUpdateData() {
  // Called for its effect of adding the dish; if the kind is already held, nothing changes.
  GetOrAdd(CreateDish::DishId);
}

}  // namespace game
