#pragma once
// The stages of the puzzle, and how well the player has done on them.

#include <cstdint>
#include <map>
#include <memory>
#include <vector>

#include "state/puzzle/puzzle_stage.h"
#include "wire/list.h"

namespace wire {
struct User;
struct UserCard;
struct UserStage;
}  // namespace wire

namespace state {

class Card;

class PuzzleStages {
 public:
  // All stages, once the master data is loaded.
  const std::vector<PuzzleStage>& All() const { return stages_; }
  void Load();
  // Null for an unknown id.
  const PuzzleStage* Find(wire::Id<wire::Stage> stage) const;
  // The first `count` stages on which pieces of a food fall; stages of an event only while it runs.
  std::vector<const PuzzleStage*> GetStagesWithFood(wire::Id<wire::Vege> piece, size_t count) const;

  // The stages that the map shows: unlocked ones, and those that the next café level with new stages unlocks.
  // Stages of an event only while it runs.
  std::vector<const PuzzleStage*> StagesOnMap() const;

  // Best scores by stage; 0 for one that was never played.
  const std::map<wire::Id<wire::Stage>, int64_t>& HighScore() const { return scores_; }
  int64_t GetStageHighScore(wire::Id<wire::Stage> stage) const;
  void SetStageHighScore(wire::Id<wire::Stage> stage, int64_t high_score) { scores_[stage] = high_score; }

  // The partner's card: its id, and the card itself; null if the player no longer has it.
  wire::Id<wire::UserCard> puzzle_character_id;
  std::shared_ptr<Card> ActiveCard() const;

  // --- replies ---
  void Update(const wire::User& user);
  void UpdateUserStage(const wire::List<wire::UserStage>& stages);

 private:
  std::vector<PuzzleStage> stages_;
  std::map<wire::Id<wire::Stage>, int64_t> scores_;
};

}  // namespace state
