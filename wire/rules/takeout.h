#pragma once
// The orders of takeout customers.

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <vector>

#include "wire/structures/master_dishes.h"

namespace wire::rules {

// The dishes that takeout customers may order at a café level, each equally likely: the six newest ordinary
// ones, except the first dish of all, plain bread.
std::vector<const Dish*> TakeoutDishes(const auto& dishes, int32_t level) {
  constexpr ptrdiff_t kNewest = 6;
  std::vector<const Dish*> known;
  for (const auto& dish : dishes) {
    if (dish->_type == 0 && dish->_need_lv <= level) known.push_back(&*dish);
  }
  std::ranges::stable_sort(known, {}, &Dish::_need_lv);
  if (!known.empty()) known.erase(known.begin());
  if (std::ssize(known) > kNewest) known.erase(known.begin(), known.end() - kNewest);
  return known;
}

}  // namespace wire::rules
