#pragma once
// Characters as still pictures: in lists, profiles, banners.

#include "engine/draw/sprite.h"
#include "engine/routine/routine.h"
#include "game/figures/character_look.h"

namespace game {

// Shows a character's face or the whole character, as large as the widget's box allows, at the resolution of
// the screen:
//
//   Face_->ShowFace(CharacterLook::Customer(order->type, order->character_id));
//
// The pictures of all widgets are drawn one after the other, and appear some frames later, even if the widget
// is inactive. Until then the old one stays. If several were requested, the last one wins.
class Portrait : public Texture {
 public:
  // Can be awaited until the picture appears, or is found to be unavailable: then the widget is empty.
  WaitFor ShowFace(const CharacterLook& look) { return Create(CaptureType::Face, look); }
  WaitFor ShowWhole(const CharacterLook& look) { return Create(CaptureType::Full, look); }

  enum class CaptureType { Full, Face };

 private:
  WaitFor Create(CaptureType type, const CharacterLook& look);

  int requests_ = 0;
};

}  // namespace game
