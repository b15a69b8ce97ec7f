// Gachas: questions, payments and prizes.

#include "state/gacha/gacha.h"

#include <cstdint>

#include "game/gacha/gacha_banner.h"
#include "tests/game/cafe_scene_test.h"

namespace game {
namespace {

class GachaSceneTest : public CafeSceneTest {
 protected:
  // Leaves the game on the Tab_Rare page, where the tests of this class begin.
  GachaSceneTest() { Play("tap Button_Shop\nuntil Tab_Rare\nwait 1\ntap Tab_Rare\nwait 0.5"); }

  static int64_t Gems() { return state::ThePlayer().user->status.Gem(); }
};

TEST_F(GachaSceneTest, ADrawOfTenIsPaidShownAndListed) {
  OnServer([](server::Player& player) { player.user.Change()._free_gem = 900; });
  // The change was made on the server alone, so the game learns of the 900 gems by a sync.
  Run(UserApi::Sync);
  const int64_t gems = Gems();
  ASSERT_EQ(gems, 900);
  Play("tap Sprite_Draw10\ntap Button_No\nwait 1");
  EXPECT_EQ(Gems(), gems);

  // The draw is paid for before the dome is tapped, and the back key may neither undo it nor ask
  // anything.
  Play("tap Sprite_Draw10\ntap Button_Yes\nuntil Dome_Tap\nwait 0.5\npress back\nwait 0.5");
  EXPECT_EQ(Gems(), gems - 900);
  EXPECT_FALSE(TheWorld().Find("YesNoWindow(Clone)"));  // there is no question whether to quit
  Play("tap 0,-100  # the dome\nuntil Skip\nwait 3\ntap Skip\nuntil GachaPrizesWindow(Clone)\nwait 1");
  const auto prizes = TheWorld().Find("Prizes");
  ASSERT_TRUE(prizes);
  EXPECT_EQ(prizes->children().size(), 10u);
  Play("tap Button_Close\nwait 1\ntap Sprite_Draw10\nwait 1");  // not enough gems
  EXPECT_THAT(TextOf("Label_Message"), testing::HasSubstr("足りません"));
  Play("tap Button_No\nwait 1\ntap Button_Detail\nuntil GachaOddsWindow(Clone)\nwait 1\npress back\nwait 1");
  EXPECT_FALSE(TheWorld().Find("GachaOddsWindow(Clone)"));
}

TEST_F(GachaSceneTest, TheListScrollsByItsBackgroundToo) {
  ASSERT_TRUE(TheWorld().Find("Banners"));
  // Height of the list's own origin in the world, which rises as the list is pushed up.
  const auto height = [] { return (TheWorld().Find("Banners")->ToWorld() * Vec3()).y; };
  Play("tap Tab_Ticket\nwait 0.5");
  const float before = height();
  // The finger goes up 260 units in two moves with waits between them; the list has to follow by
  // more than 100.
  Play(
      "touch 0 began 0,-100\nwait 0.05\ntouch 0 moved 0,0\nwait 0.05\ntouch 0 moved 0,160\nwait 0.05\n"
      "touch 0 ended 0,160");
  EXPECT_GT(height(), before + 100);
}

TEST_F(GachaSceneTest, AFingerTurnsThePictures) {
  ASSERT_EQ(TextOf("Label_Page"), "1/2");
  Play(
      "touch 0 began BannerImage0\ntouch 0 moved -100,138\ntouch 0 moved -250,138\ntouch 0 ended -250,138\n"
      "wait 0.5");
  EXPECT_EQ(TextOf("Label_Page"), "2/2");
}

TEST_F(GachaSceneTest, TheShopButtonLeadsToTheGemShop) {
  Play("tap Button_Shop\nwait 1\ntap Button_GemShop\nuntil GemShopWindow(Clone)");
  EXPECT_FALSE(TheWorld().Find("ShopMenu(Clone)"));
}

TEST_F(GachaSceneTest, APrizeIsNewOnlyOnce) {
  constexpr auto kCard = static_cast<int32_t>(state::Wealth::Cards);
  // Players with --early already own the first card.
  const auto prizes = state::MarkPrizes({{kCard, 100}, {kCard, 900}, {kCard, 900}});
  ASSERT_EQ(prizes.size(), 3u);
  EXPECT_TRUE(prizes[0].is_having);
  EXPECT_FALSE(prizes[1].is_having);
  // The same card came earlier in this list, so it counts as owned by now.
  EXPECT_TRUE(prizes[2].is_having);
}

struct LastMinuteOfTheWinterFestival {
  LastMinuteOfTheWinterFestival() {
    TheClock().StepBy(0);
    // The festival's note gives 23:59 as its end, so the ten minutes that pass in the test lead
    // beyond it, to 00:05.
    TheClock().SetWallClock(*base::DateTime::Parse("2027-01-07 23:55:00"));
  }
};
// The clock comes first among the bases, so it is set before CafeSceneTest is constructed.
class FestiveGachaTest : LastMinuteOfTheWinterFestival, public CafeSceneTest {
 protected:
  static auto Banners() { return TheWorld().FindComponents<GachaBanner>(); }
};

TEST_F(FestiveGachaTest, AFestivalMayEndBeforeTheDraw) {
  Play("tap Button_Shop\nuntil Sprite_Draw1\nwait 1");
  const size_t count = Banners().size();
  ASSERT_GT(count, 0u) << "no festival has a gacha on this day";
  EXPECT_EQ(PartOf<Label>(Banners().back()->object(), "Label_Note").text(), "開催期間 01/07 23:59まで");
  // The festival's banner is the last one. Its question is opened before the time passes and
  // answered after.
  Banners().back()->OnBuy(0);
  Play("until Button_Yes\nwait 0.6");
  Pass(base::Duration::WholeSeconds(600));
  const int64_t gems = state::ThePlayer().user->status.Gem();
  // The late draw ends in a notice, costs no gems and takes the banner off the list.
  Play("tap Button_Yes\nuntil OkWindow(Clone)\nwait 0.6\ntap Button_Yes\nwait 1");
  EXPECT_EQ(state::ThePlayer().user->status.Gem(), gems);
  EXPECT_EQ(Banners().size(), count - 1);
  // The gachas that remain must still work after the list has changed.
  Play(
      "tap Sprite_Draw1\ntap Button_No\nwait 0.5\ntap Tab_Rare\nwait 0.5\ntap Button_Detail\nwait 1\npress "
      "back");
}

}  // namespace
}  // namespace game
