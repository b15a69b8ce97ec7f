#pragma once
// The game's data, for pages of the show that need it.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// Logs in and downloads all that the game has, once for all pages. Only where Server::Url() isn't empty.
Routine FetchGame(Component& host);

}  // namespace game
