#pragma once
// The player's progress in the tutorials.

#include "game/api/avatar_api.h"
#include "wire/symbols.h"

namespace game::TutorialApi {

using namespace api;

Outcome GetList(Cup cup);

// --- the first tutorial ---
// Completes the current step.
Outcome NextFirst();
// Completes the gacha's step.
Outcome FirstGacha(wire::Id<wire::TutorialGacha> gacha);
// Completes the avatar's step, with these costumes.
Outcome NextAvatar(const AvatarApi::Worn& equipped);
// Ends the first tutorial and opens the player's real café.
Outcome FirstFinished(Cup cup);

// --- the other tutorials ---
Outcome Achieve(wire::AchievedTutorial type);

}  // namespace game::TutorialApi
