/*
 * Describes the one exchange that trades for a piece of furniture in a given count and returns the
 * user and that single furniture record.
 */
#pragma once
// The furniture exchange.

#include <cstdint>
#include <memory>

#include "wire/record.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"

namespace wire {

REQUEST(RequestFurnitureExchange, 3001, "api/furniture/exchange") {
  WIRE(Id<struct Furniture>, furniture_id);
  WIRE(int32_t, furniture_count);
};
REPLY(ResponseFurnitureExchange, 3001) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<UserFurniture>, user_furniture_data);
};

}  // namespace wire
