#pragma once
// The question before a dish is delivered.

#include <functional>

#include "engine/draw/label.h"
#include "engine/routine/called.h"
#include "game/uikit/dialogs/ui_dialog_view_base.h"

namespace state {
class DishData;
}
namespace game {

class UISpriteAssetBundle;

// Shows the number needed, the stock, and the earnings. If there are too few dishes, offers to cook them.
class OrderDetailDeliveryView : public Component {
 public:
  enum class Choice { Deliver, Cook };

  // Returns the player's choice while the window is still open. If the player closes the window instead, the
  // routine that awaits this ends. Event points are shown for VIPs only.
  OutcomeOf<Choice> Ask(const state::DishData& dish, int count, bool is_vip);
  Routine Close();

  HANDLER(OnDelivery);
  HANDLER(OnCook) { Answer(Choice::Cook); }
  HANDLER(OnClose);
  // The dish's name is visible while the player presses its picture.
  HANDLER(OnPressDish) { DishName_->object().SetActive(true); }
  HANDLER(OnReleaseDish) { DishName_->object().SetActive(false); }

 private:
  void Answer(Choice choice);

  FIELDS(Ref<UISpriteAssetBundle>, SpriteDish_);
  FIELDS(Ref<UIDialogViewBase>, ViewBase_);
  FIELDS(Ref<Object>, ButtonCook_, ButtonDelivery_);
  FIELDS(Ref<Label>, DishName_, LabelNeed_, LabelHave_, LabelCoin_, LabelExp_, LabelEvent_);
  FIELDS(Ref<Label>, LabelDelivery_, LabelNotEnough_);
  std::function<void(Choice)> tell_;
};

}  // namespace game
