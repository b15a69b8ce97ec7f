#pragma once
// The characters of the café on show.

#include <memory>
#include <vector>

#include "game/characters/cafe_clerk.h"
#include "state/cafe/cafe_kinds.h"

namespace game {

class CafeMap;
class CharacterCreator;

// Adds customers, clerks and passers to the map, and requests the customers who are due. All of them are
// children of its object.
class CafePeople : public Component {
 public:
  CafePeople();
  ~CafePeople() override;

  // Lets customers come from now on. `map` must already show the café. Name plates are copies of
  // `name_plate`; there are none if that is null.
  void Init(CafeMap& map, Object* name_plate);
  // Puts the clerks on free squares, as far as there are any: the player's avatar and main deck, or those of
  // the visited café.
  void PlaceClerks();
  // Removes everybody while the layout is edited. Afterwards the clerks are back, and customers come again.
  void SetEditMode(bool is_edit_mode);

  // The bubbles with feelings, and the signs to tap a character.
  void ShowSigns(bool is_shown);

  // A clerk was tapped.
  Event<Ref<CafeClerk>> did_clerk_tap;
  Event<wire::Id<wire::Card>, int> did_befriend;
  // A customer was tapped. Not all of them can be.
  Event<std::shared_ptr<state::OrderBase>> did_customer_tap;
  // The owner of a visited café was tapped; not the neighbour, who only talks.
  Event<> did_owner_tap;

  const state::CafeVisits& Visits() const { return *visits_; }

 private:
  void Add(const state::CafeVisitPtr& visit);
  void AddClerk(state::Point square, wire::Id<wire::Card> card, wire::Id<wire::UserCard> owners_card);
  // Removes a good square from `free`, and returns it.
  state::Point TakeSquare(std::vector<state::Point>& free) const;
  Routine LetPeopleCome();
  Routine AskServer();

  const state::FloorPlan* map_ = nullptr;
  std::shared_ptr<state::CafeVisits> visits_;
  std::unique_ptr<CharacterCreator> creator_;
  bool is_edit_mode_ = false;
};

}  // namespace game
