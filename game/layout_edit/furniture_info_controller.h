#pragma once
// Furniture in words.

#include "engine/draw/label.h"
#include "game/assets/bundle_picture.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "game/uikit/rarity_star.h"

namespace game {

// The card of one kind: how it looks, how large it is and what it does for the café. It answers when the
// player has closed it.
class FurnitureInfoController : public Question<bool> {
 public:
  static constexpr std::string_view kLayout = "layout_edit/FurnitureInfo";
  static void Describe(Description& d);

  void Show(uint64_t furniture_id);
  void OnCloseFurnitureInfo() { Answer(true); }

 private:
  void Show(Atlas& atlas);

  Ref<Sprite> Picture_, OverParts_;  // fitted into the picture's box
  Ref<RarityStar> RarityStar_;
  Ref<Label> LabelName_, LabelText_, LabelSize_, LabelEffect_;
  BundlePicture bundle_;
};

// "It can't stand here", for a moment.
class FurnitureSetUnableController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d) { UIDialogBase::Describe(d); }
  static void Open();
};

}  // namespace game
