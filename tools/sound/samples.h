#pragma once
// Operations on sound samples.

#include <cstdint>
#include <filesystem>
#include <string>
#include <vector>

namespace tools {

inline constexpr int kRate = 44100;

// Interleaved left and right samples, from -1 to 1.
using Samples = std::vector<float>;

// Mixes `layer` into `mixed`, both from their beginnings.
void Add(Samples& mixed, const Samples& layer);
// Scales the loudest sample to this level, in dB below full scale.
void ScaleToPeak(Samples& samples, double decibels);
// Scales the audible part above 350 Hz, which is what a phone's loudspeaker plays, to this level in dB below
// full scale. Peaks that would clip are rounded.
void ScaleForPhone(Samples& samples, double decibels);
// Removes the end that is 60 dB below the loudest sample, and fades out the last 20 ms.
void CutSilence(Samples& samples);

// Processes the samples with sox; `effects` are its effects and their arguments.
Samples Sox(const std::vector<std::string>& effects, const Samples& samples);
// Generates samples with sox and these arguments ("synth", …).
Samples SoxSynth(const std::vector<std::string>& arguments);
// Plays an ABC score on the game's instruments, with a reverb of this size and level. Throws a Mistake if the
// score can't be read.
Samples PlayScore(const std::filesystem::path& content, const std::string& score, double room_size,
                  double room_level);

// 16 bits.
std::string ToWav(const Samples& samples);
// Ogg Vorbis. Also stores the loop points of music in the file, unless both are 0.
std::string ToOgg(const Samples& samples, int64_t loop_start = 0, int64_t loop_end = 0);

}  // namespace tools
