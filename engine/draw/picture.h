#pragma once
// Pictures as widgets draw them: shared parts of sheets on the graphics card.

#include <memory>
#include <string_view>
#include <vector>

#include "engine/draw/sheet.h"
#include "engine/object/geometry.h"

namespace engine {

// A picture: its place on a sheet and its size in design units. Immutable once shared.
struct Picture {
  struct Part {
    std::shared_ptr<Sheet> sheet;
    Rect pixels;  // (x, y) is the upper left
  };

  Vec2 size;
  Margins margins;
  // The same picture at full size and, if available, at half and quarter size. The smallest that isn't
  // smaller than on the screen is drawn.
  std::vector<Part> parts;
  // The bounds of the non-transparent pixels, as shares from the upper left. Nothing else needs to be drawn.
  Rect ink{0, 0, 1, 1};

  // Creates a picture with a sheet of its own. With 2 `pixels_per_unit` it is half as large as its pixels.
  static std::shared_ptr<const Picture> Make(Pixels pixels, float pixels_per_unit = 1, Margins margins = {});

  // True if its full size can be drawn; otherwise starts loading it.
  bool IsReady() const;
};
using PicturePtr = std::shared_ptr<const Picture>;

// Finds pictures by name, such as "food/dish_01_pancakes".
class PictureSource {
 public:
  virtual ~PictureSource() = default;
  // Returns null if there is no such picture.
  virtual PicturePtr Find(std::string_view name) = 0;
};

// Sources are searched in the order in which they were added.
void AddPictureSource(std::shared_ptr<PictureSource> source);
void RemovePictureSource(const PictureSource& source);
// Returns the picture of this name. "white" is a plain white area. For an unknown name, logs a warning once
// and returns null.
PicturePtr FindPicture(std::string_view name);

// For layouts.
class TextContext;
bool ReadValue(std::string_view name, PicturePtr& picture, TextContext& context);

}  // namespace engine
