#pragma once
// The window half of every dialog.

#include "engine/draw/panel.h"
#include "engine/object/easing.h"
#include "engine/ui/button.h"
#include "game/uikit/dialogs/ui_panel_extension.h"

namespace game {

// Pops a window in and out, keeps it in front of all others and switches its buttons as one group. It stands
// on the root of the dialog's layout, so the whole window grows from its middle.
class UIDialogViewBase : public Component {
 public:
  static void Describe(Description& d);

  // How many windows there are on the screen.
  static int OpenCount() { return open_count_; }
  // One has come; the last one has gone.
  static inline base::Event<> did_open, did_close_all;

  // The panel on this object, or else the first below it; null without any.
  Panel* PanelMain();

  // Pops in from nothing, with a little overshoot unless it fills the screen; or out, until it has scale 0.
  // Both take 0.2 seconds, and for 0.4 seconds no button of the game listens. Whoever awaits one of them ends
  // if another call, or the window's own end, comes first.
  Outcome PopIn();
  Outcome PopOut();

  // Switches the listed buttons on or off.
  void SetEnabled(bool on) override;
  // Lists all active buttons at and below `root`. They don't grey out while the window moves.
  void ChangeButtonList(Object& root);
  void ChangeButtonList(std::vector<Ref<Button>> buttons);

  // Lists every panel of the window, the main one first, and puts them on the layer of dialogs.
  void SetPanelChildren();
  // In front of all other panels, the window's own following in their order.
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
