/*
 * Shows the progress of a download: Show starts a routine that redraws slider and label in each
 * frame and closes the window shortly after nothing is left.
 */
#include <fmt/format.h>

#include <memory>
#include <utility>

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "game/startup/loading_progress.h"
#include "game/startup/screens.h"

namespace game {

class DownloadProgressWindow : public WindowFor<ShowDownloadProgress> {
 public:
  void Show(ShowDownloadProgress what) override { Start(Follow(std::move(what.progress))); }

 private:
  Routine Follow(std::shared_ptr<const LoadingProgress> progress) {
    for (;; co_await NextFrame()) {
      DownloadSlider_->SetValue(progress->Share());
      // The per cent are padded to six characters: a share of 0.25 reads "025.00".
      DownloadLabel_->SetText(fmt::format("{}/{} ({:06.2f}) [残りファイル数:{}]", progress->DoneCount(),
                                          progress->NeededCount(), progress->Share() * 100,
                                          progress->LeftCount()));
      // Checked after drawing, so the final numbers are still shown.
      if (progress->LeftCount() == 0) break;
    }
    co_await Seconds(0.3f);  // the window takes 0.2 seconds to open
    Close();
  }

  FIELDS(Ref<Progress>, DownloadSlider_);
  FIELDS(Ref<Label>, DownloadLabel_);
};
COMPONENT(DownloadProgressWindow)

}  // namespace game
