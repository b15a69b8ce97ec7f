#pragma once
// A picture before it is drawn.

#include <SDL_render.h>

#include <cstdint>
#include <span>
#include <vector>

namespace engine {

class Sheet;

// Triangles out of sheets, in the order in which they are drawn.
class Shapes {
 public:
  // A convex shape with its corners in either direction. An opaque one replaces what lies below, which is
  // quicker.
  void Add(Sheet& sheet, bool is_opaque, std::span<const SDL_Vertex> shape);
  void Clear();

  // Places among the triangles are numbers of their corners: three for each.
  size_t End() const { return indices_.size(); }
  // Gives those from one place to another to the graphics card.
  void Draw(size_t from, size_t to) const;
  // How far both draw the same from their beginning on.
  size_t SameUpTo(const Shapes& other) const;
  // The pixels that are touched up to there, twice where shapes lie on each other.
  double Area(size_t to) const;

 private:
  struct Batch {
    SDL_Texture* texture;
    uint64_t content;  // of the sheet
    bool is_opaque;
    size_t corner, index;  // the first of each
  };
  // The first triangle of a batch, and the first one that needs a corner or a later one.
  size_t BeginOf(size_t batch) const;
  size_t TriangleOf(size_t corner) const;

  std::vector<SDL_Vertex> corners_;
  std::vector<int> indices_;  // counted from the batch's first corner
  std::vector<Batch> batches_;
};

}  // namespace engine
