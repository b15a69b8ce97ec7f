#pragma once
// Other players, as the server shows them.

#include "wire/record.h"

namespace wire {

// Another player's status row.
RECORD(Other) {
  WIRE(uint64_t, id);                   // the other player's user id
  WIRE(std::string, user_name);         // player name
  WIRE(std::string, user_token);        // the player's public id text, shown in search results
  WIRE(std::string, one_word_message);  // greeting line
  WIRE(int32_t, lv);                    // café level
  WIRE(int32_t, exp);                   // café experience points
  WIRE(std::string, cafe_name);
  WIRE(int32_t, add_cafe_space_count);  // floor expansions bought
  WIRE(int32_t, add_dish_stock_num);    // extra dish-stock slots
  WIRE(int32_t, friend_point);
  WIRE(int32_t, coin);
  WIRE(int32_t, ios_gem);      // gems bought in the Apple store
  WIRE(int32_t, android_gem);  // gems bought in the Google store
  WIRE(int32_t, free_gem);
  WIRE(int32_t, puzzle_stamina);
  WIRE(base::DateTime, puzzle_stamina_last_recover_datetime);  // when a stamina point last came back
  WIRE(bool, puzzle_flag);                                     // puzzle flag of the server's user row
  WIRE(uint64_t, stage_id);                                    // stage id of the server's user row
  WIRE(int32_t, max_high_score);                               // best puzzle score, shown in the profile
  WIRE(uint64_t, max_high_score_stage_id);  // the Stage of that score, whose name the profile shows
  WIRE(uint64_t, main_user_cafe_deck_id);   // the café deck working in the player's café
  WIRE(uint64_t, puzzle_user_card_id);      // the card chosen for the puzzle
  WIRE(base::DateTime, last_login_datetime);
};

// The floor and wall of the visited café.
RECORD(OtherCafe) {
  WIRE(uint64_t, id);                  // café id
  WIRE(uint64_t, user_id);             // the café's owner
  WIRE(uint64_t, floor_furniture_id);  // the Furniture laid as floor
  WIRE(uint64_t, wall_furniture_id);   // the Furniture used as wall
};

// One piece of furniture in the visited café.
RECORD(OtherCafeFurniture) {
  WIRE(uint64_t, id);       // the placement's id
  WIRE(uint64_t, user_id);  // the café's owner
  WIRE(uint64_t, furniture_id);
  WIRE(int32_t, position_x);  // grid column
  WIRE(int32_t, position_y);  // grid row
  WIRE(int32_t, direction);   // facing, SymbolDefine::Direction
  WIRE(bool, enabled_flag);   // usable
};

// One slot of the visited café's deck.
RECORD(OtherCafeDeckMember) {
  WIRE(uint64_t, id);                 // member id
  WIRE(uint64_t, user_id);            // the café's owner
  WIRE(uint64_t, user_cafe_deck_id);  // the owner's café deck
  WIRE(uint64_t, user_card_id);       // the owner's card in the slot (an OtherCard.id)
};

// One card of the visited café's owner, for the clerks who work there.
RECORD(OtherCard) {
  WIRE(uint64_t, id);       // the owner's card id
  WIRE(uint64_t, user_id);  // the card's owner
  WIRE(uint64_t, card_id);
  WIRE(int32_t, lv);                 // card level
  WIRE(int32_t, break_limit_count);  // limit breaks done
  WIRE(int32_t, exp);                // card experience
  WIRE(int32_t, friendship_lv);      // intimacy level
  WIRE(int32_t, friendship_exp);     // intimacy experience
  WIRE(bool, favorite_flag);         // marked as favourite by its owner
};

// One cooking on a stove of the visited café.
RECORD(OtherCooking) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);                 // the café's owner
  WIRE(uint64_t, user_cafe_furniture_id);  // the placed stove (an OtherCafeFurniture.id)
  WIRE(uint64_t, dish_id);
  WIRE(base::DateTime, cooking_start_time);  // when cooking started
  WIRE(base::DateTime, cooking_end_time);    // when the dish is done
  WIRE(int32_t, cooking_num);                // dishes this cooking makes
};

// One tray of the visited café.
RECORD(OtherTrayService) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_cafe_furniture_id);  // the placed catering table (an OtherCafeFurniture.id)
  WIRE(uint64_t, dish_id);
  WIRE(base::DateTime, tray_services_start_time);  // when the tray was set out
  WIRE(base::DateTime, tray_services_end_time);    // when the tray is sold out
  WIRE(int32_t, num);                              // dishes left on the tray
};

// The part worn in one slot of another player's avatar.
RECORD(OtherEquipAvatarCostume) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);         // the avatar's owner
  WIRE(uint64_t, user_avatar_id);  // the owner's avatar id
  WIRE(int32_t, equipable_type);   // the part slot, SymbolDefine::AvatorCostume
  WIRE(uint64_t, avatar_costume_id);
};

// One friend request that another player has sent to the player.
RECORD(OtherFriendRequest) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);  // the player who sent the player a friend request
};

// A special customer in a friend's café that asks the player for help.
RECORD(OtherArrivalSpecialCustomer) {
  WIRE(uint64_t, id);       // the arrival id in the friend's café
  WIRE(uint64_t, user_id);  // the friend whose café the customer visits
  WIRE(uint64_t, special_customer_id);
  WIRE(base::DateTime, return_datetime);  // when the customer returns
  WIRE(base::DateTime, close_datetime);   // when the order closes
  WIRE(int32_t, customer_status);         // SymbolDefine::CustomerStatus
  WIRE(bool, closed_display_flag);        // the closing has been shown
};

// One order line of that customer.
RECORD(OtherArrivalSpecialCustomerOrder) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);                           // the friend
  WIRE(uint64_t, user_arrival_special_customer_id);  // who is in the café now, 0 if nobody
  WIRE(uint64_t, special_customer_order_id);
  WIRE(bool, clear_flag_by_step_1);  // step 1 delivered
  WIRE(bool, clear_flag_by_step_2);  // step 2 delivered
  WIRE(bool, clear_flag_by_step_3);  // step 3 delivered
  WIRE(bool, clear_flag);            // the order line delivered
};

// One friend's help on the player's own special customer, for the list of those who helped.
RECORD(OtherArrivalSpecialCustomerHelp) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);                           // the friend who helped the player's special customer
  WIRE(uint64_t, user_arrival_special_customer_id);  // who is in the café now, 0 if nobody
  WIRE(int32_t, delivery_count);                     // dishes the friend delivered
  WIRE(bool, mvp_flag);                              // the friend delivered the most
  WIRE(base::DateTime, received_datetime);           // when the friend received the request
};

// A VIP in a friend's café that asks the player for help.
RECORD(OtherArrivalVipCustomer) {
  WIRE(uint64_t, id);       // the arrival id in the friend's café
  WIRE(uint64_t, user_id);  // the friend whose café the VIP visits
  WIRE(uint64_t, vip_customer_id);
  WIRE(base::DateTime, return_datetime);  // when the VIP returns
  WIRE(base::DateTime, close_datetime);   // when the order closes
  WIRE(int32_t, customer_status);         // SymbolDefine::CustomerStatus
  WIRE(bool, closed_display_flag);        // the closing has been shown
};

// One order line of that VIP.
RECORD(OtherArrivalVipCustomerOrder) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);                       // the friend
  WIRE(uint64_t, user_arrival_vip_customer_id);  // the friend's arrival (OtherArrivalVipCustomer.id)
  WIRE(uint64_t, vip_customer_order_id);
  WIRE(bool, clear_flag_by_step_1);  // step 1 delivered
  WIRE(bool, clear_flag_by_step_2);  // step 2 delivered
  WIRE(bool, clear_flag_by_step_3);  // step 3 delivered
  WIRE(bool, clear_flag);            // the order line delivered
};

// One friend's help on the player's own VIP, for the list of those who helped.
RECORD(OtherArrivalVipCustomerHelp) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);                       // the friend who helped the player's VIP
  WIRE(uint64_t, user_arrival_vip_customer_id);  // the player's UserArrivalVipCustomer
  WIRE(int32_t, delivery_count);                 // dishes the friend delivered
  WIRE(bool, mvp_flag);                          // the friend delivered the most
  WIRE(base::DateTime, received_datetime);       // when the friend received the request
};

}  // namespace wire
