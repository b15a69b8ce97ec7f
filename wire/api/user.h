/*
 * Declares calls under three paths, api/user, api/user_profile and api/user_policy, with numbers
 * from 301, 401 and 501. The numbers 301 and 302 each belong to two requests, so a request is
 * identified by its address and not by its number alone.
 */
#pragma once
// The player's status, profile and terms of use.

#include <memory>
#include <string>

#include "wire/record.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"

namespace wire {

REQUEST(RequestUserGetAssist, 301, "api/user/get_assist"){};
REPLY(ResponseUserGetAssist, 301) {
  WIRE(std::shared_ptr<UserAssist>, user_assist_data);
  WIRE(List<UserAssistableDetail>, user_assistable_detail_list);
};

// Never sent.
REQUEST(RequestUserGetHelpCount, 301, "api/user/get_help_count"){};

REQUEST(RequestUserRecoveryAssist, 302, "api/user/recovery_assist") {
  // The item to use up is named by its ItemCafe id, and the player's items come back in the reply.
  WIRE(Id<struct ItemCafe>, item_cafe_id);
};
REPLY(ResponseUserRecoveryAssist, 302) {
  WIRE(std::shared_ptr<UserAssist>, user_assist_data);
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserItem>, user_item_list);
};

// Never sent.
REQUEST(RequestUserRecoveryHelpCount, 302, "api/user/recovery_help_count") {
  WIRE(Id<struct ItemCafe>, item_cafe_id);
};

REQUEST(RequestUserAddDishStock, 303, "api/user/add_dish_stock"){};
REPLY(ResponseUserAddDishStock, 303) {
  WIRE(std::shared_ptr<User>, user_data);
};

REQUEST(RequestUserSync, 304, "api/user/sync"){};
REPLY(ResponseUserSync, 304) {
  WIRE(std::shared_ptr<User>, user_data);
};

REQUEST(RequestUserProfileUpdate, 401, "api/user_profile/update") {
  // WriteForm writes every field of a request, so all three texts are sent each time. Fill in the
  // current text for those that don't change, or an empty one goes out.
  WIRE(std::string, user_name);
  WIRE(std::string, cafe_name);
  WIRE(std::string, one_word_message);
};
REPLY(ResponseUserProfileUpdate, 401) {
  WIRE(std::shared_ptr<User>, user_data);
};

REQUEST(RequestUserPolicyRead, 501, "api/user_policy/read"){};
REPLY(ResponseUserPolicyRead, 501) {
  WIRE(std::shared_ptr<UserPolicy>, user_policy_data);
};

// No request here has this number.
UNMAPPED_REPLY(ResponseUserGetExp, 90001) {
  WIRE(std::shared_ptr<User>, user_data);
};

}  // namespace wire
