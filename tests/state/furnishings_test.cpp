/*
 * Tests how the café's furniture records follow the server's replies and the master tables. Each
 * test sets the table rows it needs, feeds the records a layout, a user or a tutorial step, and
 * then reads back piece numbers, limits or effects. The fixture supplies one table, one chair and
 * one plant as the known kinds.
 */
#include "state/cafe/furnishings.h"

#include <cstdint>
#include <vector>

#include "state/missions/events.h"
#include "tests/state/things.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/master_schedules.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"

namespace state {
namespace {

using testing::ElementsAre;

constexpr uint64_t kTable = 101, kChair = 201, kPlant = 501;

wire::Furniture Kind(uint64_t id, FurnitureCategory category) {
  return {._id = id, ._width = 1, ._depth = 1, ._category = static_cast<int32_t>(category)};
}

class FurnishingsTest : public ThingsTest {
 protected:
  FurnishingsTest() {
    master::Set<wire::Furniture>({Kind(kTable, FurnitureCategory::Table),
                                  Kind(kChair, FurnitureCategory::Chair),
                                  Kind(kPlant, FurnitureCategory::Ornament)});
  }

  // Lists the records' own piece numbers in their order, which are not the ids that the server
  // uses.
  std::vector<PieceId> Numbers() const {
    std::vector<PieceId> numbers;
    for (const auto& item : furniture_.pieces) numbers.push_back(item->piece_id);
    return numbers;
  }

  Furnishings furniture_;
};

TEST_F(FurnishingsTest, FollowsTheServersLayout) {
  // The server's ids 70 and 71 become pieces 1 and 2; FindPiece takes the server's id.
  furniture_.ReplacePieces(ListOf<wire::UserCafeFurniture>({{70, kTable, 1, 1, 0}, {71, kChair, 2, 1, 3}}));
  EXPECT_THAT(Numbers(), ElementsAre(1, 2));
  EXPECT_EQ(furniture_.FindPiece(71)->piece_id, 2u);
  furniture_.ReplacePieces(wire::List<wire::UserCafeFurniture>());
  EXPECT_EQ(Numbers().size(), 2u) << "a reply without the list changes nothing";
  // Unlike the default-constructed list above, a list that is present but empty clears the layout.
  furniture_.ReplacePieces(ListOf<wire::UserCafeFurniture>({}));
  EXPECT_TRUE(Numbers().empty());
}

TEST_F(FurnishingsTest, SizeAndLimitsFollowFromLevelAndExpansions) {
  master::Set<wire::AddCafeSpace>({{1, 0, 6, 40, 2500}, {2, 1, 7, 50, 7500}});
  master::Set<wire::Level>(
      {{._id = 3, ._add_cafe_space_limit = 2, ._cafe_stove_limit = 4, ._cafe_table_limit = 5}});
  // One expansion selects the second row: height 7 and 7500 coins for the next. The maximum of 8
  // is in neither row; it matches the 6 squares of the first row plus the 2 expansions that level
  // 3 allows.
  furniture_.Update(wire::User{._lv = 3, ._add_cafe_space_count = 1});
  EXPECT_EQ(furniture_.floor_height, 7);
  EXPECT_EQ(furniture_.max_floor_width, 8);
  EXPECT_EQ(furniture_.next_need_coins, 7500);
  EXPECT_EQ(furniture_.max_layout_stove, 4);
}

TEST_F(FurnishingsTest, TheFirstStepsLeaveOneChairToPlace) {
  master::Set<wire::CafeFurnitureDefault>({{1, kPlant, 5, 5}, {2, kTable, 3, 2}, {3, kChair, 2, 2}});
  // With false the chair is held back and offered in the shop; with true it is placed as piece 3.
  furniture_.TutorialUpdateDeploy(false);
  furniture_.TutorialUpdateShop();
  EXPECT_THAT(Numbers(), ElementsAre(1, 2));
  EXPECT_EQ(furniture_.shop.at(0)->_id, kChair);
  furniture_.TutorialUpdateDeploy(true);
  EXPECT_THAT(Numbers(), ElementsAre(1, 2, 3));
}

TEST_F(FurnishingsTest, EffectsDependOnTheRunningFestival) {
  master::Set<wire::FurnitureEffect>({{1, kTable, "", 2, 3}, {2, kPlant, "", 3, 5}});
  master::Set<wire::Event>({{8, "another"}, {9, "祭"}});
  // The table's effect belongs to event 8 and the plant's to event 9. Once event 9 runs, just the
  // plant's 5 counts.
  master::Set<wire::EventFurnitureEffect>({{1, 8, 1}, {2, 9, 2}});
  furniture_.ReplacePieces(ListOf<wire::UserCafeFurniture>({{70, kTable}, {71, kPlant}}));
  EXPECT_EQ(furniture_.Efficacy().cafe_factor_currency, 0);
  EXPECT_EQ(furniture_.Efficacy().event_point_up, 0);

  master::Set<wire::EventPoint>({{4, 9, "点"}});
  master::Set<wire::ScheduleRecent>({{6, 3, 9}});
  ThePlayer().schedule->Update(
      ListOf<wire::ScheduleRecentSetting>({{1, 6, DateTimeNow(), DateTimeNow() + Minutes(60)}}));
  // The search for running events comes after the schedule has its period.
  ThePlayer().events->FindRunningEvents();
  EXPECT_EQ(furniture_.Efficacy().cafe_factor_currency, 0);
  EXPECT_EQ(furniture_.Efficacy().event_point_up, 5);
}

}  // namespace
}  // namespace state
