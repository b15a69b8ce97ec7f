#include "engine/draw/widget.h"

#include <fmt/format.h>

#include "engine/object/description.h"

namespace engine {

void Widget::Describe(Description& d) {
  d.Field("size", &Widget::size_);
  d.Field<Widget>(
      "pivot",
      [](Widget& widget, std::string_view text, TextContext& context) {
        const bool found = FindPlace(text, widget.pivot_);
        if (!found) context.Mistake(fmt::format("\"{}\" is no place of a box", text));
        return found;
      },
      [](const Widget& from, Widget& to) { to.pivot_ = from.pivot_; });
  d.Field("depth", &Widget::depth_);
  d.Field("tint", &Widget::colour_);
}

Vec2 Widget::DrawnSize() const {
  if (size_.x > 0 && size_.y > 0) return size_;
  const Vec2 natural = NaturalSize();
  return {size_.x > 0 ? size_.x : natural.x, size_.y > 0 ? size_.y : natural.y};
}

Rect Widget::Box() const {
  const Vec2 size = DrawnSize();
  return {-size.x * (pivot_.x + 1) / 2, -size.y * (pivot_.y + 1) / 2, size.x, size.y};
}

bool Widget::Contains(Vec2 world) const {
  Vec2 local;
  return object().ToWorld().FromScreen(world, local) && Box().Contains(local);
}

}  // namespace engine
