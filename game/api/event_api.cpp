/*
 * Requests the event points and starts the item that raises them. The spend is reported to
 * analytics only after the server has accepted the item.
 */
#include "game/api/event_api.h"

#include "game/net/analytics.h"
#include "wire/api/event_point.h"

namespace game::EventApi {

Outcome GetPoints() {
  return Send(wire::RequestEventPointGetList{}, Cup::Hidden);
}

Outcome StartByItem(wire::Id<wire::ItemCafe> item) {
  if (!co_await Send(wire::RequestEventPointStartByItem{item})) co_return false;
  Analytics::SendSpend(Analytics::SpendCategory::EventItem, "イベントポイント獲得量上昇");
  co_return true;
}

}  // namespace game::EventApi
