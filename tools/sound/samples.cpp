/*
 * Makes, converts and levels sound samples, leaving synthesis and file formats to sox, abc2midi
 * and fluidsynth. Samples travel to and from sox through Run as raw bytes, in the same layout that
 * they have in memory, so Bytes and FromBytes are enough to convert them. PlayScore needs real
 * files and keeps them in a Folder until the result is read. The scaling functions work in place
 * and measure the sound before they change it.
 */
#include "tools/sound/samples.h"

#include <fmt/format.h>
#include <unistd.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <filesystem>
#include <numeric>
#include <stdexcept>
#include <string_view>

#include "tools/build/mistakes.h"
#include "tools/sound/run.h"

namespace tools {
namespace {

const char* const kInstruments = "/usr/share/sounds/sf2/TimGM6mb.sf2";
// Describes the layout of Samples to sox: 32-bit floats, interleaved stereo. It must stand before
// each "-" that means raw data, as sox applies format options to the file that follows them.
const std::vector<std::string> kRaw{"-t", "f32", "-r", std::to_string(kRate), "-c", "2"};

float Loudest(const Samples& samples) {
  float loudest = 0;
  for (const float sample : samples) loudest = std::max(loudest, std::abs(sample));
  // Callers divide by the result or derive a threshold from it, so silence, or no samples, stops
  // here.
  if (loudest == 0) throw std::runtime_error("the sound is silent");
  return loudest;
}

std::string_view Bytes(const Samples& samples) {
  return {reinterpret_cast<const char*>(samples.data()), samples.size() * sizeof(float)};
}

Samples FromBytes(const std::string& bytes) {
  // The division drops an incomplete float at the end.
  Samples samples(bytes.size() / sizeof(float));
  std::memcpy(samples.data(), bytes.data(), samples.size() * sizeof(float));
  return samples;
}

// "-R" makes noise reproducible.
std::vector<std::string> SoxCommand(std::initializer_list<std::vector<std::string>> parts) {
  std::vector<std::string> command{"sox", "-R"};
  for (const auto& part : parts) command.insert(command.end(), part.begin(), part.end());
  return command;
}

// A temporary folder.
class Folder {
 public:
  Folder() {
    std::string name = std::filesystem::temp_directory_path() / "brammelden-XXXXXX";
    // mkdtemp replaces the X's in `name` itself, so the real path is known only afterwards. Unique
    // names let several threads play scores at once.
    if (!mkdtemp(name.data())) throw std::runtime_error("can't make a folder in " + name);
    path_ = name;
  }
  ~Folder() {
    // With an error code, a failed removal doesn't throw from the destructor.
    std::error_code error;
    std::filesystem::remove_all(path_, error);
  }
  Folder(const Folder&) = delete;
  Folder& operator=(const Folder&) = delete;
  std::string operator/(const char* file) const { return path_ / file; }

 private:
  std::filesystem::path path_;
};

}  // namespace

void Add(Samples& mixed, const Samples& layer) {
  mixed.resize(std::max(mixed.size(), layer.size()));
  for (size_t i = 0; i < layer.size(); ++i) mixed[i] += layer[i];
}

void ScaleToPeak(Samples& samples, double decibels) {
  // For example, -6 dB is a factor of about 0.5; with a loudest sample of 0.25, everything is
  // doubled.
  const double scale = std::pow(10, decibels / 20) / Loudest(samples);
  for (float& sample : samples) sample = static_cast<float>(sample * scale);
}

void ScaleForPhone(Samples& samples, double decibels) {
  // 4410 floats, which are 50 ms of both channels.
  constexpr size_t kWindow = 2 * kRate / 20;
  // The filtered copy is only measured; the scale is applied to the full sound.
  const Samples heard = Sox({"highpass", "350", "highpass", "350"}, samples);
  std::vector<double> powers;
  for (size_t at = 0; at < heard.size(); at += kWindow) {
    const size_t end = std::min(at + kWindow, heard.size());
    double sum = 0;
    for (size_t i = at; i < end; ++i) sum += heard[i] * heard[i];
    powers.push_back(sum / kWindow);
  }
  // A thirtieth of the power is about 15 dB below the loudest window. Without this, a sound with
  // long pauses would be made too loud.
  const double quiet = std::ranges::max(powers) / 30;  // ignores pauses
  std::erase_if(powers, [&](double power) { return power < quiet; });
  const double power =
      std::accumulate(powers.begin(), powers.end(), 0.0) / static_cast<double>(powers.size());
  const double scale = std::pow(10, decibels / 20) / std::sqrt(power);
  constexpr double kRound = 0.6, kRoom = 0.25;
  for (float& sample : samples) {
    const double size = std::abs(sample * scale);
    // Up to 0.6 nothing changes; above, the curve continues with the same slope and approaches
    // 0.85. For example, 1.0 becomes about 0.83.
    const double rounded = size <= kRound ? size : kRound + kRoom * std::tanh((size - kRound) / kRoom);
    sample = static_cast<float>(std::copysign(rounded, sample));
  }
}

void CutSilence(Samples& samples) {
  const float quiet = Loudest(samples) / 1000;
  const auto last =
      std::find_if(samples.rbegin(), samples.rend(), [&](float s) { return std::abs(s) >= quiet; });
  // Rounds up to whole pairs, so that left and right stay together: if the last loud sample has
  // index 4, 6 samples remain.
  samples.resize(static_cast<size_t>(samples.rend() - last + 1) / 2 * 2);
  const size_t fade = std::min<size_t>(samples.size(), 2 * kRate / 50);
  for (size_t i = 0; i < fade; ++i) {
    // Runs backwards from the end: the last sample is multiplied by 0, earlier ones by more.
    samples[samples.size() - 1 - i] *= static_cast<float>(i) / static_cast<float>(fade);
  }
}

Samples Sox(const std::vector<std::string>& effects, const Samples& samples) {
  return FromBytes(Run(SoxCommand({kRaw, {"-"}, kRaw, {"-"}, effects}), Bytes(samples)));
}

Samples SoxSynth(const std::vector<std::string>& arguments) {
  return FromBytes(Run(SoxCommand({{"-n"}, kRaw, {"-"}, arguments})));
}

Samples PlayScore(const std::filesystem::path& content, const std::string& score, double room_size,
                  double room_level) {
  const Folder folder;
  const std::string midi = folder / "score.mid", wave = folder / "score.wav";
  const std::string said = Run({"abc2midi", content / score, "-o", midi});
  // Warnings count as mistakes too. abc2midi's messages are searched, as its exit status alone
  // isn't relied on.
  for (const char* trouble : {"Error", "Warning"}) {
    if (const size_t at = said.find(trouble); at != std::string::npos) {
      const std::string text = said.substr(at, said.find('\n', at) - at);
      const size_t line = text.find_first_of("0123456789");  // "Error in line-char 12-5 : …"
      throw Mistake(score, line == std::string::npos ? 1 : std::atoi(&text[line]), text);
    }
  }
  Run({"fluidsynth", "-niq",
       "-r",         std::to_string(kRate),
       "-g",         "0.5",
       "-T",         "wav",
       "-O",         "float",
       "-o",         fmt::format("synth.reverb.room-size={}", room_size),
       "-o",         fmt::format("synth.reverb.level={}", room_level),
       "-o",         "synth.reverb.damp=0.4",
       "-o",         "synth.chorus.active=0",
       "-F",         wave,
       kInstruments, midi});
  // The wave file has a header, so sox needs no format for its input. The folder is removed after
  // this has been read.
  return FromBytes(Run(SoxCommand({{wave}, kRaw, {"-"}})));
}

std::string ToWav(const Samples& samples) {
  std::vector<int16_t> rounded;
  for (const float sample : samples) {
    // Clamping comes first, since a louder sample wouldn't fit into 16 bits. 1 becomes 32767 and
    // -1 becomes -32767.
    rounded.push_back(static_cast<int16_t>(std::lround(std::clamp(sample, -1.f, 1.f) * 32767)));
  }
  const auto size = static_cast<uint32_t>(rounded.size() * sizeof(int16_t));
  struct {
    char riff[4] = {'R', 'I', 'F', 'F'};
    uint32_t rest;
    char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
    uint32_t format_size = 16;
    uint16_t format = 1, channels = 2;
    uint32_t rate = kRate, bytes_a_second = kRate * 4;
    uint16_t frame = 4, bits = 16;
    char data[4] = {'d', 'a', 't', 'a'};
    uint32_t size;
  } const head{.rest = 36 + size, .size = size};
  std::string wav(reinterpret_cast<const char*>(&head), sizeof head);
  return wav.append(reinterpret_cast<const char*>(rounded.data()), size);
}

std::string ToOgg(const Samples& samples, int64_t loop_start, int64_t loop_end) {
  std::vector<std::string> loop;
  if (loop_end) {
    // Players of these tags count in samples per channel. A loop from 44100 to 132300 gets the
    // length 88200.
    loop = {"--add-comment", fmt::format("LOOPSTART={}", loop_start), "--add-comment",
            fmt::format("LOOPLENGTH={}", loop_end - loop_start)};
  }
  return Run(SoxCommand({{"-t", "wav", "-", "-C", "5"}, loop, {"-t", "ogg", "-"}}), ToWav(samples));
}

}  // namespace tools
