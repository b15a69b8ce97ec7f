#pragma once
// What of the staff can be opened, from anywhere:  LeaveFor(ShowClerks{ClerkScreen::List});

#include <string>
#include <vector>

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

enum class ClerkScreen {
  CafeDeck,       // the café's decks
  PuzzlePartner,  // who comes along into the puzzle
  List,           // the book of all cards
  Detail          // one of the player's own cards
};

// The scene of the staff. It begins with any of these screens but Detail.
struct ShowClerks {
  static constexpr state::Scene kLayout = state::Scene::ClerkSelect;
  ClerkScreen screen = ClerkScreen::CafeDeck;
};

// What a deck does for the kitchen, a line for each effect.
struct ShowDeckEffects {
  static constexpr WindowLayout kLayout{"cards/CafeClerkDeck"};
  std::vector<std::string> lines;
};

}  // namespace game
