#pragma once
// What of the frame around the main scenes can be opened, from anywhere.

#include <functional>
#include <memory>
#include <optional>

#include "game/cards/screens.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// The six buttons at the bottom of the main scenes. Each of these scenes belongs to one of them.
enum class MenuButton { Cafe, Food, Clerk, Shop, Friend, Info };

// Keeps a button lit, and deaf to further taps, as long as anybody holds it: the windows that the tap has
// opened, or the change of scenes.
using FooterLight = std::shared_ptr<void>;

// --- the small menus that grow out of a button ---

struct ShowClerkMenu {
  static constexpr WindowLayout kLayout{"menu/SubMenuClerk"};
  FooterLight light;
  // In the staff's scene: the screen that is open, and who opens another one in its place.
  std::optional<ClerkScreen> open = {};
  std::function<void(ClerkScreen)> did_select = {};
};

struct ShowShopMenu {
  static constexpr WindowLayout kLayout{"menu/SubMenuShop"};
  FooterLight light;
};

struct ShowFriendMenu {
  static constexpr WindowLayout kLayout{"friends/SubMenuFriend"};
  FooterLight light;
};

// What belongs to the café is grey elsewhere.
struct ShowInfoMenu {
  static constexpr WindowLayout kLayout{"menu/SubMenuInfo"};
  FooterLight light;
  bool is_in_cafe = true;
};

// --- what is the player's own ---

// His profile, once the server has said how good his scores are.
void OpenProfile();

// His items. In his own café he can use those that work there.
struct ShowItems {
  static constexpr WindowLayout kLayout{"menu/ItemList"};
};

struct ShowOptions {
  static constexpr WindowLayout kLayout{"menu/Option"};
};

// How many of his gems were bought, how many came as gifts, and their sum.
struct ShowGems {
  static constexpr WindowLayout kLayout{"menu/GemInfo"};
};

// Who made the game.
struct ShowCredits {
  static constexpr WindowLayout kLayout{"menu/Credit"};
};

// --- what runs out, and comes back for a price ---

// Offers him to help friends again today: for an item that does it, or else for gems.
void OfferHelpPoints();

// All hearts back, for gems? Tells how many he has and how many it takes.
struct AskForHearts {
  static constexpr WindowLayout kLayout{"menu/DialogYesNoStamina"};
  using Answer = bool;
  int64_t gems = 0;
  int price = 0;
};

// --- levels ---

// The café has reached a new level: a fanfare, then what is possible from now on, then the new dishes, the
// level's story, and who comes more often.
struct ShowNewLevel {
  static constexpr WindowLayout kLayout{"menu/LevelUp"};
  int level = 0;
};

}  // namespace game
