/*
 * Keeps one DishData for each kind of dish and applies the server's replies to it. The replies for
 * stock, trays and grades go through GetOrAdd, so a kind appears with the first reply that names
 * it. Queries return lists that share these objects, so a holder sees later changes to a dish but
 * not later additions to the list. Tray replies also need the café's furniture, and grade replies
 * the master tables.
 */
#include "state/cooking/cafe_dish_info.h"

#include <algorithm>

#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/cooking/dish_data.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_steps.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user_kitchen.h"
#include "wire/values.h"

namespace state {
namespace {

template <typename Test>
CafeDishInfo::Dishes Filter(const CafeDishInfo::Dishes& dishes, Test test) {
  CafeDishInfo::Dishes found;
  std::ranges::copy_if(dishes, std::back_inserter(found), [&](const auto& dish) { return test(*dish); });
  return found;
}

}  // namespace

std::shared_ptr<DishData> CafeDishInfo::GetDishData(wire::Id<wire::Dish> dish_id) const {
  const auto found =
      std::ranges::find_if(dishes_, [&](const auto& dish) { return dish->DishId() == dish_id; });
  return found == dishes_.end() ? nullptr : *found;
}

// The reference stays valid when dishes_ grows, because the vector holds pointers and the dishes
// themselves don't move.
DishData& CafeDishInfo::GetOrAdd(wire::Id<wire::Dish> dish_id) {
  if (const auto held = GetDishData(dish_id)) return *held;
  dishes_.push_back(std::make_shared<DishData>(dish_id));
  return *dishes_.back();
}

std::shared_ptr<DishData> CafeDishInfo::GetOrBeginners(wire::Id<wire::Dish> dish_id) const {
  const auto dish = GetDishData(dish_id);
  // The new dish isn't added to dishes_, so asking about an unknown kind doesn't make it one of
  // the player's.
  return dish ? dish : std::make_shared<DishData>(dish_id);
}

CafeDishInfo::Dishes CafeDishInfo::GetTrayItems() const {
  return Filter(dishes_, [](const DishData& dish) { return dish.TrayCount() > 0; });
}

CafeDishInfo::Dishes CafeDishInfo::GetTrayItemsOf(PieceId counter) const {
  return Filter(dishes_, [&](const DishData& dish) { return dish.CountOnTray(counter) > 0; });
}

CafeDishInfo::Dishes CafeDishInfo::GetStockItems() const {
  return Filter(dishes_, [](const DishData& dish) { return dish.IsStocked(); });
}

int CafeDishInfo::StockCapacityCurrent() {
  return wire::ValueDefine::Dish::DefaultStockNum +
         GameDataInfo::Inst().user->user_status.add_dish_stock_count;
}

bool CafeDishInfo::IsStockCapacityCurrentMax() {
  using wire::ValueDefine::Dish;
  // Asks whether one more enlargement would pass the limit. With steps of 5 and a limit of 50, a
  // capacity of 45 can still grow, but 46 can't.
  return StockCapacityCurrent() + Dish::AddStockNum > Dish::MaxStockNum;
}

void CafeDishInfo::ClearTrays() {
  for (const auto& dish : dishes_) dish->ClearTrays();
}

void CafeDishInfo::UpdateData(const wire::List<wire::UserDish>& dishes) {
  for (const auto& dish : dishes) GetOrAdd(dish->_dish_id).SetStockCount(dish->_num);
}

void CafeDishInfo::UpdateData(const wire::List<wire::UserTrayService>& trays) {
  // A null list leaves the trays as they are. An empty one goes on and clears them.
  if (!trays) return;
  ClearTrays();
  const FurnitureInfo& furniture = *GameDataInfo::Inst().cafe_info->furniture;
  for (const auto& tray : trays) {
    // The reply names furniture by the server's id, while dishes count by piece id, so each tray
    // is translated here. Trays without a known piece or without a dish stay empty.
    const auto item = furniture.GetPiece(tray->_user_cafe_furniture_id);
    if (!item || tray->_dish_id == 0) continue;
    GetOrAdd(tray->_dish_id).SetCountOnTray(item->piece_id, tray->_num);
  }
}

void CafeDishInfo::BeginWith(const wire::List<wire::UserGrade>& grades) {
  for (const auto& grade : grades) {
    if (const auto* row = master::Get<wire::Grade>(grade->_grade_id))
      GetOrAdd(grade->_dish_id).SetGrade(row->_grade_type, grade->_create_num);
  }
}

void CafeDishInfo::UpdateData(const wire::List<wire::UserGrade>& grades) {
  for (const auto& grade : grades) {
    const auto* row = master::Get<wire::Grade>(grade->_grade_id);
    if (!row) continue;
    DishData& dish = GetOrAdd(grade->_dish_id);
    // Must be read before SetGrade, which overwrites it. The number of dishes made is taken over
    // even if the level stays, but then the event doesn't fire.
    const int before = dish.grade.level;
    dish.SetGrade(row->_grade_type, grade->_create_num);
    if (dish.grade.level != before) did_grade_up(dish);
  }
}

void CafeDishInfo::TutorialUpdateData() {
  GetOrAdd(CreateDishStep::kDishId);
}

}  // namespace state
