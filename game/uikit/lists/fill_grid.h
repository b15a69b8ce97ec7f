#pragma once
// Long lists.

#include <functional>

#include "engine/ui/grid.h"
#include "game/names.h"

namespace game {

// Calls `make` for each row of a list, spread over several frames, and shows the grid once all rows exist.
// `make` must add its row to the grid.
Routine FillGrid(Ref<Grid> grid, size_t count, std::function<void(size_t row)> make);

}  // namespace game
