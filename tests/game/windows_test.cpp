/*
 * Checks how windows cover each other, when they accept taps and how their answers arrive, and
 * then how a window with pages shows its loading cup. The usual course is to open a window, keep
 * its answer as an Outcome, let kOpened frames pass and tap a button by name. Without that wait a
 * tap falls into the opening movement and is lost. The tests of pages record each switch of the
 * cup in a list, so a missing or doubled switch shows up as a difference.
 */
#include <algorithm>
#include <string_view>
#include <vector>

#include "engine/draw/panel.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/frame/scene_change.h"
#include "game/frame/transmission_windows.h"
#include "game/net/server_line.h"
#include "game/purchase/screens.h"
#include "game/uikit/windows/answers.h"
#include "game/uikit/windows/cafe_window.h"
#include "state/player/local_data.h"
#include "state/story/tutorials.h"
#include "tests/game/kit_test.h"
#include "tests/game/stand_in_layout.h"

namespace game {
namespace {

using state::SkippableQuestion;
using testing::ElementsAre;

class WindowsTest : public KitTest {};

constexpr int kOpened = 30;  // frames until a window is open and accepts taps

TEST_F(WindowsTest, AQuestionStaysInFrontUntilItsAnswer) {
  YesNoWindow& below = YesNoWindow::Open("below");
  const Outcome first = SaysYes(below);
  Wait(kOpened);
  YesNoWindow& above = YesNoWindow::Open("above");
  const Outcome second = SaysYes(above);
  TapOn("Button_No", &above.object());  // too early: the window is still moving
  Wait(kOpened);
  EXPECT_GT(above.object().GetBelow<Panel>()->Order(), below.object().GetBelow<Panel>()->Order());
  TapOn("Button_Yes", &below.object());  // covered by the other one
  TapOn("Button_No", &above.object());   // too late
  Wait(42);
  // The upper window says yes although both taps meant for it were on Button_No: the tap aimed at
  // the lower window's Button_Yes landed on the window that covers it. The lower one has therefore
  // no answer yet.
  EXPECT_TRUE(second.IsThere() && second.Value());
  EXPECT_FALSE(first.IsThere());
  TapOn("Button_No", &below.object());
  Wait(kOpened);
  EXPECT_TRUE(first.IsThere() && !first.Value());
}

TEST_F(WindowsTest, AWindowCoversTheCupOfAnother) {
  // A separate set of surroundings, filled by ShowTransmissions, so the test can call its
  // functions directly and needs no request.
  ServerLine::Surroundings around;
  ShowTransmissions(around);
  around.show_scene_cup(true);  // a window loads
  const OkWindow& message = OkWindow::Open("いらっしゃいませ");
  EXPECT_GT(message.Get<Panel>()->Order(), TheWorld().Find("CupOverlay(Clone)")->Get<Panel>()->Order());
  around.show_scene_cup(false);
}

TEST_F(WindowsTest, ErrorsOfTheConnectionAreAlwaysInFront) {
  ServerLine::Surroundings around;
  ShowTransmissions(around);
  const Ref<Curtain> curtain = Curtain::Create();  // it may wait for what the server refuses
  curtain->Darken(0);
  const Outcome is_read = around.tell("あたらしい一日");
  Wait(kOpened);
  // Opened after the message, yet it must not get in front of it: the tap below has to reach the
  // message through both this window and the curtain.
  YesNoWindow::Open("later");
  Wait(kOpened);
  Object& message = *TheWorld().Find("OkWindow(Clone)");
  EXPECT_GT(message.Get<Panel>()->Order(), curtain->Get<Panel>()->Order());
  TapOn("Button_Yes", &message);
  Wait(kOpened);
  EXPECT_TRUE(is_read.IsThere());
}

TEST_F(WindowsTest, AMessageClosesWithOrWithoutAListener) {
  const Ref<OkWindow> alone = OkWindow::Open("おはよう");
  Wait(kOpened);
  // Nobody waits for this window, but it must still go away; the Ref turns false once it is
  // destroyed.
  alone->OnYes();
  Wait(18);
  EXPECT_FALSE(alone);

  OkWindow& message = OkWindow::Open("おはよう").OfferCross();
  const Outcome read = Closed(message);
  Wait(kOpened);
  TapOn("Button_Close", &message.object());
  Wait(18);
  // The cross counts as an answer too, but as false, which tells it from Button_Yes.
  EXPECT_TRUE(read.IsThere() && !read.Value());
}

// If the player doesn't want to retry a failed connection, a second question follows. Both must work during a
// tutorial.
TEST_F(WindowsTest, ATutorialHidesBehindSystemWindows) {
  using Tutorial = state::Tutorials;
  Ref<YesNoWindow> second;
  // The coroutine uses the captures of this lambda after its first suspension, so the lambda has
  // to stay alive in a variable until the second window is open.
  const auto ask = [&]() -> Outcome {
    // The first window closes at once and the second opens only after that. The tutorial must
    // still be covered then, and be free again when the second one has closed.
    co_await YesNoWindow::OpenAboveTutorial("try again?").Close();
    second = YesNoWindow::OpenAboveTutorial("leave?");
    co_return true;
  };
  ask();
  Wait(kOpened);
  ASSERT_TRUE(second);
  EXPECT_TRUE(Tutorial::IsCovered());
  second->Close();
  Wait(kOpened);
  EXPECT_FALSE(Tutorial::IsCovered());
}

TEST_F(WindowsTest, TheScreenStaysDarkBetweenTwoWindows) {
  // A point beside the windows, where only the white box and the shade over it are drawn: 1 means
  // no shade at all.
  const Vec2 corner{-300, 540};
  Box(nullptr, kWhite, {2000, 2000});
  OkWindow& first = OkWindow::Open("one");
  Wait(kOpened);
  const float dark = Drawn(corner).r;
  EXPECT_LT(dark, 0.8f);
  // Opens the second window only when the first has closed. WindowWait stands between them, and
  // the shade has to last through this gap.
  Object::Make("talk").Add<TouchArea>().Start([&first]() -> Routine {
    co_await Closed(first);
    co_await WindowWait();
    co_await Closed(OkWindow::Open("two"));
  });
  Wait(1);
  first.OnYes();
  float brightest = 0;
  // Takes the brightest of 60 samples, so even a short flash between the windows is caught.
  for (int frame = 0; frame < 60; ++frame) brightest = std::max(brightest, Drawn(corner).r);
  EXPECT_LT(brightest, dark + 0.1f);
  TheWorld().FindComponent<OkWindow>()->OnYes();
  Wait(60);
  EXPECT_EQ(Drawn(corner).r, 1);
}

TEST_F(WindowsTest, ButtonsThatAreShownLaterWork) {
  Open(ShowLackOfGems{3});
  Wait(kOpened);
  TapOn("Button_Close");
  Wait(kOpened);
  EXPECT_FALSE(TheWorld().Find("LackOfGemsWindow(Clone)"));

  YesNoWindow& question = YesNoWindow::Open("?");
  // After this call the test uses Button_NoPlain in place of the Button_No that the other tests
  // tap.
  question.RemoveAndroidBackKeyLink();
  const Outcome answer = SaysYes(question);
  Wait(kOpened);
  TapOn("Button_NoPlain");
  Wait(kOpened);
  EXPECT_TRUE(answer.IsThere());
}

TEST_F(WindowsTest, ASkippedQuestionStaysSkippedAfterARestart) {
  // Forgets earlier choices; a question that is already skipped would never open a window to tap
  // on.
  state::LocalData::Set(state::SkippedQuestions());
  std::vector<bool> answers;
  auto& screen = Object::Make("screen").Add<PageBase>();
  const auto ask = [&] {
    screen.Start([&]() -> Routine {
      answers.push_back(co_await AskUnlessTurnedOff(SkippableQuestion::SaveAvatar, "?", Tick::Off));
    });
    Wait(kOpened);
  };
  // The tick starts off, so each round turns it on. Together with Button_No it must not be
  // remembered, otherwise the second round would find no window; together with Button_Yes it is.
  for (const char* button : {"Button_No", "Button_Yes"}) {
    ask();
    TapOn("Check");
    TapOn(button);
    Wait(kOpened);
  }
  EXPECT_THAT(answers, ElementsAre(false, true));
  // Saving and reading again takes the place of a restart. The last ask gets no tap, so its true
  // can only come from the stored choice.
  state::LocalData::Save();
  state::LocalData::ReadAgain();
  ask();
  EXPECT_THAT(answers, ElementsAre(false, true, true));
  EXPECT_EQ(WindowPanel::OpenCount(), 0);
}

// --- windows with pages ---

class PagesTest : public KitTest {
 protected:
  PagesTest() {
    // The function holds a pointer to this fixture, so the destructor has to take it away before
    // cup_ is gone.
    TheServerLine().surroundings.show_scene_cup = [this](bool on) { cup_.push_back(on); };
  }
  ~PagesTest() override { TheServerLine().surroundings.show_scene_cup = nullptr; }

  std::vector<bool> cup_;  // shown, hidden …
};

TEST_F(PagesTest, BackShowsThePageAsItWasLeft) {
  const Ref<Object> window = Instantiate("show/MenuWindow");
  Wait(kOpened);
  const auto picture = [&] { return window->Find("Picture")->Get<Sprite>()->name(); };
  EXPECT_EQ(picture(), "");
  TapOn("Button_Cake");
  Wait(kOpened);
  EXPECT_EQ(picture(), "food/dish_02_shortcake");
  TapOn("Button_Back");
  Wait(kOpened);
  EXPECT_TRUE(window->Find("Menu(Clone)"));
  EXPECT_EQ(picture(), "food/dish_02_shortcake");
  TapOn("Button_Close");
  Wait(kOpened);
  EXPECT_FALSE(window);
  // One pair of on and off for each page shown: the menu, the cake and the menu again. Closing the
  // window adds none.
  EXPECT_THAT(cup_, ElementsAre(true, false, true, false, true, false));
}

struct ShowEndless {
  // An ordinary member, so each test can name the layout that the window should load.
  WindowLayout kLayout;
};
class EndlessPage : public PageFor<ShowEndless> {
  // Waits far longer than any test runs, so the page never finishes loading and the cup stays
  // until the page is destroyed.
  Routine Show(ShowEndless) override { co_await Seconds(1e9f); }
};
COMPONENT(EndlessPage)

TEST_F(PagesTest, TheLoadingCupDisappearsWithItsPage) {
  const StandInLayout page("Test/Endless", "<panel><EndlessPage/></panel>");
  const StandInLayout frame("Test/Pages",
                            "<panel><CafeWindow View=\"#this\" ObjectPanel=\"#Page\"/><MessagePanel/>"
                            "<object name=\"Page\"/></panel>");
  // Returns a Ref, because the window may already be gone after the wait, as it is with the
  // unknown layout at the end.
  const auto open = [](std::string_view layout) {
    const Ref<CafeWindow> window = InstantiateAs<CafeWindow>("Test/Pages");
    window->Init();
    window->Show(ShowEndless{{layout}});
    Wait(kOpened);
    return window;
  };
  Ref<CafeWindow> window = open("Test/Endless");
  EXPECT_THAT(cup_, ElementsAre(true));
  window->Close();
  Wait(kOpened);
  EXPECT_FALSE(window);
  EXPECT_THAT(cup_, ElementsAre(true, false));

  window = open("Test/Endless");
  // Destroys the window at once, without the closing movement, and the cup must be off with no
  // frame in between.
  window->object().DestroyNow();
  EXPECT_THAT(cup_, ElementsAre(true, false, true, false));

  window = open("Test/Nowhere");
  EXPECT_FALSE(window);
  // Still the four switches from before: a layout that doesn't exist closes the window without
  // ever showing the cup.
  EXPECT_EQ(cup_.size(), 4u);
}

}  // namespace
}  // namespace game
