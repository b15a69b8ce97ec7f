#pragma once
// Collected triangles, ready to be drawn.

#include <SDL_render.h>

#include <cstdint>
#include <span>
#include <vector>

namespace engine {

class Sheet;

// Textured triangles in drawing order.
class Shapes {
 public:
  // Adds a convex shape, with its corners in either direction. An opaque one is drawn without blending, which
  // is faster.
  void Add(Sheet& sheet, bool is_opaque, std::span<const SDL_Vertex> shape);
  void Clear();

  // Positions in the list are index numbers: three for each triangle.
  size_t End() const { return indices_.size(); }
  // Sends the triangles between two positions to the graphics card.
  void Draw(size_t from, size_t to) const;
  // The position up to which both lists draw the same.
  size_t SameUpTo(const Shapes& other) const;
  // The number of pixels drawn up to a position; overlapping shapes count twice.
  double Area(size_t to) const;

 private:
  struct Batch {
    SDL_Texture* texture;
    uint64_t content;  // version of the sheet's content
    bool is_opaque;
    size_t corner, index;  // the first of each
  };
  // The first triangle of a batch, and the first triangle that uses `corner` or a later one.
  size_t BeginOf(size_t batch) const;
  size_t TriangleOf(size_t corner) const;

  std::vector<SDL_Vertex> corners_;
  std::vector<int> indices_;  // counted from the batch's first corner
  std::vector<Batch> batches_;
};

}  // namespace engine
