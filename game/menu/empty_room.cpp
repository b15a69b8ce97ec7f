/*
 * Describes the menu and its button, so a layout can set them.
 */
#include "game/menu/empty_room.h"

#include "engine/object/description.h"

namespace game {

void EmptyRoom::Describe(Description& d) {
  d.Fields<&EmptyRoom::Menu_, &EmptyRoom::Button_>();
}
COMPONENT(EmptyRoom)

}  // namespace game
