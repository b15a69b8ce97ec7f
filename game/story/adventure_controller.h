#pragma once
// Plays a story's script.

#include <string>

#include "engine/object/component.h"
#include "engine/routine/called.h"
#include "game/names.h"
#include "state/story/adventure_model.h"

namespace game {

class AdventureView;
class AdventureAudioManager;
class SceneFadeManager;

// The story's screen as a whole: how it comes and how it goes. Which stories there are, and which the player
// has read, PlayAdventure knows (game/story/screens.h).
class AdventureController : public Component {
 public:
  AdventureController();
  ~AdventureController() override;

  // Darkens the screen and plays a script, such as "Lv/3". The routine goes on once the story has gone,
  // before the scene comes back into view, and learns whether there is such a script.
  static Outcome Play(std::string script);
  // Plays "Tutorial/" + script over the running scene, without a curtain.
  static Outcome PlayTutorial(std::string script);
  // Some story is on the screen.
  static bool IsPlaying() { return static_cast<bool>(inst_); }

  // --- for the story's screen ---
  AdventureAudioManager& Audio() const { return *Audio_; }
  // Neither opens over the other.
  void OpenSkipWindow();
  void OpenLogWindow();
  // One of them is open: nobody reads on.
  bool IsCovered() const { return window_.IsRunning(); }
  // Only the first call counts.
  void ExitAdventure();

  void OnDestroy() override;

 private:
  // Goes on when the story has gone. Its view opens the curtain, if there is one.
  static Outcome Open(state::AdventureModel::Type type, const std::string& script,
                      Ref<SceneFadeManager> curtain);
  Routine AskToSkip();
  Routine ShowLog();
  void Leave();

  inline static Ref<AdventureController> inst_;

  FIELDS(Ref<AdventureView>, View_);
  FIELDS(Ref<AdventureAudioManager>, Audio_);
  std::unique_ptr<state::AdventureModel> model_;
  std::function<void(bool)> tell_end_;
  std::shared_ptr<void> hears_leaving_;
  RoutineHandle window_;
  bool has_ended_ = false;
};

}  // namespace game
