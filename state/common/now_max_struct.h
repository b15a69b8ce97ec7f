#pragma once
// Progress: so far, and the goal.

namespace game {

struct NowMaxStruct {
  int Now = 0;
  int Max = 0;

  bool IsMax() const { return Now >= Max; }
  int Diff() const { return Max - Now; }  // below zero past the goal
  NowMaxStruct operator+(NowMaxStruct other) const { return {Now + other.Now, Max + other.Max}; }
  bool operator==(const NowMaxStruct&) const = default;
};

}  // namespace game
