// A new high score.

#include <string>
#include <utility>

#include "base/text.h"
#include "engine/draw/label.h"
#include "engine/draw/renderer.h"
#include "game/frame/screenshot.h"
#include "game/puzzle/screens.h"
#include "game/sharing/screens.h"

namespace game {

// Shows a new high score and shares a picture of the screen without the window. Share hides the
// window, waits for the dark to fade, photographs the part between the two corner marks and asks
// for the sharing. If that succeeds the window closes, otherwise Init runs on it again.
class HighScoreWindow : public WindowFor<ShowHighScore> {
 public:
  void Show(ShowHighScore what) override;

  HANDLER(OnTwitter) { Start(Share(NetworkName::Twitter)); }
  HANDLER(OnFaceBook) { Start(Share(NetworkName::FaceBook)); }

 private:
  Routine Share(NetworkName type);

  FIELDS(Ref<Label>, LabelScore_);
  FIELDS(Ref<Object>, SharePosRu_, SharePosLd_);
  std::string text_;
};

COMPONENT(HighScoreWindow)

void HighScoreWindow::Show(ShowHighScore what) {
  LabelScore_->SetText(base::WithCommas(what.score));
  text_ = std::move(what.share_text);
}

Routine HighScoreWindow::Share(NetworkName type) {
  co_await Hide();
  co_await Seconds(0.5f);  // until its dark background has faded out, too
  // Has to come before the end of the frame, so that the photograph shows a frame drawn without
  // the window.
  TheRenderer().DrawAnew();
  co_await EndOfFrame();
  Pixels picture = CaptureScreenshot(Renderer::Photograph(), *SharePosLd_, *SharePosRu_);
  // The text is copied, not moved, because a later try needs it again.
  if (co_await Ask(SharePicture{type, text_, std::move(picture)})) {
    Close();
  } else {
    Init();
  }
}

}  // namespace game
