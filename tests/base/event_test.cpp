#include "base/event.h"

#include <gmock/gmock.h>

namespace base {
namespace {

using testing::ElementsAre;

TEST(Event, ListenersMayComeAndGoDuringACall) {
  Event<int> event;
  std::vector<int> heard;
  int second = 0;
  int first = 0;
  first = event.Add([&](int value) {
    heard.push_back(value);
    event.Remove(first);
    event.Remove(second);
    event.Add([&](int value) { heard.push_back(value * 10); });
  });
  second = event.Add([&](int) { heard.push_back(-1); });

  event(1);
  EXPECT_THAT(heard, ElementsAre(1));
  event(2);
  EXPECT_THAT(heard, ElementsAre(1, 20));
  event.Clear();
  event(3);
  EXPECT_THAT(heard, ElementsAre(1, 20));
}

}  // namespace
}  // namespace base
