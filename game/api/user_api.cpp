/*
 * Updates the profile, refreshes the help count and user data, and pays for more helps or dish
 * storage. The two purchases report a gem spend after the server has accepted them.
 */
#include "game/api/user_api.h"

#include <utility>

#include "game/net/analytics.h"
#include "wire/api/user.h"

namespace game::UserApi {

using Analytics::SpendCategory;

Outcome ProfileUpdate(std::string name, std::string cafe_name, std::string greeting) {
  return Send(wire::RequestUserProfileUpdate{std::move(name), std::move(cafe_name), std::move(greeting)});
}

Outcome HelpCount() {
  return Send(wire::RequestUserGetAssist{}, Cup::Hidden);
}

Outcome RecoverHelpCount(wire::Id<wire::ItemCafe> item) {
  // A refusal returns here, before the spend is reported.
  if (!co_await Send(wire::RequestUserRecoveryAssist{item})) co_return false;
  Analytics::SendSpend(SpendCategory::Gem, "フレンドお手伝い回数回復");
  co_return true;
}

Outcome AddDishStock() {
  if (!co_await Send(wire::RequestUserAddDishStock{})) co_return false;
  Analytics::SendSpend(SpendCategory::Gem, "倉庫拡張");
  co_return true;
}

Outcome Sync() {
  return Send(wire::RequestUserSync{});
}

}  // namespace game::UserApi
