#include "engine/draw/panel.h"

#include "engine/object/description.h"
#include "engine/object/world.h"

namespace engine {

ELEMENT("panel", Panel)

void Panel::Describe(Description& d) {
  d.Fields<&Panel::layer_, &Panel::order_>();
  d.Field("panel-depth", &Panel::depth_);
  d.Fields<&Panel::clip_>();
}

PanelOrder Panel::OrderInside(const PanelOrder& outer) const {
  return {layer_.value_or(outer.layer), order_.value_or(outer.order), depth_.value_or(outer.depth + 1)};
}

PanelOrder Panel::Order() const {
  const Object* above = object().parent();
  const Panel* outer = above ? Of(*above) : nullptr;
  return OrderInside(outer ? outer->Order() : kNoPanel);
}

Panel* Panel::Top() {
  Panel* top = nullptr;
  for (Panel* panel : TheWorld().FindComponents<Panel>()) {
    if (panel->object().IsActive() && (!top || panel->Order() >= top->Order())) top = panel;
  }
  return top;
}

}  // namespace engine
