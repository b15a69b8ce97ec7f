#pragma once
// The foods that a skill acts on, and when its light reaches each of them.

#include <optional>
#include <vector>

#include "state/puzzle/puzzle.h"
#include "state/puzzle/skill_aim.h"

namespace state {

// Create one for each use of a skill. It only reads the board. The puzzle must outlive it.
class SkillReach {
 public:
  // `distance`: how far the skill reaches from its position or line, in units; for Random the number of
  // foods. `count`: the highest number of foods; 0 for no limit.
  SkillReach(const Puzzle& puzzle, int distance, SkillTarget target, int count, SkillPosition pattern);

  // The foods, in the order in which the skill reaches them: one group, or two if it draws two lines one
  // after the other. The first call chooses them, so some may have left the board since.
  const std::vector<Pieces>& GetPatternBuffer();
  bool IsDoubleLine() const;

  // For each food of a group, the second in which the light reaches it. The light starts at `start_time` and
  // crosses the board in `chase_time` seconds. No time is later than `total_time`.
  std::vector<float> GetLineEffectTiming(const Pieces& target, size_t line_index, float total_time,
                                         float start_time, float chase_time) const;

  // --- for skills that act on kinds; a kind is a PuzzlePiece::kind ---
  // A kind that `target` allows; nullopt if the stage has no such food.
  std::optional<int> FindTargetIndex(SkillTarget target) const;
  // The kinds to which a skill reduces the board: at most `count`, or the main food alone.
  std::vector<int> GetTargetAndCountApplyIndexList() const;

 private:
  std::vector<Pieces> GetPattern() const;
  Pieces GetListTarget(const Pieces& list) const;
  // The position of the food nearest to the skill's corner or edge; the centre for all other patterns.
  engine::Vec2 GetTargetPlace() const;
  // How many foods of each kind there are; and the kind with the most or fewest, except the main food.
  std::vector<int> Count(const Pieces& list) const;
  std::optional<int> Extreme(const Pieces& list, bool most) const;
  std::vector<int> OtherKinds() const;

  const Puzzle* puzzle_;
  int distance_;
  SkillTarget target_;
  int count_;
  SkillPosition pattern_;
  std::optional<std::vector<Pieces>> buffer_;
};

}  // namespace state
