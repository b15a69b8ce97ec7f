/*
 * Opens question and message windows in an offscreen app, feeds taps in as touches and moves time
 * on frame by frame. A tap itself takes two frames, so the waits between taps decide whether a
 * window is ready for an answer. Counters raised in the callbacks tell which window a tap has
 * reached.
 */
#include <gmock/gmock.h>

#include "base/content.h"
#include "engine/app/app.h"
#include "engine/app/input.h"
#include "engine/draw/atlas.h"
#include "engine/draw/camera.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/data/game_data_info.h"
#include "game/story/tutorial_info.h"
#include "game/uikit/ui_button_ex.h"
#include "game/uikit/ui_dialog_yes.h"
#include "game/uikit/ui_dialog_yes_no.h"

namespace game {
namespace {

class DialogsTest : public testing::Test {
 protected:
  DialogsTest() : app_({.offscreen = true}) {
    engine::AddPictures(base::ContentFolder() / "share/pictures");
    GameDataInfo::Inst().Tutorial->IsFirstTutorialFinished = true;
  }

  void Wait(float seconds) {
    // Counts 60 frames to the second, so 0.25 s is 15 frames; a fraction of a frame becomes a
    // whole one.
    for (int i = 0; i < seconds * 60; ++i) app_.Step();
  }
  // Presses and releases at a place of the screen, in design units.
  void Tap(Vec2 place) {
    const Vec2 pixel = engine::View::OfScreen().ToPixel(place);
    engine::TheInput().Feed(0, engine::Touch::Phase::Began, pixel);
    app_.Step();
    engine::TheInput().Feed(0, engine::Touch::Phase::Ended, pixel);
    app_.Step();
  }

  engine::App app_;
};

constexpr Vec2 kYes{137, -88}, kNo{-137, -88};

TEST_F(DialogsTest, AQuestionWaitsForItsAnswerAndStandsInFront) {
  int yes = 0, no = 0;
  UIDialog_YesNo& below = UIDialog_YesNo::Open("below", false);
  below.OnYes = [&] { ++yes; };
  Wait(0.5f);
  UIDialog_YesNo& above = UIDialog_YesNo::Open("above", false);
  above.OnNo = [&, dialog = Ref(above)] {
    ++no;
    dialog->Close(nullptr);
  };
  Tap(kNo);  // too early: a window is moving
  EXPECT_EQ(no, 0);
  Wait(0.5f);
  EXPECT_GT(above.object().GetBelow<Panel>()->Order(), below.object().GetBelow<Panel>()->Order());
  Tap(kYes);
  EXPECT_EQ(yes, 0);
  Tap(kNo);
  // This second tap falls on a window that is already closing and must not count again.
  Tap(kNo);
  EXPECT_EQ(no, 1);
  Wait(0.7f);
  Tap(kYes);
  EXPECT_EQ(yes, 1);
  Tap(kYes);  // 0.1 s after the first
  EXPECT_EQ(yes, 1);
  Wait(0.25f);
  // The lower window is still open, since its OnYes does not close it, so it can be answered again
  // after a pause.
  Tap(kYes);
  EXPECT_EQ(yes, 2);
}

TEST_F(DialogsTest, AMessageClosesItselfUnlessSomebodyListens) {
  const Ref<UIDialog_Yes> message = UIDialog_Yes::Open("おはよう");
  Wait(0.5f);
  message->OnClickYes();
  Wait(0.3f);
  EXPECT_FALSE(message);

  const Ref<UIDialog_Yes> held = UIDialog_Yes::Open("おはよう");
  held->OnYes = [] {};
  // With OnYes set, even to an empty function, closing is left to the listener.
  held->OnClickYes();
  Wait(0.5f);
  EXPECT_TRUE(held);
}

}  // namespace
}  // namespace game
