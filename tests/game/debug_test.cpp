// Tools for whoever builds the game: they show no secret, and never lead a player into a strange café.

#include <gmock/gmock.h>

#include "game/debug/object_dump.h"
#include "state/common/debug_info.h"
#include "state/player/player_profile.h"
#include "state/reply/server.h"
#include "wire/api/account.h"
#include "wire/structures/user.h"

namespace game {
namespace {

TEST(ObjectDumpTest, ListsRecordsWithWhatTheyHoldButNoSecret) {
  auto reply = std::make_shared<wire::ResponseAccountLogin>();
  reply->_account_data = std::make_shared<wire::Account>();
  reply->_account_data->_id = 7;
  reply->_account_data->_account_token = "x9";
  const std::string dump = ObjectDump::Dump(wire::AnyRecord(reply));
  EXPECT_THAT(dump, testing::HasSubstr("\taccount_data: 1 of Account\n\t\tid: 7\n"));
  EXPECT_THAT(dump, testing::HasSubstr("account_token: ***\n"));
  EXPECT_THAT(dump, testing::Not(testing::HasSubstr("x9")));
}

TEST(ServerChoiceTest, EachServerForTestsHasAnAccountOfItsOwn) {
  PlayerProfile::ClearAll();
  Server::SetUrl(0);
  PlayerProfile::KeepAccount(1, "one");
  Server::SetUrl(3);
  PlayerProfile::Load();
  EXPECT_EQ(PlayerProfile::account_id, "");
  PlayerProfile::KeepAccount(2, "two");

  PlayerProfile::LoadServerIndex();  // ./play without --debug
  PlayerProfile::Load();
  EXPECT_EQ(PlayerProfile::account_id, "1");
  Debug::Global::is_on = true;
  PlayerProfile::LoadServerIndex();
  PlayerProfile::Load();
  EXPECT_EQ(PlayerProfile::account_id, "2");

  Debug::Global::is_on = false;
  Server::SetUrl(0);
  PlayerProfile::ClearAll();
}

}  // namespace
}  // namespace game
