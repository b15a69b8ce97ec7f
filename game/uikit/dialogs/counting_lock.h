#pragma once
// A lock that several may hold at a time.

#include <functional>
#include <utility>

#include "game/names.h"

namespace game {

// Each holder locks once and unlocks once. Who listens hears true with the first lock and false with the last
// unlock; false also when it is made and reset. Main thread only.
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
  // Nothing to unlock is no mistake.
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
