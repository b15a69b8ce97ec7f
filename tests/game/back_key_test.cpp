// The back key, web pages, and sharing pictures.

#include "game/frame/back_key.h"

#include <gmock/gmock.h>

#include <atomic>
#include <string>

#include "base/content.h"
#include "base/files.h"
#include "engine/app/app.h"
#include "engine/app/input.h"
#include "engine/draw/atlas.h"
#include "engine/draw/camera.h"
#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "engine/ui/layouts.h"
#include "engine/ui/popup_list.h"
#include "game/frame/news_tab.h"
#include "game/frame/screenshot.h"
#include "game/frame/web_window.h"
#include "game/menu/screens.h"
#include "game/uikit/windows/ok_window.h"
#include "game/uikit/windows/yes_no_window.h"
#include "state/player/player.h"
#include "state/reply/server.h"
#include "state/story/tutorial_progress.h"
#include "tests/scripted_server.h"

namespace game {
namespace {

// Runs an offscreen app and feeds it key presses. The app is a member, so it is already set up
// when the constructor's body adds pictures to it. The tutorial is marked as finished and the list
// of buttons emptied, so each test starts from the same state.
class BackKeyTest : public testing::Test {
 protected:
  BackKeyTest() {
    engine::AddPictures(base::ContentFolder() / "share/pictures");
    state::ThePlayer().tutorial->is_first_tutorial_finished = true;
    TheBackKey().ClearButtonList();
  }

  // Runs 60 steps for each second, so Wait(0.5f) makes 30.
  void Wait(float seconds) {
    for (int i = 0; i < seconds * 60; ++i) app_.Step();
  }
  // Feeds a single press, then gives windows half a second to open or close before the test looks
  // at them.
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
  engine::InstantiateAs<GameButton>("Test/Low")->click.Add([&] { ++low; });
  // Both buttons react to the back key. The one added last is expected to get the press.
  const Ref<GameButton> newest = engine::InstantiateAs<GameButton>("Test/High");
  newest->click.Add([&] { ++high; });
  app_.Step();
  PressBack();
  EXPECT_EQ(high, 1);
  // A key that is held down must not count as another press, so high stays at 1.
  engine::TheInput().Feed({{}, engine::Key::Back, true});  // held
  Wait(0.5f);
  EXPECT_EQ(high, 1);

  // The cover is 120 wide and high and lies in the centre, so it hides the whole button of
  // Test/High, which measures 100. The button of Test/Low sits 300 further down and stays free, so
  // it gets the next press.
  engine::AddLayout(
      "Test/Cover",
      R"(<panel panel-depth="5"><sprite picture="white" size="120,120"><touch/></sprite></panel>)");
  engine::Instantiate("Test/Cover");
  app_.Step();
  PressBack();
  EXPECT_EQ(high, 1);
  EXPECT_EQ(low, 1);

  // Without the scene's buttons, the press goes to the action.
  TheWorld().EndScene();
  bool acted = false;
  TheBackKey().SetAction([&] { acted = true; });
  PressBack();
  EXPECT_TRUE(acted);
  // The action refers to a local variable, and it would also catch the next press, which is meant
  // to bring up the question.
  TheBackKey().SetAction(nullptr);

  PressBack();
  const auto question = [] { return TheWorld().FindComponent<YesNoWindow>(); };
  ASSERT_TRUE(question());
  EXPECT_TRUE(TheBackKey().IsAskingToQuit());
  PressBack();  // answers No
  EXPECT_FALSE(question());
  EXPECT_FALSE(TheBackKey().IsAskingToQuit());
  PressBack();
  question()->OnYes();
  // Step() returns false once the app has ended, which stops the loop early. The check after it
  // makes sure that the app really ended and the 30 frames didn't just run out.
  for (int frame = 0; frame < 30 && app_.Step(); ++frame) continue;  // until the window has closed
  EXPECT_FALSE(app_.Step());
}

TEST_F(BackKeyTest, NeverAsksToQuitDuringAnimationsAndMessages) {
  // Presses the key anew in each frame, without the pause of PressBack(), to hit moments in which
  // a window is still opening or closing. A failed ASSERT leaves just this lambda, not the test.
  // After 600 frames, the check at the end fails instead of waiting on.
  const auto press_until = [this](const auto& is_over) {
    for (int frame = 0; frame < 600 && !is_over(); ++frame) {
      engine::TheInput().Feed({{}, engine::Key::Back});
      app_.Step();
      ASSERT_FALSE(TheBackKey().IsAskingToQuit()) << "in frame " << frame;
    }
    EXPECT_TRUE(is_over());
  };
  const Ref<OkWindow> window = OkWindow::Open("おはよう");
  // A Ref turns false when its object is gone, so this waits until the window has been destroyed.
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
  // The layout has no back button and no action is set, so a press that the list didn't take would
  // open the question about quitting.
  PressBack();
  EXPECT_FALSE(list.IsOpen());
  EXPECT_FALSE(TheWorld().FindComponent<YesNoWindow>());
}

TEST_F(BackKeyTest, APageStepsAsideForWindows) {
  const Ref<OkWindow> before = OkWindow::Open("おはよう");
  const Outcome closed = WebWindow::OpenPage(std::string("http://127.0.0.1:1/help"));
  const Ref<WebWindow> page = TheWorld().FindComponent<WebWindow>();
  Wait(1);
  // The page was opened while this window was still there. Closing the window must leave the page
  // open.
  before->OnYes();
  Wait(1);
  ASSERT_TRUE(page);
  // A window that opens after the page makes it close, and that also finishes the outcome for
  // whoever waits on the page.
  OkWindow::Open("おかえり");
  Wait(0.8f);
  EXPECT_FALSE(page);
  EXPECT_TRUE(closed.IsThere());
}

TEST_F(BackKeyTest, TheTabRemembersWhetherThePlayerWantsNews) {
  engine::AddLayout("Test/NewsTab", R"(<panel><use part="news_tab"/></panel>)");
  engine::Object& cafe = engine::Instantiate("Test/NewsTab");
  // Looks up the current tab at each call, so it also works for the tab of the second café.
  const auto is_out = [] { return NewsTab::Current()->object().position().x > 290; };
  NewsTab::BringBack();
  NewsTab::Current()->OnTap();  // it slides in
  Wait(0.5f);
  EXPECT_TRUE(is_out());
  // PutAway() and BringBack() are checked without running a frame in between, so both must move
  // the tab at once, unlike a tap. PutAway() doesn't change what the player wants, so BringBack()
  // shows the tab again.
  NewsTab::PutAway();
  EXPECT_FALSE(is_out());
  NewsTab::BringBack();
  EXPECT_TRUE(is_out());

  // This tap is the player's own wish to be rid of the tab, so BringBack() must now leave it away.
  NewsTab::Current()->OnTap();
  Wait(0.5f);
  EXPECT_FALSE(is_out());
  NewsTab::BringBack();
  EXPECT_FALSE(is_out());

  cafe.DestroyNow();
  engine::Instantiate("Test/NewsTab");
  NewsTab::BringBack();
  Wait(0.5f);
  EXPECT_FALSE(is_out()) << "it stays away in the next café, too";
  NewsTab::Current()->OnTap();
  Wait(0.5f);
  EXPECT_TRUE(is_out());
}

TEST_F(BackKeyTest, TheTabLoadsItsNewsAgainAfterAMinuteOrAFailure) {
  std::atomic<int> asked = 0;
  ScriptedServer server([&](const ScriptedServer::Request&) {
    // The first request fails and later ones succeed.
    return ++asked == 1 ? ScriptedServer::Ok("", "503 Busy") : ScriptedServer::Ok("<p>news</p>");
  });
  state::Server::SetLocalUrl(server.Url());
  engine::AddLayout("Test/NewsTab", R"(<panel><use part="news_tab"/></panel>)");
  engine::Instantiate("Test/NewsTab");
  // BringBack() is what may start a request. FinishWork() lets it complete, and the wait then ages
  // the news.
  const auto asked_after = [&](float seconds) {
    NewsTab::BringBack();
    engine::FinishWork();
    Wait(seconds);
    return asked.load();
  };
  EXPECT_EQ(asked_after(1), 1);
  // The failed answer isn't kept, so the tab asks again although just a second has passed.
  EXPECT_EQ(asked_after(1), 2);
  // The news is one second old when the tab comes back, so there is no request, and the 60 seconds
  // that follow don't cause one either. At the next call it is 61 seconds old and gets loaded
  // again.
  EXPECT_EQ(asked_after(60), 2);
  EXPECT_EQ(asked_after(1), 3);
}

TEST_F(BackKeyTest, ThePictureForFriendsShowsTheChosenArea) {
  engine::AddLayout("Test/Shot", R"(<object><object name="Camera"><camera/><panel>
    <sprite picture="white" tint="#FF0000" size="200,100" at="100,200"/></panel></object>
    <object name="Low" at="0,150"/><object name="High" at="240,250"/></object>)");
  engine::Object& scene = engine::Instantiate("Test/Shot");
  app_.Step();
  // The two objects mark opposite corners, (0,150) and (240,250), so the picture must be 240 by
  // 100.
  const engine::Pixels shot = CaptureScreenshot(scene.GetBelow<engine::Camera>()->Photograph(),
                                                *scene.Find("Low"), *scene.Find("High"));
  ASSERT_TRUE(SaveScreenshot(shot));
  const auto read = engine::Pixels::Decode(*base::ReadFile(SharedPicture()));
  ASSERT_TRUE(read);
  EXPECT_EQ(read->width(), 240);
  EXPECT_EQ(read->height(), 100);
  // The sprite covers x from 0 to 200 and y from 150 to 250, so the first two points lie in it and
  // have a high red value in the top byte. The point at x 225 is inside the picture but right of
  // the sprite, so it has almost no red.
  EXPECT_GT(read->At(5, 5) >> 24, 240u);
  EXPECT_GT(read->At(190, 95) >> 24, 240u);
  EXPECT_LT(read->At(225, 50) >> 24, 10u);
}

}  // namespace
}  // namespace game
