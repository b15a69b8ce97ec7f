#pragma once
// A lock with several holders.

#include <functional>
#include <utility>

#include "game/names.h"

namespace game {

// Each holder calls Lock and Unlock once. `change` is called with true for the first lock and with false for
// the last unlock; also with false by the constructor and by Reset. Main thread only.
class CountingLock {
 public:
  explicit CountingLock(std::function<void(bool locked)> change = {}) : change_(std::move(change)) {
    Reset();
  }

  bool IsLock() const { return count_ > 0; }
  int Count() const { return count_; }

  void Lock() {
    if (++count_ == 1) Tell();
  }
  // Does nothing if it isn't locked.
  void Unlock() {
    if (count_ > 0 && --count_ == 0) Tell();
  }
  void Reset() {
    count_ = 0;
    Tell();
  }

 private:
  void Tell() const {
    if (change_) change_(IsLock());
  }

  std::function<void(bool)> change_;
  int count_ = 0;
};

}  // namespace game
