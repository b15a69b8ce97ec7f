#pragma once
// How far it is to the café's next level.

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "game/names.h"

namespace game {

// A balloon, there as long as the player wants to know.
class UIMainMenuHeaderNextLevel : public Component {
 public:
  static void Describe(Description& d);

  // Shows the experience within the level and what the next one takes; 0 and 0 at the highest level.
  void Open(int now_exp, int max_exp);
  void Close();

 private:
  // Shows a share from 0 to 1.
  void Play(float seconds, std::function<void(float)> show);

  Ref<Progress> SliderLevelBar_;
  Ref<Label> LabelNext_;
};

}  // namespace game
