#pragma once
// Somebody who stands in a story.

#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/story/symbol.h"

namespace game {

// A picture of the whole person and, above it, one of the face, which changes with the mood. Its object bears
// the name that scripts call it by.
class AdventureCharacter : public Component {
 public:
  // Makes the person of that number below `parent`; ends when all pictures are there. A costume that lacks a
  // picture of its own borrows that of the person in usual clothes.
  static RoutineOf<Ref<AdventureCharacter>> Create(Ref<Object> parent, uint64_t id);

  // Where it was placed, and whether it was seen from near.
  state::Symbol::PosCharacter pos = state::Symbol::PosCharacter::Center;
  bool is_up = false;

  void ChangeFace(state::Symbol::Face face);
  // Slides from one place to the other within a second. A tap puts it there at once.
  Routine Move(Vec3 start, Vec3 end);
  // Who doesn't speak is a little darker; but not while the player looks at the picture alone.
  void Focus(bool on);
  void FocusForce() { Light({}); }
  void FocusRevert() { Light(colour_); }
  void SetDepth(int depth);

 private:
  void Light(Colour colour);

  Ref<Texture> body_;
  Ref<UISpriteAssetBundle> face_;
  uint64_t face_id_ = 0;  // whose faces it has; 0: none
  Colour colour_;
};

}  // namespace game
