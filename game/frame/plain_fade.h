#pragma once
// A simple fade, for screens that add it themselves.

#include <functional>

#include "engine/draw/sprite.h"
#include "game/names.h"

namespace game {

// Black over a screen. Doesn't block touches. Does nothing if it is called during a fade.
class PlainFade : public Component {
 public:
  static PlainFade& Create();

  bool IsFading() const { return fade_.IsRunning(); }
  // Darken makes the screen black, Uncover makes it visible again, within `interval` seconds.
  void Darken(float interval, std::function<void()> finish_call = {});
  void Uncover(float interval, std::function<void()> finish_call = {});
  // Both one after the other; `change_timing` is called in the dark.
  void DarkenAndUncover(std::function<void()> change_timing, float interval,
                        std::function<void()> finish_call = {});

 private:
  Routine Fade(float from, float to, float interval, std::function<void()> finish_call);
  Routine Both(std::function<void()> change_timing, float interval, std::function<void()> finish_call);

  FIELDS(Ref<Texture>, BackTexture_);
  RoutineHandle fade_;
};

}  // namespace game
