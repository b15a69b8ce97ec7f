/*
 * Lets guests eat from the trays on the café's counters while the clock is moved by hand. A reply
 * sets the trays, Pass moves the time, and EatFromTrays then settles what has been eaten since: it
 * takes dishes off the trays and pays coins. Time alone changes nothing, so each test calls
 * EatFromTrays before it looks at the coins.
 */
#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "state/cafe/cafe.h"
#include "state/cafe/cafe_trays.h"
#include "state/cafe/floor_plan.h"
#include "state/cafe/furnishings.h"
#include "state/cafe/layout_draft.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/orders/cafe_orders.h"
#include "state/player/user.h"
#include "state/reply/reply.h"
#include "state/reply/reply_dispatch.h"
#include "tests/state/things.h"
#include "wire/api/user.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_customers.h"
#include "wire/structures/user_kitchen.h"

namespace state {
namespace {

using testing::ElementsAre;

constexpr uint64_t kToast = 1001, kCounter = 3;

class TraysTest : public ThingsTest {
 protected:
  // ThingsTest has already reset the player and stopped the clock. A toast costs 7 coins and takes
  // a minute, and the counters have the ids 70 and 71, by which trays refer to them.
  TraysTest() {
    master::Set<wire::Dish>(
        {{._id = kToast, ._price = 7, ._tray_services_num = 1, ._tray_services_time = Minutes(1)}});
    master::Set<wire::Grade>({{1, kToast, 0}});
    master::Set<wire::Furniture>({{._id = kCounter, ._width = 1, ._depth = 1, ._category = 3}});
    player_.cafe->furniture->ReplacePieces(
        ListOf<wire::UserCafeFurniture>({{70, kCounter, 1, 1}, {71, kCounter, 2, 1}}));
  }

  // Applies a reply with these trays.
  void Reply(std::vector<wire::UserTrayService> trays) {
    // Dishes and trays get the same list, so that TrayCount and the trays themselves agree.
    const auto list = ListOf(std::move(trays));
    player_.cafe->dishes->Update(list);
    player_.cafe->trays->Update(list);
  }

  Player& player_ = ThePlayer();
};

TEST_F(TraysTest, GuestsEatAndPayUntilTheTrayIsEmpty) {
  player_.cafe->orders->special.Update(ListOf<wire::UserSpecialCustomerCondition>({{1, 5}}));
  CafeTrays& trays = *player_.cafe->trays;
  // Only the first tray remains: there is no counter 404, and the third tray has no toast left.
  // Four toasts of a minute each make the 240 seconds below.
  Reply({{1, 70, kToast, {}, DateTimeNow() + Minutes(4), 4},
         {2, 404, kToast, {}, {}, 4},
         {3, 71, kToast, {}, {}, 0}});
  ASSERT_EQ(trays.all.size(), 1u) << "removed and empty counters are left out";
  const auto tray = trays.all[0];
  EXPECT_EQ(trays.SecondsUntilAllSold(), 240);
  int seen = 0;
  tray->did_eat.Add([&] { ++seen; });
  std::vector<PieceId> empty;
  player_.cafe->did_change_dishes.Add([&](PieceId counter) { empty.push_back(counter); });

  trays.EatFromTrays();
  // Half a second more than a minute, so that exactly one toast is finished.
  Pass(Minutes(1) + base::Duration::Seconds(0.5));
  trays.EatFromTrays();
  EXPECT_EQ(player_.user->status.coin, 7);
  EXPECT_EQ(player_.cafe->orders->special.conditions[0]->arrival_point, 7);

  Reply({{1, 70, kToast, {}, DateTimeNow() + Minutes(3), 3}});
  EXPECT_EQ(trays.all[0], tray) << "the existing tray is updated, not replaced";

  EXPECT_THAT(empty, testing::IsEmpty());
  // An hour would be enough for 60 toasts, but three are left: 7 + 3 * 7 = 28 coins.
  Pass(Minutes(60));
  trays.EatFromTrays();
  // This is the piece id of the counter, not the 70 that replies use.
  EXPECT_THAT(empty, ElementsAre(1));
  EXPECT_EQ(player_.user->status.coin, 28) << "only the dishes on the tray are paid";
  EXPECT_EQ(player_.cafe->dishes->Find(kToast)->TrayCount(), 0);
  trays.EatFromTrays();
  // Four toasts were sold, so did_eat isn't raised once for each toast.
  EXPECT_EQ(seen, 3);
}

// While the player is away from the café, only replies tell what was earned.
TEST_F(TraysTest, TheCoinsOfAReplyArentEarnedAgain) {
  const auto& cafe = *player_.cafe;
  Reply({{1, 70, kToast, {}, DateTimeNow() + Minutes(4), 4}});
  // One toast is finished but not yet settled when the reply arrives.
  Pass(Minutes(1) + base::Duration::Seconds(0.5));
  state::Reply reply;
  reply.records.push_back(std::make_shared<wire::ResponseUserSync>(
      wire::ResponseUserSync{std::make_shared<wire::User>(wire::User{._coin = 500})}));
  ApplyReply(reply);
  // The toast leaves the tray, but its 7 coins aren't added to the 500 of the reply. The toast of
  // the next minute is paid as usual.
  cafe.trays->EatFromTrays();
  EXPECT_EQ(player_.user->status.coin, 500);
  EXPECT_EQ(cafe.dishes->Find(kToast)->TrayCount(), 3);
  Pass(Minutes(1));
  cafe.trays->EatFromTrays();
  EXPECT_EQ(player_.user->status.coin, 507);
}

// The player takes the chairs away, looks at the prices, and changes nothing after all.
TEST_F(TraysTest, GuestsEatAsFastAsTheSavedLayoutAllows) {
  constexpr uint64_t kTable = 101, kChair = 102;
  master::Set<wire::Furniture>({{._id = kCounter, ._width = 1, ._depth = 1, ._category = 3},
                                {._id = kTable, ._width = 1, ._depth = 1, ._category = 0},
                                {._id = kChair, ._width = 1, ._depth = 1, ._category = 1}});
  const auto& cafe = *player_.cafe;
  cafe.furniture->ReplacePieces(ListOf<wire::UserCafeFurniture>(
      {{70, kCounter, 1, 1}, {71, kTable, 3, 2, 0, true}, {72, kChair, 3, 1, 0, true}}));
  // 56 seconds for each of the 100 toasts, less than the minute of the dish.
  const base::DateTime end = DateTimeNow() + base::Duration::WholeSeconds(100 * 56);
  FloorPlan map({}, cafe.furniture);
  LayoutDraft draft(map);
  map.RemovePiece(map.GetPieces(FurnitureCategory::Chair).front()->piece_id);
  // The reply has to come while the chair is missing from the plan. At a full minute for each
  // toast, none would be finished after the 57 seconds below.
  Reply({{1, 70, kToast, {}, end, 100}});
  draft.ResetFurniture();
  Pass(base::Duration::WholeSeconds(57));
  cafe.trays->EatFromTrays();
  EXPECT_EQ(player_.user->status.coin, 7);
}

}  // namespace
}  // namespace state
