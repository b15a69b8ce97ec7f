/*
 * Checks the download counter alone and then through the window that shows it. The second test
 * shares one counter with the window, steps the app so that the window can take up the numbers,
 * and reads the label. Once the last files are added, the window has to close by itself.
 */
#include <gmock/gmock.h>

#include "base/content.h"
#include "engine/app/app.h"
#include "engine/draw/atlas.h"
#include "engine/draw/label.h"
#include "game/startup/downloading_progress_data.h"
#include "game/startup/screens.h"

namespace game {
namespace {

TEST(DownloadingProgess, CountsFilesAndTheirParts) {
  DownloadingProgressData data;
  int changes = 0;
  data.did_change_event.Add([&](const auto&) { ++changes; });
  EXPECT_EQ(data.ProgressValue(), 0);
  data.AddNeedDownloadNum(8);
  data.AddDownloadEndNum(1);
  data.AddDownloadEndNum(2);
  data.AddDownloadEndNum(0.5f);
  EXPECT_EQ(data.DownloadEndCount(), 3);
  EXPECT_EQ(data.LeftFileNum(), 5);
  EXPECT_FLOAT_EQ(data.ProgressValue(), 0.4375f);
  data.AddDownloadEndNum(5);
  EXPECT_EQ(data.ProgressValue(), 1);
  EXPECT_EQ(changes, 5);
  data.AddDownloadEndNum(0.9f);  // one too many
  EXPECT_EQ(changes, 5);
}

TEST(DownloadingProgess, StandsInItsWindow) {
  App app({.offscreen = true});
  engine::AddPictures(base::ContentFolder() / "share/pictures");
  const auto data = std::make_shared<DownloadingProgressData>();
  data->AddNeedDownloadNum(8);
  data->AddDownloadEndNum(3);
  data->AddDownloadEndNum(0.5f);
  const Ref<Component> window = Open(ShowDownloadProgress{data});
  for (int frame = 0; frame < 20; ++frame) app.Step();
  // The count shows whole files, while the percentage includes the half: 3.5 / 8 is 43.75 %,
  // padded to three digits before the point.
  EXPECT_EQ(window->object().Find("Label_Count")->Get<Label>()->text(), "3/8 (043.75) [残りファイル数:5]");
  data->AddDownloadEndNum(5);
  for (int frame = 0; frame < 60; ++frame) app.Step();
  EXPECT_FALSE(window);
}

}  // namespace
}  // namespace game
