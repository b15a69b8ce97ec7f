#pragma once
// Characters on screens.

#include <functional>

#include "game/figures/character_figure.h"

namespace game {

// A figure that code adds to a screen: the player's avatar, or the character of a card. It faces the player,
// and is visible once it is complete. As in layouts, its position is 80 units above its soles.
class PlacedFigure : public CharacterFigure {
 public:
  //   PlacedFigure::Create(*Stage_, CharacterLook::Avatar(player.avatar->GetParts()));
  static PlacedFigure& Create(Object& place, const CharacterLook& look);

  // Makes it react to taps.
  void EnableTouch(std::function<void()> did_touch);
};

// Plays a short happy action, then stands again.
void Cheer(CharacterFigure& figure);

}  // namespace game
