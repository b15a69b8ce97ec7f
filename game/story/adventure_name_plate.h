#pragma once
// The plate with the speaker's name.

#include <string_view>

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "game/names.h"
#include "state/story/symbol.h"

namespace game {

class AdventureNamePlate : public Component {
 public:
  // Shows the plate at the speaker's side. The player's own looks different.
  void Show(std::string_view name, state::Symbol::Pos3 pos, bool is_player);
  void Hide();
  // The player's own plate is only visible together with a message: nobody stands below it.
  void ShowOwn(bool is_shown);
  // Moves it above the bubble of a thought, until the next Show.
  void SetThinkHeight();

 private:
  FIELDS(Ref<Label>, LabelName_);
  FIELDS(Ref<Sprite>, SpriteBackground_);
  bool is_own_ = false;
};

}  // namespace game
