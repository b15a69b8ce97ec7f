#pragma once
// The plate with the speaker's name.

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "game/names.h"
#include "state/story/symbol.h"

namespace game {

class AdventureNameController : public Component {
 public:
  static void Describe(Description& d);

  // Shows the plate at the speaker's side; that of the player looks different.
  void Show(std::string_view name, state::Symbol::Pos3 pos, bool is_player);
  void Hide() { object().SetActive(false); }
  // Lifts it above the bubble of a thought, until it is shown anew.
  void SetThinkHeight();

 private:
  Ref<Label> LabelName_;
  Ref<Sprite> SpriteBackground_;
};

}  // namespace game
