#pragma once
// The customers of the café.

#include <memory>

#include "game/characters/cafe_character.h"
#include "state/cafe/cafe_visits.h"

namespace game {

// Runs one visit, from arriving to leaving, and then destroys its object. The customer's body is the
// CafeCharacter on the same object.
class CafeCustomer : public Component {
 public:
  // `map` must outlive it.
  void Init(const state::FloorPlan& map, std::shared_ptr<state::CafeVisits> visits,
            state::CafeVisitPtr visit);
  // Starts the visit as soon as the customer is visible.
  void SetOut(CharacterLook look);
  // Frees the customer's chair, however the visit ends.
  void OnDestroy() override;

  state::CafeVisit& visit() const { return *visit_; }

 protected:
  // The whole visit. Must not end before the customer has left.
  virtual Routine Visit() = 0;

  CafeCharacter& body() const { return *Get<CafeCharacter>(); }
  state::CafeVisits& visits() const { return *visits_; }
  const state::FloorPlan& map() const { return *map_; }

  // Walks from the end of the street to the door.
  Routine ComeIn();
  // Sits down on the chair, facing the table.
  void SitDown();
  // Gets up and goes to the door.
  Routine GoOut();
  // Shows a bubble with the customer's mood.
  void ShowMood();
  // Walks from the door to the end of the street.
  Routine GoHome();

 private:
  const state::FloorPlan* map_ = nullptr;
  std::shared_ptr<state::CafeVisits> visits_;
  state::CafeVisitPtr visit_;
};

// An ordinary customer, or one who represents another player: looks for a chair, eats one dish and leaves.
// Without service, the customer takes a dish after three minutes, or gives up.
class CafeNormalCustomer : public CafeCustomer {
 private:
  Routine Visit() override;
  RoutineOf<bool> FindSeat();
  Routine LookAbout();
  Routine Eat();
};

// A takeout customer: queues at the shop front until the order is delivered.
class CafeTakeoutCustomer : public CafeCustomer {
 private:
  Routine Visit() override;
};

}  // namespace game
