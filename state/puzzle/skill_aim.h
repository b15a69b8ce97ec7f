#pragma once
// The targets of partners' skills, as numbered in the master data.

namespace state {

// Which foods, PuzzleSkillPattern::_target_type.
enum class SkillTarget {
  None = 0,
  MainFoodOnly = 1,
  NoMainFoodOnly = 2,
  NoMainFoodOnlyAndMany = 3,  // the other food with the most pieces
  NoMainFoodOnlyAndFew = 4,   // and with the fewest, even none
  All = 5
};

// Where on the board, PuzzleSkillPattern::_effect_pattern.
enum class SkillPosition {
  None = 0,
  // one place
  Center = 1,
  UpperLeft = 2,
  Up = 3,
  UpperRight = 4,
  Left = 5,
  Right = 6,
  LowerLeft = 7,
  Down = 8,
  LowerRight = 9,
  // one line, from edge to edge
  UpToDown = 10,
  DownToUp = 11,
  LeftToRight = 12,
  RightToLeft = 13,
  UpperLeftToLowerRight = 14,
  UpperRightToLowerLeft = 15,
  LowerLeftToUpperRight = 16,
  LowerRightToUpperLeft = 17,
  // two lines side by side, at the same time
  LeftToRightEqual = 18,
  RightToLeftEqual = 19,
  UpToDownEqual = 20,
  DownToUpEqual = 21,
  // two lines, one after the other; CenterToOutSideCross both at once
  LeftToRightUpToDownCross = 22,
  UpperRightToLowerLeftUpperLeftToDownRightSlantingCross = 23,
  Random = 24,
  UpperRightToLeftLowerLeftToRightEqual = 25,
  UpperToLowerRightToLeftCross = 26,
  RightToLeftLowerToUpperCross = 27,
  UpperLeftToLowerRightUpperRightToLowerLeftSlantingCross = 28,
  CenterToOutSideCross = 29,
  RightToLeftUpperToLowerCross = 30
};

}  // namespace state
