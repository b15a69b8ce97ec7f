/*
 * Creates the root of the player's state and replaces it as a whole. The constructor gives each
 * member a new object, and ThePlayer hands out the one instance. After Reset, a pointer or
 * listener that was taken from an old member no longer follows the player, so screens have to
 * fetch and subscribe again.
 */
#include "state/player/player.h"

#include "state/cafe/cafe.h"
#include "state/cards/decks.h"
#include "state/cooking/food_stock.h"
#include "state/friends/friends.h"
#include "state/friends/visited_cafe.h"
#include "state/missions/events.h"
#include "state/player/avatar.h"
#include "state/player/inventory.h"
#include "state/player/present_box.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/story/adventures.h"
#include "state/story/tutorial_progress.h"

namespace state {

Player::Player()
    : user(std::make_shared<User>()),
      decks(std::make_shared<Decks>()),
      avatar(std::make_shared<Avatar>()),
      present_box(std::make_shared<PresentBox>()),
      inventory(std::make_shared<Inventory>()),
      cafe(std::make_shared<Cafe>()),
      foods(std::make_shared<FoodStock>()),
      stages(std::make_shared<PuzzleStages>()),
      adventures(std::make_shared<Adventures>()),
      friends(std::make_shared<Friends>()),
      visit(std::make_shared<VisitedCafe>()),
      tutorial(std::make_shared<TutorialProgress>()),
      schedule(std::make_shared<Schedule>()),
      events(std::make_shared<Events>()) {}

Player& ThePlayer() {
  // Built at the first call, so it doesn't depend on the order in which other statics are
  // initialized.
  static Player data;
  return data;
}

void Player::Reset() {
  *this = Player();
}

}  // namespace state
