#pragma once
// What of cooking can be opened, from anywhere:  Open(ShowRecipes{});

#include "game/uikit/dialogs/cafe_dialog_manager.h"
#include "state/cooking/finish_offer.h"
#include "state/cooking/recipe_choice.h"
#include "wire/id.h"

namespace state {
class CafeTrayService;
class DishData;
class FoodData;
class FurniturePiece;
class StoveData;
}  // namespace state
namespace game {

// --- cooking ---

// What can be cooked. Without a stove it goes where there is room first.
struct ShowRecipes {
  static constexpr CafePage kLayout{"cooking/RecipeList"};
  std::shared_ptr<state::StoveData> stove;
  state::RecipeChoice choice = {};
};

// One dish before it is cooked; without a stove it can only be looked at.
struct ShowDish {
  static constexpr CafePage kLayout{"cooking/CookDetail"};
  std::shared_ptr<state::DishData> dish;
  std::shared_ptr<state::StoveData> stove;  // null while all are full
};

// What cooks on a stove and what waits; with a dish if the player wants to cook that there.
struct ShowStove {
  static constexpr CafePage kLayout{"cooking/StoveReservationList"};
  std::shared_ptr<state::StoveData> stove;
  std::shared_ptr<state::DishData> dish;
};

// Whether to pay for a dish that is done now.
struct AskToFinish {
  static constexpr WindowLayout kLayout{"cooking/DialogDishAutoComplete"};
  using Answer = bool;
  wire::Id<wire::Dish> dish;
  state::FinishOffer offer;
};

// What a dish brings from now on; `grade` is the new one, from 1 on.
struct ShowNewGrade {
  static constexpr WindowLayout kLayout{"cooking/DialogDishLevelUp"};
  wire::Id<wire::Dish> dish;
  int grade = 1;
};

// --- foods ---

// All foods of the player, and one of them: where to find it, and what can be made of it.
struct ShowAllFood {
  static constexpr CafePage kLayout{"cooking/FoodStock"};
};
struct ShowOneFood {
  static constexpr CafePage kLayout{"cooking/FoodDetail"};
  std::shared_ptr<state::FoodData> food;
};

// Where the foods grow that a dish takes.
struct ShowFoodPlaces {
  static constexpr CafePage kLayout{"cafe/CafeStageSelect"};
  std::shared_ptr<state::DishData> dish;
};

// --- finished dishes ---

// The dishes in stock. With an empty counter the player picks one for it.
struct ShowStock {
  static constexpr WindowLayout kLayout{"cooking/DishStock"};
  std::shared_ptr<state::FurniturePiece> counter;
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

// What is on a counter, and whether it is filled up or emptied. It closes with the last dish.
enum class TrayChoice { Nothing, Add, Remove };
struct AskAboutTray {
  static constexpr WindowLayout kLayout{"cooking/TrayInfo"};
  using Answer = TrayChoice;
  std::shared_ptr<state::CafeTrayService> tray;
  bool is_addable = false;  // there is more of the dish, and room for it
};

}  // namespace game
