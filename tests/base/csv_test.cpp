/*
 * Checks how ReadCsv splits quoted and unfinished text into rows and cells.
 */
#include "base/csv.h"

#include <gmock/gmock.h>

namespace base {
namespace {

using testing::ElementsAre;

TEST(Csv, ReadsCellsAndKeepsLines) {
  const auto rows = ReadCsv("\xEF\xBB\xBFid,name\r\n1,\"two\nlines, \"\"both\"\" hers\"\n\n2,\n3,\"open");
  ASSERT_EQ(rows.size(), 4u);
  EXPECT_THAT(rows[0].cells, ElementsAre("id", "name"));
  EXPECT_THAT(rows[1].cells, ElementsAre("1", "two\nlines, \"both\" hers"));
  EXPECT_THAT(rows[2].cells, ElementsAre("2", ""));
  EXPECT_EQ(rows[2].line, 5);
  EXPECT_THAT(rows[3].cells, ElementsAre("3", "open"));
}

}  // namespace
}  // namespace base
