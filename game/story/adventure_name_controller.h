#pragma once
// The plate with the speaker's name.

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "game/names.h"
#include "state/story/symbol.h"

namespace game {

class AdventureNameController : public Component {
 public:
  // Shows the plate at the speaker's side; that of the player looks different.
  void Show(std::string_view name, state::Symbol::Pos3 pos, bool is_player);
  void Hide() { object().SetActive(false); }
  // Lifts it above the bubble of a thought, until it is shown anew.
  void SetThinkHeight();

 private:
  FIELDS(Ref<Label>, LabelName_);
  FIELDS(Ref<Sprite>, SpriteBackground_);
};

}  // namespace game
