#pragma once
// What of the staff can be opened, from anywhere:  LeaveFor(ShowClerks{ClerkScreen::List});

#include <string>
#include <vector>

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// The café's decks, the partner for the puzzle, the book of all cards, and one of the player's own in detail.
enum class ClerkScreen { CafeDeck, PuzzlePartner, List, Detail };

// The scene of the staff. It begins with any of these screens but the last.
struct ShowClerks {
  static constexpr state::Scene kLayout = state::Scene::ClerkSelect;
  ClerkScreen screen = ClerkScreen::CafeDeck;
};

// What a deck does for the kitchen.
struct ShowDeckEffects {
  static constexpr WindowLayout kLayout{"cards/CafeClerkDeck"};
  std::vector<std::string> lines;
};

}  // namespace game
