/*
 * Keeps the counts behind a progress bar; listeners of did_change get the object itself and read
 * the new state from it.
 */
#include "game/startup/loading_progress.h"

#include <algorithm>

namespace game {

void LoadingProgress::Reset() {
  needed_ = done_ = 0;
  part_ = 0;
  did_change(*this);
}

void LoadingProgress::AddNeeded(int count) {
  needed_ += count;
  did_change(*this);
}

void LoadingProgress::AddDone(int count) {
  if (LeftCount() == 0) return;
  // Capped at the need: 9 of 10 plus 3 gives 10.
  done_ = std::min(done_ + count, needed_);
  part_ = 0;
  did_change(*this);
}

void LoadingProgress::SetPart(float part) {
  if (LeftCount() == 0) return;
  part_ = part;
  did_change(*this);
}

float LoadingProgress::Share() const {
  return needed_ == 0 ? 0 : (static_cast<float>(done_) + part_) / static_cast<float>(needed_);
}

}  // namespace game
