#pragma once
// What somebody in the café feels.

#include "engine/object/object.h"
#include "game/names.h"

namespace game {

enum class Feeling {
  Fond,  // of the player, more than before
  Pleased,
  Inviting,  // would like to be tapped
  Troubled
};

// A bubble over the head, with one feeling at a time.
class CafeCharacterEmotion : public Component {
 public:
  // For three seconds.
  void Show(Feeling feeling);
  // Until Hide, or until another one is shown.
  void Keep(Feeling feeling);
  void Hide() { object().SetActive(false); }

  bool IsTroubled() const;
};

}  // namespace game
