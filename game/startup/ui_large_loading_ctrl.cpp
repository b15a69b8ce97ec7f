/*
 * A loading screen with a background picture and tips that take turns. Create prepares the base
 * first and then starts two routines side by side: one loads the picture and reports back, the
 * other changes the tips without end. The caller's loading is not started here.
 */
#include "game/startup/ui_large_loading_ctrl.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/layouts.h"
#include "game/startup/loading_tips.h"

namespace game {

COMPONENT(UILargeLoadingCtrl)

void UILargeLoadingCtrl::Describe(Description& d) {
  UILoadingCtrl::Describe(d);
  d.Fields<&UILargeLoadingCtrl::TexBackGround_, &UILargeLoadingCtrl::TipsTitle_,
           &UILargeLoadingCtrl::TipsDetail_, &UILargeLoadingCtrl::TaTips_>();
}

UILargeLoadingCtrl& UILargeLoadingCtrl::Create(LoginManager* login, std::function<void()> didInitEnd) {
  auto& screen = *InstantiateAs<UILargeLoadingCtrl>("Common/Connect/UI_LargeLoading");
  screen.Init(login);
  screen.Start(screen.ShowBackground(std::move(didInitEnd)));
  screen.Start(screen.ChangeTips());
  return screen;
}

Routine UILargeLoadingCtrl::ShowBackground(std::function<void()> didInitEnd) {
  const std::string picture = fmt::format("bg/tex_bg{:08}", ChooseTipBackground());
  // Called turns the callback into something to wait for. The name lives in the routine's frame,
  // so the reference to it holds during the wait.
  co_await Called([&](auto end) { TexBackGround_->LoadBg(picture, end); });
  co_await Seconds(0.5f);
  // Comes half a second after the picture, so whatever the caller starts here begins with the
  // background on show.
  didInitEnd();
}

Routine UILargeLoadingCtrl::ChangeTips() {
  const std::vector<wire::Tip> tips = ChooseTips();
  // Needs at least one tip; the first one appears without a fade.
  SetTip(tips[0]);
  for (size_t next = 1;; ++next) {
    co_await Seconds(5);
    FadeTips(1, 0);
    co_await Seconds(0.4f);
    // The remainder wraps round the list: with four tips, next = 4 shows the first again.
    SetTip(tips[next % tips.size()]);
    FadeTips(0, 1);
    co_await Seconds(0.4f);
  }
}

void UILargeLoadingCtrl::SetTip(const wire::Tip& tip) {
  TipsTitle_->SetText(tip._title_name);
  TipsDetail_->SetText(tip._detail);
}

void UILargeLoadingCtrl::FadeTips(float from, float to) {
  for (const auto& fade : TaTips_) {
    fade->SetFrom(from);
    fade->SetTo(to);
    fade->Play();
  }
}

}  // namespace game
