#pragma once
// The question before a dish is delivered.

#include <functional>

#include "engine/draw/label.h"
#include "engine/routine/called.h"
#include "game/uikit/windows/window_panel.h"

namespace state {
class Dish;
}
namespace game {

class BundleSprite;

// Shows the number needed, the stock, and the earnings. If there are too few dishes, offers to cook them.
class DeliveryWindow : public Component {
 public:
  enum class Choice { Deliver, Cook };

  // Returns the player's choice while the window is still open. If the player closes the window instead, the
  // routine that awaits this ends. Event points are shown for VIPs only.
  OutcomeOf<Choice> Ask(const state::Dish& dish, int count, bool is_vip);
  Routine Close();

  HANDLER(OnDeliver);
  HANDLER(OnCook) { Answer(Choice::Cook); }
  HANDLER(OnClose);
  // The dish's name is visible while the player presses its picture.
  HANDLER(OnPressDish) { DishName_->object().SetActive(true); }
  HANDLER(OnReleaseDish) { DishName_->object().SetActive(false); }

 private:
  void Answer(Choice choice);

  FIELDS(Ref<BundleSprite>, SpriteDish_);
  FIELDS(Ref<WindowPanel>, Panel_);
  FIELDS(Ref<Object>, ButtonCook_, ButtonDelivery_);
  FIELDS(Ref<Label>, DishName_, LabelNeed_, LabelHave_, LabelCoin_, LabelExp_, LabelEvent_);
  FIELDS(Ref<Label>, LabelDelivery_, LabelNotEnough_);
  std::function<void(Choice)> tell_;
};

}  // namespace game
