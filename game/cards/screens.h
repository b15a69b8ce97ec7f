#pragma once
// The clerks' screens that can be opened from anywhere:  LeaveFor(ShowClerks{ClerkScreen::Book});

#include <string>
#include <vector>

#include "game/frame/scene_change.h"
#include "game/uikit/windows/window_base.h"

namespace game {

enum class ClerkScreen {
  Deck,     // the café's decks
  Partner,  // the partner for the puzzle
  Book,     // all cards
  Card      // one of the player's own cards
};

// The scene of the clerks. It can begin with any of these screens but Card.
struct ShowClerks {
  static constexpr state::Scene kLayout = state::Scene::Clerks;
  ClerkScreen screen = ClerkScreen::Deck;
};

// The effects of a deck on cooking, one line for each.
struct ShowDeckEffects {
  static constexpr WindowLayout kLayout{"cards/DeckEffectsWindow"};
  std::vector<std::string> lines;
};

}  // namespace game
