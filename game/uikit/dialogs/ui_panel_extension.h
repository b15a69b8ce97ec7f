#pragma once
// Which panel stands in front of which.

#include <vector>

#include "engine/draw/panel.h"
#include "game/names.h"

namespace game::UIPanelExtension {

// Puts a panel in front of every other one of its sorting order and of lower ones. What already stands there
// stays as it is.
void SetHighPriority(Panel& instance);
// Gives panel i the depth `first_depth` + i. Absent ones keep their number.
void SetPriorityChildren(const std::vector<Ref<Panel>>& panels, int first_depth);

}  // namespace game::UIPanelExtension
