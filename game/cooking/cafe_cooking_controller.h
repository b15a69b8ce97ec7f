#pragma once
// Finished dishes in the player's café.

#include "engine/object/component.h"
#include "game/names.h"

namespace state {
class CookingData;
class FurniturePiece;
class StoveData;
}  // namespace state
namespace game {

class UICafeMapController;

// Moves dishes from the stoves to the counters or into the stock, or gives them away, and lets the customers
// eat and pay. Asks the player at each step. If the player cancels, or the server refuses, nothing changes.
class CafeCookingController : public Component {
 public:
  // Starts to serve the customers, except while the layout of this map is edited.
  void Init(UICafeMapController& map);

  // --- the player has tapped ---
  // A stove: takes finished dishes off, or else starts a new cooking.
  void AddCooking(const state::FurniturePiece& stove);
  // A counter: shows what is on it, and fills it up.
  void AddDish(std::shared_ptr<state::FurniturePiece> counter);

 private:
  using Cooking = std::shared_ptr<state::CookingData>;
  using Stove = std::shared_ptr<state::StoveData>;

  Routine ServeCustomers();
  Routine TakeOff(Stove stove);
  // False if the player wants to choose again.
  RoutineOf<bool> ToTray(Stove stove, Cooking cooking, int stockable);
  Routine ToStock(Stove stove, Cooking cooking);
  RoutineOf<bool> Away(Stove stove, Cooking cooking);
  Routine ShowTray(std::shared_ptr<state::FurniturePiece> counter);

  Ref<UICafeMapController> map_;
  RoutineHandle talk_;  // the current dialog with the player; only one at a time
  std::shared_ptr<void> hears_grades_;
};

}  // namespace game
