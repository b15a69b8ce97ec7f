// The confirmation before something is shared.

#include "engine/draw/sprite.h"
#include "engine/routine/worker.h"
#include "engine/ui/text_input.h"
#include "game/api/share_api.h"
#include "game/frame/screen_shot.h"
#include "game/sharing/screens.h"
#include "game/sharing/sns_controller.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/string_checker.h"

namespace game {
namespace {

// The common part, with a picture or without: the text, and the post.
template <typename What>
class ShareWindow : public WindowFor<What> {
 public:
  // The base describes itself first; then the field and handlers that both windows share are
  // added, so a subclass only has to add its own.
  static void Describe(Description& d) {
    WindowFor<What>::Describe(d);
    d.Fields<&ShareWindow::Input_>();
    d.Handlers<&ShareWindow::OnSubmitClick, &ShareWindow::OnBackClick, &ShareWindow::OnChange>();
  }

  void OnSubmitClick() {
    // Submit() and TurnBack() share one handle, so a second tap, or a step back in the middle of a
    // post, does nothing.
    if (!work_.IsRunning()) work_ = this->Start(Submit());
  }
  void OnBackClick() {
    if (!work_.IsRunning()) work_ = this->Start(TurnBack());
  }
  // Restores the first text if the new one is empty or contains forbidden words.
  void OnChange() {
    // text_ is set only in Fill(), so what comes back is the text the window opened with, not the
    // last good edit.
    if (Input_->value().empty() || state::StringChecker::ContainsNgWord(Input_->value()))
      Input_->SetValue(text_);
  }

  void OnDestroy() override {
    // With an error code, remove() reports a missing file instead of throwing. The file is missing
    // if the player never submitted.
    std::error_code none;
    if (picture_) std::filesystem::remove(SharedPicture(), none);
  }

 protected:
  // `picture` is null if there is none.
  void Fill(SnsType network, std::string text, std::shared_ptr<const Pixels> picture) {
    network_ = network;
    text_ = std::move(text);
    picture_ = std::move(picture);
    // Here the field is only for reading, because Submit() sends an empty text to every network
    // but Twitter.
    if (network == SnsType::FaceBook) {
      this->SetTitleSprite("Title_FacebookShare");
      PartOf<TouchArea>(Input_->object()).SetEnabled(false);
    }
    Input_->SetValue(text_);
  }

 private:
  Routine Submit() {
    // The lambda holds its own share of the pixels, so they outlast the window if it closes during
    // the work. The file has to be written before LoginAndPost() gets its path.
    if (picture_) co_await OnWorker([picture = picture_] { return SaveScreenShot(*picture); });
    // After a failure there is no Answer(): the window stays, the routine ends, and the buttons
    // work again.
    if (!co_await SnsController::Inst().LoginAndPost(
            network_, network_ == SnsType::Twitter ? Input_->value() : "", picture_ ? SharedPicture() : ""))
      co_return;
    // Counted only for a picture, and only once the post has succeeded.
    if (picture_) ShareApi::Add();
    this->Answer(true);
  }
  Routine TurnBack() {
    const std::string question = "シェアをキャンセルしますか？";
    const std::string loss = picture_ ? "\n※画像は削除されます。" : "";
    // A "no" just ends the routine, which leaves the window open with its text.
    if (co_await SaysYes(UIDialogYesNo::Open(question + loss))) this->Answer(false);
  }

  Ref<TextInput> Input_;
  SnsType network_ = SnsType::Twitter;
  std::string text_;
  // Null means words alone; saving, counting, the warning and the clean-up all go by this.
  std::shared_ptr<const Pixels> picture_;
  RoutineHandle work_;
};

}  // namespace

class UIShareConfirmController : public ShareWindow<ShareText> {
 public:
  void Show(ShareText what) override { Fill(what.network, std::move(what.text), nullptr); }
};
COMPONENT(UIShareConfirmController)

class UIPictureShareConfirmController : public ShareWindow<SharePicture> {
 public:
  void Show(SharePicture what) override {
    // Has to come before Fill(), whose argument moves the pixels out of `what`.
    const PicturePtr shown = Picture::Make(what.picture);
    const float height = ScreenShotTexture_->size().y;
    ScreenShotTexture_->SetPicture(shown);
    // Keeps the height of the layout and fits the width to the picture: at height 300, a picture
    // of 800 by 600 becomes 400 wide. The float height comes first, so nothing is cut off before
    // floor().
    ScreenShotTexture_->SetSize({std::floor(height * shown->size.x / shown->size.y), height});
    Fill(what.network, std::move(what.text), std::make_shared<Pixels>(std::move(what.picture)));
  }

 private:
  FIELDS(Ref<Texture>, ScreenShotTexture_);
};
COMPONENT(UIPictureShareConfirmController)

}  // namespace game
