#include "engine/draw/label.h"

namespace engine {

void Label::SetText(std::string_view text) {
  text_ = text;
}
void Label::SetFont(float height) {
  font_ = height;
}
void Label::SetOutline(Colour colour) {
  outline_ = colour;
}
void Label::SetAlign(Align align) {
  align_ = align;
}
void Label::SetLines(int lines) {
  lines_ = lines;
}
void Label::SetGrow(bool grow) {
  grow_ = grow;
}
Vec2 Label::NaturalSize() const {
  return {};
}
Vec2 Label::GapBefore(size_t) const {
  return {};
}
void Label::Draw(Canvas&) {}

}  // namespace engine
