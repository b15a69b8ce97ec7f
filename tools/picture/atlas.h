#pragma once
// Packs pictures into sheets, so that the game needs few textures.

#include <string>
#include <string_view>
#include <vector>

#include "engine/files/pack.h"
#include "tools/picture/picture.h"

namespace tools {

// Part of the recipe of everything with pictures. Raise it when the code produces other bytes from the same
// drawings.
inline constexpr std::string_view kPictureForm = "pictures 4";

// A picture to be packed.
struct Piece {
  std::string name;
  Picture picture;
  engine::Vec2 size;  // in design units
  engine::Margins margins;
};

// Adds the pieces and their sheets at full, half and quarter size. The result doesn't depend on the order of
// the pieces.
void AddPictures(std::vector<Piece> pieces, engine::Pack& pack);

}  // namespace tools
