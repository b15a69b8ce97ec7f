/*
 * Declares the calls that list the presents and receive one or all of them, and two replies that
 * arrive without a request of their own. user_presentbox_list and user_presentbox_list_by_received
 * have the same type, so the compiler doesn't notice if they are mixed up.
 */
#pragma once
// The present box.

#include <memory>

#include "wire/record.h"
#include "wire/structures/others.h"
#include "wire/structures/user.h"
#include "wire/structures/user_avatar.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_cards.h"
#include "wire/structures/user_kitchen.h"
#include "wire/structures/user_progress.h"

namespace wire {

REQUEST(RequestRewardGetList, 1801, "api/reward/get_list"){};
REPLY(ResponseRewardGetList, 1801) {
  WIRE(List<UserPresentbox>, user_presentbox_list);
  WIRE(List<Other>, other_list);
};

REQUEST(RequestRewardReceive, 1802, "api/reward/receive") {
  WIRE(Id<struct UserPresentbox>, user_presentbox_id);
};
REPLY(ResponseRewardReceive, 1802) {
  WIRE(std::shared_ptr<User>, user_data);
  // The box itself isn't sent again here, unlike in ResponseRewardReceiveAll, which has both
  // lists.
  WIRE(List<UserPresentbox>, user_presentbox_list_by_received);
};

REQUEST(RequestRewardReceiveAll, 1803, "api/reward/receive_all"){};
REPLY(ResponseRewardReceiveAll, 1803) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserPresentbox>, user_presentbox_list_by_received);
  WIRE(List<UserPresentbox>, user_presentbox_list);
  WIRE(List<Other>, other_list);
};

// Sent along with other replies.
REPLY(ResponseRewardAddPresentboxList, 1810) {
  WIRE(List<UserPresentbox>, user_presentbox_list);
};

// Sent along with other replies.
REPLY(ResponseRewardRewardList, 1811) {
  // One list for each kind of reward. A kind that is absent says nothing about what the player
  // has, so it must not clear anything.
  WIRE(List<UserCard>, user_card_list);
  WIRE(List<UserFurniture>, user_furniture_list);
  WIRE(List<UserFood>, user_food_list);
  WIRE(List<UserDish>, user_dish_list);
  WIRE(List<UserAvatarCostume>, user_avatar_costume_list);
  WIRE(List<UserItem>, user_item_list);
  WIRE(List<UserEventPoint>, user_event_point_list);
};

}  // namespace wire
