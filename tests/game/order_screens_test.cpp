// A guest's order, from the first tap to the last dish.

#include "engine/draw/renderer.h"
#include "game/api/customer_api.h"
#include "game/characters/cafe_special_customer.h"
#include "state/orders/cafe_order_info.h"
#include "tests/game/cafe_scene_test.h"

namespace game {
namespace {

class OrderScreensTest : public CafeSceneTest {
 protected:
  OrderScreensTest() {
    TheRenderer().is_watched = false;  // but for the pictures of scripts
    Run(CustomerApi::GetList, false);
  }
  ~OrderScreensTest() override { TheRenderer().is_watched = true; }

  // Sells a few dishes, so that somebody hears of the café. She is called Guest.
  void LetHerCome() {
    const auto counter =
        view->MapController().MapInfo().GetFurnitureLayoutList(CafeDefine::FurnitureCategory::CateringTable);
    World::Inst().FindComponent<CafeCookingController>()->PutCuisineFromStock(counter[0], 1003, 3);
    const auto& trays = GameDataInfo::Inst().CafeInfo->TrayService->TrayServices;
    Wait([&] { return !trays.empty(); });
    Pass(trays[0]->RestTime());
    CafeSpecialCustomer* guest = nullptr;
    Wait([&] { return (guest = World::Inst().FindComponent<CafeSpecialCustomer>()) != nullptr; });
    guest->object().SetName("Guest");
  }
};

TEST_F(OrderScreensTest, AllThreeRoundsOfAnOrderAreBroughtFromTheStock) {
  LetHerCome();
  Play(R"(
until Button_Sorry past Button_Close Guest
wait 1
shot order
tap -134,-302
wait 1
shot order_rewards
tap 280,482
until Button_Sorry
wait 1)");
  const auto& status = GameDataInfo::Inst().User->UserStatus;
  const int64_t before = status.Coin;
  // What the player does while the reward is counted up.
  constexpr std::string_view kMeanwhile[] = {
      "tap 0,-182\nwait 5",  // a second tap on the button that delivers
      "wait 1\npress back\nwait 4", "wait 5",
      "tap 0,300\nwait 5",  // too early
      "wait 1\ntap 0,300\nwait 1",  "wait 3\ntap 0,300\nwait 1",
      "wait 1\ntap 0,300\nwait 1",  "wait 1\ntap 0,300\nwait 1",
      "wait 1\ntap 0,300\nwait 1"};
  for (int round = 0; round < 3; ++round) {
    for (int dish = 0; dish < 3; ++dish) {
      Play(fmt::format("tap {},{}\nuntil Button_Delivery\nwait 0.5\ntap 0,-182\n{}", -130 + 160 * dish,
                       144 - 150 * round, kMeanwhile[3 * round + dish]));
    }
    Play(fmt::format("shot order_round_{}\ntap Button_Yes\nwait 1", round));
  }
  Play("shot order_done");
  EXPECT_EQ(TextOf("Label_Time"), "完了");
  const int64_t coins = status.Coin, more_exp = status.ReviewsExp - status.ReviewsExpNext;
  EXPECT_GT(status.Coin, before);
  Run(CafeApi::Sync, false);
  EXPECT_EQ(status.Coin, coins);
  EXPECT_EQ(status.ReviewsExp, more_exp) << "the server knows of the same, and a new level";
}

}  // namespace
}  // namespace game
