/*
 * Makes the top page for each hour of two weeks and checks its headings: always one greeting,
 * which differs from the day before, and three remarks a day that don't come twice.
 */
#include "server/pages.h"

#include <gmock/gmock.h>

#include <optional>
#include <set>
#include <string>
#include <vector>

#include "tests/server/world.h"

namespace server {
namespace {

// Searches the text without parsing it: "<h1" also matches a tag with attributes.
std::vector<std::string> TextsIn(const std::string& page, const std::string& tag) {
  std::vector<std::string> texts;
  for (size_t at = 0; (at = page.find("<" + tag, at)) != page.npos;) {
    const size_t begin = page.find('>', at) + 1;
    at = page.find("</" + tag, begin);
    texts.push_back(page.substr(begin, at - begin));
  }
  return texts;
}

TEST(News, ChangeEachDayAndRepeatNoRemarkForTwoWeeks) {
  const Pages pages(TestTables(), tests::SourceFolder() + "/content/pages",
                    [](const std::string&, wire::Id<wire::EventPoint>) { return std::nullopt; });
  const base::DateTime midnight = *base::DateTime::Parse("2026-04-01 00:00:00");
  std::set<std::string> remarks;
  std::string yesterday;
  for (int hour = 0; hour < 14 * 24; ++hour) {
    const auto page = pages.Make(
        "top/index", [](const char*) { return ""; }, midnight + base::Duration::WholeSeconds(hour * 3600));
    ASSERT_TRUE(page);
    const auto greeting = TextsIn(*page, "h1");
    ASSERT_EQ(greeting.size(), 1u) << hour;
    // The greeting is counted on all 336 pages, but the contents are compared once a day, on the
    // page of seven o'clock.
    if (hour % 24 != 7) continue;
    EXPECT_NE(greeting[0], yesterday);
    yesterday = greeting[0];
    auto today = TextsIn(*page, "h2");
    today.erase(today.begin());  // the festival
    EXPECT_EQ(today.size(), 3u);
    for (const std::string& remark : today) EXPECT_TRUE(remarks.insert(remark).second) << remark;
  }
}

}  // namespace
}  // namespace server
