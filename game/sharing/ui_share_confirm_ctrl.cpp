/*
 * Lets the player check and change a text, with or without a picture, and then posts it. Show()
 * fills the window, and the two buttons start Submit() or TurnBack(), which share one routine
 * handle so that only one runs at a time. Submit() writes the picture to a file, hands its path to
 * the network and answers true only on success; otherwise the window stays. The picture window
 * reuses all of this and merely sets picture_, whose presence switches on the saving, the warning
 * and the removal of the file.
 */
#include "game/sharing/ui_share_confirm_ctrl.h"

#include "engine/routine/worker.h"
#include "game/frame/screen_shot.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/string_checker.h"

namespace game {

void UIShareConfirmCtrl::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&UIShareConfirmCtrl::Input_>();
  d.Handlers<&UIShareConfirmCtrl::OnSubmitClick, &UIShareConfirmCtrl::OnBackClick,
             &UIShareConfirmCtrl::OnChange>();
}
COMPONENT(UIShareConfirmCtrl)

void UIShareConfirmCtrl::Show(SNSType type, std::string text) {
  type_ = type;
  text_ = std::move(text);
  if (type == SNSType::FaceBook) {
    SetTitleSprite("Title_FacebookShare");
    // The text can't be edited here, and Submit() won't send it either.
    PartOf<TouchArea>(Input_->object()).SetEnabled(false);
  }
  Input_->SetValue(text_);
}

// Words that nobody should read, or none at all: the first ones come back.
void UIShareConfirmCtrl::OnChange() {
  if (Input_->value().empty() || StringChecker::IsContainNgWord(Input_->value())) Input_->SetValue(text_);
}

void UIShareConfirmCtrl::OnSubmitClick() {
  if (!work_.IsRunning()) work_ = Start(Submit());
}

Routine UIShareConfirmCtrl::Submit() {
  // Saved anew at each try. The captured pointer keeps the pixels alive on the worker.
  if (picture_) co_await OnWorker([picture = picture_] { return SaveScreenShot(*picture); });
  if (co_await SNSController::Inst().LoginAndPost(type_, type_ == SNSType::Twitter ? Input_->value() : "",
                                                  picture_ ? SharedPicture() : ""))
    Answer(true);
}

void UIShareConfirmCtrl::OnBackClick() {
  if (!work_.IsRunning()) work_ = Start(TurnBack());
}

Routine UIShareConfirmCtrl::TurnBack() {
  const std::string question = "シェアをキャンセルしますか？";
  const std::string loss = picture_ ? "\n※画像は削除されます。" : "";
  // The qualified name is needed: inside the class, plain Answer means the member that closes the
  // question.
  if (co_await game::Answer(UIDialog_YesNo::Open(question + loss, false))) Answer(false);
}

void UIShareConfirmCtrl::OnDestroy() {
  // Takes the error, so a file that was never written doesn't throw.
  std::error_code none;
  if (picture_) std::filesystem::remove(SharedPicture(), none);
}

// --- with a picture ---

void UIPictureShareConfirmCtrl::Describe(Description& d) {
  UIShareConfirmCtrl::Describe(d);
  d.Fields<&UIPictureShareConfirmCtrl::ScreenShotTex_>();
}
COMPONENT(UIPictureShareConfirmCtrl)

void UIPictureShareConfirmCtrl::Show(SNSType type, std::string text, Pixels picture) {
  UIShareConfirmCtrl::Show(type, std::move(text));
  // The pixels are moved first and read through picture_ from then on; `picture` is empty after
  // this.
  picture_ = std::make_shared<Pixels>(std::move(picture));
  const PicturePtr shown = Picture::Make(*picture_);
  const float height = ScreenShotTex_->size().y;
  ScreenShotTex_->SetPicture(shown);
  // Width follows the picture's proportions: 200 high with 900 by 600 pixels gives 300.
  ScreenShotTex_->SetSize({std::floor(height * shown->size.x / shown->size.y), height});
}

}  // namespace game
