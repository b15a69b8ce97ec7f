// Uptension, which lasts half an hour.

#include "wire/api/uptension.h"

#include "server/answers/requests.h"
#include "server/rules/deliveries.h"
#include "server/rules/wealth.h"

namespace server {
namespace {

wire::ResponseUptensionStartByItem StartByItem(Player& player,
                                               const wire::RequestUptensionStartByItem& request) {
  const wire::ItemCafe* item = player.tables.cafe_items.Find(request._item_cafe_id);
  // The player may own café items with other effects, so the kind has to be checked as well as the
  // existence.
  RefuseIf(!item || item->_cafe_effectable_type != wire::CafeEffectable::Uptension,
           ResponseCode::BaseInvalidRequestParam);
  // Checked before paying, so that no item is spent while a period is running and its end isn't
  // overwritten.
  RefuseIf(IsUptension(player), ResponseCode::UptensionAlreadyUptensioned);
  PayItem(player, wire::Wealth::ItemCafes, item->_id, 1);
  // The length comes from the item and counts from now.
  player.uptension.Change()._effect_period_datetime = player.now + item->_cafe_effectable_time;
  return {player.uptension.Share(), player.items.Changed()};
}

}  // namespace

void AddUptension(Requests& requests) {
  requests.Add(StartByItem);
}

}  // namespace server
