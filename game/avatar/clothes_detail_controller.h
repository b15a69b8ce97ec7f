#pragma once
// What there is to know of a costume.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/figures/ui_avatar.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

// Shows it on the player's avatar, which turns round when it is tapped.
class ClothesDetailController : public UIDialogBase<UIDialogView> {
 public:
  static void Describe(Description& d);
  static void Create(const wire::AvatarCostume& costume);

  void OnClickClose() { Close({}); }

 private:
  void Show(const wire::AvatarCostume& costume);

  Ref<Object> PosAvatar_, ObjectOriginStar_, NoEffect_;
  Ref<Grid> GridStar_, EffectGrid_;
  Ref<Label> UILabelName_, UILabelDescription_;
  Template EffectLayout_;
};

}  // namespace game
