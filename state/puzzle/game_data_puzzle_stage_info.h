#pragma once
// The stages of the puzzle, and how well the player has done on them.

#include <cstdint>
#include <map>
#include <memory>
#include <vector>

#include "state/puzzle/puzzle_stage_master_data.h"
#include "wire/list.h"

namespace wire {
struct User;
struct UserStage;
}  // namespace wire

namespace game {

class CharacterData;

class GameDataPuzzleStageInfo {
 public:
  // All stages, once the master data is there.
  const std::vector<PuzzleStageMasterData>& StageData() const { return stages_; }
  void SetStageDataListFromMaster();
  // Null for an unknown id.
  const PuzzleStageMasterData* GetStageData(uint64_t stageId) const;
  // The first `count` stages on which pieces of a food fall; stages of an event only while it runs.
  std::vector<const PuzzleStageMasterData*> GetUseFoodStage(uint64_t puzzleFoodId, size_t count) const;

  // Those that the map shows: open ones, and the next ones that the café will open. Not those of an event
  // that doesn't run.
  std::vector<const PuzzleStageMasterData*> StagesOnMap() const;

  // Best scores by stage; 0 for one that was never played.
  const std::map<uint64_t, int64_t>& HiScore() const { return scores_; }
  int64_t GetStageHiScore(uint64_t stageId) const;
  void SetStageHiScore(uint64_t stageId, int64_t hiScore) { scores_[stageId] = hiScore; }

  // The card that plays: the player's card id, and the card, null if the player has it no longer.
  uint64_t PuzzleCharacterId = 0;
  std::shared_ptr<CharacterData> IdActiveCharacterData() const;

  // --- replies ---
  void UpdateData(const wire::User& user);
  void UpdateUserStage(const wire::List<wire::UserStage>& stages);

 private:
  std::vector<PuzzleStageMasterData> stages_;
  std::map<uint64_t, int64_t> scores_;
};

}  // namespace game
