#pragma once
// Two marks that say at which end of a list the player is.

#include <array>

#include "engine/ui/slider.h"
#include "game/uikit/motions/caction.h"

namespace game {

// While the list stands at its top, the lower mark bobs; at its bottom, the upper one.
class ScrollableSignController : public Component {
 public:
  static void Describe(Description& d);

  void Init(int item_count);
  // Fade both marks in or out.
  void Enable() { Fade(1); }
  void Disable() { Fade(0); }

  void OnFrame(float delta) override;

 private:
  struct Mark {
    Vec3 home;
    Actions::ActionPtr bob, fade;
  };
  void Show(Mark& mark, Object& object, bool on, float way, Ease ease);
  void Fade(float alpha);

  Ref<Progress> Scrollbar_;
  Ref<Object> Top_, Bottom_;
  Mark top_, bottom_;
  int item_count_ = 0;
};

}  // namespace game
