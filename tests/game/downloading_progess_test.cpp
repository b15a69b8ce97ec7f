/*
 * Feeds a download counter whole files and a fraction of one, then checks its counts, its progress
 * and how often it tells listeners.
 */
#include <gmock/gmock.h>

#include "game/startup/downloading_progess_data.h"

namespace game {
namespace {

TEST(DownloadingProgess, CountsFilesAndTheirParts) {
  DownloadingProgessData data;
  int changes = 0;
  data.DidChangeEvent.Add([&](const auto&) { ++changes; });
  EXPECT_EQ(data.ProgressValue(), 0);
  data.AddNeedDownloadNum(8);
  data.AddDownloadEndNum(1);
  data.AddDownloadEndNum(2);
  data.AddDownloadEndNum(0.5f);
  EXPECT_EQ(data.DownloadEndCount(), 3);
  EXPECT_EQ(data.LeftFileNum(), 5);
  EXPECT_FLOAT_EQ(data.ProgressValue(), 0.4375f);
  // Out of 16 files the 5 still left are missing, so 11 count as done; the half file adds nothing
  // here.
  EXPECT_FLOAT_EQ(data.ProgressValueRetryed(16), 11 / 16.f);
  data.AddDownloadEndNum(5);
  EXPECT_EQ(data.ProgressValue(), 1);
  EXPECT_EQ(changes, 5);
  data.AddDownloadEndNum(0.9f);  // one too many
  EXPECT_EQ(changes, 5);
}

}  // namespace
}  // namespace game
