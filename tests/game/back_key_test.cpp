// The back key, web pages, and sharing pictures.

#include <gmock/gmock.h>

#include "base/content.h"
#include "base/files.h"
#include "engine/app/app.h"
#include "engine/app/input.h"
#include "engine/draw/atlas.h"
#include "engine/draw/camera.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "engine/ui/popup_list.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/screen_shot.h"
#include "game/frame/ui_dialog_web_view.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/menu/screens.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/dialogs/ui_dialog_yes_no.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"

namespace game {
namespace {

class BackKeyTest : public testing::Test {
 protected:
  BackKeyTest() {
    engine::AddPictures(base::ContentFolder() / "share/pictures");
    state::GameDataInfo::Inst().tutorial->is_first_tutorial_finished = true;
    AndroidInputManager::Inst().ClearButtonList();
  }

  void Wait(float seconds) {
    for (int i = 0; i < seconds * 60; ++i) app_.Step();
  }
  void PressBack() {
    engine::TheInput().Feed({{}, engine::Key::Back});
    Wait(0.5f);
  }

  engine::App app_{{.offscreen = true}};
};

TEST_F(BackKeyTest, PressesTheVisibleButtonThenAsksToQuit) {
  int low = 0, high = 0;
  engine::AddLayout(
      "Test/Low",
      R"(<panel><sprite picture="white" size="100,100" at="0,-300"><button back="yes"/></sprite></panel>)");
  engine::AddLayout("Test/High",
                    R"(<panel><sprite picture="white" size="100,100"><button back="yes"/></sprite></panel>)");
  engine::InstantiateAs<UIButtonEx>("Test/Low")->click.Add([&] { ++low; });
  const Ref<UIButtonEx> newest = engine::InstantiateAs<UIButtonEx>("Test/High");
  newest->click.Add([&] { ++high; });
  app_.Step();
  PressBack();
  EXPECT_EQ(high, 1);
  engine::TheInput().Feed({{}, engine::Key::Back, true});  // held
  Wait(0.5f);
  EXPECT_EQ(high, 1);

  engine::AddLayout(
      "Test/Cover",
      R"(<panel panel-depth="5"><sprite picture="white" size="120,120"><touch/></sprite></panel>)");
  engine::Instantiate("Test/Cover");
  app_.Step();
  PressBack();
  EXPECT_EQ(high, 1);
  EXPECT_EQ(low, 1);

  World::Inst().EndScene();
  bool acted = false;
  AndroidInputManager::Inst().SetAction([&] { acted = true; });
  PressBack();
  EXPECT_TRUE(acted);
  AndroidInputManager::Inst().SetAction(nullptr);

  PressBack();
  const auto question = [] { return World::Inst().FindComponent<UIDialogYesNo>(); };
  ASSERT_TRUE(question());
  EXPECT_TRUE(AndroidInputManager::Inst().IsQuitDialog());
  PressBack();  // answers No
  EXPECT_FALSE(question());
  EXPECT_FALSE(AndroidInputManager::Inst().IsQuitDialog());
  PressBack();
  question()->OnClickYes();
  for (int frame = 0; frame < 30 && app_.Step(); ++frame) continue;  // until the window has closed
  EXPECT_FALSE(app_.Step());
}

TEST_F(BackKeyTest, NeverAsksWhileSomethingGoesOnThatEndsByItself) {
  const auto press_until = [this](const auto& is_over) {
    for (int frame = 0; frame < 600 && !is_over(); ++frame) {
      engine::TheInput().Feed({{}, engine::Key::Back});
      app_.Step();
      ASSERT_FALSE(AndroidInputManager::Inst().IsQuitDialog()) << "in frame " << frame;
    }
    EXPECT_TRUE(is_over());
  };
  const Ref<UIDialogYes> window = UIDialogYes::Open("おはよう");
  press_until([&] { return !window; });

  // The back key skips the level-up animation and the list after it, like a tap.
  const Ref<Component> level_up = Open(ShowNewLevel{2});
  press_until([&] { return !level_up; });
}

TEST_F(BackKeyTest, ClosesAnOpenedListFirst) {
  engine::AddLayout("Test/List", R"(<sprite size="200,50"><popuplist items="a|b" value="a"/></sprite>)");
  auto& list = *engine::InstantiateAs<engine::PopupList>("Test/List");
  list.Open();
  Wait(0.2f);
  PressBack();
  EXPECT_FALSE(list.IsOpen());
  EXPECT_FALSE(World::Inst().FindComponent<UIDialogYesNo>());
}

TEST_F(BackKeyTest, APageMakesRoomForDialogs) {
  const Ref<UIDialogYes> before = UIDialogYes::Open("おはよう");
  const Outcome closed = UIDialogWebView::OpenWebView(std::string("http://127.0.0.1:1/help"));
  const Ref<UIDialogWebView> page = World::Inst().FindComponent<UIDialogWebView>();
  Wait(1);
  before->OnClickYes();
  Wait(1);
  ASSERT_TRUE(page);
  UIDialogYes::Open("おかえり");
  Wait(0.8f);
  EXPECT_FALSE(page);
  EXPECT_TRUE(closed.IsThere());
}

TEST_F(BackKeyTest, TheTabRemembersWhetherThePlayerWantsNews) {
  using Banner = WebViewBannerController;
  engine::AddLayout("Test/Banner", R"(<panel><use part="start_banner"/></panel>)");
  engine::Object& cafe = engine::Instantiate("Test/Banner");
  const auto is_out = [] { return Banner::Inst()->object().position().x > 290; };
  Banner::OpenBannerStatic();
  Banner::Inst()->OnClickBannerTab();  // it slides in
  Wait(0.5f);
  EXPECT_TRUE(is_out());
  Banner::CloseBannerStatic();
  EXPECT_FALSE(is_out());
  Banner::OpenBannerStatic();
  EXPECT_TRUE(is_out());

  Banner::Inst()->OnClickBannerTab();
  Wait(0.5f);
  EXPECT_FALSE(is_out());
  Banner::OpenBannerStatic();
  EXPECT_FALSE(is_out());

  cafe.DestroyNow();
  engine::Instantiate("Test/Banner");
  Banner::OpenBannerStatic();
  Wait(0.5f);
  EXPECT_FALSE(is_out()) << "nor in the next café";
  Banner::Inst()->OnClickBannerTab();
  Wait(0.5f);
  EXPECT_TRUE(is_out());
}

TEST_F(BackKeyTest, ThePictureForFriendsShowsTheChosenArea) {
  engine::AddLayout("Test/Shot", R"(<object><object name="Camera"><camera/><panel>
    <sprite picture="white" tint="#FF0000" size="200,100" at="100,200"/></panel></object>
    <object name="Low" at="0,150"/><object name="High" at="240,250"/></object>)");
  engine::Object& scene = engine::Instantiate("Test/Shot");
  app_.Step();
  const engine::Pixels shot = CaptureScreenshot(scene.GetBelow<engine::Camera>()->Photograph(),
                                                *scene.Find("Low"), *scene.Find("High"));
  ASSERT_TRUE(SaveScreenShot(shot));
  const auto read = engine::Pixels::Decode(*base::ReadFile(SharedPicture()));
  ASSERT_TRUE(read);
  EXPECT_EQ(read->width(), 240);
  EXPECT_EQ(read->height(), 100);
  EXPECT_GT(read->At(5, 5) >> 24, 240u);
  EXPECT_GT(read->At(190, 95) >> 24, 240u);
  EXPECT_LT(read->At(225, 50) >> 24, 10u);
}

}  // namespace
}  // namespace game
