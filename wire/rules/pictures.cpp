#include "wire/rules/pictures.h"

#include <fmt/format.h>

namespace wire::rules {
namespace {

PictureName Dish(uint64_t id, std::string_view which) {
  return {"foodicon", fmt::format("at_cuisine{:04}", (id - 1) / 10 * 10),
          fmt::format("Cuisine{:05}{}", id, which)};
}
PictureName Piece(uint64_t id, std::string sprite) {
  return {"furniture", fmt::format("object/furniture{:08}", id), std::move(sprite)};
}

constexpr PictureOfRow kPictures[] = {
    {"Dish", ".svg", "", [](uint64_t id, int) { return Dish(id, ""); }},
    {"Dish", ".svg", "", [](uint64_t id, int) { return DishIcon(id); }},
    {"Furniture", "_front.svg", "", [](uint64_t id, int) { return Piece(id, "Front"); }},
    {"Furniture", "_back.svg", "", [](uint64_t id, int) { return Piece(id, "Back"); }, false},
    {"Furniture", "_back_over.svg", "", [](uint64_t id, int) { return Piece(id, "BackOver"); }, false},
    {"Furniture", "_front.svg", "icon", FurnitureIcon},
};

}  // namespace

std::span<const PictureOfRow> PicturesOfRows() {
  return kPictures;
}

PictureName DishIcon(uint64_t id) {
  return Dish(id, "_Icon");
}

PictureName FurnitureIcon(uint64_t id, int category) {
  const bool few_digits = id % 1'000'000 < 100'000;
  return {"furniture",
          fmt::format("icon/at_furniture{:02}_{:0{}}", category, id % (few_digits ? 10'000 : 100'000) / 10,
                      few_digits ? 4 : 5),
          fmt::format("FurnitureIcon{:08}", id)};
}

}  // namespace wire::rules
