#pragma once
// What somebody in the café feels.

#include "engine/object/component.h"
#include "state/names.h"

namespace game {

// A bubble over the head with one picture at a time.
class CafeCharacterEmotion : public Component {
 public:
  void SetFlutter() { Show("Heart"); }   // likes the player better than before
  void SetRejoice() { Show("Note"); }    // is pleased
  void SetIsUp() { Show("IsTouchUp"); }  // would like to be tapped
  void DisableIcon();

 private:
  void Show(std::string_view picture);
};

}  // namespace game
