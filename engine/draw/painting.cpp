/*
 * Collects painting steps in waiting_ and carries them out on target sheets when Finish finds
 * their pictures loaded. Paint and Clear just edit that list; the drawing happens in Finish. It
 * composes the full size first and then derives the half and quarter sizes from it.
 */
#include "engine/draw/painting.h"

#include <SDL_render.h>

#include <algorithm>
#include <memory>
#include <utility>

#include "engine/draw/device.h"

namespace engine {
namespace {

// Draws into a sheet as long as it exists, then restores the previous target.
class Inside {
 public:
  // The old target is read before the body replaces it, and the destructor sets it again.
  explicit Inside(Sheet& sheet) : before_(SDL_GetRenderTarget(TheDevice().renderer)) {
    SDL_SetRenderTarget(TheDevice().renderer, sheet.texture());
    sheet.HasChanged();
  }
  ~Inside() { SDL_SetRenderTarget(TheDevice().renderer, before_); }
  Inside(const Inside&) = delete;
  Inside& operator=(const Inside&) = delete;

  void Clear() {
    SDL_SetRenderDrawColor(TheDevice().renderer, 0, 0, 0, 0);
    SDL_RenderClear(TheDevice().renderer);
  }

  // Replaces the pixels below, including alpha.
  void Copy(const Picture::Part& part, const Rect& box) {
    SDL_Texture* texture = part.sheet->texture();
    SDL_BlendMode usual = SDL_BLENDMODE_NONE;
    SDL_GetTextureBlendMode(texture, &usual);
    // With blending off, transparent pixels of the part also overwrite what is below. The texture
    // may be shared with other users, so its usual mode is put back afterwards.
    SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_NONE);
    const Rect& p = part.pixels;
    const SDL_Rect from{static_cast<int>(p.x), static_cast<int>(p.y), static_cast<int>(p.width),
                        static_cast<int>(p.height)};
    const SDL_FRect to{box.x, box.y, box.width, box.height};
    SDL_RenderCopyF(TheDevice().renderer, texture, &from, &to);
    SDL_SetTextureBlendMode(texture, usual);
  }

 private:
  SDL_Texture* before_;
};

}  // namespace

Painting::Painting(int width, int height, Vec2 size) {
  Picture picture{size, {}, {}};
  for (int i = 0; i < 3; ++i) {
    // Sizes round down: a width of 25 gives 25, 12 and 6.
    const int w = width >> i, h = height >> i;
    picture.parts.push_back({Sheet::ForTarget(w, h), {0, 0, static_cast<float>(w), static_cast<float>(h)}});
  }
  picture_ = std::make_shared<const Picture>(std::move(picture));
  Clear();
}

// A null picture must not enter the list, where a null part means clearing.
void Painting::Paint(PicturePtr part, const Rect& box) {
  if (!part) return;
  // The picture may not be drawn for a while, so drop earlier parts that this one covers.
  std::erase_if(waiting_, [&](const Step& step) { return step.part && step.box == box; });
  waiting_.push_back({std::move(part), box});
}

void Painting::Clear() {
  // Replaces the whole list, since clearing would wipe out earlier steps anyway. The clearing step
  // is therefore always the first one.
  waiting_ = {{nullptr, {}}};
}

bool Painting::Finish() {
  if (waiting_.empty()) return true;
  if (!TheDevice().renderer) return false;
  const std::vector<Picture::Part>& sizes = picture_->parts;
  const bool begins_anew = !waiting_[0].part;
  if (begins_anew) {
    // The temporary ends with this statement, which restores the previous target at once.
    Inside(*sizes[0].sheet).Clear();
    waiting_.erase(waiting_.begin());
  }
  // Ask for all of them, so that they load in parallel.
  const auto lacking =
      std::ranges::count_if(waiting_, [](const Step& step) { return !step.part->IsReady(); });
  // Without a clearing step nothing has changed yet, so everything waits. After one, the smaller
  // sizes must still be refreshed below, or they would keep showing the old content.
  if (lacking > 0 && !begins_anew) return false;
  if (lacking == 0) {
    Inside full(*sizes[0].sheet);
    // Goes in the order of the Paint calls, so later parts replace earlier ones where they
    // overlap.
    for (const Step& step : waiting_) full.Copy(step.part->parts[0], step.box);
    waiting_.clear();
  }
  for (size_t i = 1; i < sizes.size(); ++i) {
    Inside smaller(*sizes[i].sheet);
    // Each size is scaled from the one before it, by about half at a time.
    smaller.Copy(sizes[i - 1], sizes[i].pixels);
  }
  // False if the sheets were cleared but parts are still loading; those stay in the list for the
  // next call.
  return waiting_.empty();
}

}  // namespace engine
