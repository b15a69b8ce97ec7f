/*
 * Declares the calls around a puzzle game: starting and continuing it, handing in its result,
 * choosing the card and recovering stamina. The changed player comes back as user_data in each
 * reply except ResponsePuzzleGet, which has just the list of stages. Requests without fields still
 * send the common ones.
 */
#pragma once
// Puzzles.

#include <cstdint>
#include <memory>
#include <string>

#include "wire/record.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_cards.h"
#include "wire/structures/user_kitchen.h"

namespace wire {

REQUEST(RequestPuzzleStart, 1101, "api/puzzle/start") {
  WIRE(Id<struct Stage>, stage_id);
  // A form is a flat row of keys and values, so a list has to travel as JSON text inside one
  // value. WriteForm escapes the brackets and commas.
  WIRE(std::string, item_list);  // JSON: [1,3], the items used in the game
};
REPLY(ResponsePuzzleStart, 1101) {
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(List<UserItem>, user_item_list);
};

REQUEST(RequestPuzzleResult, 1102, "api/puzzle/result") {
  WIRE(Id<struct Stage>, stage_id);
  WIRE(int32_t, score);
  // A plain number, unlike the typed ids around it, so the compiler doesn't notice if another kind
  // of id number is put here.
  WIRE(int32_t, main_food_id);
  WIRE(int32_t, main_food_num);
  WIRE(Id<struct UserCard>, user_card_id);
  WIRE(std::string, item_list);       // JSON: [1,3], the items used in the game
  WIRE(std::string, play_data_list);  // [["get_food":{"vege_id":1,"num":2},…]]
  WIRE(int32_t, bom_play_count);
  WIRE(int32_t, skill_play_count);
};
REPLY(ResponsePuzzleResult, 1102) {
  WIRE(List<UserFood>, user_food_list);
  // Comes apart from user_data, so a new score can be compared with the earlier best even after
  // the player's data has been replaced.
  WIRE(int32_t, before_high_score);
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<UserCard>, user_card_data);
};

REQUEST(RequestPuzzleContinuePuzzle, 1103, "api/puzzle/continue_puzzle"){};
REPLY(ResponsePuzzleContinuePuzzle, 1103) {
  WIRE(std::shared_ptr<User>, user_data);
};

REQUEST(RequestPuzzleSetPuzzleCard, 1104, "api/puzzle/set_puzzle_card") {
  WIRE(Id<struct UserCard>, user_card_id);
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
