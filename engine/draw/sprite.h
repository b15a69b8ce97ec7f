#pragma once
// Pictures on the screen.

#include <string>
#include <string_view>
#include <utility>

#include "engine/draw/picture.h"
#include "engine/draw/widget.h"

namespace engine {

// Shows a picture, stretched to its size. The picture's margins aren't stretched.
class Sprite : public Widget {
 public:
  // The side from which a partly filled sprite is filled. Clock is a pie that starts at 12 o'clock.
  enum class From { Left, Right, Top, Bottom, Clock };

  static void Describe(Description& d);

  // The name by which the picture was found; empty if it has none.
  const std::string& name() const { return name_; }
  // Shows the picture of this name; "" shows nothing. See FindPicture.
  void SetPicture(std::string_view name);
  const PicturePtr& picture() const { return picture_; }
  void SetPicture(PicturePtr picture);

  // The picture that is shown instead while the sprite is lit, such as that of a selected tab.
  void SetLitPicture(PicturePtr picture) { lit_picture_ = std::move(picture); }
  bool is_lit() const { return is_lit_; }
  void SetLit(bool lit) { is_lit_ = lit; }

  // For buttons: replaces the picture and tints it, until called with null and white. The sprite's own
  // settings stay as they are.
  void ShowInstead(PicturePtr picture, Colour shade) { instead_ = std::move(picture), shade_ = shade; }

  void SetFlip(bool x, bool y) { flip_x_ = x, flip_y_ = y; }
  // Shows only a part of it, from 0 to 1.
  float fill() const { return fill_; }
  void SetFill(float share) { fill_ = share; }
  From from() const { return from_; }
  void SetFrom(From from) { from_ = from; }
  // Radius of rounded corners in units.
  float round() const { return round_; }
  void SetRound(float radius) { round_ = radius; }
  // If true, the picture keeps its proportions, centred in the sprite's box.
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

// A sprite whose picture the code creates or loads: <texture> in layouts.
class Texture : public Sprite {};

}  // namespace engine
