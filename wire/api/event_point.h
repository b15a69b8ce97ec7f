/*
 * Describes how event points are listed and how a café item starts them. Both replies use the same
 * list, so one handler can serve them.
 */
#pragma once
// Event points.

#include "wire/record.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_progress.h"

namespace wire {

REQUEST(RequestEventPointGetList, 2901, "api/event_point/get_list"){};
REPLY(ResponseEventPointGetList, 2901) {
  WIRE(List<UserEventPoint>, user_event_point_list);
};

REQUEST(RequestEventPointStartByItem, 2902, "api/event_point/start_by_item") {
  WIRE(Id<struct ItemCafe>, item_cafe_id);
};
REPLY(ResponseEventPointStartByItem, 2902) {
  WIRE(List<UserEventPoint>, user_event_point_list);
  // Returned because the request names an item.
  WIRE(List<UserItem>, user_item_list);
};

}  // namespace wire
