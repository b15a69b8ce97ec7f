#pragma once
// How far the start of the game has come.

#include "base/event.h"
#include "game/names.h"

namespace game {

// Counts the files and requests that are needed and those that are done. The loading screens draw it.
class DownloadingProgressData {
 public:
  // After every change.
  base::Event<const DownloadingProgressData&> did_change;

  void Reset();
  void AddNeeded(int count);
  // So many more are done. What comes after the last one needed counts no more.
  void AddDone(int count);
  // How much of the present one is, from 0 up to, but not, 1.
  void SetPart(float part);

  int DoneCount() const { return done_; }
  int NeededCount() const { return needed_; }
  int LeftCount() const { return needed_ - done_; }
  // From 0 to 1, the part of the present one included.
  float Share() const;

 private:
  int needed_ = 0, done_ = 0;
  float part_ = 0;
};

}  // namespace game
