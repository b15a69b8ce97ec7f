#pragma once
// The pictures of a table's row: the bundle that contains each of them, and its name there. The builder packs
// them by these rules, and the game loads them.

#include <cstdint>
#include <span>
#include <string>
#include <string_view>

namespace wire::rules {

struct PictureName {
  std::string kind, bundle, sprite = {};
};

struct PictureOfRow {
  std::string_view table;
  std::string_view drawing;  // {0} is replaced with the name in assets.csv
  std::string_view steps;    // that turn the drawing into the picture: tools/build/assets.cpp, kSteps
  PictureName (*name)(uint64_t id, int category);
  bool is_needed = true;
};
std::span<const PictureOfRow> PicturesOfRows();

PictureName DishIcon(uint64_t id);
PictureName FurnitureIcon(uint64_t id, int category);

// Pictures of people, by CharacterAsset.
PictureName Standing(uint64_t id);
PictureName Portrait(uint64_t id);
PictureName PortraitOfStories(uint64_t id);
PictureName Face(uint64_t id, int mood);
PictureName HalfIcon(uint64_t id);
PictureName SquareIcon(uint64_t id);

// Pictures of staff, by Card.
PictureName CardDetail(uint64_t id);
PictureName PuzzlePartner(uint64_t id);
PictureName StageIcon(uint64_t id);
PictureName SkillButton(uint64_t id);

// The parts of the player's figure: skin, face, hair and clothes.
PictureName Worn(uint64_t costume, bool is_rear);

}  // namespace wire::rules
