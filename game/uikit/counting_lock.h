#pragma once
// Locks with several holders.

#include "game/names.h"

namespace game {

// Is locked until every Lock has had its Unlock. Main thread only.
class CountingLock {
 public:
  // `change` is called with true for the first lock and with false for the last unlock; also with false by
  // the constructor and by Reset. Null for none.
  explicit CountingLock(void (*change)(bool is_locked) = nullptr) : change_(change) { Reset(); }

  bool IsLocked() const { return count_ > 0; }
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
    if (change_) change_(IsLocked());
  }

  void (*change_)(bool);
  int count_ = 0;
};

// The base of a type that has an effect while at least one object of it exists:
//
//   struct CameraHeld : Holder<CameraHeld> {};  // touches don't move the camera
//
//   const CameraHeld still;                     // until the end of the routine
//   std::optional<CameraHeld> still_;           // between still_.emplace() and still_.reset()
//   if (CameraHeld::Exists()) return;
//
// The objects may end in any order, and a copy counts as one more.
template <typename Kind>
class Holder {
 public:
  Holder() { TheLock().Lock(); }
  Holder(const Holder&) : Holder() {}
  Holder& operator=(const Holder&) = default;  // both exist already
  ~Holder() { TheLock().Unlock(); }

  static bool Exists() { return TheLock().IsLocked(); }

  // `Kind` may define this, too. It is called like the `change` of a CountingLock.
  static void OnChange(bool exists) {}

 private:
  static CountingLock& TheLock() {
    static CountingLock lock(Kind::OnChange);
    return lock;
  }
};

}  // namespace game
