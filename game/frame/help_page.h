#pragma once
// Help for the screen on which the player is.

#include "engine/routine/called.h"
#include "game/names.h"
#include "wire/symbols.h"

namespace game {

// Opens the first page of a category over the screen. Whoever awaits it goes on when the player has closed
// it.
Outcome OpenHelp(wire::SymbolDefine::HelpCategory category);

}  // namespace game
