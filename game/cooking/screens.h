#pragma once
// The pages and windows about cooking that can be opened from anywhere:  Open(ShowRecipes{});

#include <memory>
#include <string>

#include "game/uikit/windows/cafe_window.h"
#include "state/cooking/finish_offer.h"
#include "state/cooking/recipe_choice.h"
#include "wire/id.h"

namespace state {
class Dish;
class Food;
class FurniturePiece;
class Stove;
class Tray;
}  // namespace state
namespace game {

// --- cooking ---

// The recipes. Without a stove, a dish goes to the one that has room first.
struct ShowRecipes {
  static constexpr PageLayout kLayout{"cooking/RecipesPage"};
  std::shared_ptr<state::Stove> stove;
  state::RecipeChoice choice = {};
};

// One dish before it is cooked; without a stove it can only be looked at.
struct ShowDish {
  static constexpr PageLayout kLayout{"cooking/DishPage"};
  std::shared_ptr<state::Dish> dish;
  std::shared_ptr<state::Stove> stove;  // null while all are full
};

// The active cooking of a stove, and those that wait. `dish`, if set, is what the player wants to cook there.
struct ShowStove {
  static constexpr PageLayout kLayout{"cooking/StovePage"};
  std::shared_ptr<state::Stove> stove;
  std::shared_ptr<state::Dish> dish;
};

// Asks whether to pay for finishing a dish now.
struct AskToFinish {
  static constexpr WindowLayout kLayout{"cooking/FinishWindow"};
  using Answer = bool;
  wire::Id<wire::Dish> dish;
  state::FinishOffer offer;
};

// The new price and number of a dish that has reached a new grade. `grade` counts from 1.
struct ShowNewGrade {
  static constexpr WindowLayout kLayout{"cooking/NewGradeWindow"};
  wire::Id<wire::Dish> dish;
  int grade = 1;
};

// --- foods ---

// All foods of the player, and one of them: where to find it, and what can be made of it.
struct ShowAllFood {
  static constexpr PageLayout kLayout{"cooking/AllFoodPage"};
};
struct ShowOneFood {
  static constexpr PageLayout kLayout{"cooking/OneFoodPage"};
  std::shared_ptr<state::Food> food;
};

// The stages where the foods of a dish are found.
struct ShowFoodPlaces {
  static constexpr PageLayout kLayout{"cafe/FoodPlacesPage"};
  std::shared_ptr<state::Dish> dish;
};

// --- finished dishes ---

// The dishes in stock. If `tray` is set, the player picks a dish for it.
struct ShowStock {
  static constexpr WindowLayout kLayout{"cooking/StockWindow"};
  std::shared_ptr<state::FurniturePiece> tray;
};

// Asks where to put a finished dish.
enum class StockChoice { Stay, Tray, Stock, Donate };
struct AskWhereTo {
  static constexpr WindowLayout kLayout{"cooking/WhereToWindow"};
  using Answer = StockChoice;
  wire::Id<wire::Dish> dish;
  int count = 0;
};

// Asks how many dishes to put on a tray: 1 to `max_count`, or 0 if the player cancels. In the tutorial, the
// answer is always `max_count`.
struct AskHowMany {
  static constexpr WindowLayout kLayout{"cooking/HowManyWindow"};
  using Answer = int;
  std::string text;
  int max_count = 1;
};

// Shows what is on a tray, and asks whether to add dishes or to remove them. Closes with the last dish.
enum class TrayChoice { Nothing, Add, Donate };
struct AskAboutTray {
  static constexpr WindowLayout kLayout{"cooking/TrayWindow"};
  using Answer = TrayChoice;
  std::shared_ptr<state::Tray> tray;
  bool is_addable = false;  // there is more of the dish, and room for it
};

}  // namespace game
