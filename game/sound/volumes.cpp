#include "game/sound/volumes.h"

#include "game/sound/audio_manager.h"
#include "game/sound/cue_sound_manager.h"
#include "state/player/option_local_data_manager.h"

namespace game {

void Volumes::SetBgm(float percent) {
  AudioManager::Inst().SetBgmVolume(static_cast<int>(percent));
  CueSoundManager::Inst().SetBgmVolume(percent / 100);
  state::OptionLocalDataManager::SetBgmVolume(static_cast<int>(percent));
}

void Volumes::SetSe(float percent) {
  AudioManager::Inst().SetSeVolume(static_cast<int>(percent));
  CueSoundManager::Inst().SetSeVolume(percent / 100);
  state::OptionLocalDataManager::SetSeVolume(static_cast<int>(percent));
}

void Volumes::SetVoice(float percent) {
  AudioManager::Inst().SetVoiceVolume(static_cast<int>(percent));
  CueSoundManager::Inst().SetVoiceVolume(percent / 100);
  state::OptionLocalDataManager::SetVoiceVolume(static_cast<int>(percent));
}

}  // namespace game
