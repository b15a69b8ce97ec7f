// A story over the café.

#include <filesystem>
#include <memory>
#include <string>
#include <string_view>

#include "base/log.h"
#include "engine/app/reach.h"
#include "engine/draw/label.h"
#include "engine/files/places.h"
#include "game/characters/cafe_avatar.h"
#include "game/characters/cafe_character.h"
#include "game/sound/cue_sounds.h"
#include "game/story/screens.h"
#include "state/story/tutorials.h"
#include "tests/game/cafe_scene_test.h"

namespace game {
namespace {

// Tells stories over the café scene with scripted taps, then checks the log, the music, the
// current scene and which taps still count. Open starts the coroutine Tell, which sets has_ended_
// when PlayAdventure is over. Skip expects that flag, so it needs an Open before it. A log
// listener counts the read requests in marks_ and turns each line above Info into a failure.
class StoryScreenTest : public CafeSceneTest {
 protected:
  StoryScreenTest() {
    base::ShowDebugLines(true);
    std::filesystem::create_directories(sheets_);
    sound_.Init();
    sound_.asset_version = 2;
    for (const Bgm music : {Bgm::Cafe, Bgm::Adventure}) {
      const std::string sheet = GetCueSheetName(music);
      // Without overwrite_existing, a sheet left behind by a run that broke off would make this
      // copy throw.
      std::filesystem::copy(base::ContentFolder() / "served/cue_sound/data" / (sheet + ".cue"), sheets_,
                            std::filesystem::copy_options::overwrite_existing);
      sound_.AddCueSheet(sheet);
    }
    sound_.PlayBgm(Bgm::Cafe);
  }
  ~StoryScreenTest() override {
    std::filesystem::remove_all(sheets_);
    base::ShowDebugLines(false);
  }

  // Opens the story and waits for its first message.
  void Open(wire::Id<wire::Adventure> story = 20) {
    // Cleared before the story starts, as a test may open a second one: Skip would otherwise
    // accept the true that the first one left.
    has_ended_ = false;
    Tell(story);
    Play("until Message\nwait 4");
  }
  void Skip() {
    Play("tap Button_Skip\nwait 1\ntap Button_Yes");
    WaitSeconds(5);
    EXPECT_TRUE(has_ended_);
  }
  static bool IsLogOpen() { return TheWorld().Find("AdventureLogWindow(Clone)"); }

  CueSounds& sound_ = TheCueSounds();
  int marks_ = 0;  // how often the story was marked as read

 private:
  Outcome Tell(wire::Id<wire::Adventure> story) { co_return has_ended_ = co_await PlayAdventure(story); }

  const std::filesystem::path sheets_ = CacheFolder() / "cue_sound";
  bool has_ended_ = false;
  // The listener comes last among the members, so marks_ exists before it can count and outlives
  // it.
  base::LogListener log_{[this](base::LogLevel level, std::string_view line) {
    if (line.starts_with("Request: RequestAdventureRead")) ++marks_;
    if (level > base::LogLevel::Info) ADD_FAILURE() << line;
  }};
};

TEST_F(StoryScreenTest, LeavingTheGameKeepsTheLogAndTheCafe) {
  Open();
  EXPECT_EQ(sound_.GetCurrentBgmId(), Bgm::None) << "the café's music stops during a story";
  Play("tap TouchPanel\nwait 4");
  app.SetPaused(true);
  Pass(base::Duration::WholeSeconds(600));
  app.SetPaused(false);
  Play("wait 1\nshot story_log");
  EXPECT_TRUE(IsLogOpen());
  Play("tap Button_Close\nwait 1");
  EXPECT_FALSE(IsLogOpen());
  Skip();
  EXPECT_EQ(sound_.GetCurrentBgmId(), Bgm::Cafe);
  EXPECT_EQ(marks_, 1);

  Open();
  Skip();
  // The second reading of story 20 sends no read request, so the count stays at 1.
  EXPECT_EQ(marks_, 1);
  Play("tap Button_Shop\nwait 4");
  EXPECT_EQ(TheGame::CurrentScene(), state::Scene::Gachas);
}

TEST_F(StoryScreenTest, AutoModeWaitsForATapAfterAWindow) {
  const auto text = [] {
    Object* story = engine::FindVisible("AdventureScreen(Clone)");
    return story ? story->Find("Label_Message")->Get<engine::Label>()->text() : "";
  };
  Open(13);
  Play("tap Button_AutoOn\nwait 2.5");
  const std::string first = text();
  // The window stays open for 10 seconds and 5 more pass after the refusal. Auto mode would have
  // advanced in that time, as the 5 seconds at the end of the test show.
  Play("tap Button_Skip\nwait 10\ntap Button_No\nwait 5");
  EXPECT_EQ(text(), first) << "after a window, the message waits for a tap";
  Play("tap TouchPanel\nwait 0.5");
  const std::string second = text();
  EXPECT_NE(second, first);
  Play("wait 5");
  EXPECT_NE(text(), second) << "later messages advance automatically again";
  Skip();
}

TEST_F(StoryScreenTest, AButtonBelowAFingerDoesNothingOnceAStoryBegins) {
  Open();
  Skip();
  Play("touch 0 began Button_Shop");
  // The story begins between the press and the release. If the press still counted, the release
  // would open the shop and the scene would be Gachas.
  PlayAdventure(20);
  Play("wait 0.1\ntouch 0 ended Button_Shop\nwait 5");
  EXPECT_EQ(TheGame::CurrentScene(), state::Scene::Cafe);
}

// Otherwise touching the avatar could open the dressing room between two of the first steps, with no way
// back.
TEST_F(StoryScreenTest, PeopleIgnoreTapsDuringAMessage) {
  auto* avatar = TheWorld().FindComponent<CafeAvatar>();
  ASSERT_TRUE(avatar);
  const auto is_asked = [&] {
    avatar->object().Get<CafeCharacter>()->OnTap();
    WaitSeconds(2);
    return TheWorld().Find("ClothesYesNoWindow(Clone)") != nullptr;
  };
  // An empty step is enough to count as a running tutorial. The refused tap must come first: a
  // window opened by the other one would still be found here.
  state::Tutorials::SetStep(std::make_shared<state::TutorialStep>());
  EXPECT_FALSE(is_asked());
  state::Tutorials::SetStep(nullptr);
  EXPECT_TRUE(is_asked());
}

}  // namespace
}  // namespace game
