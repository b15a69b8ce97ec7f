/*
 * Chooses the request for a tap on a clerk by whose café is on show, and brings the different
 * replies into one form for the caller. A touch that needs no request is answered at once, before
 * the function returns.
 */
#include "game/cafe/cafe_model.h"

#include "game/api/clerk_api.h"
#include "state/cards/deck_info.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "wire/structures/others.h"

namespace game::CafeModel {
namespace {

const VisitingCafeInfo& Visit() {
  return *GameDataInfo::Inst().visiting_cafe;
}

}  // namespace

void RequestClerkTouch(uint64_t card_id, std::function<void(bool, int)> did_end,
                       std::function<void()> did_lack_help_points) {
  const GameDataInfo& player = GameDataInfo::Inst();
  if (Visit().IsHome()) {
    if (!player.deck->IsTouchable(card_id)) return did_end(false, 0);
    return void(ClerkApi::Touch(card_id, did_end));
  }
  if (!player.user->user_status.IsHelpable()) return did_lack_help_points();
  // Helping reports no new level, so the caller gets 0 even though the friendship has grown.
  const auto did_help = [did_end] { did_end(true, 0); };
  if (Visit().cafe_type == CafeDefine::CafeType::NpcFriend) {
    ClerkApi::TouchNpcClerk(did_help, {});
  } else {
    ClerkApi::TouchOther(Visit().owner_current->_id, card_id, did_help, {});
  }
}

}  // namespace game::CafeModel
