/*
 * Splits a text file into lines of words, together with their line numbers.
 */
#include "tools/build/words.h"

#include <sstream>
#include <string_view>

#include "base/files.h"
#include "base/text.h"

namespace tools {

std::vector<WordsInLine> ReadWords(const std::filesystem::path& file) {
  std::vector<WordsInLine> lines;
  const std::string text = base::ReadFile(file).value_or("");
  int number = 0;
  for (const std::string_view line : base::Split(text, '\n')) {
    // Skipped lines count as well, so the numbers match the file.
    ++number;
    if (base::Trim(line).empty() || line[0] == '#') continue;
    std::vector<std::string>& words = lines.emplace_back(WordsInLine{number, {}}).words;
    // Only a space counts as indentation: " a b" gives "", "a" and "b".
    if (line[0] == ' ') words.emplace_back();
    std::istringstream rest{std::string(line)};
    for (std::string word; rest >> word;) words.push_back(word);
  }
  return lines;
}

}  // namespace tools
