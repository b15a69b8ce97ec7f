#pragma once
// Groups of widgets that are drawn as a whole.

#include <compare>
#include <optional>

#include "engine/object/object.h"

namespace engine {

enum class Layer { Default, ForeGround, TopLayer };

// What decides the order of panels; later members count only when the earlier ones are equal.
struct PanelOrder {
  Layer layer = Layer::Default;
  int order = 0;
  int depth = 0;
  auto operator<=>(const PanelOrder&) const = default;
};
// Of what stands in no panel.
inline constexpr PanelOrder kNoPanel{Layer::Default, 0, -1};

// Everything below its object, up to the next panel, is drawn together. What a panel doesn't say itself
// follows the panel around it, also when that changes later: the layer and the order are the same, the depth
// is one more.
class Panel : public Component {
 public:
  Panel() : Component(Role::Panel) {}
  static void Describe(Description& d);

  // As it holds now, own or inherited.
  PanelOrder Order() const;
  Layer layer() const { return Order().layer; }
  int order() const { return Order().order; }
  int depth() const { return Order().depth; }
  void SetLayer(Layer layer) { layer_ = layer; }
  void SetOrder(int order) { order_ = order; }
  void SetDepth(int depth) { depth_ = depth; }
  // The order it has inside one of that order.
  PanelOrder OrderInside(const PanelOrder& outer) const;

  // Nothing below it is drawn or touched outside this box, given in the object's space.
  const std::optional<Rect>& clip() const { return clip_; }
  void SetClip(std::optional<Rect> clip) { clip_ = clip; }

  // The panel that `object` is drawn in; null if there is none above.
  static Panel* Of(const Object& object) { return object.GetAbove<Panel>(); }
  // The frontmost active panel, or null.
  static Panel* Top();

 private:
  std::optional<Layer> layer_;
  std::optional<int> order_, depth_;
  std::optional<Rect> clip_;
};

}  // namespace engine
