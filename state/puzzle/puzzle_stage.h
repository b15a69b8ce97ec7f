#pragma once
// A stage of the puzzle.

#include <string>
#include <vector>

#include "base/ticks.h"
#include "wire/id.h"

namespace wire {
struct Stage;
struct Vege;
}  // namespace wire

namespace state {

namespace PuzzleRules {
enum class PuzzleGameMode { Normal = 0, CountDown = 1 };
}

struct PuzzleStage {
  explicit PuzzleStage(const wire::Stage& stage);

  wire::Id<wire::Stage> stage_id;
  std::string stage_name;
  int cafe_level;       // the café level that unlocks it
  int use_heart_point;  // hearts that a game costs
  struct {
    int field_no, pos_no;
  } stage_pos;                                // on the world map
  std::vector<int> gimmick_id;                // 0 for none
  std::vector<wire::Id<wire::Vege>> food_id;  // its pieces, 0 for none

  PuzzleRules::PuzzleGameMode game_mode;
  int time_second;           // in a count-down the number of chains
  int food_big_chain_count;  // a chain as long as this makes a large piece
  float fever_time;          // of a fever, in seconds
  float fever_plus_time;     // seconds that a fever adds to the clock
  int fever_count;           // pieces that start a fever

  // A stage of an event can be played only while the event runs.
  bool event_flag = false;
  base::DateTime start_time;
  base::DateTime end_time = base::DateTime::Max();
  bool IsViewOk() const;
};

}  // namespace state
