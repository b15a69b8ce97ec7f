#pragma once
// The sounds of a story.

#include <optional>
#include <string>

#include "game/sound/cue_sound_manager.h"

namespace game {

// What a story plays takes the place of the scene's own music, which comes back at its end.
class AdventureAudioManager : public Component {
 public:
  void BGMPlay(const std::string& cue, bool isLoop);
  void BGMStop();
  void VoicePlay(const std::string& sheet, const std::string& cue);
  void SEPlay(const std::string& sheet, const std::string& cue);
  // The scene's own music again, if the story had any.
  void Revert();

 private:
  std::optional<E_BGM> before_;
};

}  // namespace game
