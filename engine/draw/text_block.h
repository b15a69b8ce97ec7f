#pragma once
// A text broken into lines.

#include <string_view>
#include <vector>

#include "engine/object/matrix.h"

namespace engine {

struct TextRules {
  float font = 22;    // height of the letters
  Vec2 room;          // 0: no limit
  int lines = 0;      // at most; 0 for any, 1 never wraps
  bool grow = false;  // may stand out below instead of getting smaller
  bool has_markup = true;
  Colour colour;  // where no mark-up says another
};

struct TextBlock {
  static constexpr float kLineStep = 1.35f;  // from line to line, for letters 1 high

  struct Letter {
    char32_t letter;
    Colour colour;
    bool is_fat;
  };
  struct Line {
    size_t first = 0;  // its first letter, counted through the text without its mark-up
    std::vector<Letter> letters;
    float width = 0;
  };

  // Wraps the text at the width of its room, by the habits of Japanese typesetting; makes the letters smaller
  // until it fits, and up to an eighth smaller still if no line ends inside a word then.
  static TextBlock Make(std::string_view text, const TextRules& rules);

  float font = 0;
  std::vector<Line> lines;
  Vec2 size;
  bool tears_word = false;  // a line ends inside a word, or between a particle and more of the same letters
};

}  // namespace engine
