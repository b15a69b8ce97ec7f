/*
 * Shows a new best score and lets the player share a photograph of the screen behind the dialog. A
 * share that goes through answers the question; otherwise Init runs on the same dialog again.
 */
#include "game/puzzle/dialog_highscore.h"

#include "base/text.h"
#include "engine/draw/renderer.h"
#include "game/frame/screen_shot.h"
#include "game/sharing/ui_share_confirm_ctrl.h"

namespace game {

void DialogHighscore::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&DialogHighscore::LblScore_, &DialogHighscore::SharePosRU_, &DialogHighscore::SharePosLD_>();
  d.Handlers<&DialogHighscore::OnTwitter, &DialogHighscore::OnFaceBook, &DialogHighscore::OnClose>();
}
COMPONENT(DialogHighscore)

void DialogHighscore::Show(int64_t score, std::string shareText) {
  LblScore_->SetText(base::WithCommas(score));
  text_ = std::move(shareText);
}

Routine DialogHighscore::Share(SNSType type) {
  // The dialog must survive its closing, since this routine still needs its text and the two
  // corner marks.
  co_await Called([&](auto didEnd) { CloseNoDestroy(didEnd); });
  co_await Seconds(0.5f);  // until the dark behind it has gone, too
  co_await EndOfFrame();
  Pixels picture = CaptureScreenshot(Renderer::Photograph(), *SharePosLD_, *SharePosRU_);
  if (co_await Ask<UIPictureShareConfirmCtrl>(type, text_, std::move(picture))) {
    Answer({});
  } else {
    Init();
  }
}

}  // namespace game
