#pragma once
// The sounds of a story.

#include <optional>
#include <string>

#include "game/sound/cue_sounds.h"

namespace game {

// The story's music replaces the scene's own, which comes back at the end.
class AdventureSound : public Component {
 public:
  // Music: a cue of the stories' sheet.
  void BgmPlay(const std::string& cue, bool is_loop);
  void BgmStop();
  void VoicePlay(const std::string& sheet, const std::string& cue);
  void SePlay(const std::string& sheet, const std::string& cue);
  // Starts the scene's own music again, if the story has replaced it.
  void Revert();

 private:
  std::optional<Bgm> before_;
};

}  // namespace game
