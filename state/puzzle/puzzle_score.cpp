/*
 * Computes the points of a chain from its pieces, its length, the combo and the fever. The
 * overload that takes a Puzzle gathers these numbers from the board, and the other does the
 * arithmetic.
 */
#include "state/puzzle/puzzle_score.h"

#include <algorithm>
#include <array>

namespace state {
namespace {

// Each food up to the `up_to`-th adds `more` to the bonus of its chain.
constexpr struct {
  int up_to;
  int64_t more;
} kSteps[] = {{3, 0},     {4, 300},   {5, 400},   {6, 600},   {7, 800},   {8, 1000},   {11, 1500}, {15, 2000},
              {20, 2500}, {30, 3000}, {39, 3500}, {40, 4000}, {50, 5000}, {60, 6000},  {70, 7000}, {73, 8000},
              {77, 7000}, {78, 8000}, {80, 7000}, {89, 9000}, {90, 8000}, {135, 10000}};
constexpr int64_t kMost = 999999;  // for longer chains

// Holds running totals, built at compile time: 3 foods give 0, 4 give 300, 5 give 700 and 6 give
// 1300. Its size must stay one more than the last `up_to`.
constexpr auto kBonus = [] {
  std::array<int64_t, 136> bonus{};
  int length = 1;
  for (const auto& step : kSteps) {
    for (; length <= step.up_to; ++length) bonus[length] = bonus[length - 1] + step.more;
  }
  return bonus;
}();

}  // namespace

int64_t GetChainBonus(int chain) {
  return chain < static_cast<int>(kBonus.size()) ? kBonus[static_cast<size_t>(std::max(chain, 0))] : kMost;
}

int64_t GetScore(int64_t points, int pieces, int64_t plus_score, int foods, int combo, bool is_fever) {
  const int64_t total = points * (foods >= 3 ? foods - 2 : foods);
  // With a total of 1000, 4 pieces and combo 11 this is 250 * 20 / 100 = 50. Each division drops
  // its remainder, and from combo 2 on `pieces` must not be 0.
  const int64_t for_combo = combo < 2 ? 0 : total / pieces * (combo + 9) / 100;
  const int64_t score = total + plus_score + GetChainBonus(foods) + for_combo;
  return is_fever ? 2 * score : score;
}

int64_t GetScore(const Puzzle& puzzle, const Pieces& chain, int64_t plus_score) {
  int64_t points = 0;
  for (const Piece& food : chain)
    points += puzzle.base_score * (1 + food->plus) * (puzzle.IsSpecialtyId(food->rules.drop_id) ? 2 : 1);
  return GetScore(points, static_cast<int>(chain.size()), plus_score, CountItems(chain), puzzle.combo_counter,
                  puzzle.IsFever());
}

}  // namespace state
