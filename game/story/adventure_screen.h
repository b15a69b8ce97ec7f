#pragma once
// Plays a story's script.

#include <functional>
#include <memory>
#include <string>

#include "engine/object/component.h"
#include "engine/routine/called.h"
#include "game/frame/cafe_events.h"
#include "game/names.h"
#include "state/story/adventure_reader.h"

namespace game {

class AdventureSound;
class AdventureTeller;
class Curtain;

// The whole screen of a story: opens and closes it. To play a story of the master data, and to mark it as
// read, use PlayAdventure (game/story/screens.h).
class AdventureScreen : public Component {
 public:
  AdventureScreen();
  ~AdventureScreen() override;

  // Darkens the screen and plays a script, such as "Lv/3". Returns at the end of the story, before the scene
  // is visible again. False if there is no such script.
  static Outcome Play(std::string script);
  // Plays "Tutorial/" + script over the running scene, without a curtain.
  static Outcome PlayTutorial(std::string script);
  // Whether any story is on the screen.
  static bool IsPlaying() { return static_cast<bool>(inst_); }

  // --- for the story's screen ---
  AdventureSound& Audio() const { return *Audio_; }
  // Only one of these windows can be open.
  void OpenSkipWindow();
  void OpenLogWindow();
  // Whether one of them is open: the story then waits.
  bool IsCovered() const { return window_.IsRunning(); }
  // Only the first call counts.
  void ExitAdventure();

 private:
  // Returns at the end of the story. Its view opens the curtain, if there is one.
  static Outcome Open(state::AdventureReader::Type type, const std::string& script, Ref<Curtain> curtain);
  Routine AskToSkip();
  Routine ShowLog();
  void Leave();

  inline static Ref<AdventureScreen> inst_;

  FIELDS(Ref<AdventureTeller>, View_);
  FIELDS(Ref<AdventureSound>, Audio_);
  std::unique_ptr<state::AdventureReader> reader_;
  std::function<void(bool)> tell_end_;
  std::shared_ptr<void> hears_leaving_;
  CafeEventsHeld no_interruption_;
  RoutineHandle window_;
  bool has_ended_ = false;
};

}  // namespace game
