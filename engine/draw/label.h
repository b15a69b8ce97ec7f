#pragma once
// Texts on the screen.

#include <string>
#include <string_view>

#include "engine/draw/picture.h"
#include "engine/draw/text_block.h"
#include "engine/draw/widget.h"

namespace engine {

// Shows a text. `[RRGGBB]` or `[RRGGBBAA]` … `[-]` colour letters, `[b]` … `[/b]` makes them fat, a line feed
// breaks the line. With a size, the text wraps at its width, and what still doesn't fit gets smaller.
class Label : public Widget {
 public:
  enum class Align { Pivot, Left, Center, Right };  // Pivot: the side on which the pivot lies

  // Letters are dark brown as long as nobody colours them.
  Label() { SetColour(Colour::FromRgba(0x5A3428FF)); }
  static void Describe(Description& d);

  const std::string& text() const { return text_; }
  void SetText(std::string_view text);
  // Height of the letters in units; lines stand 1.35 times that apart.
  float font() const { return font_; }
  void SetFont(float height);
  // An edge around the letters, a tenth of `font` wide; clear: none. The letters themselves have colour().
  Colour outline() const { return outline_; }
  void SetOutline(Colour colour);
  Align align() const { return align_; }
  void SetAlign(Align align) { align_ = align, painted_ = nullptr; }
  // At most so many lines, 0 for any; a text of one line never wraps.
  int lines() const { return lines_; }
  void SetLines(int lines);
  // The box grows downwards with the text instead of the text getting smaller.
  bool grow() const { return grow_; }
  void SetGrow(bool grow);
  // Without mark-up, brackets are letters: for what players type.
  void SetMarkup(bool yes);

  // Size of the text as it is laid out now.
  Vec2 NaturalSize() const override { return Block().size; }
  Vec2 DrawnSize() const override;
  // The text broken into lines, the letters as large as they are drawn.
  const TextBlock& Block() const;
  // Middle of the gap before a letter (counted without mark-up), in the object's space: where a cursor
  // stands.
  Vec2 GapBefore(size_t letter) const;

  void Draw(Canvas& canvas) override;
  void OnDisable() override { painted_ = nullptr, last_scale_ = 0; }

 private:
  void Forget();
  // Of the letters; their alpha comes when they are drawn.
  Colour Ink() const { return {colour().r, colour().g, colour().b}; }
  // How far to the right lines begin: 0 left, 1 right.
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
  float painted_border_ = 0;  // units by which it is larger than the text on each side
  float painted_scale_ = 0;   // its pixels to a unit
  Vec2 painted_room_;
  Colour painted_colour_;
  float last_scale_ = 0;
  Vec2 last_place_;
};

}  // namespace engine
