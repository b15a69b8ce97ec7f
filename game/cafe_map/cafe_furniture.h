#pragma once
// A piece of furniture on the map.

#include <memory>

#include "engine/object/component.h"
#include "engine/object/event.h"
#include "game/cafe_map/cafe_furniture_contents.h"

namespace game {

class CafeFurnitureLook;
class CafeMap;

// Handles the player's touches, and keeps the piece's look in line with the records. In the player's own
// café, pieces can be tapped and held; in a visited one, the player can help on the stoves.
class CafeFurniture : public Component {
 public:
  using KitchenState = CafeFurnitureContents::KitchenState;

  void Init(CafeMap& map, std::shared_ptr<state::FurniturePiece> item);

  const state::FurniturePiece& Record() const { return *contents_->record; }
  CafeFurnitureLook& Look() const { return *View_; }
  // The state on show. After cooking, it becomes Finished only when the dish has come out of the pot.
  KitchenState State() const { return state_; }
  Event<> on_change_state;

  // Call it after its position or its direction has changed.
  void Place();
  // Call it after the cooking or the dish on it has changed.
  void ShowDishes();
  // Call it after the number of help points has changed.
  void ShowHelpIcon();

  // --- touches ---
  HANDLER(OnTap);
  HANDLER(OnPress);
  HANDLER(OnRelease);
  HANDLER(OnDrag);

 private:
  void SetState(KitchenState state);
  Routine WatchStove();
  Routine CheckLongPress();
  void Help();
  Routine SendHelp();

  FIELDS(Ref<CafeFurnitureLook>, View_);
  Ref<CafeMap> map_;
  std::unique_ptr<CafeFurnitureContents> contents_;
  KitchenState state_ = KitchenState::FullTray;
  RoutineHandle cooking_, holding_;
  bool is_finishing_ = false;  // the finished dish comes out of the pot
  bool was_held_ = false;      // long enough not to be a tap any more
  bool was_helped_ = false;    // in this visit, or help isn't possible
};

}  // namespace game
