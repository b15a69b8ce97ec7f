#pragma once
// How far the start of the game has come.

#include "base/event.h"

namespace game {

// Counts the files and requests that are needed and those that are done. The loading screens draw it.
class DownloadingProgessData {
 public:
  // After every change.
  base::Event<const DownloadingProgessData&> DidChangeEvent;

  void Reset();
  void AddNeedDownloadNum(int num);
  // From 1 on: so many more are done. Below: how much of the present one is. What comes after the last one
  // needed counts no more.
  void AddDownloadEndNum(float num);

  int DownloadEndCount() const { return static_cast<int>(Done()); }
  int DownloadNeedCount() const { return needDownloadNum_; }
  int LeftFileNum() const { return needDownloadNum_ - static_cast<int>(downloadEndNum_); }
  // From 0 to 1.
  float ProgressValue() const;

 private:
  float Done() const { return downloadEndNum_ + oneProgress_; }

  float downloadEndNum_ = 0;
  int needDownloadNum_ = 0;
  float oneProgress_ = 0;
};

}  // namespace game
