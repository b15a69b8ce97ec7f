#pragma once
// The game's drawings with their names, margins and sizes.

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "tools/picture/atlas.h"
#include "tools/picture/drawing.h"

namespace tools {

// Pixels per design unit: the screen's 640 units on a phone with 1080 pixels.
inline constexpr float kScreenDensity = 1080.f / 640;
inline int Pixels(float units, float density) {
  return std::max(1, static_cast<int>(std::lround(units * density)));
}

class Art {
 public:
  // Throws a Mistake if two pictures have the same name, or if cast.json or built_in.txt can't be read.
  explicit Art(std::filesystem::path content);

  // Finds the file (relative to content/) of a picture by its name in layouts: "button_primary",
  // "food/dish_01_pancakes". Returns nothing if there is no such drawing.
  std::optional<std::string> Find(std::string_view picture) const;
  // Pictures that come with the game even if no layout uses them (art/built_in.txt), by pack.
  const std::map<std::string, std::set<std::string>>& built_in() const { return built_in_; }
  bool IsBuiltIn(const std::string& picture) const;

  Drawing Read(const std::string& file) const;
  // Other drawings that this one contains: <image href="portrait/staff_01_body.svg"/> is relative to art/.
  std::vector<std::string> ShownIn(const std::string& file) const;
  // The relative size of a person with a sheet in art/figure; less than 1 for children.
  float SizeOfPerson(const std::string& file) const;
  // The picture as stored in a pack, with its margins. Any thread.
  Piece Draw(const std::string& picture) const;

 private:
  // All pictures in a folder of art/, by their names in layouts. The folder can also be "../layouts/art".
  std::set<std::string> Folder(const std::string& folder) const;

  std::filesystem::path content_;
  std::map<std::string, std::string, std::less<>> files_;  // file by picture
  std::map<std::string, std::set<std::string>> built_in_;
  std::map<std::string, engine::Margins, std::less<>> margins_;
  std::map<std::string, float> sizes_;  // of people, by the names of their sheets
};

// Combines layered drawings into a piece. `cut` is the part of the first one's canvas that is used, `size`
// its size on the screen.
Piece DrawPiece(std::string name, const std::vector<Drawing>& drawings, const engine::Rect& cut,
                engine::Vec2 size, float density);

}  // namespace tools
