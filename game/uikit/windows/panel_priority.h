#pragma once
// The order of panels.

#include <vector>

#include "engine/draw/panel.h"
#include "game/names.h"

namespace game::PanelPriority {

// Puts a panel in front of all others, except those on a higher layer. Does nothing if it already is.
void SetHighPriority(Panel& instance);
// Gives panel i the depth `first_depth` + i. Absent ones are counted, too.
void SetPriorityChildren(const std::vector<Ref<Panel>>& panels, int first_depth);

}  // namespace game::PanelPriority
