// The debug tools must not show secrets.

#include <gmock/gmock.h>

#include <memory>
#include <string>

#include "game/debug/object_dump.h"
#include "wire/api/account.h"
#include "wire/structures/user.h"

namespace game {
namespace {

TEST(ObjectDumpTest, PrintsRecordsWithoutSecrets) {
  auto reply = std::make_shared<wire::ResponseAccountLogin>();
  reply->_account_data = std::make_shared<wire::Account>();
  reply->_account_data->_id = 7;
  reply->_account_data->_account_token = "x9";
  const std::string dump = ObjectDump::Dump(wire::AnyRecord(reply));
  EXPECT_THAT(dump, testing::HasSubstr("\taccount_data: 1 of Account\n\t\tid: 7\n"));
  EXPECT_THAT(dump, testing::HasSubstr("account_token: ***\n"));
  EXPECT_THAT(dump, testing::Not(testing::HasSubstr("x9")));
}

}  // namespace
}  // namespace game
