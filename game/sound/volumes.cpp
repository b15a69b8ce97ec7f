#include "game/sound/volumes.h"

#include "game/sound/audio_manager.h"
#include "game/sound/cue_sound_manager.h"
#include "state/player/option_local_data_manager.h"

namespace game {

void Volumes::SetBgm(float percent) {
  AudioManager::Inst().SetBgmVolume(static_cast<int>(percent));
  CueSoundManager::Instance().SetBGM_Volume(percent / 100);
  OptionLocalDataManager::SetBGMVolume(static_cast<int>(percent));
}

void Volumes::SetSe(float percent) {
  AudioManager::Inst().SetSeVolume(static_cast<int>(percent));
  CueSoundManager::Instance().SetSE_Volume(percent / 100);
  OptionLocalDataManager::SetSeVolume(static_cast<int>(percent));
}

void Volumes::SetVoice(float percent) {
  AudioManager::Inst().SetVoiceVolume(static_cast<int>(percent));
  CueSoundManager::Instance().SetVoice_Volume(percent / 100);
  OptionLocalDataManager::SetVoiceVolume(static_cast<int>(percent));
}

}  // namespace game
