#pragma once
// Pictures as the widgets show them: shared parts of sheets that lie on the graphics card.

#include <memory>
#include <string_view>
#include <vector>

#include "engine/draw/sheet.h"
#include "engine/object/matrix.h"

namespace engine {

// A picture: where it lies on its sheet and how large it is in design units. Never changed once it is shared.
struct Picture {
  struct Part {
    std::shared_ptr<Sheet> sheet;
    Rect pixels;  // (x, y) is the upper left
  };

  Vec2 size;
  Margins margins;
  // The same picture at full size and, if there are any, at half and quarter size. The smallest that is not
  // smaller than on the screen is drawn.
  std::vector<Part> parts;
  // What isn't transparent, as shares from the upper left; nothing else need be drawn.
  Rect ink{0, 0, 1, 1};

  // A picture of its own sheet; `pixels_per_unit` 2 makes it half as large as it has pixels.
  static std::shared_ptr<const Picture> Make(Pixels pixels, float pixels_per_unit = 1, Margins margins = {});

  // Whether its largest part can be drawn; begins to load it.
  bool IsReady() const;
};
using PicturePtr = std::shared_ptr<const Picture>;

// Where pictures come from by name, such as "food/dish_01_pancakes".
class PictureSource {
 public:
  virtual ~PictureSource() = default;
  // Null if there is no such picture.
  virtual PicturePtr Find(std::string_view name) = 0;
};

// Sources are asked in the order in which they were added.
void AddPictureSource(std::shared_ptr<PictureSource> source);
void RemovePictureSource(const PictureSource& source);
// The picture of that name. "white" is a plain white area; an unknown name is a line in the log, once, and
// null.
PicturePtr FindPicture(std::string_view name);

// For layouts.
class TextContext;
bool ReadValue(std::string_view name, PicturePtr& picture, TextContext& context);

}  // namespace engine
