#pragma once
// Textures on the graphics card.

#include <functional>
#include <memory>

#include "engine/draw/pixels.h"

struct SDL_Texture;

namespace engine {

// One texture, on which pictures lie. It goes with its last holder. Main thread only.
class Sheet {
 public:
  // From pixels in memory; on the card when it is drawn for the first time.
  explicit Sheet(Pixels pixels);
  // A sheet of this size whose pixels `decode` makes on a worker thread whenever they are needed: when it is
  // drawn for the first time, and again after it had to make room on the card. Until it is there, a large one
  // or a few small ones a frame, its pictures are invisible. (Offscreen there is no waiting: it is decoded at
  // once.)
  Sheet(int width, int height, std::function<Pixels()> decode);
  // An empty one that cameras draw into.
  static std::shared_ptr<Sheet> ForTarget(int width, int height);
  ~Sheet();
  Sheet(const Sheet&) = delete;
  Sheet& operator=(const Sheet&) = delete;

  int width() const { return width_; }
  int height() const { return height_; }
  // Begins to load it, if that has not happened, and tells whether it can be drawn.
  bool IsReady() { return texture() != nullptr; }
  // The same without beginning anything.
  bool IsLoaded() const;
  // Nothing shines through it anywhere: a background. Known once it is loaded.
  bool is_opaque() const { return is_opaque_; }
  // Replaces a part of it.
  void Paint(const Pixels& part, int x, int y);

  // Another number for all other pixels that there ever were. Whoever draws into it says so.
  uint64_t content() const { return content_; }
  void HasChanged();

  // For the renderer: null while it isn't ready.
  SDL_Texture* texture();
  // Takes decoded sheets off the card, those first that were not drawn for longest, until the others have at
  // most so many pixels. What was drawn in this frame stays.
  static void MakeRoom(int64_t pixels);

 private:
  struct Decoding;

  bool Decode();
  void Leave();
  int64_t Area() const { return int64_t{width_} * height_; }

  int width_, height_;
  bool is_target_ = false, is_opaque_ = false;
  Pixels pixels_;
  std::function<Pixels()> decode_;
  std::shared_ptr<Decoding> decoding_;
  SDL_Texture* texture_ = nullptr;
  int device_ = 0;
  int64_t seen_ = 0;  // the frame in which it was last drawn
  uint64_t content_ = 0;
};

}  // namespace engine
