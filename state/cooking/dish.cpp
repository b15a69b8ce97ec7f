/*
 * Keeps the finished dishes of one kind as a list with one entry per place, place 0 being the
 * stock. Setting a count adds, changes or erases an entry, and a place without an entry counts as
 * 0. A change of the stock count raises did_stock_change.
 */
#include "state/cooking/dish.h"

#include <algorithm>

namespace state {
Dish::Dish(wire::Id<wire::Dish> dish_id) : recipe(dish_id, 0), grade(dish_id, 0, 0) {}

void Dish::SetGrade(int level, uint64_t made) {
  // Compared before grade is overwritten: a new made count alone keeps the recipe, only another
  // level rebuilds it.
  if (level != grade.level) recipe = Recipe(DishId(), level);
  grade = DishGrade(DishId(), level, made);
}

// --- where they lie ---

int Dish::TotalCount() const {
  int sum = 0;
  for (const DishPlace& place : places_) sum += place.count;
  return sum;
}

int Dish::CountAt(PieceId place) const {
  const auto found = std::ranges::find(places_, place, &DishPlace::counter);
  return found == places_.end() ? 0 : found->count;
}

// --- changes ---

void Dish::SetCountAt(PieceId place, int count) {
  count = std::max(count, 0);
  if (count == CountAt(place)) return;
  const auto found = std::ranges::find(places_, place, &DishPlace::counter);
  if (count == 0) {
    // An entry exists here, because a missing place counts as 0 and has already returned above.
    places_.erase(found);
  } else if (found == places_.end()) {
    places_.push_back({place, count});
  } else {
    found->count = count;
  }
  if (place == 0) did_stock_change(*this);
}

bool Dish::EatFromTray(PieceId counter, int count) {
  const auto tray = std::ranges::find(places_, counter, &DishPlace::counter);
  if (tray == places_.end()) return false;
  tray->count -= count;
  // Eating 5 from a tray of 3 leaves -2, which removes the entry just as 0 does.
  if (tray->count > 0) return false;
  places_.erase(tray);
  return true;
}

void Dish::ClearTrays() {
  std::erase_if(places_, [](const DishPlace& place) { return place.counter != 0; });
}

}  // namespace state
