// A day in a café: furniture, stoves, trays.

#include <fmt/format.h>
#include <gmock/gmock.h>

#include <algorithm>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <tuple>
#include <utility>
#include <vector>

#include "server/rules/wealth.h"
#include "tests/server/world.h"
#include "wire/records.h"
#include "wire/rules/cooking.h"
#include "wire/values.h"

namespace server {
namespace {

using wire::FurnitureCategory;

// Gives each test its own world and a new player. Tests act through the phone, as the game does,
// and use Do() or Own() to set up what would take too many requests. The clock is world.now, which
// moves when a test changes it or waits.
class Cafe : public testing::Test {
 protected:
  // Asks the server each time, so it shows the present state. Tests that compare coins or gems
  // keep the old number in a variable first.
  std::shared_ptr<wire::User> User() {
    return phone.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data;
  }
  std::shared_ptr<wire::ResponseCafeLoad> Load() {
    return phone.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
  }
  // The placed pieces of a category.
  std::vector<wire::Id<wire::UserCafeFurniture>> Placed(FurnitureCategory category) {
    // The ids have the order of the loaded list, so at(0) and at(1) name the same pieces until the
    // furniture changes. at() throws if the café has too few of them.
    std::vector<wire::Id<wire::UserCafeFurniture>> ids;
    for (const auto& piece : Load()->_user_cafe_furniture_list) {
      if (category == TestTables().furniture.Get(piece->_furniture_id)._category) ids.push_back(piece->_id);
    }
    return ids;
  }
  ResponseCode Save(const std::string& move, const std::string& add, const std::string& remove) {
    // A save always contains floor and wall, so the present ones are sent again and nothing but
    // the three lists can make a difference. The full reply is available from phone.Last()
    // afterwards.
    const auto cafe = Load()->_user_cafe_data;
    return phone.Try(
        wire::RequestCafeSave{cafe->_floor_furniture_id, cafe->_wall_furniture_id, move, add, remove});
  }

  void Do(const std::function<void(Player&)>& change) { world.Change(phone, change); }
  void Own(wire::Wealth kind, wire::AnyId what, int32_t count) {
    Do([=](Player& player) { Give(player, kind, what, count); });
  }

  // Must be declared before the phone, whose initializer uses it.
  World world;
  Phone phone = world.NewPlayer();
};

TEST_F(Cafe, CooksInOrderAndSellsFromTheCounter) {
  const auto stove = Placed(FurnitureCategory::Stove).at(1),
             counter = Placed(FurnitureCategory::CateringTable).at(0);
  const auto first =
      phone.Ask<wire::ResponseCookingSet>(wire::RequestCookingSet{stove, 1001})->_user_cooking_data;
  // An idle stove starts at once. The second dish waits for the first, so it starts when that one
  // ends, and a third is refused because the stove holds two.
  EXPECT_EQ(first->_cooking_start_time, world.now);
  const auto second =
      phone.Ask<wire::ResponseCookingSet>(wire::RequestCookingSet{stove, 1001})->_user_cooking_data;
  EXPECT_EQ(second->_cooking_start_time, first->_cooking_end_time);
  EXPECT_EQ(phone.Try(wire::RequestCookingSet{stove, 1001}), ResponseCode::CookingNotInsertCooking);

  EXPECT_EQ(phone.Try(wire::RequestCookingGet{first->_id}), ResponseCode::CookingNotComplete);
  // The exact end time is enough; no further moment has to pass.
  world.now = first->_cooking_end_time;
  // Puts three on a tray, the others into the stock.
  const int32_t coins = User()->_coin;
  const auto tray = phone.Ask<wire::ResponseTrayServiceSetFromCooking>(
      wire::RequestTrayServiceSetFromCooking{counter, first->_id, 3});
  ASSERT_EQ(tray->_user_tray_service_list.size(), 1u);
  EXPECT_EQ(tray->_user_tray_service_list[0]->_num, 3);
  // The new player has ten of this dish in stock. If the stove yields 20, three go to the tray and
  // 10 + 20 - 3 = 27 are in stock.
  EXPECT_EQ(tray->_user_dish_list[0]->_num, 10 + first->_cooking_add_num - 3);

  world.now = tray->_user_tray_service_list[0]->_tray_services_end_time;
  world.Wait(1);
  const auto sold = phone.Ask<wire::ResponseTrayServiceGetList>(wire::RequestTrayServiceGetList{});
  // A tray that is sold out stays in the list with its dish and a count of zero, instead of
  // disappearing.
  EXPECT_EQ(sold->_user_tray_service_list[0]->_num, 0);
  EXPECT_EQ(sold->_user_tray_service_list[0]->_dish_id, 1001u);
  // Three dishes were sold for three coins each.
  EXPECT_EQ(sold->_user_data->_coin, coins + 3 * 3);
}

TEST_F(Cafe, CooksMoreAndFasterWithSpecialists) {
  constexpr uint64_t kMina = 100, kTart = 1008;  // made with her specialty
  EXPECT_EQ(phone.Try(wire::RequestCookingSet{Placed(FurnitureCategory::Stove).at(1), kTart}),
            ResponseCode::BaseInvalidRequestParam)
      << "the café's level is too low for this dish";
  Do([](Player& player) {
    // Level and ingredients are both needed: the level lifts the refusal above, and 99 of each
    // ingredient are enough for cooking the dish twice.
    player.user.Change()._lv = 20;
    for (const auto* need : player.tables.need_foods.Where(&wire::NeedFood::_dish_id, kTart))
      player.foods.GetOrAdd(&wire::UserFood::_food_id, need->_selectable_id)._num = 99;
  });
  const auto cook = [&] {
    const auto stove = Placed(FurnitureCategory::Stove).at(1);
    // Returns a copy of the record, so the two results can be compared after further requests.
    return *phone.Ask<wire::ResponseCookingSet>(wire::RequestCookingSet{stove, kTart})->_user_cooking_data;
  };
  // Has to be cooked before the deck is set, as it is the measure for the second one.
  const wire::UserCooking alone = cook();
  const auto cards = phone.Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{})->_user_card_list;
  // kMina is the kind of card, while the deck wants the id of the player's own copy of it. The
  // list of cards connects the two.
  const auto mina = *std::ranges::find(cards, kMina, [](const auto& card) { return card->_card_id; });
  ASSERT_EQ(phone.Try(wire::RequestClerkSetCafeDeck{User()->_main_user_cafe_deck_id, "ひる",
                                                    fmt::format(R"([{{"user_card_id":{}}}])", mina->_id)}),
            ResponseCode::BaseSuccess);
  const wire::UserCooking together = cook();
  EXPECT_GT(together._cooking_add_num, alone._cooking_add_num);
  // The second dish waits behind the first on the same stove, so its end is later in any case.
  // Only the time between start and end can be compared.
  EXPECT_LT(together._cooking_end_time - together._cooking_start_time,
            alone._cooking_end_time - alone._cooking_start_time);
  world.now = together._cooking_end_time;
  // The dish cooked alone is still on the stove, so the stock holds just what the second cooking
  // yielded.
  EXPECT_EQ(phone.Ask<wire::ResponseCookingGet>(wire::RequestCookingGet{together._id})->_user_dish_data->_num,
            together._cooking_add_num);
}

TEST_F(Cafe, CooksFasterWithPractice) {
  const auto cook = [&] {
    const auto stove = Placed(FurnitureCategory::Stove).at(1);
    const auto cooking =
        phone.Ask<wire::ResponseCookingSet>(wire::RequestCookingSet{stove, 1001})->_user_cooking_data;
    // The length, not the end, since the second dish has to wait for the first one.
    return cooking->_cooking_end_time - cooking->_cooking_start_time;
  };
  const base::Duration first = cook();
  Do([](Player& player) {
    // Gives the player the last grade listed for this dish, without the practice that it would
    // take.
    player.grades.GetOrAdd(&wire::UserGrade::_dish_id, 1001)._grade_id =
        player.tables.grades.Where(&wire::Grade::_dish_id, 1001).back()->_id;
  });
  EXPECT_LT(cook(), first);
}

TEST_F(Cafe, HasRoomInStockForTwentyKindsAndMoreForGems) {
  const auto fill = [&] {
    // Offers one of each dish in the tables. What finds no room is dropped without an error, so
    // the size of the list afterwards is the limit: 20 kinds at first, and five more after the
    // purchase.
    for (const auto& dish : TestTables().dishes) Own(wire::Wealth::Dishes, dish->_id, 1);
    return Load()->_user_dish_list.size();
  };
  EXPECT_EQ(fill(), 20u);
  EXPECT_EQ(phone.Try(wire::RequestUserAddDishStock{}), ResponseCode::BaseSuccess);
  EXPECT_EQ(fill(), 25u);
}

TEST_F(Cafe, FinishesACookingForItemsOrGems) {
  const auto stove = Placed(FurnitureCategory::Stove).at(1);
  phone.Ask<wire::ResponseCookingSet>(wire::RequestCookingSet{stove, 1001});
  // This one waits behind the first, so the test can see what happens to a queue when its head is
  // finished early.
  const auto next =
      phone.Ask<wire::ResponseCookingSet>(wire::RequestCookingSet{stove, 1001})->_user_cooking_data;
  const base::Duration time = next->_cooking_end_time - next->_cooking_start_time;
  const int32_t gems = User()->_free_gem;
  const auto done =
      phone.Ask<wire::ResponseCookingPromptlyComplete>(wire::RequestCookingPromptlyComplete{stove});
  // Items pay before gems do: the first request leaves the gems alone and uses up the item.
  EXPECT_EQ(done->_user_data->_free_gem, gems);
  EXPECT_EQ(done->_user_item_list[0]->_num, 0);  // the others have been used
  // The next dish starts immediately, but isn't paid for by mistake.
  EXPECT_EQ(done->_user_cooking_list[2]->_cooking_end_time, world.now + time);
  // The finished dish is still on the stove, so there is nothing to pay for until it is taken or
  // discarded.
  EXPECT_EQ(phone.Try(wire::RequestCookingPromptlyComplete{stove}), ResponseCode::CookingAlreadyComplete);
  // Index 0 is a dish that was cooking before the test, index 1 the finished one and index 2 the
  // next.
  phone.Ask<wire::ResponseCookingDiscard>(wire::RequestCookingDiscard{done->_user_cooking_list[1]->_id});
  // Now only gems can finish it.
  const auto bought =
      phone.Ask<wire::ResponseCookingPromptlyComplete>(wire::RequestCookingPromptlyComplete{stove});
  // The clock has stood still since the dish started, so its whole time has to be paid for.
  EXPECT_EQ(bought->_user_data->_free_gem, gems - wire::rules::GemsToFinish(time));
}

TEST_F(Cafe, BuysFurnitureAndPairsChairsWithTables) {
  const int32_t coins = User()->_coin;
  const auto old = Load()->_user_cafe_furniture_list;
  const std::string id = fmt::to_string(old[0]->_id);  // new pieces get other ids than this
  // Places table 101 on square (1, 0) and chair 201 beside it on (0, 0), facing it with direction
  // 1. Both are sent with the id of a piece that exists already, which must neither be replaced
  // nor moved out of the list.
  ASSERT_EQ(
      Save("[]",
           R"([{"id":)" + id + R"(,"furniture_id":101,"position_x":1,"position_y":0,"direction":2},)" +
               R"({"id":)" + id + R"(,"furniture_id":201,"position_x":0,"position_y":0,"direction":1}])",
           "[]"),
      ResponseCode::BaseSuccess);
  const auto saved = phone.Last<wire::ResponseCafeSave>();
  const auto price = [](uint64_t id) { return TestTables().furniture.Get(id)._price_coin; };
  EXPECT_EQ(saved->_user_data->_coin, coins - price(101) - price(201));
  const auto& pieces = saved->_user_cafe_furniture_list.Elements();
  ASSERT_EQ(pieces.size(), old.size() + 2);
  // The ids rise strictly, so none occurs twice and the two new pieces are the last ones. The
  // checks below rely on that order.
  for (size_t i = 1; i < pieces.size(); ++i) EXPECT_LT(pieces[i - 1]->_id, pieces[i]->_id);
  EXPECT_EQ(pieces[0]->_furniture_id, old[0]->_furniture_id);
  EXPECT_TRUE(pieces.back()->_enabled_flag);
  EXPECT_TRUE(pieces[pieces.size() - 2]->_enabled_flag);

  // A chair that doesn't face the table is unusable.
  const std::string chair = fmt::to_string(pieces.back()->_id);
  // The chair keeps its square and merely turns from direction 1 to 2. The save is accepted all
  // the same: a useless chair is allowed, but isn't enabled.
  ASSERT_EQ(Save(R"([{"id":)" + chair + R"(,"position_x":0,"position_y":0,"direction":2}])", "[]", "[]"),
            ResponseCode::BaseSuccess);
  EXPECT_FALSE(
      phone.Last<wire::ResponseCafeSave>()->_user_cafe_furniture_list.Elements().back()->_enabled_flag);
}

TEST_F(Cafe, RefusesFurnitureOnUnsuitableSquares) {
  // Each list would add a single piece. The position 2147483647 is the largest 32-bit number, so
  // adding a piece's size to it would overflow.
  const std::pair<const char*, ResponseCode> cases[] = {
      // On another piece, outside, in the entrance, far away.
      {R"([{"furniture_id":101,"position_x":3,"position_y":2}])", ResponseCode::BaseInvalidRequestParam},
      {R"([{"furniture_id":101,"position_x":6,"position_y":0}])", ResponseCode::BaseInvalidRequestParam},
      {R"([{"furniture_id":101,"position_x":0,"position_y":3}])", ResponseCode::BaseInvalidRequestParam},
      {R"([{"furniture_id":602,"position_x":2147483647,"position_y":2147483647}])",
       ResponseCode::BaseInvalidRequestParam},
      // A third stove at level 3; a prize that can't be bought; a floor as a piece; not a list.
      {R"([{"furniture_id":301,"position_x":0,"position_y":0}])", ResponseCode::CafeExpireAddItem},
      {R"([{"furniture_id":508,"position_x":0,"position_y":0}])", ResponseCode::BaseInvalidRequestParam},
      {R"([{"furniture_id":4000001,"position_x":0,"position_y":0}])", ResponseCode::BaseInvalidRequestParam},
      {"{}", ResponseCode::BaseInputError},
  };
  const int32_t coins = User()->_coin;
  const size_t pieces = Load()->_user_cafe_furniture_list.size();
  for (const auto& [added, code] : cases) EXPECT_EQ(Save("[]", added, "[]"), code) << added;
  // A refused save must leave no trace: neither coins nor pieces have changed after all the cases.
  // This also keeps the cases independent of each other.
  EXPECT_EQ(User()->_coin, coins);
  EXPECT_EQ(Load()->_user_cafe_furniture_list.size(), pieces);
}

TEST_F(Cafe, HoldsAsManyPiecesAsItsSizeAllows) {
  // The row with count 0 is for a café that has never been enlarged, like that of a new player.
  const auto most =
      static_cast<size_t>(TestTables().spaces.Find(&wire::AddCafeSpace::_count, 0)->_cafe_furniture_limit);
  Do([&](Player& player) {
    // Furniture that is no longer in the tables needs no square.
    while (player.placed.Everything().size() < most - 1) player.placed.Add({._furniture_id = 1'000'000});
  });
  // One place is left, so the first chair fits and the second is one too many. It goes to another
  // free square, so that the limit is the reason for the refusal and not the first chair.
  for (const auto& [chair, code] :
       {std::pair(R"([{"furniture_id":201,"position_x":0,"position_y":0}])", ResponseCode::BaseSuccess),
        std::pair(R"([{"furniture_id":201,"position_x":1,"position_y":0}])",
                  ResponseCode::CafeExpireAddItem)})
    EXPECT_EQ(Save("[]", chair, "[]"), code) << chair;
}

TEST_F(Cafe, ExchangesEachPieceForItsReward) {
  constexpr uint64_t kPrize = 508;
  Own(wire::Wealth::Furnitures, kPrize, 3);
  const auto exchange = [&](int32_t count) {
    phone.Ask<wire::ResponseFurnitureExchange>(wire::RequestFurnitureExchange{kPrize, count});
    const auto added = phone.Last<wire::ResponseRewardAddPresentboxList>();
    // The reward arrives as a present in a separate part of the reply. If there is none, 0 makes
    // the check below fail instead of crashing the test.
    return added ? added->_user_presentbox_list[0]->_wealth_count : 0;
  };
  const int32_t reward = exchange(1);
  EXPECT_GT(reward, 0);
  // The three pieces are used up by one exchange of one and another of two, which must bring twice
  // as much. The next request then has nothing to give.
  EXPECT_EQ(exchange(2), 2 * reward);
  EXPECT_EQ(phone.Try(wire::RequestFurnitureExchange{kPrize, 1}), ResponseCode::BaseInvalidRequestParam)
      << "none is left";
}

TEST_F(Cafe, CannotPutAwayItsFloor) {
  constexpr uint64_t kPrize = 4000006;  // a floor that can't be bought
  Own(wire::Wealth::Furnitures, kPrize, 1);
  const auto cafe = Load()->_user_cafe_data;
  // Changes the floor alone; the wall stays as it was loaded.
  const auto lay = [&](wire::Id<wire::Furniture> floor) {
    return phone.Try(wire::RequestCafeSave{floor, cafe->_wall_furniture_id, "[]", "[]", "[]"});
  };
  // The player owns a single one, so while it lies in the café it can't be exchanged. Once the old
  // floor is back it can, and after that it is gone and can't be laid again.
  ASSERT_EQ(lay(kPrize), ResponseCode::BaseSuccess);
  EXPECT_EQ(phone.Try(wire::RequestFurnitureExchange{kPrize, 1}), ResponseCode::BaseInvalidRequestParam);
  ASSERT_EQ(lay(cafe->_floor_furniture_id), ResponseCode::BaseSuccess);
  EXPECT_EQ(phone.Try(wire::RequestFurnitureExchange{kPrize, 1}), ResponseCode::BaseSuccess);
  EXPECT_EQ(lay(kPrize), ResponseCode::BaseInvalidRequestParam);
}

TEST_F(Cafe, ReachesALevelWithItsLastPoint) {
  // A new player is at level 3, perhaps with some points already. If 100 points were needed and 30
  // were there, 70 would be missing: 69 must not be enough, and one more must be.
  const int32_t needed = TestTables().levels.Find(&wire::Level::_level, 3)->_next_up_exp - User()->_exp;
  Do([=](Player& player) { EarnExp(player, needed - 1); });
  EXPECT_EQ(User()->_lv, 3);
  Do([](Player& player) { EarnExp(player, 1); });
  EXPECT_EQ(User()->_lv, 4);
  // Points count from the start of a level, so reaching it exactly leaves none over.
  EXPECT_EQ(User()->_exp, 0);
}

TEST_F(Cafe, GrowsTowardsTheStreet) {
  const auto before = Load()->_user_cafe_furniture_list;
  const int32_t coins = User()->_coin;
  // The price of the first enlargement is in the row for a café that has had none.
  const int32_t price = TestTables().spaces.Find(&wire::AddCafeSpace::_count, 0)->_next_need_coin;
  ASSERT_GE(coins, price) << "this test needs a player with more coins";
  const auto larger = phone.Ask<wire::ResponseCafeAddCafeSpace>(wire::RequestCafeAddCafeSpace{});
  EXPECT_EQ(larger->_user_data->_coin, coins - price);
  EXPECT_EQ(larger->_user_data->_add_cafe_space_count, 1);
  for (size_t i = 0; i < before.size(); ++i) {
    // The new squares come before the old ones, so each piece gets higher numbers although it
    // stays where it was: (3, 2) becomes (4, 3). Otherwise the furniture would seem to move
    // towards the street.
    EXPECT_EQ(larger->_user_cafe_furniture_list[i]->_position_x, before[i]->_position_x + 1);
    EXPECT_EQ(larger->_user_cafe_furniture_list[i]->_position_y, before[i]->_position_y + 1);
  }
  EXPECT_EQ(phone.Try(wire::RequestCafeAddCafeSpace{}), ResponseCode::CafeExpireAddCafeSpace);
  EXPECT_EQ(Save("[]", "[]", "[]"), ResponseCode::BaseSuccess);  // the layout is still valid
}

TEST_F(Cafe, LimitsTheDishesOnACounter) {
  constexpr int32_t kMost = wire::values::TrayService::OneStockLimit;
  // Comes on top of the few that a new player has. Some are thus left in stock after the first
  // case, and the second is refused because the counter is full, not because the stock is empty.
  Own(wire::Wealth::Dishes, 1002, kMost);
  const auto counter = Placed(FurnitureCategory::CateringTable).at(0);
  // The order matters: the first case fills the counter, and the others find it full, for the same
  // dish as well as for another.
  const std::tuple<uint64_t, int32_t, ResponseCode> cases[] = {
      {1002, kMost, ResponseCode::BaseSuccess},
      {1002, 1, ResponseCode::TrayServiceExpireStoveNum},
      {1001, 1, ResponseCode::TrayServiceExpireStoveNum},
  };
  for (const auto& [dish, count, code] : cases)
    EXPECT_EQ(phone.Try(wire::RequestTrayServiceSetFromStock{counter, dish, count}), code) << dish;
}

TEST_F(Cafe, DishesAddedToACounterAreEatenAfterTheOthers) {
  const auto counter = Placed(FurnitureCategory::CateringTable).at(0);
  const auto time_with_six_more = [&] {
    const auto served = phone.Ask<wire::ResponseTrayServiceSetFromStock>(
        wire::RequestTrayServiceSetFromStock{counter, 1002, 6});
    // Measured from now until the counter is empty. The clock doesn't move between the two calls,
    // so the second result covers all twelve dishes.
    return served->_user_tray_service_list[0]->_tray_services_end_time - world.now;
  };
  const base::Duration six = time_with_six_more();
  // Six more dishes must add their full time. If they were eaten alongside the others, or replaced
  // them, the time would not double.
  EXPECT_EQ(time_with_six_more(), six + six);
}

TEST_F(Cafe, SellsMoreSlowlyWhileGuestsFindNoTable) {
  const auto counter = Placed(FurnitureCategory::CateringTable).at(0);
  const std::string table = fmt::to_string(Placed(FurnitureCategory::Table).at(0));
  // Twelve dishes last for a while, and none is sold before the table is removed, as the clock
  // stands still. The two end times therefore differ by the guests' speed alone.
  const auto before = phone.Ask<wire::ResponseTrayServiceSetFromStock>(
      wire::RequestTrayServiceSetFromStock{counter, 1002, 12});
  ASSERT_EQ(Save("[]", "[]", R"([{"id":)" + table + "}]"), ResponseCode::BaseSuccess);
  const auto after = phone.Last<wire::ResponseCafeSave>();
  EXPECT_GT(after->_user_tray_service_list[0]->_tray_services_end_time,
            before->_user_tray_service_list[0]->_tray_services_end_time);
}

TEST_F(Cafe, EarnsMoreInGoodClothes) {
  constexpr uint64_t kToast = 1029, kDress = 60000012;
  Own(wire::Wealth::Dishes, kToast, 5);
  Do([](Player& player) {
    // Dresses the player directly, without a purchase. It has to happen before the dishes are
    // served and sold.
    player.worn
        .GetOrAdd(&wire::UserEquipAvatarCostume::_equipable_type,
                  static_cast<int32_t>(wire::AvatarSlot::Cloth))
        ._avatar_costume_id = kDress;
  });
  const int32_t coins = User()->_coin;
  phone.Ask<wire::ResponseTrayServiceSetFromStock>(
      wire::RequestTrayServiceSetFromStock{Placed(FurnitureCategory::CateringTable).at(0), kToast, 5});
  world.Wait(3600);
  phone.Ask<wire::ResponseTrayServiceGetList>(wire::RequestTrayServiceGetList{});
  // Five times the plain price is what they bring without the dress, so the result must be
  // strictly higher. At a price of 10, exactly 50 coins would fail.
  EXPECT_GT(User()->_coin, coins + 5 * TestTables().dishes.Get(kToast)._price);
}

TEST_F(Cafe, RemovedFurnitureTakesItsDishesAlong) {
  const auto stove = Placed(FurnitureCategory::Stove).at(1),
             counter = Placed(FurnitureCategory::CateringTable).at(1);
  phone.Ask<wire::ResponseCookingSet>(wire::RequestCookingSet{stove, 1001});
  phone.Ask<wire::ResponseTrayServiceSetFromStock>(wire::RequestTrayServiceSetFromStock{counter, 1002, 5});
  // Removes stove and counter in a single save, so both kinds of content have to be cleared in one
  // go.
  const std::string both =
      R"([{"id":)" + fmt::to_string(stove) + R"(},{"id":)" + fmt::to_string(counter) + "}]";
  ASSERT_EQ(Save("[]", "[]", both), ResponseCode::BaseSuccess);
  const auto saved = phone.Last<wire::ResponseCafeSave>();
  // The one that is left was cooking on another stove before the test, so it must survive.
  EXPECT_EQ(saved->_user_cooking_list.size(), 1u);
  EXPECT_TRUE(saved->_user_tray_service_list.empty());
}

}  // namespace
}  // namespace server
