#pragma once
// The staff of the café.

#include <memory>

#include "game/characters/cafe_character_base.h"
#include "state/cafe/ui_cafe_character_model.h"

namespace game {

// Works in the café on show: strolls about, hears what guests want, and brings it from the counters. Beside
// it stands a CafeCharacterBase.
class CafeClerkBase : public Component {
 public:
  // `map` must outlive it.
  void Init(const state::CafeMapInfo& map, std::shared_ptr<state::UICafeCharacterModel> model);
  // Begins to work.
  void Work() { Start(Think()); }
  // A guest whom he was about to serve is left to the others.
  void OnDestroy() override { PutBack(); }

 protected:
  CafeCharacterBase& body() const { return *Get<CafeCharacterBase>(); }

 private:
  Routine Think();
  Routine Serve();
  // Looks to one side, for a part of the longest time in seconds.
  Routine LookRound(float longest);
  // One square, to where he is least in the way.
  RoutineOf<bool> Stroll();
  void PutBack();

  const state::CafeMapInfo* map_ = nullptr;
  std::shared_ptr<state::UICafeCharacterModel> model_;
  state::CafeVisitPtr customer_;
};

// A staff card of the café's owner.
class CafeClerk : public CafeClerkBase {
 public:
  // Both are ids of cards: the first names the clerk in requests, the second is the master card.
  void Employ(uint64_t id, uint64_t card_id);
  // Comes with the first of them.
  Event<uint64_t> did_tap;
  // Says something and is happy for a moment; not again before that is over. With `is_up_friendship` hearts
  // tell of the friendship, and of its new level unless that is 0.
  void PlayTouchReaction(bool is_up_friendship, int friendship_level);
  // The player has seen the new level of the friendship. Comes with the master card.
  Event<uint64_t, int> did_befriend;

 private:
  void OnTouch();
  // Whether the player may touch him now.
  bool IsTouchable() const;
  Routine ShowWhenTouchable();
  Routine BeHappy();
  Routine TellOfFriendship(int level);

  uint64_t id_ = 0, card_id_ = 0;
  bool is_helped_ = false;  // by the player, in a visited café
  double asked_ = -1;       // when the server was last asked
};

}  // namespace game
