#include "game/api/login_bonus_api.h"

#include "wire/api/login_bonus.h"

namespace game::LoginBonusApi {

Outcome GetList(std::function<void(const std::shared_ptr<wire::ResponseLoginBonusGetList>&)> did_end) {
  return Send<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{}, false,
                                               [=](const auto& reply) { Tell(did_end, reply.record); });
}

}  // namespace game::LoginBonusApi
