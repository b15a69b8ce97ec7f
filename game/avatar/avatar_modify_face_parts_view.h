#pragma once
// The half of the dressing room in which the face is made.

#include "engine/object/description.h"
#include "game/avatar/select_item_view.h"
#include "game/figures/ui_part_animation_texture.h"
#include "game/uikit/lists/tab_button.h"
#include "state/player/avatar_modify_model.h"

namespace game {

// A large picture of the face, a tab for each of its five parts with the shapes that the player owns, and all
// colours of the chosen one.
class AvatarModifyFacePartsView : public Component {
 public:
  // Changes this draft, and tells of each change. Fades in with the first tab.
  void Show(state::AvatarModifyModel& model, std::function<void()> did_change);
  void Hide();
  // After the draft has changed by itself.
  void Refresh();

  // Of a slot of the face, 1 to 5.
  HANDLER(SelectTab, int slot);
  // By its place in the palette.
  HANDLER(SelectColour, int index);

 private:
  const wire::AvatarCostume* Worn() const;
  int IndexSelected() const;
  void OnSelectShape(int index);
  void ShowColours();
  void ShowFace();
  Routine Fade(float from, float to);

  FIELDS(Ref<SelectItemView>, ViewSelectFace_);
  FIELDS(Ref<UIPartAnimationTexture>, PartAnimationTexture_);
  FIELDS(std::vector<Ref<TabButton>>, Tabs_);
  FIELDS(std::vector<Ref<Object>>, ButtonColours_);  // three in a row
  FIELDS(Ref<Sprite>, Palette_);                     // their ground

  state::AvatarModifyModel* model_ = nullptr;
  std::function<void()> did_change_;
  state::AvatarModifyModel::Costumes shapes_;
  int slot_ = 1;
  bool is_changing_ = false;  // a new face is being drawn; until then no other can be chosen
  RoutineHandle fade_;
};

}  // namespace game
