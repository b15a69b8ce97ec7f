#pragma once
// The dark background of a window.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

class WindowPanel;

// Covers the whole screen, and fades in with its window. When the window has closed it stays for a moment and
// then fades out: if another window opens meanwhile, the screen stays dark. Belongs to the sprite of the
// layouts' part `veil`.
class Veil : public Component {
 public:
  void OnStart() override;
  void OnAfterFrame(float delta) override;

 private:
  // The window has closed: leaves a copy of the veil that fades out by itself.
  void LeaveBehind() const;

  Ref<WindowPanel> window_;
};

}  // namespace game
