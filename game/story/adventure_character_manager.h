#pragma once
// The people of a story.

#include "game/story/adventure_character.h"

namespace game {

// Places people and finds them by the names that the script gives them; names that nobody has do nothing.
class AdventureCharacterManager : public Component {
 public:
  struct Entrance {
    state::Symbol::PosCharacter pos = state::Symbol::PosCharacter::Center;
    wire::Id<wire::CharacterAsset> id;
    std::string name;
    state::Symbol::Face face = state::Symbol::Face::Normal;
    bool slides_in = false;  // from the side, instead of just standing there
    bool is_near = false;    // seen from near
    bool is_mirrored = false;
  };
  // Until the person stands there. Whoever stood there before goes; before a close-up, and after one, all go.
  Routine CreateCharacter(Entrance who);
  void Delete(std::string_view name);
  void ChangeFace(std::string_view name, state::Symbol::Face face);
  // Who speaks stands in front, in full light; for a voice from elsewhere everybody steps back.
  void MoveForward(std::string_view name);

  // These two wait for the next person who comes, and then act on the one of that name. The last call counts.
  void Move(std::string name, float x, float y);
  void Scale(std::string name, float scale);

  // Everybody in full light, to be looked at, and back.
  void LightFully();
  void LightAsBefore();

 private:
  AdventureCharacter* Find(std::string_view name) const;
  void Remove(AdventureCharacter* person);
  void MakeRoom(const Entrance& who);

  FIELDS(int, DepthBackCharacter_) = 0;          // of whoever stands at the back
  std::vector<Ref<AdventureCharacter>> people_;  // in the order in which they came
  std::function<void()> action_move_, action_scale_;
};

}  // namespace game
