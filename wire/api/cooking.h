/*
 * Describes the cooking exchanges: Set puts a dish on a stove, Get and Discard act on the
 * resulting UserCooking, and StockDiscard goes by dish. Set and PromptlyComplete take the id of
 * the stove, but Get and Discard take that of the cooking, so a caller must keep the two apart.
 * Help and TouchNpcCooking concern stoves that are not the user's own.
 */
#pragma once
// Cooking.

#include <memory>

#include "wire/record.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_kitchen.h"

namespace wire {

REQUEST(RequestCookingSet, 1301, "api/cooking/set") {
  WIRE(Id<struct UserCafeFurniture>, user_cafe_furniture_id);  // the stove
  WIRE(Id<struct Dish>, dish_id);
};
REPLY(ResponseCookingSet, 1301) {
  // Holds the record that a later Get or Discard has to name by its id.
  WIRE(std::shared_ptr<UserCooking>, user_cooking_data);
  WIRE(List<UserFood>, user_food_list);
  WIRE(List<UserDish>, user_dish_list);
};

REQUEST(RequestCookingGet, 1302, "api/cooking/get") {
  WIRE(Id<struct UserCooking>, user_cooking_id);
};
REPLY(ResponseCookingGet, 1302) {
  WIRE(List<UserCooking>, user_cooking_list);
  WIRE(std::shared_ptr<UserDish>, user_dish_data);
  WIRE(std::shared_ptr<UserGrade>, user_grade_data);
};

REQUEST(RequestCookingDiscard, 1303, "api/cooking/discard") {
  WIRE(Id<struct UserCooking>, user_cooking_id);
};
// Includes the grade, as ResponseCookingGet does, but no UserDish.
REPLY(ResponseCookingDiscard, 1303) {
  WIRE(List<UserCooking>, user_cooking_list);
  WIRE(std::shared_ptr<UserGrade>, user_grade_data);
};

REQUEST(RequestCookingStockDiscard, 1304, "api/cooking/stock_discard") {
  // The key on the wire is dishe_id, unlike the member's name. Both spellings are needed: changing
  // the key would change what is sent.
  WIRE_KEY(Id<struct Dish>, dish_id, "dishe_id");
};
REPLY(ResponseCookingStockDiscard, 1304) {
  WIRE(std::shared_ptr<UserDish>, user_dish_data);
};

REQUEST(RequestCookingHelp, 1305, "api/cooking/help") {
  WIRE(Id<struct UserCafeFurniture>, other_cafe_furniture_id);  // the stove
  WIRE(Id<struct User>, target_user_id);                        // the owner
};
// Has only the user's own records. The helped stove and its cooking are not among them, so a view
// of the other café stays as it was.
REPLY(ResponseCookingHelp, 1305) {
  WIRE(std::shared_ptr<UserAssist>, user_assist_data);
  WIRE(std::shared_ptr<UserAssistableDetail>, user_assistable_detail_data);
  WIRE(std::shared_ptr<User>, user_data);
};

REQUEST(RequestCookingPromptlyComplete, 1306, "api/cooking/promptly_complete") {
  WIRE(Id<struct UserCafeFurniture>, user_cafe_furniture_id);  // the stove
};
REPLY(ResponseCookingPromptlyComplete, 1306) {
  WIRE(List<UserCooking>, user_cooking_list);
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserItem>, user_item_list);
};

REQUEST(RequestCookingTouchNpcCooking, 1307, "api/cooking/touch_npc_cooking"){};
REPLY(ResponseCookingTouchNpcCooking, 1307) {
  WIRE(std::shared_ptr<UserAssist>, user_assist_data);
  WIRE(std::shared_ptr<User>, user_data);
};

}  // namespace wire
