#pragma once
// A simple fade, for screens that add it themselves.

#include <functional>

#include "engine/draw/sprite.h"
#include "game/names.h"

namespace game {

// Black over a screen. Doesn't block touches. Does nothing if it is called during a fade.
class UIFadeControl : public Component {
 public:
  static void Describe(Description& d);
  static UIFadeControl& Create();

  bool IsFading() const { return fade_.IsRunning(); }
  // FadeIn makes the screen black, FadeOut makes it visible again, within `interval` seconds.
  void FadeIn(float interval, std::function<void()> finish_call = {});
  void FadeOut(float interval, std::function<void()> finish_call = {});
  // Both one after the other; `change_timing` is called in the dark.
  void FadeInOut(std::function<void()> change_timing, float interval, std::function<void()> finish_call = {});

 private:
  Routine Fade(float from, float to, float interval, std::function<void()> finish_call);
  Routine Both(std::function<void()> change_timing, float interval, std::function<void()> finish_call);

  Ref<Texture> BackTexture_;
  RoutineHandle fade_;
};

}  // namespace game
