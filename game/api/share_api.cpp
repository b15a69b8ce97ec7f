/*
 * Reports a share and returns the server's whole answer.
 */
#include "game/api/share_api.h"

#include "wire/api/share.h"

namespace game::ShareApi {

OutcomeOf<Answer<wire::ResponseShareAdd>> Add() {
  return Ask<wire::ResponseShareAdd>(wire::RequestShareAdd{}, Cup::Hidden);
}

}  // namespace game::ShareApi
