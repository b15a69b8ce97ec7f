#include "game/api/item_api.h"

#include "wire/api/item.h"

namespace game::ItemApi {

void GetList(Done didFinish) {
  Send(wire::RequestItemGetList{}, false, didFinish);
}

}  // namespace game::ItemApi
