#pragma once
// The clerks' screens that can be opened from anywhere:  LeaveFor(ShowClerks{ClerkScreen::List});

#include <string>
#include <vector>

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

enum class ClerkScreen {
  CafeDeck,       // the café's decks
  PuzzlePartner,  // the partner for the puzzle
  List,           // all cards
  Detail          // one of the player's own cards
};

// The scene of the clerks. It can begin with any of these screens but Detail.
struct ShowClerks {
  static constexpr state::Scene kLayout = state::Scene::ClerkSelect;
  ClerkScreen screen = ClerkScreen::CafeDeck;
};

// The effects of a deck on cooking, one line for each.
struct ShowDeckEffects {
  static constexpr WindowLayout kLayout{"cards/CafeClerkDeck"};
  std::vector<std::string> lines;
};

}  // namespace game
