#pragma once
// Long work beside the main thread, awaited like any other wait of a routine:
//
//   std::optional<Pack> pack = co_await OnWorker([path] { return ReadPack(path); });
//
// The work may use only what it captured by value. When its routine ends before, the work still runs to its
// end and the result is dropped. What it throws arrives where it is awaited.

#include <future>

#include "engine/routine/routine.h"

namespace engine {

// Runs `work` on a worker thread; there are as many as processors but one, and at least four. Any thread.
void StartWork(std::function<void()> work);

// Waits until no work is left, nor what that work has started. Where the clock is stepped the frame loop does
// this before each frame, so that a run never depends on the machine's speed.
void FinishWork();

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
  // Not Until: a quick worker must not make a difference, so a frame always passes.
  const auto is_done = [result] {
    return result->wait_for(std::chrono::seconds(0)) == std::future_status::ready;
  };
  return WaitForWork<Result>{{{Wait::Kind::Until, 0, is_done}}, result};
}

}  // namespace engine
