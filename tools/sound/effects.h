#pragma once
// The short sounds of content/sound/effects.txt, which explains its own form.

#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "tools/build/mistakes.h"
#include "tools/sound/samples.h"

namespace tools {

class Effects {
 public:
  Effects(const std::filesystem::path& content, Mistakes& mistakes);

  bool Has(const std::string& cue) const { return cues_.contains(cue); }
  // The cue's name and, for one that climbs, those of its further steps: "….step02" and so on.
  std::vector<std::string> StepsOf(const std::string& cue) const;
  // Everything in the file that decides about a cue.
  std::string Recipe(const std::string& cue) const;
  // The scores that it plays, below content/.
  std::vector<std::string> Scores(const std::string& cue) const;
  // Throws a Mistake for a layer that can't be made. Any thread.
  Samples Make(const std::string& cue) const;

 private:
  struct Layer {
    int line;
    std::vector<std::string> words;
  };
  // What is wrong with a layer; nothing if all is well.
  std::string MistakeIn(const Layer& layer) const;
  void AddLayer(const Layer& layer, Samples& mixed) const;

  std::filesystem::path content_;
  std::map<std::string, std::vector<Layer>> cues_;
  std::map<std::string, std::vector<std::string>> struck_;  // partials, each "frequency:length:level"
};

// Words of each line that isn't empty or a comment; an indented line begins with an empty word.
struct Words {
  int line;
  std::vector<std::string> words;
};
std::vector<Words> ReadWords(const std::filesystem::path& file);

}  // namespace tools
