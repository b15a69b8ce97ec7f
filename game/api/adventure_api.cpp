#include "game/api/adventure_api.h"

#include "state/player/game_data_info.h"
#include "state/story/adventure_info.h"
#include "wire/api/adventure.h"

namespace game::AdventureApi {

Outcome GetList(Done did_finish) {
  return Send<wire::ResponseAdventureGetList>(wire::RequestAdventureGetList{}, false, [=](const auto& reply) {
    if (reply) state::GameDataInfo::Inst().adventure->ReplaceData(reply->_user_adventure_list);
    Tell(did_finish);
  });
}

Outcome Read(wire::Id<wire::Adventure> adventure_id, Done did_end) {
  return Send<wire::ResponseAdventureRead>(
      wire::RequestAdventureRead{adventure_id}, true, [=](const auto& reply) {
        if (reply.code == 0 && !reply) return;
        if (reply) state::GameDataInfo::Inst().adventure->UpdateRead(reply->_user_adventure);
        Tell(did_end);
      });
}

}  // namespace game::AdventureApi
