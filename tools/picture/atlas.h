#pragma once
// Puts pictures together on sheets, so that the game draws many things from few textures.

#include <string>
#include <string_view>
#include <vector>

#include "engine/files/pack.h"
#include "tools/picture/picture.h"

namespace tools {

// Part of the recipe of everything with pictures: raise it when the same drawings shall give other bytes.
inline constexpr std::string_view kPictureForm = "pictures 4";

// A picture on its way into a pack.
struct Piece {
  std::string name;
  Picture picture;
  engine::Vec2 size;  // in design units
  engine::Margins margins;
};

// Adds the pieces and their sheets at full, half and quarter size. The same pieces give the same sheets,
// whatever their order.
void AddPictures(std::vector<Piece> pieces, engine::Pack& pack);

}  // namespace tools
