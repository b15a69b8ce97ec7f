#pragma once
// Windows that show one message.

#include <string>
#include <string_view>

#include "engine/draw/label.h"
#include "game/uikit/windows/window_base.h"

namespace game {

class MessagePanel : public WindowPanel {
 public:
  static void Describe(Description& d);

  // Shows the message in the window's own colour. An empty one keeps the layout's text.
  void Init(std::string_view text);

 private:
  Ref<Label> LabelText_;
  std::string DefaultColourCode_ = "000000";
};

// Base of the standard windows.
class WindowWithMessage : public WindowBase<MessagePanel> {
 public:
  // Pops the window in with this message.
  virtual void Init(std::string_view text);

 protected:
  using WindowBase::Init;
};

}  // namespace game
