#pragma once
// The list of running bonuses.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/cafe/running_bonuses.h"

namespace game {

// One bonus: what it does and how long it lasts. It shrinks away when that is over.
class BuffListElementController : public Component {
 public:
  static void Describe(Description& d);

  void Init(const state::RunningBonus& bonus);

 private:
  Routine CountDown(state::RunningBonus bonus);

  Ref<UISpriteAssetBundle> Icon_;
  Ref<Label> LabelName_, LabelDetail_, LabelDuration_;
};

// Shows what runs when it opens.
class BuffListController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static void Create();

  void OnClickClose() { Close(); }

 private:
  Ref<Grid> Grid_;
};

}  // namespace game
