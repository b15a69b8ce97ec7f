/*
 * Describes how the user's items are listed and how a café item is used, which returns the one
 * item and the café effects.
 */
#pragma once
// Items.

#include <cstdint>
#include <memory>

#include "wire/record.h"
#include "wire/structures/user_cafe.h"

namespace wire {

REQUEST(RequestItemGetList, 2601, "api/item/get_list"){};
REPLY(ResponseItemGetList, 2601) {
  WIRE(List<UserItem>, user_item_list);
};

// Never sent.
REQUEST(RequestItemUseCafeItem, 2602, "api/item/use_cafe_item") {
  WIRE(int32_t, item_id);
};
// Mapped although its request is never sent, so 2602 stays taken.
REPLY(ResponseItemUseCafeItem, 2602) {
  WIRE(std::shared_ptr<UserItem>, user_item_data);
  WIRE(List<UserCafeEffect>, user_cafe_effect_list);
};

}  // namespace wire
