#pragma once
// The base of the standard windows.

#include <functional>
#include <optional>
#include <string_view>

#include "engine/ui/layouts.h"
#include "game/uikit/counting_lock.h"
#include "game/uikit/windows/window_with_message.h"

namespace game {

// A message that the player answers. Its Yes button shows a picture or a text. The window then closes itself.
class WindowWithBox : public WindowWithMessage {
 public:
  static void Describe(Description& d);

  // The player's answer, once the window has closed.
  Outcome Answered();

  // Offers a "don't ask again" box.
  enum class Tick { Off, On };  // its state at first
  void OfferBox(Tick tick);
  // Whether the player doesn't want to be asked again.
  bool IsTicked() const { return ObjectCheckBox_->IsActiveItself(); }
  // The box was tapped.
  void OnCheck();

 protected:
  // Only the first answer counts.
  void Answer(bool yes);
  // Creates the layout and pops it in with the message, in front of everything.
  template <typename Window>
  static Window& OpenLayout(std::string_view path, std::string_view text) {
    Window& window = *InstantiateAs<Window>(path);
    window.Init(text);
    window.SetOverlay();
    return window;
  }
  // Makes it a system window: while it is open, a tutorial lets all touches through.
  void StandAboveTutorial() { above_tutorial_.emplace(); }
  // Shows a text instead of the picture; an empty text restores the picture.
  static void SetButtonText(Label& label, Sprite& picture, std::string_view text);

  Ref<Object> ObjectCheckBox_;      // the tick
  Ref<Object> ObjectCheckBoxBase_;  // the box with its words
  Ref<Label> LabelYes_;
  Ref<Sprite> SpriteYes_;

 private:
  struct AboveTutorial : Holder<AboveTutorial> {
    static void OnChange(bool exists);
  };

  Outcome CloseAndTell(bool yes);

  std::optional<AboveTutorial> above_tutorial_;
  std::function<void(bool)> tell_;
  bool is_answered_ = false;
};

}  // namespace game
