#pragma once
// Long grids, laid out without a long frame.

#include "engine/routine/routine.h"
#include "engine/ui/grid.h"
#include "state/names.h"

namespace game::UIGridExtensions {

// Places the first child at once, then ten a frame, and tells the grid's listeners at the end.
Routine RepositonEx(Ref<Grid> grid);

}  // namespace game::UIGridExtensions
