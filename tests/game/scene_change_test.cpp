#include <fmt/format.h>
#include <gmock/gmock.h>

#include <filesystem>

#include "base/content.h"
#include "engine/app/app.h"
#include "engine/draw/atlas.h"
#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "game/frame/app_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/uikit/input_manager.h"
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
    story.push_back(fmt::format("made, before it {}", AppManager::NameOf(AppManager::PrevScene())));
  }
  void Show(ShowRoom what) override { story.push_back("shows " + what.word); }
  void AssetBundleLoadComplete() override {
    SceneBase::AssetBundleLoadComplete();
    story.push_back(InputManager::Inst().AreButtonsHeld() ? "pictures" : "late pictures");
  }
  void FadeEndComplete() override {
    story.emplace_back("in view");
    if (const auto deed = std::exchange(when_in_view, {})) deed();
  }
  void OnDestroy() override { story.emplace_back("gone"); }
};
COMPONENT(RoomScene)

constexpr const char* kRoom = R"(<scene><panel name="Room"><RoomScene/>
  <figure look="staff_01" play="waiting"/><label text="いらっしゃいませ" font="30"/>
  <sprite picture="dialog_frame" size="300,300"><button/></sprite>
</panel></scene>)";

class SceneChangeTest : public testing::Test {
 protected:
  SceneChangeTest() {
    engine::AddPictures(base::ContentFolder() / "share/pictures");
    AppManager::SetPrevScene(state::Scene::None);
    story.clear();
  }

  void FinishChange() {
    for (int frame = 0; SceneFadeManager::IsChanging() && frame < 600; ++frame) app_.Step();
    app_.Step();
    ASSERT_FALSE(SceneFadeManager::IsChanging());
  }

  const StandInLayout title_{"scenes/Title", kRoom}, friend_{"scenes/Friend", kRoom},
      purchase_{"scenes/Purchase", kRoom};
  engine::App app_{{.offscreen = true}};
};

TEST_F(SceneChangeTest, TellsTheSceneWhatHappensInItsOrder) {
  OpenFirst(ShowRoom{state::Scene::Friend, "bread"});
  EXPECT_THAT(story, ElementsAre("made, before it None", "shows bread"));
  story.clear();

  const Outcome shown = Open(ShowRoom{state::Scene::Purchase, "cake"});
  EXPECT_TRUE(InputManager::Inst().AreButtonsHeld());
  EXPECT_EQ(AppManager::CurrentScene(), state::Scene::Friend);
  FinishChange();
  EXPECT_THAT(story,
              ElementsAre("gone", "made, before it Friend", "shows cake", "pictures", "pictures", "in view"));
  EXPECT_TRUE(shown.IsThere());
  EXPECT_FALSE(InputManager::Inst().AreButtonsHeld());
  EXPECT_FALSE(SceneFadeManager::IsCovering());
  EXPECT_EQ(AppManager::CurrentScene(), state::Scene::Purchase);
}

TEST_F(SceneChangeTest, TheWayToTheTitleTakesThePlaceOfAnotherChange) {
  OpenFirst(ShowRoom{state::Scene::Friend});
  for (const int frames : {10, 32, 45}) {
    story.clear();
    Open(ShowRoom{state::Scene::Purchase});
    for (int frame = 0; frame < frames; ++frame) app_.Step();
    AppManager::Reboot();
    FinishChange();
    EXPECT_EQ(AppManager::CurrentScene(), state::Scene::Title);
    EXPECT_EQ(World::Inst().FindComponents<SceneBase>().size(), 1u);
    EXPECT_EQ(story.back(), "in view");
    EXPECT_FALSE(InputManager::Inst().AreButtonsHeld());
  }
}

TEST_F(SceneChangeTest, ASceneMayLeaveAsSoonAsItIsInView) {
  OpenFirst(ShowRoom{state::Scene::Friend});
  when_in_view = [] { Open(ShowRoom{state::Scene::Title}); };
  Open(ShowRoom{state::Scene::Purchase});
  while (when_in_view) ASSERT_TRUE(app_.Step());
  EXPECT_TRUE(SceneFadeManager::IsChanging());
  EXPECT_TRUE(InputManager::Inst().AreButtonsHeld());
  FinishChange();
  EXPECT_EQ(AppManager::CurrentScene(), state::Scene::Title);
  EXPECT_FALSE(InputManager::Inst().AreButtonsHeld());
}

size_t UsedMemory() {
#if defined(__has_feature) && __has_feature(address_sanitizer)
  return __sanitizer_get_current_allocated_bytes();
#else
  return mallinfo2().uordblks;
#endif
}

size_t OpenFiles() {
  return static_cast<size_t>(std::distance(std::filesystem::directory_iterator("/proc/self/fd"), {}));
}

TEST_F(SceneChangeTest, ManyChangesLeaveNothingBehind) {
  OpenFirst(ShowRoom{state::Scene::Friend});
  const auto go = [&](int changes) {
    for (int i = 0; i < changes; ++i) {
      Open(ShowRoom{i % 2 ? state::Scene::Friend : state::Scene::Purchase}, {.out = 0.1f, .in = 0.1f});
      FinishChange();
    }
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
  const size_t objects = World::Inst().ObjectCount(), files = OpenFiles(), memory = least_memory();
  go(10);
  EXPECT_EQ(World::Inst().ObjectCount(), objects);
  EXPECT_EQ(OpenFiles(), files);
  EXPECT_LE(least_memory(), memory + 50'000);
}

}  // namespace
}  // namespace game
