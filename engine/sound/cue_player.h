#pragma once
// Plays sounds by cue name.

#include <memory>
#include <string>
#include <utility>

#include "engine/object/component.h"
#include "engine/sound/cue_sheets.h"

namespace engine {

// A started cue. Copies refer to the same one. Safe to use after the cue has ended, or if it never existed.
class Playback {
 public:
  // Waiting for its sheet to be loaded or its sound to be decoded.
  bool IsPreparing() const { return cue_ && cue_->preparing.IsRunning(); }
  // True while paused, too.
  bool IsPlaying() const { return cue_ && TheSpeaker().IsPlaying(cue_->playing); }
  void Stop();
  void SetPaused(bool paused);
  // Seconds since the start of its sound.
  double Position() const { return cue_ ? TheSpeaker().Position(cue_->playing) : 0; }

 private:
  friend class CuePlayer;
  struct Cue {
    RoutineHandle preparing;
    Playing playing;
    std::shared_ptr<Sound> varied;  // created for this playback only
    bool paused = false;
  };
  std::shared_ptr<Cue> cue_;
};

// Starts sounds, which play at the same time as far as the limits of its Voices allow. A missing sheet or cue
// is silent, not an error.
class CuePlayer : public Component {
 public:
  // Call it before the first Start. The default is Effects.
  void SetVoices(Voices who) { who_ = who; }
  // The sheet and looping for sounds started from now on.
  void SetSheet(std::string name) { sheet_ = std::move(name); }
  const std::string& sheet() const { return sheet_; }
  void SetLoop(bool loop) { loop_ = loop; }
  // Varies the speed of each sound at random by up to this factor: 0.03 is three per cent. The sound ends
  // when the last Playback of it is destroyed, so keep it.
  void SetVariety(double variety) { variety_ = variety; }
  void SetVolume(float volume) { TheSpeaker().SetVolume(who_, volume); }

  // Starts immediately if the cue is decoded, otherwise some frames later. `from` is the start position in
  // seconds, for music only.
  Playback Start(std::string cue, double from = 0);
  void Stop();
  bool IsPlaying() const { return TheSpeaker().IsPlaying(who_); }

  void OnDisable() override { Stop(); }

 private:
  Routine Prepare(std::shared_future<CueSheet> sheet, std::string name, bool loop, double from,
                  std::shared_ptr<Playback::Cue> cue);

  Voices who_ = Voices::Effects;
  std::string sheet_;
  bool loop_ = false;
  double variety_ = 0;
};

}  // namespace engine
