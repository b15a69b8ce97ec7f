/*
 * Places the cells of a grid over several frames, from a list taken at the start, then reports the
 * grid as repositioned.
 */
#include "game/uikit/ui_grid_extensions.h"

namespace game::UIGridExtensions {

Routine RepositonEx(Ref<Grid> grid) {
  constexpr size_t kInFrame = 10;
  std::vector<Ref<Object>> cells;
  for (Object* cell : grid->Cells()) cells.push_back(cell);
  for (size_t i = 0; i < cells.size(); ++i) {
    // The grid or a cell may have been destroyed during the wait.
    if (!grid) co_return;
    if (cells[i]) cells[i]->SetPosition({grid->PlaceOf(i, cells.size()), cells[i]->position().z});
    // Index 0 waits too: the first frame places cell 0, the second cells 1 to 10, the third 11 to
    // 20.
    if (i % kInFrame == 0) co_await NextFrame();
  }
  if (grid) grid->repositioned();
}

}  // namespace game::UIGridExtensions
