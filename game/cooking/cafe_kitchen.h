#pragma once
// Finished dishes in the player's café.

#include <memory>

#include "engine/object/component.h"
#include "game/names.h"

namespace state {
class Cooking;
class FurniturePiece;
class Stove;
}  // namespace state
namespace game {

class CafeMap;

// Moves dishes from the stoves to the trays or into the stock, or gives them away, and lets the customers
// eat and pay. Asks the player at each step. If the player cancels, or the server refuses, nothing changes.
class CafeKitchen : public Component {
 public:
  // Starts to serve the customers, except while the layout of this map is edited.
  void Init(CafeMap& map);

  // --- the player has tapped ---
  // A stove: takes finished dishes off, or else starts a new cooking.
  void TapStove(const state::FurniturePiece& stove);
  // A tray: shows what is on it, and fills it up.
  void TapTray(std::shared_ptr<state::FurniturePiece> tray);

 private:
  using Cooking = std::shared_ptr<state::Cooking>;
  using Stove = std::shared_ptr<state::Stove>;

  Routine ServeCustomers();
  Routine TakeOff(Stove stove);
  // False if the player wants to choose again.
  RoutineOf<bool> ToTray(Stove stove, Cooking cooking, int stockable);
  Routine ToStock(Stove stove, Cooking cooking);
  RoutineOf<bool> Donate(Stove stove, Cooking cooking);
  Routine ShowTray(std::shared_ptr<state::FurniturePiece> tray);

  Ref<CafeMap> map_;
  std::shared_ptr<void> hears_grades_;
};

}  // namespace game
