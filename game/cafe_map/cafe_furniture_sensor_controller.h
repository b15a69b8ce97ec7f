#pragma once
// A piece of furniture on the map.

#include <memory>

#include "engine/object/component.h"
#include "engine/object/event.h"
#include "game/cafe_map/cafe_furniture_sensor_model.h"

namespace game {

class CafeFurnitureSensorView;
class CafeFurnitureTouch;
class UICafeMapController;

// Answers the player's touches and keeps the piece's look true to the records. In the player's own café
// pieces are tapped and held; in a visited one he helps on its stoves.
class CafeFurnitureSensorController : public Component {
 public:
  using SensorState = CafeFurnitureSensorModel::SensorState;

  static void Describe(Description& d);

  void Init(UICafeMapController& map, std::shared_ptr<state::FurnitureLayoutData> item);

  const state::FurnitureLayoutData& LayoutData() const { return *model_->layout_data; }
  CafeFurnitureSensorView& View() const { return *View_; }
  // What it shows. A dish that has just come off the fire is CookDone only when its effect is over.
  SensorState State() const { return state_; }
  Event<> on_change_state;

  // Its place or its facing has changed.
  void Place();
  // What cooks or lies on it has changed.
  void OnDishEvent();
  // The player has used or got help points.
  void WhenUpdateHelpCount();

  // --- touches ---
  void OnClickSelect();
  void OnPress();
  void OnRelease();
  void OnDrag();

 private:
  void SetState(SensorState state);
  Routine WatchStove();
  Routine CheckLongPress();
  void Help();
  Routine SendHelp();

  Ref<CafeFurnitureSensorView> View_;
  Ref<UICafeMapController> map_;
  std::unique_ptr<CafeFurnitureSensorModel> model_;
  SensorState state_ = SensorState::TraySupplying;
  RoutineHandle cooking_, holding_;
  bool is_finishing_ = false;  // the finished dish comes out of the pot
  bool was_held_ = false;      // so long that this is no tap any more
  bool was_helped_ = false;    // in this visit, or can't be
};

}  // namespace game
