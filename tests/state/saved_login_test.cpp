#include "state/player/saved_login.h"

#include <fmt/format.h>
#include <gmock/gmock.h>

#include <cstdint>
#include <filesystem>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/files/places.h"
#include "engine/files/settings.h"
#include "state/common/debug.h"
#include "state/reply/server.h"

namespace state {
namespace {

class SavedLoginTest : public testing::Test {
 protected:
  SavedLoginTest() { SavedLogin::ClearAll(); }
  ~SavedLoginTest() override {
    SavedLogin::ClearAll();
    Server::SetLocalUrl("");
  }

  static std::string AccountAt(std::string_view server, int number = 0) {
    SavedLogin::Load(server, number);
    return SavedLogin::account_id;
  }
  // Writes a setting, as another game of this player or an older version would.
  static void Write(const std::string& key, const std::string& value) {
    engine::Settings other(engine::ConfigFolder() / "settings.json");
    other.SetText(key, value);
    other.Flush();
    engine::TheSettings().Reload();
  }
};

TEST_F(SavedLoginTest, EachServerHasAnAccountAndARevision) {
  EXPECT_EQ(AccountAt("home"), "");
  EXPECT_FALSE(SavedLogin::IsAtHomeElsewhere());
  SavedLogin::KeepAccount(1, "one");
  SavedLogin::last_revision = "1460000000";
  SavedLogin::SaveRevision();

  EXPECT_EQ(AccountAt("town"), "");
  EXPECT_TRUE(SavedLogin::IsAtHomeElsewhere());
  EXPECT_EQ(SavedLogin::last_revision, "");
  SavedLogin::KeepAccount(2, "two");

  EXPECT_EQ(AccountAt("home"), "1");
  EXPECT_EQ(SavedLogin::account_token, "one");
  EXPECT_EQ(SavedLogin::last_revision, "1460000000");
  EXPECT_EQ(AccountAt("town"), "2");
}

// Older versions had one account for all servers.
TEST_F(SavedLoginTest, AnOldAccountIsForTheServerThatKnowsIt) {
  Write("AccountID", "7");
  Write("AccountToken", "old");
  EXPECT_EQ(AccountAt("town"), "7");
  EXPECT_EQ(AccountAt("town", 1), "");
  SavedLogin::KeepAccount(7, "new");  // a stranger with the same id
  EXPECT_EQ(AccountAt("home"), "7");
  SavedLogin::KeepAccount(7, "old");
  EXPECT_EQ(AccountAt("village"), "");
  EXPECT_EQ(AccountAt("home"), "7");
  SavedLogin::KeepAccount(8, "eight");  // the old one was given away
  EXPECT_EQ(AccountAt("home"), "8");
  EXPECT_EQ(AccountAt("home", 1), "7");
  EXPECT_EQ(SavedLogin::account_token, "old");
  EXPECT_EQ(AccountAt("home", 2), "");
  EXPECT_EQ(AccountAt("town"), "7");
  EXPECT_EQ(SavedLogin::account_token, "new");
}

// Copies of a server's database give the same ids to other accounts.
TEST_F(SavedLoginTest, NoAccountIsForgotten) {
  AccountAt("home");
  Write("AccountID@" + SavedLogin::server, "1");
  Write("AccountToken@" + SavedLogin::server, "one");
  Write("AccountID@" + SavedLogin::server + "-1", "1");
  Write("AccountToken@" + SavedLogin::server + "-1", "replaced by an older version");
  for (const auto& [number, token] : {std::pair(0, "two"), {0, "three"}, {4, "of a copy"}}) {
    AccountAt("home", number);
    SavedLogin::KeepAccount(1, token);
  }
  std::vector<std::string> tokens;
  for (int number = 0; !AccountAt("home", number).empty(); ++number)
    tokens.push_back(SavedLogin::account_token);
  EXPECT_THAT(tokens,
              testing::ElementsAre("three", "two", "one", "replaced by an older version", "of a copy"));
}

// It would get the key to the player's café if it repeated the id of their server.
TEST_F(SavedLoginTest, AStrangersServerHasOnlyTheAccountThatItHasGiven) {
  const auto keep = [](const char* host, int number, uint64_t id, const char* token) {
    Server::SetLocalUrl(fmt::format("http://{}.example/", host));
    SavedLogin::Load("home", number);
    SavedLogin::KeepAccount(id, token);
  };
  keep("home", 0, 1, "one");
  keep("stranger", 1, 1, "given by the stranger");
  keep("home", 0, 2, "two");  // the first one is replaced
  Server::SetLocalUrl("http://stranger.example/");
  std::vector<std::string> known;
  for (int number = 0; !AccountAt("home", number).empty(); ++number) {
    if (SavedLogin::WasUsedHere()) known.push_back(SavedLogin::account_token);
  }
  EXPECT_THAT(known, testing::ElementsAre("given by the stranger"));
}

TEST_F(SavedLoginTest, TwoGamesAtOnceShareOneAccount) {
  EXPECT_EQ(AccountAt("home"), "");
  Write("AccountID@" + SavedLogin::server, "3");
  Write("AccountToken@" + SavedLogin::server, "three");
  SavedLogin::KeepAccount(4, "four");
  EXPECT_EQ(SavedLogin::account_id, "3");
  EXPECT_EQ(SavedLogin::account_token, "three");
}

TEST_F(SavedLoginTest, OnlyThisMachineIsThisMachine) {
  for (const char* here : {"http://127.0.0.1:4711/", "http://LocalHost/", "http://[::1]:4711/"}) {
    Server::SetLocalUrl(here);
    EXPECT_TRUE(Server::IsOnThisMachine()) << here;
  }
  for (const char* town : {"http://town.example:4711/", "http://localhost:4711@town.example/", "town.example",
                           "http:/town.example//localhost/", "http://127.town.example/"}) {
    Server::SetLocalUrl(town);
    EXPECT_FALSE(Server::IsOnThisMachine()) << town;
  }
}

TEST_F(SavedLoginTest, TestServersAreOnlyForDebugging) {
  SavedLogin::server_index = 3;
  SavedLogin::SaveServerIndex();
  SavedLogin::LoadServerIndex();
  EXPECT_EQ(SavedLogin::server_index, 0);
  Debug::is_on = true;
  SavedLogin::LoadServerIndex();
  EXPECT_EQ(std::exchange(SavedLogin::server_index, 0), 3);
  Debug::is_on = false;
}

TEST_F(SavedLoginTest, AnAccountThatCantBeSavedIsReportedAndReplacesNone) {
  const std::filesystem::path folder = engine::ConfigFolder();
  AccountAt("home");
  SavedLogin::KeepAccount(1, "one");
  EXPECT_TRUE(SavedLogin::IsKept());
  std::filesystem::remove_all(folder);
  std::filesystem::create_symlink("/dev/null", folder);  // nothing can be written there
  for (const char* login : {"the first", "after a return to the title"}) {
    AccountAt("town");
    SavedLogin::KeepAccount(2, "two");
    EXPECT_FALSE(SavedLogin::IsKept()) << login;
  }
  std::filesystem::remove(folder);

  engine::Settings other(folder / "settings.json");  // another game has saved one meanwhile
  for (const char* key : {"AccountID@", "AccountToken@"}) other.SetText(key + SavedLogin::server, "3");
  other.Flush();
  EXPECT_EQ(AccountAt("town"), "3");
  EXPECT_TRUE(SavedLogin::IsKept());
}

}  // namespace
}  // namespace state
