#pragma once
// The camera of the café's map.

#include <vector>

#include "engine/app/input.h"
#include "engine/object/component.h"
#include "engine/ui/touch_area.h"
#include "game/uikit/counting_lock.h"

namespace game {

// While one exists, touches don't move the camera. The same applies while a window is open.
struct CameraHeld : Holder<CameraHeld> {};

// Moves the camera on the same object. One finger scrolls the map, which then glides on a little; two fingers
// or the wheel zoom. Touches that begin on anything else than the map, such as a button, are ignored. While
// this is disabled, the camera doesn't move.
class CafeCamera : public Component {
 public:
  // Limits the view to the area between these corners of the map; `left_up` has the larger x and y.
  void Init(Vec2 left_up, Vec2 right_down);

  // The zoom: 1 is the scale of the screen's own objects; a larger value shows more of the map.
  float ViewSize() const;
  // How far the player moves the camera in this frame, in units of the map.
  Vec2 MoveValue() const { return move_; }
  // Glides to a position on the map; can be awaited. Touches don't move the camera meanwhile.
  WaitFor FocusMove(Vec2 place);
  // While this area covers the map, touches that begin on it move the map, too; the player can zoom out until
  // the largest café fits into the middle of the screen, and move it there. Null for none: the view is where
  // it was before.
  void SetCover(const TouchArea* area);
  // Shows the middle of the map from afar.
  void ShowFromAfar() { Look({}, 1.5f); }
  // While the layout is edited, moves the view down, so that the room is above the list of furniture.
  // Afterwards glides back.
  void SetEditMode(bool is_edit);

  void OnFrame(float delta) override;

 private:
  void ReadFingers();
  void Pinch(const Touch& one, const Touch& other, bool is_new);
  bool IsOnMap(Vec2 pixel) const;
  // The nearest position within the map's limits; Within also allows for the layout edit and for a cover.
  Vec2 WithinMap(Vec2 place) const;
  Vec2 Within(Vec2 place) const;
  Vec2 PlaceOfEdit() const;
  void Look(Vec2 place, float size);
  Routine Glide(Vec2 place);

  Vec2 left_up_, right_down_;
  const TouchArea* cover_ = nullptr;  // only compared, never dereferenced
  bool is_edit_ = false;              // until the camera is back
  Vec2 before_;                       // the camera's position before the layout edit or the cover
  float size_before_ = 1;             // the zoom before the cover
  std::vector<int> fingers_;          // those that began on the map
  Vec2 move_;
  Vec2 area_;               // of the screen, at the last frame
  float zoom_ = 0;          // what the size changes by in this frame
  float pinched_from_ = 0;  // distance of the fingers when they came or last rested, in units
  RoutineHandle focus_;
};

}  // namespace game
