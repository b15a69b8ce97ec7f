/*
 * Counts whole items and, apart from them, the part of the present one, and reports each change it
 * accepts.
 */
#include "game/startup/downloading_progress_data.h"

#include <algorithm>

namespace game {

void DownloadingProgressData::Reset() {
  needed_ = done_ = 0;
  part_ = 0;
  did_change(*this);
}

void DownloadingProgressData::AddNeeded(int count) {
  needed_ += count;
  did_change(*this);
}

void DownloadingProgressData::AddDone(int count) {
  if (LeftCount() == 0) return;
  // Stops at the number needed: 3 of 4 done plus 2 gives 4.
  done_ = std::min(done_ + count, needed_);
  // The part belonged to an item that now counts as done.
  part_ = 0;
  did_change(*this);
}

void DownloadingProgressData::SetPart(float part) {
  if (LeftCount() == 0) return;
  part_ = part;
  did_change(*this);
}

float DownloadingProgressData::Share() const {
  return needed_ == 0 ? 0 : (static_cast<float>(done_) + part_) / static_cast<float>(needed_);
}

}  // namespace game
