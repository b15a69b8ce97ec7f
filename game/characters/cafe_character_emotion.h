#pragma once
// What somebody in the café feels.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// A bubble over the head with one picture at a time. It goes after three seconds, or stays until DisableIcon.
class CafeCharacterEmotion : public Component {
 public:
  void SetFlutter(bool stays = false) { SetIcon("Heart", stays); }  // likes the player better than before
  void SetRejoice(bool stays = false) { SetIcon("Note", stays); }   // is pleased
  void SetTouchable(bool stays = false) { SetIcon("IsTouchUp", stays); }  // would like to be tapped
  void SetTrouble(bool stays = false) { SetIcon("Sprite", stays); }
  void DisableIcon();

  bool IsTrouble() const;

 private:
  void SetIcon(std::string_view picture, bool stays);
};

}  // namespace game
