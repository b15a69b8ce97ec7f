#pragma once
// The player: account, status, help counts, scores.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// The account that the login reply confirms.
RECORD(Account) {
  WIRE(Id<struct Account>, id);
  WIRE(std::string, account_token);
  WIRE(Id<struct User>, user_id);
};

// The player's status row.
RECORD(User) {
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
  WIRE(int32_t, puzzle_stamina);  // hearts; those above 5 are extra
  WIRE(base::DateTime, puzzle_stamina_last_recover_datetime);
  WIRE(bool, puzzle_flag);
  WIRE(Id<struct Stage>, stage_id);
  WIRE(int32_t, max_high_score);
  WIRE(Id<struct Stage>, max_high_score_stage_id);
  WIRE(Id<struct UserCafeDeck>, main_user_cafe_deck_id);  // the deck that works in the café
  WIRE(Id<struct UserCard>, puzzle_user_card_id);         // the card used in puzzles
  WIRE(bool, first_tutorial_finished_flag);
  WIRE(base::DateTime, last_login_datetime);
  WIRE(int32_t, login_total_count);
};

// Which version of the terms of service the player has read.
RECORD(UserPolicy) {
  WIRE(Id<struct UserPolicy>, id);
  WIRE(std::string, user_id);  // a text, unlike everywhere else
  WIRE(int32_t, read_user_policy_version);
};

// The code for moving the account to another phone.
RECORD(UserBackupCode) {
  WIRE(std::string, code);
};

// How many help actions the player has left today.
RECORD(UserAssist) {
  WIRE(Id<struct UserAssist>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(int32_t, daily_assist_count);  // what is left today
  WIRE(base::DateTime, last_assist_datetime);
};

// What the player has already helped today.
RECORD(UserAssistableDetail) {
  WIRE(Id<struct UserAssistableDetail>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(int32_t, assistable_type);                  // Assistable
  WIRE(List<uint64_t>, daily_assistable_id_list);  // cards or stoves helped today
  WIRE(base::DateTime, last_assist_datetime);
};

// The player's scores on one puzzle stage.
RECORD(UserStage) {
  WIRE(Id<struct UserStage>, id);
  WIRE(Id<struct Stage>, stage_id);
  WIRE(int32_t, high_score);
  WIRE(int32_t, week_high_score);
};

RECORD(UserPuzzleDeck) {
  WIRE(Id<struct UserPuzzleDeck>, id);
  WIRE(Id<struct UserCard>, user_card_id);
};

RECORD(UserPuzzleStatus) {
  WIRE(Id<struct UserPuzzleStatus>, id);
  WIRE(Id<struct Stage>, stage_id);
  WIRE(std::string, used_item_id);
  WIRE(base::DateTime, start_date_time);
};

RECORD(AccountWhiteListDevice){};

}  // namespace wire
