/*
 * Checks that an Event copes with listeners that leave or join while it is being called.
 */
#include "base/event.h"

#include <gmock/gmock.h>

#include <memory>
#include <vector>

namespace base {
namespace {

using testing::ElementsAre;

TEST(Event, ListenersMayComeAndGoDuringACall) {
  Event<int> event;
  std::vector<int> heard;
  std::shared_ptr<void> first, second;
  first = event.Hear([&](int value) {
    heard.push_back(value);
    first.reset();
    second.reset();
    event.Add([&](int value) { heard.push_back(value * 10); });
  });
  second = event.Hear([&](int) { heard.push_back(-1); });

  // The second listener is gone before its turn, and the one just added waits for the next call,
  // which gives 2 * 10.
  event(1);
  EXPECT_THAT(heard, ElementsAre(1));
  event(2);
  EXPECT_THAT(heard, ElementsAre(1, 20));
  event.Clear();
  EXPECT_TRUE(event.empty());
  event(3);
  EXPECT_THAT(heard, ElementsAre(1, 20));
}

}  // namespace
}  // namespace base
