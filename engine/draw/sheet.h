#pragma once
// Textures on the graphics card.

#include <cstdint>
#include <functional>
#include <memory>

#include "engine/draw/pixels.h"

struct SDL_Texture;

namespace engine {

// A texture that holds pictures. Main thread only.
class Sheet {
 public:
  // From pixels in memory. It is uploaded when it is first drawn.
  explicit Sheet(Pixels pixels);
  // A sheet of this size whose pixels are made by `decode`, on a worker thread: when it is first drawn, and
  // again if it had to be removed from the graphics card. Until it is uploaded (one large or a few small
  // sheets per frame), its pictures are invisible. Offscreen it is decoded immediately.
  Sheet(int width, int height, std::function<Pixels()> decode);
  // An empty one that cameras draw into.
  static std::shared_ptr<Sheet> ForTarget(int width, int height);
  ~Sheet();
  Sheet(const Sheet&) = delete;
  Sheet& operator=(const Sheet&) = delete;

  int width() const { return width_; }
  int height() const { return height_; }
  // True if it can be drawn; otherwise starts loading it.
  bool IsReady() { return texture() != nullptr; }
  // The same, but doesn't start loading.
  bool IsLoaded() const;
  // True if it has no transparent pixels, as backgrounds do. Known only once it is loaded.
  bool is_opaque() const { return is_opaque_; }
  // Replaces a part of it.
  void Paint(const Pixels& part, int x, int y);

  // Changes with each change of its pixels; no value is ever used twice. Call HasChanged after drawing into
  // it.
  uint64_t content() const { return content_; }
  void HasChanged();

  // For the renderer. Returns null while it isn't ready.
  SDL_Texture* texture();
  // Removes decoded sheets from the graphics card, least recently drawn first, until the rest has at most
  // this many pixels. Keeps sheets that were drawn in this frame.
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
