// The complete café.

#include "tests/game/cafe_scene_test.h"

#include <set>

#include "engine/app/input.h"
#include "engine/app/reach.h"
#include "game/api/customer_api.h"
#include "game/api/item_api.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/uikit/dialogs/ui_dialog_yes_no.h"
#include "game/uikit/input_manager.h"
#include "state/cards/card_data.h"
#include "state/cards/deck_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/orders/step_order_data.h"
#include "state/player/inventory_info.h"
#include "state/player/notice_queue.h"
#include "state/story/tutorial_info.h"
#include "wire/api/clerk.h"
#include "wire/api/customer.h"
#include "wire/structures/user_customers.h"

namespace game {
namespace {

TEST_F(CafeSceneTest, AllButTwoDishesToACounterAndTheRestIntoTheStock) {
  const auto& cafe = *state::GameDataInfo::Inst().cafe_info;
  const auto stove = *std::ranges::find_if(cafe.StoveList(), &state::StoveData::HasFinishedDish);
  const auto dish = cafe.dishes->GetDishData(stove->CurrentCooking()->dish_id);
  const int made = stove->CurrentCooking()->count, in_stock = dish->StockCount();
  Play("wait 2\nshot cafe");
  WebViewBannerController::CloseBannerStatic();  // it covers the stove
  Play("tap " + NameOf(stove->piece_id) + R"(
until Button_Tray
shot cafe_finished_dish
tap Button_Tray
tap Button_Down
tap Button_Down
shot cafe_how_many
tap Button_Ok
wait 1
tap Button_Yes
wait 1
tap Button_Yes
wait 1
shot cafe_served)");
  EXPECT_EQ(stove->CookListCount(), 0);
  EXPECT_EQ(dish->TrayCount(), made - 2);
  EXPECT_EQ(dish->StockCount(), in_stock + 2);
}

TEST_F(CafeSceneTest, TheNewsAreThereAgainAfterTheEdit) {
  const auto are_there = [] { return WebViewBannerController::Inst()->object().position().x > 290; };
  Play("until Button_Edit\nwait 2");
  EXPECT_TRUE(are_there());
  Play(R"(
tap Button_Edit
tap Button_Setting
tap Button_Close
tap Button_Back
until Button_Edit)");
  EXPECT_TRUE(are_there());
}

TEST_F(CafeSceneTest, AClerkShowsWhenATapMakesFriends) {
  const auto feels = [](std::string_view feeling) {
    return std::ranges::any_of(World::Inst().FindComponents<CafeCharacterEmotion>(),
                               [&](auto* bubble) { return bubble->object().Find(feeling)->IsActive(); });
  };
  Play(R"(
until Finger
shot cafe_tap_me
tap Emotion
wait 0.6
shot cafe_friends)");
  EXPECT_TRUE(feels("Heart"));
  WaitSeconds(8);
  EXPECT_FALSE(feels("Heart") || feels("Finger")) << "not again so soon";
}

TEST_F(CafeSceneTest, HeartsEndAHoldAndGoWithTheirClerk) {
  const state::CafeMapInfo& map = view->MapController().MapInfo();
  const auto stove = map.GetPieces(state::CafeDefine::FurnitureCategory::Stove).front();
  const uint64_t clerk = state::GameDataInfo::Inst().deck->GetCafeDeckCards().front()->card_id;
  const auto are_buttons_held = [] { return InputManager::Inst().AreButtonsHeld(); };
  Play("until Button_Edit\nwait 2");
  WebViewBannerController::CloseBannerStatic();
  Vec2 finger;
  ASSERT_TRUE(engine::CanBeTouched(NameOf(stove->piece_id), finger));
  TheInput().Feed(1, Touch::Phase::Began, finger);
  WaitSeconds(0.5);
  ASSERT_TRUE(World::Inst().Find("LongPressEffect(Clone)"));
  view->Characters().PlayTouchReaction(clerk, {true, 2});
  WaitSeconds(1);
  EXPECT_FALSE(map.is_edit_mode);
  EXPECT_TRUE(are_buttons_held());
  TheInput().Feed(1, Touch::Phase::Ended, finger);
  Play("tap 0,0");  // enough of them
  EXPECT_FALSE(are_buttons_held());
  WaitSeconds(3);

  view->Characters().PlayTouchReaction(clerk, {true, 2});
  WaitSeconds(0.2);
  ASSERT_TRUE(are_buttons_held());
  view->MapController().did_long_press(stove->piece_id);  // like the answer to the stove's question
  Play("until Button_Back\nwait 1\npress back\nuntil Button_Edit");
  EXPECT_FALSE(map.is_edit_mode);
}

TEST_F(CafeSceneTest, CoinsRiseUnitByUnitAsTheServerCounts) {
  const auto& status = state::GameDataInfo::Inst().user->user_status;
  state::CafeMapInfo& map = view->MapController().MapInfo();
  const auto counter = map.GetPieces(state::CafeDefine::FurnitureCategory::CateringTable).front();
  ServeFromStock(counter, 1003, 9);
  const auto& trays = state::GameDataInfo::Inst().cafe_info->tray_service->tray_services;
  Wait([&] { return !trays.empty(); });
  const auto tray = trays.front();
  const base::Span unit{static_cast<int64_t>(tray->SecondPerUnit() * base::Span::kPerSecond)};
  const int64_t before = status.coin;

  for (int units = 1; units < 3; ++units) {
    Pass(unit);
    WaitSeconds(1);
    EXPECT_EQ(status.coin, before + units * tray->Coin());
    EXPECT_EQ(TextOf("Label_Coin"), base::WithCommas(status.coin));
    EXPECT_EQ(TextOf("Label_AddCoin"), fmt::format("+{}", tray->Coin()));
  }
  map.is_edit_mode = true;
  Pass(unit);
  WaitSeconds(1);
  EXPECT_EQ(status.coin, before + 2 * tray->Coin()) << "nobody eats while the furniture moves";
  map.is_edit_mode = false;
  WaitSeconds(1);
  const int64_t expected = before + 3 * tray->Coin();
  EXPECT_EQ(status.coin, expected);
  Run(CafeApi::Sync, Cup::Hidden);
  EXPECT_EQ(status.coin, expected);
}

TEST_F(CafeSceneTest, ANewLevelIsCelebratedOnce) {
  const state::UserInfo::Status& status = state::GameDataInfo::Inst().user->user_status;
  const int level = status.cafe_level;
  SellDishesForALevel();
  Play(R"(
until Word
wait 1.5
shot level_up
until Button_Log
wait 0.5
shot level_up_log
tap Button_Log
until Button_Menu
wait 0.5
shot level_up_menu
tap Button_Menu
tap Button_Skip  # the level's story
tap Button_Yes   # more guests
wait 3)");
  EXPECT_EQ(TextOf("Label_Level"), std::to_string(level + 1));
  EXPECT_FALSE(status.IsLevelUp());
  EXPECT_FALSE(World::Inst().Find("LevelUp(Clone)"));
}

TEST_F(CafeSceneTest, ALevelGainedWhileAwayIsCelebratedBeforeTheNews) {
  SellDishesForALevel();
  state::AddNotice("おかえりなさい");
  Open(ShowCafe{.has_news = true}, {.out = 0, .in = 0});
  Play(R"(
until Button_Log
tap Button_Log
tap Button_Menu
tap Button_Skip
tap Button_Yes
until Button_Close
wait 0.5
shot level_up_news
wait 10
tap Button_Close
wait 1)");
  EXPECT_FALSE(state::GameDataInfo::Inst().user->user_status.IsLevelUp());
  EXPECT_EQ(TextOf("Label_Notification"), "おかえりなさい") << "once it can be read";
}

TEST_F(CafeSceneTest, GuestsAreServedAndLeaveNothingBehind) {
  UICafeCharacterController& people = view->Characters();
  state::CafeMapInfo& map = view->MapController().MapInfo();
  state::GameDataInfo::Inst().cafe_info->order->CreateNormalOrderList();
  std::set<state::CafeVisitPtr> sat, ate, gave_up;
  const auto pass_minutes = [&](int minutes) {
    constexpr int kRate = 10;
    TheClock().SetScale(kRate);
    for (int frame = 0; frame < minutes * 3600 / kRate; ++frame) {
      Pass(base::Span::Seconds((kRate - 1) / 60.0));
      Step();
      for (const state::CafeVisitPtr& customer : people.Model().Visits()) {
        if (customer->order->is_sitting) sat.insert(customer);
        if (customer->dish_id != 0) ate.insert(customer);
        if (customer->is_leaving && !customer->is_pleased) gave_up.insert(customer);
      }
    }
    TheClock().SetScale(1);
  };
  const auto is_clerk_worried = [] {
    return std::ranges::any_of(World::Inst().FindComponents<CafeCharacterEmotion>(),
                               &CafeCharacterEmotion::IsTroubled);
  };
  pass_minutes(1);
  EXPECT_EQ(sat.size(), 3u) << "a minute after the café opened";
  pass_minutes(1);
  EXPECT_TRUE(is_clerk_worried()) << "the counters are empty";
  Play("shot cafe_empty_counters");
  pass_minutes(2);
  EXPECT_TRUE(ate.empty());
  EXPECT_GE(gave_up.size(), 2u);

  const auto counters = map.GetPieces(state::CafeDefine::FurnitureCategory::CateringTable);
  ServeFromStock(counters[0], 1003, 14);
  pass_minutes(2);
  EXPECT_GE(ate.size(), 3u);
  EXPECT_FALSE(is_clerk_worried());
  Play("shot cafe_guests");
  pass_minutes(4);

  const auto has_dish = [](const auto& table) {
    return World::Inst().Find(NameOf(table->piece_id))->Find("Dish")->IsActive();
  };
  const size_t clerk = World::Inst().FindComponents<CafeClerkBase>().size();
  for (int i = 0; i < 10; ++i) {
    people.SetEditMode(true);
    EXPECT_TRUE(people.Model().Visits().empty());
    EXPECT_TRUE(std::ranges::none_of(map.PlacedFurniture(), &state::FurniturePiece::is_in_use));
    EXPECT_TRUE(std::ranges::none_of(map.GetPieces(state::CafeDefine::FurnitureCategory::Table), has_dish));
    WaitSeconds(0.05 * i);
    people.SetEditMode(false);
    WaitSeconds(0.05 * i);  // some are still loading
    EXPECT_EQ(World::Inst().FindComponents<CafeClerkBase>().size(), clerk);
  }
  const int64_t coins = state::GameDataInfo::Inst().user->user_status.coin;
  Run(CafeApi::Sync, Cup::Hidden);
  EXPECT_EQ(state::GameDataInfo::Inst().user->user_status.coin, coins);
}

TEST_F(CafeSceneTest, TheStaffTakeAStrollAlsoWhereThereIsLittleRoom) {
  const state::CafeMapInfo& map = view->MapController().MapInfo();
  std::map<CafeClerkBase*, std::set<std::pair<int, int>>> squares;
  std::map<CafeClerkBase*, int> before_table;  // frames
  TheClock().SetScale(10);
  for (int frame = 0; frame < 4 * 360; ++frame) {
    Step();
    for (CafeClerkBase* clerk : World::Inst().FindComponents<CafeClerkBase>()) {
      const state::Point square = clerk->Get<CafeCharacterBase>()->PointCurrent();
      squares[clerk].emplace(square.x, square.y);
      const bool is_before_table = map.GetStand(square) == state::CafeMapInfo::Stand::BeforeTable;
      before_table[clerk] = is_before_table ? before_table[clerk] + 1 : 0;
      EXPECT_LT(before_table[clerk], 15) << "there he only passes";
    }
  }
  TheClock().SetScale(1);
  for (const auto& [clerk, visited] : squares) EXPECT_GT(visited.size(), 1u);
}

TEST_F(CafeSceneTest, WhoStandsBetweenTwoTablesComesOutAgain) {
  using state::Point;
  state::CafeMapInfo& map = view->MapController().MapInfo();
  const std::vector<Point> free = map.GetFreeSquares();
  const auto corner = std::ranges::find_if(free, [&](Point square) {
    constexpr std::array kAround{Point{1, 0}, Point{0, 1}, Point{-1, 0}, Point{-1, -1}};
    return map.GetStand(square) != state::CafeMapInfo::Stand::BeforeTable &&
           std::ranges::all_of(kAround,
                               [&](Point step) { return std::ranges::count(free, square + step) > 0; });
  });
  ASSERT_NE(corner, free.end());
  const auto table = map.GetPieces(state::CafeDefine::FurnitureCategory::Table)[0];
  for (const Point step : {Point{1, 0}, Point{0, 1}}) {
    const auto another = table->Clone();
    another->piece_id = map.NextPieceId();
    another->place_point = *corner + step;
    map.AddPiece(another);
  }
  auto& clerk = *World::Inst().FindComponents<CafeClerkBase>()[0]->Get<CafeCharacterBase>();
  do {  // it may be walking
    clerk.Place(*corner);
    WaitSeconds(0.5);
  } while (clerk.PointCurrent() != *corner);
  TheClock().SetScale(10);
  const auto is_out = [&] {
    return clerk.PointCurrent() != *corner &&
           map.GetStand(clerk.PointCurrent()) != state::CafeMapInfo::Stand::BeforeTable;
  };
  for (int frame = 0; frame < 2 * 360 && !is_out(); ++frame) Step();
  TheClock().SetScale(1);
  EXPECT_TRUE(is_out());
}

TEST_F(CafeSceneTest, WhoBringsAnOrderIsAnnouncedOneAfterTheOther) {
  state::CafeOrderInfo& orders = *state::GameDataInfo::Inst().cafe_info->order;
  wire::UserArrivalSpecialCustomer special;
  special._id = 1;
  special._special_customer_id = 1;
  wire::UserArrivalVipCustomer vip;
  vip._id = 1;
  vip._vip_customer_id = 1;
  special._return_datetime = vip._return_datetime = state::DateTimeNow() + base::Span::WholeSeconds(3600);
  orders.special.UpdateData(special);
  orders.vip.UpdateData(vip);
  for (const auto lesson :
       {state::AchievedTutorial::ServeSpecialCustomer, state::AchievedTutorial::CareGuest})
    Run(TutorialApi::Achieve, lesson);  // so that no help page opens

  const auto banners = [] {
    return (World::Inst().Find("CustomerPopupSpecial(Clone)") ? 1u : 0u) +
           (World::Inst().Find("CustomerPopupVip(Clone)") ? 1u : 0u);
  };
  const auto wait_for = [&](size_t count) {
    for (int frame = 0; frame < 60 * 15 && banners() != count; ++frame) Step();
    ASSERT_EQ(banners(), count);
  };
  TheClock().SetScale(4);
  wait_for(1);
  TheClock().SetScale(1);
  Play("wait 1.2\nshot cafe_guest_special");
  wait_for(0);
  TheClock().SetScale(4);
  wait_for(1);
  TheClock().SetScale(1);
  Play("wait 1.2\nshot cafe_guest_vip");

  // Removing her with her banner must start the café's next event.
  view->Characters().SetEditMode(true);
  wait_for(0);
  view->Characters().SetEditMode(false);
  bool is_next = false;
  CafeEventController::Inst().Queue([&]() -> Routine {
    is_next = true;
    co_return;
  });
  Wait([&] { return is_next; });
}

// Counts the requests of the game by type.
class Requests {
 public:
  Requests() {
    auto& sign = NetManager::Inst().surroundings.sign;
    sign = [sent = sent_, before = sign](wire::RequestBase& common) {
      before(common);
      ++(*sent)[common._api_id];
    };
  }
  template <typename Request>
  int Sent() const {
    return (*sent_)[wire::TypeOf<Request>().ApiId()];
  }

 private:
  std::shared_ptr<std::map<int32_t, int>> sent_ = std::make_shared<std::map<int32_t, int>>();
};

TEST_F(CafeSceneTest, TwoTapsOnSomebodyAreOne) {
  const Requests requests;
  for (CafeClerkBase* somebody : World::Inst().FindComponents<CafeClerkBase>()) {
    auto& body = *somebody->Get<CafeCharacterBase>();
    for (int tap = 0; tap < 2; ++tap) body.OnTouchCharacter();
    WaitSeconds(0.3);
    body.OnTouchCharacter();
  }
  WaitSeconds(1);
  EXPECT_EQ(requests.Sent<wire::RequestClerkTouch>(), 1);
  EXPECT_EQ(World::Inst().FindComponents<UIDialogYesNo>().size(), 1u) << "other clothes?";
}

TEST_F(CafeSceneTest, ASpecialGuestComesOnceAndGoesOnce) {
  const Requests requests;
  UICafeCharacterController& people = view->Characters();
  Run(CustomerApi::GetList, Cup::Hidden);
  Run(ItemApi::GetList);
  const auto* bell = state::GameDataInfo::Inst().inventory->FindCafeItem(
      wire::SymbolDefine::CafeEffectable::SpecialCustomerCall);
  ASSERT_TRUE(bell);
  Run(CustomerApi::CallByItem, state::CafeDefine::CustomerType::Special, bell->item._id);
  state::Server::SetLocalUrl("http://127.0.0.1:1/");  // the server is gone before her order is accepted
  Play("until Button_Yes\nwait 1");
  state::Server::SetLocalUrl(server.Url());
  Play("tap Button_Yes");

  std::set<state::CafeVisitPtr> came;
  const auto pass_seconds = [&](int seconds) {
    TheClock().SetScale(4);
    for (int frame = 0; frame < seconds * 15; ++frame) {
      Step();
      for (const state::CafeVisitPtr& customer : people.Model().Visits()) {
        if (customer->order->type == state::CafeDefine::CustomerType::Special) came.insert(customer);
      }
    }
    TheClock().SetScale(1);
  };
  pass_seconds(60);
  Play("perhaps Button_Close\nwait 1");  // the tutorial about special guests
  pass_seconds(20);
  ASSERT_EQ(came.size(), 1u);
  const state::CafeVisitPtr customer = *came.begin();
  ASSERT_TRUE(customer->order->is_sitting);
  Play("shot cafe_special_guest");

  Run(CustomerApi::Touch, std::static_pointer_cast<state::StepOrder>(customer->order));
  const int lists = requests.Sent<wire::RequestCustomerGetList>();
  Pass(static_cast<state::StepOrder&>(*customer->order).RestTime() + base::Span::WholeSeconds(1));
  pass_seconds(60);
  EXPECT_EQ(requests.Sent<wire::RequestCustomerGetList>(), lists + 1);
  EXPECT_TRUE(customer->is_leaving);
  EXPECT_FALSE(customer->is_pleased);
  EXPECT_EQ(came.size(), 1u);
}

}  // namespace
}  // namespace game
