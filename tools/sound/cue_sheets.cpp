#include "tools/sound/cue_sheets.h"

#include <fmt/format.h>

#include <stdexcept>

#include "base/csv.h"
#include "base/files.h"
#include "base/text.h"
#include "tools/sound/effects.h"
#include "tools/sound/voice.h"

namespace tools {
namespace fs = std::filesystem;
namespace {

// The score plays its piece twice. What is kept is the first time through and as much of the second as lies
// before the loop's start, so that the tails of the last notes ring into it.
engine::PackedSound MakeMusic(const std::string& score, const std::string& gain, int64_t start, int64_t end) {
  Samples samples = PlayScore(score, 0.45, 0.55);
  if (std::ssize(samples) < 2 * end) throw std::runtime_error("the score is shorter than its loop");
  samples.resize(static_cast<size_t>(2 * end));
  constexpr int64_t kSeam = kRate / 20;  // blended at the end of the loop
  for (int64_t i = 0; i < 2 * kSeam; ++i) {
    const float share = static_cast<float>(i) / static_cast<float>(2 * kSeam);
    float& here = samples[static_cast<size_t>(2 * (end - kSeam) + i)];
    here += share * (samples[static_cast<size_t>(2 * (start - kSeam) + i)] - here);
  }
  return {ToOgg(Sox({"highpass", "35", "gain", gain}, samples), start, end), start, end};
}

std::map<std::string, Cue> ReadMusic(const fs::path& content, Mistakes& mistakes) {
  std::map<std::string, Cue> music;
  for (const auto& [line, words] : ReadWords(content / "sound/music.txt")) {
    const auto number = [&](size_t i) {
      return words.size() == 5 ? base::ReadNumber<int64_t>(words[i]).value_or(0) : 0;
    };
    const int64_t start = number(3), end = number(4);
    if (start <= kRate / 20 || end <= start) {
      mistakes.Add("sound/music.txt", line,
                   "a cue, its score, a gain, where the loop begins and where it ends");
      continue;
    }
    const std::string score = "sound/" + words[1];
    music[words[0]] = {
        fmt::format("music 1 {}", fmt::join(words, " ")),
        {score},
        [=, gain = words[2], path = content / score] { return MakeMusic(path, gain, start, end); }};
  }
  return music;
}

// The cue of a situation in somebody's sheet: the key stands before a two-digit ending, else at the end.
std::string CueOf(const std::string& situation, const std::string& key, int group) {
  const size_t size = situation.size();
  const bool is_numbered = size > 3 && situation[size - 3] == '_' && std::isdigit(situation[size - 1]);
  if (!is_numbered) return situation + "_" + key;
  const std::string stem = situation.substr(0, size - 2) + key;
  return situation == "flavor_aiduchi_01" && group > 100 ? stem : stem + situation.substr(size - 2);
}

void AddVoices(const fs::path& content, const std::vector<Speaker>& speakers, CueSheets& sheets,
               Mistakes& mistakes) {
  std::map<std::string, std::vector<std::string>> spoken;
  for (const auto& [line, words] : ReadWords(content / "sound/voices.txt")) {
    spoken[words[0]].assign(words.begin() + 1, words.end());
  }
  for (const auto& [line, words] : ReadWords(content / "sound/situations.txt")) {
    for (const Speaker& speaker : speakers) {
      const auto said = spoken.find(speaker.voice + "_" + words.at(1));
      if (said == spoken.end()) {
        mistakes.Add("sound/situations.txt", line,
                     fmt::format("{} has no mood {}", speaker.voice, words.at(1)));
        continue;
      }
      const Cue made{
          fmt::format("voice 1 {} {}", speaker.speed, fmt::join(said->second, " ")),
          {},
          [words = said->second, speed = speaker.speed] {
            Samples samples = Speak(std::stod(words.at(0)), {words.begin() + 1, words.end()}, speed);
            ScaleToPeak(samples, -6);
            return engine::PackedSound{ToOgg(samples)};
          }};
      const std::string cue = CueOf(words[0], speaker.key, speaker.group);
      sheets[speaker.Sheet()][cue] = made;
      // Three of them greet the player before anything has been downloaded.
      const bool greets = speaker.group == 100 || speaker.group == 400 || speaker.group == 800;
      if (greets && (words[0] == "title" || words[0].starts_with("sample_")))
        sheets["VO_InApp16bit_CueSheet"][cue] = made;
    }
  }
}

}  // namespace

std::string Speaker::Sheet() const {
  return fmt::format("VO_{}{}16bit_CueSheet", static_cast<char>(std::toupper(key[0])), key.substr(1));
}

std::vector<Speaker> ReadSpeakers(const fs::path& content, Mistakes& mistakes) {
  std::map<std::string, int> groups{{"yuno", 1}};
  const auto stage = base::ReadCsv(base::ReadFile(content / "scripts/stage.csv").value_or(""));
  for (const base::CsvRow& row : stage) {
    if (row.cells[0] == "person") groups[row.cells.at(4)] = std::atoi(row.cells.at(2).c_str());
  }
  std::vector<Speaker> speakers;
  for (const auto& [line, words] : ReadWords(content / "sound/speakers.txt")) {
    const auto group = groups.find(words[0]);
    if (words.size() != 3 || group == groups.end()) {
      mistakes.Add("sound/speakers.txt", line,
                   "a key of scripts/stage.csv, a voice and how much higher it is");
      continue;
    }
    speakers.push_back({words[0], group->second, words[1], std::atof(words[2].c_str())});
    groups.erase(group);
  }
  for (const auto& [key, group] : groups) mistakes.Add("sound/speakers.txt", 1, key + " has no voice");
  return speakers;
}

CueSheets ReadCueSheets(const fs::path& content, const std::vector<Speaker>& speakers, Mistakes& mistakes) {
  const std::map<std::string, Cue> music = ReadMusic(content, mistakes);
  const auto effects = std::make_shared<Effects>(content, mistakes);
  CueSheets sheets;
  std::string sheet;
  for (const auto& [line, words] : ReadWords(content / "sound/sheets.txt")) {
    if (!words[0].empty()) {
      sheet = words[0];
    } else if (music.contains(words[1])) {
      sheets[sheet][words[1]] = music.at(words[1]);
    } else if (effects->Has(words[1])) {
      for (const std::string& step : effects->StepsOf(words[1])) {
        sheets[sheet][step] = {"effect 1 " + effects->Recipe(step), effects->Scores(step),
                               [effects, step] { return engine::PackedSound{ToOgg(effects->Make(step))}; }};
      }
    } else {
      mistakes.Add("sound/sheets.txt", line, "nobody has made " + words[1]);
    }
  }
  AddVoices(content, speakers, sheets, mistakes);
  return sheets;
}

}  // namespace tools
