#pragma once
// A talent blooms: the highest level of a card rises, for crystals.

#include <memory>

#include "engine/routine/routine.h"
#include "game/names.h"

namespace state {
class CardData;
}
namespace game {

// Tells the player what it takes, and asks him. False if he doesn't want it, or if it can't be: then he has
// read why. Nothing is spent yet.
RoutineOf<bool> AskForBreakLimit(std::shared_ptr<const state::CardData> card);
// The server has raised it: celebrates that. `before`: the card's record until then.
void CelebrateBreakLimit(const state::CardData& before);

}  // namespace game
