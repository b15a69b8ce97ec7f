// The player's options on this machine, and their effects.

#include <filesystem>

#include "base/files.h"
#include "engine/files/places.h"
#include "engine/phone/recorder.h"
#include "engine/routine/worker.h"
#include "state/player/local_data.h"
#include "state/player/option_local_data_manager.h"
#include "tests/state/things.h"

namespace state {
namespace {

using OptionDefine::OptionsNotice;
using testing::ElementsAre;

class OptionsTest : public testing::Test {
 protected:
  OptionsTest() {
    std::filesystem::remove_all(engine::DataFolder() / "localdata");
    LocalData::Init();
    engine::RecordedEvents().clear();
  }
  ~OptionsTest() override { engine::FinishWork(); }
  // Saves and loads the options, like a restart of the game.
  static void StartAgain() {
    LocalData::Save();
    LocalData::Init();
  }
};

TEST_F(OptionsTest, SurviveARestartAndADamagedFile) {
  OptionLocalDataManager::SetBgmVolume(40);
  OptionLocalDataManager::SetBgmVolume(30);
  SetDialogState(CafeDefine::DialogSkipView::SaveAvatar);
  engine::FinishWork();
  LocalData::Init();
  EXPECT_EQ(OptionLocalDataManager::GetBgmVolume(), 30) << "also if the game is killed";
  StartAgain();
  EXPECT_EQ(OptionLocalDataManager::GetBgmVolume(), 30);
  EXPECT_EQ(OptionLocalDataManager::GetSeVolume(), 100);
  EXPECT_TRUE(GetDialogState(CafeDefine::DialogSkipView::SaveAvatar));
  EXPECT_FALSE(GetDialogState(CafeDefine::DialogSkipView::StockCooking));

  base::WriteFile(engine::DataFolder() / "localdata" / "option", "\x81\xa1x\x01");
  LocalData::Init();
  EXPECT_EQ(OptionLocalDataManager::GetBgmVolume(), 100);
}

TEST_F(OptionsTest, QuietHours) {
  struct Case {
    int start, end, minute;
    bool quiet;
  };
  OptionLocalDataManager::SetQuietHours(1, 0, 1, 0);
  EXPECT_TRUE(engine::RecordedEvents().empty());  // quiet hours are off
  EXPECT_TRUE(OptionLocalDataManager::ToggleQuietHours());
  EXPECT_TRUE(OptionLocalDataManager::IsQuiet({})) << "at midnight, by themselves";
  for (const auto& [start, end, minute, quiet] : {
           Case{22 * 60, 7 * 60, 23 * 60, true},
           Case{22 * 60, 7 * 60, 6 * 60 + 59, true},
           Case{22 * 60, 7 * 60, 12 * 60, false},
           Case{9 * 60, 17 * 60, 9 * 60, true},
           Case{9 * 60, 17 * 60, 17 * 60, true},
           Case{9 * 60, 17 * 60, 17 * 60 + 1, false},
           Case{7 * 60, 7 * 60, 7 * 60, false},
       }) {
    OptionLocalDataManager::SetQuietHours(start / 60, start % 60, end / 60, end % 60);
    EXPECT_EQ(OptionLocalDataManager::IsQuiet(base::DateTime() + Minutes(minute)), quiet)
        << start << " " << minute;
  }
}

TEST_F(OptionsTest, TheMessageServiceFollows) {
  EXPECT_FALSE(OptionLocalDataManager::ToggleNotice(OptionsNotice::ManagementNotice));
  EXPECT_TRUE(OptionLocalDataManager::ToggleNotice(OptionsNotice::ManagementNotice));
  EXPECT_FALSE(OptionLocalDataManager::ToggleNotice(OptionsNotice::Cooking));
  OptionLocalDataManager::ToggleQuietHours();
  engine::RecordedEvents().resize(2);
  OptionLocalDataManager::SetQuietHours(22, 0, 7, 5);
  EXPECT_THAT(engine::RecordedEvents(),
              ElementsAre("push IsOfficialNotification False 0", "push IsOfficialNotification True 0",
                          "push NotPushStartTimeHour 2200 0", "push NotPushEndTimeHour 705 0"));
}

}  // namespace
}  // namespace state
