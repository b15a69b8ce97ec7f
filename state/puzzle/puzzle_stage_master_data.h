#pragma once
// A stage of the puzzle.

#include <cstdint>
#include <string>
#include <vector>

#include "base/ticks.h"

namespace wire {
struct Stage;
}

namespace game {

namespace PuzzleDefine {
enum class EPuzzleGameMode { Normal = 0, CountDown = 1 };
}

struct PuzzleStageMasterData {
  explicit PuzzleStageMasterData(const wire::Stage& stage);

  uint64_t StageId;
  std::string StageName;
  int ReviewsLevel;   // café level that opens it
  int UseHeartPoint;  // hearts that a game costs
  struct {
    int FieldNo, PosNo;
  } StagePos;                    // on the world map
  std::vector<int> GimmickId;    // 0 for none
  std::vector<uint64_t> FoodId;  // PuzzleFoodId of its pieces, 0 for none

  PuzzleDefine::EPuzzleGameMode GameMode;
  int TimeSecond;         // of a count-down
  int FoodBigChainCount;  // a chain as long as this makes a large piece
  float FeverTime;        // seconds,
  float FeverPlusTime;    // what a chain adds to them,
  int FeverCount;         // and the pieces that start it

  // Stages of an event can be played in its time only.
  bool EventFlag = false;
  base::DateTime StartTime;
  base::DateTime EndTime = base::DateTime::Max();
  bool IsViewOk() const;
};

}  // namespace game
