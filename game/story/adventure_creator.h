#pragma once
// Who plays the game's stories.

#include <cstdint>
#include <functional>

#include "engine/routine/routine.h"

// Each story is marked as read before it is first shown, but not inside the tutorial. Meanwhile no event of
// the café begins. `did_end`, which may be empty, is told when the story has gone, and at once where there is
// none.
#include "game/names.h"

namespace game::AdventureCreator {

// By its Adventure id.
void Create(uint64_t adventure_id, std::function<void()> did_end = {});

// The story that opens with a level of friendship.
void CreateCard(uint64_t card_id, uint64_t level, std::function<void()> did_end = {});

// Asks, as soon as the café has time for it, whether the player wants to read a story now.
Routine Offer(uint64_t adventure_id);

}  // namespace game::AdventureCreator
