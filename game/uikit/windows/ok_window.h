#pragma once
// The message with one button.

#include <string_view>

#include "game/uikit/windows/window_with_box.h"

namespace game {

// "OK", which answers yes. The cross, if there is one, answers no.
class OkWindow : public WindowWithBox {
 public:
  static void Describe(Description& d);
  // Opens a system window, which a tutorial doesn't affect.
  static OkWindow& Open(std::string_view text);
  // Opens a window in a screen's own style, from its own layout. The café's camera doesn't move.
  static OkWindow& Create(std::string_view path, std::string_view text);

  // Adds a cross to close it without OK.
  OkWindow& OfferCross();
  void SetYesSprite(std::string_view sprite_name);
  // Shows the title and the button of an error message.
  OkWindow& SetError();

  void OnYes() { Answer(true); }
  void OnClose() override { Answer(false); }

 private:
  Ref<Object> ObjectButtonClose_;
};

}  // namespace game
