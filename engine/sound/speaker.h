#pragma once
// The one way to the player's ears.

#include <array>
#include <atomic>
#include <filesystem>
#include <memory>
#include <mutex>
#include <string>

struct Mix_Chunk;
typedef struct _Mix_Music Mix_Music;

namespace engine {

// An Ogg or WAV file. What is playing of it falls silent when it goes.
class Sound {
 public:
  explicit Sound(std::string bytes) : bytes_(std::move(bytes)) {}
  // Read when it is decoded; not for music.
  explicit Sound(std::filesystem::path file) : file_(std::move(file)) {}
  ~Sound();
  Sound(const Sound&) = delete;
  Sound& operator=(const Sound&) = delete;

  // Unpacks the whole of it, which everybody but the music needs; a broken file becomes silence. Takes
  // milliseconds: leave it to a worker. Any thread.
  void Decode();
  bool IsDecoded() const { return decoded_; }
  // The same so many times as fast, and higher; decoded. This one must be decoded. Any thread.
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

// Who makes sounds. Each has its own volume, and room for so many sounds at once; one more ends its oldest.
enum class Voices {
  Music,    // one, streamed; goes round at the loop points that its Ogg file names
  Effects,  // 32; the more at once, the softer each new one, so that together they don't drown the music
  Speech,   // 8
  Short,    // 50
  Clip,     // one
};

// Names a sound that was started. Harmless once that has ended.
struct Playing {
  size_t channel = 0;
  unsigned number = 0;
};

// The sound device. Without one, or with SDL's driver "dummy", nothing is heard, and a sound ends when the
// clock says that it would have. Main thread only.
class Speaker {
 public:
  static Speaker& Inst();

  // `sound` is decoded, unless `who` is Music. Music may begin so many seconds after its start, counted on
  // through its loops.
  Playing Play(Sound& sound, Voices who, bool loop, double from = 0);
  // Also while it is paused.
  bool IsPlaying(Playing playing) const;
  // Seconds since its start, pauses left out; 0 once it has ended.
  double Position(Playing playing) const;
  void Stop(Playing playing);
  void SetPaused(Playing playing, bool paused);

  bool IsPlaying(Voices who) const;
  void StopAll(Voices who);
  // From 0 to 1.
  void SetVolume(Voices who, float volume);
  float Volume(Voices who) const { return volumes_[static_cast<size_t>(who)]; }

  // While the player is elsewhere, everything holds its breath.
  void Suspend(bool suspended);

 private:
  friend class Sound;

  struct Channel {
    const Sound* sound = nullptr;
    unsigned number = 0;
    bool loop = false;
    bool paused = false;
    double length = 0;  // seconds
    double began = 0;   // on the clock; while paused: how far it had come
    float level = 1;    // its part of the volume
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
  double crowd_ = 0, crowd_at_ = 0;  // effects of late, and when the last one began
  unsigned last_number_ = 0;
  bool silent_ = true;
  Mix_Music* music_ = nullptr;
};

}  // namespace engine
