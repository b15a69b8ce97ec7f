// The confirmation before something is shared.

#include <cmath>
#include <filesystem>
#include <memory>
#include <string>
#include <utility>

#include "engine/draw/sprite.h"
#include "engine/routine/worker.h"
#include "engine/ui/text_input.h"
#include "game/frame/screenshot.h"
#include "game/sharing/screens.h"
#include "game/sharing/social_networks.h"
#include "game/uikit/windows/answers.h"
#include "state/player/string_checker.h"

namespace game {
namespace {

// The common part, with a picture or without: the text, and the post.
template <typename What>
class ShareWindow : public WindowFor<What> {
 public:
  // This function hides the one of the base class, so that has to be called by name or its
  // description would be missing.
  static void Describe(Description& d) {
    WindowFor<What>::Describe(d);
    d.Fields<&ShareWindow::Input_, &ShareWindow::Hint_>();
    d.Handlers<&ShareWindow::OnSubmit, &ShareWindow::OnBack, &ShareWindow::OnChange>();
  }

  void OnSubmit() {
    // Posting and turning back share one handle: neither can start while the other runs, nor can a
    // second press post twice.
    if (!work_.IsRunning()) work_ = this->Start(Submit());
  }
  void OnBack() {
    if (!work_.IsRunning()) work_ = this->Start(TurnBack());
  }
  // Restores the first text if the new one is empty or contains forbidden words.
  void OnChange() {
    if (Input_->value().empty() || state::StringChecker::ContainsNgWord(Input_->value()))
      Input_->SetValue(text_);
  }

  void OnDestroy() override {
    std::error_code none;
    // Taking the error code keeps a failed removal from throwing, for instance when nothing was
    // ever saved.
    if (picture_) std::filesystem::remove(SharedPicture(), none);
  }

 protected:
  // `picture` is null if there is none.
  void Fill(NetworkName network, std::string text, std::shared_ptr<const Pixels> picture) {
    network_ = network;
    // Stays as given, since OnChange falls back to it.
    text_ = std::move(text);
    picture_ = std::move(picture);
    if (network == NetworkName::FaceBook) {
      this->SetTitleSprite("Title_FacebookShare");
      // For this network the text can't be edited, and Submit sends none.
      PartOf<TouchArea>(Input_->object()).SetEnabled(false);
      Hint_->SetActive(false);
    }
    Input_->SetValue(text_);
  }

 private:
  Routine Submit() {
    // The worker holds its own share of the pixels, so they last even if the window goes away.
    // Saving must be finished before the post, which is given the file's path.
    if (picture_) co_await OnWorker([picture = picture_] { return SaveScreenshot(*picture); });
    // After a failure the routine ends without an answer, which frees the handle for another try
    // with the same text.
    if (!co_await TheSocialNetworks().LoginAndPost(network_,
                                                   network_ == NetworkName::Twitter ? Input_->value() : "",
                                                   picture_ ? SharedPicture() : ""))
      co_return;
    this->Answer(true);
  }
  // Asks first, and mentions the loss of the picture only if there is one. Anything but yes leaves
  // the window as it was.
  Routine TurnBack() {
    const std::string question = "シェアをキャンセルしますか？";
    const std::string loss = picture_ ? "\n※画像は削除されます。" : "";
    if (co_await SaysYes(YesNoWindow::Open(question + loss))) this->Answer(false);
  }

  Ref<TextInput> Input_;
  Ref<Object> Hint_;  // that the text can be changed
  NetworkName network_ = NetworkName::Twitter;
  std::string text_;
  std::shared_ptr<const Pixels> picture_;
  RoutineHandle work_;
};

}  // namespace

class ShareTextWindow : public ShareWindow<ShareText> {
 public:
  void Show(ShareText what) override { Fill(what.network, std::move(what.text), nullptr); }
};
COMPONENT(ShareTextWindow)

class SharePictureWindow : public ShareWindow<SharePicture> {
 public:
  // The order matters: the shown picture is made before the pixels are moved away, and the height
  // is read before the size changes. The height stays and the width follows the shape: 800 by 600
  // at a height of 300 becomes 400 wide.
  void Show(SharePicture what) override {
    const PicturePtr shown = Picture::Make(what.picture);
    const float height = ScreenShotTexture_->size().y;
    ScreenShotTexture_->SetPicture(shown);
    ScreenShotTexture_->SetSize({std::floor(height * shown->size.x / shown->size.y), height});
    Fill(what.network, std::move(what.text), std::make_shared<Pixels>(std::move(what.picture)));
  }

 private:
  FIELDS(Ref<Texture>, ScreenShotTexture_);
};
COMPONENT(SharePictureWindow)

}  // namespace game
