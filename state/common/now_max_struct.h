#pragma once
// Progress towards a goal.

namespace state {

struct NowMaxStruct {
  int now = 0;
  int max = 0;

  bool IsMax() const { return now >= max; }
  int Diff() const { return max - now; }  // negative past the goal
  NowMaxStruct operator+(NowMaxStruct other) const { return {now + other.now, max + other.max}; }
  bool operator==(const NowMaxStruct&) const = default;
};

}  // namespace state
