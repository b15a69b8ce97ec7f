#pragma once
// The last look before something is shared.

#include "engine/draw/sprite.h"
#include "engine/ui/text_input.h"
#include "game/sharing/sns_controller.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

// The player may change the words, and sends them off. True once they are posted; after a failure the window
// stays for another try.
class UIShareConfirmController : public Question<bool> {
 public:
  static constexpr std::string_view kLayout = "sharing/TextShareConfirm";
  static void Describe(Description& d);
  void Show(SnsType type, std::string text);

  void OnSubmitClick();
  void OnBackClick();
  void OnChange();

  void OnDestroy() override;

 protected:
  std::shared_ptr<const Pixels> picture_;  // null without one

 private:
  Routine Submit();
  Routine TurnBack();

  Ref<TextInput> Input_;
  SnsType type_ = SnsType::Twitter;
  std::string text_;
  RoutineHandle work_;
};

// The same with a picture.
class UIPictureShareConfirmController : public UIShareConfirmController {
 public:
  static constexpr std::string_view kLayout = "sharing/PictureShareConfirm";
  static void Describe(Description& d);
  void Show(SnsType type, std::string text, Pixels picture);

 private:
  Ref<Texture> ScreenShotTexture_;
};

}  // namespace game
