#pragma once
// The café has reached a new level.

#include <functional>
#include <vector>

#include "engine/draw/label.h"
#include "engine/draw/particles.h"
#include "engine/ui/animator.h"
#include "game/menu/ui_level_up_dialog.h"

namespace game {

struct UILevelUpModel;

// A fanfare, then what is possible from now on, then the new dishes, the level's story, and who comes more
// often.
class UILevelUpController : public Component {
 public:
  static void Describe(Description& d);
  // `did_end` runs when the player has seen everything.
  static UILevelUpController& Create(int level, std::function<void()> did_end);

  // A touch ends the fanfare, and so does the back key.
  void OnTouchPanel();

 private:
  Routine Show(int level, std::function<void()> did_end);
  Routine OfferStory(uint64_t id);
  // The first time that somebody comes for takeouts, the help explains them once all is seen.
  Routine AnnounceCustomers(int takeouts, int orders);
  void FillLog(const UILevelUpModel& news);
  void FillNewMenu(const UILevelUpModel& news);

  Ref<Animator> Animator_;
  std::vector<Ref<Particles>> Particles_;
  Ref<Label> LabelLevel_;
  Ref<UILevelUpDialog> LogView_, NewMenuView_;
};

}  // namespace game
