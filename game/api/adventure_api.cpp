#include "game/api/adventure_api.h"

#include "state/player/game_data_info.h"
#include "state/story/adventure_info.h"
#include "wire/api/adventure.h"

namespace game::AdventureApi {

Outcome GetList(Done didFinish) {
  return Send<wire::ResponseAdventureGetList>(wire::RequestAdventureGetList{}, false, [=](const auto& reply) {
    if (reply) GameDataInfo::Inst().Adventrue->ReplaceData(reply->_user_adventure_list);
    Tell(didFinish);
  });
}

Outcome Read(wire::Id<wire::Adventure> adventureId, Done didEnd) {
  return Send<wire::ResponseAdventureRead>(
      wire::RequestAdventureRead{adventureId}, true, [=](const auto& reply) {
        if (reply.code == 0 && !reply) return;
        if (reply) GameDataInfo::Inst().Adventrue->UpdateRead(reply->_user_adventure);
        Tell(didEnd);
      });
}

}  // namespace game::AdventureApi
