#include "game/api/share_api.h"

#include "wire/api/share.h"

namespace game::ShareApi {

void Add(Done didEnd) {
  Send(wire::RequestShareAdd{}, false, didEnd);
}

}  // namespace game::ShareApi
