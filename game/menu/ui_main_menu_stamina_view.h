#pragma once
// The hearts that a puzzle costs.

#include <vector>

#include "engine/draw/label.h"
#include "game/uikit/ui_button_ex.h"

namespace game {

class UIMainMenuStaminaHeartItem;

// Shows the player's hearts, and how long it takes until all are back. Hearts that come back fade in by
// themselves; those that are used stay until UseHeart burns them.
class UIMainMenuStaminaView : public Component {
 public:
  void Init();
  // Shows what the player has now, without any motion.
  void Refresh();

  // Burns what the player has paid since the last time, extra hearts first. It takes two seconds, in which
  // the screen hears no touch; extra hearts take no time.
  Routine UseHeart();

  // The player has too few for what he wants to do: offers to refill them for gems.
  void TellOfLack();
  // The hearts, or the plus beside them, were tapped: offers the same if any is missing.
  HANDLER(OnClickHeart);

  void OnFrame(float delta) override;

 private:
  void ShowCounts();
  void ComeBack();
  Routine ExplainLack();
  Routine OfferRefill();

  FIELDS(Ref<UIButtonEx>, Button_);
  FIELDS(std::vector<Ref<UIMainMenuStaminaHeartItem>>, HeartObjects_);
  FIELDS(Ref<Object>, TimeLabelObject_);
  FIELDS(Ref<Label>, OverNumLabel_);
  int shown_ = 0;         // hearts, extra ones included
  int64_t seconds_ = -1;  // on the label
  RoutineHandle offer_;
  std::shared_ptr<void> hears_;
};

}  // namespace game
