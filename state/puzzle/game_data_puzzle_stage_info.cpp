/*
 * Holds the puzzle stages as a list built from the master table, and beside it the best scores by
 * stage and the id of the playing card, both updated from replies. The lookups scan the list and
 * return pointers into it, so calling SetStageDataListFromMaster again invalidates those handed
 * out before. Until it has run, they find nothing.
 */
#include "state/puzzle/game_data_puzzle_stage_info.h"

#include <algorithm>
#include <limits>

#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/character_data.h"
#include "state/cards/game_data_cafe_character_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_puzzle.h"
#include "wire/structures/user.h"

namespace game {

void GameDataPuzzleStageInfo::SetStageDataListFromMaster() {
  stages_.clear();
  for (const wire::Stage& row : master::Table<wire::Stage>()) stages_.emplace_back(row);
}

const PuzzleStageMasterData* GameDataPuzzleStageInfo::GetStageData(uint64_t stageId) const {
  const auto found = std::ranges::find(stages_, stageId, &PuzzleStageMasterData::StageId);
  return found == stages_.end() ? nullptr : &*found;
}

// The size is tested before each stage, so a count of 0 gives an empty list.
std::vector<const PuzzleStageMasterData*> GameDataPuzzleStageInfo::GetUseFoodStage(uint64_t puzzleFoodId,
                                                                                   size_t count) const {
  std::vector<const PuzzleStageMasterData*> found;
  for (const PuzzleStageMasterData& stage : stages_) {
    if (found.size() == count) break;
    const bool has_food = std::ranges::find(stage.FoodId, puzzleFoodId) != stage.FoodId.end();
    if (has_food && stage.IsViewOk()) found.push_back(&stage);
  }
  return found;
}

// The first pass finds the lowest level above the player's, the second shows everything up to it.
// At level 4, with stages at 3, 5, 5 and 8, the goal is 5, and only the last stage stays hidden.
// With no higher stage the goal keeps its maximum and hides nothing.
std::vector<const PuzzleStageMasterData*> GameDataPuzzleStageInfo::StagesOnMap() const {
  constexpr int kFirstGoal = 3;  // all up to here are shown from the beginning
  const int level = GameDataInfo::Inst().User->UserStatus.ReviewsLevel;
  int goal = std::numeric_limits<int>::max();
  for (const PuzzleStageMasterData& stage : stages_) {
    if (stage.ReviewsLevel >= kFirstGoal && stage.ReviewsLevel > level)
      goal = std::min(goal, stage.ReviewsLevel);
  }
  std::vector<const PuzzleStageMasterData*> shown;
  for (const PuzzleStageMasterData& stage : stages_) {
    if (stage.IsViewOk() && stage.ReviewsLevel <= goal) shown.push_back(&stage);
  }
  return shown;
}

int64_t GameDataPuzzleStageInfo::GetStageHiScore(uint64_t stageId) const {
  const auto found = scores_.find(stageId);
  return found == scores_.end() ? 0 : found->second;
}

std::shared_ptr<CharacterData> GameDataPuzzleStageInfo::IdActiveCharacterData() const {
  return GameDataInfo::Inst().CafeInfo->CharaData->GetCharacterDataByServerId(PuzzleCharacterId);
}

void GameDataPuzzleStageInfo::UpdateData(const wire::User& user) {
  PuzzleCharacterId = user._puzzle_user_card_id;
}

// Overwrites the scores of the stages in the reply; others keep theirs.
void GameDataPuzzleStageInfo::UpdateUserStage(const wire::List<wire::UserStage>& stages) {
  for (const auto& stage : stages) SetStageHiScore(stage->_stage_id, stage->_high_score);
}

}  // namespace game
