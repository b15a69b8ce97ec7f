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

Outcome GetList(bool isShowConnecting, Done didOk = {});

// --- the first tutorial ---
// The present step is done.
Outcome NextFirst(Done didEnd = {});
// So is the gacha; what it gave, or null.
Outcome FirstGacha(
    wire::Id<wire::TutorialGacha> gachaId,
    std::function<void(const std::shared_ptr<wire::ResponseRewardRewardList>& prizes)> didOk = {});
// So is the avatar, dressed like this.
Outcome NextAvatar(const AvatarApi::Worn& equipped, Done didEnd = {});
// It is over, and the player's real café opens.
Outcome FirstFinished(bool isShowConnecting, Done didEnd = {});

// --- the small ones ---
Outcome Achieve(wire::SymbolDefine::AchievedTutorial type, Done didOk = {});

}  // namespace game::TutorialApi
