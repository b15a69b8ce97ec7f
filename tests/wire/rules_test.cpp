/*
 * Checks the rules for growth by level, dish prices, takeout orders, stage prizes and trays
 * against worked values. The cases lie mostly at the limits, where a changed rounding or
 * comparison shows first: first and final levels, scores right on a boundary, empty lists and
 * times past the end.
 */
#include <gtest/gtest.h>

#include <cstdint>
#include <vector>

#include "wire/rules/dishes.h"
#include "wire/rules/growth.h"
#include "wire/rules/prizes.h"
#include "wire/rules/trays.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_puzzle.h"

namespace wire::rules {
namespace {

// Growth takes a type, a level and the final level. Halfway, at level 11 of 21, type 0 is on the
// straight line at 150, type 1 ahead of it at 170 and type 2 behind it at 129. An unknown type
// gives 0, a final level of 1 gives the minimum, and the maximum may be below the minimum.
TEST(Growth, FollowsItsCurveBetweenExactEnds) {
  const struct {
    Growth growth;
    int64_t min, max, value;
  } cases[] = {
      {{0, 1, 21}, 100, 200, 100}, {{0, 11, 21}, 100, 200, 150}, {{0, 21, 21}, 100, 200, 200},
      {{1, 1, 21}, 100, 200, 100}, {{1, 11, 21}, 100, 200, 170}, {{1, 21, 21}, 100, 200, 200},
      {{2, 1, 21}, 100, 200, 100}, {{2, 11, 21}, 100, 200, 129}, {{2, 21, 21}, 100, 200, 200},
      {{0, 1, 1}, 100, 200, 100},  {{3, 11, 21}, 100, 200, 0},   {{0, 11, 21}, 200, 100, 150},
  };
  for (const auto& c : cases) {
    EXPECT_EQ(c.growth.Value(c.min, c.max), c.value) << c.growth.type << " at level " << c.growth.level;
  }
}

TEST(Growth, ACutOfManyMinutesIsWholeAtTheFinalLevel) {
  CardSpecialtyFood specialty;
  specialty._cooking_time_short_min = base::Duration::Seconds(61.9);
  specialty._cooking_time_short_max = base::Duration::WholeSeconds(900);
  for (const int32_t type : {0, 1, 2}) {
    // The inner parentheses keep the macro from splitting its arguments at the commas in the
    // braces. The fraction of 61.9 seconds is dropped.
    EXPECT_EQ((Growth{type, 1, 50}.CookingTimeCut(specialty)), base::Duration::WholeSeconds(61));
    EXPECT_EQ((Growth{type, 50, 50}.CookingTimeCut(specialty)), base::Duration::WholeSeconds(900));
  }
}

TEST(Dishes, RiseWithTheirGrade) {
  const int32_t prices[] = {55, 56, 60, 63};
  for (int32_t grade = 0; grade < 4; ++grade) EXPECT_EQ(PriceAtGrade(55, grade), prices[grade]);
  EXPECT_FLOAT_EQ(ExpAtGrade(100, 2), 110);
}

TEST(Dishes, WhatATakeoutCustomerPays) {
  // The percentage is cut to whole coins before it is added: 15 % of 99 is 14, so three portions
  // at 113 and 50 on top make 389.
  EXPECT_EQ(OrderCoin(99, 15, 3, 50), 389);
  // Cutting goes towards zero: -4.95 becomes -4, which leaves 95 and not 94.
  EXPECT_EQ(OrderCoin(99, -5, 1, 0), 95);
  EXPECT_EQ(OrderExp(12, 10, 2, 5), 31);
}

// The share is the number of ranks completed plus the way to the next: 2500 lies 1500 of 2000
// points past the second boundary, so 1.75. The top rank counts as complete at once, hence 3.
TEST(Prizes, FollowTheRankThatTheScoreReaches) {
  const StageScore rows[] = {
      {._rank = 1}, {._boundary_score = 1000, ._rank = 2}, {._boundary_score = 3000, ._rank = 3}};
  const std::vector<const StageScore*> ranks = {&rows[0], &rows[1], &rows[2]};
  const struct {
    int64_t score;
    int32_t rank;
    float share;
  } cases[] = {{0, 1, 0}, {500, 1, 0.5f}, {1000, 2, 1}, {2500, 2, 1.75f}, {3000, 3, 3}, {1LL << 40, 3, 3}};
  for (const auto& c : cases) {
    EXPECT_EQ(RankOf(ranks, c.score)->_rank, c.rank) << c.score;
    EXPECT_FLOAT_EQ(RankShare(ranks, c.score), c.share) << c.score;
  }
  EXPECT_EQ(RankOf({}, 5), nullptr);
  EXPECT_EQ(RankShare({}, 5), 0);

  const Stage stage{._vege_id1 = 1003, ._vege_id3 = 1001};
  const StageScore rank{._get_food_num1 = 7, ._get_food_num2 = 6, ._get_food_num3 = 5};
  // Amounts belong to the food with the same number; the second food isn't set, so its 6 are left
  // out.
  EXPECT_EQ(PrizesAt(rank, stage), (std::vector<Prize>{{1003, 7}, {1001, 5}}));
}

TEST(Trays, EmptyFasterWithTables) {
  const base::Duration minute = base::Duration::WholeSeconds(60);
  const float seconds[] = {60, 56, 53, 49};
  for (int32_t tables = 0; tables < 4; ++tables)
    EXPECT_EQ(SecondsPerUnit(minute, 0, tables), seconds[tables]);
  // The second argument is a percentage added to the time.
  EXPECT_EQ(SecondsPerUnit(minute, 20, 0), 72);
  EXPECT_EQ(SecondsPerUnit(minute, -20, 0), 48);
}

// Units are counted back from the end of the tray: with 170 seconds left at 60 each, three of four
// are still to go, so one is gone. Negative values of seconds_left lie after the end.
TEST(Trays, PortionsAreSoldOneByOne) {
  const base::DateTime end = base::DateTime::FromUnix(1'000'000);
  const auto gone = [&](int32_t count, int32_t per_unit, float seconds, int64_t seconds_left) {
    return Tray{count, per_unit, seconds, end}.UnitsGone(end - base::Duration::WholeSeconds(seconds_left));
  };
  EXPECT_EQ(gone(4, 1, 60, 250), 0);
  EXPECT_EQ(gone(4, 1, 60, 170), 1);
  EXPECT_EQ(gone(3, 1, 60, 50), 2);
  EXPECT_EQ(gone(1, 1, 60, -10), 1);
  EXPECT_EQ(gone(4, 1, 60, -3600), 4) << "not more than there were";
  EXPECT_EQ(gone(5, 2, 60, -30), 2) << "the fifth dish goes one unit later";
  EXPECT_EQ(gone(5, 2, 60, -61), 3);
  EXPECT_EQ(gone(4, 1, 0, 0), 4) << "a dish without a time is gone at once";
}

}  // namespace
}  // namespace wire::rules
