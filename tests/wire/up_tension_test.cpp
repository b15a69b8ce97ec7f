/*
 * Checks the odds and bonuses of deliveries through GetDeliveryResult, GetUpTensionLottery and
 * GetBonus, with the draw passed in instead of taken at random.
 */
#include "wire/rules/up_tension.h"

#include <gtest/gtest.h>

namespace wire::rules {
namespace {

using enum OrderDeliveryResult;
using SymbolDefine::Customer;

TEST(UpTensionTest, BetterDishesAreReceivedBetter) {
  int often[5][4] = {};
  for (int grade = 0; grade < 5; ++grade) {
    // Each draw from 0 to 99 occurs once, so the counts are percentages.
    for (int draw = 0; draw < 100; ++draw) {
      ++often[grade][static_cast<int>(GetDeliveryResult(grade, false, draw))];
    }
  }
  EXPECT_EQ(often[0][static_cast<int>(Satisfactory)], 40);
  EXPECT_EQ(often[0][static_cast<int>(Super)], 0);
  EXPECT_EQ(often[2][static_cast<int>(Super)], 5);
  EXPECT_EQ(often[3][static_cast<int>(Super)], 5) << "gold";
  EXPECT_EQ(GetDeliveryResult(0, true, 0), Super);
}

TEST(UpTensionTest, ChancesAndBonusesAreCutToWholeNumbers) {
  // Draws count thousandths: 10 % becomes 18 % for a Vip, so 179 is the last draw that wins.
  EXPECT_TRUE(GetUpTensionLottery(10, Customer::Vip, 179));
  EXPECT_FALSE(GetUpTensionLottery(10, Customer::Vip, 180));
  EXPECT_FALSE(GetUpTensionLottery(7, Customer::Special, 100));  // 10.5 %
  EXPECT_FALSE(GetUpTensionLottery(0, Customer::Vip, 0));
  EXPECT_EQ(GetBonus(95, Normal), 0);
  // A tenth of 95 is 9.5, cut to 9.
  EXPECT_EQ(GetBonus(95, Satisfactory), 9);
  EXPECT_EQ(GetBonus(95, Very), 28);
  EXPECT_EQ(GetBonus(95, Super), 47);
}

}  // namespace
}  // namespace wire::rules
