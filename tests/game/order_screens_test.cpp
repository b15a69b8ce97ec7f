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
  for (int round = 0; round < 3; ++round) {
    for (int dish = 0; dish < 3; ++dish) {
      Play(fmt::format("tap {},{}\nwait 0.5\ntap Button_Delivery", -130 + 160 * dish, 144 - 150 * round));
      Play(round == 0 ? "wait 5" : "wait 1\ntap 0,300\nwait 1");  // the others in a hurry
    }
    Play(fmt::format("shot order_round_{}\ntap Button_Yes\nwait 1", round));
  }
  Play("shot order_done");
  EXPECT_EQ(TextOf("Label_Time"), "完了");
  const int64_t coins = status.Coin, more_exp = status.ReviewsExp - status.ReviewsExpNext;
  Run(CafeApi::Sync, false);
  EXPECT_EQ(status.Coin, coins);
  EXPECT_EQ(status.ReviewsExp, more_exp) << "the server knows of the same, and a new level";
}

}  // namespace
}  // namespace game
