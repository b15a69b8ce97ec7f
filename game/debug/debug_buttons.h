#pragma once
// The buttons that --debug puts over the title and the café.

#include "engine/draw/label.h"
#include "game/debug/screens.h"

namespace game {

// Shows its tools, or hides them behind the gear. Most tools need a player, so the title has only switches.
class DebugButtons : public Component {
 public:
  static void Describe(Description& d);

  void OnClickButton();

  // --- tools ---
  void OnSounds() { Open(TestSounds{}); }
  void OnStory() { Open(PlayScript{}); }
  void OnPurchase() { Open(TestStore{}); }
  void OnMenu();
  void OnTakeout();

  void OnStart() override;

 private:
  Routine OpenMenu();

  Ref<Object> Switches_, Tools_;
  bool is_open_ = false;
};

// A button that toggles one of the switches, and shows its state.
class DebugSwitch : public Component {
 public:
  enum class Switch { Tutorials, Scripts, LoginBonus, LocalScripts, ShortPuzzles };

  static void Describe(Description& d);
  void OnClick();
  void OnStart() override { Show(); }

 private:
  void Show();

  Switch Switch_ = Switch::Tutorials;
  std::string On_, Off_;
  Ref<Label> Label_;
};

// The points of each condition for special customers; red once there are enough.
class DebugSpecialPoints : public Component {
 public:
  static void Describe(Description& d);
  void OnFrame(float delta) override;

 private:
  Ref<Label> SpecialPoint_;
};

}  // namespace game
