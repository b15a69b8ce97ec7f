/*
 * Starts uptension with a café item and reports the spend only if the server accepted it.
 */
#include "game/api/uptension_api.h"

#include "game/net/analytics.h"
#include "wire/api/uptension.h"

namespace game::UptensionApi {

Outcome StartByItem(wire::Id<wire::ItemCafe> item) {
  if (!co_await Send(wire::RequestUptensionStartByItem{item})) co_return false;
  Analytics::SendSpend(Analytics::SpendCategory::CafeItem, "アップテンションモード突入");
  co_return true;
}

}  // namespace game::UptensionApi
