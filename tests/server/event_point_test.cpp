/*
 * Checks how a player earns event points during a festival, partly through the requests a phone
 * sends and partly by calling the rules on the player inside world.Change. The date in world.now
 * decides which festival is running, so changing the clock is how a test moves between cases.
 * Dishes bring the points, an item raises what they bring for a while, and a costume counts in one
 * festival only. Expected points and percentages are derived from TestTables(), so they follow the
 * tables.
 */
#include "wire/api/event_point.h"

#include <cstdint>
#include <optional>
#include <utility>

#include "server/rules/cafe_effects.h"
#include "server/rules/deliveries.h"
#include "server/rules/wealth.h"
#include "tests/server/world.h"
#include "wire/api/cafe.h"
#include "wire/api/tray_service.h"

namespace server {
namespace {

TEST(EventPoints, AnItemAddsPointsToTheRunningFestival) {
  constexpr uint64_t kFlag = 103;
  World world;
  world.now = *base::DateTime::Parse("2026-01-03 12:00:00");  // another festival
  Phone phone = world.NewPlayer();
  const wire::RequestEventPointStartByItem use{kFlag};
  EXPECT_EQ(phone.Try(use), ResponseCode::EventPointExpiredByReceived);

  world.now = *base::DateTime::Parse("2026-04-01 12:00:00");
  phone.LogIn();
  EXPECT_EQ(phone.Try(wire::RequestEventPointStartByItem{102}), ResponseCode::BaseInvalidRequestParam);
  const auto reply = phone.Ask<wire::ResponseEventPointStartByItem>(use);
  ASSERT_EQ(reply->_user_event_point_list.size(), 1u);
  const wire::UserEventPoint& points = *reply->_user_event_point_list[0];
  EXPECT_EQ(points._point, 0);
  EXPECT_EQ(points._event_point_up_end_datetime, world.now + base::Duration::WholeSeconds(3600));
  EXPECT_EQ(reply->_user_item_list[0]->_num, 0);
  EXPECT_EQ(world.api.EventPoints("nobody", points._event_point_id), std::nullopt);
  // The item's count is already 0 here, yet the answer is about the running bonus, so that is
  // checked before the count.
  EXPECT_EQ(phone.Try(use), ResponseCode::EventPointAlreadyEventPointUped);
}

TEST(EventPoints, ComeFromTheDishesOfTheFestival) {
  constexpr uint64_t kTree = 2005;
  World world;
  world.now = *base::DateTime::Parse("2026-12-24 12:00:00");
  Phone phone = world.NewPlayer();
  world.Change(phone, [](Player& player) { Give(player, wire::Wealth::Dishes, kTree, 6); });
  wire::Id<wire::UserCafeFurniture> counter;
  for (const auto& piece :
       phone.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{})->_user_cafe_furniture_list) {
    if (piece->_furniture_id == 3) counter = piece->_id;
  }
  ASSERT_EQ(phone.Try(wire::RequestTrayServiceSetFromStock{counter, kTree, 6}), ResponseCode::BaseSuccess);
  const auto points = [&] {
    int32_t sum = 0;
    for (const auto& row :
         phone.Ask<wire::ResponseEventPointGetList>(wire::RequestEventPointGetList{})->_user_event_point_list)
      sum += row->_point;
    return sum;
  };
  // Putting dishes on the counter earns nothing yet; the points come as time passes.
  EXPECT_EQ(points(), 0);
  world.Wait(3600);
  // An hour is enough for all six dishes, and each adds the points its table row gives.
  EXPECT_EQ(points(), 6 * TestTables().dishes.Get(kTree)._event_point);
}

TEST(EventPoints, AnItemAddsToThoseOfDishes) {
  constexpr uint64_t kDumplings = 2002, kFlag = 103;
  const int32_t usual = 12 * TestTables().dishes.Get(kDumplings)._event_point;
  for (const bool has_flag : {false, true}) {
    World world;
    Phone phone = world.NewPlayer();
    int32_t points = 0;
    if (has_flag) EXPECT_EQ(phone.Try(wire::RequestEventPointStartByItem{kFlag}), ResponseCode::BaseSuccess);
    world.Change(phone, [&](Player& player) {
      EarnEventPoints(player, player.tables.dishes.Get(kDumplings), 12);
      // A row must exist by now, with or without the item. Using the item opens one with 0 points,
      // so the sum is still that of the twelve dishes alone.
      points = player.event_points.Everything().at(0)->_point;
    });
    // The item adds three tenths, in whole numbers: 120 points would become 156, and 12 would
    // become 15, as the division drops the rest.
    EXPECT_EQ(points, has_flag ? usual * 13 / 10 : usual);
  }
}

// The effect applies only in its own festival, as its description says; the game must compute the same.
TEST(EventPoints, ClothesAddPointsOnlyInTheirOwnFestival) {
  constexpr uint64_t kHarbour = 60000002;
  World world;
  Phone phone = world.NewPlayer();
  const auto* promise =
      TestTables().costume_effects.Find(&wire::AvatarCostumeEffect::_avatar_costume_id, kHarbour);
  ASSERT_TRUE(promise);
  CafeEffects effects;
  for (const auto& [day, percent] :
       {std::pair("2026-04-01 12:00:00", promise->_effect_value), std::pair("2026-12-24 12:00:00", 0.f)}) {
    world.now = *base::DateTime::Parse(day);
    phone.LogIn();
    world.Change(phone, [&](Player& player) {
      const auto cloth = static_cast<int32_t>(wire::AvatarSlot::Cloth);
      player.worn.GetOrAdd(&wire::UserEquipAvatarCostume::_equipable_type, cloth)._avatar_costume_id =
          kHarbour;
      // The effects are copied out so that they can be compared after the change has ended.
      effects = EffectsOf(player);
    });
    EXPECT_EQ(effects.festival_clothes, percent) << day;
  }
}

}  // namespace
}  // namespace server
