#pragma once
// Draws the scene.

#include <vector>

#include "engine/draw/camera.h"
#include "engine/draw/canvas.h"
#include "engine/draw/panel.h"
#include "engine/draw/still_ground.h"
#include "engine/draw/touch_target.h"
#include "engine/draw/widget.h"

namespace engine {

// Walks the visible objects, sorts them by cameras, panels and depths, and draws them.
class Renderer {
 public:
  // Everything visible, into the cameras' targets and the window.
  void Draw();
  // Without anybody who watches, frames are only put together: touches find their way, the picture stays old.
  bool is_watched = true;
  // Whether the last frame had all its pictures; those still on their way are left out. A new screen is best
  // shown once this is true.
  bool IsComplete() const { return is_complete_; }
  // What the window shows.
  static Pixels Photograph();
  // What one camera sees now, in the size of its view.
  static Pixels Photograph(const Camera& camera);

  // See touch_target.h.
  std::vector<TouchTarget*> TargetsAt(Vec2 pixel) const;

 private:
  struct Item {
    Widget* widget;
    int depth, place;
  };
  struct Touchable {
    Ref<TouchTarget> target;
    int depth, place;
  };
  // A panel as one camera sees it.
  struct Group {
    Sheet* target = nullptr;  // null: the window
    int camera_order = 0;
    PanelOrder order = kNoPanel;
    int place = 0;
    View view;
    Clip clip;
    std::vector<Item> items;
    std::vector<Touchable> touchables;
  };

  // Forgets the last frame; the first group is for what stands in no panel.
  void Begin(const View& view);
  // A new group like an earlier one.
  Group& AddGroup(size_t like);
  void EnterCamera(const Camera& camera, size_t in);
  void EnterPanel(const Panel& panel, size_t in);
  void Walk(const Object& object, size_t in);
  void DrawTargets();
  void DrawGroups(const Sheet* target);

  Canvas canvas_;
  StillGround ground_;         // of the window
  std::vector<Group> groups_;  // `used_` are of this frame, the others keep their memory for later ones
  size_t used_ = 0;
  bool is_complete_ = true;
  std::vector<Group*> sorted_;
  int place_ = 0;
};
Renderer& TheRenderer();

}  // namespace engine
