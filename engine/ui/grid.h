#pragma once
// Arranges objects in rows and columns.

#include <functional>
#include <utility>
#include <vector>

#include "engine/object/event.h"

namespace engine {

// Arranges its children in cells, in order: <grid>. Hidden children take no cell. The children are arranged
// when the layout is created; after adding, removing or hiding children, call Reposition.
class Grid : public Component {
 public:
  // Rows fills each row, then the next one below; Columns fills each column, then the next one to the right;
  // Pages fills square pages row by row, then the next page to the right. Snap only moves each child to the
  // nearest cell.
  enum class Flow { Rows, Columns, Pages, Snap };
  enum class Sort { None, Name };

  static void Describe(Description& d);

  Flow flow() const { return flow_; }
  Vec2 cell() const { return cell_; }
  void SetCell(Vec2 size) { cell_ = size; }
  // Cells per row, or per column if it fills columns; 0: any number. Pages have as many rows as columns.
  int across() const { return across_; }
  // Which cell, as a position in the whole grid, is centred on the object; see `place`.
  Vec2 pivot() const { return pivot_; }
  void SetPivot(Vec2 pivot) { pivot_ = pivot; }
  // Sorts the cells by this order instead of that of the children; the sort is stable.
  using Before = std::function<bool(const Object& a, const Object& b)>;
  void SetOrder(Before before) { before_ = std::move(before); }

  // The children that take a cell, in order.
  std::vector<Object*> Cells() const;
  // The position of cell `number` if there are `count`.
  Vec2 PlaceOf(size_t number, size_t count) const;
  // Arranges the children now.
  void Reposition();
  // Sent after each Reposition.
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
