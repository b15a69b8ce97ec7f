#pragma once
// How far the player has come in the tutorials.

#include "game/api/avatar_api.h"
#include "wire/symbols.h"

namespace game::TutorialApi {

using namespace api;

Outcome GetList(Cup cup);

// --- the first tutorial ---
// The present step is done.
Outcome NextFirst();
// So is the gacha.
Outcome FirstGacha(wire::Id<wire::TutorialGacha> gacha);
// So is the avatar, dressed like this.
Outcome NextAvatar(const AvatarApi::Worn& equipped);
// It is over, and the player's real café opens.
Outcome FirstFinished(Cup cup);

// --- the small ones ---
Outcome Achieve(wire::SymbolDefine::AchievedTutorial type);

}  // namespace game::TutorialApi
