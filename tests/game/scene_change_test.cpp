/*
 * Runs whole scene changes frame by frame and checks the order of the hooks, what can be touched
 * meanwhile and that nothing is left in memory. The layouts for the title, the friends and the
 * store all have the same content, so each of them makes a RoomScene, which writes its hooks into
 * the global `story`. A test usually opens a first scene with OpenFirst, starts a change with
 * Open, which returns before the change is done, and then steps the app until the curtain has
 * finished.
 */
#include "game/frame/scene_change.h"

#include <fmt/format.h>
#include <gmock/gmock.h>

#include <algorithm>
#include <filesystem>
#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "base/content.h"
#include "engine/app/app.h"
#include "engine/app/reach.h"
#include "engine/draw/atlas.h"
#include "engine/draw/camera.h"
#include "engine/draw/panel.h"
#include "engine/object/description.h"
#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "game/frame/the_game.h"
#include "game/frame/transmission_windows.h"
#include "game/net/server_line.h"
#include "game/uikit/all_buttons.h"
#include "tests/game/stand_in_layout.h"
#if defined(__has_feature) && __has_feature(address_sanitizer)
#include <sanitizer/allocator_interface.h>
#else
#include <malloc.h>
#endif

namespace game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Global, because the scenes are made from a layout and the tests have no other way to reach them.
// The fixture clears it before each test.
std::vector<std::string> story;
std::function<void()> when_in_view;  // called once

struct ShowRoom {
  state::Scene kLayout;
  std::string word;
};

class RoomScene : public SceneFor<ShowRoom> {
 public:
  void OnCreate() override {
    SceneBase::OnCreate();
    story.push_back(fmt::format("made, before it {}", TheGame::NameOf(TheGame::PrevScene())));
  }
  void Show(ShowRoom what) override { story.push_back("shows " + what.word); }
  void AssetBundleLoadComplete() override {
    SceneBase::AssetBundleLoadComplete();
    // The buttons have to be held until the pictures are there. "late pictures" in the story would
    // mean that they were released too early.
    story.push_back(ButtonsHeld::Exists() ? "pictures" : "late pictures");
  }
  void FadeEndComplete() override {
    story.emplace_back("in view");
    // The variable is emptied before the call. Otherwise a call that opens another scene would be
    // repeated when that one comes into view.
    if (const auto call = std::exchange(when_in_view, {})) call();
  }
  void OnDestroy() override { story.emplace_back("gone"); }
};
COMPONENT(RoomScene)

constexpr const char* kRoom = R"(<scene><panel name="Room"><RoomScene/>
  <figure look="staff_01" play="waiting"/><label text="いらっしゃいませ" font="30"/>
  <sprite name="Door" picture="dialog_frame" size="300,300"><button/></sprite>
</panel></scene>)";

class SceneChangeTest : public testing::Test {
 protected:
  SceneChangeTest() {
    engine::AddPictures(base::ContentFolder() / "share/pictures");
    // The previous scene outlives a test, and the first test expects "None" here whatever ran
    // before it.
    TheGame::SetPrevScene(state::Scene::None);
    story.clear();
  }

  void FinishChange() {
    // The limit of 600 frames turns a change that hangs into a failure instead of an endless loop.
    for (int frame = 0; Curtain::IsChanging() && frame < 600; ++frame) app_.Step();
    app_.Step();
    ASSERT_FALSE(Curtain::IsChanging());
  }

  // Declared before app_, so the layouts exist when the app is made and are destroyed only after
  // it.
  const StandInLayout title_{"scenes/Title", kRoom}, friend_{"scenes/Friends", kRoom},
      purchase_{"scenes/Store", kRoom};
  engine::App app_{{.offscreen = true}};
};

TEST_F(SceneChangeTest, CallsTheHooksOfAScene) {
  OpenFirst(ShowRoom{state::Scene::Friends, "bread"});
  EXPECT_THAT(story, ElementsAre("made, before it None", "shows bread"));
  story.clear();

  const Outcome shown = Open(ShowRoom{state::Scene::Store, "cake"});
  EXPECT_TRUE(ButtonsHeld::Exists());
  // Open only starts the change: the buttons are held at once, but the old scene stays the current
  // one until the frames run.
  EXPECT_EQ(TheGame::CurrentScene(), state::Scene::Friends);
  FinishChange();
  // The old scene is gone before the new one is made. The hook for the pictures is called twice,
  // both times while the buttons are held, and the scene comes into view last.
  EXPECT_THAT(
      story, ElementsAre("gone", "made, before it Friends", "shows cake", "pictures", "pictures", "in view"));
  EXPECT_TRUE(shown.IsThere());
  EXPECT_FALSE(ButtonsHeld::Exists());
  EXPECT_FALSE(Curtain::IsCovering());
  EXPECT_EQ(TheGame::CurrentScene(), state::Scene::Store);
}

TEST_F(SceneChangeTest, TheDarkShowsThatTheGameLoads) {
  ShowTransmissions(TheServerLine().surroundings);
  OpenFirst(ShowRoom{state::Scene::Friends});
  Open(ShowRoom{state::Scene::Store});
  const auto cup = [] { return TheWorld().Find("CupOverlay(Clone)"); };
  while (!cup()) ASSERT_TRUE(Curtain::IsChanging() && app_.Step());
  // With a lower order the cup would be hidden behind the curtain.
  EXPECT_GT(cup()->Get<Panel>()->Order(), TheWorld().Find("Curtain")->Get<Panel>()->Order());
  FinishChange();
}

// Somebody who taps on at the end of a story would open windows in the dark.
TEST_F(SceneChangeTest, NothingBehindACurtainCanBeTouched) {
  OpenFirst(ShowRoom{state::Scene::Friends});
  Curtain& curtain = Curtain::Create();
  const auto can_touch_after = [this](int frames) {
    for (int frame = 0; frame < frames; ++frame) app_.Step();
    Vec2 pixel;
    return engine::CanBeTouched("Door", pixel);
  };
  EXPECT_TRUE(can_touch_after(1)) << "it is still open";
  curtain.Darken(0.5f);
  // At 60 frames a second, half a second is 30 frames. After 2 of them the curtain has hardly
  // begun to darken, but it has to block touches already; after 42 it is closed.
  EXPECT_FALSE(can_touch_after(2));
  EXPECT_FALSE(can_touch_after(40));
  curtain.Lift(0.5f);
  // 20 of the 30 frames of lifting still block touches. After 40 the curtain is gone and the door
  // can be reached.
  EXPECT_FALSE(can_touch_after(20));
  EXPECT_TRUE(can_touch_after(20));
}

TEST_F(SceneChangeTest, ReturningToTheTitleReplacesAnotherChange) {
  OpenFirst(ShowRoom{state::Scene::Friends});
  // Interrupts the change at three different moments. From the second round on, the change starts
  // at the title, where the round before ended.
  for (const int frames : {10, 32, 45}) {
    story.clear();
    Open(ShowRoom{state::Scene::Store});
    for (int frame = 0; frame < frames; ++frame) app_.Step();
    TheGame::Reboot();
    FinishChange();
    EXPECT_EQ(TheGame::CurrentScene(), state::Scene::Title);
    // Neither the scene that was left nor the one that was about to open may remain beside the
    // title.
    EXPECT_EQ(TheWorld().FindComponents<SceneBase>().size(), 1u);
    EXPECT_EQ(story.back(), "in view");
    EXPECT_FALSE(ButtonsHeld::Exists());
  }
}

TEST_F(SceneChangeTest, ASceneMayLeaveAsSoonAsItIsInView) {
  OpenFirst(ShowRoom{state::Scene::Friends});
  when_in_view = [] { Open(ShowRoom{state::Scene::Title}); };
  Open(ShowRoom{state::Scene::Store});
  while (when_in_view) ASSERT_TRUE(app_.Step());
  EXPECT_TRUE(Curtain::IsChanging());
  // The first change ends while the second one begins, and its end must not release the buttons
  // that the second one holds.
  EXPECT_TRUE(ButtonsHeld::Exists());
  FinishChange();
  EXPECT_EQ(TheGame::CurrentScene(), state::Scene::Title);
  EXPECT_FALSE(ButtonsHeld::Exists());
}

// mallinfo2 knows only the heap of the C library. The address sanitizer replaces that heap, so its
// own counter is asked instead.
size_t UsedMemory() {
#if defined(__has_feature) && __has_feature(address_sanitizer)
  return __sanitizer_get_current_allocated_bytes();
#else
  return mallinfo2().uordblks;
#endif
}

// Listing the folder opens a file itself, which is counted too. That happens at each call, so two
// results can still be compared.
size_t OpenFiles() {
  return static_cast<size_t>(std::distance(std::filesystem::directory_iterator("/proc/self/fd"), {}));
}

TEST_F(SceneChangeTest, ManyChangesLeaveNothingBehind) {
  OpenFirst(ShowRoom{state::Scene::Friends});
  const auto go = [&](int changes) {
    for (int i = 0; i < changes; ++i) {
      // Even steps lead to the store and odd ones back to the friends, so `changes` has to be even
      // for the objects to be counted in the same scene each time.
      Open(ShowRoom{i % 2 ? state::Scene::Friends : state::Scene::Store}, {.darken = 0.1f, .uncover = 0.1f});
      FinishChange();
    }
    // A new vector rather than clear(), which would keep the memory of the old one and spoil the
    // measurement.
    story = {};
    engine::FinishWork();
  };
  // The graphics library frees its memory only every 16 frames, so take the minimum of two such periods.
  const auto least_memory = [&] {
    size_t least = UsedMemory();
    for (int frame = 0; frame < 32; ++frame) {
      app_.Step();
      least = std::min(least, UsedMemory());
    }
    return least;
  };
  go(4);
  const size_t objects = TheWorld().ObjectCount(), files = OpenFiles();
  // The first changes also fill caches. What is left behind grows in every round, so one without growth is
  // enough.
  size_t before = 0, after = least_memory();
  // `before` starts at 0, so the first round takes place in any case. Ten changes may add 50,000
  // bytes, which is 5,000 each. If every one of the five rounds adds more, the last check fails.
  for (int round = 0; round < 5 && after > before + 50'000; ++round) {
    go(10);
    before = std::exchange(after, least_memory());
  }
  EXPECT_EQ(TheWorld().ObjectCount(), objects);
  EXPECT_EQ(OpenFiles(), files);
  EXPECT_LE(after, before + 50'000);
}

}  // namespace
}  // namespace game
