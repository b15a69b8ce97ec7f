/*
 * Sends the requests for cooking, giving dishes away and helping others cook. Most only report
 * whether the server agreed; finishing early also looks at the result code, and helping another
 * player is reported to analytics once it has succeeded.
 */
#include "game/api/cooking_api.h"

#include "game/api/cafe_api.h"
#include "game/net/analytics.h"
#include "wire/api/cooking.h"
#include "wire/result_codes.h"

namespace game::CookingApi {

Outcome Set(wire::Id<wire::UserCafeFurniture> stove, wire::Id<wire::Dish> dish) {
  return Send(wire::RequestCookingSet{stove, dish});
}

Outcome Get(wire::Id<wire::UserCooking> cooking) {
  return Send(wire::RequestCookingGet{cooking});
}

Outcome Donate(wire::Id<wire::UserCooking> cooking) {
  return Send(wire::RequestCookingDiscard{cooking});
}

Outcome DonateFromStock(wire::Id<wire::Dish> dish) {
  return Send(wire::RequestCookingStockDiscard{dish});
}

Outcome PromptlyComplete(wire::Id<wire::UserCafeFurniture> stove) {
  // Ask instead of Send, because the result code itself is needed below.
  const auto reply =
      co_await Ask<wire::ResponseCookingPromptlyComplete>(wire::RequestCookingPromptlyComplete{stove});
  // With a friend's help it was done sooner than the game knew.
  if (reply.code == wire::ResponseCode::CookingAlreadyComplete) CafeApi::Sync(Cup::Shown);
  // Still false if the dish was already complete. The sync for that case is started but not
  // awaited, so the caller may continue before its reply.
  co_return reply.code == 0;
}

Outcome CookingHelp(wire::Id<wire::User> user, wire::Id<wire::UserCafeFurniture> stove) {
  using Analytics::SpendCategory;
  const bool is_ok = co_await Send(wire::RequestCookingHelp{stove, user});
  if (is_ok) Analytics::SendSpend(SpendCategory::HelpOtherDish, "料理お手伝い");
  co_return is_ok;
}

Outcome TouchNpcCooking() {
  return Send(wire::RequestCookingTouchNpcCooking{});
}

}  // namespace game::CookingApi
