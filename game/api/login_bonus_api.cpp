#include "game/api/login_bonus_api.h"

#include "wire/api/login_bonus.h"

namespace game::LoginBonusApi {

Outcome GetList(std::function<void(const std::shared_ptr<wire::ResponseLoginBonusGetList>&)> didEnd) {
  return Send<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{}, false,
                                               [=](const auto& reply) { Tell(didEnd, reply.record); });
}

}  // namespace game::LoginBonusApi
