/*
 * Adds up finished items and the share of the present one, and tells listeners after each change
 * it accepts.
 */
#include "game/startup/downloading_progess_data.h"

namespace game {

void DownloadingProgessData::Reset() {
  downloadEndNum_ = oneProgress_ = 0;
  needDownloadNum_ = 0;
  DidChangeEvent(*this);
}

void DownloadingProgessData::AddNeedDownloadNum(int num) {
  needDownloadNum_ += num;
  DidChangeEvent(*this);
}

void DownloadingProgessData::AddDownloadEndNum(float num) {
  if (static_cast<int>(downloadEndNum_) >= needDownloadNum_) return;
  if (num >= 1) downloadEndNum_ += num;
  // A share replaces the one before: with 2 of 4 done, 0.5 gives 2.5 / 4 = 0.625.
  oneProgress_ = num < 1 ? num : 0;
  DidChangeEvent(*this);
}

float DownloadingProgessData::ProgressValue() const {
  return needDownloadNum_ < 1 ? 0 : Done() / static_cast<float>(needDownloadNum_);
}

}  // namespace game
