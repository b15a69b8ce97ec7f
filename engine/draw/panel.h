#pragma once
// Groups of widgets that are drawn together.

#include <compare>
#include <optional>

#include "engine/object/object.h"

namespace engine {

enum class Layer { Default, ForeGround, TopLayer };

// The drawing order of panels. Later members count only if the earlier ones are equal.
struct PanelOrder {
  Layer layer = Layer::Default;
  int order = 0;
  int depth = 0;
  auto operator<=>(const PanelOrder&) const = default;
};
// The order of objects that are in no panel.
inline constexpr PanelOrder kNoPanel{Layer::Default, 0, -1};

// Draws everything below its object, up to the next panel, as one group. Values that a panel doesn't set
// follow the panel around it, even when those change later: the same layer and order, and a depth one higher.
class Panel : public Component {
 public:
  Panel() : Component(Role::Panel) {}
  static void Describe(Description& d);

  // The current order, its own or inherited.
  PanelOrder Order() const;
  Layer layer() const { return Order().layer; }
  int order() const { return Order().order; }
  int depth() const { return Order().depth; }
  void SetLayer(Layer layer) { layer_ = layer; }
  void SetOrder(int order) { order_ = order; }
  void SetDepth(int depth) { depth_ = depth; }
  // The order that it has inside a panel of order `outer`.
  PanelOrder OrderInside(const PanelOrder& outer) const;

  // Limits drawing and touches below this panel to a box, given in the object's space.
  const std::optional<Rect>& clip() const { return clip_; }
  void SetClip(std::optional<Rect> clip) { clip_ = clip; }

  // The panel in which `object` is drawn, or null if there is none above it.
  static Panel* Of(const Object& object) { return object.GetAbove<Panel>(); }

 private:
  std::optional<Layer> layer_;
  std::optional<int> order_, depth_;
  std::optional<Rect> clip_;
};

}  // namespace engine
