#pragma once
// Which foods a skill acts on, and when its light reaches each.

#include <optional>

#include "state/puzzle/puzzle_model.h"
#include "state/puzzle/puzzle_skill_define.h"

namespace state {

// Made anew each time a skill is used. It reads the board and changes nothing; the model must outlive it.
class PuzzleSkillLineFilter {
 public:
  // `distance`: how far from its places a skill reaches, in units; for Random how many foods it draws.
  // `count`: the most foods that it may have; 0 for no limit.
  PuzzleSkillLineFilter(const PuzzleModel& model, int distance, PuzzleSkillDefine::SkillTarget target,
                        int count, PuzzleSkillDefine::SkillPosition pattern);

  // The foods, in the order in which the skill reaches them: one group, or two if it draws two lines one
  // after the other. Chosen when first asked for, so some may have left the board since.
  const std::vector<Pieces>& GetPatternBuffer();
  bool IsDoubleLine() const;

  // Of each food of a group, the second in which the light reaches it. It crosses the board from `start_time`
  // on in `chase_time` seconds, and is never later than `total_time`.
  std::vector<float> GetLineEffectTiming(const Pieces& target, size_t line_index, float total_time,
                                         float start_time, float chase_time) const;

  // --- for skills that act on kinds; all counted as PuzzlePiece::kind ---
  // One that `target` allows. None if the stage has no such food.
  std::optional<int> GetTargetIndex(PuzzleSkillDefine::SkillTarget target) const;
  // Those to which the board is reduced: at most `count`, or the main food alone.
  std::vector<int> GetTargetAndCountApplyIndexList() const;

 private:
  std::vector<Pieces> GetPattern() const;
  Pieces GetListTarget(const Pieces& list) const;
  // The food nearest to the corner or edge that a skill names; the middle for all others.
  engine::Vec2 GetTargetPlace() const;
  // Of each kind how many there are, and the one with most or fewest that isn't the main food.
  std::vector<int> Count(const Pieces& list) const;
  std::optional<int> Extreme(const Pieces& list, bool most) const;
  std::vector<int> OtherKinds() const;

  const PuzzleModel* model_;
  int distance_;
  PuzzleSkillDefine::SkillTarget target_;
  int count_;
  PuzzleSkillDefine::SkillPosition pattern_;
  std::optional<std::vector<Pieces>> buffer_;
};

}  // namespace state
