/*
 * Declares the one call that starts an uptension with an item; the reply returns both the
 * uptension and the items.
 */
#pragma once
// Uptension.

#include <memory>

#include "wire/record.h"
#include "wire/structures/user_cafe.h"

namespace wire {

REQUEST(RequestUptensionStartByItem, 2801, "api/uptension/start_by_item") {
  WIRE(Id<struct ItemCafe>, item_cafe_id);
};
REPLY(ResponseUptensionStartByItem, 2801) {
  WIRE(std::shared_ptr<UserUptension>, user_uptension_data);
  WIRE(List<UserItem>, user_item_list);
};

}  // namespace wire
