#include "tools/sound/effects.h"

#include <fmt/format.h>

#include <sstream>
#include <stdexcept>

#include "base/files.h"
#include "base/text.h"

namespace tools {
namespace {

const char* const kFile = "sound/effects.txt";

// "C5", "Eb4" or a number of hertz.
double Frequency(const std::string& pitch) {
  constexpr std::string_view kKeys = "C D EF G A B";
  const size_t key = kKeys.find(pitch[0]);
  if (key == std::string_view::npos) return std::stod(pitch);
  const auto sharps = std::ranges::count(pitch, '#') - std::ranges::count(pitch, 'b');
  const double semitones =
      static_cast<double>(key) + static_cast<double>(sharps) + 12 * (pitch.back() - '0') - 57;
  return 440 * std::pow(2, semitones / 12);
}

// A sine that begins softly and dies away, 100 dB down at its end.
Samples Tone(const std::string& pitch, double length, double level, const std::string& start) {
  const std::string seconds = fmt::format("{:.4f}", length);
  return SoxSynth({"synth", seconds, "sine", pitch, "fade", "l", "0", seconds, seconds, "fade", "q", "0.004",
                   "gain", fmt::format("{}", level), "pad", start});
}

}  // namespace

std::vector<Words> ReadWords(const std::filesystem::path& file) {
  std::vector<Words> lines;
  const std::string text = base::ReadFile(file).value_or("");
  int number = 0;
  for (const std::string_view line : base::Split(text, '\n')) {
    ++number;
    if (base::Trim(line).empty() || line[0] == '#') continue;
    Words& words = lines.emplace_back(Words{number, {}});
    if (line[0] == ' ') words.words.emplace_back();
    std::istringstream rest{std::string(line)};
    for (std::string word; rest >> word;) words.words.push_back(word);
  }
  return lines;
}

Effects::Effects(const std::filesystem::path& content, Mistakes& mistakes) : content_(content) {
  std::vector<Layer>* layers = nullptr;
  for (auto& [line, words] : ReadWords(content / kFile)) {
    if (words[0] == "struck") {
      struck_[words.at(1)].assign(words.begin() + 2, words.end());
    } else if (!words[0].empty()) {
      layers = &cues_[words[0]];
      if (!layers->empty()) mistakes.Add(kFile, line, words[0] + " stands here twice");
    } else if (!layers) {
      mistakes.Add(kFile, line, "a layer without a cue above it");
    } else if (words[1] == "like") {
      const auto other = words.size() > 2 ? cues_.find(words[2]) : cues_.end();
      if (other == cues_.end()) {
        mistakes.Add(kFile, line, "no such cue above");
      } else {
        layers->insert(layers->end(), other->second.begin(), other->second.end());
      }
    } else {
      layers->push_back({line, {words.begin() + 1, words.end()}});
    }
  }
}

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
    if (const auto partials = struck_.find(layer.words[0]); partials != struck_.end()) {
      recipe += fmt::format(" ({})", fmt::join(partials->second, " "));
    }
  }
  return recipe;
}

std::vector<std::string> Effects::Scores(const std::string& cue) const {
  std::vector<std::string> scores;
  for (const Layer& layer : cues_.at(cue)) {
    if (layer.words[0] == "score" && layer.words.size() > 1) scores.push_back("sound/" + layer.words[1]);
  }
  return scores;
}

void Effects::AddLayer(const Layer& layer, Samples& mixed) const {
  const std::string& kind = layer.words[0];
  const auto word = [&](size_t i, const char* otherwise) {
    return i < layer.words.size() ? layer.words[i] : otherwise;
  };
  if (const auto partials = struck_.find(kind); partials != struck_.end()) {
    const double pitch = Frequency(layer.words.at(1)), length = std::stod(word(2, "0.3")),
                 level = std::stod(word(3, "0"));
    for (const std::string& partial : partials->second) {
      const auto numbers = base::Split(partial, ':');
      const auto number = [&](size_t i) { return std::stod(std::string(numbers.at(i))); };
      // 60 dB down after the note's length
      Add(mixed, Tone(fmt::format("{:.2f}", pitch * number(0)), 1.6 * length * number(1), level + number(2),
                      word(4, "0")));
    }
  } else if (kind == "slide") {
    Add(mixed, Tone(layer.words.at(1) + "/" + layer.words.at(2), std::stod(layer.words.at(3)),
                    std::stod(word(4, "0")), word(5, "0")));
  } else if (kind == "score") {
    Samples played = PlayScore(content_ / "sound" / layer.words.at(1), 0.3, 0.4);
    ScaleToPeak(played, std::stod(word(2, "0")));
    Add(mixed, played);
  } else if (kind == "synth") {
    Add(mixed, SoxSynth(layer.words));
  } else {
    throw std::runtime_error("what is " + kind + "?");
  }
}

Samples Effects::Make(const std::string& cue) const {
  Samples mixed;
  std::vector<std::string> finish;
  double peak = -3, loop = 0;
  for (const Layer& layer : cues_.at(cue)) {
    try {
      if (layer.words[0] == "mix") {
        finish.assign(layer.words.begin() + 1, layer.words.end());
      } else if (layer.words[0] == "peak") {
        peak = std::stod(layer.words.at(1));
      } else if (layer.words[0] == "loop") {
        loop = std::stod(layer.words.at(1));
      } else {
        AddLayer(layer, mixed);
      }
    } catch (const std::exception& error) {
      throw std::runtime_error(fmt::format("line {}: {}", layer.line, error.what()));
    }
  }
  if (!finish.empty()) {
    ScaleToPeak(mixed, -12);
    mixed = Sox(finish, mixed);
  }
  if (const size_t end = 2 * static_cast<size_t>(loop * kRate); end && end < mixed.size()) {
    const Samples tail(mixed.begin() + static_cast<ptrdiff_t>(end), mixed.end());
    mixed.resize(end);
    Add(mixed, tail);
  } else if (!loop) {
    CutSilence(mixed);
  }
  ScaleToPeak(mixed, peak);
  return mixed;
}

}  // namespace tools
