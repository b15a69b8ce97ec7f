#include "game/api/share_api.h"

#include "wire/api/share.h"

namespace game::ShareApi {

Outcome Add(Done did_end) {
  return Send(wire::RequestShareAdd{}, false, did_end);
}

}  // namespace game::ShareApi
