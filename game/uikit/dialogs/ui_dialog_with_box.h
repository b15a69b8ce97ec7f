#pragma once
// What the standard dialogs share.

#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

// A message that the player answers, with a Yes button that shows a picture or a text. It closes itself then.
class UIDialogWithBox : public UIDialog {
 public:
  static void Describe(Description& d);

  // What the player has answered, once the window has left the screen. One may await it.
  Outcome Answered();

  // Offers a box for not being asked again.
  enum class Tick { Off, On };  // as the player finds it
  void OfferBox(Tick tick);
  // The player doesn't want to be asked again.
  bool IsTicked() const { return ObjectCheckBox_->IsActiveItself(); }
  // The box was tapped.
  void OnCheck();

 protected:
  // The first answer counts.
  void Answer(bool yes);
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
  // A text takes the place of the picture; an empty one brings the picture back.
  static void SetButtonText(Label& label, Sprite& picture, std::string_view text);

  Ref<Object> ObjectCheckBox_;      // the tick
  Ref<Object> ObjectCheckBoxBase_;  // the box with its words
  Ref<Label> LabelYes_;
  Ref<Sprite> SpriteYes_;

 private:
  Outcome CloseAndTell(bool yes);

  std::shared_ptr<void> above_tutorial_;
  std::function<void(bool)> tell_;
  bool is_answered_ = false;
};

}  // namespace game
