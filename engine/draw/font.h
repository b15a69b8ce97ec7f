#pragma once
// The game's font.

#include <cstdint>
#include <map>
#include <tuple>
#include <vector>

#include "base/bytes.h"

struct FT_FaceRec_;
struct FT_LibraryRec_;
struct FT_StrokerRec_;

namespace engine {

// The coverage of one letter, 0 to 255 for each pixel. `left` and `top` are the offset from the pen's
// position on the base line to the upper left pixel, y down.
struct LetterShape {
  int left = 0, top = 0, width = 0, height = 0;
  std::vector<uint8_t> cover;
};

// The game has one font, without kerning: a letter's width doesn't depend on its neighbours.
class Font {
 public:
  // The distance to the next letter, for letters of height 1.
  float Width(char32_t letter);
  // A letter `height` pixels high, grown by `fat` pixels on all sides and shifted right by `quarter` quarters
  // of a pixel. Valid until the next call.
  const LetterShape& Shape(char32_t letter, float height, float fat, int quarter);

 private:
  friend Font& TheFont();

  Font();

  FT_LibraryRec_* library_ = nullptr;
  base::Bytes file_;
  FT_FaceRec_* face_ = nullptr;
  FT_StrokerRec_* stroker_ = nullptr;
  std::map<char32_t, float> widths_;
  std::map<std::tuple<char32_t, int, int, int>, LetterShape> shapes_;
  size_t memory_ = 0;
};

// If the font file is missing, logs an error, and all letters are empty.
Font& TheFont();

}  // namespace engine
