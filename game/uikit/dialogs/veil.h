#pragma once
// The dark behind a window.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

class UIDialogViewBase;

// Covers the whole screen while its window grows and shrinks, and comes with it. When the window has gone it
// stays for a moment and fades: if another one opens by then, the screen doesn't light up between them.
// Stands on the sprite of the layouts' part `veil`.
class Veil : public Component {
 public:
  void OnStart() override;
  void OnAfterFrame(float delta) override;

 private:
  // The window has gone from the screen; its darkness goes by itself.
  void LeaveBehind() const;

  Ref<UIDialogViewBase> window_;
};

}  // namespace game
