#pragma once
// A character in a story.

#include "game/assets/bundle_sprite.h"
#include "state/story/symbol.h"
#include "wire/id.h"

namespace wire {
struct CharacterAsset;
}
namespace game {

// A picture of the whole character and, above it, one of the face, which changes with the mood. The object
// has the name that scripts use for the character.
class AdventureCharacter : public Component {
 public:
  // Creates the character with these pictures below `parent`. Returns once all of them are loaded; the
  // character is visible from then on. A costume without a picture of its own uses the one of the character's
  // usual clothes.
  static RoutineOf<Ref<AdventureCharacter>> Create(Ref<Object> parent, wire::Id<wire::CharacterAsset> id);

  // Its position, and whether it is a close-up.
  state::Symbol::PosCharacter pos = state::Symbol::PosCharacter::Center;
  bool is_near = false;

  void ChangeFace(state::Symbol::Face face);
  // Slides from one position to another within a second. A tap ends the motion at once.
  Routine Move(Vec3 start, Vec3 end);
  // A character who isn't speaking is a little darker, except while the player looks at the picture alone.
  void SetSpeaking(bool on);
  // Show it in full light for a while, and then again as SetSpeaking has set it.
  void LightFully() { Light({}); }
  void LightAsBefore() { Light(colour_); }
  void SetDepth(int depth);

 private:
  void Light(Colour colour);

  Ref<Texture> body_;
  Ref<BundleSprite> face_;
  wire::Id<wire::CharacterAsset> face_id_;  // of its faces; 0 if it has none
  Colour colour_;
};

}  // namespace game
