#pragma once
// A dish has reached a new grade.

#include "engine/draw/sprite.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

class UISpriteAssetBundle;

// Shows what a dish brings from now on.
class UIDialogDishLevelUp : public UIDialog {
 public:
  static void Describe(Description& d);
  // `grade` is the new one, from 1 on; `did_close` runs when the player has seen it.
  static UIDialogDishLevelUp& Open(uint64_t dish_id, int grade, std::function<void()> did_close);

  void OnCloseClick() { Close(std::exchange(did_close_, nullptr)); }

 private:
  void Show(uint64_t dish_id, int grade);

  Ref<UISpriteAssetBundle> SpriteDish_, SpriteCoin_;
  Ref<Sprite> SpriteCrown_;
  Ref<Label> LabelDishName_, LabelGetCoin_, LabelGetExp_;
  std::function<void()> did_close_;
};

}  // namespace game
