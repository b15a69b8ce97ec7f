/*
 * Turns a cue name into a playing sound. Start returns a Playback at once and launches Prepare,
 * which waits for the sheet, decodes or varies the sound on a worker and then plays it. Both share
 * one Cue, through which the Playback learns its channel and Prepare learns of a pause.
 */
#include "engine/sound/cue_player.h"

#include <random>

#include "base/log.h"
#include "engine/routine/worker.h"

namespace engine {
namespace {

// Separate from the game's random numbers, which must be reproducible in tests and replays.
std::minstd_rand& Chance() {
  static std::minstd_rand chance;
  return chance;
}

}  // namespace

void Playback::Stop() {
  if (!cue_) return;
  // Before the sound plays this ends the preparation; afterwards the next line stops the channel.
  cue_->preparing.Stop();
  TheSpeaker().Stop(cue_->playing);
}

void Playback::SetPaused(bool paused) {
  if (!cue_) return;
  // Kept for Prepare, which applies it if the sound has no channel yet.
  cue_->paused = paused;
  TheSpeaker().SetPaused(cue_->playing, paused);
}

Playback CuePlayer::Start(std::string cue, double from) {
  Playback playback;
  const std::shared_future<CueSheet> sheet = TheCueSheets().Find(sheet_);
  if (!sheet.valid() || cue.empty()) return playback;
  playback.cue_ = std::make_shared<Playback::Cue>();
  playback.cue_->preparing = Component::Start(Prepare(sheet, std::move(cue), loop_, from, playback.cue_));
  return playback;
}

Routine CuePlayer::Prepare(std::shared_future<CueSheet> sheet, std::string name, bool loop, double from,
                           std::shared_ptr<Playback::Cue> cue) {
  co_await Until([sheet] { return IsReady(sheet); });
  const auto found = sheet.get().find(name);
  const std::shared_ptr<Sound> sound = found == sheet.get().end() ? nullptr : found->second;
  if (!sound) {
    base::LogWarning("no cue {}", name);
    co_return;
  }
  // Music skips this because the speaker streams it from its encoded bytes.
  if (who_ != Voices::Music && !sound->IsDecoded()) co_await OnWorker([sound] { sound->Decode(); });
  if (variety_ > 0) {
    // A variety of 0.03 gives speeds from 0.97 to 1.03.
    const double speed = 1 + variety_ * std::uniform_real_distribution(-1.0, 1.0)(Chance());
    cue->varied = co_await OnWorker([sound, speed] { return sound->AtSpeed(speed); });
  }
  cue->playing = TheSpeaker().Play(cue->varied ? *cue->varied : *sound, who_, loop, from);
  if (cue->paused) TheSpeaker().SetPaused(cue->playing, true);
}

void CuePlayer::Stop() {
  // Cues in preparation have no channel yet, so StopAll alone would let them start later.
  StopRoutines();
  TheSpeaker().StopAll(who_);
}

}  // namespace engine
