#pragma once
// The people of the café on show.

#include <map>
#include <memory>

#include "game/characters/cafe_clerk.h"
#include "state/cafe/cafe_define.h"

namespace game {

class CharacterCreator;
class UICafeMapController;

// Brings guests, staff and passers-by onto the map, and asks the server for guests who are due. They stand
// below its object.
class UICafeCharacterController : public Component {
 public:
  UICafeCharacterController();
  ~UICafeCharacterController() override;

  // From now on guests come. `map` shows the café already; `name_plate` is what name plates are copied from,
  // or null.
  void Init(UICafeMapController& map, Object* name_plate);
  // Puts the staff on free squares, as many as there are: the player and the clerks of his deck, or whoever
  // stands in the visited café.
  void DeployClerk();
  // While the layout is edited nobody is there. Afterwards the staff is back, and guests come again.
  void SetEditMode(bool is_edit_mode);

  // What people feel, and that they would like to be tapped.
  void ShowSigns(bool is_shown);

  // A clerk was tapped: the player's by the master card, another player's by the owner's card, as requests
  // name them.
  Event<uint64_t> did_clerk_tap;
  // The same clerk is glad about it; nothing happens if he has gone. See CafeClerk.
  void PlayTouchReaction(uint64_t id, ClerkApi::Friendship friendship);
  Event<wire::Id<wire::Card>, int> did_befriend;
  // A guest was tapped who can be.
  Event<std::shared_ptr<state::OrderBase>> did_customer_tap;
  // The owner of a visited café was tapped; not the neighbour, who only talks.
  Event<> did_owner_tap;

  const state::UICafeCharacterModel& Model() const { return *model_; }

 private:
  void Add(const state::CafeVisitPtr& visit);
  void AddClerk(state::Point square, uint64_t id, wire::Id<wire::Card> card);
  // Takes a good one out of the free squares.
  state::Point TakeSquare(std::vector<state::Point>& free) const;
  Routine LetPeopleCome();
  Routine AskServer();

  const state::CafeMapInfo* map_ = nullptr;
  std::shared_ptr<state::UICafeCharacterModel> model_;
  std::unique_ptr<CharacterCreator> creator_;
  std::map<uint64_t, Ref<CafeClerk>> clerks_;  // as did_clerk_tap names them
  bool is_edit_mode_ = false;
};

}  // namespace game
