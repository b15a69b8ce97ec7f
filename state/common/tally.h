#pragma once
// Progress towards a goal.

namespace state {

struct Tally {
  int now = 0;
  int max = 0;

  bool IsMax() const { return now >= max; }
  int Diff() const { return max - now; }  // negative past the goal
  Tally operator+(Tally other) const { return {now + other.now, max + other.max}; }
  bool operator==(const Tally&) const = default;
};

}  // namespace state
