#pragma once
// The characters of a story.

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "game/story/adventure_character.h"

namespace game {

// Adds characters, and finds them by the names that the script gives them. Unknown names are ignored.
class AdventureCast : public Component {
 public:
  struct Entrance {
    state::Symbol::PosCharacter pos = state::Symbol::PosCharacter::Center;
    wire::Id<wire::CharacterAsset> id;
    std::string name;
    state::Symbol::Face face = state::Symbol::Face::Normal;
    bool slides_in = false;  // from the side, instead of appearing in place
    bool is_near = false;    // a close-up
    bool is_mirrored = false;
  };
  // Ends when the character is in its place. Removes the one who was there before; all of them before a
  // close-up, and after one.
  Routine CreateCharacter(Entrance who);
  void Delete(std::string_view name);
  void ChangeFace(std::string_view name, state::Symbol::Face face);
  // Puts the speaker in front, in full light. If the name is unknown, all characters step back.
  void MoveForward(std::string_view name);

  // When the next character comes, these move or scale the one with this name. Only the last call counts.
  void Move(std::string name, float x, float y);
  void Scale(std::string name, float scale);

  // Show all characters in full light, and then again as before.
  void LightFully();
  void LightAsBefore();

 private:
  AdventureCharacter* Find(std::string_view name) const;
  void Remove(AdventureCharacter* person);
  void MakeRoom(const Entrance& who);

  FIELDS(int, DepthBackCharacter_) = 0;          // of the rearmost character
  std::vector<Ref<AdventureCharacter>> people_;  // in the order in which they came
  std::function<void()> action_move_, action_scale_;
};

}  // namespace game
