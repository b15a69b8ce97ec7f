#pragma once
// Sound while it is being made.

#include <cstdint>
#include <filesystem>
#include <string>
#include <vector>

namespace tools {

inline constexpr int kRate = 44100;

// Left and right in turn, from -1 to 1.
using Samples = std::vector<float>;

// Lays one over the other, both from their beginnings.
void Add(Samples& mixed, const Samples& layer);
// Makes the loudest sample as loud as that, in dB below full.
void ScaleToPeak(Samples& samples, double decibels);
// Makes what a phone's loudspeaker plays of it, all above 350 Hz, as loud as that while it sounds: in dB
// below full. Rounds the peaks that find no room then.
void ScaleForPhone(Samples& samples, double decibels);
// Cuts the end that is 60 dB below the loudest sample, and lets the last 20 ms fade.
void CutSilence(Samples& samples);

// What comes out of sox when it does this with the samples: effects and their arguments.
Samples Sox(const std::vector<std::string>& effects, const Samples& samples);
// What sox makes out of nothing with these arguments ("synth", …).
Samples SoxSynth(const std::vector<std::string>& arguments);
// An ABC score, played on the game's instruments in a room of this size and echo.
// Throws a Mistake for a score that can't be read.
Samples PlayScore(const std::filesystem::path& content, const std::string& score, double room_size,
                  double room_level);

// 16 bits.
std::string ToWav(const Samples& samples);
// Vorbis. Where music goes round stands in the file, too; both 0: nowhere.
std::string ToOgg(const Samples& samples, int64_t loop_start = 0, int64_t loop_end = 0);

}  // namespace tools
