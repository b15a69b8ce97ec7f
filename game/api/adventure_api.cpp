/*
 * Fetches the list of stories behind a hidden cup, and reports single stories as read.
 */
#include "game/api/adventure_api.h"

#include "wire/api/adventure.h"

namespace game::AdventureApi {

Outcome GetList() {
  return Send(wire::RequestAdventureGetList{}, Cup::Hidden);
}

Outcome Read(wire::Id<wire::Adventure> adventure) {
  return Send(wire::RequestAdventureRead{adventure});
}

}  // namespace game::AdventureApi
