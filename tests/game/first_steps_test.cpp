// The first fifteen minutes of a new player, as in game/tours.h.

#include <gmock/gmock.h>

#include <atomic>
#include <string>
#include <string_view>

#include "base/log.h"
#include "engine/app/app.h"
#include "engine/app/rehearsal.h"
#include "engine/draw/atlas.h"
#include "engine/draw/label.h"
#include "engine/net/http.h"
#include "engine/object/world.h"
#include "game/characters/cafe_avatar.h"
#include "game/frame/the_game.h"
#include "game/startup/screens.h"
#include "game/tours.h"
#include "server/server.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/player/player.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/reply/server.h"
#include "state/story/adventures.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorials.h"
#include "tests/folders.h"
#include "tests/scripted_server.h"

namespace game {
namespace {

using testing::HasSubstr;

// Runs the game against a server of its own, with line_ between them to lose or spoil chosen
// requests. Scripts play the part of the player, and a warning in the log fails the test while
// trouble_ is None.
class FirstStepsTest : public testing::Test {
 protected:
  FirstStepsTest() {
    engine::AddPictures(base::ContentFolder() / "share/pictures");
    // The address and the cleared login, cache and player must be in place before the title opens,
    // or it would start with what an earlier test left behind.
    state::Server::SetLocalUrl(line_.Url());
    state::SavedLogin::ClearAll();
    TheGame::CacheClear();
    state::ThePlayer().Reset();
    OpenFirst(ShowTitle{});
  }
  ~FirstStepsTest() override {
    TheWorld().EndAll();
    state::Tutorials::SetStep(nullptr);  // a failed test may leave one, which would block later tests
  }

  // See engine/app/rehearsal.h.
  void Play(std::string_view script) {
    // The value of fault arrives when the script is over, and an empty text means that it ran
    // without a fault.
    const auto fault =
        engine::Rehearsal::Begin(app_, std::string(script), tests::BuildFolder() + "/pictures");
    while (!fault.IsThere()) app_.Step();
    EXPECT_EQ(fault.Value(), "");
  }

  // A problem with a request: the request is lost, its reply is lost after the server has handled it, or the
  // server refuses it.
  std::string troubled_;
  enum class Trouble { None, RequestLost, AnswerLost, Refused };
  std::atomic<Trouble> trouble_ = Trouble::None;

  // Declared before app_, so it is destroyed after it and still hears what the app logs while it
  // ends.
  base::LogListener log_{[this](base::LogLevel level, std::string_view line) {
    if (level > base::LogLevel::Info && trouble_ == Trouble::None) ADD_FAILURE() << line;
  }};
  engine::App app_{{.offscreen = true}};

 private:
  ScriptedServer::Answer Carry(const ScriptedServer::Request& request) {
    const Trouble trouble = request.path.ends_with(troubled_) ? trouble_.load() : Trouble::None;
    if (trouble == Trouble::RequestLost) return {.hang_up = true};
    const std::string url = server_.Url() + request.path.substr(1);
    engine::HttpConnection server;
    // An empty body means a GET. A refusal is provoked by posting a body that the server cannot
    // read, and its reply goes back in the same way as a good one.
    const engine::HttpReply reply =
        request.body.empty() ? server.Get(url)
                             : server.Post(url, trouble == Trouble::Refused ? "nonsense" : request.body);
    // By now the server has handled the request, so a retry reaches it a second time.
    if (trouble == Trouble::AnswerLost) return {.hang_up = true};
    return ScriptedServer::Ok(reply.bytes);
  }

  server::Server server_{{}};
  // Declared last and so destroyed first, while the server_ that Carry forwards to still exists.
  ScriptedServer line_{[this](const auto& request) { return Carry(request); }};
};

TEST_F(FirstStepsTest, LeadIntoTheCafeEvenAfterAReturnToTheTitle) {
  Play(R"(
wait 2
tap 0,0
tap Button_Agree
wait 1
tap Button_Start
perhaps Button_Yes
until Field past Item(Clone) TouchPanel
)");
  state::SavedLogin::Load(engine::HttpConnection().Get(state::Server::Url() + "id").bytes);
  EXPECT_NE(state::SavedLogin::last_revision, "")
      << "without it, the next start would download all tables again";
  // The first script stopped at the name field, so the player returns to the title without a name
  // and goes through the start again.
  TheGame::Reboot();
  Play(tours::kStart);
  const state::User::Status& player = state::ThePlayer().user->status;
  EXPECT_EQ(player.user_name, "ことり");
  EXPECT_EQ(player.coin, 3015);
  EXPECT_EQ(player.cafe_exp, 5);
  EXPECT_FALSE(state::Tutorials::IsRunning());

  // The first puzzle has a tutorial. The player switches to another program, gives up and starts again.
  Play(R"(
tap Button_Close past Button_No
wait 2
tap Button_Food past Button_Close Button_No
wait 1
tap Button_Yes past TouchPanel
until TargetMark(Clone) past TouchPanel
wait 0.5
tap Button_Field2
wait 1.5
until TargetMark(Clone) past TouchPanel
wait 0.5
tap StageSign(Clone)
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
  // No frame runs between these two calls, so the game has to cope with both before its next step.
  app_.SetPaused(true);
  app_.SetPaused(false);
  Play(R"(
tap Button_End
wait 4
tap Button_Field2
wait 1.5
tap StageSign(Clone)
wait 1
tap Button_Start
wait 12
tap Button_Pause
)");
  EXPECT_TRUE(state::ThePlayer().adventures->IsRead(1)) << "a skipped story counts as read";
}

// The player waits before retrying, and must continue at the same point.
TEST_F(FirstStepsTest, NothingHappensTwiceOnABadConnection) {
  const std::string to_puzzle =
      "until TouchPanel past Touch_Stamp Button_No Button_Close Button_Food\n"
      "until YesNoWindow(Clone) past TouchPanel\ntap Button_NoPlain\n";
  // Plays up to a request that gets lost, then agrees to a retry twice. The answer to the first
  // retry is lost too, and the second gets through. After the lost answer the server has already
  // acted once, which is where something could happen twice.
  const auto lose = [this](const char* request, const std::string& way_to_it) {
    SCOPED_TRACE(request);
    // trouble_ is still None while the name changes, so no request is struck under the old name.
    troubled_ = request;
    trouble_ = Trouble::RequestLost;
    Play(way_to_it);
    for (const Trouble next : {Trouble::AnswerLost, Trouble::None}) {
      Play("wait 3\ntap 0,-300");  // beside the question
      Object* question = TheWorld().Find("YesNoWindow(Clone)");
      ASSERT_TRUE(question);
      EXPECT_THAT(question->Find("Label_Message")->Get<engine::Label>()->text(), HasSubstr("再度通信"));
      // Set before Button_Yes is tapped, because that tap sends the retry to be struck.
      trouble_ = next;
      Play("tap Button_Yes\nwait 1");
    }
  };
  lose("user_profile/update", R"(
wait 2
tap 0,0
tap Button_Agree
wait 1
tap Button_Start
tap Button_Yes
tap Field past Item(Clone) TouchPanel
type ことり
tap Button_Enter
tap Button_Yes
)");
  lose("tutorial/next_avatar", R"(
until TargetMark(Clone) past TouchPanel TapSheet(Clone)
tap Button_Parts
wait 1
tap ButtonSave past TapSheet(Clone)
tap Button_Yes
)");
  // Touching the avatar now would open another screen and interrupt the first steps for good.
  Play("until YesNoWindow(Clone) past TouchPanel");
  // Calls OnTap directly, so no window can catch the tap first and the avatar itself has to refuse
  // it.
  TheWorld().FindComponent<CafeAvatar>()->Get<CafeCharacter>()->OnTap();
  Play("wait 1");
  EXPECT_FALSE(TheWorld().Find("ClothesYesNoWindow(Clone)"));
  lose("tutorial/first_gacha", R"(
until YesNoWindow(Clone) past TouchPanel
tap Button_NoPlain
until TargetMark(Clone) past TouchPanel
tap Button_Shop
wait 2
tap Button_Play past TouchPanel
tap Button_Yes
)");
  Play(R"(
tap 0,-100  # the dome
wait 4
tap Button_Close past Button_No GachaReveal(Clone)
wait 1
until TargetMark(Clone) past TouchPanel
tap Button_Cafe
until YesNoWindow(Clone) past TouchPanel
tap Button_NoPlain
tap Button_Next past TouchPanel
wait 1
tap Button_Next past Item(Clone) TouchPanel
wait 1
tap Button_Yes
until Touch_Stamp
)");
  const state::Player& player = state::ThePlayer();
  EXPECT_EQ(player.user->status.user_name, "ことり");
  // 3015 coins is what a start without trouble gives in the test above, so the retries paid and
  // charged nothing twice; likewise one draw has left one card.
  EXPECT_EQ(player.user->status.coin, 3015);
  EXPECT_EQ(player.cafe->cards->Cards().size(), 1u);

  // A refusal leads to the title, and the tutorial starts again.
  troubled_ = "tutorial/achieve";
  trouble_ = Trouble::Refused;
  Play(to_puzzle + "wait 1\ntap Button_Yes\nwait 3");
  trouble_ = Trouble::None;
  Play("tap 0,0\ntap Button_Start");
  // The refusal left the tutorial unfinished, so the same way leads to the puzzle again.
  lose("tutorial/achieve", to_puzzle);
  EXPECT_TRUE(player.tutorial->IsAchieved(state::AchievedTutorial::FoodAndPuzzle));
  EXPECT_FALSE(state::Tutorials::IsRunning());
  Play("tap Button_Cafe\nuntil Cafe");
}

}  // namespace
}  // namespace game
