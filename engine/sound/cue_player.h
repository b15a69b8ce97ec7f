#pragma once
// Plays cues of a sheet.

#include <memory>
#include <string>

#include "engine/object/component.h"
#include "engine/sound/cue_sheets.h"

namespace engine {

// A cue that was started. Copies mean the same one; harmless once it has ended, and when there was none.
class Playback {
 public:
  // Waits for its sheet, or for its turn to be unpacked.
  bool IsPreparing() const { return cue_ && cue_->preparing.IsRunning(); }
  // Also while it is paused.
  bool IsPlaying() const { return cue_ && Speaker::Inst().IsPlaying(cue_->playing); }
  void Stop();
  void SetPaused(bool paused);
  // Seconds since the start of its sound.
  double Position() const { return cue_ ? Speaker::Inst().Position(cue_->playing) : 0; }

 private:
  friend class CuePlayer;
  struct Cue {
    RoutineHandle preparing;
    Playing playing;
    std::shared_ptr<Sound> varied;  // made for this start alone
    bool paused = false;
  };
  std::shared_ptr<Cue> cue_;
};

// One of those who make sounds. What it starts sounds together, as far as its Voices have room. A sheet or a
// cue that isn't there is silence, never an error.
class CuePlayer : public Component {
 public:
  // Before the first Start; Effects unless said otherwise.
  void SetVoices(Voices who) { who_ = who; }
  // The sheet and the loop count for what is started from now on.
  void SetSheet(std::string name) { sheet_ = std::move(name); }
  const std::string& sheet() const { return sheet_; }
  void SetLoop(bool loop) { loop_ = loop; }
  // Each start sounds up to so much faster or slower, 0.03 for three per cent, drawn anew. Whoever started it
  // then keeps the Playback, with which it ends.
  void SetVariety(double variety) { variety_ = variety; }
  void SetVolume(float volume) { Speaker::Inst().SetVolume(who_, volume); }

  // Sounds at once if the cue is unpacked already, otherwise some frames later. `from` is for music alone:
  // the second at which it begins.
  Playback Start(std::string cue, double from = 0);
  void Stop();
  bool IsPlaying() const { return Speaker::Inst().IsPlaying(who_); }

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
