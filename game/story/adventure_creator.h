#pragma once
// Who plays the game's stories.

#include <cstdint>
#include <functional>

// Each story is marked as read before it is first shown, but not inside the tutorial. Meanwhile no event of
// the café begins. `didEnd`, which may be empty, is told when the story has gone, and at once where there is
// none.
namespace game::AdventureCreator {

// By its Adventure id.
void Create(uint64_t adventureId, std::function<void()> didEnd = {});

// The story that opens with a level of friendship.
void CreateCard(uint64_t cardId, uint64_t level, std::function<void()> didEnd = {});

// Queues the question whether to read a story now, as an event of the café.
void Offer(uint64_t adventureId);

}  // namespace game::AdventureCreator
