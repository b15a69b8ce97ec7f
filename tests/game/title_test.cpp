// From the title into the café, as a player taps his way.

#include <SDL.h>
#include <gmock/gmock.h>

#include "base/log.h"
#include "engine/app/app.h"
#include "engine/app/rehearsal.h"
#include "engine/draw/atlas.h"
#include "engine/draw/label.h"
#include "engine/draw/renderer.h"
#include "engine/files/places.h"
#include "engine/files/settings.h"
#include "engine/object/world.h"
#include "game/api/account_api.h"
#include "game/frame/app_manager.h"
#include "game/frame/scene_fade_manager.h"
#include "game/login_bonus/login_bonus_view.h"
#include "game/net/master_data_manager.h"
#include "game/startup/title_controller.h"
#include "game/startup/transfer_rules.h"
#include "game/startup/ui_term_of_service_controller.h"
#include "game/startup/ui_transfer_setting_controller.h"
#include "game/uikit/dialogs/ui_dialog_yes_no.h"
#include "server/early.h"
#include "server/server.h"
#include "state/player/game_data_info.h"
#include "state/player/player_profile.h"
#include "state/player/user_info.h"
#include "state/reply/server.h"
#include "tests/folders.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class TitleTest : public testing::Test {
 protected:
  TitleTest() {
    base::ShowDebugLines(true);
    engine::AddPictures(base::ContentFolder() / "share/pictures");
    Server::SetLocalUrl(server_.Url());
    PlayerProfile::ClearAll();
    AppManager::CacheClear();
  }
  ~TitleTest() override {
    World::Inst().EndAll();
    base::ShowDebugLines(false);
  }

  // See engine/app/rehearsal.h.
  void Play(const std::string& script) {
    std::optional<std::string> end;
    engine::Rehearsal::Begin(app_, script, BUILD_DIR + "/pictures",
                             [&](const std::string& fault) { end = fault; });
    while (!end) app_.Step();
    EXPECT_EQ(*end, "");
  }
  // Past the notice, on a title as after the start of the program.
  void OpenTitle() {
    World::Inst().EndAll();
    SceneFadeManager::StartScene(Scene::Title, SceneArguments{true});
    Play("wait 1.5\ntap 0,0\nuntil Button_Start");
  }
  static std::string TextOf(const char* label) {
    return World::Inst().Find(label)->Get<engine::Label>()->text();
  }

  // The names of all requests, in their order.
  std::vector<std::string> requests_;
  std::function<void()> on_request_ = [] {};
  bool may_fail_ = false;

  engine::App app_{{.width = 320, .height = 568, .offscreen = true}};
  server::Server server_{{.adjust = server::StartEarly}};

 private:
  base::LogListener log_{[this](base::LogLevel level, std::string_view line) {
    constexpr std::string_view kRequest = "Request: Request";
    if (line.starts_with(kRequest)) {
      requests_.emplace_back(line.substr(kRequest.size(), line.find('\n') - kRequest.size()));
      on_request_();
    } else if (level > base::LogLevel::Info && !may_fail_) {
      ADD_FAILURE() << line;
    }
  }};
};

TEST_F(TitleTest, TheFirstStartDownloadsAndLoadsAndTheSecondOnlyLoads) {
  OpenTitle();
  Play("tap Button_Agree\nwait 1\ntap Button_Start\nuntil Button_Yes");
  EXPECT_FALSE(World::Inst().Find("Button_Debug"));  // tools come with --debug only
  const std::string question = TextOf("Label_Message");
  EXPECT_THAT(question, HasSubstr("ダウンロードサイズ:約"));
  Play("tap Button_No\nwait 1\ntap Button_Start\nuntil Button_Yes");
  EXPECT_EQ(TextOf("Label_Message"), question);
  Play("tap Button_Yes\nuntil Label_Profile\ntap Right\nwait 0.1");
  EXPECT_TRUE(World::Inst().Find("FirstLoading(Clone)"));
  Play("until Cafe past Touch_Stamp\nwait 2");
  EXPECT_FALSE(World::Inst().Find("Button_Debug"));
  EXPECT_THAT(requests_,
              ElementsAre("AccountLogin", "UserPolicyRead", "DownloadGetList2", "DownloadGetList2",
                          "TutorialGetList", "UserGetAssist", "CafeGet", "CafeGetShop", "CafeLoad",
                          "AvatarGet", "AvatarGetAvatarCostume", "ClerkGetList", "ClerkGetCafeDeck",
                          "EventPointGetList", "RewardGetList", "OtherGetList", "OtherGetNonFriend",
                          "TrayServiceGetList", "FootprintGetList", "CustomerGetList",
                          "CustomerGetReceivedHelpList", "ItemGetList", "PuzzleGet", "AdventureGetList",
                          "MissionGetMissionList", "EventPointGetList", "LoginBonusGetList"));

  OpenTitle();
  Play("tap Button_Start\nuntil Label_Detail");  // no question
  Play("until Cafe past Touch_Stamp\nwait 2");
}

// Each of them fails once, and a player who says yes to everything comes into the café all the same.
TEST_F(TitleTest, NoFailedRequestStopsThePlayer) {
  constexpr auto kNobody = "http://127.0.0.1:9/";
  on_request_ = [this, is_dead = false]() mutable {
    is_dead = !is_dead;
    Server::SetLocalUrl(is_dead ? kNobody : server_.Url());
  };
  may_fail_ = true;
  World::Inst().EndAll();
  SceneFadeManager::StartScene(Scene::Title);
  engine::TheRenderer().is_watched = false;
  for (int second = 0; second < 150 && AppManager::CurrentScene() != Scene::Cafe; ++second) {
    for (int frame = 0; frame < 60; ++frame) app_.Step();
    if (auto* question = World::Inst().FindComponent<UIDialogYesNo>()) {
      question->OnClickYes();
    } else if (auto* terms = World::Inst().FindComponent<UITermOfServiceController>()) {
      terms->OnAgreeClick();
    } else if (auto* title = World::Inst().FindComponent<TitleController>()) {
      title->OnPanelTap();
    } else {
      for (auto* stamps : World::Inst().FindComponents<LoginBonusView>()) stamps->OnTapAction();
    }
  }
  engine::TheRenderer().is_watched = true;
  EXPECT_EQ(AppManager::CurrentScene(), Scene::Cafe);
  EXPECT_EQ(requests_.size(), 2 * 26u);
}

// The server of the pictures dies while they are loaded: the player gives up, tries again from the title, and
// doesn't give up the second time.
TEST_F(TitleTest, ADownloadThatBreaksOffGoesOn) {
  may_fail_ = true;
  OpenTitle();
  Play("tap Button_Agree\nwait 1");
  const auto break_off = [&] {
    Play("tap Button_Start\nuntil Button_Yes\nwait 1");
    const std::string pictures = Server::AssetDataUrl();
    Server::SetAssetBundleUrl("http://127.0.0.1:9/");
    Play("tap Button_Yes\nwait 1\nuntil Button_Yes\nwait 1");
    EXPECT_FALSE(SDL_IsScreenSaverEnabled());
    EXPECT_THAT(TextOf("Label_Message"), HasSubstr("通信に失敗しました"));
    Server::SetAssetBundleUrl(pictures);
  };
  break_off();
  Play("tap Button_No\nwait 1");
  EXPECT_THAT(TextOf("Label_Message"), HasSubstr("タイトル画面に戻ります"));
  Play("tap Button_Yes\nwait 3\ntap 0,0\nuntil Button_Start\nwait 1");
  EXPECT_TRUE(SDL_IsScreenSaverEnabled());
  break_off();
  Play("tap Button_Yes\nuntil Cafe past Touch_Stamp");
}

// What one installation writes down, another one types in.
TEST_F(TitleTest, ACafeMovesToAnotherInstallation) {
  OpenTitle();
  Play("tap Button_Agree\nwait 1");
  const std::string old_player = TextOf("Label_Id");
  std::string code;
  BackupApi::Get([&](const std::string& text) { code = text; });
  Play("wait 0.5");
  UITransferSettingController::Create(code);
  Play("tap Input_Pass\ntype cafe2016\ntap Button_Set\nuntil TransferSetDone(Clone)\nwait 0.5");
  EXPECT_EQ(World::Inst().Find("TransferSetDone(Clone)")->Find("Label_Pass")->Get<engine::Label>()->text(),
            "cafe2016");
  Play("tap Button_Close\nwait 1");
  EXPECT_FALSE(World::Inst().FindComponent<UITransferSettingController>());

  PlayerProfile::ClearAll();
  OpenTitle();
  Play("tap Button_Agree\nwait 1");
  EXPECT_NE(TextOf("Label_Id"), old_player);
  Play("tap Button_Transfer\ntap Input_Code\ntype " + code +
       "\ntap Input_Pass\ntype café\ntap Button_Run\nwait 0.5");
  EXPECT_THAT(TextOf("Label_Message"), HasSubstr("パスワードに使用できない文字が含まれています"));
  Play(
      "tap Button_Yes\nwait 0.5\ntap Input_Pass\npress erase\ntype e2016\ntap Button_Run\ntap "
      "Button_Yes\nwait 1");
  EXPECT_EQ(TextOf("Label_Id"), old_player);
}

TEST_F(TitleTest, TwoFirstStartsAtOnceAreOneCafe) {
  OpenTitle();
  Play("tap Button_Agree\nwait 1");
  const std::string id = TextOf("Label_Id");
  const std::string account = PlayerProfile::account_id, token = PlayerProfile::account_token;
  PlayerProfile::ClearAll();
  // This game has read the settings before the other one wrote its account into them.
  engine::Settings other(engine::ConfigFolder() / "settings.json");
  other.SetText("AccountID", account);
  other.SetText("AccountToken", token);
  other.Flush();
  OpenTitle();
  Play("wait 1");
  EXPECT_EQ(TextOf("Label_Id"), id);
}

TEST_F(TitleTest, WhoseCafeIsGoneHearsOfItAndMayFetchAnother) {
  PlayerProfile::KeepAccount(77, "from a lost server");
  OpenTitle();
  Play("tap Button_Agree\nuntil Button_Yes\nwait 0.5\nshot title_cafe_gone");
  EXPECT_THAT(TextOf("Label_Message"), HasSubstr("ありませんでした"));
  Play(
      "tap Button_Yes\nuntil Input_Code\nwait 0.5\ntap Input_Code\ntype abc\npress tab\ntype cafe\nwait 0.1");
  EXPECT_EQ(TextOf("Label_Pass"), "cafe");
  Play("tap Button_Close\nwait 1\ntap Button_Start\nuntil Button_No");
}

TEST(TransferRulesTest, NameTheFirstMistake) {
  const std::pair<const char*, const char*> codes[] = {
      {"", "引継ぎコードが入力されていません"},
      {"A7K2M9QX4TW", "引継ぎコードが短すぎます"},
      {"A7K2M9QX4TWB5", "引継ぎコードが長すぎます"},
      {"A7K2M9QX4TW!", "引継ぎコードに使用できない文字が含まれています"},
      {"A7K2M9QX4TWB", ""}};
  for (const auto& [code, mistake] : codes) EXPECT_EQ(CheckTransferCode(code), mistake);
  const std::pair<const char*, const char*> passwords[] = {
      {"caf", "パスワードが短すぎます"},
      {"cafe", ""},
      {"cafe2016", ""},
      {"cafe20161", "パスワードが長すぎます"},
      {"カフェです", "パスワードに使用できない文字が含まれています"}};
  for (const auto& [password, mistake] : passwords) EXPECT_EQ(CheckTransferPassword(password), mistake);
}

}  // namespace
}  // namespace game
