/*
 * Works out from the current combo how long it stays open and which combo earns the next bomb.
 */
#include "state/puzzle/puzzle_rules.h"

#include <algorithm>

namespace state::PuzzleRules {

float ComboTime(int combo) {
  return combo <= 50 ? 3 : combo <= 100 ? 2 : 1.3f;
}

int NextComboBomb(int combo) {
  constexpr int kFirst[] = {10, 20, 30, 40, 50, 59, 68, 77, 86, 95, 100};
  constexpr int kStep = 8;
  if (combo < 100) return *std::ranges::upper_bound(kFirst, combo);
  // After 196 the next step would be 204, but 200 comes first; from 200 it goes on to 204.
  const int next = combo + kStep - (combo - 100) % kStep;
  // Every full hundred earns a bomb.
  const int hundred = next - next % 100;
  return combo < hundred ? hundred : next;
}

}  // namespace state::PuzzleRules
