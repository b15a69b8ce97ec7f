/*
 * Turns written syllables into a voice, sample by sample. Read translates the text of a syllable
 * into pitch, length and table entries; Speak then makes a buzz with some noise, moves the
 * formants from the consonant to the vowel, and sends the source through Mouth. The phase of the
 * buzz, its smoothing and the state of the filters live on from one syllable to the next, which
 * keeps the joins free of jumps.
 */
#include "tools/sound/voice.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <numbers>
#include <optional>
#include <random>
#include <regex>
#include <stdexcept>
#include <utility>

namespace tools {
namespace {

using Formants = std::array<double, 3>;  // hertz

// "m" stands here as a vowel too, for humming.
const std::map<std::string, Formants> kVowels{{"a", {800, 1250, 2700}}, {"e", {520, 1900, 2600}},
                                              {"i", {320, 2300, 3000}}, {"o", {480, 880, 2500}},
                                              {"u", {340, 720, 2400}},  {"m", {270, 1000, 2200}}};

// The formants at its start, the seconds until those of the vowel, the volume while the mouth is closed, and
// the amount of breath.
struct Consonant {
  // If empty, the vowel's formants apply from the beginning, and the transition only affects
  // volume and breath.
  std::optional<Formants> from;
  double transition, closure, breath;
};
const std::map<std::string, Consonant> kConsonants{{"", {{}, 0.03, 0.0, 0.0}},
                                                   {"h", {{}, 0.05, 0.0, 0.5}},
                                                   {"m", {{{260, 950, 2200}}, 0.05, 0.35, 0.0}},
                                                   {"n", {{{260, 1500, 2500}}, 0.05, 0.35, 0.0}},
                                                   {"b", {{{220, 750, 2200}}, 0.035, 0.0, 0.05}},
                                                   {"d", {{{240, 1750, 2700}}, 0.035, 0.0, 0.08}},
                                                   {"p", {{{250, 800, 2300}}, 0.04, 0.0, 0.35}},
                                                   {"t", {{{260, 1800, 2800}}, 0.04, 0.0, 0.4}},
                                                   {"l", {{{340, 1150, 2700}}, 0.05, 0.45, 0.0}},
                                                   {"w", {{{300, 650, 2300}}, 0.07, 0.4, 0.0}},
                                                   {"y", {{{280, 2300, 3000}}, 0.07, 0.4, 0.0}},
                                                   {"f", {{{300, 1100, 2300}}, 0.05, 0.0, 0.3}}};

struct Syllable {
  bool stressed;
  const Consonant* consonant;
  const Formants* vowel;
  int step, slide;  // semitones
  int longer;
};

// Splits for example "'na+3>-4:" into stressed, "n", "a", step 3, slide -4 and one extra length.
// Without a slide, the pitch falls by one semitone. An "m" is a vowel only at the end or before a
// modifier, so "m" alone is a hum without a consonant, and "mo" starts with one. The pointers in
// the result lead into the constant tables.
Syllable Read(const std::string& text) {
  static const std::regex form(
      R"((')?([hmnbdptlwyf]?)([aeiou]|m$|m(?=[+\-:>]))([+-]\d+)?(?:>([+-]\d+))?(:*))");
  std::smatch part;
  if (!std::regex_match(text, part, form)) throw std::runtime_error("invalid syllable: " + text);
  const auto number = [&](int i, int otherwise) { return part[i].matched ? std::stoi(part[i]) : otherwise; };
  return {part[1].matched, &kConsonants.at(part[2]),          &kVowels.at(part[3]), number(4, 0),
          number(5, -1),   static_cast<int>(part[6].length())};
}

// Filters the source like a throat and a mouth.
class Mouth {
 public:
  explicit Mouth(double size) : size_(size) {}

  // Three resonators side by side, one per formant, each fed by its last two outputs. `damp` sets
  // how long it rings and `turn` its frequency. Must be called once for each sample in order,
  // because the outputs are remembered.
  double Shape(double source, const Formants& formants) {
    constexpr std::array<double, 3> kStrength{1.0, 0.7, 0.4}, kWidth{100, 130, 200};
    double out = 0;
    for (size_t k = 0; k < 3; ++k) {
      auto& [one, two] = past_[k];
      const double damp = std::exp(-std::numbers::pi * kWidth[k] * size_ / kRate);
      const double turn = 2 * damp * std::cos(2 * std::numbers::pi * formants[k] * size_ / kRate);
      const double now = (1 - damp) * source + turn * one - damp * damp * two;
      // The difference over two samples removes any constant part of the signal.
      out += kStrength[k] * (now - two);
      two = one;
      one = now;
    }
    return out;
  }

 private:
  double size_;  // factor for all frequencies: small voices have small mouths
  std::array<std::pair<double, double>, 3> past_{};
};

}  // namespace

Samples Speak(double pitch, const std::vector<std::string>& syllables, double speed) {
  // Samples for one second of the voice's own time. At speed 1.05 there are 42000, which last
  // about 0.95 s when played.
  const double rate = kRate / speed;
  // The fixed seed makes the breath, and so the whole result, the same in each run.
  std::mt19937 random(1);
  const auto noise = [&random] { return 0.3 * (random() / 2147483648.0 - 1); };
  // At speed 1, a pitch of 260 gives factor 1, and 520 gives about 1.25.
  Mouth mouth(std::pow(pitch / 260, 0.32) * speed);
  Samples samples;
  double phase = 0, soft = 0;
  for (size_t n = 0; n < syllables.size(); ++n) {
    if (syllables[n] == "-") {
      // Doubled after rounding, so that the count stays even and the channels aren't swapped.
      samples.resize(samples.size() + 2 * static_cast<size_t>(0.07 * rate));
      continue;
    }
    const Syllable syllable = Read(syllables[n]);
    const Consonant& consonant = *syllable.consonant;
    // "'la::" lasts 0.11 + 0.14 + 0.02 = 0.27 s.
    const double length = 0.11 + 0.07 * syllable.longer + (syllable.stressed ? 0.02 : 0);
    // Syllables are connected without a pause.
    const double first = n == 0 || syllables[n - 1] == "-" ? 0 : 0.3;
    const double last = n + 1 == syllables.size() || syllables[n + 1] == "-" ? 0 : 0.3;
    for (int i = 0; i < static_cast<int>(length * rate); ++i) {
      const double time = i / rate;
      double moved = std::min(1.0, time / consonant.transition);
      // Makes the movement start and end gently; 0, 0.5 and 1 stay as they are.
      moved *= moved * (3 - 2 * moved);
      // The vocal cords open slowly and close abruptly. Adds a little vibrato.
      const double semitones = syllable.step + syllable.slide * time / length + 0.25 * std::sin(34 * time);
      phase += pitch * std::pow(2, semitones / 12) / rate;
      // Keeps the fraction of the current period, also across syllables.
      phase -= std::floor(phase);
      const double opening = phase / 0.62;
      // Sounds during the first 62% of a period: rises to 1/3, falls to -1 and then jumps back to
      // 0.
      const double pulse = opening < 1 ? (2 - 3 * opening) * opening : 0;
      soft += (pulse - soft) * 0.25;
      double source = soft * (consonant.closure + (1 - consonant.closure) * moved);
      // The consonant's breath fades as the vowel is reached; a little noise always remains.
      source += noise() * (0.03 + consonant.breath * (1 - moved));
      Formants formants = *syllable.vowel;
      for (size_t k = 0; consonant.from && k < 3; ++k) {
        formants[k] = (*consonant.from)[k] + (formants[k] - (*consonant.from)[k]) * moved;
      }
      // Next to another syllable the volume starts and ends at 0.3 instead of 0, over 15 ms and 40
      // ms.
      const double rise = first + (1 - first) * std::min(1.0, time / 0.015);
      const double fall = last + (1 - last) * std::min(1.0, (length - time) / 0.04);
      const double out = mouth.Shape(source, formants) * (syllable.stressed ? 1 : 0.75) * rise * fall;
      samples.insert(samples.end(), 2, static_cast<float>(out));
    }
  }
  return samples;
}

}  // namespace tools
