/*
 * Tracks the grade of one kind of dish and the places where its finished dishes lie. Each place is
 * one entry in places_, matched by furniture id and unique id together, and the stock is the entry
 * where both are 0. ChangeItem sets absolute counts and EatFromTray subtracts; both erase an entry
 * that runs out, so a missing entry means 0.
 */
#include "state/cooking/dish_data.h"

#include <algorithm>

namespace state {
namespace {

using CafeDefine::DishRepository;

bool IsStock(const DishDeployData& place) {
  return place.id == 0 && place.unique_id == 0;
}

auto IsAt(uint64_t id, uint64_t unique_id) {
  return [=](const DishDeployData& place) { return place.id == id && place.unique_id == unique_id; };
}

}  // namespace

DishData::DishData(wire::Id<wire::Dish> dish_id) : data(dish_id, 0), cook_skill(dish_id, 0, 0, false) {}

void DishData::UpdateGrade(int level, uint64_t exp, bool first) {
  // Must be read before cook_skill is replaced below. Going from level 1 to 2 with first false
  // passes true as the last argument; a later call at level 2 passes false again.
  const bool changed = level != cook_skill.level;
  if (changed) data = DishMasterData(DishId(), level);
  cook_skill = CookSkillLevelData(DishId(), level, exp, changed && !first);
}

// --- where they lie ---

int DishData::GetDeployCount(DishRepository where) const {
  int sum = 0;
  for (const DishDeployData& place : places_) {
    // None takes every place; otherwise both sides must agree on being the stock. With 4 in stock
    // and trays of 2 and 3, None gives 9, Stock 4 and TrayService 5.
    if (where == DishRepository::None || IsStock(place) == (where == DishRepository::Stock)) {
      sum += place.count;
    }
  }
  return sum;
}

int DishData::CountOnTray(uint64_t unique_id) const {
  const auto tray = std::ranges::find(places_, unique_id, &DishDeployData::unique_id);
  return tray == places_.end() ? 0 : tray->count;
}

int DishData::Count(uint64_t id, uint64_t unique_id) const {
  const auto place = std::ranges::find_if(places_, IsAt(id, unique_id));
  return place == places_.end() ? 0 : place->count;
}

// --- changes ---

void DishData::ChangeItem(uint64_t id, uint64_t unique_id, int count) {
  count = std::max(count, 0);
  if (count == Count(id, unique_id)) return;
  const auto place = std::ranges::find_if(places_, IsAt(id, unique_id));
  if (count == 0) {
    // The place is surely found: setting a missing one to 0 returned above, since its count is
    // already 0.
    places_.erase(place);
  } else if (place == places_.end()) {
    places_.push_back({id, unique_id, count});
  } else {
    place->count = count;
  }
  // Raised after the list is updated, so that listeners read the new count.
  if (IsStock({id, unique_id})) event_stock_change(*this);
}

bool DishData::EatFromTray(uint64_t unique_id, int count) {
  const auto tray = std::ranges::find(places_, unique_id, &DishDeployData::unique_id);
  if (tray == places_.end()) return false;
  // The count may drop below 0 here, when more is eaten than lies there; the entry is then erased
  // as well.
  tray->count -= count;
  if (tray->count > 0) return false;
  places_.erase(tray);
  return true;
}

void DishData::ClearTrays() {
  std::erase_if(places_, [](const DishDeployData& place) { return !IsStock(place); });
}

}  // namespace state
