#pragma once
// The part of the dressing room for the face.

#include <functional>
#include <vector>

#include "engine/object/description.h"
#include "game/avatar/dressing_shelf.h"
#include "game/figures/portrait.h"
#include "game/uikit/lists/tab_button.h"
#include "state/player/avatar_draft.h"

namespace game {

// A large picture of the face, a tab for each of its five parts with the shapes that the player owns, and all
// colours of the selected shape.
class FaceEditor : public Component {
 public:
  // Fades in with the first tab. Edits this draft, which must outlive the view.
  void Show(state::AvatarDraft& draft);
  // Fades out.
  void Hide();
  // Call it after other code has changed the draft.
  void Refresh();
  // Called when the player has changed the draft.
  std::function<void()> did_change;

  // The tab of a slot of the face, 1 to 5.
  HANDLER(OnTab, int slot);
  // A colour by its place in the palette, from 0.
  HANDLER(OnColour, int index);

 private:
  const wire::AvatarCostume* Worn() const;
  int IndexSelected() const;
  void OnSelectShape(int index);
  void ShowColours();
  void ShowFace();

  FIELDS(Ref<DressingShelf>, ShapesShelf_);
  FIELDS(Ref<Portrait>, Portrait_);
  FIELDS(std::vector<Ref<TabButton>>, Tabs_);
  FIELDS(std::vector<Ref<Object>>, ButtonColours_);  // three in a row
  FIELDS(Ref<Sprite>, Palette_);                     // their background

  state::AvatarDraft* draft_ = nullptr;
  state::AvatarDraft::Costumes shapes_;
  int slot_ = 1;
  RoutineHandle drawing_;  // of a new face; no other can be chosen until it is done
  RoutineHandle fade_;
};

}  // namespace game
