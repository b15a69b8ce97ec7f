/*
 * Shows the score and shares it with a picture of the screen behind. Share closes the window,
 * takes the picture and asks for confirmation; a yes answers the question, a no runs Init again.
 */
#include "game/puzzle/ui_dialog_high_score.h"

#include "base/text.h"
#include "engine/draw/renderer.h"
#include "game/frame/screen_shot.h"
#include "game/sharing/ui_share_confirm_controller.h"

namespace game {

void UIDialogHighScore::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&UIDialogHighScore::LabelScore_, &UIDialogHighScore::SharePosRu_,
           &UIDialogHighScore::SharePosLd_>();
  d.Handlers<&UIDialogHighScore::OnTwitter, &UIDialogHighScore::OnFaceBook, &UIDialogHighScore::OnClose>();
}
COMPONENT(UIDialogHighScore)

void UIDialogHighScore::Show(int64_t score, std::string share_text) {
  LabelScore_->SetText(base::WithCommas(score));
  text_ = std::move(share_text);
}

Routine UIDialogHighScore::Share(SnsType type) {
  // Closed but not destroyed, since the text and the two objects that bound the picture are needed
  // below.
  co_await Called([&](auto did_end) { CloseNoDestroy(did_end); });
  co_await Seconds(0.5f);  // until the dark behind it has gone, too
  // Lets the frame be drawn to its end before it is photographed.
  co_await EndOfFrame();
  Pixels picture = CaptureScreenshot(Renderer::Photograph(), *SharePosLd_, *SharePosRu_);
  if (co_await Ask<UIPictureShareConfirmController>(type, text_, std::move(picture))) {
    Answer({});
  } else {
    Init();
  }
}

}  // namespace game
