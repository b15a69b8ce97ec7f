/*
 * Collects textured triangles in one list, split into batches with the same sheet content and
 * blending, and hands ranges of them to SDL. Draw, Area and SameUpTo all take or return positions
 * in the index list, which advance by three per triangle. Since a batch carries the content
 * version of its sheet, SameUpTo notices a repainted sheet even if no corner has moved.
 */
#include "engine/draw/shapes.h"

#include <algorithm>
#include <cmath>
#include <cstring>

#include "base/log.h"
#include "engine/draw/device.h"
#include "engine/draw/sheet.h"

namespace engine {

void Shapes::Add(Sheet& sheet, bool is_opaque, std::span<const SDL_Vertex> shape) {
  // Must come before content(): a sheet that is uploaded by this call gets a new content number.
  SDL_Texture* texture = sheet.texture();
  const uint64_t content = sheet.content();
  if (batches_.empty() || batches_.back().content != content || batches_.back().is_opaque != is_opaque)
    batches_.push_back({texture, content, is_opaque, corners_.size(), indices_.size()});
  const int first = static_cast<int>(corners_.size() - batches_.back().corner);
  corners_.insert(corners_.end(), shape.begin(), shape.end());
  // A fan around the first corner: four corners become the triangles 0 1 2 and 0 2 3. The last
  // index is the highest of its triangle, which TriangleOf relies on.
  for (int i = 2; i < static_cast<int>(shape.size()); ++i)
    indices_.insert(indices_.end(), {first, first + i - 1, first + i});
}

void Shapes::Clear() {
  corners_.clear();
  indices_.clear();
  batches_.clear();
}

size_t Shapes::BeginOf(size_t batch) const {
  return batch < batches_.size() ? batches_[batch].index : End();
}

void Shapes::Draw(size_t from, size_t to) const {
  for (size_t i = 0; i < batches_.size(); ++i) {
    const Batch& batch = batches_[i];
    const size_t begin = std::max(from, batch.index), end = std::min(to, BeginOf(i + 1));
    if (begin >= end) continue;
    const size_t corners =
        (i + 1 < batches_.size() ? batches_[i + 1].corner : corners_.size()) - batch.corner;
    SDL_Renderer* device = TheDevice().renderer;
    // Without a texture SDL draws plain colours and takes the blend mode from the renderer
    // instead.
    SDL_Texture* texture = batch.texture == TheDevice().white ? nullptr : batch.texture;
    SDL_BlendMode usual = SDL_BLENDMODE_NONE;
    SDL_GetTextureBlendMode(batch.texture, &usual);
    const SDL_BlendMode mode = batch.is_opaque ? SDL_BLENDMODE_NONE : usual;
    texture ? SDL_SetTextureBlendMode(texture, mode) : SDL_SetRenderDrawBlendMode(device, mode);
    if (SDL_RenderGeometry(device, texture, &corners_[batch.corner], static_cast<int>(corners),
                           &indices_[begin], static_cast<int>(end - begin)) != 0) {
      base::LogError("a part of the picture can't be drawn: {}", SDL_GetError());
    }
    // Restored because the next batch with this texture reads its mode as the usual one.
    SDL_SetTextureBlendMode(batch.texture, usual);
  }
}

size_t Shapes::SameUpTo(const Shapes& other) const {
  const auto is_same = [](const SDL_Vertex& a, const SDL_Vertex& b) {
    return std::memcmp(&a, &b, sizeof a) == 0;
  };
  const auto moved = std::ranges::mismatch(corners_, other.corners_, is_same).in1 - corners_.begin();
  const auto regrouped = std::ranges::mismatch(indices_, other.indices_).in1 - indices_.begin();
  // Rounded down to whole triangles: a first difference at index 8 gives position 6.
  const size_t same =
      std::min(TriangleOf(static_cast<size_t>(moved)), static_cast<size_t>(regrouped) / 3 * 3);
  for (size_t i = 0;; ++i) {
    const size_t mine = BeginOf(i), its = other.BeginOf(i);
    if (mine >= same || mine != its || i == batches_.size()) return std::min({same, mine, its});
    // The other list has this batch too: it begins below `same`, which is at most the other's end.
    const Batch &one = batches_[i], &another = other.batches_[i];
    if (one.content != another.content || one.is_opaque != another.is_opaque) return mine;
  }
}

size_t Shapes::TriangleOf(size_t corner) const {
  if (corner >= corners_.size()) return End();
  const auto after = std::ranges::upper_bound(batches_, corner, {}, &Batch::corner);
  const size_t batch = static_cast<size_t>(after - batches_.begin()) - 1;
  // Skips triangles that end before the corner. For corner 3 of a lone quad, 0 1 2 is skipped and
  // position 3 returned.
  size_t at = batches_[batch].index;
  while (batches_[batch].corner + static_cast<size_t>(indices_[at + 2]) < corner) at += 3;
  return at;
}

double Shapes::Area(size_t to) const {
  double area = 0;
  for (size_t i = 0; i < batches_.size(); ++i) {
    for (size_t at = batches_[i].index; at < std::min(to, BeginOf(i + 1)); at += 3) {
      const auto corner = [&](size_t k) {
        return corners_[batches_[i].corner + static_cast<size_t>(indices_[at + k])].position;
      };
      const SDL_FPoint a = corner(0), b = corner(1), c = corner(2);
      // Half the cross product of two sides, without the sign, which depends on the corners'
      // direction. Sides (4, 0) and (0, 3) give 6.
      area += std::abs((b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x)) / 2;
    }
  }
  return area;
}

}  // namespace engine
