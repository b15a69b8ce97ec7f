#pragma once
// A talent blooms: the highest level of a card rises.

#include <memory>

#include "engine/routine/routine.h"
#include "game/names.h"

namespace state {
class CardData;
}
namespace game {

// Says what it takes, and asks. False if the player doesn't want it, or if it can't be: then he was told why.
RoutineOf<bool> AskForBreakLimit(std::shared_ptr<const state::CardData> card);
// Shows what has become of the card, from the record that it had before.
void CelebrateBreakLimit(const state::CardData& before);

}  // namespace game
