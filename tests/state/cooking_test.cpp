#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/cooking/food_data.h"
#include "state/cooking/stove_data.h"
#include "state/player/user_info.h"
#include "tests/state/things.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user_kitchen.h"

namespace state {
namespace {

using CafeDefine::DishCategory;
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
  DishData toast(kToast);
  toast.SetStockCount(4);
  toast.SetCountOnTray(kTray, 3);
  toast.SetCountOnTray(kOtherTray, 2);
  EXPECT_EQ(toast.TotalCount(), 9);
  EXPECT_FALSE(toast.EatFromTray(kTray, 2));
  EXPECT_EQ(toast.CountOnTray(kTray), 1);
  EXPECT_TRUE(toast.EatFromTray(kTray, 2)) << "empty now";
  EXPECT_FALSE(toast.EatFromTray(kTray, 1));
  toast.ClearTrays();
  EXPECT_EQ(toast.TrayCount(), 0);
  EXPECT_EQ(toast.StockCount(), 4);
}

TEST_F(CookingTest, ADishRisesWithItsGrade) {
  DishData toast(kToast);
  EXPECT_EQ(toast.data.price, 55);
  toast.SetGrade(2, 45);
  EXPECT_EQ(toast.data.price, 60);
  EXPECT_EQ(toast.data.creation_time, Minutes(1));
  EXPECT_EQ(toast.grade.RequireExp(), 15u);
  toast.SetGrade(3, 60);
  EXPECT_TRUE(toast.grade.IsMaxLevel());
  EXPECT_EQ(toast.grade.SpriteName(), "Icon_BigGoldSkill");
}

TEST_F(CookingTest, KnowsItsCategories) {
  const DishMasterData toast(kToast, 0);
  EXPECT_TRUE(toast.IsEventDish());
  EXPECT_TRUE(toast.IsInCategory(DishCategory::Bread));
  EXPECT_TRUE(toast.IsInCategory(DishCategory::Other));
  EXPECT_FALSE(toast.IsInCategory(DishCategory::Rice));
  EXPECT_THAT(toast.RequiredFoodIds(), ElementsAre(7, 8));
  EXPECT_EQ((EventPointResult{10, 3, 20, 350, 30}).TotalPoint(), 135);
}

TEST_F(CookingTest, LevelsRiseOneAtATime) {
  LevelData level(0, 5, {10, 30, 60, 0});
  EXPECT_EQ(level.PercentInt(), 50);
  EXPECT_TRUE(level.GainExp(45));
  EXPECT_EQ(level.level, 1);
  EXPECT_EQ(level.exp, 40u);
  EXPECT_EQ(level.PercentInt(), 99);
  EXPECT_TRUE(LevelData(3, 5, {10, 30, 60, 0}).IsMaxLevel());
  EXPECT_TRUE(DishGrade(0, 0, 0).IsMaxLevel()) << "no dish";
}

TEST_F(CookingTest, AStoveIsFreeWhenItsLastCookingEnds) {
  StoveData stove(301, 4, 70, 1);
  EXPECT_EQ(stove.GetWaitTime(), base::Span{});
  stove.UpdateCook({1, kToast, DateTimeNow() + Minutes(5), 5});
  EXPECT_FALSE(stove.IsFull()) << "one more may wait";
  stove.UpdateCook({2, kToast, DateTimeNow() + Minutes(20), 5});
  EXPECT_TRUE(stove.IsFull());
  EXPECT_EQ(stove.GetWaitTime(), Minutes(20));

  const auto first = stove.CurrentCooking();
  stove.UpdateCook({1, kToast, DateTimeNow(), 6});
  EXPECT_TRUE(first->IsDone()) << "who holds a cooking sees its news";
  EXPECT_TRUE(stove.IsCooking() && stove.HasFinishedDish());
  stove.RemoveCook(1);
  EXPECT_EQ(stove.CurrentCooking()->id, 2u);

  stove.CurrentCooking()->ForceCookEnd();
  stove.CurrentCooking()->ForceCookContinue();
  Pass(Minutes(60));
  EXPECT_FALSE(stove.HasFinishedDish());
}

TEST_F(CookingTest, TheStockGrowsUpToTwoHundredKinds) {
  int& more = GameDataInfo::Inst().user->user_status.add_dish_stock_count;
  more = 175;
  EXPECT_FALSE(CafeDishInfo::IsStockCapacityCurrentMax()) << "the last five";
  more = 180;
  EXPECT_TRUE(CafeDishInfo::IsStockCapacityCurrentMax());
}

TEST_F(CookingTest, AFoodHasOneIdInTheCafeAndOneInThePuzzle) {
  const auto butter = FoodData::FromCafeFood(8);
  ASSERT_TRUE(butter);
  EXPECT_EQ(butter->puzzle_food_id, 108u);
  EXPECT_EQ(FoodData::FromPuzzleFood(108)->cafe_food_id, 8u);
  EXPECT_EQ(FoodData::FromPuzzleFood(999)->food_name, "BOM");
  EXPECT_EQ(FoodData::FromCafeFood(9), nullptr);

  FoodData piece = *butter;
  const auto bread = FoodData::FromUserFood({1, 7, 30, {}});
  EXPECT_EQ(bread->count, 30);
  EXPECT_FALSE(piece.puzzle_data.CanLinkTo(bread->puzzle_data));
  piece.puzzle_data.connection_other_id.push_back(107);
  EXPECT_TRUE(piece.puzzle_data.CanLinkTo(bread->puzzle_data));
  EXPECT_TRUE(bread->puzzle_data.CanLinkTo(piece.puzzle_data));
  EXPECT_FALSE(butter->puzzle_data.CanLinkTo(bread->puzzle_data)) << "a copy has rules of its own";
}

TEST_F(CookingTest, PicturesAreBundledByTen) {
  EXPECT_EQ(DishAssetInfo::GetAtlasAssetName(10), "at_cuisine0000");
  EXPECT_EQ(DishAssetInfo::GetAtlasAssetName(1234), "at_cuisine1230");
  EXPECT_EQ(DishAssetInfo::GetSpriteName(12), "Cuisine00012_Icon");
  EXPECT_EQ(FoodAssetInfo::GetAtlasAssetName(11), "at_foodp0010");
  EXPECT_EQ(FoodAssetInfo::GetAtlasAssetName(999), "at_bom");
  EXPECT_EQ(FoodAssetInfo::GetCafeFileName(12), "FoodC_00000012");
}

}  // namespace
}  // namespace state
