#pragma once
// The score on its scale.

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "engine/ui/tween.h"
#include "state/names.h"

namespace game {

class PuzzleModel;

// The score, and a dial that climbs with it from rank to rank. Each new rank is celebrated, one after the
// other.
class UIPuzzleViewGetFoodCounter : public Component {
 public:
  static void Describe(Description& d);

  void Init(const PuzzleModel& model) { model_ = &model; }
  // The score has changed.
  void SetScoreLabel();
  void SetRankView();
  const Object& ScoreBar() const { return *ObjScoreBar_; }

 private:
  Routine Climb();
  Routine ReachNext();
  void Celebrate();

  const PuzzleModel* model_ = nullptr;
  int rank_ = 1;  // as it is shown
  RoutineHandle climbing_;

  Ref<Label> LblScore_;
  Ref<Object> ObjScoreBar_;
  Ref<Sprite> SpRank_;
  std::vector<Ref<Object>> SpRankColor_;  // the marks of the ranks
  std::vector<Ref<Progress>> SpRankBar_;
  Ref<TweenTurn> SpRankArrow_;
};

}  // namespace game
