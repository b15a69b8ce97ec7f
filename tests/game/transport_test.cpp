// Requests to a server with errors, and a player who answers questions.

#include <fmt/format.h>
#include <gmock/gmock.h>

#include <chrono>
#include <cstdint>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

#include "base/text.h"
#include "engine/net/http.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "game/net/server_line.h"
#include "server/early.h"
#include "server/server.h"
#include "state/reply/server.h"
#include "state/tables/master.h"
#include "tests/scripted_server.h"
#include "wire/api/account.h"
#include "wire/api/cafe.h"
#include "wire/api/cooking.h"
#include "wire/api/customer.h"
#include "wire/form.h"
#include "wire/json.h"
#include "wire/result_codes.h"
#include "wire/structures/master_texts.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::StartsWith;

// Sends requests through TheServerLine to a scripted server and records in story, in order, what
// the game does about the replies: what it applies, asks, tells and calls back, and when it
// returns to the title. The constructor replaces the line's surroundings with functions that write
// into story and answer in the player's place. Frames moves the work on without an app, so a test
// sends, runs frames and then compares story, and asked for what reached the server. One test uses
// the game's own server, and another checks the table of servers.
class TransportTest : public testing::Test {
 protected:
  TransportTest() {
    state::master::Set<wire::LocalizeDialogResponseMessage>({});  // use the built-in messages
    state::Server::SetLocalUrl(server.Url());
    ServerLine& net = TheServerLine();
    net.surroundings = {
        .apply_reply = [this](const state::Reply&) { story.push_back("applied"); },
        .show_request_cup = [this](bool on) { connecting = on; },
        .ask = [this](std::string question) -> Outcome {
          // The first line is enough to tell the questions apart.
          story.push_back(question.substr(0, question.find("\n")));
          // Without a prepared answer the question stays open until the test calls think.
          if (answers.empty()) co_return co_await Called<bool>([&](auto answer) { think = answer; });
          const bool yes = answers.front();
          answers.erase(answers.begin());
          co_return yes;
        },
        .tell = [this](std::string message) -> Outcome {
          story.push_back(message);
          // A message appears while its request is still under way, so the cup has to be showing.
          EXPECT_TRUE(connecting);
          if (close_messages) co_return true;
          // With close_messages off, the message stays open until the test calls close.
          co_return co_await Called<bool>([&](auto closed) { close = closed; });
        },
        .reboot = [this] { story.push_back("title"); },
    };
  }
  // The surroundings refer to this object, so the routines that could call them end before it
  // does.
  ~TransportTest() override { TheWorld().EndAll(); }

  // The server's reply; by default a success.
  static std::string Reply(int code, const std::string& session = "s", const std::string& token = "t") {
    const auto base = std::make_shared<wire::ResponseBaseBase>(wire::ResponseBaseBase{code});
    const auto tokens =
        std::make_shared<wire::ResponseBaseSession>(wire::ResponseBaseSession{session, token});
    return wire::WriteReply({base, tokens});
  }

  // Plays frames of 1/60 second; the default of 30 makes half a second of game time. Pending work
  // is finished first, so that the routines of the same frame can go on with its result.
  void Frames(int count = 30) {
    for (int i = 0; i < count; ++i) {
      engine::FinishWork();
      engine::TheClock().StepBy(1 / 60.0);
      TheWorld().RunRoutines();
      TheWorld().RunEndOfFrame();
    }
  }

  // Sends a request and records its end.
  template <typename Request>
  void Send(Request request, const std::string& name) {
    TheServerLine().StartTransmission(request, [this, name](const state::Reply& reply) {
      story.push_back(name + fmt::format(" {}", reply.ResultCode()));
    });
  }

  std::vector<std::string> story;
  std::vector<std::string> asked;  // forms that reached the server
  std::vector<bool> answers;
  // Looked up at each request, so a test can exchange it while the server runs.
  std::function<ScriptedServer::Answer(const ScriptedServer::Request&)> script =
      [](const ScriptedServer::Request&) { return ScriptedServer::Ok(Reply(0)); };
  bool connecting = false;
  bool close_messages = true;
  std::function<void(bool)> close, think;  // called when the player has read a message, or has decided
  // Declared last, so the server is gone before the script and the list that it uses. A request is
  // noted before it is answered, so one with a broken reply counts too.
  ScriptedServer server{[this](const ScriptedServer::Request& request) {
    asked.push_back(request.path + " " + request.body);
    return script(request);
  }};
};

TEST_F(TransportTest, RequestsGoOneByOneInTheirOrder) {
  TheServerLine().StartTransmission(wire::RequestCafeGet{}, [this](const state::Reply&) {
    story.push_back("first");
    // Sent from inside the callback while the second request already waits, so it has to go third.
    Send(wire::RequestCafeSync{}, "from the first");
    EXPECT_EQ(asked.size(), 1);
  });
  Send(wire::RequestCookingSet{4, 5}, "second");
  EXPECT_TRUE(connecting);
  Frames();
  EXPECT_FALSE(connecting);
  EXPECT_THAT(story, ElementsAre("applied", "first", "applied", "second 0", "applied", "from the first 0"));
  ASSERT_EQ(asked.size(), 3);
  // The first request has no session yet. The second carries the s and t that came with the first
  // reply.
  EXPECT_THAT(asked[0],
              StartsWith("/api/cafe/get api_id=1001&user_id=0&session_token=&api_token=&platform=2&"));
  EXPECT_THAT(asked[1], StartsWith("/api/cooking/set user_cafe_furniture_id=4&dish_id=5&api_id=1301"));
  EXPECT_THAT(asked[1], HasSubstr("session_token=s&api_token=t&"));
}

TEST_F(TransportTest, EachResultCodeIsHandledInItsWay) {
  using wire::ErrorProcess;
  state::master::Set<wire::LocalizeDialogResponseMessage>({});  // an earlier test may have loaded all tables
  int code = 0;
  // The code is read by reference at each request, so the loop below only has to change it.
  script = [&](const auto&) { return ScriptedServer::Ok(Reply(code)); };
  const auto play = [&] {
    story.clear();
    Send(wire::RequestAccountLogin{}, "came");  // nothing else is sent after returning to the title
    Frames(5);
    return story;
  };
  for (const auto& entry : wire::AllResponseCodes()) {
    // Sets the code for the script as well. Zero is a success and has nothing to handle.
    if ((code = static_cast<int>(entry.code)) == 0) continue;
    const std::string message = base::Replace(std::string(entry.message), "#n", "\n");
    const std::string came = fmt::format("came {}", code);
    // These two reach the callback without a message, whatever their process says.
    if (entry.name == "BaseUserNotFound" || entry.name == "BaseMovedAccount") {
      EXPECT_THAT(play(), ElementsAre(came));  // a login creates a new player
      continue;
    }
    // A process that continues ends in the callback, and one that boots ends at the title without
    // it. DlgBoot alone adds the code, padded to five digits: 7 would become 00007.
    switch (entry.process) {
      case ErrorProcess::DlgContinue:
        EXPECT_THAT(play(), ElementsAre(message, came));
        break;
      case ErrorProcess::DlgBoot:
        EXPECT_THAT(play(), ElementsAre(fmt::format("{}\n[エラーコード：{:05}]", message, code), "title"));
        break;
      case ErrorProcess::DlgBootNoCode:
        EXPECT_THAT(play(), ElementsAre(message, "title"));
        break;
      case ErrorProcess::NoDlgContinue:
        EXPECT_THAT(play(), ElementsAre(came));
        break;
      case ErrorProcess::NoDlgBoot:
        EXPECT_THAT(play(), ElementsAre("title"));
        break;
    }
    EXPECT_FALSE(connecting) << code;
  }
  code = 77777;  // unknown
  EXPECT_THAT(play(), ElementsAre(StartsWith("システムエラー"), "title"));

  // A text from the table replaces the built-in one of the same name, and its #n becomes a line
  // break. Code 7 is shown without its number.
  state::master::Set<wire::LocalizeDialogResponseMessage>({{1, "BaseInMaintenance", "お休み中#nです"}});
  code = 7;
  EXPECT_THAT(play(), ElementsAre("お休み中\nです", "title"));
  // Back to the built-in messages.
  state::master::Set<wire::LocalizeDialogResponseMessage>({});
}

TEST_F(TransportTest, NothingIsLostWhileTheServerIsAway) {
  const std::vector<ScriptedServer::Answer> bad = {
      {"HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\n[{\"class_code\":1", true},  // breaks off in the middle
      ScriptedServer::Ok("<html>Not today</html>"),
      ScriptedServer::Ok("[]"),
      ScriptedServer::Ok("", "500 Oh"),
      {.silent = true},
  };
  // The last bad answer is silence, which ends only when the line's patience does. One second
  // keeps the test short.
  TheServerLine().surroundings.patience = std::chrono::seconds(1);
  size_t next = 0;
  script = [&](const auto&) { return next < bad.size() ? bad[next++] : ScriptedServer::Ok(Reply(0)); };
  // One Yes for each of the five bad answers. The sixth attempt succeeds.
  answers = {true, true, true, true, true};
  Send(wire::RequestCafeGet{}, "first");
  Send(wire::RequestCafeSync{}, "second");
  Frames();
  const std::string question = "通信に失敗しました。";
  // The second request waits through the five questions and never overtakes the first.
  EXPECT_THAT(story, ElementsAre(question, question, question, question, question, "applied", "first 0",
                                 "applied", "second 0"));
}

TEST_F(TransportTest, TheGameContinuesWhenTheServerIsBack) {
  auto other = std::make_unique<ScriptedServer>(script);
  // Kept so that the server can come back at the same address.
  const int port = other->Port();
  state::Server::SetLocalUrl(other->Url());
  Send(wire::RequestCafeGet{}, "before");
  Frames();
  // The server goes away between two requests, so the next one finds nobody.
  other.reset();
  Send(wire::RequestCafeGet{}, "meanwhile");
  Frames();
  EXPECT_THAT(story, ElementsAre("applied", "before 0", "通信に失敗しました。"));
  other = std::make_unique<ScriptedServer>(script, port);
  // No answer was prepared, so the question has stayed open until now, when the server is back.
  think(true);
  Frames();
  EXPECT_THAT(story, ElementsAre("applied", "before 0", "通信に失敗しました。", "applied", "meanwhile 0"));
}

TEST_F(TransportTest, TheSessionSurvivesAnUnreadableReply) {
  Send(wire::RequestCafeGet{}, "");
  Frames();
  // The first reply can't be read and leads to a retry. The second brings another session and the
  // token t2, and the third has no session record.
  std::vector<std::string> replies = {"garbage", Reply(0, "other", "t2"),
                                      wire::WriteReply({std::make_shared<wire::ResponseBaseBase>()})};
  script = [&](const auto&) {
    const std::string reply = replies.front();
    // The last reply stays for any further request.
    if (replies.size() > 1) replies.erase(replies.begin());
    return ScriptedServer::Ok(reply);
  };
  answers = {true};
  for (int i = 0; i < 3; ++i) Send(wire::RequestCafeGet{}, "");
  Frames();
  // One request from the start, three sent here and one retry.
  ASSERT_EQ(asked.size(), 5);
  EXPECT_THAT(asked[2], HasSubstr("session_token=s&api_token=t&"));   // the retry is the same request
  EXPECT_THAT(asked[3], HasSubstr("session_token=s&api_token=t2&"));  // the first session is kept
  EXPECT_THAT(asked[4],
              HasSubstr("session_token=s&api_token=&"));  // no token without a session record
}

TEST_F(TransportTest, GivingUpAsksTwiceAndGoesBackOnce) {
  script = [](const auto&) { return ScriptedServer::Answer{"", true}; };
  // No to the retry, No to leaving, so the first question returns. Then No again, and Yes to
  // leaving.
  answers = {false, false, false, true};
  Send(wire::RequestCafeGet{}, "first");
  Send(wire::RequestCafeGet{}, "second");
  Frames();
  const std::string question = "通信に失敗しました。", sure = "タイトル画面に戻ります。";
  Send(wire::RequestCafeSync{}, "from the scene that is left");
  Frames();
  // The title comes once, although two requests were waiting. Neither they nor the one sent
  // afterwards is called back, and the server has seen a single attempt.
  EXPECT_THAT(story, ElementsAre(question, sure, question, sure, "title"));
  EXPECT_EQ(asked.size(), 1);
  EXPECT_FALSE(connecting);
}

// A delivery that comes too late reloads the lists from its own callback.
TEST_F(TransportTest, ARequestMadeDuringAnErrorIsSentOnce) {
  script = [](const ScriptedServer::Request& request) {
    return ScriptedServer::Ok(Reply(request.path.ends_with("delivery_takeout") ? 1902 : 0));
  };
  // Keeps the message about the late delivery open, so that another request can be made during it.
  close_messages = false;
  TheServerLine().StartTransmission(wire::RequestCustomerDeliveryTakeout{7},
                                    [this](const state::Reply& reply) {
                                      story.push_back(fmt::format("late {}", reply.ResultCode()));
                                      Send(wire::RequestCustomerGetList{}, "lists");
                                    });
  Send(wire::RequestCafeSync{}, "sync");
  Frames();
  EXPECT_EQ(asked.size(), 1);  // the player is still reading
  Send(wire::RequestCafeGet{}, "while reading");
  Frames();
  EXPECT_EQ(asked.size(), 1);
  close(true);
  Frames();
  // The lists come last, as their request is made in the callback, when the other two already
  // wait. A reply with an error isn't applied, so nothing stands before "late 1902".
  EXPECT_THAT(story, ElementsAre("すでにクリアされています。", "late 1902", "applied", "sync 0", "applied",
                                 "while reading 0", "applied", "lists 0"));
  EXPECT_EQ(asked.size(), 4);
}

TEST_F(TransportTest, RepliesToTheOldPlayerAreDropped) {
  script = [](const auto&) { return ScriptedServer::Ok(Reply(0, "old")); };
  Send(wire::RequestCafeGet{}, "old");
  // The first request is already on its way. Its reply must neither be applied nor called back,
  // nor set the session.
  TheServerLine().Reset();
  script = [](const auto&) { return ScriptedServer::Ok(Reply(0, "new")); };
  Send(wire::RequestAccountLogin{}, "login");
  Frames();
  EXPECT_THAT(story, ElementsAre("applied", "login 0"));
  EXPECT_EQ(TheServerLine().SessionToken(), "new");

  // Also from inside a callback.
  story.clear();
  TheServerLine().StartTransmission(wire::RequestCafeGet{}, [this](const state::Reply&) {
    // Going to the title drops the waiting "never", but the login sent right after it belongs to
    // the new player and is carried out.
    TheServerLine().GoTitle();
    Send(wire::RequestAccountLogin{}, "login");
  });
  Send(wire::RequestCafeSync{}, "never");
  Frames();
  EXPECT_THAT(story, ElementsAre("applied", "title", "applied", "login 0"));
}

TEST_F(TransportTest, LogsInAtTheGamesOwnServer) {
  server::Server real({.adjust = server::StartEarly});
  state::Server::SetLocalUrl(real.Url());
  wire::Id<wire::User> user;
  TheServerLine().StartTransmission(wire::RequestAccountLogin{}, [&](const state::Reply& reply) {
    const auto login = reply.Find<wire::ResponseAccountLogin>();
    // A reply without a login or without user data leaves the id as it was, and the check below
    // reports it.
    if (login && login->_user_data) user = login->_user_data->_id;
  });
  Send(wire::RequestCafeLoad{}, "café");
  Frames();
  EXPECT_NE(user, 0);
  // The login's own callback records nothing, so its reply appears only as the first "applied".
  EXPECT_THAT(story, ElementsAre("applied", "applied", "café 0"));
}

TEST(ServerTable, FindsItsEntries) {
  EXPECT_EQ(state::Server::IndexByName("AWS-Develop001"), 7);
  EXPECT_EQ(state::Server::IndexByName("x"), INT32_MIN);
  state::Server::SetLocalUrl("http://localhost:1/");
  // The numbers below and above the table must lead to entry 0, the local server, just as 0 itself
  // does.
  for (const int32_t index : {0, -1, 13, INT32_MAX}) {
    state::Server::Choose(index);
    EXPECT_EQ(state::Server::Index(), 0);
    EXPECT_EQ(state::Server::Url(), "http://localhost:1/");
  }
}

TEST_F(TransportTest, AReplyThatCantBeAppliedLeadsToTheTitle) {
  TheServerLine().surroundings.apply_reply = [](const state::Reply&) {
    throw std::out_of_range("a record that the code didn't expect");
  };
  Send(wire::RequestCafeSync{}, "first");
  Frames();
  // The player gets a message with the code 00001 and then the title. The request's callback isn't
  // called.
  EXPECT_THAT(story, ElementsAre(HasSubstr("00001"), "title"));

  // Without this function the reply goes straight to its callback, so the next fault comes from
  // there.
  TheServerLine().surroundings.apply_reply = nullptr;
  story.clear();
  TheServerLine().StartTransmission(wire::RequestAccountLogin{}, [](const state::Reply&) {
    TheServerLine().GoTitle();
    throw std::out_of_range("by then the player has left");
  });
  Frames();
  // The callback has already left for the title, so its exception brings neither a message nor a
  // second return.
  EXPECT_THAT(story, ElementsAre("title"));
  EXPECT_FALSE(connecting);

  Send(wire::RequestAccountLogin{}, "login");
  Frames();
  // After both faults the line still sends and calls back.
  EXPECT_EQ(story.back(), "login 0");
}

}  // namespace
}  // namespace game
