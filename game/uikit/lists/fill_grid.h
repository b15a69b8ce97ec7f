#pragma once
// Long lists.

#include <functional>

#include "engine/ui/grid.h"
#include "game/names.h"

namespace game {

// Calls `make` for each row of a list, for as many in a frame as there is time for, and shows the grid once
// all are there. `make` puts them below it.
Routine FillGrid(Ref<Grid> grid, size_t count, std::function<void(size_t row)> make);

}  // namespace game
