#include "game/api/item_api.h"

#include "wire/api/item.h"

namespace game::ItemApi {

Outcome GetList(Done did_finish) {
  return Send(wire::RequestItemGetList{}, false, did_finish);
}

}  // namespace game::ItemApi
