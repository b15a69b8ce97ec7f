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

// Collects the visible objects, sorts them by cameras, panels and depths, and draws them.
class Renderer {
 public:
  // Draws everything visible, into the cameras' targets and the window. Returns false if the window already
  // shows this picture and needn't be presented again.
  bool Draw();
  // Draws the window again even if nothing has changed. Call it when the window has lost its content, and
  // before taking a screenshot of it.
  void DrawAnew() { ground_.DrawAnew(); }
  // If false, frames are sorted but not drawn: touches still work, the picture stays as it is.
  bool is_watched = true;
  // True if the last frame had all its pictures. Those that are still loading are left out, so a new screen
  // is best shown once this is true.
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
  // A panel as seen by one camera.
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

  // Starts a frame. The first group is for objects in no panel.
  void Begin(const View& view);
  // Adds a group with the settings of an earlier one.
  Group& AddGroup(size_t like);
  void EnterCamera(const Camera& camera, size_t in);
  void EnterPanel(const Panel& panel, size_t in);
  void Walk(const Object& object, size_t in);
  void DrawTargets();
  bool DrawGroups(const Sheet* target);

  Canvas canvas_;
  StillGround ground_;         // of the window
  std::vector<Group> groups_;  // `used_` in this frame; the others keep their memory
  size_t used_ = 0;
  bool is_complete_ = true;
  std::vector<Group*> sorted_;
  int place_ = 0;
};
Renderer& TheRenderer();

}  // namespace engine
