#pragma once
// The letters of the game.

#include <map>
#include <memory>
#include <tuple>
#include <vector>

#include "base/bytes.h"

struct FT_FaceRec_;
struct FT_LibraryRec_;
struct FT_StrokerRec_;

namespace engine {

// One letter as a picture of how much it covers, 0 to 255. `left` and `top` lead from the pen's place on the
// base line to its upper left pixel, y down.
struct LetterShape {
  int left = 0, top = 0, width = 0, height = 0;
  std::vector<uint8_t> cover;
};

// The game has one font. It is plain: every letter has its width, whatever stands beside it.
class Font {
 public:
  // Without its file all letters are empty, and the log says so.
  static Font& Inst();

  // Way to the next letter, for letters 1 high.
  float Width(char32_t letter);
  // A letter `height` pixels high, grown by `fat` pixels on all sides, begun so many quarters of a pixel
  // further right. Valid until the next frame.
  const LetterShape& Shape(char32_t letter, float height, float fat, int quarter);

 private:
  Font();

  FT_LibraryRec_* library_ = nullptr;
  base::Bytes file_;
  FT_FaceRec_* face_ = nullptr;
  FT_StrokerRec_* stroker_ = nullptr;
  std::map<char32_t, float> widths_;
  std::map<std::tuple<char32_t, int, int, int>, LetterShape> shapes_;
  size_t memory_ = 0;
};

}  // namespace engine
