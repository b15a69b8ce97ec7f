/*
 * Fades a black picture by changing its alpha over the elapsed time. The public calls start a
 * routine only if none is running, and all of them end up in Fade.
 */
#include "game/frame/ui_fade_control.h"

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"

namespace game {

COMPONENT(UIFadeControl)
void UIFadeControl::Describe(Description& d) {
  d.Fields<&UIFadeControl::backTexture_>();
}

UIFadeControl& UIFadeControl::Create() {
  return *InstantiateAs<UIFadeControl>("Common/FadeInOut");
}

// If a fade is running, the call is dropped together with finishCall, which is then never called.
void UIFadeControl::FadeIn(float interval, std::function<void()> finishCall) {
  if (!isFading()) fade_ = Start(Fade(0, 1, interval, std::move(finishCall)));
}

void UIFadeControl::FadeOut(float interval, std::function<void()> finishCall) {
  if (!isFading()) fade_ = Start(Fade(1, 0, interval, std::move(finishCall)));
}

void UIFadeControl::FadeInOut(std::function<void()> changeTimming, float interval,
                              std::function<void()> finishCall) {
  if (!isFading()) fade_ = Start(Both(std::move(changeTimming), interval, std::move(finishCall)));
}

Routine UIFadeControl::Both(std::function<void()> changeTimming, float interval,
                            std::function<void()> finishCall) {
  // The first fade calls changeTimming as its finish call, when the black is opaque and before the
  // second fade begins. Each half takes `interval`, so both take twice as long.
  co_await Fade(0, 1, interval, std::move(changeTimming));
  co_await Fade(1, 0, interval, std::move(finishCall));
}

Routine UIFadeControl::Fade(float from, float to, float interval, std::function<void()> finishCall) {
  // From 1 to 0 within 0.5 seconds, the alpha after 0.25 seconds is 0.5. An interval of 0 skips
  // the loop, and with it the division.
  for (float elapsed = 0; elapsed < interval; elapsed += TheClock().Delta()) {
    backTexture_->SetColour({0, 0, 0, from + (to - from) * elapsed / interval});
    co_await NextFrame();
  }
  // The loop stops short of the end value, so it is set exactly here.
  backTexture_->SetColour({0, 0, 0, to});
  if (finishCall) finishCall();
}

}  // namespace game
