#pragma once
// The player: account, status, help counts, scores.

#include "wire/record.h"

namespace wire {

// The account that the login reply confirms.
RECORD(Account) {
  WIRE(uint64_t, id);                // the account id
  WIRE(std::string, account_token);  // the account's secret login token
  WIRE(uint64_t, user_id);           // the user id of the account's player
};

// The player's status row.
RECORD(User) {
  WIRE(uint64_t, id);
  WIRE(std::string, user_name);         // player name
  WIRE(std::string, user_token);        // the player's public id text
  WIRE(std::string, one_word_message);  // greeting line of the profile
  WIRE(int32_t, lv);                    // café level
  WIRE(int32_t, exp);                   // café experience points (shown as 0 while the first tutorial runs)
  WIRE(std::string, cafe_name);
  WIRE(int32_t, add_cafe_space_count);  // floor expansions bought so far
  WIRE(int32_t, add_dish_stock_num);    // extra dish-stock slots bought so far
  WIRE(int32_t, friend_point);
  WIRE(int32_t, coin);
  WIRE(int32_t, ios_gem);                                      // gems bought in the Apple store
  WIRE(int32_t, android_gem);                                  // gems bought in the Google store
  WIRE(int32_t, free_gem);                                     // gems given for free
  WIRE(int32_t, puzzle_stamina);                               // puzzle stamina points
  WIRE(base::DateTime, puzzle_stamina_last_recover_datetime);  // when a stamina point last came back
  WIRE(bool, puzzle_flag);                                     // puzzle flag of the server's user row
  WIRE(uint64_t, stage_id);                                    // stage id of the server's user row
  WIRE(int32_t, max_high_score);                               // the best puzzle score of the player
  WIRE(uint64_t, max_high_score_stage_id);                     // the Stage of that best score
  WIRE(uint64_t, main_user_cafe_deck_id);                      // the UserCafeDeck working in the café now
  WIRE(uint64_t, puzzle_user_card_id);                         // the UserCard chosen to go into the puzzle
  WIRE(bool, first_tutorial_finished_flag);                    // true once the first tutorial is finished
  WIRE(base::DateTime, last_login_datetime);
  WIRE(int32_t, login_total_count);  // number of days logged in
};

// Which version of the terms of service the player has read.
RECORD(UserPolicy) {
  WIRE(uint64_t, id);
  WIRE(std::string, user_id);  // the player's user id, as text (the other user-id fields are u64)
  WIRE(int32_t, read_user_policy_version);  // version of the terms of service the player has accepted
};

// The code for moving the account to another phone.
RECORD(UserBackupCode) {
  WIRE(std::string, code);  // the account-transfer code issued by the server
};

// How many help actions the player has left today.
RECORD(UserAssist) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(int32_t, daily_assist_count);           // help actions left today (the help count the status shows)
  WIRE(base::DateTime, last_assist_datetime);  // time of the last help action
};

// What the player has already helped today.
RECORD(UserAssistableDetail) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(int32_t, assistable_type);                  // what was helped, SymbolDefine::Assistable
  WIRE(List<uint64_t>, daily_assistable_id_list);  // the ids helped today
  WIRE(base::DateTime, last_assist_datetime);      // time of the last help of this kind
};

// The player's scores on one puzzle stage.
RECORD(UserStage) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, stage_id);
  WIRE(int32_t, high_score);       // best score on the stage
  WIRE(int32_t, week_high_score);  // best score on the stage this week
};

RECORD(UserPuzzleDeck) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_card_id);
};

RECORD(UserPuzzleStatus) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, stage_id);
  WIRE(std::string, used_item_id);  // puzzle items used, as text
  WIRE(base::DateTime, start_date_time);
};

RECORD(AccountWhiteListDevice){};

}  // namespace wire
