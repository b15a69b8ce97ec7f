#pragma once
// Help for the screen on which the player is.

#include <functional>

#include "game/names.h"
#include "wire/symbols.h"

namespace game {

// Opens the first page of a category over the screen. `did_close` runs when the player has closed it.
void OpenHelp(wire::SymbolDefine::HelpCategory category, std::function<void()> did_close = {});

}  // namespace game
