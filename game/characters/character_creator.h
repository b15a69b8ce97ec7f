#pragma once
// Creates the characters of the café.

#include <memory>
#include <string>
#include <utility>

#include "game/characters/cafe_clerk.h"
#include "game/characters/cafe_name_plate.h"

namespace game {

class CafeCustomer;

// Each character gets a look, a behaviour and, if it has a name, a plate. It is invisible until its pictures
// are loaded, but counts as present from the beginning.
class CharacterCreator {
 public:
  // Characters become children of `people`. `map` must outlive this. Plates are copies of `name_plate`; there
  // are none if that is null.
  CharacterCreator(Object& people, const state::FloorPlan& map, std::shared_ptr<state::CafeVisits> visits,
                   Ref<Object> name_plate)
      : people_(people), map_(map), visits_(std::move(visits)), name_plate_(name_plate) {}

  // The customer sets out as soon as the figure is visible.
  CafeCharacter& AddCustomer(const state::CafeVisitPtr& visit);
  void AddPasser(state::Passer passer);
  // See CafeClerk::Employ.
  CafeClerk& AddClerk(state::Point square, wire::Id<wire::Card> card, wire::Id<wire::UserCard> owners_card);
  // The player's avatar: works in the player's own café, and only stands around in others.
  void AddAvatar(state::Point square);
  // The owner of a visited café.
  CafeCharacter& AddOwner(state::Point square);

 private:
  CafeCharacter& Add(state::Point square);
  // Null if there are no plates here.
  CafeNamePlate* AddPlate(CafeCharacter& body, CafeNamePlate::Whose whose, const std::string& name,
                          const std::string& greeting);

  Object& people_;
  const state::FloorPlan& map_;
  std::shared_ptr<state::CafeVisits> visits_;
  Ref<Object> name_plate_;
};

}  // namespace game
