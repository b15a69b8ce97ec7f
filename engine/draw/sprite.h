#pragma once
// Pictures on the screen.

#include <string>
#include <string_view>

#include "engine/draw/picture.h"
#include "engine/draw/widget.h"

namespace engine {

// Shows a picture, stretched to its size; the picture's margins keep theirs.
class Sprite : public Widget {
 public:
  // Where a partly filled sprite begins; Clock is a pie that begins at 12 o'clock.
  enum class From { Left, Right, Top, Bottom, Clock };

  static void Describe(Description& d);

  // The name it was found by; empty for a picture without one.
  const std::string& name() const { return name_; }
  // Takes the picture of that name; "" shows nothing. See FindPicture.
  void SetPicture(std::string_view name);
  const PicturePtr& picture() const { return picture_; }
  void SetPicture(PicturePtr picture);

  // Another picture in its place as long as the sprite is lit: the chosen one of several tabs.
  void SetLitPicture(PicturePtr picture) { lit_picture_ = std::move(picture); }
  bool is_lit() const { return is_lit_; }
  void SetLit(bool lit) { is_lit_ = lit; }

  // For buttons: a picture and a shade over its own, until they are null and white. What others set stays.
  void ShowInstead(PicturePtr picture, Colour shade) { instead_ = std::move(picture), shade_ = shade; }

  void SetFlip(bool x, bool y) { flip_x_ = x, flip_y_ = y; }
  // Shows only a share from 0 to 1.
  float fill() const { return fill_; }
  void SetFill(float share) { fill_ = share; }
  From from() const { return from_; }
  void SetFrom(From from) { from_ = from; }
  // Radius of rounded corners in units.
  float round() const { return round_; }
  void SetRound(float radius) { round_ = radius; }
  // The picture keeps its proportions, in the middle of the sprite's box.
  bool keep() const { return keep_; }

  Vec2 NaturalSize() const override;
  void Draw(Canvas& canvas) override;

 private:
  const PicturePtr& Shown() const {
    return instead_ ? instead_ : is_lit_ && lit_picture_ ? lit_picture_ : picture_;
  }
  Rect PictureBox() const;

  std::string name_;
  PicturePtr picture_, lit_picture_, instead_;
  Colour shade_;
  bool is_lit_ = false;
  float fill_ = 1, round_ = 0;
  From from_ = From::Left;
  bool flip_x_ = false, flip_y_ = false, keep_ = false;
};

// A sprite whose picture the code makes or fetches by itself: <texture> in layouts.
class Texture : public Sprite {};

}  // namespace engine
