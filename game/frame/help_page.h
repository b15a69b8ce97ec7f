#pragma once
// Help for the screen on which the player is.

#include "wire/symbols.h"

namespace game {

// Opens the first page of a category over the screen.
void OpenHelp(wire::SymbolDefine::HelpCategory category);

}  // namespace game
