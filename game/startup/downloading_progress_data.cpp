#include "game/startup/downloading_progress_data.h"

namespace game {

void DownloadingProgressData::Reset() {
  download_end_num_ = one_progress_ = 0;
  need_download_num_ = 0;
  did_change_event(*this);
}

void DownloadingProgressData::AddNeedDownloadNum(int num) {
  need_download_num_ += num;
  did_change_event(*this);
}

void DownloadingProgressData::AddDownloadEndNum(float num) {
  if (static_cast<int>(download_end_num_) >= need_download_num_) return;
  if (num >= 1) download_end_num_ += num;
  one_progress_ = num < 1 ? num : 0;
  did_change_event(*this);
}

float DownloadingProgressData::ProgressValue() const {
  return need_download_num_ < 1 ? 0 : Done() / static_cast<float>(need_download_num_);
}

}  // namespace game
