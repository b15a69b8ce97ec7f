/*
 * Takes from the master tables what two tutorial steps need: the chair to place and the coins that
 * the dish earns.
 */
#include "state/story/tutorial_steps.h"

#include "state/cafe/furnishings.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_furniture.h"

namespace state {

wire::Id<wire::Furniture> ChangeCafeLayoutStep::ChairId() {
  for (const auto& row : master::Table<wire::CafeFurnitureDefault>()) {
    // The first chair in table order wins.
    if (Furnishings::CategoryOf(row._furniture_id) == FurnitureCategory::Chair) return row._furniture_id;
  }
  return 0;
}

int64_t CreateDishStep::DishValue() {
  const auto* dish = master::Find<wire::Dish>(kDishId);
  // 5 portions at a price of 30 give 150.
  return dish ? int64_t{dish->_create_num} * dish->_price : 0;
}

}  // namespace state
