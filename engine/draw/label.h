#pragma once
// Texts on the screen.

#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/picture.h"
#include "engine/draw/widget.h"

namespace engine {

// Shows a text. `[RRGGBB]`, `[RRGGBBAA]` … `[-]` colour letters; a line feed breaks the line. With a size,
// the text wraps at its width, and what still doesn't fit gets smaller.
class Label : public Widget {
 public:
  enum class Align { Pivot, Left, Center, Right };  // Pivot: the side on which the pivot lies

  const std::string& text() const { return text_; }
  void SetText(std::string_view text);
  // Height of the letters in units; lines stand 1.35 times that apart.
  float font() const { return font_; }
  void SetFont(float height);
  // An edge around the letters, a tenth of `font` wide; clear: none.
  Colour outline() const { return outline_; }
  void SetOutline(Colour colour);
  Align align() const { return align_; }
  void SetAlign(Align align);
  // At most so many lines, 0 for any; a text of one line never wraps.
  int lines() const { return lines_; }
  void SetLines(int lines);
  // The box grows downwards with the text instead of the text getting smaller.
  bool grow() const { return grow_; }
  void SetGrow(bool grow);

  // Size of the text as it is laid out now.
  Vec2 NaturalSize() const override;
  // Place of the gap before the so-and-so-many-th letter (mark-up not counted), in the object's space: the
  // middle of the gap's height. For text cursors.
  Vec2 GapBefore(size_t letter) const;
  void Draw(Canvas& canvas) override;

 private:
  std::string text_;
  float font_ = 22;
  Colour outline_{0, 0, 0, 0};
  Align align_ = Align::Pivot;
  int lines_ = 0;
  bool grow_ = false;
};

}  // namespace engine
