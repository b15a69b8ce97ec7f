#include "game/api/item_api.h"

#include "wire/api/item.h"

namespace game::ItemApi {

Outcome GetList(Done didFinish) {
  return Send(wire::RequestItemGetList{}, false, didFinish);
}

}  // namespace game::ItemApi
