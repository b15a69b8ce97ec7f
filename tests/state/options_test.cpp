// The player's options on this machine, and their effects.

#include "state/player/options.h"

#include <filesystem>

#include "base/files.h"
#include "engine/files/places.h"
#include "engine/phone/recorder.h"
#include "engine/routine/worker.h"
#include "state/player/local_data.h"
#include "tests/state/things.h"

namespace state {
namespace {

using testing::ElementsAre;

// Begins each test without saved options. The folder goes first, so that ReadAgain() finds nothing
// in it, and events of earlier tests are dropped.
class OptionsTest : public testing::Test {
 protected:
  OptionsTest() {
    std::filesystem::remove_all(engine::DataFolder() / "localdata");
    LocalData::ReadAgain();
    engine::RecordedEvents().clear();
  }
  // Work still under way has to end here, or it could write into the folder of the next test.
  ~OptionsTest() override { engine::FinishWork(); }
  // Saves and loads the options, like a restart of the game.
  static void StartAgain() {
    LocalData::Save();
    LocalData::ReadAgain();
  }
};

TEST_F(OptionsTest, SurviveARestartAndADamagedFile) {
  Options::SetBgmVolume(40);
  Options::SetBgmVolume(30);
  SkipQuestion(SkippableQuestion::SaveAvatar);
  // There is no Save() before this, so only what the setters saved by themselves can be read back.
  engine::FinishWork();
  LocalData::ReadAgain();
  EXPECT_EQ(Options::GetBgmVolume(), 30) << "changes are saved immediately, in case the game is killed";
  StartAgain();
  EXPECT_EQ(Options::GetBgmVolume(), 30);
  EXPECT_EQ(Options::GetSeVolume(), 100);
  EXPECT_TRUE(IsQuestionSkipped(SkippableQuestion::SaveAvatar));
  EXPECT_FALSE(IsQuestionSkipped(SkippableQuestion::StockCooking));

  // Bytes that can't be read as options bring back the default volume of 100, not the 30 set
  // before.
  base::WriteFile(engine::DataFolder() / "localdata" / "option", "\x81\xa1x\x01");
  LocalData::ReadAgain();
  EXPECT_EQ(Options::GetBgmVolume(), 100);
}

TEST_F(OptionsTest, QuietHours) {
  struct Case {
    int start, end, minute;
    bool quiet;
  };
  // A range from 1:00 to 1:00 is empty. Switching quiet hours on replaces it with the night, which
  // includes midnight.
  Options::SetQuietHours(1, 0, 1, 0);
  EXPECT_TRUE(engine::RecordedEvents().empty());  // quiet hours are off
  EXPECT_TRUE(Options::ToggleQuietHours());
  EXPECT_TRUE(Options::IsQuiet({})) << "without a length, quiet hours are set to the night";
  // 22:00 to 7:00 runs over midnight, so 23:00 and 6:59 are quiet. The end belongs to the range:
  // 17:00 is quiet, 17:01 isn't. An empty range set while quiet hours are on stays empty.
  for (const auto& [start, end, minute, quiet] : {
           Case{22 * 60, 7 * 60, 23 * 60, true},
           Case{22 * 60, 7 * 60, 6 * 60 + 59, true},
           Case{22 * 60, 7 * 60, 12 * 60, false},
           Case{9 * 60, 17 * 60, 9 * 60, true},
           Case{9 * 60, 17 * 60, 17 * 60, true},
           Case{9 * 60, 17 * 60, 17 * 60 + 1, false},
           Case{7 * 60, 7 * 60, 7 * 60, false},
       }) {
    Options::SetQuietHours(start / 60, start % 60, end / 60, end % 60);
    EXPECT_EQ(Options::IsQuiet(base::DateTime() + Minutes(minute)), quiet) << start << " " << minute;
  }
}

TEST_F(OptionsTest, TheMessageServiceFollows) {
  EXPECT_FALSE(Options::ToggleNotice(NoticeKind::ManagementNotice));
  EXPECT_TRUE(Options::ToggleNotice(NoticeKind::ManagementNotice));
  EXPECT_FALSE(Options::ToggleNotice(NoticeKind::Cooking));
  Options::ToggleQuietHours();
  // Keeps the two events of the management notice and drops later ones. Times are sent as hour *
  // 100 + minute, so 7:05 becomes 705.
  engine::RecordedEvents().resize(2);
  Options::SetQuietHours(22, 0, 7, 5);
  EXPECT_THAT(engine::RecordedEvents(),
              ElementsAre("push IsOfficialNotification False 0", "push IsOfficialNotification True 0",
                          "push NotPushStartTimeHour 2200 0", "push NotPushEndTimeHour 705 0"));
}

}  // namespace
}  // namespace state
