/*
 * Requests the item list and returns only success or failure.
 */
#include "game/api/item_api.h"

#include "wire/api/item.h"

namespace game::ItemApi {

Outcome GetList() {
  return Send(wire::RequestItemGetList{}, Cup::Hidden);
}

}  // namespace game::ItemApi
