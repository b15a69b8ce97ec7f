#include "game/sharing/ui_cafe_share_view.h"

#include "engine/draw/camera.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/frame/screen_shot.h"
#include "game/sound/cue_sound_manager.h"

namespace game {

void UICafeShareConfirmController::Describe(Description& d) {
  Question::Describe(d);
  d.Handlers<&UICafeShareConfirmController::OnPicture, &UICafeShareConfirmController::OnTextOnly,
             &UICafeShareConfirmController::OnClose>();
}
COMPONENT(UICafeShareConfirmController)

void UICafeShareView::Describe(Description& d) {
  using Self = UICafeShareView;
  d.Fields<&Self::ScreenTexture_, &Self::Collider_, &Self::Buttons_, &Self::ScreenLeftDown_,
           &Self::ScreenRightUp_, &Self::FlashTweenAlpha_>();
  d.Handlers<&Self::OnCapture, &Self::OnFinishedFlash, &Self::OnReCapture, &Self::OnShare, &Self::OnBack>();
}
COMPONENT(UICafeShareView)

void UICafeShareView::Open(CafeCameraController& camera, std::function<void(Pixels)> did_end) {
  auto& view = *InstantiateAs<UICafeShareView>("sharing/CafeShare");
  view.camera_controller_ = camera;
  view.did_end_ = std::move(did_end);
  camera.SetCover(view.Collider_.get());
}

void UICafeShareView::OnCapture() {
  CueSoundManager::Inst().PlaySe(CueSoundDefine::SeCommon::ScreenShot);
  camera_controller_->SetEnabled(false);
  shot_ = CaptureScreenshot(PartOf<Camera>(camera_controller_->object()).Photograph(), *ScreenLeftDown_,
                            *ScreenRightUp_);
  ScreenTexture_->SetPicture(Picture::Make(shot_));
  ScreenTexture_->object().SetActive(true);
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
  for (const Ref<Object>& button : Buttons_) button->SetActive((button != Buttons_.front()) == is_shot);
}

void UICafeShareView::End(Pixels picture) {
  object().Destroy();
  did_end_(std::move(picture));
}

void UICafeShareView::OnDisable() {
  if (!camera_controller_) return;
  camera_controller_->SetCover(nullptr);
  camera_controller_->SetEnabled(true);
}

}  // namespace game
