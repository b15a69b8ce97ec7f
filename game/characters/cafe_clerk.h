#pragma once
// The staff of the café.

#include <memory>

#include "game/api/clerk_api.h"
#include "game/characters/cafe_character_base.h"
#include "state/cafe/ui_cafe_character_model.h"

namespace game {

// Works in the café on show: strolls about, hears what guests want, and brings it from the counters. His body
// is the CafeCharacterBase on the same object.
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
  // `id` names him in requests: the master card in the player's own café, else the owner's.
  void Employ(uint64_t id, wire::Id<wire::Card> card);
  // Comes with `id`.
  Event<uint64_t> did_tap;
  // Says something and is happy for a moment; not again before that is over. Hearts tell of a friendship that
  // has grown, and of its new level.
  void PlayTouchReaction(ClerkApi::Friendship friendship);
  // The player has seen the new level of the friendship.
  Event<wire::Id<wire::Card>, int> did_befriend;

 private:
  void OnTouch();
  // Whether the player may touch him now.
  bool IsTouchable() const;
  Routine ShowWhenTouchable();
  Routine BeHappy();
  Routine TellOfFriendship(int level);

  uint64_t id_ = 0;
  wire::Id<wire::Card> card_;
  bool is_helped_ = false;  // by the player, in a visited café
  double asked_ = -1;       // when the server was last asked
};

}  // namespace game
