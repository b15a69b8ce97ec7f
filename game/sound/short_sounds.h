#pragma once
// The short sounds that come with the game, mostly button taps, and the volumes of the options.

#include <map>
#include <memory>
#include <string>

#include "engine/object/component.h"
#include "engine/sound/speaker.h"
#include "game/names.h"

namespace game {

// A loaded sound file. It is unloaded with its last reference.
using ShortSound = std::shared_ptr<Sound>;

class ShortSounds : public Component {
 public:
  // --- short sounds ---

  // Loads "Sound/SE/folder/file" on a worker, or returns the one that is already in use.
  //   tap_ = TheShortSounds().Load("Button", "tap.wav");
  ShortSound Load(const std::string& folder, const std::string& file);
  // Silent while the sound is still loading. Starting a looped sound stops the one before.
  void Play(const ShortSound& sound, bool loop = false);
  // StopSe stops the sound that was started last, LoopStopSe the looped one.
  void StopSe();
  void LoopStopSe();

  // --- music from a single file, one at a time ---

  // Does nothing if this clip is already playing, unless `restart_on`.
  void PlayBgm(const ShortSound& clip, bool restart_on, bool loop = true);
  void StopBgm();

  // --- volumes of the options, in per cent; CueSounds has its own from 0 to 1 ---
  int BgmVolume() const { return bgm_volume_; }
  int SeVolume() const { return se_volume_; }
  int VoiceVolume() const { return voice_volume_; }
  void SetBgmVolume(int percent);
  void SetSeVolume(int percent);
  void SetVoiceVolume(int percent) { voice_volume_ = percent; }

  void OnCreate() override { TheSpeaker(); }  // opens the device, which decoding needs

 private:
  std::map<std::string, std::weak_ptr<Sound>> sounds_;  // by folder/file
  Playing last_, loop_;
  ShortSound bgm_;
  int bgm_volume_ = 100, se_volume_ = 100, voice_volume_ = 100;
};

// Created by the first call; outlives all scenes.
ShortSounds& TheShortSounds();

}  // namespace game
