#pragma once
// Things that the player takes to another place.

#include <functional>
#include <vector>

#include "engine/ui/drag_item.h"
#include "state/names.h"

namespace game {

// Tells its owner of each drag. None survives that the player leaves the game for something else.
class UIDragDropItemEx : public DragItem {
 public:
  static void Describe(Description& d);

  // `didDragMove` gets the way since the last call, in units of the screen. The finger lets go, then the drag
  // is over.
  void EntryCallBacks(std::function<void()> didDragStart, std::function<void(Vec2)> didDragMove,
                      std::function<void()> didDragRelease, std::function<void()> didDragEnd);

  void OnPause(bool paused) override;

 protected:
  void OnDragDropStart() override;
  void OnDragDropMove(Vec2 way) override;
  void OnDragDropRelease(Object* surface) override;
  void OnDragDropEnd() override;

 private:
  void Slide(Vec2 way);

  std::vector<Ref<Object>> SlideObject_;  // these make room meanwhile,
  Vec2 SlideValue_;                       // by so much
  std::function<void()> didDragStart_, didDragRelease_, didDragEnd_;
  std::function<void(Vec2)> didDragMove_;
};

}  // namespace game
