#include "game/sharing/ui_share_confirm_controller.h"

#include "engine/routine/worker.h"
#include "game/frame/screen_shot.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/string_checker.h"

namespace game {

void UIShareConfirmController::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&UIShareConfirmController::Input_>();
  d.Handlers<&UIShareConfirmController::OnSubmitClick, &UIShareConfirmController::OnBackClick,
             &UIShareConfirmController::OnChange>();
}
COMPONENT(UIShareConfirmController)

void UIShareConfirmController::Show(SnsType type, std::string text) {
  type_ = type;
  text_ = std::move(text);
  if (type == SnsType::FaceBook) {
    SetTitleSprite("Title_FacebookShare");
    PartOf<TouchArea>(Input_->object()).SetEnabled(false);
  }
  Input_->SetValue(text_);
}

// Words that nobody should read, or none at all: the first ones come back.
void UIShareConfirmController::OnChange() {
  if (Input_->value().empty() || state::StringChecker::ContainsNgWord(Input_->value()))
    Input_->SetValue(text_);
}

void UIShareConfirmController::OnSubmitClick() {
  if (!work_.IsRunning()) work_ = Start(Submit());
}

Routine UIShareConfirmController::Submit() {
  if (picture_) co_await OnWorker([picture = picture_] { return SaveScreenShot(*picture); });
  if (co_await SnsController::Inst().LoginAndPost(type_, type_ == SnsType::Twitter ? Input_->value() : "",
                                                  picture_ ? SharedPicture() : ""))
    Answer(true);
}

void UIShareConfirmController::OnBackClick() {
  if (!work_.IsRunning()) work_ = Start(TurnBack());
}

Routine UIShareConfirmController::TurnBack() {
  const std::string question = "シェアをやめますか？";
  const std::string loss = picture_ ? "\n※画像は削除されます。" : "";
  if (co_await game::Answer(UIDialogYesNo::Open(question + loss, false))) Answer(false);
}

void UIShareConfirmController::OnDestroy() {
  std::error_code none;
  if (picture_) std::filesystem::remove(SharedPicture(), none);
}

// --- with a picture ---

void UIPictureShareConfirmController::Describe(Description& d) {
  UIShareConfirmController::Describe(d);
  d.Fields<&UIPictureShareConfirmController::ScreenShotTexture_>();
}
COMPONENT(UIPictureShareConfirmController)

void UIPictureShareConfirmController::Show(SnsType type, std::string text, Pixels picture) {
  UIShareConfirmController::Show(type, std::move(text));
  picture_ = std::make_shared<Pixels>(std::move(picture));
  const PicturePtr shown = Picture::Make(*picture_);
  const float height = ScreenShotTexture_->size().y;
  ScreenShotTexture_->SetPicture(shown);
  ScreenShotTexture_->SetSize({std::floor(height * shown->size.x / shown->size.y), height});
}

}  // namespace game
