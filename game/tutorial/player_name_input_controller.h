#pragma once
// The window in which a new player says how he is called.

#include <optional>
#include <string>

#include "engine/draw/label.h"
#include "engine/ui/text_input.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// Shows one of three: the field, what was wrong with a name, or the question whether it is right. Gives the
// text back, or nothing if the player has said No to it.
//   const auto name = co_await Ask<PlayerNameInputController>(OpenMode::Input, "");
class PlayerNameInputController : public Question<std::optional<std::string>> {
 public:
  enum class OpenMode { Input, Error, Confirm };

  static constexpr std::string_view kLayout = "tutorial/PlayerNameInput";
  static void Describe(Description& d);
  void Show(OpenMode mode, std::string text);

  void OnNameInput() { Answer(Input_->value()); }
  void OnErrorOk() { Answer(text_); }
  void OnConfirmOk() { Answer(text_); }
  void OnConfirmNg() { Answer(std::nullopt); }

 private:
  Ref<Object> ObjectInput_, ObjectError_, ObjectConfirm_;
  Ref<TextInput> Input_;
  Ref<Label> ErrorText_, ConfirmName_;
  std::string text_;
};

}  // namespace game
