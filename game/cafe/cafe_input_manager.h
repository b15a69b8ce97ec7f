#pragma once
// Lets any dialog hold the café's camera still.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// The café's camera asks it before each step. Outside the café there is none, and locking does nothing. One
// flag, no count: the last call wins.
class CafeInputManager : public Component {
 public:
  // A lock is repeated 0.1 seconds later, so that a dialog which closes in the same moment doesn't undo it.
  static void TryLockCamera();
  static void TryUnlockCamera();

  static bool IsCameraLocked();

  void OnStart() override;

 private:
  bool locked_ = false;
};

}  // namespace game
