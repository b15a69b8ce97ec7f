/*
 * Works out which pieces a partner's skill acts on, in which order, and when its light reaches
 * them. GetPatternBuffer chooses them once through GetPattern, which gathers pieces around a
 * place, along lines or at random, filters them by target, removes repeats and applies the limit.
 * GetLineEffectTiming uses the same lines to turn positions into times. Skills that act on whole
 * kinds use FindTargetIndex and GetTargetAndCountApplyIndexList instead, which return indexes into
 * Puzzle::food_kinds. The puzzle is held by pointer and must outlive the object.
 */
#include "state/puzzle/skill_reach.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <numeric>
#include <utility>

#include "state/common/random.h"
#include "state/cooking/food.h"
#include "state/puzzle/puzzle_removal.h"

namespace state {

using namespace PuzzleRules;
using enum SkillPosition;

namespace {

// The board's edges, and the height of its middle.
constexpr float kLeft = -280, kRight = 280, kUp = 280, kDown = -300;
// Halfway between the upper and lower edge: (280 - 300) / 2.
constexpr float kMiddle = -10;
constexpr float kWidth = kRight - kLeft, kHeight = kUp - kDown;
// Two lines side by side: rows, and columns.
constexpr float kUpperRow = kUp / 2 - 10, kLowerRow = kDown / 2 + 10;
constexpr float kLeftColumn = kLeft / 2, kRightColumn = kRight / 2;

// A line looks for foods at this many points, with these steps between them.
constexpr int kProbes = 13;
// Twelve steps lie between 13 points: 12 * 46.5 = 558 of a width of 560, and 12 * 48.3 = 579.6 of
// a height of 580. The last point thus lands almost on the far edge. If the edges or the number of
// points change, the steps must change with them.
constexpr engine::Vec2 kRightward{46.5f, 0}, kLeftward{-46.5f, 0}, kUpward{0, 48.3f}, kDownward{0, -48.3f};

// One line, or several that are drawn together.
struct Line {
  // All starting points advance together, one step at a time.
  std::vector<engine::Vec2> from;
  engine::Vec2 step;
  engine::Vec2 sorted_along = {};  // zero: foods keep the order in which they are found
};

// Each Line becomes a group of its own in GetPattern. Two starting points within one Line make a
// single group, while two Lines make two. Patterns without lines give an empty list, which
// GetLineEffectTiming relies on to recognise them.
std::vector<Line> LinesOf(SkillPosition pattern) {
  static const Line right{{{kLeft, kMiddle}}, kRightward}, left{{{kRight, kMiddle}}, kLeftward};
  static const Line down{{{0, kUp}}, kDownward}, up{{{0, kDown}}, kUpward};
  static const Line falling{{{kLeft, kUp}}, kRightward + kDownward};
  static const Line falling_left{{{kRight, kUp}}, kLeftward + kDownward};
  static const std::vector<engine::Vec2> left_ends{{kLeft, kUpperRow}, {kLeft, kLowerRow}};
  static const std::vector<engine::Vec2> right_ends{{kRight, kUpperRow}, {kRight, kLowerRow}};
  static const std::vector<engine::Vec2> upper_ends{{kLeftColumn, kUp}, {kRightColumn, kUp}};
  static const std::vector<engine::Vec2> lower_ends{{kLeftColumn, kDown}, {kRightColumn, kDown}};
  switch (pattern) {
    case UpToDown:
      return {down};
    case DownToUp:
      return {up};
    case LeftToRight:
      return {right};
    case RightToLeft:
      return {left};
    case UpperLeftToLowerRight:
      return {falling};
    case UpperRightToLowerLeft:
      return {falling_left};
    case LowerLeftToUpperRight:
      return {{{{kLeft, kDown}}, kRightward + kUpward}};
    case LowerRightToUpperLeft:
      return {{{{kRight, kDown}}, kLeftward + kUpward}};
    case LeftToRightEqual:
      return {{left_ends, kRightward, kRightward}};
    case RightToLeftEqual:
      return {{right_ends, kLeftward, kLeftward}};
    case UpToDownEqual:
      return {{upper_ends, kDownward, kDownward}};
    case DownToUpEqual:
      return {{lower_ends, kUpward, kUpward}};
    case LeftToRightUpToDownCross:
      return {right, down};
    case UpperRightToLowerLeftUpperLeftToDownRightSlantingCross:
      return {falling_left, falling};
    case UpperRightToLeftLowerLeftToRightEqual:
      // Here the foods are sorted across the line's direction: those of the upper row from top to
      // bottom, those of the lower row from bottom to top.
      return {{{{kRight, kUpperRow}}, kLeftward, kDownward}, {{{kLeft, kLowerRow}}, kRightward, kUpward}};
    case UpperToLowerRightToLeftCross:
      return {down, left};
    case RightToLeftLowerToUpperCross:
    case CenterToOutSideCross:
      return {left, up};
    case UpperLeftToLowerRightUpperRightToLowerLeftSlantingCross:
      return {falling, falling_left};
    case RightToLeftUpperToLowerCross:
      return {left, down};
    default:
      return {};
  }
}

// Neighbouring points can find the same piece, so the result may contain repeats, which GetPattern
// removes later.
Pieces Along(const Puzzle& puzzle, const Line& line, float distance) {
  Pieces found;
  for (int i = 0; i < kProbes; ++i) {
    for (const engine::Vec2 from : line.from) {
      std::ranges::copy(GetPiecesNear(puzzle, from + line.step * static_cast<float>(i), distance),
                        std::back_inserter(found));
    }
  }
  // The key grows in the given direction. For leftward light, x = 280 gives a negative key and x =
  // -280 a positive one, so the right side comes first. This merges the finds of two parallel rows
  // or columns into one sequence.
  if (line.sorted_along != engine::Vec2{}) {
    std::ranges::stable_sort(found, {}, [&](const Piece& food) {
      return food->place.x * line.sorted_along.x + food->place.y * line.sorted_along.y;
    });
  }
  return found;
}

// The share of the way, 0 to 1, that a light in this direction has gone when it reaches a position.
float ShareOfWay(engine::Vec2 step, engine::Vec2 place) {
  // A slanting line is measured by x alone. At x = 140 the share is 420 / 560 = 0.75 for light
  // going right and 0.25 for light going left. Positions beyond the edges give values outside 0 to
  // 1.
  if (step.x != 0) {
    const float share = (place.x - kLeft) / kWidth;
    return step.x > 0 ? share : 1 - share;
  }
  const float share = (place.y - kDown) / kHeight;
  return step.y > 0 ? share : 1 - share;
}

// Adds the distances along both axes, so the arms of a cross grow at the same pace.
float FromMiddle(engine::Vec2 place) {
  return std::abs(place.x) + std::abs(place.y);
}

// The first occurrence stays, which keeps the order in which the light arrives.
void RemoveRepeats(Pieces& foods) {
  Pieces once;
  for (const Piece& food : foods) {
    if (std::ranges::find(once, food) == once.end()) once.push_back(food);
  }
  foods = std::move(once);
}

// The kinds that remain keep their order.
void DropAnyUntil(std::vector<int>& kinds, size_t count) {
  while (kinds.size() > count)
    kinds.erase(kinds.begin() + static_cast<ptrdiff_t>(TheRandom().Below(kinds.size())));
}

}  // namespace

SkillReach::SkillReach(const Puzzle& puzzle, int distance, SkillTarget target, int count,
                       SkillPosition pattern)
    : puzzle_(&puzzle), distance_(distance), target_(target), count_(count), pattern_(pattern) {}

// The choice is stored because a second one could differ: Random would draw again, and the board
// may have changed. The reference is valid as long as this object.
const std::vector<Pieces>& SkillReach::GetPatternBuffer() {
  if (!buffer_) buffer_ = GetPattern();
  return *buffer_;
}

// Two rows or columns within one Line count as a single line. CenterToOutSideCross has two Lines,
// but GetPattern merges them into one group.
bool SkillReach::IsDoubleLine() const {
  return pattern_ != CenterToOutSideCross && LinesOf(pattern_).size() == 2;
}

std::vector<Pieces> SkillReach::GetPattern() const {
  const auto reach = static_cast<float>(distance_);
  std::vector<Pieces> groups;
  if (pattern_ == Random) {
    Pieces all = GetListTarget(puzzle_->pieces);
    Pieces& drawn = groups.emplace_back();
    // For Random, `distance_` is the number of foods to draw. Each one drawn is taken out of
    // `all`, so none comes twice, and if there are too few, all of them are taken.
    while (!all.empty() && static_cast<int>(drawn.size()) < distance_) {
      const auto lot = all.begin() + static_cast<ptrdiff_t>(TheRandom().Below(all.size()));
      drawn.push_back(*lot);
      all.erase(lot);
    }
  } else if (pattern_ >= Center && pattern_ <= LowerRight) {
    // The test above needs the values from Center to LowerRight to stay consecutive in
    // SkillPosition.
    const engine::Vec2 place = pattern_ == Center ? engine::Vec2{0, kMiddle} : GetTargetPlace();
    groups.push_back(GetListTarget(GetPiecesNear(*puzzle_, place, reach)));
  } else {
    for (const Line& line : LinesOf(pattern_)) groups.push_back(Along(*puzzle_, line, reach));
    if (pattern_ == CenterToOutSideCross) {
      // Both arms light up at once, so they become one group, sorted from the middle outwards.
      // Distances are cut to whole units; pieces with equal ones keep the order in which the lines
      // found them.
      std::ranges::copy(groups[1], std::back_inserter(groups[0]));
      groups.pop_back();
      std::ranges::stable_sort(groups[0], {},
                               [](const Piece& food) { return static_cast<int>(FromMiddle(food->place)); });
    }
    // Each group is filtered by itself, so the food with the most or fewest pieces is determined
    // per line, not for the whole board.
    for (Pieces& group : groups) group = GetListTarget(group);
  }

  for (Pieces& group : groups) RemoveRepeats(group);
  if (groups.size() == 2) {
    // A piece where two lines cross belongs to the first, so that it isn't hit twice.
    std::erase_if(groups[1], [&](const Piece& food) { return std::ranges::count(groups[0], food) > 0; });
  }
  // If there are too many, leave out the last ones.
  if (count_ > 0) {
    // The groups share one limit: with a limit of 5, groups of 4 and 3 become 4 and 1.
    auto left = static_cast<size_t>(count_);
    for (Pieces& group : groups) {
      group.resize(std::min(group.size(), left));
      left -= group.size();
    }
  }
  return groups;
}

Pieces SkillReach::GetListTarget(const Pieces& list) const {
  std::optional<int> only;
  if (target_ == SkillTarget::NoMainFoodOnlyAndMany || target_ == SkillTarget::NoMainFoodOnlyAndFew) {
    // For the fewest, a kind with no pieces in the list can win, and then the result is empty.
    only = Extreme(list, target_ == SkillTarget::NoMainFoodOnlyAndMany);
    if (!only) return {};
  }
  Pieces targets;
  std::ranges::copy_if(list, std::back_inserter(targets), [&](const Piece& food) {
    // Pieces that aren't foods, and foods with a gimmick, are left out whatever the target.
    if (!food->IsFood() || food->gimmick) return false;
    if (only) return food->kind == *only;
    const bool is_main = food->rules.drop_id == puzzle_->main_food_id;
    return target_ == SkillTarget::MainFoodOnly     ? is_main
           : target_ == SkillTarget::NoMainFoodOnly ? !is_main
                                                    : true;
  });
  return targets;
}

// The result is (0, 0) for patterns that name no corner or edge, and also if the board holds no
// target.
engine::Vec2 SkillReach::GetTargetPlace() const {
  engine::Vec2 edge;
  switch (pattern_) {
    case UpperLeft:
      edge = {kLeft, kUp};
      break;
    case Up:
      edge = {0, kUp};
      break;
    case UpperRight:
      edge = {kRight, kUp};
      break;
    case Left:
      edge = {kLeft, kMiddle};
      break;
    case Right:
      edge = {kRight, kMiddle};
      break;
    case LowerLeft:
      edge = {kLeft, kDown};
      break;
    case Down:
      edge = {0, kDown};
      break;
    case LowerRight:
      edge = {kRight, kDown};
      break;
    default:
      return {};
  }
  // Only pieces that the skill may act on are compared, so its centre is one of its own targets.
  const Pieces foods = GetListTarget(puzzle_->pieces);
  const auto nearest =
      std::ranges::min_element(foods, {}, [&](const Piece& food) { return (food->place - edge).Length(); });
  return nearest == foods.end() ? engine::Vec2{} : (*nearest)->place;
}

// The times are in the order of `target`. With a start of 0.2, a chase of 1 and a total of 1, a
// share of 0.75 gives 0.95, while 0.9 would give 1.1 and is cut to 1.
std::vector<float> SkillReach::GetLineEffectTiming(const Pieces& target, size_t line_index, float total_time,
                                                   float start_time, float chase_time) const {
  const std::vector<Line> lines = LinesOf(pattern_);
  const engine::Vec2 middle = GetTargetPlace();
  std::vector<float> times;
  for (const Piece& food : target) {
    // Light without a line spreads from the skill's position, a little beyond its reach.
    constexpr float kBeyond = 80;
    // CenterToOutSideCross must be tested first, because it has lines too but its light runs
    // outwards. A piece at (280, 0) gets 280 / 1140, about 0.25.
    const float share = pattern_ == CenterToOutSideCross ? FromMiddle(food->place) / (kWidth + kHeight)
                        : line_index < lines.size()
                            ? ShareOfWay(lines[line_index].step, food->place)
                            : (food->place - middle).Length() / (static_cast<float>(distance_) + kBeyond);
    times.push_back(std::min(total_time, start_time + chase_time * share));
  }
  return times;
}

// --- kinds ---

std::vector<int> SkillReach::Count(const Pieces& list) const {
  // Has an entry for each kind, 0 if the list holds none of it. PuzzlePiece::kind is used as the
  // index, so for foods it must be below the number of kinds.
  std::vector<int> counts(puzzle_->food_kinds.size());
  for (const Piece& food : list) {
    if (food->IsFood()) ++counts[static_cast<size_t>(food->kind)];
  }
  return counts;
}

// If the main food isn't among the kinds, all of them are returned.
std::vector<int> SkillReach::OtherKinds() const {
  std::vector<int> kinds(puzzle_->food_kinds.size());
  std::iota(kinds.begin(), kinds.end(), 0);
  std::erase_if(kinds, [&](int kind) {
    return puzzle_->food_kinds[static_cast<size_t>(kind)]->puzzle_food_id == puzzle_->main_food_id;
  });
  return kinds;
}

std::optional<int> SkillReach::Extreme(const Pieces& list, bool most) const {
  const std::vector<int> kinds = OtherKinds(), counts = Count(list);
  // Negating the count makes the search for the smallest find the largest. On a tie the kind that
  // comes first in food_kinds wins.
  const auto found = std::ranges::min_element(kinds, {}, [&](int kind) {
    const int count = counts[static_cast<size_t>(kind)];
    return most ? -count : count;
  });
  return found == kinds.end() ? std::nullopt : std::optional(*found);
}

std::optional<int> SkillReach::FindTargetIndex(SkillTarget target) const {
  const std::vector<int> others = OtherKinds();
  const auto any_of = [](size_t count) { return TheRandom().Below(count); };
  switch (target) {
    case SkillTarget::MainFoodOnly:
      for (size_t i = 0; i < puzzle_->food_kinds.size(); ++i) {
        if (puzzle_->food_kinds[i]->puzzle_food_id == puzzle_->main_food_id) return static_cast<int>(i);
      }
      return std::nullopt;
    case SkillTarget::NoMainFoodOnly:
      // The check for an empty list comes before the draw, so a number is never drawn from
      // nothing.
      return others.empty() ? std::nullopt : std::optional(others[any_of(others.size())]);
    case SkillTarget::NoMainFoodOnlyAndMany:
    case SkillTarget::NoMainFoodOnlyAndFew:
      return Extreme(puzzle_->pieces, target == SkillTarget::NoMainFoodOnlyAndMany);
    default:
      return puzzle_->food_kinds.empty()
                 ? std::nullopt
                 : std::optional(static_cast<int>(any_of(puzzle_->food_kinds.size())));
  }
}

// For MainFoodOnly the limit plays no part. The other targets take at most `count_` kinds.
std::vector<int> SkillReach::GetTargetAndCountApplyIndexList() const {
  if (target_ == SkillTarget::MainFoodOnly) {
    const std::optional<int> main = FindTargetIndex(target_);
    return main ? std::vector{*main} : std::vector<int>{};
  }
  // Negative limits become 0, as they would turn into a huge number when converted. Unlike in
  // GetPattern, 0 means no kinds at all here, not that there is no limit.
  const auto most = static_cast<size_t>(std::max(count_, 0));
  std::vector<int> kinds = OtherKinds();
  const std::vector<int> counts = Count(puzzle_->pieces);
  const auto count_of = [&](int kind) { return counts[static_cast<size_t>(kind)]; };
  switch (target_) {
    case SkillTarget::NoMainFoodOnly:
      DropAnyUntil(kinds, most);
      break;
    case SkillTarget::NoMainFoodOnlyAndMany:
      // Kinds with equally many pieces stay in the order of food_kinds, so the cut that follows is
      // predictable.
      std::ranges::stable_sort(kinds, std::greater(), count_of);
      kinds.resize(std::min(kinds.size(), most));
      break;
    case SkillTarget::NoMainFoodOnlyAndFew:
      std::ranges::stable_sort(kinds, {}, count_of);
      kinds.resize(std::min(kinds.size(), most));
      break;
    default:
      // Starts again from the full list, since `kinds` lacks the main food up to here.
      kinds.resize(puzzle_->food_kinds.size());
      std::iota(kinds.begin(), kinds.end(), 0);
      DropAnyUntil(kinds, most);
  }
  return kinds;
}

}  // namespace state
