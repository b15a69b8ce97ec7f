#pragma once
// Other players, as the server shows them.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// Another player's status row.
RECORD(Other) {
  WIRE(Id<struct User>, id);
  WIRE(std::string, user_name);
  WIRE(std::string, user_token);  // code by which friends can find the player
  WIRE(std::string, one_word_message);
  WIRE(int32_t, lv);
  WIRE(int32_t, exp);
  WIRE(std::string, cafe_name);
  WIRE(int32_t, add_cafe_space_count);  // bought so far
  WIRE(int32_t, add_dish_stock_num);    // bought so far
  WIRE(int32_t, friend_point);
  WIRE(int32_t, coin);
  WIRE(int32_t, ios_gem);      // bought in the Apple store
  WIRE(int32_t, android_gem);  // bought in the Google store
  WIRE(int32_t, free_gem);
  WIRE(int32_t, puzzle_stamina);
  WIRE(base::DateTime, puzzle_stamina_last_recover_datetime);
  WIRE(bool, puzzle_flag);
  WIRE(Id<struct Stage>, stage_id);
  WIRE(int32_t, max_high_score);
  WIRE(Id<struct Stage>, max_high_score_stage_id);
  WIRE(Id<struct UserCafeDeck>, main_user_cafe_deck_id);  // the deck that works in the café
  WIRE(Id<struct UserCard>, puzzle_user_card_id);         // the card used in puzzles
  WIRE(base::DateTime, last_login_datetime);
};

// The floor and wall of the visited café.
RECORD(OtherCafe) {
  WIRE(Id<struct UserCafe>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct Furniture>, floor_furniture_id);
  WIRE(Id<struct Furniture>, wall_furniture_id);
};

// One piece of furniture in the visited café.
RECORD(OtherCafeFurniture) {
  WIRE(Id<struct UserCafeFurniture>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct Furniture>, furniture_id);
  WIRE(int32_t, position_x);
  WIRE(int32_t, position_y);
  WIRE(int32_t, direction);  // Direction
  WIRE(bool, enabled_flag);
};

// One slot of the visited café's deck.
RECORD(OtherCafeDeckMember) {
  WIRE(Id<struct UserCafeDeckMember>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct UserCafeDeck>, user_cafe_deck_id);
  WIRE(Id<struct UserCard>, user_card_id);  // an OtherCard
};

// One card of the visited café's owner, for the clerks who work there.
RECORD(OtherCard) {
  WIRE(Id<struct UserCard>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct Card>, card_id);
  WIRE(int32_t, lv);
  WIRE(int32_t, break_limit_count);
  WIRE(int32_t, exp);
  WIRE(int32_t, friendship_lv);
  WIRE(int32_t, friendship_exp);
  WIRE(bool, favorite_flag);
};

// One cooking on a stove of the visited café.
RECORD(OtherCooking) {
  WIRE(Id<struct UserCooking>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct UserCafeFurniture>, user_cafe_furniture_id);  // the stove
  WIRE(Id<struct Dish>, dish_id);
  WIRE(base::DateTime, cooking_start_time);
  WIRE(base::DateTime, cooking_end_time);
  WIRE(int32_t, cooking_num);  // dishes
};

// One tray of the visited café.
RECORD(OtherTrayService) {
  WIRE(Id<struct UserTrayService>, id);
  WIRE(Id<struct UserCafeFurniture>, user_cafe_furniture_id);  // the catering table
  WIRE(Id<struct Dish>, dish_id);
  WIRE(base::DateTime, tray_services_start_time);
  WIRE(base::DateTime, tray_services_end_time);  // when it is sold out
  WIRE(int32_t, num);                            // dishes left
};

// The part worn in one slot of another player's avatar.
RECORD(OtherEquipAvatarCostume) {
  WIRE(Id<struct UserEquipAvatarCostume>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct UserAvatar>, user_avatar_id);
  WIRE(int32_t, equipable_type);  // AvatarSlot
  WIRE(Id<struct AvatarCostume>, avatar_costume_id);
};

// One friend request that another player has sent to the player.
RECORD(OtherFriendRequest) {
  WIRE(Id<struct UserFriendRequest>, id);
  WIRE(Id<struct User>, user_id);  // the sender
};

// A special customer in a friend's café that asks the player for help.
RECORD(OtherArrivalSpecialCustomer) {
  WIRE(Id<struct UserArrivalSpecialCustomer>, id);
  WIRE(Id<struct User>, user_id);  // the café's owner
  WIRE(Id<struct SpecialCustomer>, special_customer_id);
  WIRE(base::DateTime, return_datetime);  // when the customer leaves
  WIRE(base::DateTime, close_datetime);
  WIRE(int32_t, customer_status);   // CustomerStatus
  WIRE(bool, closed_display_flag);  // the player has seen the outcome
};

// One order line of that customer.
RECORD(OtherArrivalSpecialCustomerOrder) {
  WIRE(Id<struct UserArrivalSpecialCustomerOrder>, id);
  WIRE(Id<struct User>, user_id);                                                 // the customer's host
  WIRE(Id<struct UserArrivalSpecialCustomer>, user_arrival_special_customer_id);  // in the friend's café
  WIRE(Id<struct SpecialCustomerOrder>, special_customer_order_id);
  WIRE(bool, clear_flag_by_step_1);
  WIRE(bool, clear_flag_by_step_2);
  WIRE(bool, clear_flag_by_step_3);
  WIRE(bool, clear_flag);  // the whole line is delivered
};

// One friend's help on the player's own special customer, for the list of those who helped.
RECORD(OtherArrivalSpecialCustomerHelp) {
  WIRE(Id<struct UserArrivalSpecialCustomerHelp>, id);
  WIRE(Id<struct User>, user_id);                                                 // the helper
  WIRE(Id<struct UserArrivalSpecialCustomer>, user_arrival_special_customer_id);  // in the player's café
  WIRE(int32_t, delivery_count);                                                  // by this friend
  WIRE(bool, mvp_flag);  // this friend delivered the most
  WIRE(base::DateTime, received_datetime);
};

// A VIP in a friend's café that asks the player for help.
RECORD(OtherArrivalVipCustomer) {
  WIRE(Id<struct UserArrivalVipCustomer>, id);
  WIRE(Id<struct User>, user_id);  // the café's owner
  WIRE(Id<struct VipCustomer>, vip_customer_id);
  WIRE(base::DateTime, return_datetime);  // when the VIP leaves
  WIRE(base::DateTime, close_datetime);
  WIRE(int32_t, customer_status);   // CustomerStatus
  WIRE(bool, closed_display_flag);  // the player has seen the outcome
};

// One order line of that VIP.
RECORD(OtherArrivalVipCustomerOrder) {
  WIRE(Id<struct UserArrivalVipCustomerOrder>, id);
  WIRE(Id<struct User>, user_id);  // the customer's host
  WIRE(Id<struct UserArrivalVipCustomer>, user_arrival_vip_customer_id);
  WIRE(Id<struct VipCustomerOrder>, vip_customer_order_id);
  WIRE(bool, clear_flag_by_step_1);
  WIRE(bool, clear_flag_by_step_2);
  WIRE(bool, clear_flag_by_step_3);
  WIRE(bool, clear_flag);  // the whole line is delivered
};

// One friend's help on the player's own VIP, for the list of those who helped.
RECORD(OtherArrivalVipCustomerHelp) {
  WIRE(Id<struct UserArrivalVipCustomerHelp>, id);
  WIRE(Id<struct User>, user_id);                                         // who helped
  WIRE(Id<struct UserArrivalVipCustomer>, user_arrival_vip_customer_id);  // in the player's café
  WIRE(int32_t, delivery_count);                                          // by this friend
  WIRE(bool, mvp_flag);                                                   // this friend delivered the most
  WIRE(base::DateTime, received_datetime);
};

}  // namespace wire
