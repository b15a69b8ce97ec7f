/*
 * Draws the window's shapes, skipping frames that equal the last one and keeping the unchanging
 * first part of the list in a texture. Each drawn frame is compared with the one before, and
 * rests_ holds the shortest common start since the last check. If that start covers enough pixels,
 * Keep draws it into the texture, and later frames copy it and draw just the triangles after
 * kept_.
 */
#include "engine/draw/still_ground.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "base/log.h"
#include "engine/draw/camera.h"
#include "engine/draw/device.h"

namespace engine {
namespace {

constexpr int kFrames = 8;  // between two checks for static shapes
// Minimum number of pixels saved, relative to the window: for the first picture, and for drawing it again.
constexpr double kWorthIt = 1.2, kWorthMore = 0.2;

}  // namespace

StillGround::~StillGround() {
  Forget();
}

void StillGround::Forget() {
  if (picture_ && TheDevice().renderer && device_ == TheDevice().number) SDL_DestroyTexture(picture_);
  picture_ = nullptr;
  // Without the picture, Draw must start from the first triangle.
  kept_ = 0;
}

bool StillGround::Draw(Shapes& shapes) {
  const Screen& screen = TheScreen();
  SDL_Renderer* device = TheDevice().renderer;
  if (device_ != TheDevice().number || width_ != screen.width() || height_ != screen.height()) {
    // Must come before device_ is updated, since it compares the old number.
    Forget();
    device_ = TheDevice().number;
    width_ = screen.width();
    height_ = screen.height();
    DrawAnew();
  }
  const size_t same = shapes.SameUpTo(before_);
  // Both ends are checked because one list may be just the beginning of the other.
  if (same != shapes.End() || same != before_.End()) DrawAnew();
  if (to_draw_ == 0) {
    shapes.Clear();
    return false;
  }
  --to_draw_;
  // A triangle inside the kept picture has changed, so it no longer fits. The texture itself is
  // reused.
  if (same < kept_) kept_ = 0;
  rests_ = std::min(rests_, same);
  if (++frames_ == kFrames) {
    const double window = double{1} * screen.width() * screen.height();
    const double more = shapes.Area(rests_) - shapes.Area(kept_);
    // In a window of 1000 x 500, the first picture must save over 600000 pixels, a new one over
    // 100000 more.
    if (more > window * (kept_ ? kWorthMore : kWorthIt)) Keep(shapes, rests_);
    frames_ = 0;
    rests_ = std::numeric_limits<size_t>::max();
  }
  SDL_SetRenderDrawColor(device, 0, 0, 0, 255);
  SDL_RenderClear(device);
  if (kept_) SDL_RenderCopy(device, picture_, nullptr, nullptr);
  shapes.Draw(kept_, shapes.End());
  // before_ takes this frame for the next comparison; `shapes` gets the old lists and reuses their
  // memory.
  std::swap(before_, shapes);
  shapes.Clear();
  return true;
}

void StillGround::Keep(const Shapes& shapes, size_t to) {
  SDL_Renderer* device = TheDevice().renderer;
  if (!picture_) {
    picture_ = SDL_CreateTexture(device, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_TARGET, width_, height_);
    // kept_ is still 0 here, so the frame is drawn in full.
    if (!picture_) return base::LogError("can't create a texture for the background: {}", SDL_GetError());
    SDL_SetTextureBlendMode(picture_, SDL_BLENDMODE_NONE);
    SDL_SetTextureScaleMode(picture_, SDL_ScaleModeNearest);
  }
  SDL_SetRenderTarget(device, picture_);
  SDL_SetRenderDrawColor(device, 0, 0, 0, 255);
  SDL_RenderClear(device);
  shapes.Draw(0, to);
  // Back to the window, which Draw clears and fills next.
  SDL_SetRenderTarget(device, nullptr);
  kept_ = to;
}

}  // namespace engine
