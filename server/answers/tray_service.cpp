// Trays.

#include "wire/api/tray_service.h"

#include <cstdint>

#include "server/answers/requests.h"
#include "server/rules/dishes.h"
#include "server/rules/missions.h"
#include "server/rules/trays.h"

namespace server {
namespace {

// Splits a finished cooking between a tray and the stock. Of 10 dishes made with 6 asked for, 6 go
// on the tray and 4 into the stock.
wire::ResponseTrayServiceSetFromCooking SetFromCooking(
    Player& player, const wire::RequestTrayServiceSetFromCooking& request) {
  const wire::UserCooking& cooking = player.cookings.Get(request._user_cooking_id);
  const int32_t made = cooking._cooking_add_num, count = request._set_dish_num;
  // A cooking that ends exactly now is complete.
  RefuseIf(cooking._cooking_end_time > player.now, ResponseCode::CookingNotComplete);
  RefuseIf(count < 1 || count > made, ResponseCode::BaseInvalidRequestParam);
  FillTray(player, request._user_cafe_furniture_id, cooking._dish_id, count);
  if (count < made) {
    // If the rest doesn't fit, the whole request is refused, and the tray filled above is undone
    // with it.
    RefuseIf(!StockDish(player, cooking._dish_id, made - count), ResponseCode::BaseDishOverStock);
    Did(player, Deed::CookForStock, cooking._dish_id);
  }
  // Practice counts everything made, including what went into the stock.
  const wire::UserGrade& practice = PractiseDish(player, cooking._dish_id, made);
  // Comes after the last use of the cooking's fields, because the reference points to the record
  // being removed.
  player.cookings.Remove(cooking);
  return {player.trays.All(), player.user.Share(), player.cookings.All(), player.dishes.Changed(),
          player.grades.Share(practice)};
}

wire::ResponseTrayServiceSetFromStock SetFromStock(Player& player,
                                                   const wire::RequestTrayServiceSetFromStock& request) {
  // Taken from the stock first, so the tray is filled only with dishes the player gave up.
  TakeDish(player, request._dish_id, request._set_dish_num);
  FillTray(player, request._user_cafe_furniture_id, request._dish_id, request._set_dish_num);
  Did(player, Deed::ServeFromStock, request._dish_id, request._set_dish_num);
  // Find is dereferenced, so this relies on the dish's record still being there after TakeDish.
  return {player.trays.All(), player.user.Share(),
          player.dishes.Share(*player.dishes.Find(&wire::UserDish::_dish_id, request._dish_id))};
}

wire::ResponseTrayServiceGetList GetList(Player& player, const wire::RequestTrayServiceGetList&) {
  return {player.trays.All(), player.user.Share()};
}

wire::ResponseTrayServiceDiscard Discard(Player& player, const wire::RequestTrayServiceDiscard& request) {
  // The id is looked up among the player's own placed furniture before a tray is cleared.
  ClearTray(player, player.placed.Get(request._user_cafe_furniture_id)._id);
  return {player.trays.All(), player.user.Share()};
}

}  // namespace

void AddTrayService(Requests& requests) {
  requests.Add(SetFromCooking);
  requests.Add(SetFromStock);
  requests.Add(GetList);
  requests.Add(Discard);
}

}  // namespace server
