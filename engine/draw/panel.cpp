/*
 * Works out a panel's drawing order by filling values it doesn't set from the panels above, up to
 * kNoPanel.
 */
#include "engine/draw/panel.h"

#include "engine/object/description.h"

namespace engine {

ELEMENT("panel", Panel)

void Panel::Describe(Description& d) {
  d.Fields<&Panel::layer_, &Panel::order_>();
  d.Field("panel-depth", &Panel::depth_);
  d.Fields<&Panel::clip_>();
}

PanelOrder Panel::OrderInside(const PanelOrder& outer) const {
  // With nothing set, an outermost panel gets depth -1 + 1 = 0.
  return {layer_.value_or(outer.layer), order_.value_or(outer.order), depth_.value_or(outer.depth + 1)};
}

PanelOrder Panel::Order() const {
  // Starting at the parent keeps the panel from finding itself.
  const Object* above = object().parent();
  const Panel* outer = above ? Of(*above) : nullptr;
  return OrderInside(outer ? outer->Order() : kNoPanel);
}

}  // namespace engine
