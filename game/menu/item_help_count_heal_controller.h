#pragma once
// The question whether to get help points back for an item.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/player/inventory_info.h"

namespace game {

class ItemHelpCountHealView : public UIDialogViewBase {
 public:
  static void Describe(Description& d);

  void Init(const state::ItemStruct<wire::ItemCafe>& item);

 private:
  Ref<Label> LabelDescription_, LabelCount_, LabelTime_;
  Ref<UISpriteAssetBundle> SpriteItem_;
};

class ItemHelpCountHealController : public UIDialogBase<ItemHelpCountHealView> {
 public:
  static void Describe(Description& d);
  // `did_answer` runs once the window has gone.
  static void Create(const state::ItemStruct<wire::ItemCafe>& item, std::function<void(bool yes)> did_answer);

  void OnClickYes() { Answer(true); }
  void OnClickNo() { Answer(false); }

 private:
  void Answer(bool yes);

  std::function<void(bool)> did_answer_;
};

}  // namespace game
