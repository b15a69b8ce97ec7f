#pragma once
// Audio output.

#include <array>
#include <atomic>
#include <filesystem>
#include <memory>
#include <mutex>
#include <string>
#include <utility>

struct Mix_Chunk;
typedef struct _Mix_Music Mix_Music;

namespace engine {

// An Ogg or WAV file. Destroying it stops its playback.
class Sound {
 public:
  explicit Sound(std::string bytes) : bytes_(std::move(bytes)) {}
  // The file is read when the sound is decoded. Not for music.
  explicit Sound(std::filesystem::path file) : file_(std::move(file)) {}
  ~Sound();
  Sound(const Sound&) = delete;
  Sound& operator=(const Sound&) = delete;

  // Decodes the whole sound, which everything except music needs. A damaged file becomes silence. Takes
  // milliseconds, so call it on a worker. Any thread.
  void Decode();
  bool IsDecoded() const { return decoded_; }
  // Returns a decoded copy at another speed and pitch. This sound must be decoded. Any thread.
  std::shared_ptr<Sound> AtSpeed(double speed) const;

 private:
  friend class Speaker;

  std::string bytes_;
  std::filesystem::path file_;
  Mix_Chunk* chunk_ = nullptr;
  std::once_flag decoding_;
  std::atomic<bool> decoded_ = false;
  bool played_ = false;
};

// Groups of sounds. Each has its own volume and a maximum number of sounds; starting one more stops the
// oldest.
enum class Voices {
  Music,    // one, streamed; loops at the loop points in its Ogg file
  Effects,  // 32; each new one is softer if many are playing, so that together they don't drown out the music
  Speech,   // 8
  Short,    // 50
  Clip,     // one
};

// Identifies a started sound; safe to use after its end.
struct Playing {
  size_t channel = 0;
  unsigned number = 0;
};

// The sound device. Without one, or with SDL's "dummy" driver, nothing is heard, but sounds still end at the
// right time. Main thread only.
class Speaker {
 public:
  // `sound` must be decoded, unless `who` is Music. `from` is the start position of music in seconds, across
  // its loops.
  Playing Play(Sound& sound, Voices who, bool loop, double from = 0);
  // True while paused, too.
  bool IsPlaying(Playing playing) const;
  // Seconds since its start, without pauses; 0 after its end.
  double Position(Playing playing) const;
  void Stop(Playing playing);
  void SetPaused(Playing playing, bool paused);

  bool IsPlaying(Voices who) const;
  void StopAll(Voices who);
  // From 0 to 1.
  void SetVolume(Voices who, float volume);
  float Volume(Voices who) const { return volumes_[static_cast<size_t>(who)]; }

  // Pauses all sounds while the player is away from the game.
  void Suspend(bool suspended);

 private:
  friend Speaker& TheSpeaker();

  friend class Sound;

  struct Channel {
    const Sound* sound = nullptr;
    unsigned number = 0;
    bool loop = false;
    bool paused = false;
    double length = 0;  // seconds
    double began = 0;   // on the clock; while paused: the position
    float level = 1;    // its share of the group's volume
  };

  Speaker();
  ~Speaker();
  float LevelOfNewEffect();
  bool IsBusy(size_t channel) const;
  void Halt(size_t channel);
  void Forget(const Sound& sound);

  static constexpr size_t kChannels = 92;
  std::array<Channel, kChannels> channels_;
  std::array<float, 5> volumes_{1, 1, 1, 1, 1};
  double crowd_ = 0, crowd_at_ = 0;  // number of recent effects, and the start of the last one
  unsigned last_number_ = 0;
  bool silent_ = true;
  Mix_Music* music_ = nullptr;
};

Speaker& TheSpeaker();

}  // namespace engine
