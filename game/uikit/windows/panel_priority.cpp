#include "game/uikit/windows/panel_priority.h"

#include "engine/object/world.h"

namespace game::PanelPriority {
namespace {

// The frontmost panel by order and depth; of equal ones the last, but `except` only if there is no other.
Panel* FindTop(const Panel* except) {
  Panel* best = nullptr;
  for (Panel* panel : TheWorld().FindComponents<Panel>()) {
    if (!panel->object().IsActive()) continue;
    const bool higher = best && panel->order() > best->order();
    const bool deeper =
        best && panel->order() == best->order() && panel->depth() >= best->depth() && panel != except;
    if (!best || higher || deeper) best = panel;
  }
  return best;
}

}  // namespace

void SetHighPriority(Panel& instance) {
  const Panel* best = FindTop(&instance);
  if (!best || best == &instance) return;
  const int order = best->order(), depth = best->depth();
  if (instance.order() != order) instance.SetOrder(order);
  if (depth >= instance.depth()) instance.SetDepth(depth + 1);
}

void SetPriorityChildren(const std::vector<Ref<Panel>>& panels, int first_depth) {
  for (size_t i = 0; i < panels.size(); ++i) {
    if (panels[i]) panels[i]->SetDepth(first_depth + static_cast<int>(i));
  }
}

}  // namespace game::PanelPriority
