/*
 * Checks a queue that does one job at a time: NextQueue drops the job that was being done and
 * starts the one behind it, and a job may carry its own callback for the result.
 */
#include "game/net/queue_manager.h"

#include <gmock/gmock.h>

namespace game {
namespace {

TEST(QueueManager, DoesOneJobAfterTheOther) {
  std::vector<int> done;
  QueueManager<int, int> queue([&](int job) { done.push_back(job); });
  EXPECT_FALSE(queue.NextQueue());
  queue.AddQueue(1);
  queue.AddQueue(2);
  EXPECT_TRUE(queue.NextQueue());
  EXPECT_EQ(queue.Count(), 2);  // the head is being done
  // Drops job 1 and starts job 2. The next call drops job 2, finds nothing behind it and returns
  // false.
  EXPECT_TRUE(queue.NextQueue());
  EXPECT_FALSE(queue.NextQueue());
  EXPECT_FALSE(queue.IsQueueRunning());
  EXPECT_THAT(done, testing::ElementsAre(1, 2));
}

TEST(QueueManager, CallbacksStayWithTheirJobs) {
  QueueManager<int, int> queue;
  int result = 0;
  queue.AddQueue(1);
  queue.AddQueue(2, [&](int value) { result = value; });
  queue.AddQueue(3);
  EXPECT_EQ(queue.GetResultCall(), nullptr);
  // Removes by value, so 2 becomes the head and 3 moves to index 1.
  queue.Remove(1);
  queue.RemoveQueueAt(2);  // past the end
  EXPECT_EQ(queue.GetNextQueue(), 2);
  queue.GetResultCall()(5);
  EXPECT_EQ(result, 5);
  queue.RemoveAll();
  EXPECT_EQ(queue.GetNextQueue(), 0);
  EXPECT_EQ(queue.GetResultCall(), nullptr);
}

}  // namespace
}  // namespace game
