#include "game/uikit/lists/fill_grid.h"

#include "state/common/timer.h"

namespace game {

Routine FillGrid(Ref<Grid> grid, size_t count, std::function<void(size_t row)> make) {
  grid->object().SetScale({0, 0, 0});
  state::FrameBudget budget;
  for (size_t row = 0; row < count; ++row) {
    make(row);
    co_await budget.Pause();
  }
  grid->Reposition();
  grid->object().SetScale({1, 1, 1});
}

}  // namespace game
