#include "game/sharing/ui_cafe_share_view.h"

#include "engine/draw/camera.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/frame/screen_shot.h"
#include "game/sound/cue_sound_manager.h"

namespace game {

void UICafeShareConfrimView::Describe(Description& d) {
  Question::Describe(d);
  d.Handlers<&UICafeShareConfrimView::OnPicture, &UICafeShareConfrimView::OnTextOnly,
             &UICafeShareConfrimView::OnClose>();
}
COMPONENT(UICafeShareConfrimView)

void UICafeShareView::Describe(Description& d) {
  using Self = UICafeShareView;
  d.Fields<&Self::ScreenTex_, &Self::Collider_, &Self::Buttons_, &Self::ScreenLeftDown_,
           &Self::ScreenRightUp_, &Self::FlushTa_>();
  d.Handlers<&Self::OnCapture, &Self::OnFinishedFlush, &Self::OnReCapture, &Self::OnShare, &Self::OnBack>();
}
COMPONENT(UICafeShareView)

void UICafeShareView::Open(CafeCameraController& camera, std::function<void(Pixels)> didEnd) {
  auto& view = *InstantiateAs<UICafeShareView>("BRM/UI/Cafe/UI_CafeShare");
  view.CameraCtrl_ = camera;
  view.did_end_ = std::move(didEnd);
  camera.SetCover(view.Collider_.get());
}

void UICafeShareView::OnCapture() {
  CueSoundManager::Instance().PlaySE(CueSoundDefine::E_SE_Common::ScreenShot);
  CameraCtrl_->SetEnabled(false);
  shot_ = CaptureScreenshot(PartOf<Camera>(CameraCtrl_->object()).Photograph(), *ScreenLeftDown_,
                            *ScreenRightUp_);
  ScreenTex_->SetPicture(Picture::Make(shot_));
  ScreenTex_->object().SetActive(true);
  Buttons_.front()->SetActive(false);
  FlushTa_->SetActive(true);
}

void UICafeShareView::OnFinishedFlush() {
  FlushTa_->SetActive(false);
  ShowButtons(true);
}

void UICafeShareView::OnReCapture() {
  CameraCtrl_->SetEnabled(true);
  ScreenTex_->object().SetActive(false);
  ShowButtons(false);
}

void UICafeShareView::ShowButtons(bool isShot) {
  for (const Ref<Object>& button : Buttons_) button->SetActive((button != Buttons_.front()) == isShot);
}

void UICafeShareView::End(Pixels picture) {
  object().Destroy();
  did_end_(std::move(picture));
}

void UICafeShareView::OnDisable() {
  if (!CameraCtrl_) return;
  CameraCtrl_->SetCover(nullptr);
  CameraCtrl_->SetEnabled(true);
}

}  // namespace game
