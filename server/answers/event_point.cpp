// The player's event points.

#include "wire/api/event_point.h"

#include "server/answers/requests.h"
#include "server/rules/festivals.h"
#include "server/rules/wealth.h"

namespace server {
namespace {

wire::ResponseEventPointGetList GetList(Player& player, const wire::RequestEventPointGetList&) {
  return {player.event_points.All()};
}

// Uses an item that raises event points for a while.
wire::ResponseEventPointStartByItem StartByItem(Player& player,
                                                const wire::RequestEventPointStartByItem& request) {
  const wire::ItemCafe* item = player.tables.cafe_items.Find(request._item_cafe_id);
  RefuseIf(!item || item->_cafe_effectable_type != wire::CafeEffectable::EventPoints,
           ResponseCode::BaseInvalidRequestParam);
  // The item names the kind of points it raises, and those points belong to one event.
  const wire::EventPoint* points = player.tables.event_points.Find(item->_cafe_effectable_id);
  const wire::Event* festival = RunningEvent(player.tables, player.now);
  // Outside that event the item is refused, so it isn't used up for nothing.
  RefuseIf(!points || !festival || points->_event_id != festival->_id,
           ResponseCode::EventPointExpiredByReceived);

  // A player who has no points of this kind yet gets a row here, so the item can be used before
  // earning any.
  wire::UserEventPoint& own =
      player.event_points.GetOrAdd(&wire::UserEventPoint::_event_point_id, points->_id);
  // Raises don't stack or extend each other. This check comes before the payment, so a second item
  // isn't taken while the first still works.
  RefuseIf(own._event_point_up_end_datetime > player.now, ResponseCode::EventPointAlreadyEventPointUped);
  PayItem(player, wire::Wealth::ItemCafes, item->_id, 1);
  // An item of 30 minutes used at 12:00 lasts until 12:30, when the next can be used.
  own._event_point_up_end_datetime = player.now + item->_cafe_effectable_time;
  return {player.event_points.Changed(), player.items.Changed()};
}

}  // namespace

void AddEventPoint(Requests& requests) {
  requests.Add(GetList);
  requests.Add(StartByItem);
}

}  // namespace server
