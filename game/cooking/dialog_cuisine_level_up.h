#pragma once
// A dish has reached a new grade.

#include "engine/draw/sprite.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

class UISpriteAssetBundle;

// Shows what a dish brings from now on.
class DialogCuisineLevelUp : public UIDialog {
 public:
  static void Describe(Description& d);
  // `grade` is the new one, from 1 on; `didClose` runs when the player has seen it.
  static DialogCuisineLevelUp& Open(uint64_t cuisineId, int grade, std::function<void()> didClose);

  void OnCloseClick() { Close(std::exchange(did_close_, nullptr)); }

 private:
  void Show(uint64_t cuisineId, int grade);

  Ref<UISpriteAssetBundle> SpCuisine_, SpCoin_;
  Ref<Sprite> SpCrown_;
  Ref<Label> LblCuisineName_, LblGetCoin_, LblGetExp_;
  std::function<void()> did_close_;
};

}  // namespace game
