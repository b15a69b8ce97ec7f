#pragma once
// The strip at the top of the main scenes.

#include <array>
#include <functional>

#include "engine/ui/touch_area.h"
#include "engine/ui/tween.h"
#include "game/menu/ui_main_menu_header_info.h"
#include "game/menu/ui_main_menu_model.h"

namespace game {

// Holds the café's level, coins and gems, and beside them either what the player has for his friends or the
// way back.
class UIMainMenuHeaderView : public Component {
 public:
  static void Describe(Description& d);

  // Sets it up for a scene; it stays out of sight until PlayInitialAnimation.
  void Init(UIMainMenuModel::Button view_mode);
  void PlayInitialAnimation() { TweenPosition_->Play(); }

  // The way back, or the friend points.
  void SetBackButton(bool on);
  // Neither, for a screen that needs their corners.
  void HideCorners();
  // What the way back does.
  void SetBackCallback(std::function<void()> did_back) { did_back_ = std::move(did_back); }

  void OnBack();
  // Offers the player to get his help points back: for an item that does it, or else for gems.
  void OnBuyHelpStamina() { OnBuyHelpStaminaStatic(); }
  static void OnBuyHelpStaminaStatic();

 private:
  enum CornerButton { Friend, Back };

  void SetStatusLabel();

  Ref<UIMainMenuHeaderInfo> UserInfo_;
  Ref<Tween> TweenPosition_;
  std::vector<Ref<Object>> Buttons_;  // by CornerButton
  std::vector<Ref<TouchArea>> TutorialDisableColliders_;
  Ref<Object> HelpButtonObject_;
  Ref<Label> FriendPointLabel_, FriendHelpCountLabel_;
  std::function<void()> did_back_;
  std::array<std::shared_ptr<void>, 2> hears_;
};

}  // namespace game
