/*
 * Tests how deliveries are received, when an uptension begins and what bonus follows, using given
 * draws so that the outcome is fixed.
 */
#include "wire/rules/uptension.h"

#include <gtest/gtest.h>

namespace wire::rules {
namespace {

using enum OrderDeliveryResult;

TEST(UptensionTest, BetterDishesAreMoreLikelyToPlease) {
  int often[5][4] = {};
  for (int grade = 0; grade < 5; ++grade) {
    // All hundred draws are tried, which turns the counters into exact percentages.
    for (int draw = 0; draw < 100; ++draw) {
      ++often[grade][static_cast<int>(GetDeliveryResult(grade, false, draw))];
    }
  }
  EXPECT_EQ(often[0][static_cast<int>(Satisfactory)], 40);
  EXPECT_EQ(often[0][static_cast<int>(Super)], 0);
  EXPECT_EQ(often[2][static_cast<int>(Super)], 5);
  EXPECT_EQ(often[3][static_cast<int>(Super)], 5) << "gold has the same chances as silver";
  EXPECT_EQ(GetDeliveryResult(0, true, 0), Super);
}

TEST(UptensionTest, ChancesAndBonusesAreRoundedDown) {
  EXPECT_TRUE(BeginsUptension(10, CustomerKind::Vip, 179));
  EXPECT_FALSE(BeginsUptension(10, CustomerKind::Vip, 180));
  // The chance is cut to 10 % before the draw is compared, so 100 of 1000 already loses.
  EXPECT_FALSE(BeginsUptension(7, CustomerKind::Special, 100));  // 10.5 %
  EXPECT_FALSE(BeginsUptension(0, CustomerKind::Vip, 0));
  EXPECT_EQ(GetBonus(95, Normal), 0);
  // The three bonuses are 10, 30 and 50 % of 95, each without its fraction: 9.5, 28.5 and 47.5.
  EXPECT_EQ(GetBonus(95, Satisfactory), 9);
  EXPECT_EQ(GetBonus(95, Very), 28);
  EXPECT_EQ(GetBonus(95, Super), 47);
}

}  // namespace
}  // namespace wire::rules
