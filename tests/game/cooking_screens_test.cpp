// Cooking with the real screens and a real server.

#include <algorithm>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/ui/layouts.h"
#include "engine/ui/scroll.h"
#include "game/api/cooking_api.h"
#include "game/api/tray_service_api.h"
#include "game/cafe_map/cafe_map.h"
#include "game/cooking/cafe_kitchen.h"
#include "game/cooking/recipe_cell.h"
#include "game/cooking/recipe_cells.h"
#include "game/cooking/screens.h"
#include "game/uikit/windows/window_panel.h"
#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/finish_offer.h"
#include "state/cooking/food_stock.h"
#include "state/cooking/recipe_choice.h"
#include "state/cooking/stove.h"
#include "state/player/inventory.h"
#include "state/story/tutorial_steps.h"
#include "tests/game/player_at_home_test.h"

namespace game {
namespace {

using Stove = std::shared_ptr<state::Stove>;

// Ids of dishes in the master tables; the tests below rely on the names that belong to them.
constexpr uint64_t kBread = 1001, kOmelette = 1003, kLemonade = 1004;

class CookingScreensTest : public PlayerAtHomeTest {
 protected:
  static state::Cafe& Cafe() { return *state::ThePlayer().cafe; }
  // The result is used without a check, so at least one stove must be empty when this is called.
  static Stove FreeStove() {
    const auto& stoves = Cafe().Stoves();
    return *std::ranges::find_if(stoves, [](const Stove& stove) { return !stove->HasCookings(); });
  }
  // Foods are numbered apart from dishes: 1001 is flour here, while the dish 1001 is bread.
  static int Flour() { return state::ThePlayer().foods->GetCount(1001); }

  // Hides game::Open within these tests and adds the wait that a new window needs before it can be
  // tapped. The returned reference turns false when the window is gone, which the tests use to see
  // that it closed.
  template <typename What>
  Ref<CafeWindow> Open(What page) {
    const Ref<CafeWindow> window = game::Open(page);
    Wait(0.7f);
    return window;
  }
  // Taps a dish on the open page of a list.
  static void TapRecipe(wire::Id<wire::Dish> dish) {
    // Finds a cell just on the page that is open, so the dish must be there. A failed assertion
    // ends this helper, while the test goes on.
    const RecipeCell* cell = TheWorld().FindComponent<RecipeCells>()->Find(dish);
    ASSERT_TRUE(cell);
    Tap(cell->object().WorldPosition().xy());
  }
  // The text of a label on the current page.
  static std::string Text(std::string_view label) {
    return TheWorld().Find("CafeWindow(Clone)")->Find(label)->Get<Label>()->text();
  }
};

TEST_F(CookingScreensTest, ASecondDishWaitsBehindTheFirstAlsoAfterARestart) {
  // The stove is remembered by its id and looked up anew for each use, as the login may put other
  // objects in place of the ones held before.
  const auto id = FreeStove()->saved_id;
  const auto stove = [id] { return *std::ranges::find(Cafe().Stoves(), id, &state::Stove::saved_id); };
  const int flour = Flour();
  const Ref<CafeWindow> first = Open(ShowRecipes{stove()});
  Tap("Button_Cook");
  EXPECT_FALSE(first);
  EXPECT_LT(Flour(), flour);
  Open(ShowRecipes{stove()});
  TapRecipe(kLemonade);
  Tap("Button_Cook");

  // Keeps the ids with the times at which they end, in their order, so that one comparison covers
  // all three after the login.
  const auto dishes = [&] {
    std::vector<std::pair<wire::Id<wire::Dish>, base::DateTime>> ends;
    for (const auto& cooking : stove()->Cookings())
      ends.emplace_back(cooking->dish_id, cooking->end_cook_time);
    return ends;
  };
  const auto before = dishes();
  ASSERT_EQ(before.size(), 2u);
  EXPECT_EQ(before[0].first, kBread);
  EXPECT_EQ(before[1].first, kLemonade);
  LogIn();
  EXPECT_EQ(dishes(), before);
}

TEST_F(CookingScreensTest, WhatTheServerRefusesCostsNothing) {
  const Stove stove = FreeStove();
  // With ids that do not belong to the player's things, the request reaches the server but is
  // refused.
  stove->saved_id = 0;
  for (const auto& item : Cafe().furniture->pieces) item->saved_id = 404;
  const int flour = Flour();
  Open(ShowRecipes{stove});
  Tap("Button_Cook");
  // Flour and stove must be as before, so the game may not keep a payment that the server did not
  // accept.
  EXPECT_EQ(Flour(), flour);
  EXPECT_FALSE(stove->HasCookings());
}

TEST_F(CookingScreensTest, TheRecipeListRemembersItsOrderAndPage) {
  state::ThePlayer().user->status.cafe_level = 30;
  // No stove is given, just the dish and the order to begin with. The list must open on the page
  // that holds the dish, so the page label checked below may not be the first of four.
  Open(ShowRecipes{.choice = {.dish = 1023, .order = state::RecipeChoice::Order::TimeDown}});
  const std::vector<std::string> labels = {"Label_Name", "Label_Sort", "Label_Category", "Label_Page"};
  const auto look = [&] {
    std::vector<std::string> texts;
    for (const auto& label : labels) texts.push_back(Text(label));
    return texts;
  };
  const auto before = look();
  EXPECT_EQ(before[0], "ときめきカップケーキ");
  EXPECT_EQ(before[1], "時間の長い順");
  EXPECT_NE(before[3], "1/4");
  Tap("Button_Detail");
  EXPECT_TRUE(TheWorld().Find("DishPage(Clone)"));
  Tap("Button_Close");
  // All four labels must agree, so neither the look at the details nor the way back may reset the
  // order, the category or the page.
  EXPECT_EQ(look(), before);
}

TEST_F(CookingScreensTest, AnEmptyTabLeadsBack) {
  state::ThePlayer().user->status.cafe_level = 1;
  Open(ShowRecipes{});
  Tap("Tab_Event");
  // Succeeds if the list shows ordinary dishes although the event tab was tapped, since TapRecipe
  // needs a cell for the omelette.
  TapRecipe(kOmelette);
  EXPECT_EQ(Text("Label_Name"), "とろとろオムライス");
  Tap("Button_Cook");
  EXPECT_FALSE(TheWorld().Find("CafeWindow(Clone)"));
}

TEST_F(CookingScreensTest, AFoodLeadsToItsDishes) {
  Open(ShowAllFood{});
  Tap("FoodCell(Clone)");
  EXPECT_EQ(Text("Label_Name"), "こむぎこ");
  TapRecipe(kBread);
  EXPECT_EQ(Text("Label_Name"), "食パン");
  // Closes just the recipes; the food page below must appear again with the same food.
  Tap("Button_Close");
  EXPECT_EQ(Text("Label_Name"), "こむぎこ");
}

TEST_F(CookingScreensTest, ADishIsFinishedAtOnceAndTheNextOneBegins) {
  const Stove stove = FreeStove();
  // Both dishes are set through the API, so the lemonade is on the fire and the bread waits behind
  // it.
  for (const uint64_t dish : {kLemonade, kBread}) Await(CookingApi::Set(stove->saved_id, dish));
  // The total wait less what the current dish still needs is the time of the dish behind it. With
  // 6 minutes in all and 1 left for the first, the second takes 5.
  const base::Duration second =
      stove->GetWaitTime() - (stove->CurrentCooking()->end_cook_time - state::DateTimeNow());
  Open(ShowStove{stove});
  Tap("StovePlace(Clone)");  // what is cooked next
  EXPECT_TRUE(TheWorld().Find("StovePage(Clone)"));
  Tap("OnTheFire");
  Tap("Button_Yes");
  Wait(0.5f);
  EXPECT_TRUE(stove->CurrentCooking()->IsDone());
  // The bread has begun by now, so the remaining time may be a little shorter than its full time
  // but not yet zero.
  EXPECT_LE(stove->GetWaitTime(), second);
  EXPECT_GT(stove->GetWaitTime(), base::Duration());
}

TEST_F(CookingScreensTest, AFullStoveIsEmptiedOrFinishedEarly) {
  // Goes on until no stove is recommended any more, so it relies on each request taking up a
  // place. Lemonade is chosen for all places that are left.
  const auto fill = [] {
    while (const Stove stove = Cafe().FindRecommendedStove())
      Await(CookingApi::Set(stove->saved_id, kLemonade));
  };
  fill();
  const Ref<CafeWindow> first = Open(ShowRecipes{});
  Tap("Button_Cook");  // the bread is finished
  Tap("Button_Yes");
  Wait(0.5f);
  EXPECT_FALSE(first);

  for (const Stove& stove : Cafe().Stoves()) {
    if (!stove->HasFinishedDish()) continue;
    // The donation tells the server, and RemoveCooking then does the same to the game's own stove.
    // The id is read from the current dish both times, so the dish must stay on the stove until
    // the server has answered.
    Await(CookingApi::Donate(stove->CurrentCooking()->id));
    stove->RemoveCooking(stove->CurrentCooking()->id);
  }
  fill();
  // Nothing is finished this time, so the way leads through two questions: one to finish a dish
  // early and one to go on. The window closes, and a finished dish is left on a stove.
  const Ref<CafeWindow> second = Open(ShowRecipes{});
  Tap("Button_Cook");
  Tap("Button_Yes");
  Wait(0.5f);
  Tap("Button_Yes");
  Wait(0.5f);
  EXPECT_FALSE(second);
  EXPECT_TRUE(Cafe().HasFinishedStove());
}

TEST_F(CookingScreensTest, TheTutorialCooksWithoutTheServer) {
  const auto step = std::make_shared<state::CreateDishStep>();
  state::Tutorials::SetStep(step);
  const Stove stove = Cafe().FindRecommendedStove();
  // Removes what the player already had on the stove, so that the dish seen below is the one from
  // the tutorial.
  stove->ClearCookings();
  Open(ShowRecipes{stove});
  const std::string promised = Text("Label_Count");
  Tap("Button_Cook");
  // Checked without waiting after the tap, so the dish must be on the fire at once. It also
  // protects the next line, which needs a current dish.
  ASSERT_TRUE(stove->IsCooking());
  // The label holds colour codes around the number, so the expected text must contain them too.
  EXPECT_EQ(promised, fmt::format("[3B2E22]{}コ[-]", stove->CurrentCooking()->count));
  Open(ShowStove{stove});
  EXPECT_EQ(Text("Label_Time"), "00:00:05");
  Tap("OnTheFire");
  Tap("Button_Yes");
  EXPECT_TRUE(stove->HasFinishedDish());
  EXPECT_TRUE(stove->HasFinishedDish());
  int served = 0;
  // The question has to be awaited in a routine, while the test taps the buttons. The routine
  // writes to served, which must live until the answer has come.
  Object::Make("asks").Add<TouchArea>().Start([&served]() -> Routine {
    served = co_await game::Ask(AskHowMany{"", 5});
  });
  Wait(0.7f);
  Tap("Button_Down");
  Tap("Button_Ok");
  EXPECT_EQ(served, 5) << "the tutorial always serves all dishes";
  // The step is shared by all tests, so a step left behind would put the following ones into the
  // tutorial.
  state::Tutorials::SetStep(nullptr);
}

TEST_F(CookingScreensTest, ItemsFinishADishIfThereAreEnough) {
  auto& items = state::ThePlayer().inventory->cafe_items;
  const auto* lid = state::master::Find(&wire::ItemCafe::_cafe_effectable_type, 0);  // 30 minutes
  items = {{*lid, 2}};
  // Each item covers 30 minutes, so 75 minutes need 2.5, rounded up to 3. Two are too few, and the
  // offer falls back to a cost of 75 without an item; with three the cost is the number of items.
  EXPECT_EQ(state::FinishOffer::For(state::Minutes(75)).item, nullptr);
  EXPECT_EQ(state::FinishOffer::For(state::Minutes(75)).cost, 75);
  items.front().count = 3;
  EXPECT_EQ(state::FinishOffer::For(state::Minutes(75)).item, lid);
  EXPECT_EQ(state::FinishOffer::For(state::Minutes(75)).cost, 3);
}

// Adds the café map and its kitchen to the player's home. The map must be fully shown before the
// kitchen is bound to it. All counters are then cleared through the server, so each test can fill
// them as it needs.
class StockScreenTest : public CookingScreensTest {
 protected:
  StockScreenTest() {
    auto& map = *InstantiateAs<CafeMap>("cafe_map/CafeMap");
    const RoutineHandle showing = map.Start(map.Show());
    StepUntil([&] { return !showing.IsRunning(); });
    cooking = Object::Make("Cooking").Add<CafeKitchen>();
    cooking->Init(map);
    // Empty all counters.
    for (const auto& counter : Counters()) Await(TrayServiceApi::Donate(counter->saved_id));
  }
  // Works on a copy of the list, so erasing the other furniture here does not take it out of the
  // café.
  static state::FurniturePieces Counters() {
    state::FurniturePieces counters = Cafe().furniture->pieces;
    std::erase_if(counters,
                  [](const auto& item) { return item->category != state::FurnitureCategory::CateringTable; });
    return counters;
  }
  // Relies on the player starting with a finished dish on a stove.
  static Stove FinishedStove() {
    return *std::ranges::find_if(Cafe().Stoves(), &state::Stove::HasFinishedDish);
  }
  static std::string Capacity() {
    return TheWorld().Find("StockWindow(Clone)")->Find("Label_Capacity")->Get<Label>()->text();
  }

  Ref<CafeKitchen> cooking;
};

TEST_F(StockScreenTest, ADishGoesOnTheChosenCounter) {
  const auto dish = Cafe().dishes->GetStockItems().front();
  const int stocked = dish->StockCount();
  const auto counter = Counters().back();
  cooking->TapTray(counter);
  Wait(0.7f);
  Tap("StockCell(Clone)");
  // Two steps down and one up leave one less than all. From a stock of 5 the number goes 4, 3, 4,
  // so 4 reach the counter and 1 remains.
  Tap("Button_Down");  // all are chosen at first
  Tap("Button_Down");
  Tap("Button_Up");
  Tap("Button_Ok");
  Tap("Button_Yes");
  Wait(0.5f);
  EXPECT_EQ(dish->CountOnTray(counter->piece_id), stocked - 1);
  EXPECT_EQ(dish->StockCount(), 1);
  EXPECT_FALSE(TheWorld().Find("StockWindow(Clone)"));
}

TEST_F(StockScreenTest, AStoveWithoutARecordDoesNothing) {
  cooking->TapStove(state::FurniturePiece());
  EXPECT_EQ(WindowPanel::OpenCount(), 0);
}

TEST_F(StockScreenTest, ADishFromTheStoveIsGivenAwayAfterAQuestion) {
  const Stove stove = FinishedStove();
  for (const std::string_view answer : {"Button_No", "Button_Yes"}) {
    // On the second round this shows that answering no has left the dish on the stove.
    EXPECT_TRUE(stove->HasFinishedDish());
    cooking->TapStove(*Cafe().furniture->FindPiece(stove->saved_id));
    Wait(0.7f);
    Tap("Button_Donate");
    Wait(0.5f);
    Tap(answer);
  }
  EXPECT_FALSE(stove->HasCookings());
}

TEST_F(StockScreenTest, ADishFromTheStoveGoesIntoTheStock) {
  const Stove stove = FinishedStove();
  const auto cooked = stove->CurrentCooking();
  const auto dish = Cafe().dishes->Find(cooked->dish_id);
  // Taken before the tap, because the stove gives up its dish when it goes into the stock.
  const int before = dish->StockCount();
  cooking->TapStove(*Cafe().furniture->FindPiece(stove->saved_id));
  Wait(0.7f);
  Tap("Button_Stock");
  Wait(0.5f);
  EXPECT_EQ(dish->StockCount(), before + cooked->count);
  EXPECT_FALSE(stove->HasCookings());
}

TEST_F(StockScreenTest, ACounterIsClearedAfterAQuestion) {
  const auto counter = Counters().front();
  const auto dish = Cafe().dishes->GetStockItems().front();
  // Three are put there directly; the first round must leave them and the second must take them
  // away.
  Await(TrayServiceApi::SetFromStock(counter->saved_id, dish->DishId(), 3));
  for (const std::string_view answer : {"Button_No", "Button_Yes"}) {
    EXPECT_EQ(dish->CountOnTray(counter->piece_id), 3);
    cooking->TapTray(counter);
    Wait(0.7f);
    Tap("Button_Delete");
    Wait(0.5f);
    Tap(answer);
  }
  EXPECT_EQ(dish->CountOnTray(counter->piece_id), 0);
}

TEST_F(StockScreenTest, MoreRoomCanBeBoughtWithTheLastHundredGems) {
  auto& status = state::ThePlayer().user->status;
  // Exactly one purchase can be paid for, with free gems alone. It adds 5 places to the usual 20.
  status.free_gem = 100;
  status.purchased_gem = 0;
  game::Open(ShowStock{});
  Wait(0.7f);
  Tap("Button_Increase");
  Wait(0.5f);
  Tap("Button_Yes");
  Wait(0.5f);
  EXPECT_EQ(state::CafeDishes::StockCapacityCurrent(), 25);
}

TEST_F(StockScreenTest, ADishThatWasGivenAwayIsGoneForGood) {
  const auto dish = Cafe().dishes->GetStockItems().front()->DishId();
  game::Open(ShowStock{});
  Wait(0.7f);
  // The number counts kinds of dishes, not portions, so giving away one cell lowers it from 3 to
  // 2.
  EXPECT_EQ(Capacity(), "3 / 20");
  Tap("StockCell(Clone)");
  Tap("Button_Present");
  Wait(0.5f);
  Tap("Button_Yes");
  EXPECT_EQ(Capacity(), "2 / 20");
  // The login fetches the stock from the server, which shows that the dish is gone there as well.
  LogIn();
  EXPECT_EQ(Cafe().dishes->GetStockItems().size(), 2u);
  EXPECT_NE(Cafe().dishes->GetStockItems().front()->DishId(), dish);
}

TEST_F(StockScreenTest, AfterADonationTheListIsStillScrolled) {
  std::vector<wire::UserDish> stock;
  // Adds 26 dishes to the 3 in stock; one is given away below, which leaves 28. The stock may thus
  // hold more than its capacity of 20.
  for (uint64_t dish = 1010; dish < 1036; ++dish) stock.push_back({._dish_id = dish, ._num = 1});
  Cafe().dishes->Update(state::ListOf(stock));
  game::Open(ShowStock{});
  Wait(0.7f);
  auto& list = *TheWorld().Find("Dishes")->Get<Scroll>();
  list.SetValue(0.2f);
  const float before = list.object().position().y;
  Tap("StockCell(Clone)");
  Tap("Button_Present");
  Wait(0.5f);
  Tap("Button_Yes");
  Wait(0.5f);
  EXPECT_EQ(Capacity(), "28 / 20");
  EXPECT_GT(list.Value(), 0);
  // The position is compared exactly, since building the list again must not move it.
  EXPECT_EQ(list.object().position().y, before);
}

}  // namespace
}  // namespace game
