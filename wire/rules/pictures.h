#pragma once
// The pictures that a row of a table has: in which bundle each lies, and how it is called there. The builder
// packs by it, the game asks by it.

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
  std::string_view drawing;  // with {0} for what the row names
  std::string_view how;
  PictureName (*name)(uint64_t id, int category);
  bool is_needed = true;
};
std::span<const PictureOfRow> PicturesOfRows();

PictureName DishIcon(uint64_t id);
PictureName FurnitureIcon(uint64_t id, int category);

// People, by CharacterAsset.
PictureName Standing(uint64_t id);
PictureName Portrait(uint64_t id);
PictureName PortraitOfStories(uint64_t id);
PictureName Face(uint64_t id, int mood);
PictureName HalfIcon(uint64_t id);
PictureName SquareIcon(uint64_t id);

// Staff, by Card.
PictureName CardDetail(uint64_t id);
PictureName PuzzlePartner(uint64_t id);
PictureName StageIcon(uint64_t id);
PictureName SkillButton(uint64_t id);

// What the player's figure wears: its skin, face, hair and clothes.
PictureName Worn(uint64_t costume, bool is_rear);

}  // namespace wire::rules
