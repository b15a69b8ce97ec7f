#pragma once
// The short sounds of content/sound/effects.txt, which explains its format.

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
  // The cue's name; for one that climbs, also those of its further steps: "….step02" and so on.
  std::vector<std::string> StepsOf(const std::string& cue) const;
  // Everything in the file that determines a cue.
  std::string Recipe(const std::string& cue) const;
  // The scores that it uses, relative to content/.
  std::vector<std::string> Scores(const std::string& cue) const;
  // Throws a Mistake if a layer can't be made. Any thread.
  Samples Make(const std::string& cue) const;

 private:
  struct Layer {
    int line;
    std::vector<std::string> words;
  };
  // Returns the mistake in a layer; empty if there is none.
  std::string MistakeIn(const Layer& layer) const;
  void AddLayer(const Layer& layer, Samples& mixed) const;

  std::filesystem::path content_;
  std::map<std::string, std::vector<Layer>> cues_;
  std::map<std::string, std::vector<std::string>> struck_;  // partials, each "frequency:length:level"
};

}  // namespace tools
