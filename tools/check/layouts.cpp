/*
 * Looks up the pictures that layouts name and reports those that don't exist. CheckLayouts first
 * goes through the table of margins, then parses every XML file below the layouts folder and walks
 * its elements from the top down. Mistakes from both go into the same list, under the file's path
 * relative to the content folder and with a line number. Invalid XML is reported once, and none of
 * that file's elements are visited.
 */
#include "tools/check/layouts.h"

#include <algorithm>
#include <array>
#include <filesystem>
#include <pugixml.hpp>
#include <string>
#include <string_view>
#include <utility>

#include "base/csv.h"
#include "base/files.h"
#include "base/text.h"

namespace tools {
namespace {

// Only in these elements are the picture attributes taken as names of pictures.
constexpr std::array<std::string_view, 6> kDrawing{"sprite", "texture", "particles",
                                                   "line",   "button",  "move"};

class Layout {
 public:
  // Art and mistakes are held by reference and must outlive the object. The text is kept because
  // Wrong counts its lines.
  Layout(std::string file, std::string text, const Art& art, Mistakes& mistakes)
      : file_(std::move(file)), text_(std::move(text)), art_(art), mistakes_(mistakes) {}

  void Check() {
    // load_buffer parses a copy, so text_ stays as it was read and offsets into it still fit.
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_buffer(text_.data(), text_.size());
    if (!result) return Wrong(result.offset, result.description());
    Check(document);
  }

 private:
  void Check(const pugi::xml_node& node) {
    const std::string_view element = node.name();
    // Leaves out everything inside the sample, too, as its children are never visited.
    if (element == "sample") return;
    // Parts and the game's components use the same attribute names with other meanings.
    const bool draws = std::ranges::find(kDrawing, element) != kDrawing.end();
    for (const char* attribute : {"picture", "pressed", "disabled", "lit"}) {
      // An animator's value is a list of "second:picture".
      if (!draws) break;
      // A missing attribute reads as empty text and asks for nothing.
      for (const std::string_view word : base::Split(node.attribute(attribute).value(), ' ')) {
        // "0.5:star" gives "star". Without a colon find returns npos, and npos + 1 is 0, so the
        // whole word is the name.
        const std::string_view picture = word.substr(word.find(':') + 1);
        const bool is_open =
            picture.empty() || picture == "white" || picture.find('{') != std::string_view::npos;
        if (!is_open && !art_.Find(picture))
          Wrong(node.offset_debug(), "nobody has drawn " + std::string(picture));
      }
    }
    for (const pugi::xml_node child : node) Check(child);
  }

  void Wrong(ptrdiff_t offset, std::string mistake) {
    // The line is the number of line breaks before the offset, plus one.
    const auto lines = std::count(text_.begin(), text_.begin() + offset, '\n');
    mistakes_.Add(file_, static_cast<int>(lines) + 1, std::move(mistake));
  }

  std::string file_, text_;
  const Art& art_;
  Mistakes& mistakes_;
};

// Checks the list of pictures whose margins aren't stretched.
void CheckMargins(const Sources& sources, Mistakes& mistakes) {
  const std::string file = "layouts/stretch.csv";
  // If the file can't be read it counts as empty, and no row is checked.
  for (const base::CsvRow& row : base::ReadCsv(base::ReadFile(sources.content / file).value_or(""))) {
    // The first line holds no picture.
    if (row.line == 1) continue;
    // The size is tested first, so that cells.begin() + 1 is valid. The first cell is the name and
    // may be any text.
    const bool is_whole = row.cells.size() == 5 &&
                          std::all_of(row.cells.begin() + 1, row.cells.end(),
                                      [](auto& cell) { return base::ReadNumber<float>(cell).has_value(); });
    if (!is_whole) mistakes.Add(file, row.line, "a picture and four margins");
    if (!sources.art.Find(row.cells[0])) mistakes.Add(file, row.line, "nobody has drawn " + row.cells[0]);
  }
}

}  // namespace

void CheckLayouts(const Sources& sources, Mistakes& mistakes) {
  CheckMargins(sources, mistakes);
  for (const auto& entry : std::filesystem::recursive_directory_iterator(sources.content / "layouts")) {
    if (entry.path().extension() != ".xml") continue;
    const std::string file = entry.path().lexically_relative(sources.content);
    // A file that can't be read is parsed as empty text, which pugixml rejects for having no
    // document element, so it is reported too.
    Layout(file, base::ReadFile(entry.path()).value_or(""), sources.art, mistakes).Check();
  }
}

}  // namespace tools
