#pragma once
// A text broken into lines.

#include <string_view>
#include <vector>

#include "engine/object/geometry.h"

namespace engine {

struct TextRules {
  float font = 22;    // height of the letters
  Vec2 room;          // 0: unlimited
  int lines = 0;      // maximum; 0 for any, 1 never wraps
  bool grow = false;  // may exceed the room downwards instead of shrinking
  bool has_markup = true;
  Colour colour;  // of letters without mark-up
};

struct TextBlock {
  static constexpr float kLineStep = 1.35f;  // distance between lines, for letters of height 1

  struct Letter {
    char32_t letter;
    Colour colour;
    bool is_fat;
  };
  struct Line {
    size_t first = 0;  // index of its first letter in the text without mark-up
    std::vector<Letter> letters;
    float width = 0;
  };

  // Wraps the text at the width of its room, by the rules of Japanese typesetting. Shrinks the letters until
  // the text fits, and by up to another eighth if that avoids a line break inside a word.
  static TextBlock Make(std::string_view text, const TextRules& rules);

  float font = 0;
  std::vector<Line> lines;
  Vec2 size;
  bool tears_word = false;  // a line ends in a word, or between a particle and similar letters
};

}  // namespace engine
