#pragma once
// People as still pictures: in lists, profiles, banners.

#include "engine/draw/sprite.h"
#include "engine/routine/routine.h"
#include "game/figures/character_look.h"

namespace game {

// Shows somebody's face or the whole of him, as large as its box allows and as fine as it is drawn:
//
//   Face_->CreateFaceTexture(CharacterLook::Customer(order->type, order->character_id));
//
// The pictures are drawn one after the other, whoever asks, and come some frames later, also while the widget
// is switched off. Until then the old one stays; of several that were asked for, the last one comes.
class UIPartAnimationTexture : public Texture {
 public:
  // Who awaits them goes on when the picture is there, and also when it can't be had: then the widget is
  // empty.
  WaitFor CreateFaceTexture(const CharacterLook& look) { return Create(CaptureType::Face, look); }
  WaitFor CreateTexture(const CharacterLook& look) { return Create(CaptureType::Full, look); }

  enum class CaptureType { Full, Face };

 private:
  WaitFor Create(CaptureType type, const CharacterLook& look);

  int requests_ = 0;
};

}  // namespace game
