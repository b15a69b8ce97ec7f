#pragma once
// The strip at the top of the main scenes.

#include <array>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/ui/touch_area.h"
#include "engine/ui/tween.h"
#include "game/menu/header_status.h"
#include "game/menu/screens.h"

namespace game {

// The café's level, coins and gems, and beside them either the friend points or the back button.
class MainMenuHeader : public Component {
 public:
  // Prepares it for the scene that belongs to a button. It is invisible until PlayInitialAnimation.
  void Init(MenuButton current);
  void PlayInitialAnimation() { TweenPosition_->Play(); }

  // Shows the back button, or the friend points.
  void SetBackButton(bool on);
  // Hides both, for a screen that needs the corners.
  void HideCorners();
  // Sets what the back button does.
  void SetBackCallback(std::function<void()> did_back) { did_back_ = std::move(did_back); }

  HANDLER(OnBack) {
    if (did_back_) did_back_();
  }
  HANDLER(OnBuyHelpStamina) { OfferHelpPoints(); }

 private:
  enum CornerButton { Friend, Back };

  void ShowFriendPoints();

  FIELDS(Ref<HeaderStatus>, Status_);
  FIELDS(Ref<Tween>, TweenPosition_);
  FIELDS(std::vector<Ref<Object>>, Buttons_);                      // by CornerButton
  FIELDS(std::vector<Ref<TouchArea>>, TutorialDisableColliders_);  // disabled in the first tutorial
  FIELDS(Ref<Object>, HelpButtonObject_);
  FIELDS(Ref<Label>, FriendPointLabel_, FriendHelpCountLabel_);
  std::function<void()> did_back_;
  std::array<std::shared_ptr<void>, 2> hears_;
};

}  // namespace game
