#pragma once
// The clerks of the café.

#include <memory>

#include "game/api/clerk_api.h"
#include "game/characters/cafe_character.h"
#include "state/cafe/cafe_visits.h"

namespace game {

// Works in the café on show: walks around, takes the customers' orders and brings the dishes from the
// trays. The body is the CafeCharacter on the same object.
class CafeWorker : public Component {
 public:
  // `map` must outlive it.
  void Init(const state::FloorPlan& map, std::shared_ptr<state::CafeVisits> visits);
  void Work() { Start(Think()); }
  // A customer who was about to be served is left to the other clerks.
  void OnDestroy() override { PutBack(); }

 protected:
  CafeCharacter& body() const { return *Get<CafeCharacter>(); }

 private:
  Routine Think();
  Routine Serve();
  // Looks to one side, for a random part of `longest` seconds.
  Routine LookRound(float longest);
  // Walks one square, to where the clerk is least in the way.
  RoutineOf<bool> Stroll();
  void PutBack();

  const state::FloorPlan* map_ = nullptr;
  std::shared_ptr<state::CafeVisits> visits_;
  state::CafeVisitPtr customer_;
};

// A staff card of the café's owner.
class CafeClerk : public CafeWorker {
 public:
  void Employ(wire::Id<wire::Card> card, wire::Id<wire::UserCard> owners_card);
  // The master card. It names the player's own clerks in requests.
  wire::Id<wire::Card> Card() const { return card_; }
  // The card as its owner has it. It names the clerks of other players in requests.
  wire::Id<wire::UserCard> OwnersCard() const { return owners_card_; }

  Event<> did_tap;
  // The player helps the clerk, which is possible once during a visit.
  void NoteHelp() { is_helped_ = true; }
  // The clerk says something and is happy for a moment; does nothing if that is still going on. Hearts show
  // that the friendship has grown, and its new level.
  void PlayTouchReaction(ClerkApi::Friendship friendship);
  // The player has seen the new level of the friendship.
  Event<wire::Id<wire::Card>, int> did_befriend;

 private:
  void OnTouch();
  // Whether the player may touch the clerk now.
  bool IsTouchable() const;
  Routine ShowWhenTouchable();
  Routine BeHappy();
  Routine TellOfFriendship(int level);

  wire::Id<wire::Card> card_;
  wire::Id<wire::UserCard> owners_card_;
  bool is_helped_ = false;  // by the player, in a visited café
  double asked_ = -1;       // when the server was last asked
};

}  // namespace game
