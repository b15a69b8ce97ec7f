#pragma once
// The sounds of a story.

#include <optional>
#include <string>

#include "game/sound/cue_sound_manager.h"

namespace game {

// What a story plays takes the place of the scene's own music, which comes back at its end.
class AdventureAudioManager : public Component {
 public:
  // Music: a cue of the stories' sheet.
  void BgmPlay(const std::string& cue, bool is_loop);
  void BgmStop();
  void VoicePlay(const std::string& sheet, const std::string& cue);
  void SePlay(const std::string& sheet, const std::string& cue);
  // The scene's own music again, if the story had any.
  void Revert();

 private:
  std::optional<Bgm> before_;
};

}  // namespace game
