/*
 * Tests the count of files behind the loading displays and two displays of it: the download window
 * and the percentage on the loading screen. The share is made of the files that are done plus the
 * part of the one under way, divided by the files needed. Changes to the count reach the displays,
 * and the window closes by itself when nothing is left.
 */
#include "game/startup/loading_progress.h"

#include <gmock/gmock.h>

#include <memory>

#include "base/content.h"
#include "engine/app/app.h"
#include "engine/draw/atlas.h"
#include "engine/draw/label.h"
#include "game/startup/loading_screen.h"
#include "game/startup/screens.h"
#include "tests/game/kit_test.h"

namespace game {
namespace {

TEST(LoadingProgress, CountsFilesAndTheirParts) {
  LoadingProgress data;
  int changes = 0;
  data.did_change.Add([&](const auto&) { ++changes; });
  EXPECT_EQ(data.Share(), 0);
  data.AddNeeded(8);
  data.AddDone(1);
  data.AddDone(2);
  data.SetPart(0.5f);
  EXPECT_EQ(data.DoneCount(), 3);
  EXPECT_EQ(data.LeftCount(), 5);
  // Three files and half of a fourth, out of eight: 3.5 / 8.
  EXPECT_FLOAT_EQ(data.Share(), 0.4375f);
  data.AddDone(5);
  EXPECT_EQ(data.Share(), 1);
  // One change for each call so far: one AddNeeded, three AddDone and one SetPart.
  EXPECT_EQ(changes, 5);
  data.SetPart(0.9f);  // one too many
  EXPECT_EQ(changes, 5);
}

TEST(LoadingProgress, IsShownInItsWindow) {
  App app({.offscreen = true});
  engine::AddPictures(base::ContentFolder() / "share/pictures");
  const auto data = std::make_shared<LoadingProgress>();
  data->AddNeeded(8);
  data->AddDone(3);
  data->SetPart(0.5f);
  const Ref<Component> window = Open(ShowDownloadProgress{data});
  for (int frame = 0; frame < 20; ++frame) app.Step();
  // The percentage is padded to three digits before the point. The five files left include the one
  // that is half done.
  EXPECT_EQ(window->object().Find("Label_Count")->Get<Label>()->text(), "3/8 (043.75) [残りファイル数:5]");
  data->AddDone(5);
  for (int frame = 0; frame < 60; ++frame) app.Step();
  EXPECT_FALSE(window);
}

class LoadingBarTest : public KitTest {};

TEST_F(LoadingBarTest, ShowsTheStepOnlyWhileSomethingLoads) {
  LoadingScreen& screen = LoadingScreen::CreateLarge(nullptr);
  const auto text = [&] { return screen.object().Find("Label_Percent")->Get<Label>()->text(); };
  const auto data = screen.object().Get<GameLogin>()->progress;
  data->AddNeeded(8);
  // Needed files alone show nothing; the text begins with the first one done.
  EXPECT_EQ(text(), "");
  data->AddDone(3);
  EXPECT_EQ(text(), "37.50%(1/1)");
  state::ThePlayer().Reset();
  state::ThePlayer().tutorial->is_login = true;  // in the first steps, there is nothing to load
  screen.Start(screen.LoadNews());
  EXPECT_EQ(text(), "100.00%");
}

}  // namespace
}  // namespace game
