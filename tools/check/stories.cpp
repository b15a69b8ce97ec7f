/*
 * Reads all scripts below content/scripts, compares them with the index, checks the grammar of
 * each and finally plays them. Scripts are kept under their names in lower case, so that lookups
 * ignore capitals. All scripts must be read before the grammar is checked, because each check gets
 * the whole collection.
 */
#include "tools/check/stories.h"

#include <filesystem>
#include <set>
#include <string>
#include <utility>

#include "base/files.h"
#include "base/text.h"
#include "tools/build/plain_table.h"
#include "tools/check/playthrough.h"

namespace tools {
namespace fs = std::filesystem;
namespace {

const char* const kIndex = "scripts/index.csv";
constexpr int kTitle = 16;  // letters of a title in the list of stories

// Checks that the index lists exactly the existing scripts.
void CheckIndex(const Sources& sources, Scripts unlisted, Mistakes& mistakes) {
  for (const PlainRow& row : ReadPlainTable(sources.content / kIndex)) {
    const auto wrong = [&](std::string text) { mistakes.Add(kIndex, row.line, std::move(text)); };
    // The collection is a copy, and each row takes its script out. A second row for the same
    // script therefore finds nothing, and what is left at the end isn't listed.
    if (!unlisted.erase(base::LowerCase(row["script"])))
      wrong("there is no file " + row["script"] + ".txt, or it is listed already");
    for (const auto& [column, cell] : row.cells) {
      if (cell.empty()) wrong(column + " is empty");
    }
    if (WidthOf(row["title"]) > kTitle) wrong("the title is longer than 16 letters");
  }
  for (const auto& [name, script] : unlisted)
    mistakes.Add("scripts/" + script.name() + ".txt", 1, "index.csv doesn't list this script");
}

}  // namespace

void CheckStories(const Sources& sources, Mistakes& mistakes) {
  const fs::path folder = sources.content / "scripts";
  Scripts scripts;
  std::set<std::string> broken;
  // The set sorts the paths, so the order of reading doesn't depend on the file system.
  std::set<fs::path> files;
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    if (entry.path().extension() == ".txt") files.insert(entry.path());
  }
  for (const fs::path& file : files) {
    const std::string name = fs::path(file).replace_extension().lexically_relative(folder),
                      key = base::LowerCase(name);
    // Name and key are copied, so the function stays usable if a Script keeps it after this round
    // of the loop.
    const auto report = [&mistakes, &broken, name, key](int line, std::string mistake) {
      mistakes.Add("scripts/" + name + ".txt", line, std::move(mistake));
      broken.insert(key);
    };
    if (!scripts.emplace(key, Script(name, base::ReadFile(file).value_or(""), report)).second) {
      report(1, "two names that differ only in capitals are one to the game");
    }
  }
  CheckIndex(sources, scripts, mistakes);
  const Cast cast(sources);
  for (const auto& [name, script] : scripts) CheckGrammar(script, scripts, cast);
  // Only scripts that reported something are in broken. Mistakes in the index go straight to the
  // list and don't stop the playing.
  if (broken.empty()) PlayStories(scripts, cast);
}

}  // namespace tools
