/*
 * Checks that work runs on other threads and reports back to the routine that awaits it. StartWork
 * and OnWorker hand over a function, FinishWork waits for it, and a later Step of the RoutineSet
 * lets the routine go on with the result or the thrown error.
 */
#include "engine/routine/worker.h"

#include <gmock/gmock.h>

#include <atomic>
#include <exception>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

#include "base/log.h"
#include "engine/object/clock.h"

namespace engine {
namespace {

TEST(Worker, ResultsAndErrorsArriveInTheRoutine) {
  const auto main_thread = std::this_thread::get_id();
  RoutineSet routines;
  std::vector<std::string> story;
  const auto flow = [&]() -> Routine {
    const auto worker = co_await OnWorker([] { return std::this_thread::get_id(); });
    story.push_back(worker != main_thread ? "worked elsewhere" : "worked here");
    try {
      co_await OnWorker([] { throw std::runtime_error("broken"); });
    } catch (const std::exception& error) {
      story.push_back(error.what());
    }
    EXPECT_EQ(std::this_thread::get_id(), main_thread);
  };
  routines.Start(flow());
  // Each await needs its work finished and then a step; two awaits fit into three frames.
  for (int frame = 0; frame < 3; ++frame) {
    FinishWork();
    TheClock().StepBy(1 / 60.0);
    routines.Step(false);
  }
  EXPECT_THAT(story, testing::ElementsAre("worked elsewhere", "broken"));
  EXPECT_TRUE(routines.IsEmpty());
}

TEST(Worker, AnErrorIsLoggedAndOtherWorkGoesOn) {
  std::vector<std::string> log;
  std::atomic<int> done = 0;
  {
    const base::LogListener listener([&](base::LogLevel, std::string_view line) { log.emplace_back(line); });
    StartWork([] { throw std::runtime_error("broken"); });
    // An int is no std::exception, so the log can't say what it was.
    StartWork([] { throw 7; });
    for (int i = 0; i < 20; ++i) StartWork([&] { ++done; });
    FinishWork();
  }
  EXPECT_EQ(done, 20);
  EXPECT_THAT(log, testing::UnorderedElementsAre("work ended with an error: broken",
                                                 "work ended with an unknown error"));
}

TEST(Worker, OutlivesItsRoutine) {
  auto done = std::make_shared<std::atomic<int>>(0);
  std::promise<void> may_end;
  {
    RoutineSet routines;
    // The future is shared so that both the routine and its work can hold a copy.
    const auto flow = [done, may = may_end.get_future().share()]() -> Routine {
      co_await OnWorker([done, may] {
        // Holds the worker until the routine is gone.
        may.wait();
        return ++*done;
      });
      *done = 100;
    };
    routines.Start(flow());
  }
  may_end.set_value();
  FinishWork();
  // 1 means that the work ran to its end and the routine never went on, which would have set 100.
  EXPECT_EQ(*done, 1);
}

}  // namespace
}  // namespace engine
