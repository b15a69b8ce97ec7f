#pragma once
// The buttons that --debug puts over the title and the café.

#include <string>

#include "engine/draw/label.h"
#include "game/debug/screens.h"

namespace game {

// Shows its tools, or hides them behind the gear. Most tools need a player, so the title has only switches.
class DebugButtons : public Component {
 public:
  HANDLER(OnClickButton);

  // --- tools ---
  HANDLER(OnSounds) { Open(TestSounds{}); }
  HANDLER(OnStory) { Open(PlayScript{}); }
  HANDLER(OnPurchase) { Open(TestStore{}); }
  HANDLER(OnMenu);
  HANDLER(OnTakeout);

  void OnStart() override;

 private:
  Routine OpenMenu();

  FIELDS(Ref<Object>, Switches_, Tools_);
  bool is_open_ = false;
};

// A button that toggles one of the switches, and shows its state.
class DebugSwitch : public Component {
 public:
  enum class Switch { Tutorials, Scripts, LoginBonus, LocalScripts, ShortPuzzles };

  HANDLER(OnClick);
  void OnStart() override { Show(); }

 private:
  void Show();

  FIELDS(Switch, Switch_) = Switch::Tutorials;
  FIELDS(std::string, On_, Off_);
  FIELDS(Ref<Label>, Label_);
};

// The points of each condition for special customers; red once there are enough.
class DebugSpecialPoints : public Component {
 public:
  void OnFrame(float delta) override;

 private:
  FIELDS(Ref<Label>, SpecialPoint_);
};

}  // namespace game
