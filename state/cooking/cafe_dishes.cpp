/*
 * Holds the player's dishes by kind and brings them up to date from replies. Stock replies touch
 * just the kinds they list, whereas tray replies replace the state of all trays. Grades are looked
 * up in the master tables, and a grade without a row there is skipped. Set the furniture before
 * applying trays, since these are matched to its pieces.
 */
#include "state/cooking/cafe_dishes.h"

#include <algorithm>

#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/cooking/dish.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_steps.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user_kitchen.h"
#include "wire/values.h"

namespace state {
namespace {

// Copies pointers, not dishes: the result keeps the order of dishes_ and shares its objects.
template <typename Test>
CafeDishes::Dishes Filter(const CafeDishes::Dishes& dishes, Test test) {
  CafeDishes::Dishes found;
  std::ranges::copy_if(dishes, std::back_inserter(found), [&](const auto& dish) { return test(*dish); });
  return found;
}

}  // namespace

std::shared_ptr<Dish> CafeDishes::Find(wire::Id<wire::Dish> dish_id) const {
  const auto found =
      std::ranges::find_if(dishes_, [&](const auto& dish) { return dish->DishId() == dish_id; });
  return found == dishes_.end() ? nullptr : *found;
}

Dish& CafeDishes::GetOrAdd(wire::Id<wire::Dish> dish_id) {
  // The local pointer ends here, but dishes_ still owns the dish, so the reference remains valid.
  if (const auto held = Find(dish_id)) return *held;
  dishes_.push_back(std::make_shared<Dish>(dish_id));
  return *dishes_.back();
}

std::shared_ptr<Dish> CafeDishes::GetOrBeginners(wire::Id<wire::Dish> dish_id) const {
  const auto dish = Find(dish_id);
  // A kind not held gets a fresh object at each call, so two callers don't share it and changes to
  // it are lost.
  return dish ? dish : std::make_shared<Dish>(dish_id);
}

CafeDishes::Dishes CafeDishes::GetTrayItems() const {
  return Filter(dishes_, [](const Dish& dish) { return dish.TrayCount() > 0; });
}

CafeDishes::Dishes CafeDishes::GetTrayItemsOf(PieceId counter) const {
  return Filter(dishes_, [&](const Dish& dish) { return dish.CountOnTray(counter) > 0; });
}

CafeDishes::Dishes CafeDishes::GetStockItems() const {
  return Filter(dishes_, [](const Dish& dish) { return dish.IsStocked(); });
}

int CafeDishes::StockCapacityCurrent() {
  return wire::values::Dish::DefaultStockNum + ThePlayer().user->status.add_dish_stock_count;
}

bool CafeDishes::IsStockCapacityCurrentMax() {
  using wire::values::Dish;
  // True as soon as a whole further step doesn't fit, even if the capacity is still below the
  // maximum: with 48 places, steps of 5 and a maximum of 50, 53 > 50.
  return StockCapacityCurrent() + Dish::AddStockNum > Dish::MaxStockNum;
}

void CafeDishes::ClearTrays() {
  for (const auto& dish : dishes_) dish->ClearTrays();
}

void CafeDishes::Update(const wire::List<wire::UserDish>& dishes) {
  for (const auto& dish : dishes) GetOrAdd(dish->_dish_id).SetStockCount(dish->_num);
}

void CafeDishes::Update(const wire::List<wire::UserTrayService>& trays) {
  if (!trays) return;
  // Trays missing from the reply must end up empty, so everything is cleared before the listed
  // ones are filled.
  ClearTrays();
  const Furnishings& furniture = *ThePlayer().cafe->furniture;
  for (const auto& tray : trays) {
    const auto item = furniture.FindPiece(tray->_user_cafe_furniture_id);
    if (!item || tray->_dish_id == 0) continue;
    GetOrAdd(tray->_dish_id).SetCountOnTray(item->piece_id, tray->_num);
  }
}

// Sets grades without firing did_grade_up, so loading the player's data doesn't look like
// progress.
void CafeDishes::BeginWith(const wire::List<wire::UserGrade>& grades) {
  for (const auto& grade : grades) {
    if (const auto* row = master::Find<wire::Grade>(grade->_grade_id))
      GetOrAdd(grade->_dish_id).SetGrade(row->_grade_type, grade->_create_num);
  }
}

void CafeDishes::Update(const wire::List<wire::UserGrade>& grades) {
  for (const auto& grade : grades) {
    const auto* row = master::Find<wire::Grade>(grade->_grade_id);
    if (!row) continue;
    Dish& dish = GetOrAdd(grade->_dish_id);
    const int before = dish.grade.level;
    dish.SetGrade(row->_grade_type, grade->_create_num);
    // Fires after SetGrade, so listeners see the new grade. A kind added just above is compared
    // with the level it was created with.
    if (dish.grade.level != before) did_grade_up(dish);
  }
}

void CafeDishes::TutorialUpdate() {
  // Adds the dish if it isn't held yet; a second call changes nothing.
  GetOrAdd(CreateDishStep::kDishId);
}

}  // namespace state
