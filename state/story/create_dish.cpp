/*
 * Works out the tutorial dish's coins from its master row.
 */
#include "state/story/create_dish.h"

#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace state {

int64_t CreateDish::DishValue() {
  const auto* dish = master::Get<wire::Dish>(kDishId);
  // Multiplies in 64 bits; without a row it is 0.
  return dish ? int64_t{dish->_create_num} * dish->_price : 0;
}

}  // namespace state
