#pragma once
// What the standard dialogs share.

#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

// A message with a box for not being asked again and a Yes button that shows a picture or a text.
class UIDialogWithBox : public UIDialog {
 public:
  static void Describe(Description& d);

  // The box was tapped.
  void OnCheck();
  // The player doesn't want to be asked again.
  bool IsTicked() const { return ObjectCheckBox_->IsActiveItself(); }

 protected:
  // Makes the layout and pops it in with the message, in front of everything.
  template <typename Dialog>
  static Dialog& OpenLayout(std::string_view path, std::string_view text) {
    Dialog& dialog = *InstantiateAs<Dialog>(path);
    dialog.Init(text);
    dialog.SetOverlay();
    return dialog;
  }
  // Makes it a window of the system: as long as it stands, a tutorial lets all touches through.
  void StandAboveTutorial();
  // Offers the box or hides it, ticked in advance or not.
  void ShowCheckBox(bool on, bool check);
  // A text takes the place of the picture; an empty one brings the picture back.
  static void SetButtonText(Label& label, Sprite& picture, std::string_view text);

  Ref<Object> ObjectCheckBox_;      // the tick
  Ref<Object> ObjectCheckBoxBase_;  // the box with its words
  Ref<Label> LabelYes_;
  Ref<Sprite> SpriteYes_;

 private:
  std::shared_ptr<void> above_tutorial_;
};

}  // namespace game
