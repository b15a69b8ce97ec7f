/*
 * Hands each new volume to ShortSounds, CueSounds and the saved options. ShortSounds and the
 * options take whole per cent, cut off by the cast, while CueSounds takes a fraction: 72.9 becomes
 * 72, 0.729 and 72.
 */
#include "game/sound/volumes.h"

#include "game/sound/cue_sounds.h"
#include "game/sound/short_sounds.h"
#include "state/player/options.h"

namespace game {

void Volumes::SetBgm(float percent) {
  TheShortSounds().SetBgmVolume(static_cast<int>(percent));
  TheCueSounds().SetBgmVolume(percent / 100);
  state::Options::SetBgmVolume(static_cast<int>(percent));
}

void Volumes::SetSe(float percent) {
  TheShortSounds().SetSeVolume(static_cast<int>(percent));
  TheCueSounds().SetSeVolume(percent / 100);
  state::Options::SetSeVolume(static_cast<int>(percent));
}

void Volumes::SetVoice(float percent) {
  TheShortSounds().SetVoiceVolume(static_cast<int>(percent));
  TheCueSounds().SetVoiceVolume(percent / 100);
  state::Options::SetVoiceVolume(static_cast<int>(percent));
}

}  // namespace game
