/*
 * Declares the calls that put dishes on a catering table, from a cooking or from the stock, and
 * that list or discard them. The four replies about the player's own tables have both
 * user_tray_service_list and user_data, so one routine can apply these.
 * ResponseTrayServiceGetOtherList has records of another type, for another player.
 */
#pragma once
// Trays.

#include <cstdint>
#include <memory>

#include "wire/record.h"
#include "wire/structures/others.h"
#include "wire/structures/user.h"
#include "wire/structures/user_kitchen.h"

namespace wire {

REQUEST(RequestTrayServiceSetFromCooking, 1401, "api/tray_service/set_from_cooking") {
  WIRE(Id<struct UserCafeFurniture>, user_cafe_furniture_id);  // the catering table
  // Names one cooking of the player, while RequestTrayServiceSetFromStock names a kind of dish by
  // its Dish id.
  WIRE(Id<struct UserCooking>, user_cooking_id);
  WIRE(int32_t, set_dish_num);
};
REPLY(ResponseTrayServiceSetFromCooking, 1401) {
  WIRE(List<UserTrayService>, user_tray_service_list);
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserCooking>, user_cooking_list);
  WIRE(List<UserDish>, user_dish_list);
  WIRE(std::shared_ptr<UserGrade>, user_grade_data);
};

REQUEST(RequestTrayServiceSetFromStock, 1402, "api/tray_service/set_from_stock") {
  WIRE(Id<struct UserCafeFurniture>, user_cafe_furniture_id);  // the catering table
  WIRE(Id<struct Dish>, dish_id);
  WIRE(int32_t, set_dish_num);
};
REPLY(ResponseTrayServiceSetFromStock, 1402) {
  WIRE(List<UserTrayService>, user_tray_service_list);
  WIRE(std::shared_ptr<User>, user_data);
  // A single record for the dish taken from the stock, where ResponseTrayServiceSetFromCooking has
  // a list, user_dish_list.
  WIRE(std::shared_ptr<UserDish>, user_dish_data);
};

REQUEST(RequestTrayServiceGetList, 1403, "api/tray_service/get_list"){};
REPLY(ResponseTrayServiceGetList, 1403) {
  WIRE(List<UserTrayService>, user_tray_service_list);
  WIRE(std::shared_ptr<User>, user_data);
};

REQUEST(RequestTrayServiceDiscard, 1404, "api/tray_service/discard") {
  WIRE(Id<struct UserCafeFurniture>, user_cafe_furniture_id);  // the catering table
};
REPLY(ResponseTrayServiceDiscard, 1404) {
  WIRE(List<UserTrayService>, user_tray_service_list);
  WIRE(std::shared_ptr<User>, user_data);
};

REQUEST(RequestTrayServiceGetOtherList, 1405, "api/tray_service/get_other_list") {
  WIRE(Id<struct User>, target_user_id);
};
REPLY(ResponseTrayServiceGetOtherList, 1405) {
  WIRE(List<OtherTrayService>, other_tray_service_list);
};

}  // namespace wire
