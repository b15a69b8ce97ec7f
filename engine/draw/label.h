#pragma once
// Texts on the screen.

#include <string>
#include <string_view>

#include "engine/draw/picture.h"
#include "engine/draw/text_block.h"
#include "engine/draw/widget.h"

namespace engine {

// Shows a text. In its mark-up, `[RRGGBB]` or `[RRGGBBAA]` … `[-]` colours letters and `[b]` … `[/b]` makes
// them bold; a line feed breaks the line. If the label has a size, the text wraps at its width, and shrinks
// if it still doesn't fit.
class Label : public Widget {
 public:
  enum class Align { Pivot, Left, Center, Right };  // Pivot: the side of the pivot

  Label() { SetColour(kCocoa); }
  static void Describe(Description& d);

  const std::string& text() const { return text_; }
  void SetText(std::string_view text);
  // Height of the letters in units. The distance between lines is 1.35 times that.
  float font() const { return font_; }
  void SetFont(float height);
  // The outline of the letters, a tenth of `font` wide; a transparent colour means none. colour() is the
  // letters' own.
  Colour outline() const { return outline_; }
  void SetOutline(Colour colour);
  Align align() const { return align_; }
  void SetAlign(Align align) { align_ = align, painted_ = nullptr; }
  // The maximum number of lines; 0 for any. A text of one line never wraps.
  int lines() const { return lines_; }
  void SetLines(int lines);
  // If true, the box grows downwards with the text; otherwise the text shrinks.
  bool grow() const { return grow_; }
  void SetGrow(bool grow);
  // Turns mark-up off, so that brackets are shown as letters. For text that players have typed.
  void SetMarkup(bool yes);

  // Size of the text as laid out now.
  Vec2 NaturalSize() const override { return Block().size; }
  Vec2 DrawnSize() const override;
  // The text broken into lines, with the letters at their drawn size.
  const TextBlock& Block() const;
  // The position of a cursor before the given letter (counted without mark-up), in the object's space.
  Vec2 GapBefore(size_t letter) const;

  void Draw(Canvas& canvas) override;
  void OnDisable() override { painted_ = nullptr, last_scale_ = 0; }

 private:
  void Forget();
  // Colour of the letters, without alpha, which is applied when they are drawn.
  Colour Ink() const { return {colour().r, colour().g, colour().b}; }
  // Horizontal alignment: 0 is left, 1 is right.
  float Side() const;
  // Upper left corner of the text.
  Vec2 Corner() const;
  void Paint(float scale);

  std::string text_;
  float font_ = 22;
  Colour outline_{0, 0, 0, 0};
  Align align_ = Align::Pivot;
  int lines_ = 0;
  bool grow_ = false, has_markup_ = true;

  mutable TextBlock block_;
  mutable bool is_laid_out_ = false;
  mutable Vec2 laid_size_;
  mutable Colour laid_colour_;

  PicturePtr painted_;        // the text as a picture
  float painted_border_ = 0;  // units by which it exceeds the text on each side
  float painted_scale_ = 0;   // its pixels per unit
  Vec2 painted_room_;
  Colour painted_colour_;
  float last_scale_ = 0;
  Vec2 last_place_;
};

}  // namespace engine
