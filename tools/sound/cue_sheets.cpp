/*
 * Reads the tables of content/sound and joins music, effects and voices into sheets of cues.
 * Nothing is rendered meanwhile: a cue holds its recipe, its source files and a function that
 * makes the sound when called. ReadSpeakers comes first, since the voices need its result. Bad
 * lines are collected as mistakes and reading goes on, whereas problems found during rendering are
 * thrown.
 */
#include "tools/sound/cue_sheets.h"

#include <fmt/format.h>

#include <cstdint>
#include <memory>
#include <stdexcept>
#include <string_view>

#include "base/text.h"
#include "tools/build/plain_table.h"
#include "tools/build/words.h"
#include "tools/sound/effects.h"
#include "tools/sound/voice.h"

namespace tools {
namespace fs = std::filesystem;
namespace {

const char* const kVoices = "sound/voices.txt";

// The score plays the piece twice. Keeps the first pass, and as much of the second as there is before the
// loop's start, so that the last notes fade out there.
engine::PackedSound MakeMusic(const fs::path& content, const std::string& score, const std::string& gain,
                              int64_t start, int64_t end) {
  Samples samples = PlayScore(content, score, 0.45, 0.55);
  // `start` and `end` count moments in time, and each moment has two samples, one for each
  // channel. That is why indices are doubled here.
  if (std::ssize(samples) < 2 * end) throw Mistake(score, 1, "the score is shorter than its loop");
  samples.resize(static_cast<size_t>(2 * end));
  // A twentieth of a second.
  constexpr int64_t kSeam = kRate / 20;  // blended at the end of the loop
  for (int64_t i = 0; i < 2 * kSeam; ++i) {
    const float share = static_cast<float>(i) / static_cast<float>(2 * kSeam);
    // Fades from the music before `end` to the music before `start`: the share is 0 at first, a
    // half at i = kSeam and nearly 1 at the end. The jump from `end` back to `start` then
    // continues what was just heard. `start` must be greater than kSeam, or the index would be
    // negative; ReadMusic checks this.
    float& here = samples[static_cast<size_t>(2 * (end - kSeam) + i)];
    here += share * (samples[static_cast<size_t>(2 * (start - kSeam) + i)] - here);
  }
  return {ToOgg(Sox({"highpass", "35", "gain", gain}, samples), start, end), start, end};
}

// A line holds a cue, its score, a gain, and the start and end of the loop. If a cue is repeated,
// the last line counts.
std::map<std::string, Cue> ReadMusic(const fs::path& content, Mistakes& mistakes) {
  std::map<std::string, Cue> music;
  for (const auto& [line, words] : ReadWords(content / "sound/music.txt")) {
    const auto number = [&](size_t i) {
      // A wrong number of words gives 0, as an unreadable number does, so the check below catches
      // both.
      return words.size() == 5 ? base::ReadNumber<int64_t>(words[i]).value_or(0) : 0;
    };
    const int64_t start = number(3), end = number(4);
    // The seam needs a twentieth of a second before the start.
    if (start <= kRate / 20 || end <= start) {
      mistakes.Add("sound/music.txt", line,
                   "a cue, its score, a gain, where the loop begins and where it ends");
      continue;
    }
    const std::string score = "sound/" + words[1];
    // The cue is still added, so that sheets.txt doesn't get a second mistake for the same cause.
    if (!fs::exists(content / score)) mistakes.Add("sound/music.txt", line, "nobody has written " + words[1]);
    // The recipe contains every word of the line but only the name of the score, so the score is
    // listed as a source. The function copies what it needs, because it runs after this loop.
    music[words[0]] = {fmt::format("music 1 {}", fmt::join(words, " ")), {score}, [=, gain = words[2]] {
                         return MakeMusic(content, score, gain, start, end);
                       }};
  }
  return music;
}

engine::PackedSound MakeVoice(const WordsInLine& sound, double speed) {
  try {
    Samples samples =
        Speak(std::stod(sound.words.at(1)), {sound.words.begin() + 2, sound.words.end()}, speed);
    // Takes 10 dB from the sound around 300 Hz and below, and adds 6 dB around 2500 Hz and above.
    // Scaling comes afterwards, since this changes the loudness.
    samples = Sox({"bass", "-10", "300", "treble", "+6", "2500"}, samples);
    ScaleForPhone(samples, -17);
    return {ToOgg(samples)};
  } catch (const std::exception& error) {
    // Whatever goes wrong is reported at the line of the voice, not of the situation that uses it.
    throw Mistake(kVoices, sound.line, error.what());
  }
}

// The name of a situation's cue in a person's sheet: the key is inserted before a two-digit ending, or else
// appended.
std::string CueOf(const std::string& situation, const std::string& key, int group) {
  // For the key "mina", "title" becomes "title_mina" and "flavor_aiduchi_01" becomes
  // "flavor_aiduchi_mina01". In groups above 100 the latter loses its number:
  // "flavor_aiduchi_mina".
  const size_t size = situation.size();
  const bool is_numbered = size > 3 && situation[size - 3] == '_' && std::isdigit(situation[size - 1]);
  if (!is_numbered) return situation + "_" + key;
  const std::string stem = situation.substr(0, size - 2) + key;
  return situation == "flavor_aiduchi_01" && group > 100 ? stem : stem + situation.substr(size - 2);
}

// Gives every speaker a cue for every situation. A situation names a mood, and the voice and mood
// together name the line in voices.txt: "high" and "calm" look for "high_calm".
void AddVoices(const fs::path& content, const std::vector<Speaker>& speakers, CueSheets& sheets,
               Mistakes& mistakes) {
  std::map<std::string, WordsInLine> spoken;
  for (const WordsInLine& sound : ReadWords(content / kVoices)) {
    // Kept even if the line is bad, so that the situations don't report it again for each speaker.
    spoken[sound.words[0]] = sound;
    if (sound.words.size() < 3 || !base::ReadNumber<double>(sound.words[1]))
      mistakes.Add(kVoices, sound.line, "a name, the voice's pitch, its syllables");
  }
  for (const auto& [line, words] : ReadWords(content / "sound/situations.txt")) {
    if (words.size() != 2) {
      mistakes.Add("sound/situations.txt", line, "a cue and a mood");
      continue;
    }
    for (const Speaker& speaker : speakers) {
      const auto said = spoken.find(speaker.voice + "_" + words[1]);
      if (said == spoken.end()) {
        mistakes.Add("sound/situations.txt", line, fmt::format("{} has no mood {}", speaker.voice, words[1]));
        continue;
      }
      // The name of the sound is left out of the recipe, because it doesn't change the samples.
      // The speed is in it, because it does. No file is listed as a source, as the recipe holds
      // all the words.
      const Cue made{fmt::format("voice 2 {} {}", speaker.speed,
                                 fmt::join(said->second.words.begin() + 1, said->second.words.end(), " ")),
                     {},
                     [sound = said->second, speed = speaker.speed] { return MakeVoice(sound, speed); }};
      const std::string cue = CueOf(words[0], speaker.key, speaker.group);
      sheets[speaker.Sheet()][cue] = made;
      // These three greet the player before anything has been downloaded.
      const bool greets = speaker.group == 100 || speaker.group == 400 || speaker.group == 800;
      // The same cue goes into a second sheet under the same name.
      if (greets && (words[0] == "title" || words[0].starts_with("sample_")))
        sheets["VO_InApp16bit_CueSheet"][cue] = made;
    }
  }
}

}  // namespace

// The key must not be empty; ReadSpeakers returns no such speaker.
std::string Speaker::Sheet() const {
  return fmt::format("VO_{}{}16bit_CueSheet", static_cast<char>(std::toupper(key[0])), key.substr(1));
}

// Joins the persons of stage.csv with the lines of speakers.txt by voice key. Both sides must
// match: a line without a person is a mistake, and so is a person without a line.
std::vector<Speaker> ReadSpeakers(const fs::path& content, Mistakes& mistakes) {
  constexpr std::string_view kStage = "scripts/stage.csv", kSpeakers = "sound/speakers.txt";
  struct Person {
    int group;
    int line;  // in stage.csv
  };
  // "yuno" needs no row in stage.csv and has group 1 unless a row with that key replaces it.
  std::map<std::string, Person> silent{{"yuno", {1, 1}}};  // people without a voice so far, by its key
  for (const PlainRow& row : ReadPlainTable(content / kStage)) {
    if (row["kind"] != "person") continue;
    if (row["voice"].empty()) mistakes.Add(kStage, row.line, row["name"] + " has no voice key");
    // If two rows share a voice key, the later one gives the group.
    if (!row["voice"].empty()) silent[row["voice"]] = {std::atoi(row["number"].c_str()), row.line};
  }
  std::vector<Speaker> speakers;
  for (const auto& [line, words] : ReadWords(content / kSpeakers)) {
    const auto person = silent.find(words[0]);
    if (words.size() != 3 || person == silent.end()) {
      mistakes.Add(kSpeakers, line, "a key of scripts/stage.csv, a voice and how much higher it is");
      continue;
    }
    speakers.push_back({words[0], person->second.group, words[1], std::atof(words[2].c_str())});
    // Whoever is left at the end has no line. A second line for the same key finds nobody and
    // becomes a mistake.
    silent.erase(person);
  }
  for (const auto& [key, person] : silent)
    mistakes.Add(kStage, person.line,
                 fmt::format("sound/speakers.txt has no line for the voice key {}", key));
  return speakers;
}

CueSheets ReadCueSheets(const fs::path& content, const std::vector<Speaker>& speakers, Mistakes& mistakes) {
  const std::map<std::string, Cue> music = ReadMusic(content, mistakes);
  // Shared with the functions of the cues, which keep the effects alive after this function has
  // returned.
  const auto effects = std::make_shared<Effects>(content, mistakes);
  CueSheets sheets;
  std::string sheet;
  for (const auto& [line, words] : ReadWords(content / "sound/sheets.txt")) {
    // A line with a first word opens a sheet; the lines after it leave that word empty and name a
    // cue in the second. Music is looked up before effects, so it wins if both have the name.
    if (!words[0].empty()) {
      sheet = words[0];
    } else if (music.contains(words[1])) {
      sheets[sheet][words[1]] = music.at(words[1]);
    } else if (effects->Has(words[1])) {
      // An effect brings its further steps along, so sheets.txt names just the first.
      for (const std::string& step : effects->StepsOf(words[1])) {
        sheets[sheet][step] = {"effect 1 " + effects->Recipe(step), effects->Scores(step),
                               [effects, step] { return engine::PackedSound{ToOgg(effects->Make(step))}; }};
      }
    } else {
      mistakes.Add("sound/sheets.txt", line, "nobody has made " + words[1]);
    }
  }
  // Comes last: a voice replaces a cue of the same name in its sheet.
  AddVoices(content, speakers, sheets, mistakes);
  return sheets;
}

}  // namespace tools
