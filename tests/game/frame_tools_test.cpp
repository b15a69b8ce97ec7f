// Small tools that all screens share.

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/draw/camera.h"
#include "engine/phone/recorder.h"
#include "game/assets/lru_cache.h"
#include "game/frame/plain_fade.h"
#include "game/frame/the_game.h"
#include "game/net/analytics.h"
#include "game/net/server_line.h"
#include "game/uikit/counting_lock.h"
#include "state/common/countdown.h"
#include "state/common/japan_time.h"
#include "state/common/timer.h"
#include "tests/game/frames.h"
#include "tests/state/things.h"
#include "wire/records.h"

namespace game {
namespace {

using testing::ElementsAre;

TEST(LruCache, DropsTheLeastRecentlyUsed) {
  LruCache<std::string, std::shared_ptr<int>> cache(2);
  const auto tart = std::make_shared<int>(1);
  cache.Add("tart", tart);
  cache.Add("soup", std::make_shared<int>(2));
  // Finding tart makes it the last used, so cake pushes out soup although tart was added first.
  EXPECT_EQ(*cache.Find("tart"), tart);
  cache.Add("cake", std::make_shared<int>(3));
  EXPECT_FALSE(cache.Exist("soup"));
  EXPECT_FALSE(cache.Find("soup"));
  cache.Add("tart", std::make_shared<int>(4));  // replaces only the oldest one
  EXPECT_EQ(tart.use_count(), 1);
  EXPECT_TRUE(cache.Exist("cake"));
  EXPECT_EQ(cache.Count(), 2u);
}

// What the locks and holders below report. It is global because the static OnChange of DoorHeld
// cannot capture a local list, so both tests clear it first.
std::vector<bool> heard;

TEST(CountingLock, IsLockedUntilEveryLockIsReleased) {
  heard.clear();
  CountingLock lock([](bool is_locked) { heard.push_back(is_locked); });
  for (int i = 0; i < 2; ++i) lock.Lock();
  for (int i = 0; i < 3; ++i) lock.Unlock();
  EXPECT_EQ(lock.Count(), 0);
  // The first false comes from the constructor, true from the first Lock and the last false from
  // the second Unlock. The third Unlock is one too many and reports nothing.
  EXPECT_THAT(heard, ElementsAre(false, true, false));
}

struct DoorHeld : Holder<DoorHeld> {
  static void OnChange(bool exists) { heard.push_back(exists); }
};

TEST(Holder, HoldsUntilTheLastOneIsGone) {
  EXPECT_FALSE(DoorHeld::Exists());
  heard.clear();
  // The number of living holders goes 1, 2 with the copy, 5 with the vector, 3 after the resize, 2
  // without guest, still 2 after the assignment and 1 after the clear. OnChange hears the first
  // holder come and the last one go.
  std::optional<DoorHeld> guest(std::in_place);
  std::optional<DoorHeld> friend_of_guest = guest;
  std::vector<DoorHeld> others(3);
  others.resize(1);
  guest.reset();
  friend_of_guest = others.front();
  others.clear();
  EXPECT_TRUE(DoorHeld::Exists());
  EXPECT_THAT(heard, ElementsAre(true));
  friend_of_guest.reset();
  EXPECT_FALSE(DoorHeld::Exists());
  EXPECT_THAT(heard, ElementsAre(true, false));
}

TEST(JapanTime, ConvertsBetweenJapanAndUtc) {
  using namespace state::JapanTime;
  EXPECT_EQ(DateTimeText(0), "1970/01/01 09:00");
  EXPECT_EQ(DayOfWeekOf(0), DayOfWeek::Thursday);
  // Three days less nine hours is midnight on 4 January in Japan, a Sunday, while it is still
  // Saturday in UTC.
  EXPECT_EQ(DayOfWeekOf(3 * 86'400 - 9 * 3600), DayOfWeek::Sunday);
  EXPECT_EQ(TimeTextWithSeconds(1'459'470'605), "09:30:05");
  const auto noon = base::DateTime::Parse("2016-04-01 12:30:00");
  // The hex digits are read as if they were decimal: here as a date in Japan, below as Unix
  // seconds, 1459481400, which is 03:30 UTC and so 12:30 in Japan.
  EXPECT_EQ(FromDateInHexDigits(0x20160401123000), noon);
  EXPECT_EQ(FromSecondsInHexDigits(0x1459481400), noon);
  // A digit above 9, a thirteenth month and a plain zero give no date.
  for (const int64_t wrong : {0x2016040112300A, 0x20161301123000, 0L}) {
    EXPECT_FALSE(FromDateInHexDigits(wrong)) << wrong;
  }
}

TEST(Countdown, LosesNoDay) {
  EXPECT_EQ(state::Countdown(3'750), "01:02:30");
  EXPECT_EQ(state::Countdown(26 * 3600), "26:00:00");
  EXPECT_EQ(state::Countdown(-1), "00:00:00");
}

class FrameToolsTest : public state::ThingsTest {
 protected:
  ~FrameToolsTest() override { TheWorld().EndAll(); }
};

TEST_F(FrameToolsTest, TimersFireOnceForEachSet) {
  state::Timer timer(0.1f);
  // Returns the frame in which the timer fires, or 0 if it stays silent for 29 frames.
  const auto frames_until_it_fires = [&] {
    for (int frame = 1; frame < 30; ++frame) {
      Frames(1);
      if (timer.Tick()) return frame;
    }
    return 0;
  };
  const int first = frames_until_it_fires();
  // 0.1 s is six frames of 1/60 s; rounding may cost a seventh.
  EXPECT_TRUE(first == 6 || first == 7) << first;
  EXPECT_EQ(frames_until_it_fires(), 0);
  EXPECT_TRUE(timer.Restart());
  timer.SetPaused(true);
  EXPECT_EQ(frames_until_it_fires(), 0);
  timer.SetPaused(false);
  EXPECT_EQ(frames_until_it_fires(), first);
  timer.Reset();
  EXPECT_FALSE(timer.Restart());
}

TEST_F(FrameToolsTest, AFadeEndsBeforeTheNextBegins) {
  const Ref<PlainFade> fade = PlainFade::Create();
  const auto alpha = [&] { return fade->object().GetBelow<engine::Texture>()->colour().a; };
  std::vector<float> story;
  fade->DarkenAndUncover([&] { story.push_back(alpha()); }, 0.2f, [&] { story.push_back(alpha()); });
  fade->Darken(0.1f, [&] { story.push_back(2); });
  Frames(30);
  // The first callback runs at full darkness, the second when the picture is clear again. Darken
  // came while that fade was busy and was dropped with its callback, or a 2 would follow.
  EXPECT_THAT(story, ElementsAre(1, 0));
  EXPECT_FALSE(fade->IsFading());
}

TEST_F(FrameToolsTest, SomeLevelsAndAllPurchasesAreCounted) {
  RecordedEvents().clear();
  for (const int level : {9, 11, 15}) Analytics::SendTrackEventLevel(level);
  Analytics::SendTrackEventTutorial(9);
  state::master::Set<wire::PurchaseProduct>(
      {{._platform_type = ServerLine::kPlatform, ._product_short_token = "gems_s"}});
  Analytics::SendPurchase("cafe.gems_s", 120, "JPY");
  // Level 11 and tutorial step 9 leave no event, and the price is padded to four digits.
  EXPECT_THAT(RecordedEvents(), ElementsAre("analytics 3000_レベル Lv9 9", "analytics 3000_レベル Lv15 15",
                                            "analytics CoinPack_0080_0120 JPY 120"));
}

}  // namespace
}  // namespace game
