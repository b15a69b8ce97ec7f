/*
 * Reads one small CSV text with quotes, an empty line and three mistakes, and checks both the
 * records and the reported lines.
 */
#include "wire/csv.h"

#include <gmock/gmock.h>

#include <string>
#include <vector>

#include "wire/structures/master_dishes.h"

namespace wire {
namespace {

using testing::ElementsAre;

TEST(Csv, MakesRecordsAndReportsMistakesByLine) {
  std::vector<std::string> mistakes;
  const auto rows = ReadCsv(
      TypeOf<Food>(),
      "id,name,colour,food_type\r\n"
      "1001,\"salt, \"\"fine\"\"\nand white\",blue,1\n"
      "\n"
      "1002,milk\n"
      "many,egg,white,0",
      [&](int line, std::string mistake) { mistakes.push_back(std::to_string(line) + ": " + mistake); });
  ASSERT_EQ(rows.size(), 3u);
  const auto& salt = *static_cast<const Food*>(rows[0].get());
  EXPECT_EQ(salt._id, 1001u);
  EXPECT_EQ(salt._name, "salt, \"fine\"\nand white");
  EXPECT_EQ(salt._food_type, 1);
  EXPECT_THAT(mistakes,
              ElementsAre("1: Food has no colour", "5: 2 cells for 4 columns", "6: id can't be \"many\""));
}

}  // namespace
}  // namespace wire
