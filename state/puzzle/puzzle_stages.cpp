/*
 * Manages the list of stages, the best scores and the partner's card id. Load fills the list that
 * the searches walk through in table order; Update and UpdateUserStage take over the player's side
 * from replies. The searches return pointers into the list, not copies.
 */
#include "state/puzzle/puzzle_stages.h"

#include <algorithm>
#include <limits>

#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/tables/master.h"
#include "wire/structures/master_puzzle.h"
#include "wire/structures/user.h"

namespace state {

void PuzzleStages::Load() {
  // Pointers from Find, GetStagesWithFood and StagesOnMap become invalid here, so callers must
  // fetch them again after a load.
  stages_.clear();
  for (const wire::Stage& row : master::Table<wire::Stage>()) stages_.emplace_back(row);
}

const PuzzleStage* PuzzleStages::Find(wire::Id<wire::Stage> stage) const {
  const auto found = std::ranges::find(stages_, stage, &PuzzleStage::stage_id);
  return found == stages_.end() ? nullptr : &*found;
}

std::vector<const PuzzleStage*> PuzzleStages::GetStagesWithFood(wire::Id<wire::Vege> piece,
                                                                size_t count) const {
  std::vector<const PuzzleStage*> found;
  for (const PuzzleStage& stage : stages_) {
    // Stops as soon as enough are found, so stages early in the table are preferred.
    if (found.size() == count) break;
    const bool has_food = std::ranges::find(stage.food_id, piece) != stage.food_id.end();
    if (has_food && stage.IsViewOk()) found.push_back(&stage);
  }
  return found;
}

std::vector<const PuzzleStage*> PuzzleStages::StagesOnMap() const {
  constexpr int kFirstGoal = 3;  // stages up to this café level are always shown
  const int level = ThePlayer().user->status.cafe_level;
  // The goal is the lowest level above the player's at which a stage opens, but at least 3. A
  // player at level 1 sees stages up to 3 even if one opens at 2. Events that aren't running count
  // for the goal too, although their stages are left out below.
  int goal = std::numeric_limits<int>::max();
  for (const PuzzleStage& stage : stages_) {
    if (stage.cafe_level >= kFirstGoal && stage.cafe_level > level) goal = std::min(goal, stage.cafe_level);
  }
  std::vector<const PuzzleStage*> shown;
  for (const PuzzleStage& stage : stages_) {
    if (stage.IsViewOk() && stage.cafe_level <= goal) shown.push_back(&stage);
  }
  return shown;
}

int64_t PuzzleStages::GetStageHighScore(wire::Id<wire::Stage> stage) const {
  const auto found = scores_.find(stage);
  return found == scores_.end() ? 0 : found->second;
}

// Looked up at each call, so a new id takes effect at once.
std::shared_ptr<Card> PuzzleStages::ActiveCard() const {
  return ThePlayer().cafe->cards->FindCardByUserCardId(puzzle_character_id);
}

void PuzzleStages::Update(const wire::User& user) {
  puzzle_character_id = user._puzzle_user_card_id;
}

void PuzzleStages::UpdateUserStage(const wire::List<wire::UserStage>& stages) {
  // Replaces the stored score even if the new one is lower; stages missing from the reply keep
  // theirs.
  for (const auto& stage : stages) SetStageHighScore(stage->_stage_id, stage->_high_score);
}

}  // namespace state
