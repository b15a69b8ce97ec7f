#pragma once
// People as still pictures: in lists, profiles, banners.

#include <functional>

#include "engine/draw/sprite.h"
#include "game/figures/character_look.h"

namespace game {

// Shows somebody's face or the whole of him, as large as its box allows and as fine as it is drawn:
//
//   Face_->CreateFaceTexture(CharacterLook::Customer(order->Type, order->CharacterId));
//
// The pictures are drawn one after the other, whoever asks, and come some frames later, also while the widget
// is switched off. Until then the old one stays; of several that were asked for, the last one comes.
class UIPartAnimationTexture : public Texture {
 public:
  // `when_done` runs when the picture is there, and also when it can't be had: then the widget is empty.
  using DidEnd = std::function<void()>;

  void CreateFaceTexture(const CharacterLook& look, DidEnd when_done = {}) {
    Create(CaptureType::Face, look, std::move(when_done));
  }
  void CreateTexture(const CharacterLook& look, DidEnd when_done = {}) {
    Create(CaptureType::Full, look, std::move(when_done));
  }

  enum class CaptureType { Full, Face };

 private:
  void Create(CaptureType type, const CharacterLook& look, DidEnd when_done);

  int requests_ = 0;
};

}  // namespace game
