/*
 * Describes the exchanges that read, change and refresh a café. Load brings the widest set of
 * records in one reply, Save sends only what changed in the layout and gets lists back, and Sync
 * takes no fields of its own and returns trays, cooking and customer conditions. Another player's
 * café arrives in Other types, apart from the user's own records. The number of a request has to
 * equal that of its reply.
 */
#pragma once
// The café's layout.

#include <memory>
#include <string>

#include "wire/record.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/others.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_customers.h"
#include "wire/structures/user_kitchen.h"
#include "wire/structures/user_missions.h"

namespace wire {

REQUEST(RequestCafeGet, 1001, "api/cafe/get"){};
REPLY(ResponseCafeGet, 1001) {
  WIRE(List<UserFurniture>, user_furniture_list);
  WIRE(List<UserFood>, user_food_list);
  WIRE(List<UserDish>, user_dish_list);
  WIRE(List<UserGrade>, user_grade_list);
};

REQUEST(RequestCafeGetShop, 1002, "api/cafe/get_shop"){};
REPLY(ResponseCafeGetShop, 1002) {
  WIRE(List<Furniture>, shop_furniture_list);
};

REQUEST(RequestCafeLoad, 1003, "api/cafe/load"){};
// Repeats the four lists of ResponseCafeGet under the same names and adds the layout, the cooking
// and the effects.
REPLY(ResponseCafeLoad, 1003) {
  WIRE(std::shared_ptr<UserCafe>, user_cafe_data);
  WIRE(List<UserCafeFurniture>, user_cafe_furniture_list);
  WIRE(List<UserCooking>, user_cooking_list);
  WIRE(List<UserFurniture>, user_furniture_list);
  WIRE(List<UserFood>, user_food_list);
  WIRE(List<UserDish>, user_dish_list);
  WIRE(List<UserGrade>, user_grade_list);
  WIRE(List<UserCafeEffect>, user_cafe_effect_list);
  WIRE(std::shared_ptr<UserUptension>, user_uptension_data);
  WIRE(std::shared_ptr<UserBeginnerMissionPageCondition>, user_beginner_mission_page_condition_data);
};

REQUEST(RequestCafeSave, 1004, "api/cafe/save") {
  WIRE(Id<struct Furniture>, floor_furniture_id);
  WIRE(Id<struct Furniture>, wall_furniture_id);
  // Each of the three strings is a JSON text inside the request, so it must be built before the
  // request itself is encoded. A table pushed aside goes in here, a table just placed in
  // cafe_add_data.
  WIRE(std::string, cafe_move_data);    // JSON of the UserCafeFurniture moved
  WIRE(std::string, cafe_add_data);     // JSON of those newly placed
  WIRE(std::string, cafe_delete_data);  // JSON of those removed from the floor
};
// Has the user and the tray services, which ResponseCafeLoad lacks, but no grades or effects.
REPLY(ResponseCafeSave, 1004) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<UserCafe>, user_cafe_data);
  WIRE(List<UserCafeFurniture>, user_cafe_furniture_list);
  WIRE(List<UserFurniture>, user_furniture_list);
  WIRE(List<UserCooking>, user_cooking_list);
  WIRE(List<UserTrayService>, user_tray_service_list);
  WIRE(List<UserFood>, user_food_list);
  WIRE(List<UserDish>, user_dish_list);
};

REQUEST(RequestCafeOtherLoad, 1005, "api/cafe/other_load") {
  WIRE(Id<struct User>, target_user_id);
};
REPLY(ResponseCafeOtherLoad, 1005) {
  WIRE(std::shared_ptr<OtherCafe>, other_cafe_data);
  WIRE(List<OtherCafeFurniture>, other_cafe_furniture_list);
  WIRE(List<OtherCooking>, other_cooking_list);
};

REQUEST(RequestCafeSync, 1006, "api/cafe/sync"){};
// Carries no furniture, so a change of layout does not reach the client this way.
REPLY(ResponseCafeSync, 1006) {
  WIRE(List<UserTrayService>, user_tray_service_list);
  WIRE(List<UserCooking>, user_cooking_list);
  WIRE(List<UserTakeoutCustomerCondition>, user_takeout_customer_condition_list);
  WIRE(List<UserSpecialCustomerCondition>, user_special_customer_condition_list);
  WIRE(std::shared_ptr<User>, user_data);
};

REQUEST(RequestCafeAddCafeSpace, 1008, "api/cafe/add_cafe_space"){};
// The request has no fields of its own to say how much space to add; the client learns the outcome
// from these members.
REPLY(ResponseCafeAddCafeSpace, 1008) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserCafeFurniture>, user_cafe_furniture_list);
  WIRE(List<UserTrayService>, user_tray_service_list);
};

}  // namespace wire
