#pragma once
// The windows of the menu that can be opened from anywhere.

#include <cstdint>
#include <functional>
#include <memory>
#include <optional>

#include "game/cards/screens.h"
#include "game/uikit/windows/window_base.h"

namespace game {

// The six buttons at the bottom of the main scenes. Each of these scenes belongs to one of them.
enum class MenuButton { Cafe, Food, Clerk, Shop, Friend, Info };

// Keeps a button lit, and disabled, while any reference exists: in the windows that the tap has opened, or in
// the change of scenes.
using FooterLight = std::shared_ptr<void>;

// --- the small menus of the buttons ---

struct ShowClerkMenu {
  static constexpr WindowLayout kLayout{"menu/ClerkMenu"};
  FooterLight light;
  // In the clerks' scene: the open screen, and the function that replaces it by another one.
  std::optional<ClerkScreen> open = {};
  std::function<void(ClerkScreen)> did_select = {};
};

struct ShowShopMenu {
  static constexpr WindowLayout kLayout{"menu/ShopMenu"};
  FooterLight light;
};

struct ShowFriendMenu {
  static constexpr WindowLayout kLayout{"friends/FriendMenu"};
  FooterLight light;
};

// The café's entries are disabled elsewhere.
struct ShowInfoMenu {
  static constexpr WindowLayout kLayout{"menu/InfoMenu"};
  FooterLight light;
  bool is_in_cafe = true;
};

// --- about the player ---

// Opens the player's profile, after loading the best scores.
void OpenProfile();

// The player's items. Some can be used, but only in the player's own café.
struct ShowItems {
  static constexpr WindowLayout kLayout{"menu/ItemsWindow"};
};

struct ShowOptions {
  static constexpr WindowLayout kLayout{"menu/OptionsWindow"};
};

// How many gems were bought, how many were free, and their sum.
struct ShowGems {
  static constexpr WindowLayout kLayout{"menu/GemsWindow"};
};

// The credits.
struct ShowCredits {
  static constexpr WindowLayout kLayout{"menu/CreditsWindow"};
};

// --- refills ---

// Offers to refill the help points: for an item or, if the player has none, for gems.
void OfferHelpPoints();

// Asks whether to refill all hearts for gems. Shows how many gems the player has, and the price.
struct AskForHearts {
  static constexpr WindowLayout kLayout{"menu/HeartsWindow"};
  using Answer = bool;
  int64_t gems = 0;
  int price = 0;
};

// --- levels ---

// The café has reached a new level. Shows a fanfare, then what is possible now, the new dishes, the level's
// story, and the customers who come more often.
struct ShowNewLevel {
  static constexpr WindowLayout kLayout{"menu/NewLevelWindow"};
  int level = 0;
};

}  // namespace game
