#pragma once
// Hearts for a growing friendship.

#include "engine/object/object.h"
#include "engine/object/ref.h"
#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

// Lets hearts rise over a clerk, with the new level of the friendship unless `level` is 0. During a new level
// nothing else can be touched; a tap ends it.
Routine ShowFriendship(Ref<Object> clerk, int level);

// Lets hearts rise over a clerk of another player's café whom the player has helped.
void ShowThanks(Object& clerk);

}  // namespace game
