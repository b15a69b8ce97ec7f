#pragma once
// Makes the people of the café.

#include <memory>

#include "game/characters/cafe_clerk.h"
#include "game/characters/cafe_name_plate.h"

namespace game {

class CafeCustomerBase;

// Everybody gets his look, his manners and, if he has a name, his plate. Nobody is seen before his pictures
// are there, but he counts from the beginning.
class CharacterCreator {
 public:
  // People stand below `people`. `map` must outlive this; `name_plate` is what plates are copied from, or
  // null.
  CharacterCreator(Object& people, const state::CafeMapInfo& map,
                   std::shared_ptr<state::UICafeCharacterModel> model, Ref<Object> name_plate)
      : people_(people), map_(map), model_(std::move(model)), name_plate_(name_plate) {}

  // A guest sets out when he can be seen.
  CafeCharacterBase& AddCustomer(const state::CafeVisitPtr& visit);
  void AddPasser(state::PasserData passer);
  // See CafeClerk::Employ.
  CafeClerk& AddClerk(state::Point square, uint64_t id, wire::Id<wire::Card> card);
  // The player: works in his own café, and stands about in others.
  void AddAvatar(state::Point square);
  // The owner of a visited café.
  CafeCharacterBase& AddOwner(state::Point square);

 private:
  CafeCharacterBase& Add(state::Point square);
  // Null if there are no plates here.
  CafeNamePlate* AddPlate(CafeCharacterBase& body, CafeNamePlate::Whose whose, const std::string& name,
                          const std::string& greeting);

  Object& people_;
  const state::CafeMapInfo& map_;
  std::shared_ptr<state::UICafeCharacterModel> model_;
  Ref<Object> name_plate_;
};

}  // namespace game
