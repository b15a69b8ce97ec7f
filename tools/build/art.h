#pragma once
// The drawings of the game and what stands beside them: their names, margins and sizes on the screen.

#include <filesystem>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>

#include "tools/picture/atlas.h"
#include "tools/picture/drawing.h"

namespace tools {

// Pixels for each design unit: the screen's 640 units on a phone 1080 pixels wide.
inline constexpr float kScreenDensity = 1080.f / 640;
inline int Pixels(float units, float density) {
  return std::max(1, static_cast<int>(std::lround(units * density)));
}

class Art {
 public:
  // Throws a Mistake if two pictures have one name, or if cast.json or built_in.txt can't be read.
  explicit Art(std::filesystem::path content);

  // The file (below content/) of a picture as layouts name it: "button_primary", "food/dish_01_pancakes".
  // Nothing if nobody has drawn it.
  std::optional<std::string> Find(std::string_view picture) const;
  // The pictures that come with the game whatever layouts name (art/built_in.txt), pack by pack.
  const std::map<std::string, std::set<std::string>>& built_in() const { return built_in_; }
  bool IsBuiltIn(const std::string& picture) const;

  Drawing Read(const std::string& file) const;
  // Other drawings that this one shows: <image href="portrait/staff_01_body.svg"/> counts from art/.
  std::vector<std::string> ShownIn(const std::string& file) const;
  // How large a person is, who has a sheet in art/figure: children are smaller than 1.
  float SizeOfPerson(const std::string& file) const;
  // The picture as it goes into a pack, with its margins. Any thread.
  Piece Draw(const std::string& picture) const;

 private:
  // All pictures in a folder of art/, by the names that layouts use. "../layouts/art" is one, too.
  std::set<std::string> Folder(const std::string& folder) const;

  std::filesystem::path content_;
  std::map<std::string, std::string, std::less<>> files_;  // picture -> file
  std::map<std::string, std::set<std::string>> built_in_;
  std::map<std::string, engine::Margins, std::less<>> margins_;
  std::map<std::string, float> sizes_;  // of people, by the names of their sheets
};

// Drawings over each other as a piece: `cut` is what is wanted of the first one's canvas, `size` how large
// that is on the screen.
Piece DrawPiece(std::string name, const std::vector<Drawing>& drawings, const engine::Rect& cut,
                engine::Vec2 size, float density);

}  // namespace tools
