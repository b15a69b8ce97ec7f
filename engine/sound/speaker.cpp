/*
 * Plays sounds through SDL_mixer, with a range of channels for each kind of voice. Play picks a
 * channel, records the sound there and returns the channel with a running number, by which later
 * calls tell whether that sound still holds it. Effects must have been decoded before, while music
 * is streamed from its encoded bytes. Calls that may break a waveform set a counter, which the
 * callback on the audio thread uses to smooth the jump before it limits the mix.
 */
#include "engine/sound/speaker.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <span>
#include <string_view>
#include <vector>

#include "base/files.h"
#include "base/log.h"
#include "engine/object/clock.h"
#include "engine/sound/limiter.h"

namespace engine {
namespace {

constexpr int kRate = 44100;

// The channels of each group: the first, and one past the last. Channel 0 is the music; the mixer counts the
// others from 0.
struct Range {
  size_t first, end;
};
// Indexed by the value of Voices. The second group has channels 1 to 32, which the mixer knows as
// 0 to 31.
constexpr Range kRanges[] = {{0, 1}, {1, 33}, {33, 41}, {41, 91}, {91, 92}};

// Not for the music: its result would be -1, which the mixer takes as all channels.
int Mixer(size_t channel) {
  return static_cast<int>(channel) - 1;
}
int MixerVolume(float volume) {
  return static_cast<int>(std::lround(std::clamp(volume, 0.f, 1.f) * MIX_MAX_VOLUME));
}

// Number of blocks in which a sound may start or stop in the middle of its waveform.
std::atomic<int> cuts = 0;

// Such a jump would be heard as a click, so the missing part of the waveform is faded out within some
// milliseconds.
void SoftenCuts(std::span<float> samples) {
  static float missing[2], last[2];
  const bool is_cut = cuts > 0 && cuts-- > 0;
  for (size_t i = 0; i < samples.size(); ++i) {
    float& rest = missing[i % 2];
    // If the last output was 0.5 and the new sample is 0.1, the rest is 0.4 and the output
    // continues at 0.5. The rest halves about every 138 frames, or three milliseconds.
    if (is_cut && i < 2) rest = last[i] - samples[i];
    samples[i] += rest;
    rest *= 0.995f;
  }
  // Keeps the softened samples, so that another cut continues from what was really output. Needs
  // at least one frame.
  std::copy_n(samples.end() - 2, 2, last);
}

// Processes the final mix.
void Finish(void*, Uint8* stream, int length) {
  static Limiter limiter;
  const std::span samples(reinterpret_cast<float*>(stream), static_cast<size_t>(length) / sizeof(float));
  // Before the limiter, since the added rest can make the mix louder.
  SoftenCuts(samples);
  limiter.Limit(samples);
}

void Pause(size_t channel, bool on) {
  // Set before the mixer call: if a block is mixed in between, one count remains for the block
  // with the jump.
  cuts = 2;
  if (channel == 0) {
    on ? Mix_PauseMusic() : Mix_ResumeMusic();
  } else {
    (on ? Mix_Pause : Mix_Resume)(Mixer(channel));
  }
}

// Lock this while opening a file: SDL_mixer then extends its lists of decoders, which isn't thread-safe.
std::mutex opening;

// Uses floating-point samples, so that the mix isn't clipped before it reaches the limiter.
bool OpenDevice() {
  return SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 &&
         Mix_OpenAudioDevice(kRate, AUDIO_F32SYS, 2, 1024, nullptr, 0) == 0;
}

}  // namespace

Sound::~Sound() {
  // The mixer reads the chunk's memory while playing, so its channels must be halted before it is
  // freed.
  if (played_) TheSpeaker().Forget(*this);
  if (chunk_) Mix_FreeChunk(chunk_);
}

void Sound::Decode() {
  // A second caller waits here until the first has finished. A failure isn't retried: the chunk
  // stays null and Play returns an empty Playing.
  std::call_once(decoding_, [this] {
    if (!file_.empty()) bytes_ = base::ReadFile(file_).value_or("");
    const std::lock_guard lock(opening);
    chunk_ = Mix_LoadWAV_RW(SDL_RWFromConstMem(bytes_.data(), static_cast<int>(bytes_.size())), 1);
    if (!chunk_) base::LogWarning("a sound can't be read: {} {}", file_.string(), Mix_GetError());
    decoded_ = true;
  });
}

std::shared_ptr<Sound> Sound::AtSpeed(double speed) const {
  auto copy = std::make_shared<Sound>(std::string());
  // Uses up the copy's flag, so that a later Decode leaves its chunk alone.
  std::call_once(copy->decoding_, [&] {
    copy->decoded_ = true;
    if (!chunk_) return;
    const std::span from(reinterpret_cast<const float*>(chunk_->abuf), chunk_->alen / sizeof(float));
    const size_t frames = from.size() / 2;
    std::vector<float> to;
    // Stops while a next frame exists to interpolate with. At speed 1.5, the second output frame
    // is at 1.5, halfway between frames 1 and 2.
    for (double at = 0; at + 1 < static_cast<double>(frames); at += speed) {
      const auto i = 2 * static_cast<size_t>(at);
      const auto part = static_cast<float>(at - std::floor(at));
      for (const size_t side : {i, i + 1}) to.push_back(std::lerp(from[side], from[side + 2], part));
    }
    copy->bytes_.assign(reinterpret_cast<const char*>(to.data()), to.size() * sizeof(float));
    // The chunk refers to these bytes without copying them, so they must not change while it
    // exists.
    copy->chunk_ = Mix_QuickLoad_RAW(reinterpret_cast<Uint8*>(copy->bytes_.data()),
                                     static_cast<Uint32>(copy->bytes_.size()));
  });
  return copy;
}

Speaker& TheSpeaker() {
  static Speaker speaker;
  return speaker;
}

Speaker::Speaker() {
  if (!OpenDevice()) {
    base::LogInfo("no sound: {}", SDL_GetError());
    SDL_QuitSubSystem(SDL_INIT_AUDIO);  // otherwise it keeps its driver
    SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");
    if (!OpenDevice()) base::LogWarning("no sound at all: {}", SDL_GetError());
  }
  const char* driver = SDL_GetCurrentAudioDriver();
  // With no audible device nothing is handed to the mixer, and IsBusy ends sounds by the clock.
  silent_ = !driver || std::string_view(driver) == "dummy";
  Mix_AllocateChannels(kChannels - 1);
  Mix_SetPostMix(Finish, nullptr);
}

Speaker::~Speaker() {
  for (size_t channel = 0; channel < kChannels; ++channel) Halt(channel);
  Mix_CloseAudio();
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

Playing Speaker::Play(Sound& sound, Voices who, bool loop, double from) {
  const Range range = kRanges[static_cast<size_t>(who)];
  size_t channel = range.first;
  // Takes the first free channel. If all are busy, the lowest number marks the sound that started
  // first, and that one is cut off.
  for (size_t i = range.first; i < range.end; ++i) {
    if (!IsBusy(i)) {
      channel = i;
      break;
    }
    if (channels_[i].number < channels_[channel].number) channel = i;
  }
  // Needed for a free channel too, since a piece of music that has ended still has to be released.
  Halt(channel);

  double length = 0;
  const float level = who == Voices::Effects ? LevelOfNewEffect() : 1;
  const int volume = MixerVolume(Volume(who) * level);
  if (who == Voices::Music) {
    const std::lock_guard lock(opening);
    music_ =
        Mix_LoadMUS_RW(SDL_RWFromConstMem(sound.bytes_.data(), static_cast<int>(sound.bytes_.size())), 1);
    if (!music_) {
      base::LogWarning("a piece of music can't be read: {}", Mix_GetError());
      return {};
    }
    length = Mix_MusicDuration(music_);
    const double start = Mix_GetMusicLoopStartTime(music_), round = Mix_GetMusicLoopLengthTime(music_);
    // Brings a position beyond the loop back into it: with a loop from 10 to 30 seconds, 75
    // becomes 10 + 65 mod 20 = 15.
    if (loop && round > 0 && from > start + round) from = start + std::fmod(from - start, round);
    Mix_VolumeMusic(volume);
    if (!silent_) Mix_FadeInMusicPos(music_, loop ? -1 : 0, 0, from);
  } else {
    if (!sound.chunk_) return {};
    from = 0;
    // Two float samples per frame make 352800 bytes a second.
    length = sound.chunk_->alen / (kRate * 2.0 * sizeof(float));
    Mix_Volume(Mixer(channel), volume);
    if (!silent_) Mix_PlayChannel(Mixer(channel), sound.chunk_, loop ? -1 : 0);
  }
  sound.played_ = true;
  // The start time is moved back by the offset, so that Position begins at it. The level is kept
  // for SetVolume.
  channels_[channel] = {&sound, ++last_number_, loop, false, length, TheClock().RealTime() - from, level};
  return {channel, last_number_};
}

float Speaker::LevelOfNewEffect() {
  constexpr double kMemory = 0.2, kFew = 1.2;  // seconds; number of effects that play at full volume
  const double now = TheClock().RealTime();
  // Counts recent effects, fading with time. After a silence the first gets 1 and full volume; a
  // second at the same moment makes it 2, so it plays at the root of 0.6, about 0.77. Sounds
  // already playing keep their level.
  crowd_ = 1 + crowd_ * std::exp((crowd_at_ - now) / kMemory);
  crowd_at_ = now;
  return static_cast<float>(std::min(1.0, std::sqrt(kFew / crowd_)));
}

bool Speaker::IsBusy(size_t i) const {
  const Channel& channel = channels_[i];
  if (!channel.sound) return false;
  // Must precede the clock test, because began isn't a time while paused and a loop outlasts its
  // length.
  if (channel.paused || channel.loop) return true;
  if (silent_) return TheClock().RealTime() - channel.began < channel.length;
  return i == 0 ? Mix_PlayingMusic() : Mix_Playing(Mixer(i));
}

bool Speaker::IsPlaying(Playing playing) const {
  // A later sound on the same channel has another number, so an old Playing can't affect it.
  return playing.number != 0 && channels_[playing.channel].number == playing.number &&
         IsBusy(playing.channel);
}

double Speaker::Position(Playing playing) const {
  if (!IsPlaying(playing)) return 0;
  const Channel& channel = channels_[playing.channel];
  return channel.paused ? channel.began : TheClock().RealTime() - channel.began;
}

void Speaker::Halt(size_t i) {
  // Tested before the sound is cleared, since IsBusy depends on it.
  if (IsBusy(i)) cuts = 2;
  channels_[i].sound = nullptr;
  if (i != 0) {
    Mix_HaltChannel(Mixer(i));
  } else if (music_) {
    Mix_FreeMusic(music_);
    music_ = nullptr;
  }
}

void Speaker::Stop(Playing playing) {
  if (IsPlaying(playing)) Halt(playing.channel);
}

void Speaker::SetPaused(Playing playing, bool paused) {
  Channel& channel = channels_[playing.channel];
  if (!IsPlaying(playing) || channel.paused == paused) return;
  // Swaps start time and position in both directions. Started at 100 and paused at 130, it holds
  // 30; resumed at 200, it becomes 170, so the position is 30 again.
  channel.began = TheClock().RealTime() - channel.began;
  channel.paused = paused;
  Pause(playing.channel, paused);
}

void Speaker::Suspend(bool suspended) {
  for (size_t channel = 0; channel < kChannels; ++channel) {
    // Sounds that were paused individually are left out, so that resuming doesn't start them.
    if (!channels_[channel].paused) Pause(channel, suspended);
  }
}

bool Speaker::IsPlaying(Voices who) const {
  const Range range = kRanges[static_cast<size_t>(who)];
  for (size_t channel = range.first; channel < range.end; ++channel) {
    if (IsBusy(channel)) return true;
  }
  return false;
}

void Speaker::StopAll(Voices who) {
  const Range range = kRanges[static_cast<size_t>(who)];
  for (size_t channel = range.first; channel < range.end; ++channel) Halt(channel);
}

void Speaker::SetVolume(Voices who, float volume) {
  volumes_[static_cast<size_t>(who)] = volume;
  if (who == Voices::Music) Mix_VolumeMusic(MixerVolume(volume));
  const Range range = kRanges[static_cast<size_t>(who)];
  // Leaves out channel 0, which was set above. The others keep the level they started with.
  for (size_t i = std::max<size_t>(range.first, 1); i < range.end; ++i)
    Mix_Volume(Mixer(i), MixerVolume(volume * channels_[i].level));
}

void Speaker::Forget(const Sound& sound) {
  for (size_t channel = 0; channel < kChannels; ++channel) {
    // The same sound may be on several channels, so the search doesn't end at the first.
    if (channels_[channel].sound == &sound) Halt(channel);
  }
}

}  // namespace engine
