/*
 * Checks the registry of record types: how many there are for each role, and how they are found by
 * id, table name, path and key. Lookups of replies and tables give null for what they don't know,
 * while GetType throws.
 */
#include "wire/type.h"

#include <gmock/gmock.h>

#include <cstdint>
#include <map>
#include <stdexcept>

#include "wire/api/customer.h"
#include "wire/api/gacha.h"
#include "wire/api/user.h"
#include "wire/structures/user_progress.h"

namespace wire {
namespace {

TEST(Type, AllRecordsAreKnown) {
  std::map<Role, size_t> types;
  size_t structure_fields = 0;
  for (const Type& type : AllTypes()) {
    // A role that is new to the map starts at 0. The limits below are minimums, so more types can
    // be added without changing them.
    types[type.Role()]++;
    if (type.Role() == Role::Structure || type.Role() == Role::Table)
      structure_fields += type.Fields().size();
  }
  EXPECT_GE(types[Role::Request], 129);
  EXPECT_GE(types[Role::Reply], 116);
  EXPECT_GE(types[Role::UnmappedReply], 21);
  EXPECT_GE(types[Role::Page], 11);
  EXPECT_GE(types[Role::Structure] + types[Role::Table], 221);
  EXPECT_GE(types[Role::Table], 124);
  EXPECT_GE(structure_fields, 1035);
}

TEST(Type, IsFoundByIdTableAndPath) {
  EXPECT_EQ(ReplyType(1501), &TypeOf<ResponseGachaDraw>());
  EXPECT_EQ(ReplyType(1902), &TypeOf<ResponseCustomerGetReceivedHelpList>());
  EXPECT_EQ(ReplyType(301), &TypeOf<ResponseUserGetAssist>());
  for (uint32_t id : {0, 3, 1007, 1704, 1909, 1917, 90001, 1000001}) EXPECT_EQ(ReplyType(id), nullptr) << id;

  // The name is matched as spelled here, so correcting it in one place would break the lookup.
  EXPECT_NE(TableType("TipBackgroudAsset"), nullptr);
  EXPECT_EQ(TableType("User"), nullptr);
  // Two requests share an id, but no two share a path.
  EXPECT_EQ(RequestType("api/user/get_help_count"), &TypeOf<RequestUserGetHelpCount>());
  EXPECT_EQ(RequestType("api/user/get_assist")->ApiId(), 301);
}

// A record whose header is missing in wire/records.h causes this error on its first use.
TEST(Type, IsReportedIfMissing) {
  // ThrowsMessage needs something to call, hence the lambda around GetType.
  EXPECT_THAT([] { GetType("RequestNobodyKnows"); },
              testing::ThrowsMessage<std::logic_error>(testing::HasSubstr("RequestNobodyKnows")));
}

TEST(Type, UsesTheServersKeys) {
  // The key contains a full-width ｙ (U+FF59). Find compares keys exactly, so the plain spelling
  // must not match.
  EXPECT_NE(TypeOf<UserCampaignAnniversary>().Find("campaign_anniversarｙ_id"), nullptr);
  EXPECT_EQ(TypeOf<UserCampaignAnniversary>().Find("campaign_anniversary_id"), nullptr);
}

}  // namespace
}  // namespace wire
