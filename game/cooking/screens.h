#pragma once
// What of cooking can be opened, from anywhere:  Open(ShowRecipes{});

#include "game/uikit/dialogs/cafe_dialog_manager.h"
#include "state/cooking/recipe_choice.h"
#include "wire/id.h"

namespace wire {
struct Dish;
}

namespace game {

class DishData;
class FoodData;
class StoveData;

// What can be cooked. Without a stove it goes where there is room first.
struct ShowRecipes {
  static constexpr CafePage kLayout{"cooking/RecipeList"};
  std::shared_ptr<StoveData> stove;
  RecipeChoice choice = {};
};

// One dish before it is cooked; without a stove it can only be looked at.
struct ShowDish {
  static constexpr CafePage kLayout{"cooking/CookDetail"};
  std::shared_ptr<DishData> dish;
  std::shared_ptr<StoveData> stove;  // null while all are full
};

// What cooks on a stove and what waits; with a dish if the player wants to cook that there.
struct ShowStove {
  static constexpr CafePage kLayout{"cooking/StoveReservationList"};
  std::shared_ptr<StoveData> stove;
  std::shared_ptr<DishData> dish;
};

// All foods of the player, and one of them: where to find it, and what can be made of it.
struct ShowAllFood {
  static constexpr CafePage kLayout{"cooking/FoodStock"};
};
struct ShowOneFood {
  static constexpr CafePage kLayout{"cooking/FoodDetail"};
  std::shared_ptr<FoodData> food;
};

// Where the foods grow that a dish takes.
struct ShowFoodPlaces {
  static constexpr CafePage kLayout{"cafe/CafeStageSelect"};
  std::shared_ptr<DishData> dish;
};

// Where a finished dish goes.
enum class StockChoice { Stay, Tray, Stock, Revocation };
struct AskWhereTo {
  static constexpr WindowLayout kLayout{"cooking/DialogStockTray"};
  using Answer = StockChoice;
  wire::Id<wire::Dish> dish;
  int count = 0;
};

// How many go on a tray: from 1 to `max_count`, which it proposes; 0 if the player would rather not. In the
// tutorial it is all.
struct AskHowMany {
  static constexpr WindowLayout kLayout{"cooking/DialogTraySelectCount"};
  using Answer = int;
  std::string text;
  int max_count = 1;
};

}  // namespace game
