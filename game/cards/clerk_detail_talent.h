#pragma once
// A talent blooms: the highest level of a card rises.

#include <memory>

#include "engine/routine/routine.h"
#include "state/names.h"

namespace game {

class CharacterData;

// Says what it takes, and asks. False if the player doesn't want it, or if it can't be: then he was told why.
RoutineOf<bool> AskForTalent(std::shared_ptr<const CharacterData> card);
// Shows what has become of the card, from the record that it had before.
void CelebrateTalent(const CharacterData& before);

}  // namespace game
