#pragma once
// Limit breaks: raise the highest level of a card, for crystals.

#include <memory>

#include "engine/routine/routine.h"
#include "game/names.h"

namespace state {
class Card;
}
namespace game {

// Shows the player the price, and asks for confirmation. False if the player refuses, or if it isn't
// possible: then the player has been told why. Doesn't spend anything yet.
RoutineOf<bool> AskForBreakLimit(std::shared_ptr<const state::Card> card);
// Celebrates the new highest level, after the server has raised it. `before`: the card's old record.
void CelebrateBreakLimit(const state::Card& before);

}  // namespace game
