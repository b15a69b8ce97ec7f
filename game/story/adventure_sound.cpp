/*
 * Sends a story's music, voices and effects to the shared cue sounds. BgmPlay notes the scene's
 * music in before_, and Revert plays and clears it.
 */
#include "game/story/adventure_sound.h"

#include <utility>

#include "engine/object/description.h"

namespace game {

COMPONENT(AdventureSound)

void AdventureSound::BgmPlay(const std::string& cue, bool is_loop) {
  CueSounds& sounds = TheCueSounds();
  // Only the first piece notes it; a later one would store the story's own music instead.
  if (!before_) before_ = sounds.GetCurrentBgmId();
  sounds.Stop();  // otherwise the scene's own would count as playing, and couldn't start again
  sounds.PlayBgm(SoundNames::GetCueSheetName(Bgm::Adventure), cue, is_loop);
}

void AdventureSound::BgmStop() {
  TheCueSounds().Stop();
}

void AdventureSound::VoicePlay(const std::string& sheet, const std::string& cue) {
  TheCueSounds().PlayVoice(sheet, cue);
}

void AdventureSound::SePlay(const std::string& sheet, const std::string& cue) {
  TheCueSounds().PlaySe(sheet, cue, false);
}

void AdventureSound::Revert() {
  // Emptied by the exchange, so a second call does nothing.
  if (before_) TheCueSounds().PlayBgm(*std::exchange(before_, std::nullopt));
}

}  // namespace game
