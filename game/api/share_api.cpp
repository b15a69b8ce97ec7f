#include "game/api/share_api.h"

#include "wire/api/share.h"

namespace game::ShareApi {

Outcome Add() {
  return Send(wire::RequestShareAdd{}, Cup::Hidden);
}

}  // namespace game::ShareApi
