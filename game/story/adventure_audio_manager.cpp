#include "game/story/adventure_audio_manager.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(AdventureAudioManager)

void AdventureAudioManager::BGMPlay(const std::string& cue, bool isLoop) {
  CueSoundManager& sounds = CueSoundManager::Instance();
  if (!before_) before_ = sounds.GetCurrentBgmID();
  sounds.Stop();  // or the scene's own would still count as playing, and couldn't be started again
  sounds.PlayBGM(CueSoundDefine::GetCueSheetName(E_BGM::Adventure), cue, isLoop);
}

void AdventureAudioManager::BGMStop() {
  CueSoundManager::Instance().Stop();
}

void AdventureAudioManager::VoicePlay(const std::string& sheet, const std::string& cue) {
  CueSoundManager::Instance().PlayVO(sheet, cue, true);
}

void AdventureAudioManager::SEPlay(const std::string& sheet, const std::string& cue) {
  CueSoundManager::Instance().PlaySE(sheet, cue, false);
}

void AdventureAudioManager::Revert() {
  if (before_) CueSoundManager::Instance().PlayBGM(*std::exchange(before_, std::nullopt));
}

}  // namespace game
