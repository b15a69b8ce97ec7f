/*
 * Checks which account the player has at each server, and what is kept in the settings between
 * loads. Load() chooses the server, and KeepAccount() and SaveRevision() then store values for it,
 * so the order of these calls decides where something is kept. The profile is shared static state,
 * which is why it is cleared around each test.
 */
#include "state/player/player_profile.h"

#include <gtest/gtest.h>

#include "engine/files/places.h"
#include "engine/files/settings.h"
#include "state/common/debug_info.h"

namespace state {
namespace {

// Clears the profile on both sides, so that no account passes from one test to the next.
class PlayerProfileTest : public testing::Test {
 protected:
  PlayerProfileTest() { PlayerProfile::ClearAll(); }
  ~PlayerProfileTest() override { PlayerProfile::ClearAll(); }

  // Also makes this the server that later calls of KeepAccount() write to.
  static std::string AccountAt(std::string_view server) {
    PlayerProfile::Load(server);
    return PlayerProfile::account_id;
  }
  // Writes a setting, as another game of this player or an older version would.
  static void Write(const std::string& key, const std::string& value) {
    // A second object on the same file. The game's own settings learn of the change only through
    // Reload().
    engine::Settings other(engine::ConfigFolder() / "settings.json");
    other.SetText(key, value);
    other.Flush();
    engine::TheSettings().Reload();
  }
};

TEST_F(PlayerProfileTest, EachServerHasAnAccountAndARevision) {
  EXPECT_EQ(AccountAt("home"), "");
  EXPECT_FALSE(PlayerProfile::IsAtHomeElsewhere());
  PlayerProfile::KeepAccount(1, "one");
  PlayerProfile::last_revision = "1460000000";
  PlayerProfile::SaveRevision();

  EXPECT_EQ(AccountAt("town"), "");
  EXPECT_TRUE(PlayerProfile::IsAtHomeElsewhere());
  EXPECT_EQ(PlayerProfile::last_revision, "");
  PlayerProfile::KeepAccount(2, "two");

  EXPECT_EQ(AccountAt("home"), "1");
  EXPECT_EQ(PlayerProfile::account_token, "one");
  EXPECT_EQ(PlayerProfile::last_revision, "1460000000");
  EXPECT_EQ(AccountAt("town"), "2");
}

// Older versions had one account for all servers.
TEST_F(PlayerProfileTest, AnOldAccountGoesToTheServerThatKnowsIt) {
  Write("AccountID", "7");
  Write("AccountToken", "old");
  EXPECT_EQ(AccountAt("town"), "7");
  // Keeping another account here must not use up the old one, which the next server may know.
  PlayerProfile::KeepAccount(2, "two");  // it is unknown there
  EXPECT_EQ(AccountAt("home"), "7");
  EXPECT_EQ(PlayerProfile::account_token, "old");
  // Now the old account has its server, so it is no longer offered to the village.
  PlayerProfile::KeepAccount(7, "old");
  EXPECT_EQ(AccountAt("village"), "");
  EXPECT_EQ(AccountAt("home"), "7");
  EXPECT_EQ(AccountAt("town"), "2");
}

TEST_F(PlayerProfileTest, OfTwoGamesAtOnceTheFasterOneSaysWhoPlays) {
  EXPECT_EQ(AccountAt(""), "");
  Write("AccountID", "3");
  Write("AccountToken", "three");
  // The other game has stored account 3 since the profile was loaded. It wins, and account 4 is
  // given up.
  PlayerProfile::KeepAccount(4, "four");
  EXPECT_EQ(PlayerProfile::account_id, "3");
  EXPECT_EQ(PlayerProfile::account_token, "three");
}

TEST_F(PlayerProfileTest, WithoutDebuggingNobodyEndsUpAtAServerForTests) {
  PlayerProfile::server_index = 3;
  PlayerProfile::SaveServerIndex();
  PlayerProfile::LoadServerIndex();
  // The saved 3 is ignored but not overwritten, since it comes back below when debugging is on.
  EXPECT_EQ(PlayerProfile::server_index, 0);
  Debug::Global::is_on = true;
  PlayerProfile::LoadServerIndex();
  // Puts the index back to 0 while reading it; the debug switch is global too and is reset next.
  EXPECT_EQ(std::exchange(PlayerProfile::server_index, 0), 3);
  Debug::Global::is_on = false;
}

TEST_F(PlayerProfileTest, TellsWhetherTheNextStartWillFindTheCafe) {
  const std::filesystem::path folder = engine::ConfigFolder();
  AccountAt("home");
  PlayerProfile::KeepAccount(1, "one");
  EXPECT_TRUE(PlayerProfile::is_kept);
  std::filesystem::remove_all(folder);
  // The folder's path now leads to a device, so creating a file below it fails.
  std::filesystem::create_symlink("/dev/null", folder);  // nothing can be written there
  AccountAt("town");
  PlayerProfile::KeepAccount(2, "two");
  EXPECT_FALSE(PlayerProfile::is_kept);
  // Removes the link itself, not what it points to.
  std::filesystem::remove(folder);
}

}  // namespace
}  // namespace state
