#pragma once
// A stage of the puzzle.

#include <cstdint>
#include <string>
#include <vector>

#include "base/ticks.h"
#include "wire/id.h"

namespace wire {
struct Stage;
struct Vege;
}  // namespace wire

namespace state {

namespace PuzzleDefine {
enum class PuzzleGameMode { Normal = 0, CountDown = 1 };
}

struct PuzzleStageMasterData {
  explicit PuzzleStageMasterData(const wire::Stage& stage);

  wire::Id<wire::Stage> stage_id;
  std::string stage_name;
  int cafe_level;       // café level that opens it
  int use_heart_point;  // hearts that a game costs
  struct {
    int field_no, pos_no;
  } stage_pos;                                // on the world map
  std::vector<int> gimmick_id;                // 0 for none
  std::vector<wire::Id<wire::Vege>> food_id;  // its pieces, 0 for none

  PuzzleDefine::PuzzleGameMode game_mode;
  int time_second;           // of a count-down
  int food_big_chain_count;  // a chain as long as this makes a large piece
  float fever_time;          // seconds,
  float fever_plus_time;     // what a chain adds to them,
  int fever_count;           // and the pieces that start it

  // Stages of an event can be played in its time only.
  bool event_flag = false;
  base::DateTime start_time;
  base::DateTime end_time = base::DateTime::Max();
  bool IsViewOk() const;
};

}  // namespace state
