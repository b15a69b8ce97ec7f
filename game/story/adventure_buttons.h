#pragma once
// The small buttons of a story.

#include <vector>

#include "engine/object/object.h"
#include "game/names.h"

namespace game {

class AdventureView;

// Switches between reading by taps and going on by itself.
class AdventureButtons : public Component {
 public:
  static void Describe(Description& d);
  void Init(AdventureView& view);
  void OnClickAuto();

 private:
  void Show();

  Ref<Object> ButtonOn_, ButtonOff_;  // the one that switches it on; the other
  Ref<AdventureView> view_;
};

// Opens and closes the menu with the rest.
class AdventureOptionToggleButtonView : public Component {
 public:
  static void Describe(Description& d);
  void Activate(bool on);
  void OnClick() { Activate(!is_open_); }
  void OnStart() override { Activate(false); }

 private:
  std::vector<Ref<Object>> HideTargets_;
  bool is_open_ = false;
};

}  // namespace game
