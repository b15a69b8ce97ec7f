#pragma once
// The eye over the café's map.

#include "engine/app/input.h"
#include "engine/object/component.h"
#include "engine/ui/touch_area.h"
#include "game/names.h"

namespace game {

// Fingers leave the café's view alone for as long as one lives, as they do while a window is open.
class CameraHeld {
 public:
  CameraHeld() { ++count_; }
  ~CameraHeld() { --count_; }
  CameraHeld(const CameraHeld&) = delete;
  CameraHeld& operator=(const CameraHeld&) = delete;
  static bool IsAny() { return count_ > 0; }

 private:
  inline static int count_ = 0;
};

// Moves the camera that stands on the same object. One finger scrolls the map, which then glides on a little;
// two fingers or the wheel zoom. Fingers that begin on something else than the map, such as a button, do
// nothing here. Switched off, it stays as it is.
class CafeCameraController : public Component {
 public:
  // It never shows what lies outside these two corners of the map; `left_up` is the one with the larger x and
  // y.
  void Init(Vec2 left_up, Vec2 right_down);

  // 1 shows things as large as the screen's own; more shows more, and smaller.
  float ViewSize() const;
  // How far the player moves it in this frame, in units of the map.
  Vec2 MoveValue() const { return move_; }
  // Glides to a place of the map; who awaits it goes on when it rests. Until then fingers don't move it.
  WaitFor FocusMove(Vec2 place);
  // Fingers that begin on this area move the map, too, although it lies over it; null for none.
  void SetCover(const TouchArea* area) { cover_ = area; }
  // Sees the whole café, from far away.
  void ShowWholeCafe() { Look({}, 1.5f); }
  // While the layout is edited the view goes further down, for the room must lie above the list of furniture.
  // It glides there, and afterwards back to where it was.
  void SetEditMode(bool is_edit);

  void OnFrame(float delta) override;

 private:
  void ReadFingers();
  void Pinch(const Touch& one, const Touch& other, bool is_new);
  bool IsOnMap(Vec2 pixel) const;
  // As near to a place as the map's ends let it come; the second also knows how far the edit may go beyond.
  Vec2 WithinMap(Vec2 place) const;
  Vec2 Within(Vec2 place) const;
  Vec2 PlaceOfEdit() const;
  void Look(Vec2 place, float size);
  Routine Glide(Vec2 place);

  Vec2 left_up_, right_down_;
  const TouchArea* cover_ = nullptr;  // never followed
  bool is_edit_ = false;              // until it is back from there
  Vec2 before_edit_;                  // where it was
  std::vector<int> fingers_;          // those that began on the map
  Vec2 move_;
  Vec2 area_;               // of the screen, as it was seen last
  float zoom_ = 0;          // what the size changes by in this frame
  float pinched_from_ = 0;  // units between the fingers when they came or last rested
  RoutineHandle focus_;
};

}  // namespace game
