/*
 * Runs queued functions on a fixed pool of threads. StartWork appends to a queue under the mutex
 * and wakes one thread, which takes the oldest entry and runs it unlocked. FinishWork blocks until
 * the count of queued and running work is zero, so work must not call it itself.
 */
#include "engine/routine/worker.h"

#include <SDL_thread.h>

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <exception>
#include <mutex>
#include <thread>
#include <vector>

#include "base/log.h"

namespace engine {
namespace {

// An exception that left a thread's function would terminate the program, so none gets past here.
void Do(const std::function<void()>& work) {
  try {
    work();
  } catch (const std::exception& error) {
    base::LogError("work ended with an error: {}", error.what());
  } catch (...) {
    base::LogError("work ended with an unknown error");
  }
}

class Workers {
 public:
  Workers() {
    // At least four, because some only wait for the network.
    for (unsigned i = std::max(5u, std::thread::hardware_concurrency()); i > 1; --i) {
      threads_.emplace_back([this](std::stop_token stop) { Run(stop); });
    }
  }

  void Start(std::function<void()> work) {
    {
      const std::lock_guard lock(mutex_);
      waiting_.push_back(std::move(work));
      ++unfinished_;
    }
    came_.notify_one();
  }

  void Finish() {
    std::unique_lock lock(mutex_);
    finished_.wait(lock, [this] { return unfinished_ == 0; });
  }

 private:
  void Run(std::stop_token stop) {
    std::unique_lock lock(mutex_);
    // The wait also returns true on a stop request if work is queued, hence the second test. Work
    // still queued then is not run.
    while (came_.wait(lock, stop, [this] { return !waiting_.empty(); }) && !stop.stop_requested()) {
      std::function<void()> work = std::move(waiting_.front());
      waiting_.pop_front();
      lock.unlock();
      Do(work);
      // Destroys the captures while unlocked and before the work counts as finished, so their
      // destructors may start work too.
      work = nullptr;
      lock.lock();
      if (--unfinished_ == 0) finished_.notify_all();
    }
    SDL_TLSCleanup();  // SDL can't detect that this thread ends
  }

  std::mutex mutex_;
  std::condition_variable_any came_, finished_;
  std::deque<std::function<void()>> waiting_;
  size_t unfinished_ = 0;
  std::vector<std::jthread> threads_;  // declared last, so that the threads end before the members they use
};

Workers& TheWorkers() {
  static Workers workers;
  return workers;
}

std::function<int64_t()> delay;

}  // namespace

void StartWork(std::function<void()> work) {
  TheWorkers().Start(std::move(work));
}

void FinishWork() {
  TheWorkers().Finish();
}

void DelayResults(std::function<int64_t()> frames) {
  delay = std::move(frames);
}

int64_t NextDelay() {
  return delay ? delay() : 0;
}

}  // namespace engine
