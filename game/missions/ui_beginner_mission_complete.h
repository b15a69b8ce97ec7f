#pragma once
// The party for a full notebook.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

class AnimationController;

// It plays until the player taps it; then the server hears that he has seen it.
class UIBeginnerMissionComplete : public Component {
 public:
  static void Describe(Description& d);

  // Queues the party among the café's events if the last note is done and the player hasn't seen it yet.
  static void QueueIfDone();

  void OnDisplayTouch();
  void OnDisplayEnd();

 private:
  Ref<AnimationController> AnimationController_;
};

}  // namespace game
