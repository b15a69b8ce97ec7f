#pragma once
// What the phone's back key does; on a computer it is Esc.

#include <functional>
#include <vector>

#include "game/uikit/ui_button_ex.h"

namespace game {

class UIDialog_YesNo;

// The back key closes an opened drop-down list, or presses the newest visible button that is linked to it.
// Without one it does what the screen has set, or asks whether to quit the game.
class AndroidInputManager : public Component {
 public:
  static AndroidInputManager& Inst();

  // Pressed when no linked button can be.
  void buttonReservedEntry(UIButtonEx* button) { ButtonReserved_ = button; }
  // Takes the place of the question whether to quit; null brings the question back.
  void actionEntry(std::function<void()> action) { Action_ = std::move(action); }
  // Forgets all of these. Each change of scenes does it.
  void ClearButtonList();

  // The question whether to quit is open.
  bool IsQuitDialog() const { return quit_question_ != nullptr; }

  void OnFrame(float delta) override;

 private:
  bool PressButton();
  void AskToQuit();

  Ref<UIButtonEx> ButtonReserved_;
  std::function<void()> Action_;
  Ref<UIDialog_YesNo> quit_question_;
};

}  // namespace game
