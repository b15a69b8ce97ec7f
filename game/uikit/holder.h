#pragma once
// Effects that last as long as somebody holds them.

#include "game/names.h"

namespace game {

// The base of a type that has an effect while at least one object of it exists.
//
//   struct CameraHeld : Holder<CameraHeld> {};  // touches don't move the camera
//
//   const CameraHeld still;                     // until the end of the routine
//   std::optional<CameraHeld> still_;           // between still_.emplace() and still_.reset()
//   if (CameraHeld::Exists()) return;
//
// The objects may end in any order, and a copy counts as one more. Main thread only.
template <typename Kind>
class Holder {
 public:
  Holder() {
    if (++count_ == 1) Kind::OnChange(true);
  }
  Holder(const Holder&) : Holder() {}
  Holder& operator=(const Holder&) = default;  // both exist already
  ~Holder() {
    if (--count_ == 0) Kind::OnChange(false);
  }

  static bool Exists() { return count_ > 0; }

  // `Kind` may define this, too: it is called with true when the first object comes, and with false when the
  // last one has gone.
  static void OnChange(bool exists) {}

 private:
  inline static int count_ = 0;
};

}  // namespace game
