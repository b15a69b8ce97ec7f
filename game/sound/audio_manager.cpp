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
  LoopStopSE();
  loop_ = last_;
}

void AudioManager::StopSE() {
  Speaker::Inst().Stop(last_);
}

void AudioManager::LoopStopSE() {
  Speaker::Inst().Stop(loop_);
}

// --- music ---

void AudioManager::PlayBGM(const ShortSound& clip, bool restartOn, bool loop) {
  if (clip == bgm_ && !restartOn && Speaker::Inst().IsPlaying(Voices::Clip)) return;
  StopBGM();
  bgm_ = clip;
  if (clip && clip->IsDecoded()) Speaker::Inst().Play(*clip, Voices::Clip, loop);
}

void AudioManager::StopBGM() {
  Speaker::Inst().StopAll(Voices::Clip);
}

// --- volumes ---

void AudioManager::SetBgmVolume(int percent) {
  BgmVolume_ = percent;
  Speaker::Inst().SetVolume(Voices::Clip, static_cast<float>(percent) / 100);
}

void AudioManager::SetSeVolume(int percent) {
  SeVolume_ = percent;
  Speaker::Inst().SetVolume(Voices::Short, static_cast<float>(percent) / 100);
}

}  // namespace game
