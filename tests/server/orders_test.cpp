// Guests with orders: visits, payments, and ends of visits.

#include <gmock/gmock.h>

#include <cstdint>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "server/rules/deliveries.h"
#include "server/rules/guests.h"
#include "server/rules/wealth.h"
#include "tests/server/world.h"
#include "wire/records.h"
#include "wire/rules/dishes.h"
#include "wire/symbols.h"
#include "wire/values.h"

namespace server {
namespace {

using wire::CustomerStatus;
using wire::Wealth;

// One new player at a café of level 3. Do changes the player's data directly, as do Stock and
// RaiseCafeTo, which use it; the other methods send requests like the game.
class Orders : public testing::Test {
 protected:
  void Do(const std::function<void(Player&)>& change) { world.Change(phone, change); }
  // Adds to what is there. A test that needs an exact number has to empty the stock first.
  void Stock(wire::Id<wire::Dish> dish, int32_t count) {
    Do([=](Player& player) { Give(player, Wealth::Dishes, dish, count); });
  }
  // Earns one point at a time, so the café rises by the usual rules and stops as soon as it
  // reaches the level. The level must be one that experience can reach, or the loop doesn't end.
  void RaiseCafeTo(int32_t level) {
    Do([=](Player& player) {
      while (player.user->_lv < level) EarnExp(player, 1);
    });
  }
  std::shared_ptr<wire::User> User() {
    return phone.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data;
  }
  std::shared_ptr<wire::ResponseCustomerGetList> List() {
    return phone.Ask<wire::ResponseCustomerGetList>(wire::RequestCustomerGetList{});
  }
  auto Takeouts() {
    return phone.Ask<wire::ResponseCustomerComingTakeout>(wire::RequestCustomerComingTakeout{})
        ->_user_arrival_takeout_customer_list;
  }
  // Visits of the first special guest at a new café.
  std::vector<std::shared_ptr<wire::UserArrivalSpecialCustomer>> Specials() {
    auto guests = phone.Ask<wire::ResponseCustomerComingSpecial>(wire::RequestCustomerComingSpecial{})
                      ->_arrival_special_customer_list.Elements();
    // Compares names and not ids, because one person has several ids: at level 18 the same guest
    // comes as 12, 6 and 11.
    std::erase_if(guests, [](const auto& guest) {
      return TestTables().special_customers.Get(guest->_special_customer_id)._name != "ナゾミ";
    });
    return guests;
  }
  // Sells bread for more coins than a special guest needs to come.
  void SellBread() {
    wire::Id<wire::UserCafeFurniture> counter;
    for (const auto& piece :
         phone.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{})->_user_cafe_furniture_list) {
      if (wire::FurnitureCategory::CateringTable ==
          TestTables().furniture.Get(piece->_furniture_id)._category)
        counter = piece->_id;
    }
    // Needs five pieces of dish 1001 in stock. A new player has them for the first sale; later
    // sales need Stock.
    const auto tray = phone.Ask<wire::ResponseTrayServiceSetFromStock>(
        wire::RequestTrayServiceSetFromStock{counter, 1001, 5});
    // The end of the sale is known only from the reply, so the clock jumps there, and one second
    // further to be past it.
    world.now = tray->_user_tray_service_list.Elements().back()->_tray_services_end_time;
    world.Wait(1);
  }

  World world;  // a festival shortens the pauses of takeout and special guests by a sixth
  Phone phone = world.NewPlayer();
};

TEST_F(Orders, ATakeoutGuestPaysThePromisedPriceAndReturnsAfterAPause) {
  const auto guests = Takeouts();
  ASSERT_EQ(guests.size(), 2u);  // the maximum at level 3
  const wire::UserArrivalTakeoutCustomer guest = *guests[0];
  EXPECT_TRUE(CustomerStatus::Received == guest._customer_status);
  EXPECT_NE(guest._dish_id, 1001u);
  const wire::RequestCustomerDeliveryTakeout deliver{guest._id};

  // With an empty stock the first attempt must fail. Afterwards exactly the ordered number is
  // added, so the delivery leaves 0.
  Do([&](Player& player) {
    for (const auto* dish : player.dishes.Everything()) player.dishes.Change(*dish)._num = 0;
  });
  EXPECT_EQ(phone.Try(deliver), ResponseCode::BaseNotEnoughDish);
  Stock(guest._dish_id, guest._dish_count);
  const auto before = User();
  const auto paid = phone.Ask<wire::ResponseCustomerDeliveryTakeout>(deliver);
  const int32_t price = TestTables().dishes.Get(guest._dish_id)._price;
  // Only the sum is compared with the rule, not how it is divided into base and bonus.
  EXPECT_EQ(paid->_base_coin + paid->_bonus_coin,
            wire::rules::OrderCoin(price, 0, guest._dish_count, guest._order_bonus_coin));
  EXPECT_EQ(paid->_user_data->_coin, before->_coin + paid->_base_coin + paid->_bonus_coin);
  EXPECT_EQ(paid->_bonus_exp, guest._order_bonus_exp);
  EXPECT_EQ(paid->_user_data->_exp, before->_exp + paid->_base_exp + paid->_bonus_exp);
  EXPECT_EQ(paid->_user_dish_list[0]->_num, 0);
  EXPECT_EQ(phone.Try(deliver), ResponseCode::CustomerStatusCleared);

  // Closes the other order. Both guests rest, and nobody replaces them, because there are no others at this
  // level.
  EXPECT_EQ(phone.Try(wire::RequestCustomerForceClosedTakeout{guests[1]->_id}), ResponseCode::BaseSuccess);
  EXPECT_TRUE(Takeouts().empty());
  int64_t pause = 0;
  // The length is taken from the rule, because the festival changes it. Both orders ended at the
  // same moment, so both guests return in the same second.
  Do([&](Player& player) { pause = static_cast<int64_t>(TakeoutPause(player).TotalSeconds()); });
  world.Wait(pause - 1);
  EXPECT_TRUE(Takeouts().empty());
  world.Wait(1);
  EXPECT_EQ(Takeouts().size(), 2u);
  RaiseCafeTo(7);
  EXPECT_EQ(Takeouts().size(), 2u) << "a third guest could come at this level, but there is room for two";
}

TEST_F(Orders, ASpecialGuestIsServedInNineStepsAndThanksFourTimes) {
  EXPECT_TRUE(Specials().empty());
  SellBread();
  const auto guests = Specials();
  ASSERT_EQ(guests.size(), 1u);
  const auto id = guests[0]->_id;
  EXPECT_TRUE(CustomerStatus::Coming == guests[0]->_customer_status);
  const auto orders = phone.Ask<wire::ResponseCustomerTouchSpecial>(wire::RequestCustomerTouchSpecial{id})
                          ->_arrival_special_customer_order_list;
  ASSERT_EQ(orders.size(), 3u);
  // A second request changes nothing.
  EXPECT_EQ(phone.Ask<wire::ResponseCustomerTouchSpecial>(wire::RequestCustomerTouchSpecial{id})
                ->_arrival_special_customer_order_list.size(),
            3u);

  // The coins are added up from the payments alone. The check after each delivery would therefore
  // notice a reward that went to the account instead of the present box.
  int32_t coins = User()->_coin, thanks = 0;
  size_t presents = 0;
  // A step is rewarded when all three dishes have passed it. So thanks becomes 1 after the third
  // delivery, 2 after the sixth and 3 after the ninth.
  for (const int32_t step : {2, 1, 3}) {  // in any order
    for (const auto& order : orders) {
      const wire::RequestCustomerDeliverySpecial deliver{order->_id, step};
      const auto paid = phone.Ask<wire::ResponseCustomerDeliverySpecial>(deliver);
      coins += paid->_base_coin + paid->_bonus_coin;
      EXPECT_EQ(paid->_user_data->_coin, coins);
      thanks += paid->_step_reward;
      // Has to be read before the repeated request below, which replaces the records of the phone.
      // It is null when a delivery brought no present.
      if (const auto box = phone.Last<wire::ResponseRewardAddPresentboxList>())
        presents += box->_user_presentbox_list.size();
      const bool is_last = thanks == 3;
      EXPECT_EQ(phone.Try(deliver),
                is_last ? ResponseCode::CustomerStatusCleared : ResponseCode::CustomerDeliveryCompleted);
    }
  }
  EXPECT_EQ(thanks, 3);
  EXPECT_EQ(presents, 4u);

  // The player knows the outcome, and can still look at the order.
  const auto list = List();
  EXPECT_TRUE(list->_closed_special_customer_list.empty());
  EXPECT_TRUE(list->_arrival_special_customer_list[0]->_closed_display_flag);
  EXPECT_EQ(list->_arrival_special_customer_order_list.size(), 3u);

  // For a while, coins don't make her come back.
  Stock(1001, 10);
  SellBread();
  EXPECT_TRUE(Specials().empty());
  // The pause is over after this, but the coins earned during it don't count. She comes only after
  // another sale.
  world.Wait(60000);
  EXPECT_TRUE(Specials().empty());
  SellBread();
  EXPECT_EQ(Specials().size(), 1u);
}

TEST_F(Orders, AnExpiredVisitIsReportedOnce) {
  SellBread();
  const auto id = Specials().at(0)->_id;
  const auto order = phone.Ask<wire::ResponseCustomerTouchSpecial>(wire::RequestCustomerTouchSpecial{id})
                         ->_arrival_special_customer_order_list[0]
                         ->_id;
  world.Wait(50400);
  // None of these three refusals counts as the report of the outcome, so the first List still
  // contains the visit.
  EXPECT_EQ(phone.Try(wire::RequestCustomerDeliverySpecial{order, 1}), ResponseCode::CustomerStatusTimeuped);
  EXPECT_EQ(phone.Try(wire::RequestCustomerTouchSpecial{id}), ResponseCode::CustomerStatusTimeuped);
  EXPECT_EQ(phone.Try(wire::RequestCustomerForceClosedSpecial{id}), ResponseCode::CustomerStatusTimeuped);
  EXPECT_EQ(List()->_closed_special_customer_list.size(), 1u);
  EXPECT_TRUE(List()->_closed_special_customer_list.empty());
}

TEST_F(Orders, AnItemInvitesOneGuest) {
  const wire::RequestCustomerCallSpecialByItem bell{104};
  EXPECT_EQ(phone.Try(wire::RequestCustomerCallSpecialByItem{105}), ResponseCode::BaseInvalidRequestParam);
  EXPECT_EQ(phone.Try(bell), ResponseCode::BaseSuccess);
  const auto id = Specials().at(0)->_id;
  // The player surely has a bell now, so the refusal means that the guest is already there.
  Do([](Player& player) { Give(player, Wealth::ItemCafes, 104, 1); });
  EXPECT_EQ(phone.Try(bell), ResponseCode::CustomerSpecialCanNotComing);
  // It also works for a resting guest.
  EXPECT_EQ(phone.Try(wire::RequestCustomerForceClosedSpecial{id}), ResponseCode::BaseSuccess);
  EXPECT_TRUE(Specials().empty());
  EXPECT_EQ(phone.Try(bell), ResponseCode::BaseSuccess);
  EXPECT_EQ(Specials().size(), 1u);
}

TEST_F(Orders, AReturningGuestOrdersSomethingElse) {
  RaiseCafeTo(18);
  std::vector<wire::Id<wire::SpecialCustomer>> wishes;
  for (int visit = 0; visit < 6; ++visit) {
    // Everybody gets the points for the next visit at once, so no bread has to be sold between the
    // visits.
    Do([](Player& player) {
      for (const auto* person : player.special_conditions.Everything())
        player.special_conditions.Change(*person)._next_arrival_point =
            wire::values::SpecialCustomer::MaxArrivalPoint;
    });
    const auto guests = Specials();
    ASSERT_EQ(guests.size(), 1u) << visit;
    wishes.push_back(guests[0]->_special_customer_id);
    // Three days are longer than a visit and the pause after it, so the next round starts without
    // a guest.
    world.Wait(3 * 24 * 3600);
  }
  // Six visits are two full rounds of three orders, which shows that the sequence repeats.
  EXPECT_THAT(wishes, testing::ElementsAre(12, 6, 11, 12, 6, 11)) << "the newest orders alternate";
}

TEST_F(Orders, AVipComesOnSchedule) {
  const auto vips = [&] {
    return phone.Ask<wire::ResponseCustomerComingVip>(wire::RequestCustomerComingVip{});
  };
  EXPECT_TRUE(vips()->_vip_customer_condition_list.empty());
  RaiseCafeTo(6);
  EXPECT_EQ(vips()->_comeable_vip_customer_count, 1);
  world.Wait(3600);
  const auto here = vips();
  ASSERT_EQ(here->_arrival_vip_customer_list.size(), 1u);
  EXPECT_EQ(here->_comeable_vip_customer_count, 0);
  EXPECT_EQ(phone.Try(wire::RequestCustomerForceClosedVip{here->_arrival_vip_customer_list[0]->_id}),
            ResponseCode::BaseSuccess);
  // Together with the second below this is 158400 s, or 44 hours, after the visit was closed.
  world.Wait(158399);
  EXPECT_TRUE(vips()->_arrival_vip_customer_list.empty());
  world.Wait(1);
  EXPECT_EQ(vips()->_arrival_vip_customer_list.size(), 1u);
}

TEST(Vips, MayComeWhileAnotherIsThere) {
  // A copy of its own, because the test changes it, and other tests share TestTables. It is
  // declared before the world that uses it.
  const Tables tables(tests::SourceFolder() + "/content/tables");
  const auto& second = *std::next(tables.vip_customers.begin());
  second->_character_asset_id = 1600;  // the game has only one VIP so far
  second->_cafe_level_min = 6;
  World world({}, *base::DateTime::Parse("2026-04-01 12:00:00"), tables);
  Phone phone = world.NewPlayer();
  world.Change(phone, [](Player& player) { player.user.Change()._lv = 6; });
  // Returns how many VIPs are there and how many more may come.
  const auto ask = [&] {
    const auto reply = phone.Ask<wire::ResponseCustomerComingVip>(wire::RequestCustomerComingVip{});
    return std::pair(reply->_arrival_vip_customer_list.size(), reply->_comeable_vip_customer_count);
  };
  EXPECT_EQ(ask(), std::pair(size_t{0}, 2));
  // Only the first VIP's time is set to now, so one comes and the other is still expected. The
  // request above has to run first, because at(0) needs her entry.
  world.Change(phone, [](Player& player) {
    player.vip_conditions.Change(*player.vip_conditions.Everything().at(0))._next_arrival_datetime =
        player.now;
  });
  EXPECT_EQ(ask(), std::pair(size_t{1}, 1));
  // Now the second one's time has come as well, while the first is still there.
  world.now = world.now + tables.vip_first;
  EXPECT_EQ(ask(), std::pair(size_t{2}, 0));
}

TEST_F(Orders, UptensionIsMoreLikelyDuringAFestival) {
  constexpr int kOrders = 5000;
  int risen = 0;
  Do([&](Player& player) {
    for (int i = 0; i < kOrders; ++i) {
      risen += FinishOrder(player, wire::CustomerKind::Takeout, 1);
      // Ends an uptension that has just begun. Otherwise no later order could start one, as the
      // end of this test shows.
      player.uptension.Change()._effect_period_datetime = player.now;
    }
  });
  const int32_t usual = TestTables().uptension_chance;  // per cent
  // If the usual chance were 10, this would expect 5000 * 12 / 100 = 600. Without the festival it
  // would be 500, far outside the tolerance of 30.
  EXPECT_NEAR(risen, kOrders * (usual * 1.2) / 100, 30);

  const wire::RequestUptensionStartByItem bell{102};
  EXPECT_EQ(phone.Try(bell), ResponseCode::BaseSuccess);
  EXPECT_EQ(phone.Try(bell), ResponseCode::UptensionAlreadyUptensioned);
  Do([](Player& player) {
    for (int i = 0; i < kOrders; ++i)
      ASSERT_FALSE(FinishOrder(player, wire::CustomerKind::Takeout, 1)) << "an uptension is already running";
  });
}

}  // namespace
}  // namespace server
