#pragma once
// Jobs that are done one after the other.

#include <algorithm>
#include <functional>
#include <vector>

#include "game/names.h"

namespace game {

// Jobs in the order in which they came, each with the callback that waits for its result. While the queue
// runs, its head is the job being done: call NextQueue once to begin, and again after each job. Main thread
// only.
template <typename TQueue, typename TResult>
class QueueManager {
 public:
  using ResultCall = std::function<void(TResult)>;

  // `next_queue` starts a job; who works on the list itself gives none.
  explicit QueueManager(std::function<void(const TQueue&)> next_queue = {}) : next_(std::move(next_queue)) {}

  size_t Count() const { return jobs_.size(); }
  bool IsQueueRunning() const { return running_; }
  void AddQueue(TQueue job, ResultCall result = {}) {
    jobs_.push_back(std::move(job));
    results_.push_back(std::move(result));
  }

  // The head and its callback; a new TQueue and no callback when the queue is empty.
  TQueue GetNextQueue() const { return jobs_.empty() ? TQueue() : jobs_.front(); }
  ResultCall GetResultCall() const { return results_.empty() ? nullptr : results_.front(); }

  void RemoveQueueFirst() { RemoveQueueAt(0); }
  // A place past the end is none.
  void RemoveQueueAt(size_t index) {
    if (index >= jobs_.size()) return;
    jobs_.erase(jobs_.begin() + static_cast<ptrdiff_t>(index));
    results_.erase(results_.begin() + static_cast<ptrdiff_t>(index));
  }
  // The first job equal to this one, if there is any.
  void Remove(const TQueue& job) {
    RemoveQueueAt(static_cast<size_t>(std::ranges::find(jobs_, job) - jobs_.begin()));
  }
  void RemoveAll() {
    jobs_.clear();
    results_.clear();
    running_ = false;
  }

  // Drops the job that has ended, if one was running, and starts the next. False when there is none, or
  // nobody to start it.
  bool NextQueue() {
    if (jobs_.empty()) return false;
    if (running_) RemoveQueueFirst();
    if (jobs_.empty()) running_ = false;
    if (jobs_.empty() || !next_) return false;
    running_ = true;
    next_(TQueue(jobs_.front()));
    return true;
  }

 private:
  std::vector<TQueue> jobs_;
  std::vector<ResultCall> results_;
  std::function<void(const TQueue&)> next_;
  bool running_ = false;
};

}  // namespace game
