/*
 * Renders a single cue by its name into a file. All cue sheets are read for this, but only the
 * first one found with the cue has it made. Mistakes in the content are printed only if no sheet
 * holds the cue.
 */
#include <fmt/format.h>

#include <filesystem>
#include <string>

#include "base/files.h"
#include "tools/commands.h"
#include "tools/sound/cue_sheets.h"

namespace tools {

int Sound(Arguments arguments) {
  if (arguments.size() < 2 || arguments.size() > 3) {
    fmt::print(stderr, "usage: brammelden-content sound CUE FILE.ogg [content]\n");
    return 2;
  }
  const std::string cue = arguments[0];
  const std::filesystem::path content = arguments.size() > 2 ? arguments[2] : "content";
  Mistakes mistakes;
  const CueSheets sheets = ReadCueSheets(content, ReadSpeakers(content, mistakes), mistakes);
  for (const auto& [sheet, cues] : sheets) {
    const auto found = cues.find(cue);
    if (found == cues.end()) continue;
    // The sound is rendered here, and a Mistake thrown on the way leaves this function.
    if (base::WriteFile(arguments[1], found->second.make().data)) return 0;
    fmt::print(stderr, "can't write {}\n", arguments[1]);
    return 1;
  }
  fmt::print(stderr, "{}no sheet holds {}\n", mistakes.Text(), cue);
  return 1;
}

}  // namespace tools
