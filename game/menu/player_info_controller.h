#pragma once
// The player's own profile.

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "engine/ui/text_input.h"
#include "game/api/api_base.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// Shows who the player is and how far he has come. His name, that of the café and the greeting can be written
// anew; the server hears of it when the player leaves the window.
class PlayerInfoController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  // Asks the server for the scores first.
  static api::Outcome Create();

  // The player has finished a text. If it isn't allowed, the last good one comes back.
  void OnEntered(int which);
  void OnClickClose();
  // To the dressing room, and back to the scene afterwards.
  void OnClickAvatar();
  void OnClickOpenScenarioMain();

 private:
  struct Entry {
    bool (*is_valid)(std::string_view);
    std::string saved, now;
    // For the server: nothing if it stays the same.
    std::string Change() const { return now == saved ? "" : now; }
  };

  void Show();
  void ShowLevel();
  void ShowBestScore();
  Routine Save();
  Routine SaveAndClose();
  Routine ChangeClothes();

  Ref<Object> AvatarPoint_;
  Ref<Label> LabelId_, LabelPuzzleScore_, LabelPuzzleStage_, LabelLevel_, LabelExp_;
  Ref<Progress> ProgressExp_;
  std::vector<Ref<TextInput>> Inputs_;
  std::array<Entry, 3> entries_;  // by Inputs_
  RoutineHandle leaving_;
  std::shared_ptr<void> hears_;
};

}  // namespace game
