#include "engine/draw/sprite.h"

namespace engine {

void Sprite::SetPicture(std::string_view name) {
  if (name == name_) return;
  name_ = name;
  picture_ = name.empty() ? nullptr : FindPicture(name);
}

void Sprite::SetPicture(PicturePtr picture) {
  name_.clear();
  picture_ = std::move(picture);
}

Vec2 Sprite::NaturalSize() const {
  return picture_ ? picture_->size : Vec2{};
}

void Sprite::Draw(Canvas&) {}

}  // namespace engine
