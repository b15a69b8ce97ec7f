#pragma once
// Rows and columns of objects.

#include <functional>

#include "engine/object/event.h"

namespace engine {

// Places its children in cells, in their order: <grid>. Hidden ones take no place. A layout's grid is laid
// out when it is made; after that whoever adds, removes or hides children asks for it.
class Grid : public Component {
 public:
  // Rows fills a row and goes on in the next below it; Columns fills a column and goes on to the right of it;
  // Pages fills the rows of a square and goes on in the next to the right of it. Snap only moves each child
  // to the nearest cell.
  enum class Flow { Rows, Columns, Pages, Snap };
  enum class Sort { None, Name };

  static void Describe(Description& d);

  Flow flow() const { return flow_; }
  Vec2 cell() const { return cell_; }
  void SetCell(Vec2 size) { cell_ = size; }
  // Cells in a row, or in a column if it fills columns; 0: any number. Pages are as high as they are wide.
  int across() const { return across_; }
  // The cell, as a place of the whole grid, whose middle lies on the object; see `place`.
  Vec2 pivot() const { return pivot_; }
  void SetPivot(Vec2 pivot) { pivot_ = pivot; }
  // The order of the cells, instead of that of the children; equal ones stay as they are.
  using Before = std::function<bool(const Object& a, const Object& b)>;
  void SetOrder(Before before) { before_ = std::move(before); }

  // The children that take a place, in the order of their cells.
  std::vector<Object*> Cells() const;
  // Where the cell of that number stands if there are `count`.
  Vec2 PlaceOf(size_t number, size_t count) const;
  // Lays the children out, now.
  void Reposition();
  // Comes after each Reposition.
  Event<> repositioned;

  void OnLayout() override { Reposition(); }

 private:
  Flow flow_ = Flow::Rows;
  Sort sort_ = Sort::None;
  Vec2 cell_{100, 100}, pivot_{-1, 1};
  int across_ = 0;
  Before before_;
};

}  // namespace engine
