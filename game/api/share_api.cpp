#include "game/api/share_api.h"

#include "wire/api/share.h"

namespace game::ShareApi {

Outcome Add(Done didEnd) {
  return Send(wire::RequestShareAdd{}, false, didEnd);
}

}  // namespace game::ShareApi
