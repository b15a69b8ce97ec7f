#pragma once
// Somebody at home in the café: the player's avatar or one of his clerks.

#include "engine/object/event.h"
#include "game/characters/part_anim_anim_mng.h"
#include "state/cafe/point.h"

namespace game {

class CafeCharacterEmotion;
class CafeMapInfo;

// Stands on its square, breathes and looks round. Its layout is "Cafe/Object/Chara_{0}".
class CafeClerk : public Component {
 public:
  static void Describe(Description& d);

  void Place(const CafeMapInfo& map, Point square);
  PartAnimAnimMng& Looks() const { return *Looks_; }

  // From now on it is the clerk of a master card: it can be tapped, and shows when it would like that.
  void Employ(uint64_t cardId);
  // Comes with the card.
  Event<uint64_t> DidTap;
  // Says something and is happy for a moment; not again before that is over. With `isUpIntimacy` hearts tell
  // of the friendship, and of its new level unless that is 0; `didEnd` runs after them.
  void PlayTouchReaction(bool isUpIntimacy, int intimacyLv, std::function<void()> didEnd);

  void OnTouchCharacter() { DidTap(card_id_); }

 private:
  Routine LookRound();

  Ref<PartAnimAnimMng> Looks_;
  Ref<CafeCharacterEmotion> Emotion_;
  uint64_t card_id_ = 0;  // 0: the player himself
  bool is_happy_ = false;
};

}  // namespace game
