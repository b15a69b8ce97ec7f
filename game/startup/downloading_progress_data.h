#pragma once
// How far the start of the game has come.

#include "base/event.h"
#include "game/names.h"

namespace game {

// Counts the files and requests that are needed and those that are done. The loading screens draw it.
class DownloadingProgressData {
 public:
  // After every change.
  base::Event<const DownloadingProgressData&> did_change_event;

  void Reset();
  void AddNeedDownloadNum(int num);
  // From 1 on: so many more are done. Below: how much of the present one is. What comes after the last one
  // needed counts no more.
  void AddDownloadEndNum(float num);

  int DownloadEndCount() const { return static_cast<int>(Done()); }
  int DownloadNeedCount() const { return need_download_num_; }
  int LeftFileNum() const { return need_download_num_ - static_cast<int>(download_end_num_); }
  // From 0 to 1.
  float ProgressValue() const;

 private:
  float Done() const { return download_end_num_ + one_progress_; }

  float download_end_num_ = 0;
  int need_download_num_ = 0;
  float one_progress_ = 0;
};

}  // namespace game
