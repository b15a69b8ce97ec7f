#pragma once
// The pictures that a row of a table has: in which bundle each lies, and how it is called there. The builder
// packs by it, the game asks by it.

#include <cstdint>
#include <span>
#include <string>
#include <string_view>

namespace wire::rules {

struct PictureName {
  std::string kind, bundle, sprite;
};

struct PictureOfRow {
  std::string_view table;
  std::string_view drawing;  // what follows the row's own in the name of the file
  std::string_view how;
  PictureName (*name)(uint64_t id, int category);
  bool is_needed = true;
};
std::span<const PictureOfRow> PicturesOfRows();

PictureName DishIcon(uint64_t id);
PictureName FurnitureIcon(uint64_t id, int category);

}  // namespace wire::rules
