// A new player's first quarter of an hour, as game/tours.h plays it.

#include <gmock/gmock.h>

#include "base/log.h"
#include "engine/app/app.h"
#include "engine/app/rehearsal.h"
#include "engine/draw/atlas.h"
#include "engine/object/world.h"
#include "game/frame/app_mng.h"
#include "game/frame/scene_fade_manager.h"
#include "game/tours.h"
#include "server/server.h"
#include "state/player/game_data_info.h"
#include "state/player/player_profile.h"
#include "state/player/user_info.h"
#include "state/reply/server.h"
#include "state/story/tutorial_manager.h"
#include "tests/folders.h"

namespace game {
namespace {

class FirstStepsTest : public testing::Test {
 protected:
  FirstStepsTest() {
    engine::AddPictures(base::ContentFolder() / "share/pictures");
    Server::SetLocalUrl(server_.Url());
    PlayerProfile::ClearAll();
    SceneFadeManager::StartScene(Scene::Title);
  }
  ~FirstStepsTest() override { World::Inst().EndAll(); }

  void Play(std::string_view script) {
    std::optional<std::string> end;
    engine::Rehearsal::Begin(app_, std::string(script), BUILD_DIR + "/pictures",
                             [&](const std::string& fault) { end = fault; });
    while (!end) app_.Step();
    EXPECT_EQ(*end, "");
  }

  base::LogListener log_{[](base::LogLevel level, std::string_view line) {
    if (level > base::LogLevel::Info) ADD_FAILURE() << line;
  }};
  engine::App app_{{.offscreen = true}};

 private:
  server::Server server_{{}};
};

TEST_F(FirstStepsTest, LeadIntoTheOwnCafeAlsoAfterAReturnToTheTitle) {
  Play(R"(
wait 2
tap 0,0
tap Button_Agree
wait 1
tap Button_Start
perhaps Button_Yes
until Field past Item(Clone) TouchPanel
)");
  AppMng::Reboot();
  Play(tours::kStart);
  const UserInfo::Status& player = GameDataInfo::Inst().User->UserStatus;
  EXPECT_EQ(player.UserName, "ことり");
  EXPECT_EQ(player.Coin, 3015);
  EXPECT_EQ(player.ReviewsExp, 5);
  EXPECT_FALSE(TutorialManager::Util::IsExecuting());

  // The first puzzle is explained. He is called away, gives it up, and plays another one.
  Play(R"(
tap Button_Close past Button_No
wait 2
tap Button_Food past Button_Close Button_No
wait 1
tap Button_Yes past TouchPanel
until RectTarget(Clone) past TouchPanel
wait 0.5
tap Button_Field2
wait 1.5
until RectTarget(Clone) past TouchPanel
wait 0.5
tap StageButton(Clone)
wait 1.5
tap Button_Start past TouchPanel
tap Button_Next past TouchPanel
wait 1
tap Button_Next
wait 1
tap Button_Next
wait 1
tap Button_Next
wait 1
tap Button_Next
wait 1
perhaps TouchPanel
wait 2
perhaps TouchPanel
wait 6
)");
  app_.SetPaused(true);
  app_.SetPaused(false);
  Play(R"(
tap Button_End
wait 4
tap Button_Field2
wait 1.5
tap StageButton(Clone)
wait 1
tap Button_Start
wait 12
tap Button_Pause
)");
}

}  // namespace
}  // namespace game
