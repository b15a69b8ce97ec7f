#pragma once
// Help for the current screen.

#include "engine/routine/called.h"
#include "game/names.h"
#include "wire/symbols.h"

namespace game {

// Opens the first page of a category over the screen. Can be awaited until the player has closed it.
Outcome OpenHelp(wire::HelpCategory category);

}  // namespace game
