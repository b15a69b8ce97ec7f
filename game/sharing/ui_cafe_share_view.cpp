// Taking pictures of the café, to share.

#include "engine/draw/camera.h"
#include "engine/draw/sprite.h"
#include "engine/ui/touch_area.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/frame/screen_shot.h"
#include "game/sharing/screens.h"
#include "game/sound/cue_sound_manager.h"

namespace game {

// Each button maps to one ShareWay, so whoever asked gets exactly one of three answers; closing
// the window counts as None rather than as no answer.
class UICafeShareConfirmController : public WindowFor<AskHowToShare> {
 public:
  void Show(AskHowToShare) override {}

  HANDLER(OnPicture) { Answer(ShareWay::Picture); }
  HANDLER(OnTextOnly) { Answer(ShareWay::Text); }
  HANDLER(OnClose) { Answer(ShareWay::None); }
};
COMPONENT(UICafeShareConfirmController)

class UICafeShareView : public Component, public ShowsInWindow<PhotographCafe> {
 public:
  void Appear(PhotographCafe what) override;

  HANDLER(OnCapture);
  HANDLER(OnFinishedFlash);
  HANDLER(OnReCapture);
  // Moves the picture out, so shot_ must not be read again afterwards; End() closes the window in
  // the same call.
  HANDLER(OnShare) { End(std::move(shot_)); }
  // An empty picture tells the listener that the player turned back.
  HANDLER(OnBack) { End({}); }

  void OnDisable() override;

 private:
  void ShowButtons(bool is_shot);
  void End(Pixels picture);

  FIELDS(Ref<Texture>, ScreenTexture_);
  FIELDS(Ref<TouchArea>, Collider_);
  FIELDS(std::vector<Ref<Object>>, Buttons_);  // before and after the picture is taken
  FIELDS(Ref<Object>, ScreenLeftDown_, ScreenRightUp_, FlashTweenAlpha_);
  Ref<CafeCameraController> camera_controller_;
  Pixels shot_;
};
COMPONENT(UICafeShareView)

void UICafeShareView::Appear(PhotographCafe what) {
  camera_controller_ = what.camera;
  // The camera controller gets a bare pointer to this window's touch area, which is why
  // OnDisable() has to take it away again.
  camera_controller_->SetCover(Collider_.get());
}

void UICafeShareView::OnCapture() {
  CueSoundManager::Inst().PlaySe(CueSoundDefine::SeCommon::ScreenShot);
  // The café stands still from here on, until OnReCapture() or OnDisable() turns the controller on
  // again.
  camera_controller_->SetEnabled(false);
  shot_ = CaptureScreenshot(PartOf<Camera>(camera_controller_->object()).Photograph(), *ScreenLeftDown_,
                            *ScreenRightUp_);
  ScreenTexture_->SetPicture(Picture::Make(shot_));
  ScreenTexture_->object().SetActive(true);
  // Only the shooting button goes now. The others wait for OnFinishedFlash(), so nothing can be
  // shared or retaken during the flash.
  Buttons_.front()->SetActive(false);
  FlashTweenAlpha_->SetActive(true);
}

void UICafeShareView::OnFinishedFlash() {
  FlashTweenAlpha_->SetActive(false);
  ShowButtons(true);
}

void UICafeShareView::OnReCapture() {
  camera_controller_->SetEnabled(true);
  ScreenTexture_->object().SetActive(false);
  ShowButtons(false);
}

void UICafeShareView::ShowButtons(bool is_shot) {
  // The front button shows while there is no shot, the rest once there is one. With is_shot true,
  // the front compares false == true and goes dark, while the others compare true == true and
  // light up.
  for (const Ref<Object>& button : Buttons_) button->SetActive((button != Buttons_.front()) == is_shot);
}

void UICafeShareView::End(Pixels picture) {
  // `tell` is read after this call, so it has to be Destroy() and not DestroyNow().
  object().Destroy();
  if (tell) tell(std::move(picture));
}

void UICafeShareView::OnDisable() {
  // Without Appear() there is no camera, and nothing to undo.
  if (!camera_controller_) return;
  camera_controller_->SetCover(nullptr);
  camera_controller_->SetEnabled(true);
}

}  // namespace game
