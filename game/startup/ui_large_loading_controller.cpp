// The loading screen with small stories from the street.

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/tween.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/startup/loading_tips.h"
#include "game/startup/ui_loading_controller.h"

namespace game {

// A loading screen with a background picture and tips that change in a loop. Open first lets the
// base set itself up and then starts two independent routines, so the tips run whether or not the
// picture has been loaded.
class UILargeLoadingController : public UILoadingController {
 public:
  void Open(LoginManager* login) {
    Init(login);
    Start(ShowBackground());
    Start(ChangeTips());
  }

 private:
  Routine ShowBackground();
  Routine ChangeTips();
  void SetTip(const wire::Tip& tip);
  void FadeTips(float from, float to);

  FIELDS(Ref<UITextureAssetBundle>, TextureBackground_);
  FIELDS(Ref<Label>, TipsTitle_, TipsDetail_);
  FIELDS(std::vector<Ref<TweenAlpha>>, TweenAlphaTips_);
};
COMPONENT(UILargeLoadingController)

UILoadingController& UILoadingController::CreateLarge(LoginManager* login) {
  // Callers get only the base type, so this class can stay inside this file.
  auto& screen = *InstantiateAs<UILargeLoadingController>("startup/LargeLoading");
  screen.Open(login);
  return screen;
}

Routine UILargeLoadingController::ShowBackground() {
  // The number is padded with zeros to eight digits: 12 gives "bg/tex_bg00000012".
  const std::string picture = fmt::format("bg/tex_bg{:08}", ChooseTipBackground());
  co_await TextureBackground_->LoadBackground(picture);
  // Leaves the loaded picture on show for half a second before the screen is reported as there.
  co_await Seconds(0.5f);
  TellAppeared();
}

Routine UILargeLoadingController::ChangeTips() {
  const std::vector<wire::Tip> tips = ChooseTips();
  // The list must hold at least one tip, both for this access and for the remainder below.
  SetTip(tips[0]);
  // With three tips the order is 0, 1, 2, 0 and so on; a single tip fades out and comes back. The
  // loop has no end of its own.
  for (size_t next = 1;; ++next) {
    co_await Seconds(5);
    FadeTips(1, 0);
    // The new text is set only after this wait, when the old one has had time to fade.
    co_await Seconds(0.4f);
    SetTip(tips[next % tips.size()]);
    FadeTips(0, 1);
    co_await Seconds(0.4f);
  }
}

void UILargeLoadingController::SetTip(const wire::Tip& tip) {
  TipsTitle_->SetText(tip._title_name);
  TipsDetail_->SetText(tip._detail);
}

void UILargeLoadingController::FadeTips(float from, float to) {
  for (const auto& fade : TweenAlphaTips_) {
    fade->SetFrom(from);
    fade->SetTo(to);
    fade->Play();
  }
}

}  // namespace game
