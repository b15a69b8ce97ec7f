// The gem shop: offers, payments and deliveries.

#include <cstdint>
#include <cstdlib>
#include <filesystem>
#include <string>
#include <string_view>

#include "base/files.h"
#include "engine/files/places.h"
#include "engine/phone/manner.h"
#include "engine/routine/worker.h"
#include "engine/ui/grid.h"
#include "engine/ui/layouts.h"
#include "game/debug/screens.h"
#include "game/names.h"
#include "game/purchase/screens.h"
#include "game/puzzle/screens.h"
#include "state/puzzle/puzzle.h"
#include "tests/game/cafe_scene_test.h"
#include "wire/api/purchase.h"

namespace game {
namespace {

// Gives the tests a data folder of their own, in which the play store keeps its book of purchases.
// The store is made to work again at the end, since one test silences it.
class ShopSceneTest : public CafeSceneTest {
 protected:
  ShopSceneTest() {
    engine::FinishWork();  // options may still be being written
    setenv("XDG_DATA_HOME", (tests::BuildFolder() + "/shop_test").c_str(), 1);
    // Has to follow setenv, so that it empties the folder of this test and not the one used
    // before.
    std::filesystem::remove_all(DataFolder());
  }
  ~ShopSceneTest() override { SetManner(Service::Store, Manner::Works); }

  static int64_t Gems() { return state::ThePlayer().user->status.Gem(); }
  static size_t Rows() { return TheWorld().Find("Packs")->children().size(); }
  // Returns the text of the last message and closes it.
  std::string Read() {
    Play("until OkWindow(Clone)\nwait 0.5");
    Object* window = TheWorld().Find("OkWindow(Clone)");
    // Returning a text lets the caller's expectation fail with a readable message, where a null
    // window would crash.
    if (!window) return "no message";
    const std::string message = window->Find("Label_Message")->Get<Label>()->text();
    Play("tap Button_Yes\nwait 0.6");
    return message;
  }
};

TEST_F(ShopSceneTest, GemsAreBoughtWithPlayMoneyAndCreditedOnce) {
  const int64_t gems = Gems();
  // The back key must not get around the question that comes before the shop: Button_NoPlain is
  // tapped after it and so has to be still there.
  Play("tap Button_Gem\nuntil Button_NoPlain\nwait 0.5\npress back\nwait 0.5\ntap Button_NoPlain\nwait 1");
  EXPECT_THAT(Read(), testing::HasSubstr("お父さん"));
  const size_t rows = Rows();
  const auto buy = [this] { Play("tap Button_Buy\nuntil Pay\nwait 0.5\ntap Button_Pay\nwait 0.8"); };

  buy();
  // Refusing the last confirmation ends this attempt but not the payment window, so the next line
  // can tap Button_Pay without choosing the pack again.
  Play("tap Button_No\nwait 0.5");
  EXPECT_THAT(Read(), testing::HasSubstr("購入に失敗しました"));
  Play("tap Button_Pay\nwait 0.8\ntap Button_Yes");
  EXPECT_THAT(Read(), testing::HasSubstr("ジュエルが 550 コ増えました\nおまけ"));
  EXPECT_EQ(Gems(), gems + 550);
  EXPECT_LT(Rows(), rows);  // the small pack is sold out
  buy();
  EXPECT_THAT(Read(),
              testing::HasSubstr("おこづかいが、足りません"));  // the player has only 1,000 yen per month
  EXPECT_THAT(Read(), testing::HasSubstr("購入出来ませんでした"));
  EXPECT_EQ(Gems(), gems + 550);
}

TEST_F(ShopSceneTest, APaidPackIsCreditedAtTheNextVisit) {
  const int64_t gems = Gems();
  // Two purchases that were paid but not finished. The second belongs to another program, so only
  // the first may bring gems, 900 in all.
  constexpr std::string_view kBook =
      "money 24324 980\n00000001 jp.co.tembrook.games.bramo.3\n00000002 another.program.3\n";
  base::WriteFile(DataFolder() / "purchases", kBook);
  Play("tap Button_Gem\nuntil Button_Yes\ntap Button_Yes\nwait 1");
  EXPECT_THAT(Read(), testing::HasSubstr("購入情報を反映しました"));
  EXPECT_EQ(Gems(), gems + 900);
  base::WriteFile(DataFolder() / "purchases", kBook);  // as if the game had ended before the store knew
  Play("press back\nwait 1\ntap Button_Gem\nuntil Packs\nwait 1.5");
  // The server has credited purchase 00000001 already. The second time it adds no gems and shows
  // no message.
  EXPECT_FALSE(TheWorld().Find("OkWindow(Clone)"));
  EXPECT_EQ(Gems(), gems + 900);
  // The purchase has to leave the book even though it brought nothing this time, or it would be
  // handed in again at each visit.
  EXPECT_THAT(*base::ReadFile(DataFolder() / "purchases"), testing::Not(testing::HasSubstr("00000001")));
}

TEST_F(ShopSceneTest, APaidPackThatTheServerRefusesIsCreditedLater) {
  const int64_t gems = Gems();
  // A copy of all answers of the server, put back below to end the refusal.
  const server::Requests all = *requests;
  requests->Refuse<wire::RequestPurchasePurchaseAndroid>(wire::ResponseCode::PurchaseTimeoutReceiptServer);
  Play("tap Button_Gem\nuntil Button_NoPlain\ntap Button_Yes\nwait 1");
  Play("tap Button_Buy\nuntil Pay\nwait 0.5\ntap Button_Pay\nwait 0.8\ntap Button_Yes\nwait 1");
  EXPECT_THAT(Read(), testing::HasSubstr("うまくつながりませんでした"));
  EXPECT_THAT(Read(), testing::HasSubstr("再度ジュエルの購入画面を開いた際に"));
  // The pack is paid for at this point, but the gems come only when the server has accepted the
  // receipt.
  EXPECT_EQ(Gems(), gems);
  *requests = all;
  // Opening the shop is enough to hand in the receipt again; nothing is bought a second time.
  Play("wait 1\ntap Button_Gem");
  EXPECT_THAT(Read(), testing::HasSubstr("購入情報を反映しました"));
  EXPECT_EQ(Gems(), gems + 550);
}

TEST_F(ShopSceneTest, WithoutAnAnswerFromTheStoreNothingIsSold) {
  SetManner(Service::Store, Manner::Silent);
  // The player touches the screen while the shop waits for the store. After 11 seconds without an
  // answer the script expects the message that the shop is closed.
  Play("tap Button_Gem\ntap 0,0\nwait 11\nuntil Closed\nwait 0.5\npress back\nwait 1");
  EXPECT_FALSE(TheWorld().Find("GemShopWindow(Clone)"));
}

TEST_F(ShopSceneTest, TheShopOpensOnceOverAnyWindow) {
  const state::Puzzle puzzle;
  game::Ask(AskForMoreTime{&puzzle});
  WaitSeconds(1);
  Object& more_time = *TheWorld().Find("MoreTimeWindow(Clone)");
  Button& shop = *more_time.Find("Button_Gem")->Get<Button>();
  // Two clicks in the same frame, before the first can have shown a window that covers the button.
  // Only one shop may come of them.
  shop.click();
  shop.click();
  WaitSeconds(0.1);
  EXPECT_EQ(TheWorld().FindComponents<ShowsInWindow<ShowGemShop>>().size(), 1u);
  Play("until Button_NoPlain\ntap Button_Yes\nwait 1\npress back\nwait 1");
  EXPECT_FALSE(TheWorld().Find("GemShopWindow(Clone)"));
  // The window below stayed open all the time and has to show the current number of gems after the
  // return.
  EXPECT_EQ(more_time.Find("Label_Gem")->Get<Label>()->text(), fmt::format("{}コ", Gems()));
}

TEST_F(ShopSceneTest, ALackOfGemsLeadsToTheShopAndBack) {
  Open(ShowLackOfGems{3});
  Play("tap Button_Shop\nuntil Button_NoPlain\ntap Button_Yes\nwait 1");
  EXPECT_TRUE(TheWorld().Find("LackOfGemsWindow(Clone)"));
  // Reaching Button_List shows that the screen below takes touches again.
  Play("press back\nwait 1\ntap Button_Clerk\nuntil Button_List");
  EXPECT_FALSE(TheWorld().Find("LackOfGemsWindow(Clone)"));
}

TEST_F(ShopSceneTest, DevelopersBuyWhatTheShopDoesNotShow) {
  const int64_t gems = Gems();
  Open(TestStore{});
  // The test store is opened directly, so neither the question before the shop nor its list of
  // packs is involved.
  Play("tap Product2\ntap Button_Yes\nwait 1\ntap Button_Yes\nwait 1.5");
  EXPECT_EQ(Gems(), gems + 320);
}

}  // namespace
}  // namespace game
