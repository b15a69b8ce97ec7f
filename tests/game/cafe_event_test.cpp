#include <gmock/gmock.h>

#include "base/content.h"
#include "engine/app/app.h"
#include "engine/object/world.h"
#include "engine/ui/touch_area.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "tests/game/stand_in_layout.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class CafeEventTest : public testing::Test {
 protected:
  CafeEventTest() { SceneFadeManager::StartScene(state::Scene::Cafe); }
  ~CafeEventTest() override { World::Inst().EndAll(); }

  void Queue(const std::string& name, bool remove_ok = true) {
    events.AddEvent(
        [this, name](auto did_end) {
          begun.push_back(name);
          end = did_end;
        },
        remove_ok);
  }
  void Wait(int frames = 3) {
    for (int i = 0; i < frames; ++i) app.Step();
  }

  App app{{.offscreen = true}};
  StandInLayout cafe{"scenes/Cafe", "<scene><object/></scene>"};
  CafeEventController& events = CafeEventController::Inst();
  std::vector<std::string> begun;
  std::function<void()> end;
};

TEST_F(CafeEventTest, OneAfterTheOther) {
  for (const char* name : {"guest", "level", "story"}) Queue(name);
  Wait();
  EXPECT_THAT(begun, ElementsAre("guest"));
  const auto end_of_customer = end;
  end();
  Wait();
  EXPECT_THAT(begun, ElementsAre("guest", "level"));
  end_of_customer();  // again
  Wait();
  EXPECT_THAT(begun, ElementsAre("guest", "level"));
  end();
  Wait();
  EXPECT_THAT(begun, ElementsAre("guest", "level", "story"));
}

TEST_F(CafeEventTest, NothingBeginsOverAnythingElse) {
  const auto nothing_begins = [&] {
    Wait();
    return begun.empty();
  };
  Queue("guest");
  events.Lock();
  EXPECT_TRUE(nothing_begins());
  events.Unlock();
  events.SetActiveAdventure(true);
  EXPECT_TRUE(nothing_begins());
  events.SetActiveAdventure(false);
  state::GameDataInfo::Inst().visiting_cafe->cafe_type = state::CafeDefine::CafeType::Friend;
  EXPECT_TRUE(nothing_begins());
  state::GameDataInfo::Inst().visiting_cafe->cafe_type = state::CafeDefine::CafeType::Home;
  UIDialogYes& message = UIDialogYes::Open("いらっしゃい");
  EXPECT_TRUE(nothing_begins());
  message.OnClickYes();
  Wait(20);
  EXPECT_THAT(begun, ElementsAre("guest"));
}

TEST_F(CafeEventTest, AChangeOfScenesForgetsWhatMayBeForgotten) {
  Queue("running");
  Wait();
  Queue("guest");
  Queue("level", false);
  events.RemoveEvent();
  Wait();
  EXPECT_THAT(begun, ElementsAre("running", "level"));
}

TEST_F(CafeEventTest, WhoForgetsToEndHoldsNobodyUp) {
  events.AddEvent([](auto) {}, true);  // forgets
  events.AddEvent(
      [](auto did_end) {  // its screen is gone before
        const Ref<Object> gone;
        Guard(gone.get(), [did_end] { did_end(); })();
      },
      true);
  Object& menu = Object::Make("menu");
  menu.SetActive(false);
  auto& asleep = menu.Add<TouchArea>();
  events.AddEvent(
      [&asleep](auto did_end) {  // its routine never starts
        asleep.Start([](auto end) -> Routine {
          co_await NextFrame();
          end();
        }(did_end));
      },
      true);
  Queue("guest");
  Wait(8);
  EXPECT_THAT(begun, ElementsAre("guest"));
}

}  // namespace
}  // namespace game
