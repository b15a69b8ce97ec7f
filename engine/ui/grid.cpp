/*
 * Collects the active children, sorts them if asked, and gives each the position that belongs to
 * its number. Positions are worked out in whole cells first, then shifted by the pivot and
 * multiplied by the cell size.
 */
#include "engine/ui/grid.h"

#include <algorithm>

#include "engine/object/description.h"

namespace engine {

ELEMENT("grid", Grid)

void Grid::Describe(Description& d) {
  d.Fields<&Grid::cell_, &Grid::across_, &Grid::flow_, &Grid::sort_>();
  d.Field<ReadPlace>("pivot", &Grid::pivot_);
}

std::vector<Object*> Grid::Cells() const {
  std::vector<Object*> cells;
  for (const auto& child : object().children()) {
    if (child->IsActiveItself()) cells.push_back(child.get());
  }
  // An order set by code wins over sorting by name.
  if (before_) {
    std::ranges::stable_sort(cells, [this](const Object* a, const Object* b) { return before_(*a, *b); });
  } else if (sort_ == Sort::Name) {
    std::ranges::stable_sort(cells, {}, &Object::name);
  }
  return cells;
}

// In rows of 3, with 5 cells of 100 x 100, number 4 is cell {1, 1} and the far corner is {2, 1}.
// Pivot {-1, 1} then gives {100, -100}, and pivot {0, 0} gives {0, -50}.
Vec2 Grid::PlaceOf(size_t number, size_t count) const {
  // At least 1, because the numbers are divided by it even if the grid is empty.
  const size_t across = across_ > 0 ? static_cast<size_t>(across_) : std::max<size_t>(count, 1);
  const auto cell = [&](size_t n) {
    if (flow_ == Flow::Pages) {
      // With 2 across, number 5 falls on page 1, in cell {3, 0}.
      const size_t page = n / (across * across);
      return Vec2{static_cast<float>(page * across + n % across), static_cast<float>(n / across % across)};
    }
    const Vec2 at{static_cast<float>(n % across), static_cast<float>(n / across)};
    return flow_ == Flow::Columns ? Vec2{at.y, at.x} : at;
  };
  // Relative to the first cell, x to the right and y down.
  const Vec2 at = cell(number);
  const Vec2 end = count <= across ? cell(std::max<size_t>(count, 1) - 1)
                                   : Vec2{std::max(cell(across - 1).x, cell(count - 1).x),
                                          std::max(cell(across - 1).y, cell(count - 1).y)};
  return {(at.x - end.x * (pivot_.x + 1) / 2) * cell_.x, (end.y * (1 - pivot_.y) / 2 - at.y) * cell_.y};
}

void Grid::Reposition() {
  const std::vector<Object*> cells = Cells();
  for (size_t i = 0; i < cells.size(); ++i) {
    const Vec3 now = cells[i]->position();
    Vec2 at = PlaceOf(i, cells.size());
    if (flow_ == Flow::Snap) {
      // A size of 0 leaves that axis as it is and avoids a division by zero.
      at = {cell_.x > 0 ? std::nearbyint(now.x / cell_.x) * cell_.x : now.x,
            cell_.y > 0 ? std::nearbyint(now.y / cell_.y) * cell_.y : now.y};
    }
    cells[i]->SetPosition({at, now.z});
  }
  repositioned();
}

}  // namespace engine
