#pragma once
// Pictures as the widgets show them: shared parts of sheets that lie on the graphics card.

#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/draw/pixels.h"
#include "engine/object/matrix.h"

struct SDL_Texture;

namespace engine {

// One texture on the graphics card. It goes with its last holder. Main thread only.
class Sheet {
 public:
  // From pixels in memory; on the card before the next frame is drawn.
  explicit Sheet(Pixels pixels);
  // A sheet of this size whose pixels `decode` makes on a worker thread when it is drawn for the first time.
  // Until it has gone to the card, a large one or a few small ones a frame, its pictures are invisible.
  // (Offscreen there is no waiting: it is decoded at once.)
  Sheet(int width, int height, std::function<Pixels()> decode);
  // An empty one that cameras draw into.
  static std::shared_ptr<Sheet> ForTarget(int width, int height);
  ~Sheet();
  Sheet(const Sheet&) = delete;
  Sheet& operator=(const Sheet&) = delete;

  int width() const { return width_; }
  int height() const { return height_; }
  // Begins to load it, if that has not happened, and tells whether it can be drawn.
  bool IsReady();
  // The same without beginning anything.
  bool IsLoaded() const;
  // Replaces a part of it.
  void Paint(const Pixels& part, int x, int y);

  // For the renderer: null while it isn't ready.
  SDL_Texture* texture();

 private:
  struct Loading;

  int width_, height_;
  bool is_target_ = false;
  Pixels pixels_;
  std::shared_ptr<Loading> loading_;
  SDL_Texture* texture_ = nullptr;
  int device_ = 0;
};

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
  // The same with half and quarter size, for what is often drawn small.
  static std::shared_ptr<const Picture> MakeScaled(Pixels pixels, float pixels_per_unit = 1);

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
