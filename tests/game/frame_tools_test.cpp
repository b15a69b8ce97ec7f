// The small tools that all screens share.

#include "engine/phone/recorder.h"
#include "game/frame/analytics_controller.h"
#include "game/frame/coroutine.h"
#include "game/frame/lru_cache.h"
#include "game/frame/net_manager.h"
#include "game/frame/scene_argument_manager.h"
#include "game/frame/timer.h"
#include "tests/game/frames.h"
#include "tests/game/things.h"
#include "wire/records.h"

namespace game {
namespace {

using testing::ElementsAre;

TEST(LruCache, ForgetsWhatNobodyAskedForLongest) {
  QVLRUCache<std::string, std::shared_ptr<int>> cache(2);
  const auto tart = std::make_shared<int>(1);
  cache.Add("tart", tart);
  cache.Add("soup", std::make_shared<int>(2));
  EXPECT_EQ(*cache.Get("tart"), tart);
  cache.Add("cake", std::make_shared<int>(3));
  EXPECT_FALSE(cache.Exist("soup"));
  EXPECT_FALSE(cache.Get("soup"));
  cache.Add("tart", std::make_shared<int>(4));  // takes the older one's place, nobody else's
  EXPECT_EQ(tart.use_count(), 1);
  EXPECT_TRUE(cache.Exist("cake"));
  EXPECT_EQ(cache.Count(), 2u);
}

class FrameToolsTest : public ThingsTest {
 protected:
  ~FrameToolsTest() override { World::Inst().EndAll(); }
};

TEST_F(FrameToolsTest, TimersFireOnceForEachSet) {
  Timer timer(0.1f);
  const auto frames_until_it_fires = [&] {
    for (int frame = 1; frame < 30; ++frame) {
      Frames(1);
      if (timer.TimeUpdate()) return frame;
    }
    return 0;
  };
  const int first = frames_until_it_fires();
  EXPECT_TRUE(first == 6 || first == 7) << first;
  EXPECT_EQ(frames_until_it_fires(), 0);
  EXPECT_TRUE(timer.ReStart());
  timer.Wait(true);
  EXPECT_EQ(frames_until_it_fires(), 0);
  timer.Wait(false);
  EXPECT_EQ(frames_until_it_fires(), first);
  timer.Reset();
  EXPECT_FALSE(timer.ReStart());
}

TEST_F(FrameToolsTest, CallsEndWithTheirHost) {
  int once = 0, often = 0;
  class Host : public Component {};
  Object& object = Object::Make("host");
  Host& host = object.Add<Host>();
  WaitFunc(host, 0.5f, [&] { ++once; });
  UpdatePerSecond(host, 0.1f, [&] { ++often; });
  Frames(45);
  EXPECT_EQ(once, 1);
  EXPECT_GE(often, 6);
  WaitFunc(host, 0.1f, [&] { ++once; });
  const int before = often;
  object.Destroy();
  Frames(30);
  EXPECT_EQ(once, 1);
  EXPECT_EQ(often, before);
}

TEST_F(FrameToolsTest, TheNextSceneTakesOnlyWhatIsMeantForIt) {
  struct Dish : SceneArgumentManager::Arg {
    int id = 0;
  };
  struct Guest : SceneArgumentManager::Arg {};
  SceneArgumentManager& arguments = SceneArgumentManager::Instance();
  const auto attach = [&] {
    auto dish = std::make_unique<Dish>();
    dish->id = 7;
    arguments.Attach(std::move(dish));
  };
  attach();
  EXPECT_EQ(arguments.Receive<Dish>()->id, 7);
  EXPECT_FALSE(arguments.Receive<Dish>());
  attach();
  EXPECT_FALSE(arguments.Receive<Guest>());
  EXPECT_FALSE(arguments.Receive<Dish>());
}

TEST_F(FrameToolsTest, SomeLevelsAndAllPurchasesAreCounted) {
  RecordedEvents().clear();
  for (const int level : {9, 11, 15}) AnalyticsController::SendTrackEventLv(level);
  AnalyticsController::SendTrackEventTutorial(9);
  master::Set<wire::PurchaseProduct>(
      {{._platform_type = NetManager::Platform, ._product_short_token = "gems_s"}});
  AnalyticsController::SendPatchase("cafe.gems_s", 120, "JPY");
  EXPECT_THAT(RecordedEvents(), ElementsAre("analytics 3000_レベル Lv9 9", "analytics 3000_レベル Lv15 15",
                                            "analytics CoinPack_0080_0120 JPY 120"));
}

}  // namespace
}  // namespace game
