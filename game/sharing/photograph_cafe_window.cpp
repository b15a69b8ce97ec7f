// Taking pictures of the café, to share.

#include <utility>
#include <vector>

#include "engine/draw/camera.h"
#include "engine/draw/sprite.h"
#include "engine/ui/touch_area.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/frame/screenshot.h"
#include "game/sharing/screens.h"
#include "game/sound/cue_sounds.h"

namespace game {

// Lets the player choose how to share, and takes the picture of the café. The first window only
// turns a button into an answer. The second holds the camera still, cuts the shot out of its view
// and shows it under a flash; afterwards the player shares it, takes another or goes back. The
// camera is borrowed, so OnDisable gives it back as it was needed before.
class HowToShareWindow : public WindowFor<AskHowToShare> {
 public:
  void Show(AskHowToShare) override {}

  HANDLER(OnPicture) { Answer(ShareWay::Picture); }
  HANDLER(OnTextOnly) { Answer(ShareWay::Text); }
  void OnClose() override { Answer(ShareWay::None); }
};
COMPONENT(HowToShareWindow)

class PhotographCafeWindow : public Component, public ShowsInWindow<PhotographCafe> {
 public:
  void Appear(PhotographCafe what) override;

  HANDLER(OnCapture);
  HANDLER(OnFinishedFlash);
  HANDLER(OnReCapture);
  HANDLER(OnShare) { End(std::move(shot_)); }
  HANDLER(OnBack) { End({}); }

  void OnDisable() override;

 private:
  void ShowButtons(bool is_shot);
  void End(Pixels picture);

  FIELDS(Ref<Texture>, ScreenTexture_);
  FIELDS(Ref<TouchArea>, Collider_);
  FIELDS(std::vector<Ref<Object>>, Buttons_);  // before and after the picture is taken
  FIELDS(Ref<Object>, ScreenLeftDown_, ScreenRightUp_, FlashTweenAlpha_);
  Ref<CafeCamera> camera_;
  Pixels shot_;
};
COMPONENT(PhotographCafeWindow)

void PhotographCafeWindow::Appear(PhotographCafe what) {
  camera_ = what.camera;
  // The collider becomes the camera's cover while the window is up; OnDisable takes it away again.
  camera_->SetCover(Collider_.get());
}

void PhotographCafeWindow::OnCapture() {
  TheCueSounds().PlaySe(SoundNames::SeCommon::ScreenShot);
  camera_->SetEnabled(false);
  shot_ =
      CaptureScreenshot(PartOf<Camera>(camera_->object()).Photograph(), *ScreenLeftDown_, *ScreenRightUp_);
  ScreenTexture_->SetPicture(Picture::Make(shot_));
  ScreenTexture_->object().SetActive(true);
  // Hidden before the flash, so no second shot can be started from it meanwhile. The other buttons
  // follow when the flash is over.
  Buttons_.front()->SetActive(false);
  FlashTweenAlpha_->SetActive(true);
}

void PhotographCafeWindow::OnFinishedFlash() {
  FlashTweenAlpha_->SetActive(false);
  ShowButtons(true);
}

void PhotographCafeWindow::OnReCapture() {
  // The old shot stays in memory until the next capture replaces it.
  camera_->SetEnabled(true);
  ScreenTexture_->object().SetActive(false);
  ShowButtons(false);
}

void PhotographCafeWindow::ShowButtons(bool is_shot) {
  // The first button is for taking the picture, the rest for afterwards. With is_shot true the
  // first goes off and the others on; false turns this round.
  for (const Ref<Object>& button : Buttons_) button->SetActive((button != Buttons_.front()) == is_shot);
}

void PhotographCafeWindow::End(Pixels picture) {
  object().Destroy();
  // An empty picture tells the receiver that the player went back. There may be no receiver.
  if (tell) tell(std::move(picture));
}

void PhotographCafeWindow::OnDisable() {
  // There is no camera if Appear never ran. Doing this here also covers a window that is closed
  // without an answer after a capture.
  if (!camera_) return;
  camera_->SetCover(nullptr);
  camera_->SetEnabled(true);
}

}  // namespace game
