#pragma once
// A piece of furniture on the map.

#include <memory>

#include "engine/object/component.h"
#include "engine/object/event.h"
#include "game/cafe_map/cafe_piece_model.h"

namespace game {

class CafePieceView;
class UICafeMapController;

// Answers the player's touches and keeps the piece's look true to the records. In the player's own café
// pieces are tapped and held; in a visited one he helps on its stoves.
class CafePieceController : public Component {
 public:
  using SensorState = CafePieceModel::SensorState;

  void Init(UICafeMapController& map, std::shared_ptr<state::FurniturePiece> item);

  const state::FurniturePiece& LayoutData() const { return *model_->layout_data; }
  CafePieceView& View() const { return *View_; }
  // What it shows. A dish that is done becomes CookDone only when it has come out of the pot.
  SensorState State() const { return state_; }
  Event<> on_change_state;

  // Its place or its facing has changed.
  void Place();
  // What cooks or lies on it has changed.
  void OnDishEvent();
  // The player has used or got help points.
  void WhenUpdateHelpCount();

  // --- touches ---
  HANDLER(OnClickSelect);
  HANDLER(OnPress);
  HANDLER(OnRelease);
  HANDLER(OnDrag);

 private:
  void SetState(SensorState state);
  Routine WatchStove();
  Routine CheckLongPress();
  void Help();
  Routine SendHelp();

  FIELDS(Ref<CafePieceView>, View_);
  Ref<UICafeMapController> map_;
  std::unique_ptr<CafePieceModel> model_;
  SensorState state_ = SensorState::TraySupplying;
  RoutineHandle cooking_, holding_;
  bool is_finishing_ = false;  // the finished dish comes out of the pot
  bool was_held_ = false;      // so long that this is no tap any more
  bool was_helped_ = false;    // in this visit, or can't be
};

}  // namespace game
