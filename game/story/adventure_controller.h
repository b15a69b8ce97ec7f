#pragma once
// Plays a story's script.

#include <functional>
#include <string>

#include "engine/object/component.h"
#include "game/names.h"
#include "state/story/adventure_model.h"

namespace game {

class AdventureView;
class AdventureAudioManager;

// The story's screen as a whole: how it comes and how it goes. Which stories there are, and which the player
// has read, is AdventureCreator's affair.
class AdventureController : public Component {
 public:
  static void Describe(Description& d);
  AdventureController();
  ~AdventureController() override;

  // Darkens the screen, plays the script, and tells `did_end` as soon as the story has gone, before the scene
  // comes back into view. "Lv/3" is a script. One that doesn't exist has ended at once.
  static void Create(const std::string& script, std::function<void()> did_end);
  // Plays "Tutorial/" + script over the running scene, without a curtain.
  static void CreateTutorial(const std::string& script, std::function<void()> did_end);
  // Some story is on the screen.
  static bool IsPlaying() { return static_cast<bool>(inst_); }

  // --- for the story's screen ---
  AdventureAudioManager& Audio() const { return *Audio_; }
  void OpenSkipWindow();
  void OpenLogWindow();
  // The log or the question whether to skip is open: nobody reads on.
  bool IsShowLogView() const { return is_show_log_; }
  // Only the first call counts.
  void ExitAdventure();

  void OnDestroy() override;

 private:
  static AdventureController& Open(state::AdventureModel::Type type, const std::string& script,
                                   std::function<void()> did_end);
  Routine AskToSkip();
  void Leave();

  inline static Ref<AdventureController> inst_;

  Ref<AdventureView> View_;
  Ref<AdventureAudioManager> Audio_;
  std::unique_ptr<state::AdventureModel> model_;
  std::function<void()> did_end_;
  std::shared_ptr<void> hears_leaving_;
  bool is_show_log_ = false, has_ended_ = false;
};

}  // namespace game
