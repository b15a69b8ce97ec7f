#pragma once
// The panel of every window.

#include <vector>

#include "engine/draw/panel.h"
#include "engine/object/easing.h"
#include "engine/ui/button.h"
#include "game/uikit/windows/panel_priority.h"

namespace game {

// Pops a window in and out, keeps it in front of all others, and enables and disables its buttons together.
// It belongs to the root of the window's layout, so that the whole window grows from its centre.
class WindowPanel : public Component {
 public:
  static void Describe(Description& d);

  // How many windows there are on the screen.
  static int OpenCount() { return open_count_; }
  // A window has opened; the last open one has closed.
  static inline base::Event<> did_open, did_close_all;

  // The panel on this object, or else the first below it; null without any.
  Panel* PanelMain();

  // Scale the window up from 0, with a little overshoot unless it fills the screen, or down to 0. Both take
  // 0.2 seconds, and disable the game's buttons for 0.4 seconds. If another call or the end of the window
  // interrupts them, the routine that awaits them ends.
  Outcome PopIn();
  Outcome PopOut();

  // Enables or disables the listed buttons.
  void SetEnabled(bool on) override;
  // Lists all active buttons at and below `root`. They don't grey out while the window moves.
  void ChangeButtonList(Object& root);
  void ChangeButtonList(std::vector<Ref<Button>> buttons);

  // Lists every panel of the window, the main one first, and puts them on the layer of windows.
  void SetPanelChildren();
  // Puts the window in front of all other panels, and keeps the order of its own.
  virtual void SetHighPriority();

  void OnLayout() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  bool FillsScreen() const;
  Outcome Pop(Vec3 scale, Ease ease);
  void PutOnForeGround(const std::vector<Ref<Panel>>& panels);

  static inline int open_count_ = 0;

  Ref<Panel> panel_;
  std::vector<Ref<Panel>> PanelChildren_;
  bool NoForeGround_ = false;
  std::vector<Ref<Button>> ButtonList_;
  RoutineHandle animation_;
};

}  // namespace game
