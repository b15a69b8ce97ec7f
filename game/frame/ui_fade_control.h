#pragma once
// A plain fade for screens that place it themselves.

#include <functional>

#include "engine/draw/sprite.h"
#include "state/names.h"

namespace game {

// Black over a screen. It keeps no touches, and a call while a fade runs does nothing.
class UIFadeControl : public Component {
 public:
  static void Describe(Description& d);
  static UIFadeControl& Create();

  bool isFading() const { return fade_.IsRunning(); }
  // Darkens the screen, or brings it back, in so many seconds.
  void FadeIn(float interval, std::function<void()> finishCall = {});
  void FadeOut(float interval, std::function<void()> finishCall = {});
  // Both one after the other; `changeTimming` is called in the dark.
  void FadeInOut(std::function<void()> changeTimming, float interval, std::function<void()> finishCall = {});

 private:
  Routine Fade(float from, float to, float interval, std::function<void()> finishCall);
  Routine Both(std::function<void()> changeTimming, float interval, std::function<void()> finishCall);

  Ref<Texture> backTexture_;
  RoutineHandle fade_;
};

}  // namespace game
