#include "game/cafe/cafe_model.h"

#include "game/api/clerk_api.h"
#include "state/cards/deck_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "wire/structures/others.h"

namespace game::CafeModel {
namespace {

const VisittingCafeInfo& Visit() {
  return *GameDataInfo::Inst().VisittingCafe;
}

}  // namespace

void RequestClerkTouch(uint64_t cardId, std::function<void(bool, int)> didEnd,
                       std::function<void()> didLackHelpPoints) {
  const GameDataInfo& player = GameDataInfo::Inst();
  if (Visit().IsHome()) {
    if (!player.Deck->GetLockTime(cardId)) return didEnd(false, 0);
    return void(ClerkApi::Touch(cardId, didEnd));
  }
  if (!player.User->UserStatus.IsHelpable()) return didLackHelpPoints();
  const auto did_help = [didEnd] { didEnd(true, 0); };
  if (Visit().CafeType == CafeDefine::CafeType::NpcFriend) {
    ClerkApi::TouchNpcClerk(did_help, {});
  } else {
    ClerkApi::TouchOther(Visit().OwnerCurrent->_id, cardId, did_help, {});
  }
}

}  // namespace game::CafeModel
