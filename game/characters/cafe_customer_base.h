#pragma once
// The guests of the café.

#include <memory>

#include "game/characters/cafe_character_base.h"
#include "state/cafe/ui_cafe_character_model.h"

namespace game {

// Tells one visit, from the street back to the street, and then takes its object away. The guest's body is
// the CafeCharacterBase on the same object.
class CafeCustomerBase : public Component {
 public:
  // `map` must outlive it.
  void Init(const state::CafeMapInfo& map, std::shared_ptr<state::UICafeCharacterModel> model,
            state::CafeVisitPtr visit);
  // Begins the visit as soon as he can be seen.
  void SetOut(CharacterLook look);
  // Everything that the model gave him goes back to it, however the visit ends.
  void OnDestroy() override;

  state::CafeVisit& visit() const { return *visit_; }

 protected:
  // The whole visit. It may not end before he has left.
  virtual Routine Visit() = 0;

  CafeCharacterBase& body() const { return *Get<CafeCharacterBase>(); }
  state::UICafeCharacterModel& model() const { return *model_; }
  const state::CafeMapInfo& map() const { return *map_; }

  // From the end of the street to the door.
  Routine ComeIn();
  // On his chair, with the face to the table.
  void SitDown();
  // Gets up and goes to the door.
  Routine GoOut();
  // With a bubble that tells how he liked it.
  void ShowMood();
  // From the door to the end of the street.
  Routine GoHome();

 private:
  const state::CafeMapInfo* map_ = nullptr;
  std::shared_ptr<state::UICafeCharacterModel> model_;
  state::CafeVisitPtr visit_;
};

// An ordinary guest, or one who stands for another player: looks for a chair, eats one dish and goes. Who
// isn't served helps himself after three minutes, or gives up.
class CafeNormalCustomer : public CafeCustomerBase {
 private:
  Routine Visit() override;
  RoutineOf<bool> FindSeat();
  Routine LookAbout();
  Routine Eat();
};

// Takes something home: queues at the shop window until he has it.
class CafeTakeoutCustomer : public CafeCustomerBase {
 private:
  Routine Visit() override;
};

}  // namespace game
