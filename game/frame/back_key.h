#pragma once
// The phone's back key; on a computer it is Esc.

#include <functional>
#include <utility>

#include "game/uikit/game_button.h"

namespace game {

class YesNoWindow;

// The back key closes an open drop-down list, or presses the newest visible button with `back="yes"` in its
// layout. (The sheet `anywhere` is such a button, so the key skips an effect as a tap does.) Without such a
// button, it runs the action that the screen has set. Otherwise it asks whether to quit the game, but never
// during something that ends by itself.
class BackKey : public Component {
 public:
  // Sets the button that is pressed if there is none with `back="yes"`.
  void SetReservedButton(GameButton* button) { button_reserved_ = button; }
  // Replaces the question whether to quit; null restores it.
  void SetAction(std::function<void()> action) { action_ = std::move(action); }
  // Forgets all buttons and the action. Called at each change of scenes.
  void ClearButtonList();

  // The question whether to quit is open.
  bool IsAskingToQuit() const { return quit_question_ != nullptr; }

  void OnFrame(float delta) override;

 private:
  bool PressButton();
  Routine AskToQuit();

  Ref<GameButton> button_reserved_;
  std::function<void()> action_;
  Ref<YesNoWindow> quit_question_;
};

BackKey& TheBackKey();

// While it exists, the back key runs this action instead of asking whether to quit.
class BackKeyAction {
 public:
  explicit BackKeyAction(std::function<void()> action) : keys_(TheBackKey()) {
    keys_->SetAction(std::move(action));
  }
  ~BackKeyAction() {
    if (keys_) keys_->SetAction(nullptr);
  }
  BackKeyAction(const BackKeyAction&) = delete;
  BackKeyAction& operator=(const BackKeyAction&) = delete;

 private:
  const Ref<BackKey> keys_;
};

}  // namespace game
