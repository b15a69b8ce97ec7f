/*
 * Holds the stages of the master data together with the player's best scores and the partner's
 * card id, and picks stages for a food or for the map. SetStageDataListFromMaster must run before
 * the searches can find anything; the scores and the card id come separately, from the user's
 * data.
 */
#include "state/puzzle/puzzle_stage_info.h"

#include <algorithm>
#include <limits>

#include "state/cafe/cafe_info.h"
#include "state/cards/cafe_card_info.h"
#include "state/cards/card_data.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_puzzle.h"
#include "wire/structures/user.h"

namespace state {

void PuzzleStageInfo::SetStageDataListFromMaster() {
  // Destroys the old stages, so pointers handed out earlier by the searches must not be used after
  // this.
  stages_.clear();
  for (const wire::Stage& row : master::Table<wire::Stage>()) stages_.emplace_back(row);
}

const PuzzleStageMasterData* PuzzleStageInfo::GetStageData(wire::Id<wire::Stage> stage) const {
  const auto found = std::ranges::find(stages_, stage, &PuzzleStageMasterData::stage_id);
  return found == stages_.end() ? nullptr : &*found;
}

std::vector<const PuzzleStageMasterData*> PuzzleStageInfo::GetStagesWithFood(wire::Id<wire::Vege> piece,
                                                                             size_t count) const {
  std::vector<const PuzzleStageMasterData*> found;
  for (const PuzzleStageMasterData& stage : stages_) {
    // Tested before anything is added, so a count of 0 gives an empty list.
    if (found.size() == count) break;
    const bool has_food = std::ranges::find(stage.food_id, piece) != stage.food_id.end();
    if (has_food && stage.IsViewOk()) found.push_back(&stage);
  }
  return found;
}

std::vector<const PuzzleStageMasterData*> PuzzleStageInfo::StagesOnMap() const {
  constexpr int kFirstGoal = 3;  // stages up to this café level are always shown
  const int level = GameDataInfo::Inst().user->user_status.cafe_level;
  // At level 5, with stages that open at 4, 7 and 9, the goal is 7 and the last one stays hidden.
  // If nothing lies above the player's level, the goal stays at the maximum and hides no stage.
  int goal = std::numeric_limits<int>::max();
  for (const PuzzleStageMasterData& stage : stages_) {
    if (stage.cafe_level >= kFirstGoal && stage.cafe_level > level) goal = std::min(goal, stage.cafe_level);
  }
  std::vector<const PuzzleStageMasterData*> shown;
  for (const PuzzleStageMasterData& stage : stages_) {
    if (stage.IsViewOk() && stage.cafe_level <= goal) shown.push_back(&stage);
  }
  return shown;
}

int64_t PuzzleStageInfo::GetStageHighScore(wire::Id<wire::Stage> stage) const {
  // A search, unlike the [] operator, adds no entry for a stage without a score.
  const auto found = scores_.find(stage);
  return found == scores_.end() ? 0 : found->second;
}

std::shared_ptr<CardData> PuzzleStageInfo::ActiveCard() const {
  return GameDataInfo::Inst().cafe_info->cards->GetCardByUserCardId(puzzle_character_id);
}

void PuzzleStageInfo::UpdateData(const wire::User& user) {
  puzzle_character_id = user._puzzle_user_card_id;
}

void PuzzleStageInfo::UpdateUserStage(const wire::List<wire::UserStage>& stages) {
  // Stages that the list doesn't name keep the score they had.
  for (const auto& stage : stages) SetStageHighScore(stage->_stage_id, stage->_high_score);
}

}  // namespace state
