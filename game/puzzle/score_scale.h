#pragma once
// The score and its rank.

#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "engine/ui/tween.h"
#include "game/names.h"

namespace state {
class Puzzle;
}
namespace game {

// The score, and a dial that follows it from rank to rank. New ranks are celebrated one after the other.
class ScoreScale : public Component {
 public:
  void Init(const state::Puzzle& puzzle) { puzzle_ = &puzzle; }
  // Call these after the score has changed.
  void SetScoreLabel();
  void SetRankView();
  const Object& ScoreBar() const { return *ObjectScoreBar_; }

 private:
  Routine Climb();
  Routine ReachNext();
  void Celebrate();

  const state::Puzzle* puzzle_ = nullptr;
  int rank_ = 1;  // the one on show
  RoutineHandle climbing_;

  FIELDS(Ref<Label>, LabelScore_);
  FIELDS(Ref<Object>, ObjectScoreBar_);
  FIELDS(Ref<Sprite>, SpriteRank_);
  FIELDS(std::vector<Ref<Object>>, SpriteRankColour_);  // the marks of the ranks
  FIELDS(std::vector<Ref<Progress>>, SpriteRankBar_);
  FIELDS(Ref<TweenTurn>, SpriteRankArrow_);
};

}  // namespace game
