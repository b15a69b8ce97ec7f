#pragma once
// The feelings of characters in the café.

#include "engine/object/object.h"
#include "game/names.h"

namespace game {

enum class Feeling {
  Fond,  // likes the player more than before
  Pleased,
  Inviting,  // can be tapped
  Troubled
};

// A bubble over the head, with one feeling at a time.
class CafeCharacterEmotion : public Component {
 public:
  // Shows a feeling for three seconds.
  void Show(Feeling feeling);
  // Shows a feeling until Hide, or until the next one.
  void Keep(Feeling feeling);
  void Hide() { object().SetActive(false); }

  bool IsTroubled() const;
};

}  // namespace game
