#pragma once
// The directions and actions of characters.

#include "game/names.h"

namespace game::CharacterActions {

// The direction in which a character looks, on the screen: Down is the lower left, Up the upper right, Left
// the upper left, Right the lower right.
enum class CharacterAngle { Down, Up, Left, Right };

enum class ActionName {
  None,
  Emotion,
  Bow,
  Difficulty,  // worries
  Eat,
  Happy,
  Peppy,  // sets out for something
  Stand,
  Walk,
  Sit,
  Waiting,  // looks about for something
  Joy,
  CloseEye,
  OpenEye
};

}  // namespace game::CharacterActions
