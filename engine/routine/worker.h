#pragma once
// Runs long work on worker threads and awaits it in a routine:
//
//   std::optional<Pack> pack = co_await OnWorker([path] { return ReadPack(path); });
//
// The work may only use what it captured by value. If its routine ends early, the work still finishes and its
// result is dropped. Exceptions are rethrown in the awaiting routine.

#include <chrono>
#include <cstdint>
#include <functional>
#include <future>
#include <memory>
#include <type_traits>
#include <utility>

#include "engine/object/clock.h"
#include "engine/routine/routine.h"

namespace engine {

// Runs `work` on a worker thread. There is one per processor except one, and at least four. Any thread.
// Exceptions are only logged: if somebody waits for the result, use OnWorker.
void StartWork(std::function<void()> work);

// Waits until all work is finished, including work started by other work. With a stepped clock, the frame
// loop calls this before each frame, so that results don't depend on the machine's speed.
void FinishWork();

// Tries the game on a slow phone: from now on, routines get the result of each work late, by as many frames
// as `frames` returns. Main thread only.
void DelayResults(std::function<int64_t()> frames);
// By how many frames the result of the next work is late; usually 0.
int64_t NextDelay();

template <typename Result>
struct WaitForWork : WaitFor {
  std::shared_ptr<std::future<Result>> result;
  Result await_resume() const { return result->get(); }
};

template <typename Work>
auto OnWorker(Work work) {
  using Result = std::invoke_result_t<Work&>;
  auto task = std::make_shared<std::packaged_task<Result()>>(std::move(work));
  auto result = std::make_shared<std::future<Result>>(task->get_future());
  StartWork([task] { (*task)(); });
  // Always wait at least one frame, so that the result doesn't depend on how fast the worker is.
  const auto is_done = [result, earliest = TheClock().Frame() + NextDelay()] {
    return TheClock().Frame() >= earliest &&
           result->wait_for(std::chrono::seconds(0)) == std::future_status::ready;
  };
  return WaitForWork<Result>{{{Wait::Kind::Until, 0, is_done}}, result};
}

}  // namespace engine
