#pragma once
// Somebody at home in the café: the player's avatar or one of his clerks.

#include "engine/object/event.h"
#include "game/cafe/point.h"
#include "game/characters/part_anim_anim_mng.h"

namespace game {

class CafeMapInfo;

// Stands on its square, breathes and looks round. Its layout is "Cafe/Object/Chara_{0}".
class CafeClerk : public Component {
 public:
  static void Describe(Description& d);

  void Place(const CafeMapInfo& map, Point square);
  PartAnimAnimMng& Looks() const { return *Looks_; }

  // From now on it can be tapped.
  Event<>& DidTap();
  // Says something and is happy for a moment; not again before that is over.
  void PlayTouchReaction(uint64_t cardId, std::function<void()> didEnd);

 private:
  Routine LookRound();

  Ref<PartAnimAnimMng> Looks_;
  bool is_happy_ = false;
};

}  // namespace game
