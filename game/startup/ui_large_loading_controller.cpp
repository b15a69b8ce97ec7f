#include "game/startup/ui_large_loading_controller.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/startup/loading_tips.h"

namespace game {

COMPONENT(UILargeLoadingController)

void UILargeLoadingController::Describe(Description& d) {
  UILoadingController::Describe(d);
  d.Fields<&UILargeLoadingController::TextureBackground_, &UILargeLoadingController::TipsTitle_,
           &UILargeLoadingController::TipsDetail_, &UILargeLoadingController::TweenAlphaTips_>();
}

UILargeLoadingController& UILargeLoadingController::Create(LoginManager* login,
                                                           std::function<void()> did_init_end) {
  auto& screen = *InstantiateAs<UILargeLoadingController>("startup/LargeLoading");
  screen.Init(login);
  screen.Start(screen.ShowBackground(std::move(did_init_end)));
  screen.Start(screen.ChangeTips());
  return screen;
}

Routine UILargeLoadingController::ShowBackground(std::function<void()> did_init_end) {
  const std::string picture = fmt::format("bg/tex_bg{:08}", ChooseTipBackground());
  co_await Called([&](auto end) { TextureBackground_->LoadBackground(picture, end); });
  co_await Seconds(0.5f);
  did_init_end();
}

Routine UILargeLoadingController::ChangeTips() {
  const std::vector<wire::Tip> tips = ChooseTips();
  SetTip(tips[0]);
  for (size_t next = 1;; ++next) {
    co_await Seconds(5);
    FadeTips(1, 0);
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
