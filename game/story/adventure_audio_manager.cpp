/*
 * Plays the music, voices and effects of a story through the shared sound manager, and remembers
 * the scene's music to bring it back.
 */
#include "game/story/adventure_audio_manager.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(AdventureAudioManager)

void AdventureAudioManager::BgmPlay(const std::string& cue, bool is_loop) {
  CueSoundManager& sounds = CueSoundManager::Inst();
  // Only the first call remembers; a later one would find the story's own music playing.
  if (!before_) before_ = sounds.GetCurrentBgmId();
  sounds.Stop();  // otherwise the scene's own would count as playing, and couldn't start again
  sounds.PlayBgm(CueSoundDefine::GetCueSheetName(Bgm::Adventure), cue, is_loop);
}

void AdventureAudioManager::BgmStop() {
  CueSoundManager::Inst().Stop();
}

void AdventureAudioManager::VoicePlay(const std::string& sheet, const std::string& cue) {
  CueSoundManager::Inst().PlayVoice(sheet, cue);
}

void AdventureAudioManager::SePlay(const std::string& sheet, const std::string& cue) {
  CueSoundManager::Inst().PlaySe(sheet, cue, false);
}

void AdventureAudioManager::Revert() {
  // Emptied here, so a second Revert does nothing and the next story remembers afresh.
  if (before_) CueSoundManager::Inst().PlayBgm(*std::exchange(before_, std::nullopt));
}

}  // namespace game
