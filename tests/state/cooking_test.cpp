/*
 * Checks the counts, values and times of the café's kitchen. One dish with four grades and two
 * ingredients is set in the master tables, and the tests build dishes, recipes, stoves and foods
 * from it. Most objects are made directly in a test and changed by a few calls whose order
 * matters, such as filling a tray before guests eat from it. Ingredients are looked up by two
 * kinds of id, one for the café and one for the puzzle.
 */
#include <cstdint>

#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/food.h"
#include "state/cooking/stove.h"
#include "state/player/user.h"
#include "tests/state/things.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user_kitchen.h"

namespace state {
namespace {

using testing::ElementsAre;

constexpr uint64_t kToast = 1001, kTray = 12, kOtherTray = 13;

class CookingTest : public ThingsTest {
 protected:
  CookingTest() {
    master::Set<wire::Dish>({{._id = kToast,
                              ._name = "トースト",
                              ._create_num = 5,
                              ._price = 55,
                              ._exp = 100,
                              ._tray_services_num = 1,
                              ._filter_category1 = 10,
                              ._filter_category2 = 3,
                              ._filter_category3 = 11}});
    // The last column holds the points needed for the next grade. The 0 in the last row means that
    // there is none.
    master::Set<wire::Grade>({{1, kToast, 0, Minutes(2), 10},
                              {2, kToast, 1, Minutes(2), 30},
                              {3, kToast, 2, Minutes(1), 60},
                              {4, kToast, 3, Minutes(1), 0}});
    master::Set<wire::NeedFood>({{1, kToast, 0, 7, 2}, {2, kToast, 0, 8, 1}});
    master::Set<wire::Food>({{7, 0, "パン"}, {8, 1, "バター"}});
    master::Set<wire::Vege>({{107, 1, 0, 0, 7}, {108, 2, 0, 0, 8}});
  }
};

TEST_F(CookingTest, GuestsEmptyATray) {
  Dish toast(kToast);
  toast.SetStockCount(4);
  toast.SetCountOnTray(kTray, 3);
  toast.SetCountOnTray(kOtherTray, 2);
  EXPECT_EQ(toast.TotalCount(), 9);
  // The result tells whether this call emptied the tray: 3 - 2 leaves 1. Asking for 2 then takes
  // just the last one and gives true, while a tray that was already empty gives false.
  EXPECT_FALSE(toast.EatFromTray(kTray, 2));
  EXPECT_EQ(toast.CountOnTray(kTray), 1);
  EXPECT_TRUE(toast.EatFromTray(kTray, 2)) << "the tray is empty now";
  EXPECT_FALSE(toast.EatFromTray(kTray, 1));
  // What lay on the trays is dropped and doesn't go back to the stock, which stays at 4.
  toast.ClearTrays();
  EXPECT_EQ(toast.TrayCount(), 0);
  EXPECT_EQ(toast.StockCount(), 4);
}

TEST_F(CookingTest, ADishIsWorthMoreWithItsGrade) {
  Dish toast(kToast);
  EXPECT_EQ(toast.recipe.price, 55);
  toast.SetGrade(2, 45);
  EXPECT_EQ(toast.recipe.price, 60);
  EXPECT_EQ(toast.recipe.creation_time, Minutes(1));
  // Grade 2 needs 60 points, so 60 - 45 = 15 are missing.
  EXPECT_EQ(toast.grade.RequireExp(), 15u);
  toast.SetGrade(3, 60);
  EXPECT_TRUE(toast.grade.IsMaxLevel());
  EXPECT_EQ(toast.grade.SpriteName(), "Icon_BigGoldSkill");
}

TEST_F(CookingTest, KnowsItsCategories) {
  const Recipe toast(kToast, 0);
  EXPECT_TRUE(toast.IsEventDish());
  EXPECT_TRUE(toast.IsInCategory(DishCategory::Bread));
  EXPECT_TRUE(toast.IsInCategory(DishCategory::Other));
  EXPECT_FALSE(toast.IsInCategory(DishCategory::Rice));
  EXPECT_THAT(toast.RequiredFoodIds(), ElementsAre(7, 8));
  EXPECT_EQ((EventPointResult{10, 3, 20, 350, 30}).TotalPoint(), 135);
}

TEST_F(CookingTest, LevelsRiseOneAtATime) {
  Level level(0, 5, {10, 30, 60, 0});
  EXPECT_EQ(level.PercentInt(), 50);
  // 5 + 45 = 50 points pay the 10 of level 0 and leave 40. That is more than the 30 of level 1,
  // yet one call raises only one level, and the percentage stops at 99.
  EXPECT_TRUE(level.GainExp(45));
  EXPECT_EQ(level.level, 1);
  EXPECT_EQ(level.exp, 40u);
  EXPECT_EQ(level.PercentInt(), 99);
  EXPECT_TRUE(Level(3, 5, {10, 30, 60, 0}).IsMaxLevel());
  EXPECT_TRUE(DishGrade(0, 0, 0).IsMaxLevel()) << "an unknown dish has no next grade";
}

TEST_F(CookingTest, AStoveIsFreeWhenItsLastCookingEnds) {
  Stove stove(301, 4, 70, 1);
  EXPECT_EQ(stove.GetWaitTime(), base::Duration{});
  stove.UpdateCooking({1, kToast, DateTimeNow() + Minutes(5), 5});
  EXPECT_FALSE(stove.IsFull()) << "a second dish may wait";
  stove.UpdateCooking({2, kToast, DateTimeNow() + Minutes(20), 5});
  EXPECT_TRUE(stove.IsFull());
  // The wait lasts until the later of the two ends; the 5 and 20 minutes aren't added up.
  EXPECT_EQ(stove.GetWaitTime(), Minutes(20));

  const auto first = stove.CurrentCooking();
  stove.UpdateCooking({1, kToast, DateTimeNow(), 6});
  EXPECT_TRUE(first->IsDone()) << "the existing object is updated, not replaced";
  EXPECT_TRUE(stove.IsCooking() && stove.HasFinishedDish());
  // Once the finished cooking is gone, the waiting one becomes the current one.
  stove.RemoveCooking(1);
  EXPECT_EQ(stove.CurrentCooking()->id, 2u);

  stove.CurrentCooking()->ForceCookEnd();
  // The later call wins over ForceCookEnd and also over the clock: the cooking was due after 20
  // minutes but isn't finished after 60.
  stove.CurrentCooking()->ForceCookContinue();
  Pass(Minutes(60));
  EXPECT_FALSE(stove.HasFinishedDish());
}

TEST_F(CookingTest, TheStockGrowsUpToTwoHundredKinds) {
  // A reference into the player's status, so each assignment below takes effect at once for the
  // static question.
  int& more = ThePlayer().user->status.add_dish_stock_count;
  more = 175;
  EXPECT_FALSE(CafeDishes::IsStockCapacityCurrentMax()) << "there is room for five more kinds";
  more = 180;
  EXPECT_TRUE(CafeDishes::IsStockCapacityCurrentMax());
}

TEST_F(CookingTest, AFoodHasDifferentIdsInCafeAndPuzzle) {
  const auto butter = Food::FromCafeFood(8);
  ASSERT_TRUE(butter);
  EXPECT_EQ(butter->puzzle_food_id, 108u);
  EXPECT_EQ(Food::FromPuzzleFood(108)->cafe_food_id, 8u);
  // An unknown puzzle id still gives a food, named "BOM", whereas an unknown café id gives null.
  EXPECT_EQ(Food::FromPuzzleFood(999)->food_name, "BOM");
  EXPECT_EQ(Food::FromCafeFood(9), nullptr);

  Food piece = *butter;
  const auto bread = Food::FromUserFood({1, 7, 30, {}});
  EXPECT_EQ(bread->count, 30);
  EXPECT_FALSE(piece.piece_rules.CanLinkTo(bread->piece_rules));
  // 107 is the puzzle id of bread. It is enough that one of the two lists the other: the link then
  // holds in both directions.
  piece.piece_rules.connection_other_id.push_back(107);
  EXPECT_TRUE(piece.piece_rules.CanLinkTo(bread->piece_rules));
  EXPECT_TRUE(bread->piece_rules.CanLinkTo(piece.piece_rules));
  EXPECT_FALSE(butter->piece_rules.CanLinkTo(bread->piece_rules))
      << "changing a copy doesn't change the original";
}

TEST_F(CookingTest, PicturesAreBundledByTen) {
  // A bundle ends with the full ten: 10 still belongs to 0000, and 11 is the first in 0010. So 1
  // is taken off before rounding down.
  EXPECT_EQ(DishPictures::GetAtlasAssetName(10), "at_cuisine0000");
  EXPECT_EQ(DishPictures::GetAtlasAssetName(1234), "at_cuisine1230");
  EXPECT_EQ(DishPictures::GetSpriteName(12), "Cuisine00012_Icon");
  EXPECT_EQ(FoodPictures::GetAtlasAssetName(11), "at_foodp0010");
  EXPECT_EQ(FoodPictures::GetAtlasAssetName(999), "at_bom");
  EXPECT_EQ(FoodPictures::GetCafeFileName(12), "FoodC_00000012");
}

}  // namespace
}  // namespace state
