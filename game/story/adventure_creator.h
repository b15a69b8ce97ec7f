#pragma once
// Who plays the game's stories.

#include <cstdint>
#include <functional>

namespace game::AdventureCreator {

// Plays a story over the café, by its Adventure id, and calls `didEnd` after it. Nobody can do that yet:
// while this is empty, the player isn't asked whether to read one.
inline std::function<void(uint64_t adventureId, std::function<void()> didEnd)> Create;

}  // namespace game::AdventureCreator
