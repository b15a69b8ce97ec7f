#pragma once
// The menu of the staff's button.

#include "game/frame/scene_argument_manager.h"
#include "game/menu/ui_sub_menu_base.h"

namespace game {

class UIMainMenuFooterView;

// The café's deck, the partner in the puzzle, all cards, and the player's own looks.
class UISubMenuClerkController : public UISubMenuBase {
 public:
  // The screens of the staff's scene, and None.
  enum class DisableButton { None = -1, CafeClerkSelect, PuzzleClerkSelect, ClerkList, AvatarModify };

  static void Describe(Description& d);
  // The footer knows which screen is open already.
  static void Open(UIMainMenuFooterView& footer, FooterLight light);

  void OnClickCafeDeck() { Show(DisableButton::CafeClerkSelect); }
  void OnClickPuzzle() { Show(DisableButton::PuzzleClerkSelect); }
  void OnClickListClerk() { Show(DisableButton::ClerkList); }
  void OnClickAvatar();

 private:
  void Show(DisableButton screen);

  std::vector<Ref<Button>> Buttons_;  // by DisableButton
  std::function<void(DisableButton)> did_click_button_;
};

// Tells the staff's scene which screen to begin with.
struct ClerkSelectArg : SceneArgumentManager::Arg {
  explicit ClerkSelectArg(UISubMenuClerkController::DisableButton view) : view(view) {}
  UISubMenuClerkController::DisableButton view;
};

}  // namespace game
