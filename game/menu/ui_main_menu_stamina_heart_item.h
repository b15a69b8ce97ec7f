#pragma once
// One of the five hearts.

#include "engine/draw/sprite.h"
#include "game/names.h"

namespace game {

class UIMainMenuStaminaHeartItem : public Component {
 public:
  static void Describe(Description& d);

  // There or not, at once. Ends whatever moves.
  void Show(bool on);
  // Fades in, after so many seconds.
  void ComeBack(float delay);
  // Grows, fades and is gone.
  void Burn();

 private:
  Ref<Sprite> HeartSprite_;
  Ref<Object> UseEffectParentObject_, EffectObject_;
};

}  // namespace game
