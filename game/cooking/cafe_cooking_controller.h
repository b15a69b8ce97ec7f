#pragma once
// What happens to finished dishes in the player's café.

#include "engine/object/component.h"
#include "game/names.h"

namespace state {
class CookingData;
class FurniturePiece;
class StoveData;
}  // namespace state
namespace game {

class UICafeMapController;

// Takes dishes from the stoves to the counters, into the stock or away, and lets the guests eat and pay. The
// player is asked on the way; what he leaves half way, and what the server refuses, stays as it was.
class CafeCookingController : public Component {
 public:
  // From now on guests eat, except while the layout of this map is being edited.
  void Init(UICafeMapController& map);

  // --- the player has tapped ---
  // A stove: finished dishes are taken off, else a new cooking begins.
  void AddCooking(const state::FurniturePiece& stove);
  // A counter: shows what is on it, and fills it up.
  void AddDish(std::shared_ptr<state::FurniturePiece> counter);

 private:
  using Cooking = std::shared_ptr<state::CookingData>;
  using Stove = std::shared_ptr<state::StoveData>;

  Routine ServeCustomers();
  Routine TakeOff(Stove stove);
  // False: the player wants to think about it once more.
  RoutineOf<bool> ToTray(Stove stove, Cooking cooking, int stockable);
  Routine ToStock(Stove stove, Cooking cooking);
  RoutineOf<bool> Away(Stove stove, Cooking cooking);
  Routine ShowTray(std::shared_ptr<state::FurniturePiece> counter);

  Ref<UICafeMapController> map_;
  RoutineHandle talk_;  // with the player, one at a time
  std::shared_ptr<void> hears_grades_;
};

}  // namespace game
