/*
 * Requests the login bonuses and hands the reply's record to the caller, null if there is none.
 */
#include "game/api/login_bonus_api.h"

#include "wire/api/login_bonus.h"

namespace game::LoginBonusApi {

OutcomeOf<std::shared_ptr<wire::ResponseLoginBonusGetList>> GetList() {
  const auto reply =
      co_await Ask<wire::ResponseLoginBonusGetList>(wire::RequestLoginBonusGetList{}, Cup::Hidden);
  co_return reply.record;
}

}  // namespace game::LoginBonusApi
