/*
 * Plays short sounds and one music clip through the shared Speaker, from a single instance that
 * outlives scene changes. Load starts decoding on a worker, and Play and PlayBgm start only what
 * is already decoded, so sounds have to be loaded some time before they are needed. Volumes arrive
 * in percent and go on as fractions, 50 as 0.5.
 */
#include "game/sound/audio_manager.h"

#include "base/content.h"
#include "engine/object/object.h"
#include "engine/routine/worker.h"

namespace game {

AudioManager& AudioManager::Inst() {
  static Ref<AudioManager> instance;
  if (!instance) {
    Object& object = Object::Make("_AudioSE");
    object.KeepAcrossScenes();
    instance = object.Add<AudioManager>();
  }
  return *instance;
}

ShortSound AudioManager::Load(const std::string& folder, const std::string& file) {
  // The map holds only weak pointers: once the last user lets go of a sound, lock() returns null
  // and the next Load reads the file anew.
  std::weak_ptr<Sound>& known = sounds_[folder + "/" + file];
  ShortSound sound = known.lock();
  if (!sound) {
    sound = std::make_shared<Sound>(base::ContentFolder() / "share/Sound/SE" / folder / file);
    known = sound;
    StartWork([sound] { sound->Decode(); });
  }
  return sound;
}

void AudioManager::Play(const ShortSound& sound, bool loop) {
  if (!sound || !sound->IsDecoded()) return;
  last_ = Speaker::Inst().Play(*sound, Voices::Short, loop);
  if (!loop) return;
  // The old loop must be stopped before loop_ is overwritten, or nothing could stop it any more.
  LoopStopSe();
  loop_ = last_;
}

void AudioManager::StopSe() {
  Speaker::Inst().Stop(last_);
}

void AudioManager::LoopStopSe() {
  Speaker::Inst().Stop(loop_);
}

// --- music ---

void AudioManager::PlayBgm(const ShortSound& clip, bool restart_on, bool loop) {
  // Asking for the clip that is already playing lets it run on, unless a restart is wanted.
  if (clip == bgm_ && !restart_on && Speaker::Inst().IsPlaying(Voices::Clip)) return;
  StopBgm();
  // Remembered even if the clip isn't decoded yet. As nothing plays then, a later call with the
  // same clip gets past the check above and tries again.
  bgm_ = clip;
  if (clip && clip->IsDecoded()) Speaker::Inst().Play(*clip, Voices::Clip, loop);
}

void AudioManager::StopBgm() {
  Speaker::Inst().StopAll(Voices::Clip);
}

// --- volumes ---

void AudioManager::SetBgmVolume(int percent) {
  bgm_volume_ = percent;
  Speaker::Inst().SetVolume(Voices::Clip, static_cast<float>(percent) / 100);
}

void AudioManager::SetSeVolume(int percent) {
  se_volume_ = percent;
  Speaker::Inst().SetVolume(Voices::Short, static_cast<float>(percent) / 100);
}

}  // namespace game
