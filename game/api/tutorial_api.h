#pragma once
// How far the player has come in the tutorials.

#include "game/api/avatar_api.h"
#include "wire/symbols.h"

// All of these call back whatever the server says.
namespace game::TutorialApi {

using namespace api;

Outcome GetList(bool is_show_connecting, Done did_ok = {});

// --- the first tutorial ---
// The present step is done.
Outcome NextFirst(Done did_end = {});
// So is the gacha.
Outcome FirstGacha(wire::Id<wire::TutorialGacha> gacha);
// So is the avatar, dressed like this.
Outcome NextAvatar(const AvatarApi::Worn& equipped);
// It is over, and the player's real café opens.
Outcome FirstFinished(bool is_show_connecting, Done did_end = {});

// --- the small ones ---
Outcome Achieve(wire::SymbolDefine::AchievedTutorial type, Done did_ok = {});

}  // namespace game::TutorialApi
