// The loading screen with small stories from the street.

#include <fmt/format.h>

#include <string>
#include <vector>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/tween.h"
#include "game/assets/bundle_texture.h"
#include "game/startup/loading_screen.h"
#include "game/startup/loading_tips.h"

namespace game {

class TipsLoadingScreen : public LoadingScreen {
 public:
  void Open(GameLogin* login) {
    Init(login);
    // The two routines run side by side, so the tips change while the picture is still loading.
    Start(ShowBackground());
    Start(ChangeTips());
  }

 private:
  Routine ShowBackground();
  Routine ChangeTips();
  void SetTip(const wire::Tip& tip);
  void FadeTips(float from, float to);

  FIELDS(Ref<BundleTexture>, TextureBackground_);
  FIELDS(Ref<Label>, TipsTitle_, TipsDetail_);
  FIELDS(std::vector<Ref<TweenAlpha>>, TweenAlphaTips_);
};
COMPONENT(TipsLoadingScreen)

LoadingScreen& LoadingScreen::CreateLarge(GameLogin* login) {
  auto& screen = *InstantiateAs<TipsLoadingScreen>("startup/TipsLoadingScreen");
  screen.Open(login);
  return screen;
}

Routine TipsLoadingScreen::ShowBackground() {
  // The number is padded with zeros to eight digits: 12 gives "bg/tex_bg00000012".
  const std::string picture = fmt::format("bg/tex_bg{:08}", ChooseTipBackground());
  co_await TextureBackground_->LoadBackground(picture);
  co_await Seconds(0.5f);
  // Told only after the picture is loaded and half a second has passed; the title keeps its
  // curtain dark until then.
  TellAppeared();
}

Routine TipsLoadingScreen::ChangeTips() {
  const std::vector<wire::Tip> tips = ChooseTips();
  // Needs at least one tip, here and for the remainder below.
  SetTip(tips[0]);
  for (size_t next = 1;; ++next) {
    co_await Seconds(5);
    FadeTips(1, 0);
    co_await Seconds(0.4f);
    // The text changes between fading out and fading in. With three tips, next runs 1, 2, 3 and
    // picks 1, 2, 0, so they go round without end, one every 5.8 seconds.
    SetTip(tips[next % tips.size()]);
    FadeTips(0, 1);
    co_await Seconds(0.4f);
  }
}

void TipsLoadingScreen::SetTip(const wire::Tip& tip) {
  TipsTitle_->SetText(tip._title_name);
  TipsDetail_->SetText(tip._detail);
}

void TipsLoadingScreen::FadeTips(float from, float to) {
  for (const auto& fade : TweenAlphaTips_) {
    fade->SetFrom(from);
    fade->SetTo(to);
    fade->Play();
  }
}

}  // namespace game
