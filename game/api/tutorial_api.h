#pragma once
// How far the player has come in the tutorials.

#include "game/api/avatar_api.h"
#include "wire/symbols.h"

namespace wire {
struct ResponseRewardRewardList;
}

// All of these call back whatever the server says.
namespace game::TutorialApi {

using namespace api;

Outcome GetList(bool is_show_connecting, Done did_ok = {});

// --- the first tutorial ---
// The present step is done.
Outcome NextFirst(Done did_end = {});
// So is the gacha; what it gave, or null.
Outcome FirstGacha(
    wire::Id<wire::TutorialGacha> gacha_id,
    std::function<void(const std::shared_ptr<wire::ResponseRewardRewardList>& prizes)> did_ok = {});
// So is the avatar, dressed like this.
Outcome NextAvatar(const AvatarApi::Worn& equipped, Done did_end = {});
// It is over, and the player's real café opens.
Outcome FirstFinished(bool is_show_connecting, Done did_end = {});

// --- the small ones ---
Outcome Achieve(wire::SymbolDefine::AchievedTutorial type, Done did_ok = {});

}  // namespace game::TutorialApi
