#pragma once
// What the phone's back key does; on a computer it is Esc.

#include <functional>
#include <vector>

#include "game/uikit/ui_button_ex.h"

namespace game {

class UIDialogYesNo;

// The back key closes an opened drop-down list, or presses the newest visible button that is linked to it;
// the sheet `anywhere` is one, so that it hurries on a fanfare as a tap does. Without one it does what the
// screen has set. Else it asks whether to quit the game, but never while something goes on that ends by
// itself.
class AndroidInputManager : public Component {
 public:
  static AndroidInputManager& Inst();

  // Pressed when no linked button can be.
  void SetReservedButton(UIButtonEx* button) { button_reserved_ = button; }
  // Takes the place of the question whether to quit; null brings the question back.
  void SetAction(std::function<void()> action) { action_ = std::move(action); }
  // Forgets all of these. Each change of scenes does it.
  void ClearButtonList();

  // The question whether to quit is open.
  bool IsQuitDialog() const { return quit_question_ != nullptr; }

  void OnFrame(float delta) override;

 private:
  bool PressButton();
  Routine AskToQuit();

  Ref<UIButtonEx> button_reserved_;
  std::function<void()> action_;
  Ref<UIDialogYesNo> quit_question_;
};

// Sets such an action for as long as it lives.
class BackKeyAction {
 public:
  explicit BackKeyAction(std::function<void()> action) : keys_(AndroidInputManager::Inst()) {
    keys_->SetAction(std::move(action));
  }
  ~BackKeyAction() {
    if (keys_) keys_->SetAction(nullptr);
  }
  BackKeyAction(const BackKeyAction&) = delete;
  BackKeyAction& operator=(const BackKeyAction&) = delete;

 private:
  const Ref<AndroidInputManager> keys_;
};

}  // namespace game
