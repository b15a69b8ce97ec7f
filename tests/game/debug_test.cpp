// Records as text and as code, without secrets.

#include <gmock/gmock.h>

#include <cstdint>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "game/debug/object_dump.h"
#include "wire/records.h"

namespace game {
namespace {

TEST(ObjectDumpTest, PrintsRecordsWithoutSecrets) {
  auto reply = std::make_shared<wire::ResponseAccountLogin>();
  reply->_account_data = std::make_shared<wire::Account>();
  reply->_account_data->_id = 7;
  reply->_account_data->_account_token = "x9";
  const std::string dump = ObjectDump::Dump(wire::AnyRecord(reply));
  // Nested records are indented by one more tab, and field names appear without their leading
  // underscore.
  EXPECT_THAT(dump, testing::HasSubstr("\taccount_data: 1 of Account\n\t\tid: 7\n"));
  EXPECT_THAT(dump, testing::HasSubstr("account_token: ***\n"));
  // Looks for the token anywhere in the text, not just behind its own name.
  EXPECT_THAT(dump, testing::Not(testing::HasSubstr("x9")));
  // Fields with their default value are left out, so just the two that were set appear.
  EXPECT_EQ(ObjectDump::Code(reply->_account_data), "wire::Account{._id = 7u, ._account_token = \"***\"}");
}

// Code needs a shared pointer, while the checks below are easier to write with plain records.
template <typename Record>
std::string CodeOf(Record record) {
  return ObjectDump::Code(std::make_shared<Record>(std::move(record)));
}
// Uses its argument twice, as a record and as the text of its own source, so the code written must
// match it to the letter. It takes any number of arguments because commas within braces would
// otherwise split the record.
#define EXPECT_OWN_CODE(...) EXPECT_EQ(CodeOf(__VA_ARGS__), #__VA_ARGS__)

TEST(ObjectDumpTest, WritesTheCodeThatMakesTheRecord) {
  EXPECT_OWN_CODE(wire::UserPolicy{._user_id = "\"a\\b\"\n", ._read_user_policy_version = -1});
  EXPECT_OWN_CODE(wire::ItemPuzzle{._up_score_pct = 20.0f, ._up_card_exp_pct = 0.1f});
  EXPECT_OWN_CODE(wire::ItemCafe{._cafe_effectable_time = base::Duration::WholeSeconds(90)});
  EXPECT_OWN_CODE(wire::UserFootprint{._visit_datetime = *base::DateTime::Parse("2026-04-01 12:00:00")});
  EXPECT_OWN_CODE(wire::Npc{._floor_furniture_id = 1u});  // its key is spelt differently
  EXPECT_OWN_CODE(wire::UserAssistableDetail{._daily_assistable_id_list = {1u, 2u}});
  // An empty list that was set must be written out, not left out like a default.
  EXPECT_OWN_CODE(wire::UserAssistableDetail{._daily_assistable_id_list = std::vector<uint64_t>()});
  EXPECT_OWN_CODE(wire::ResponseCafeSync{._user_data = std::make_shared<wire::User>(wire::User{})});
  EXPECT_OWN_CODE(wire::ResponseRewardGetList{._other_list = {std::make_shared<wire::Other>(wire::Other{})}});
}

}  // namespace
}  // namespace game
