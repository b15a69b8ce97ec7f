#pragma once
// Whether the café's camera may move.

#include "engine/object/component.h"
#include "state/names.h"

namespace game {

// The café's camera asks it before each step. While a window is open the camera is locked by itself; the lock
// here is for whoever holds it still without one. Outside the café there is none, and locking does nothing.
// One flag, no count: the last call wins.
class CafeInputManager : public Component {
 public:
  // A lock is repeated 0.1 seconds later, so that somebody who unlocks in the same moment doesn't undo it.
  static void LockCamera();
  static void UnlockCamera();

  static bool IsCameraLocked();

  void OnStart() override;

 private:
  bool locked_ = false;
};

}  // namespace game
