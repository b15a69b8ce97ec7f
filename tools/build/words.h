#pragma once
// Reads the text files of the content that have words in lines, such as sound/sheets.txt.

#include <filesystem>
#include <string>
#include <vector>

namespace tools {

struct WordsInLine {
  int line;
  std::vector<std::string> words;
};

// The words of each line that isn't empty or a comment. An indented line begins with an empty word.
std::vector<WordsInLine> ReadWords(const std::filesystem::path& file);

}  // namespace tools
