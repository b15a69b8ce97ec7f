// From the title into the café, with taps.

#include <SDL.h>
#include <gmock/gmock.h>

#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "engine/app/app.h"
#include "engine/app/rehearsal.h"
#include "engine/draw/atlas.h"
#include "engine/draw/label.h"
#include "engine/draw/renderer.h"
#include "engine/files/places.h"
#include "engine/files/settings.h"
#include "engine/net/http.h"
#include "engine/object/world.h"
#include "engine/ui/touch_area.h"
#include "game/api/account_api.h"
#include "game/frame/scene_change.h"
#include "game/frame/the_game.h"
#include "game/net/master_data_loader.h"
#include "game/startup/screens.h"
#include "game/startup/transfer_rules.h"
#include "server/early.h"
#include "server/server.h"
#include "state/player/player.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/reply/server.h"
#include "state/tables/master.h"
#include "tests/folders.h"
#include "tests/scripted_server.h"
#include "wire/master_file.h"
#include "wire/structures/master_help.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Plays the way from the title into the café against servers that run inside the test. TitleTest
// steps an offscreen app until a script from Play ends, where an empty fault means success.
// OpenTitle stands for a new start of the program: the world ends, but the saved login stays, and
// many tests depend on what it still holds. The log listener collects the names of the requests,
// lets a test act at each of them through on_request_, and fails on lines above Info unless
// may_fail_ is set. The rules for codes and passwords are checked at the end without an app.
std::filesystem::path SettingsFile() {
  return engine::ConfigFolder() / "settings.json";
}

class TitleTest : public testing::Test {
 protected:
  TitleTest() {
    base::ShowDebugLines(true);
    engine::AddPictures(base::ContentFolder() / "share/pictures");
    // The members are made before this body runs, so the server already has its address.
    state::Server::SetLocalUrl(server_.Url());
    // The scripts of a first start tap Button_Agree, which a player with a saved account doesn't
    // get to see.
    state::SavedLogin::ClearAll();
    TheGame::CacheClear();
  }
  ~TitleTest() override {
    // This body runs before the members are destroyed, so what lives in the world ends while the
    // app and the server still exist.
    TheWorld().EndAll();
    base::ShowDebugLines(false);
  }

  // See engine/app/rehearsal.h.
  void Play(const std::string& script) {
    const auto fault = engine::Rehearsal::Begin(app_, script, tests::BuildFolder() + "/pictures");
    while (!fault.IsThere()) app_.Step();
    // The script is added to the failure, since many tests play several of them.
    EXPECT_EQ(fault.Value(), "") << script;
  }
  // Opens the title after a start of the program, and closes the notice.
  void OpenTitle() {
    // Ends what the last start left in the world, such as an open window, so that a later Find
    // can't hit it.
    TheWorld().EndAll();
    OpenFirst(ShowTitle{});
    Play("wait 1.5\ntap 0,0\nuntil Button_Start");
  }
  static std::string TextOf(const char* label) {
    // The label must already be there, so scripts wait for its window before a test reads it.
    return TheWorld().Find(label)->Get<engine::Label>()->text();
  }

  // The code of the player's café.
  std::string TransferCode() {
    std::string code;
    // The coroutine writes into the local variable by reference, so the reply has to come while
    // Play below still runs. A request without a value gives an empty code.
    const auto ask = [&]() -> api::Outcome {
      code = (co_await BackupApi::Get()).value_or("");
      co_return true;
    };
    ask();
    Play("wait 0.5");
    return code;
  }

  // Presses the button with this name, if possible.
  static bool Click(const char* name) {
    // Several buttons can share a name, so disabled and hidden ones are passed over. The click is
    // called directly, without a touch at a position. Unlike a tap in a script, a missing button
    // is no failure and just returns false.
    for (auto* area : TheWorld().FindComponents<engine::TouchArea>()) {
      if (area->object().name() != name || !area->enabled() || !area->object().IsActive()) continue;
      area->click();
      return true;
    }
    return false;
  }

  // The names of all requests, in order.
  std::vector<std::string> requests_;
  // Does nothing by default, so that the listener can call it without a check; an empty
  // std::function would throw.
  std::function<void()> on_request_ = [] {};
  // For tests that cause errors on purpose, whose log lines would otherwise fail them.
  bool may_fail_ = false;

  engine::App app_{{.width = 320, .height = 568, .offscreen = true}};
  server::Server server_{{.adjust = server::StartEarly}};

 private:
  // Declared last, so that the members it uses are made before it and destroyed after it.
  base::LogListener log_{[this](base::LogLevel level, std::string_view line) {
    constexpr std::string_view kRequest = "Request: Request";
    if (line.starts_with(kRequest)) {
      // Cuts off the 16 characters of the prefix and what follows the first line: "Request:
      // RequestCafeGet" and a line break become "CafeGet". Without a line break the count is
      // larger than the rest, and substr stops at the end.
      requests_.emplace_back(line.substr(kRequest.size(), line.find('\n') - kRequest.size()));
      // Called after the name is added, so on_request_ finds the current request in
      // requests_.back().
      on_request_();
    } else if (level > base::LogLevel::Info && !may_fail_) {
      ADD_FAILURE() << line;
    }
  }};
};

TEST_F(TitleTest, TheFirstStartDownloadsAndLoadsAndTheSecondOnlyLoads) {
  OpenTitle();
  Play("tap Button_Agree\nwait 1\ntap Button_Start\nuntil Button_Yes");
  EXPECT_FALSE(TheWorld().Find("Button_Debug"));  // the debug tools need --debug
  const std::string question = TextOf("Label_Message");
  EXPECT_THAT(question, HasSubstr("ダウンロードサイズ:約"));
  Play("tap Button_No\nwait 1\ntap Button_Start\nuntil Button_Yes");
  // Refusing the download changes nothing: the next start asks the same question with the same
  // size.
  EXPECT_EQ(TextOf("Label_Message"), question);
  Play("tap Button_Yes\nuntil Label_Profile\ntap Right\nwait 0.1");
  EXPECT_TRUE(TheWorld().Find("FirstLoadingScreen(Clone)"));
  Play("until Cafe past Touch_Stamp\nwait 2");
  EXPECT_FALSE(TheWorld().Find("Button_Debug"));
  // The order counts too. DownloadGetList2 appears twice because Button_Start was tapped twice,
  // with a refusal between.
  EXPECT_THAT(requests_,
              ElementsAre("AccountLogin", "UserPolicyRead", "DownloadGetList2", "DownloadGetList2",
                          "TutorialGetList", "UserGetAssist", "CafeGet", "CafeGetShop", "CafeLoad",
                          "AvatarGet", "AvatarGetAvatarCostume", "ClerkGetList", "ClerkGetCafeDeck",
                          "EventPointGetList", "RewardGetList", "OtherGetList", "OtherGetNonFriend",
                          "TrayServiceGetList", "FootprintGetList", "CustomerGetList",
                          "CustomerGetReceivedHelpList", "ItemGetList", "PuzzleGet", "AdventureGetList",
                          "MissionGetMissionList", "EventPointGetList", "LoginBonusGetList"));

  int64_t told = 0;
  on_request_ = [&] {
    // Noted at the moment of the login, since later replies may change the player's revision.
    if (requests_.back() == "AccountLogin") told = state::ThePlayer().user->last_revision;
  };
  OpenTitle();
  Play("tap Button_Start\nuntil Label_Detail");  // there is no question
  EXPECT_EQ(std::to_string(told), state::SavedLogin::last_revision) << "the server hears what is there";
  Play("until Cafe past Touch_Stamp\nwait 2");
}

// Every request fails once; a player who always retries still gets into the café.
TEST_F(TitleTest, NoFailedRequestStopsThePlayer) {
  constexpr auto kNobody = "http://127.0.0.1:9/";
  // The flag flips before the address is set, so the first request goes to a port where nobody
  // answers, its retry to the real server, the next request to nobody again, and so on. It has to
  // be mutable to keep the flag between calls.
  on_request_ = [this, is_dead = false]() mutable {
    is_dead = !is_dead;
    state::Server::SetLocalUrl(is_dead ? kNobody : server_.Url());
  };
  may_fail_ = true;
  TheWorld().EndAll();
  OpenFirst(ShowTitle{});
  engine::TheRenderer().is_watched = false;
  // At most 150 rounds of 60 frames, so a player who gets stuck ends the loop and fails the check
  // of the scene below.
  for (int second = 0; second < 150 && TheGame::CurrentScene() != state::Scene::Cafe; ++second) {
    for (int frame = 0; frame < 60; ++frame) app_.Step();
    // The first button that can be pressed ends the chain, so a round clicks at most one.
    // Button_Yes comes first, which answers a question about a retry before anything else is
    // tried.
    static_cast<void>(Click("Button_Yes") || Click("Button_Agree") || Click("Tap") || Click("Touch_Stamp"));
  }
  engine::TheRenderer().is_watched = true;
  EXPECT_EQ(TheGame::CurrentScene(), state::Scene::Cafe);
  // The first test lists 27 requests, one of them a second DownloadGetList2 after its refusal.
  // Nothing is refused here, so 26 remain, and each is sent twice: 52.
  EXPECT_EQ(requests_.size(), 2 * 26u);
}

// The server for pictures fails during the download. The player gives up, tries again from the title, and
// then retries.
TEST_F(TitleTest, AnInterruptedDownloadContinues) {
  may_fail_ = true;
  OpenTitle();
  Play("tap Button_Agree\nwait 1");
  // Starts the download with a dead address for the pictures alone, so the other requests still
  // work. It ends with the question about the failure still open, and the caller decides between
  // giving up and a retry.
  const auto break_off = [&] {
    Play("tap Button_Start\nuntil Button_Yes\nwait 1");
    const std::string pictures = state::Server::DownloadsUrl();
    state::Server::SetDownloadsUrl("http://127.0.0.1:9/");
    Play("tap Button_Yes\nwait 1\nuntil Button_Yes\nwait 1");
    EXPECT_FALSE(SDL_IsScreenSaverEnabled());
    EXPECT_THAT(TextOf("Label_Message"), HasSubstr("通信に失敗しました"));
    // Restored while the question is still open, so that a retry finds the real server.
    state::Server::SetDownloadsUrl(pictures);
  };
  break_off();
  // Giving up takes two answers: No to the retry, then Yes to the return to the title.
  Play("tap Button_No\nwait 1");
  EXPECT_THAT(TextOf("Label_Message"), HasSubstr("タイトル画面に戻ります"));
  Play("tap Button_Yes\nwait 3\ntap 0,0\nuntil Button_Start\nwait 1");
  // The download keeps the screen on, and giving up has to release it again.
  EXPECT_TRUE(SDL_IsScreenSaverEnabled());
  break_off();
  Play("tap Button_Yes\nuntil Cafe past Touch_Stamp");
}

// As after a fault in the game itself: first at the login, then while the café is being loaded.
TEST_F(TitleTest, AReplyThatCantBeAppliedLeadsBackToTheTitle) {
  may_fail_ = true;
  TheWorld().EndAll();
  OpenFirst(ShowTitle{});
  // The wrapper below holds this by reference, so assigning another name later arms the next
  // fault.
  std::string_view fails_next = "ResponseAccountLogin";
  auto& apply = TheServerLine().surroundings.apply_reply;
  // The old function is copied into next before the wrapper takes its place; otherwise the wrapper
  // would call itself. The reply is applied first, so the fault comes when the state has already
  // changed.
  apply = [&fails_next, next = apply](const state::Reply& reply) {
    next(reply);
    for (const wire::AnyRecord& record : reply.records) {
      if (record.type().Name() != fails_next) continue;
      // Cleared before the throw, so the fault happens once and the next attempt can succeed.
      fails_next = "";
      throw std::out_of_range("a fault");
    }
  };
  const std::string skip_notice = "wait 1.5\ntap 0,0\nuntil Button_Start\n";
  const std::string go_back = "until Button_Yes\nwait 1\nshot title_fault\ntap Button_Yes\n" + skip_notice;
  // The login fails while the title is open. After the way back, the second login succeeds and
  // Button_Agree can be tapped.
  Play(skip_notice + go_back + "tap Button_Agree\nwait 1");
  fails_next = "ResponseCafeLoad";
  Play("tap Button_Start\nuntil Button_Yes\ntap Button_Yes\nwait 2");
  Play(go_back + "tap Button_Start\nuntil Cafe past Touch_Stamp\nwait 2");
}

// A café is transferred to another machine. Afterwards both machines must get into the café.
TEST_F(TitleTest, ACafeMovesToAnotherMachine) {
  OpenTitle();
  Play("tap Button_Agree\nwait 1");
  const std::string moving = TextOf("Label_Id");
  const std::string code = TransferCode();
  Open(ShowTransferCode{code});
  Play("tap Input_Pass\ntype cafe2016\ntap Button_Set\nuntil TransferDoneWindow(Clone)\nwait 0.5");
  EXPECT_EQ(TheWorld().Find("TransferDoneWindow(Clone)")->Find("Label_Pass")->Get<engine::Label>()->text(),
            "cafe2016");
  Play("tap Button_Close\nwait 1");
  EXPECT_FALSE(TheWorld().Find("TransferCodeWindow(Clone)"));

  // The settings file stands for the old machine. Clearing the login turns this game into the new
  // one, and writing the file back later returns to the old one.
  const std::string old_machine = *base::ReadFile(SettingsFile());
  state::SavedLogin::ClearAll();
  OpenTitle();
  Play("tap Button_Agree\nwait 1");
  EXPECT_NE(TextOf("Label_Id"), moving);
  // The code is typed in small letters, which must be accepted. The é in the password must not.
  Play("tap Button_Transfer\ntap Input_Code\ntype " + base::LowerCase(code) +
       "\ntap Input_Pass\ntype café\ntap Button_Run\nwait 0.5");
  EXPECT_THAT(TextOf("Label_Message"), HasSubstr("パスワードに使用できない文字が含まれています"));
  // Erasing removes the é, so "caf" and "e2016" make the right password, cafe2016.
  Play("tap Button_Yes\nwait 0.5\ntap Input_Pass\npress erase\ntype e2016\ntap Button_Run\nwait 0.5");
  EXPECT_THAT(TextOf("Label_Message"),
              HasSubstr("もうもどれなくなります"));  // the player's café on this machine isn't new
  // A refusal leaves the transfer window and its input as they were, so Button_Run can ask again
  // at once.
  Play("tap Button_No\nwait 1\ntap Button_Run\ntap Button_Yes\nwait 1");
  EXPECT_THAT(TextOf("Label_Message"), HasSubstr("引き継ぎが完了しました"));
  Play("tap Button_Yes\nwait 1.5");
  EXPECT_EQ(TextOf("Label_Id"), moving);
  Play("tap Button_Start\ntap Button_Yes\nuntil Cafe past Touch_Stamp\nwait 2");

  base::WriteFile(SettingsFile(), old_machine);
  // The settings are held in memory, so the file written above has no effect before this.
  engine::TheSettings().Reload();
  may_fail_ = true;  // the refusal is logged
  OpenTitle();
  Play("tap Button_Agree\nuntil Button_Yes\nwait 0.5\nshot title_moved_away");
  EXPECT_THAT(TextOf("Label_Message"), HasSubstr("べつの端末へ\nおひっこしずみです"));
  // The old machine has lost the café that moved away and goes on with another one.
  EXPECT_NE(TextOf("Label_Id"), moving);
  Play("tap Button_No\nwait 1\ntap Button_Start\nuntil Cafe past Touch_Stamp\nwait 2");
  OpenTitle();
  Play("wait 1");
  EXPECT_FALSE(TheWorld().Find("Button_Yes"));  // the message is shown only once
}

TEST_F(TitleTest, TwoFirstStartsAtOnceShareOneCafe) {
  OpenTitle();
  Play("tap Button_Agree\nwait 1");
  const std::string id = TextOf("Label_Id");
  // Written back after the login is cleared, so the file holds an account that the game's memory
  // doesn't. There is no Reload here, unlike in the transfer test: the title itself has to notice
  // the account instead of creating a second one.
  const std::string written = *base::ReadFile(SettingsFile());
  state::SavedLogin::ClearAll();
  // This game has read the settings before another one wrote its account into them.
  base::WriteFile(SettingsFile(), written);
  OpenTitle();
  Play("wait 1");
  EXPECT_EQ(TextOf("Label_Id"), id);
}

// Each server has its own players and prices. None may ask for the transfer code of a café on another one.
TEST_F(TitleTest, AVisitToAnotherServerKeepsTheCafeAtHome) {
  const std::filesystem::path content = tests::BuildFolder() + "/town";
  std::filesystem::remove_all(content);
  using Copy = std::filesystem::copy_options;
  std::filesystem::copy(base::ContentFolder(), content, Copy::recursive | Copy::create_hard_links);
  // A single tip, so the size of the table tells later whose tables the game has loaded.
  base::WriteFile(content / "served/masterdata/Tip.dat",
                  wire::WriteMasterFile({std::make_shared<wire::Tip>(wire::Tip{1, "となり町", ""})}));
  const server::Server town({.content = content, .adjust = server::StartEarly});

  // Visits a server up to its café and returns the player's id with the number of tips. The caller
  // passes the answers that this visit needs before the start.
  const auto play = [&](const server::Server& server, const char* until_start) {
    state::Server::SetLocalUrl(server.Url());
    OpenTitle();
    Play(until_start);
    const std::string id = TextOf("Label_Id");
    Play("wait 1\ntap Button_Start\nuntil Cafe past Touch_Stamp Button_Yes\nwait 2");
    return std::pair(id, state::master::Table<wire::Tip>().size());
  };
  const auto home = play(server_, "tap Button_Agree\nwait 1");
  const auto visit =
      play(town, "tap Button_Agree\nuntil OkWindow(Clone)\nwait 0.5\nshot title_other_town\ntap Button_Yes");
  EXPECT_NE(visit.first, home.first);
  EXPECT_EQ(visit.second, 1u);
  // A second visit needs no agreement and must bring back both the same café and the same tables.
  EXPECT_EQ(play(server_, "wait 1"), home);
  EXPECT_EQ(play(town, "wait 1"), visit);
}

// Every server tells its id to everybody, so a strange one can repeat it to get the key to the player's café.
TEST_F(TitleTest, OnlyAServerThatKnowsTheCafeGetsItsKey) {
  OpenTitle();
  Play("tap Button_Agree\nwait 1");
  const std::string cafe = TextOf("Label_Id"), key = state::SavedLogin::account_token;
  // Anyone can ask for the id in this way, without logging in.
  const std::string id = engine::HttpConnection().Get(server_.Url() + "id").bytes;
  // The same server under another address. The saved login must be found by the server's id and
  // not by its URL.
  state::Server::SetLocalUrl(base::Replace(server_.Url(), "127.0.0.1", "0.0.0.0"));
  OpenTitle();
  Play("wait 1");
  EXPECT_EQ(TextOf("Label_Id"), cafe) << "its server may have any address";

  may_fail_ = true;  // the stranger answers no login
  using Answer = std::function<ScriptedServer::Answer(const std::string& path)>;
  // Each entry has a request that must arrive and the answer to the question for the id. The first
  // stranger repeats the id, the second adds 64 zeros to it, and the third redirects the question
  // to the player's own server.
  const std::pair<const char*, Answer> strangers[] = {
      {"account/login", [&](const auto&) { return ScriptedServer::Ok(id); }},  // as older servers do
      {"account/login", [&](const auto&) { return ScriptedServer::Ok(id + std::string(64, '0')); }},
      {"/id", [&](const auto& path) {  // lets the player's own server answer
         // The server's URL ends with a slash, so the one at the start of the path is dropped.
         return ScriptedServer::Ok("", "302 Found", "Location: " + server_.Url() + path.substr(1) + "\r\n");
       }}};
  for (const auto& [request, answer] : strangers) {
    std::string heard;
    const ScriptedServer stranger([&](const ScriptedServer::Request& got) {
      // Path and body are both kept, as the key could be in either.
      heard += got.path + got.body + "\n";
      return got.path.starts_with("/id") ? answer(got.path) : ScriptedServer::Ok("", "503 Busy");
    });
    state::Server::SetLocalUrl(base::Replace(stranger.Url(), "127.0.0.1", "stranger.localhost"));
    OpenTitle();
    Play("until Button_Yes");
    // Shows that the game really got this far; without it, the next check would also pass if
    // nothing had arrived.
    EXPECT_THAT(heard, HasSubstr(request));
    EXPECT_THAT(heard, testing::Not(HasSubstr(key)));
  }
}

TEST_F(TitleTest, ACafeOnAnOlderServerStaysThere) {
  // Passes requests on to the real server, but asks for the id without the rest of the path, so
  // the game gets the plain id that an older server gives.
  const ScriptedServer older([&](const ScriptedServer::Request& request) {
    engine::HttpConnection line;
    if (request.path.starts_with("/id")) return ScriptedServer::Ok(line.Get(server_.Url() + "id").bytes);
    return ScriptedServer::Ok(line.Post(server_.Url() + request.path.substr(1), request.body).bytes);
  });
  state::Server::SetLocalUrl(base::Replace(older.Url(), "127.0.0.1", "town.localhost"));
  OpenTitle();
  Play("tap Button_Agree\nwait 1");
  const std::string cafe = TextOf("Label_Id");
  OpenTitle();
  Play("wait 1");
  // The café is found again although this server gives nothing but its id.
  EXPECT_EQ(TextOf("Label_Id"), cafe);
}

// Its host had to go back to an older copy of the cafés for a while.
TEST_F(TitleTest, ACafeThatItsServerForgetsForAWhileIsntLost) {
  const std::filesystem::path cafes = tests::BuildFolder() + "/forgotten_for_a_while", copy = cafes / "copy";
  std::filesystem::remove_all(cafes);
  std::filesystem::create_directories(cafes / "now");
  const auto open = [&](const std::filesystem::path& data, const char* answers) {
    // The server ends when this function returns, so the next call can open the same folder.
    const server::Server server({.data = data, .adjust = server::StartEarly});
    state::Server::SetLocalUrl(server.Url());
    OpenTitle();
    Play(answers);
    return TextOf("Label_Id");
  };
  // Starts and ends within this line, so the folder holds a server's data before it is copied.
  // Both folders then pass for the same server, and neither knows the player's café yet.
  server::Server({.data = cafes / "now"});
  std::filesystem::copy(cafes / "now", copy);
  const std::string cafe = open(cafes / "now", "tap Button_Agree\nwait 1");
  // The copy doesn't know the café. Answering No to the question gives the player another one
  // there.
  const std::string another =
      open(copy, "tap Button_Agree\nuntil Button_No\nwait 0.5\ntap Button_No\nwait 1");
  EXPECT_NE(another, cafe);
  EXPECT_EQ(open(cafes / "now", "wait 1"), cafe);
  // Both cafés stay saved side by side, and neither visit asks again.
  EXPECT_EQ(open(copy, "wait 1"), another);
}

// The login page of a Wi-Fi, or a proxy whose server restarts, isn't a server without the player's café.
TEST_F(TitleTest, OtherRepliesThanTheServersIdAreIgnored) {
  OpenTitle();
  Play("tap Button_Agree\nwait 1");
  const std::string id = TextOf("Label_Id");
  std::vector<ScriptedServer::Answer> replies = {ScriptedServer::Ok("", "503 Busy"),
                                                 ScriptedServer::Ok("<html>Wi-Fi</html>")};
  const ScriptedServer between([&](const ScriptedServer::Request&) {
    // Taken from the back, so the page of the Wi-Fi comes first and the 503 second.
    const auto reply = replies.back();
    replies.pop_back();
    return reply;
  });
  state::Server::SetLocalUrl(between.Url());
  OpenTitle();
  // The body sees 1 and then 0, which is the number of replies left after each question.
  for (size_t left = 2; left-- > 0;) {
    Play("until Button_Yes\nwait 0.5");
    EXPECT_EQ(replies.size(), left);
    EXPECT_THAT(TextOf("Label_Message"), HasSubstr("通信に失敗しました"));
    // The last reply is used up, so the retry has to go to the real server.
    if (left == 0) state::Server::SetLocalUrl(server_.Url());
    Play("tap Button_Yes\nwait 1");
  }
  EXPECT_EQ(TextOf("Label_Id"), id);
  EXPECT_FALSE(TheWorld().Find("Button_Yes"));
}

TEST_F(TitleTest, ALostCafeIsReportedAndCanBeTransferred) {
  for (const bool is_from_older_version : {true, false}) {
    state::SavedLogin::ClearAll();
    // An older version saved the account without a server. The other branch saves it under the id
    // of this server. The server knows account 77 in neither case.
    if (is_from_older_version) {
      engine::TheSettings().SetText("AccountID", "77");
      engine::TheSettings().SetText("AccountToken", "from a lost database");
    } else {
      state::SavedLogin::Load(engine::HttpConnection().Get(server_.Url() + "id").bytes);
      state::SavedLogin::KeepAccount(77, "from a lost database");
    }
    OpenTitle();
    Play("tap Button_Agree\nuntil Button_Yes\nwait 0.5\nshot title_cafe_gone");
    EXPECT_THAT(TextOf("Label_Message"), HasSubstr("ありませんでした"));
  }
  // The message of the last round is still open, and its Yes leads to the transfer window. The tab
  // key moves on to the password, which is why "cafe" arrives there.
  Play(
      "tap Button_Yes\nuntil Input_Code\nwait 0.5\ntap Input_Code\ntype abc\npress tab\ntype cafe\nwait 0.1");
  EXPECT_EQ(TextOf("Label_Pass"), "cafe");
  // Closing the window without a transfer still lets the player start, up to the question about
  // the download.
  Play("tap Button_Close\nwait 1\ntap Button_Start\nuntil Button_No");
}

TEST(TransferRulesTest, ReportTheFirstMistake) {
  // A code has 12 characters: these have 11, 13, 12 with a wrong one, and 12 good ones.
  const std::pair<const char*, const char*> codes[] = {
      {"", "引継ぎコードが入力されていません"},
      {"A7K2M9QX4TW", "引継ぎコードが短すぎます"},
      {"A7K2M9QX4TWB5", "引継ぎコードが長すぎます"},
      {"A7K2M9QX4TW!", "引継ぎコードに使用できない文字が含まれています"},
      {"A7K2M9QX4TWB", ""}};
  for (const auto& [code, mistake] : codes) EXPECT_EQ(CheckTransferCode(code), mistake);
  // Spaces are dropped, including the wide one, wide characters become narrow, and small letters
  // become capitals.
  EXPECT_EQ(ToTransferCode("　a7k2 Ｍ９ｑｘ 4twb "), "A7K2M9QX4TWB");
  // Passwords have 4 to 8 characters. The last one has 5, which are 15 bytes in UTF-8, and the
  // mistake reported is its characters, not its length.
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
