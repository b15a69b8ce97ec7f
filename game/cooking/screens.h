#pragma once
// What of cooking can be opened, from anywhere:  Open(ShowRecipes{});

#include "game/uikit/dialogs/cafe_dialog_manager.h"
#include "state/cooking/recipe_choice.h"
#include "wire/id.h"

namespace wire {
struct Dish;
}

namespace game {

class CuisineData;
class FoodData;
class StoveData;

// What can be cooked. Without a stove it goes where there is room first.
struct ShowRecipes {
  static constexpr CafePage kLayout{"Prefabs/MainMenu/RecipeList"};
  std::shared_ptr<StoveData> stove;
  RecipeChoice choice = {};
};

// One dish before it is cooked; without a stove it can only be looked at.
struct ShowDish {
  static constexpr CafePage kLayout{"Prefabs/MainMenu/CookDetail"};
  std::shared_ptr<CuisineData> dish;
  std::shared_ptr<StoveData> stove;  // null while all are full
};

// What cooks on a stove and what waits; with a dish if the player wants to cook that there.
struct ShowStove {
  static constexpr CafePage kLayout{"Prefabs/MainMenu/StoveReservList"};
  std::shared_ptr<StoveData> stove;
  std::shared_ptr<CuisineData> dish;
};

// All foods of the player, and one of them: where to find it, and what can be made of it.
struct ShowAllFood {
  static constexpr CafePage kLayout{"Prefabs/MainMenu/FoodStock"};
};
struct ShowOneFood {
  static constexpr CafePage kLayout{"Prefabs/MainMenu/FoodDetail"};
  std::shared_ptr<FoodData> food;
};

// Where the foods grow that a dish takes.
struct ShowFoodPlaces {
  static constexpr CafePage kLayout{"Prefabs/MainMenu/StageSelect"};
  std::shared_ptr<CuisineData> dish;
};

// Where a finished dish goes.
enum class StockChoice { Stay, Tray, Stock, Revocation };
struct AskWhereTo {
  static constexpr WindowLayout kLayout{"Common/Dialog_StockTrayService"};
  using Answer = StockChoice;
  wire::Id<wire::Dish> dish;
  int count = 0;
};

}  // namespace game
