/*
 * Reads effects.txt into cues, each a list of layers, and renders a cue by adding its layers up.
 * The constructor checks layers as it reads them, so a struck sound has to be defined above its
 * first use. Recipe and Scores describe what a cue depends on without rendering it, and Make
 * produces the samples.
 */
#include "tools/sound/effects.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <string_view>
#include <utility>

#include "base/files.h"
#include "base/text.h"
#include "tools/build/words.h"

namespace tools {
namespace {

const char* const kEffects = "sound/effects.txt";
// Types of layers other than struck notes, with the number of their arguments.
const std::map<std::string, size_t> kLayers{{"slide", 3}, {"score", 1}, {"synth", 1},
                                            {"mix", 1},   {"loop", 1},  {"peak", 1}};

// Make turns this error into a Mistake with the line of the layer.
double ReadDouble(std::string_view text) {
  const auto number = base::ReadNumber<double>(text);
  if (!number) throw std::runtime_error(fmt::format("\"{}\" is no number", text));
  return *number;
}

// Parses "C5", "Eb4" or a number of hertz.
double Frequency(const std::string& pitch) {
  constexpr std::string_view kKeys = "C D EF G A B";
  // The position in kKeys is the distance from C in semitones; the blanks stand for the black
  // keys. Anything that starts with another character is read as hertz.
  const size_t key = kKeys.find(pitch[0]);
  if (key == std::string_view::npos) return ReadDouble(pitch);
  const auto sharps = std::ranges::count(pitch, '#') - std::ranges::count(pitch, 'b');
  // 57 is A4, 9 + 12 * 4, which has 440 Hz. "C5" gives 0 + 60 - 57 = 3 semitones above it, about
  // 523 Hz, and "Eb4" gives 4 - 1 + 48 - 57 = -6, about 311 Hz. The octave is a single digit.
  const double semitones =
      static_cast<double>(key) + static_cast<double>(sharps) + 12 * (pitch.back() - '0') - 57;
  return 440 * std::pow(2, semitones / 12);
}

// A sine with a soft start that decays by 100 dB until its end.
Samples Tone(const std::string& pitch, double length, double level, const std::string& start) {
  const std::string seconds = fmt::format("{:.4f}", length);
  // The first fade lasts for the whole tone and makes the decay, the second is the soft start of 4
  // ms. The silence is put in front after both, so that it delays the tone without being part of
  // the fades.
  return SoxSynth({"synth", seconds, "sine", pitch, "fade", "l", "0", seconds, seconds, "fade", "q", "0.004",
                   "gain", fmt::format("{}", level), "pad", start});
}

}  // namespace

Effects::Effects(const std::filesystem::path& content, Mistakes& mistakes) : content_(content) {
  // Points into the map, whose elements stay in place when others are added.
  std::vector<Layer>* layers = nullptr;
  for (auto& [line, words] : ReadWords(content / kEffects)) {
    if (words[0] == "struck") {
      if (words.size() < 3) mistakes.Add(kEffects, line, "a name and its partials");
      if (words.size() > 2) struck_[words[1]].assign(words.begin() + 2, words.end());
    } else if (!words[0].empty()) {
      layers = &cues_[words[0]];
      // The layers below are then added to those of the first cue.
      if (!layers->empty()) mistakes.Add(kEffects, line, words[0] + " stands here twice");
    } else if (!layers) {
      mistakes.Add(kEffects, line, "a layer without a cue above it");
    } else if (words[1] == "like") {
      // Copies the layers that the other cue has so far. They keep their line numbers, so an error
      // during rendering points to the original line.
      const auto other = words.size() > 2 ? cues_.find(words[2]) : cues_.end();
      if (other == cues_.end()) {
        mistakes.Add(kEffects, line, "no such cue above");
      } else {
        layers->insert(layers->end(), other->second.begin(), other->second.end());
      }
    } else {
      // Stays in the cue even with a mistake, so methods that read the layers can't rely on their
      // words.
      layers->push_back({line, {words.begin() + 1, words.end()}});
      if (std::string mistake = MistakeIn(layers->back()); !mistake.empty())
        mistakes.Add(kEffects, line, std::move(mistake));
    }
  }
}

// Returns an empty string for a valid layer. Numbers aren't checked here but when the cue is made.
std::string Effects::MistakeIn(const Layer& layer) const {
  const std::string& kind = layer.words[0];
  const auto form = kLayers.find(kind);
  if (form == kLayers.end() && !struck_.contains(kind)) return "what is " + kind + "?";
  // The kind itself is one of the words: "slide" with 3 arguments needs 4, and a struck note needs
  // 2, itself and its pitch.
  if (layer.words.size() <= (form == kLayers.end() ? 1 : form->second)) return kind + " needs more words";
  const bool is_written = kind != "score" || std::filesystem::exists(content_ / "sound" / layer.words[1]);
  return is_written ? "" : "nobody has written " + layer.words[1];
}

// Steps are numbered from 2 without gaps: "chime" is followed by "chime.step02" and
// "chime.step03", and a missing one ends the list.
std::vector<std::string> Effects::StepsOf(const std::string& cue) const {
  std::vector<std::string> names{cue};
  for (int step = 2; Has(fmt::format("{}.step{:02}", cue, step)); ++step) {
    names.push_back(fmt::format("{}.step{:02}", cue, step));
  }
  return names;
}

std::string Effects::Recipe(const std::string& cue) const {
  std::string recipe = cue;
  for (const Layer& layer : cues_.at(cue)) {
    recipe += fmt::format("\n{}", fmt::join(layer.words, " "));
    // The partials are defined elsewhere in effects.txt. Without them, changing a struck sound
    // would leave the recipes of its cues as they were.
    if (const auto partials = struck_.find(layer.words[0]); partials != struck_.end()) {
      recipe += fmt::format(" ({})", fmt::join(partials->second, " "));
    }
  }
  return recipe;
}

// A recipe has just the name of a score, so changes inside the score have to be noticed through
// this list. The number of words is checked because faulty layers are kept.
std::vector<std::string> Effects::Scores(const std::string& cue) const {
  std::vector<std::string> scores;
  for (const Layer& layer : cues_.at(cue)) {
    if (layer.words[0] == "score" && layer.words.size() > 1) scores.push_back("sound/" + layer.words[1]);
  }
  return scores;
}

void Effects::AddLayer(const Layer& layer, Samples& mixed) const {
  const std::string& kind = layer.words[0];
  // Optional words at the end of a layer fall back to a default.
  const auto word = [&](size_t i, const char* otherwise) {
    return i < layer.words.size() ? layer.words[i] : otherwise;
  };
  if (const auto partials = struck_.find(kind); partials != struck_.end()) {
    const double pitch = Frequency(layer.words.at(1)), length = ReadDouble(word(2, "0.3")),
                 level = ReadDouble(word(3, "0"));
    for (const std::string& partial : partials->second) {
      // A partial has a factor for the pitch, one for the length, and a level. "2:0.5:-6" on A4
      // with a length of 0.3 is a sine of 880 Hz that lasts 1.6 * 0.3 * 0.5 = 0.24 seconds, 6 dB
      // below the note's level.
      const auto numbers = base::Split(partial, ':');
      const auto number = [&](size_t i) { return ReadDouble(numbers.at(i)); };
      // decays by 60 dB within the note's length
      Add(mixed, Tone(fmt::format("{:.2f}", pitch * number(0)), 1.6 * length * number(1), level + number(2),
                      word(4, "0")));
    }
  } else if (kind == "slide") {
    // SoX reads both pitches itself, and the slash makes it glide from one to the other.
    Add(mixed, Tone(layer.words.at(1) + "/" + layer.words.at(2), ReadDouble(layer.words.at(3)),
                    ReadDouble(word(4, "0")), word(5, "0")));
  } else if (kind == "score") {
    Samples played = PlayScore(content_, "sound/" + layer.words[1], 0.3, 0.4);
    // Scaled by itself before mixing, so that its level doesn't depend on how loud the score was
    // played.
    ScaleToPeak(played, ReadDouble(word(2, "0")));
    Add(mixed, played);
  } else {
    Add(mixed, SoxSynth(layer.words));
  }
}

// "mix", "peak" and "loop" apply to the whole cue, wherever they stand among the layers. If one is
// repeated, the last counts. The order of the steps below is fixed: effects, loop, peak.
Samples Effects::Make(const std::string& cue) const {
  Samples mixed;
  std::vector<std::string> finish;
  double peak = -3, loop = 0;
  for (const Layer& layer : cues_.at(cue)) {
    try {
      if (layer.words[0] == "mix") {
        finish.assign(layer.words.begin() + 1, layer.words.end());
      } else if (layer.words[0] == "peak") {
        peak = ReadDouble(layer.words.at(1));
      } else if (layer.words[0] == "loop") {
        loop = ReadDouble(layer.words.at(1));
      } else {
        AddLayer(layer, mixed);
      }
    } catch (const Mistake&) {
      // Already names its file and line, so it must not be wrapped in another one about
      // effects.txt.
      throw;
    } catch (const std::exception& error) {
      throw Mistake(kEffects, layer.line, error.what());
    }
  }
  if (!finish.empty()) {
    // Leaves room for effects that make the sound louder.
    ScaleToPeak(mixed, -12);
    mixed = Sox(finish, mixed);
  }
  // Counts samples of both channels: a loop of 1.5 seconds ends at 3 * kRate. Whatever still
  // sounds after that is added to the beginning, where it would be heard when the loop repeats. A
  // sound shorter than its loop stays as it is.
  if (const size_t end = 2 * static_cast<size_t>(loop * kRate); end && end < mixed.size()) {
    const Samples tail(mixed.begin() + static_cast<ptrdiff_t>(end), mixed.end());
    mixed.resize(end);
    Add(mixed, tail);
  } else if (!loop) {
    // Not done for loops, whose length would change.
    CutSilence(mixed);
  }
  // Must be last, because the effects and the added tail change the peak.
  ScaleToPeak(mixed, peak);
  return mixed;
}

}  // namespace tools
