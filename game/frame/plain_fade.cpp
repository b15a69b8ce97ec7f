/*
 * Fades a black texture by its alpha, one step a frame, in a routine held by fade_. A call during
 * a running fade is dropped together with its callbacks, so callers can't count on finish_call
 * then.
 */
#include "game/frame/plain_fade.h"

#include <utility>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"

namespace game {

COMPONENT(PlainFade)

PlainFade& PlainFade::Create() {
  return *InstantiateAs<PlainFade>("frame/PlainFade");
}

void PlainFade::Darken(float interval, std::function<void()> finish_call) {
  if (!IsFading()) fade_ = Start(Fade(0, 1, interval, std::move(finish_call)));
}

void PlainFade::Uncover(float interval, std::function<void()> finish_call) {
  if (!IsFading()) fade_ = Start(Fade(1, 0, interval, std::move(finish_call)));
}

void PlainFade::DarkenAndUncover(std::function<void()> change_timing, float interval,
                                 std::function<void()> finish_call) {
  if (!IsFading()) fade_ = Start(Both(std::move(change_timing), interval, std::move(finish_call)));
}

Routine PlainFade::Both(std::function<void()> change_timing, float interval,
                        std::function<void()> finish_call) {
  // The change is the first fade's finish call, so it runs at full black, before uncovering
  // starts.
  co_await Fade(0, 1, interval, std::move(change_timing));
  co_await Fade(1, 0, interval, std::move(finish_call));
}

Routine PlainFade::Fade(float from, float to, float interval, std::function<void()> finish_call) {
  // With an interval of 0.5, darkening reaches alpha 0.5 after 0.25 seconds. An interval of 0
  // skips the loop, and so the division.
  for (float elapsed = 0; elapsed < interval; elapsed += TheClock().Delta()) {
    BackTexture_->SetColour({0, 0, 0, from + (to - from) * elapsed / interval});
    co_await NextFrame();
  }
  // The loop ends before it has drawn the last value, so it is set here exactly.
  BackTexture_->SetColour({0, 0, 0, to});
  if (finish_call) finish_call();
}

}  // namespace game
