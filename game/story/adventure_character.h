#pragma once
// Somebody who stands in a story.

#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/story/symbol.h"
#include "wire/id.h"

namespace wire {
struct CharacterAsset;
}
namespace game {

// A picture of the whole person and, above it, one of the face, which changes with the mood. Its object bears
// the name that scripts call it by.
class AdventureCharacter : public Component {
 public:
  // Makes the person with those pictures below `parent`. The routine goes on when all of them are there, and
  // the person is seen from then on. A costume that lacks a picture of its own borrows that of the person in
  // usual clothes.
  static RoutineOf<Ref<AdventureCharacter>> Create(Ref<Object> parent, wire::Id<wire::CharacterAsset> id);

  // Where it was placed, and whether it was seen from near.
  state::Symbol::PosCharacter pos = state::Symbol::PosCharacter::Center;
  bool is_near = false;

  void ChangeFace(state::Symbol::Face face);
  // Slides from one place to the other within a second. A tap puts it there at once.
  Routine Move(Vec3 start, Vec3 end);
  // Who doesn't speak is a little darker; but not while the player looks at the picture alone.
  void SetSpeaking(bool on);
  // Full light for now, and back to what SetSpeaking said.
  void LightFully() { Light({}); }
  void LightAsBefore() { Light(colour_); }
  void SetDepth(int depth);

 private:
  void Light(Colour colour);

  Ref<Texture> body_;
  Ref<UISpriteAssetBundle> face_;
  wire::Id<wire::CharacterAsset> face_id_;  // whose faces it has; 0: none
  Colour colour_;
};

}  // namespace game
