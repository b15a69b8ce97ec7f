/*
 * Loads, shares and plays single sound files through one ShortSounds object that stays across
 * scenes. Load starts decoding on a worker, and Play and PlayBgm skip a sound until that is done.
 * Effects and music use separate voices of the speaker, so each has its own volume and can be
 * stopped alone.
 */
#include "game/sound/short_sounds.h"

#include "base/content.h"
#include "engine/object/object.h"
#include "engine/routine/worker.h"

namespace game {

ShortSounds& TheShortSounds() {
  static Ref<ShortSounds> instance;
  if (!instance) {
    Object& object = Object::Make("_AudioSE");
    object.KeepAcrossScenes();
    instance = object.Add<ShortSounds>();
  }
  return *instance;
}

ShortSound ShortSounds::Load(const std::string& folder, const std::string& file) {
  // Only a weak reference, so the map doesn't keep a sound loaded. An expired entry stays and is
  // filled again by the next Load.
  std::weak_ptr<Sound>& known = sounds_[folder + "/" + file];
  ShortSound sound = known.lock();
  if (!sound) {
    sound = std::make_shared<Sound>(base::ContentFolder() / "share/Sound/SE" / folder / file);
    known = sound;
    // The worker's own reference keeps the sound alive until it is decoded, even if the caller
    // drops it.
    StartWork([sound] { sound->Decode(); });
  }
  return sound;
}

void ShortSounds::Play(const ShortSound& sound, bool loop) {
  if (!sound || !sound->IsDecoded()) return;
  last_ = TheSpeaker().Play(*sound, Voices::Short, loop);
  if (!loop) return;
  // Must come before loop_ is replaced, or it would stop the new sound instead of the old one.
  LoopStopSe();
  loop_ = last_;
}

void ShortSounds::StopSe() {
  TheSpeaker().Stop(last_);
}

void ShortSounds::LoopStopSe() {
  TheSpeaker().Stop(loop_);
}

// --- music ---

void ShortSounds::PlayBgm(const ShortSound& clip, bool restart_on, bool loop) {
  // A clip that was still decoding last time isn't playing, so asking for it again gets past this
  // check and can start it.
  if (clip == bgm_ && !restart_on && TheSpeaker().IsPlaying(Voices::Clip)) return;
  StopBgm();
  bgm_ = clip;
  if (clip && clip->IsDecoded()) TheSpeaker().Play(*clip, Voices::Clip, loop);
}

void ShortSounds::StopBgm() {
  TheSpeaker().StopAll(Voices::Clip);
}

// --- volumes ---

void ShortSounds::SetBgmVolume(int percent) {
  bgm_volume_ = percent;
  TheSpeaker().SetVolume(Voices::Clip, static_cast<float>(percent) / 100);
}

void ShortSounds::SetSeVolume(int percent) {
  se_volume_ = percent;
  TheSpeaker().SetVolume(Voices::Short, static_cast<float>(percent) / 100);
}

}  // namespace game
