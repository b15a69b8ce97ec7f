#pragma once
// Puzzles.

#include "wire/record.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_cards.h"
#include "wire/structures/user_kitchen.h"

namespace wire {

REQUEST(RequestPuzzleStart, 1101, "api/puzzle/start") {
  WIRE(uint64_t, stage_id);
  WIRE(std::string, item_list);  // the puzzle items taken in (form below)
};
REPLY(ResponsePuzzleStart, 1101) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserItem>, user_item_list);
};

REQUEST(RequestPuzzleResult, 1102, "api/puzzle/result") {
  WIRE(uint64_t, stage_id);
  WIRE(int32_t, score);               // the final score
  WIRE(int32_t, main_food_id);        // the stage's main food
  WIRE(int32_t, main_food_num);       // how many main foods were collected
  WIRE(uint64_t, user_card_id);       // the staff card that played
  WIRE(std::string, item_list);       // the puzzle's item text (form below)
  WIRE(std::string, play_data_list);  // the foods collected (form below)
  WIRE(int32_t, bom_play_count);      // how many bombs went off
  WIRE(int32_t, skill_play_count);    // how many staff skills fired
};
REPLY(ResponsePuzzleResult, 1102) {
  WIRE(List<UserFood>, user_food_list);
  WIRE(int32_t, before_high_score);  // the stage's high score before this play
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<UserCard>, user_card_data);
};

REQUEST(RequestPuzzleContinuePuzzle, 1103, "api/puzzle/continue_puzzle"){};
REPLY(ResponsePuzzleContinuePuzzle, 1103) {
  WIRE(std::shared_ptr<User>, user_data);
};

REQUEST(RequestPuzzleSetPuzzleCard, 1104, "api/puzzle/set_puzzle_card") {
  WIRE(uint64_t, user_card_id);  // the staff card chosen for puzzles
};
REPLY(ResponsePuzzleSetPuzzleCard, 1104) {
  WIRE(std::shared_ptr<User>, user_data);
};

REQUEST(RequestPuzzleGet, 1105, "api/puzzle/get"){};
REPLY(ResponsePuzzleGet, 1105) {
  WIRE(List<UserStage>, user_stage_list);
};

REQUEST(RequestPuzzleRecoverPuzzleStamina, 1106, "api/puzzle/recover_puzzle_stamina"){};
REPLY(ResponsePuzzleRecoverPuzzleStamina, 1106) {
  WIRE(std::shared_ptr<User>, user_data);
};

// Never sent.
REQUEST(RequestPuzzleRetire, 1107, "api/puzzle/retire"){};
REPLY(ResponsePuzzleRetire, 1107) {
  WIRE(std::shared_ptr<User>, user_data);
};

}  // namespace wire
