#pragma once
// Three tabs that turn like a carousel; the one in the middle is chosen.

#include <array>

#include "engine/draw/panel.h"
#include "engine/ui/touch_area.h"
#include "state/names.h"

namespace game {

class UITabSwitcher : public Component {
 public:
  enum ButtonPos { Left, Center, Right };

  static void Describe(Description& d);

  // The tabs stand in the order of the layout.
  void Init();
  void SetButtonEnable(bool is_enable);
  // Brings a tab to the middle at once, or in half a second in which none can be tapped.
  void SetInitButtonPos(size_t tab);
  void SetAnimationButton(size_t tab);

 private:
  // Turns the carousel so that what stood at `pos` stands in the middle.
  void Turn(ButtonPos pos);
  Routine Animate(ButtonPos from);

  std::vector<Ref<Object>> ObjectButton_;
  std::vector<Ref<TouchArea>> ButtonCollider_;
  Ref<Object> ObjectArrow_;
  Ref<Panel> ScrollPanel_;
  Vec3 DButtonMinScale_{0.6f, 0.6f, 0.6f};
  std::array<Ref<Object>, 3> slots_;
};

}  // namespace game
