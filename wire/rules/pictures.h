#pragma once
// The pictures of a table's row: the bundle that contains each of them, and its name there. The builder packs
// them by these rules, and the game loads them.

#include <cstdint>
#include <span>
#include <string>
#include <string_view>

#include "wire/id.h"

namespace wire {
struct AvatarCostume;
struct Card;
struct CharacterAsset;
struct Dish;
struct Furniture;
}  // namespace wire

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

PictureName DishIcon(Id<Dish> id);
PictureName FurnitureIcon(Id<Furniture> id, int category);

// Pictures of people, by CharacterAsset.
PictureName Standing(Id<CharacterAsset> id);
PictureName Portrait(Id<CharacterAsset> id);
PictureName PortraitOfStories(Id<CharacterAsset> id);
PictureName Face(Id<CharacterAsset> id, int mood);
PictureName HalfIcon(Id<CharacterAsset> id);
PictureName SquareIcon(Id<CharacterAsset> id);

// Pictures of staff. A card can borrow the first three from another, but it has a skill button of its own.
PictureName CardDetail(Id<CharacterAsset> id);
PictureName PuzzlePartner(Id<CharacterAsset> id);
PictureName StageIcon(Id<CharacterAsset> id);
PictureName SkillButton(Id<Card> id);

// The parts of the player's figure: skin, face, hair and clothes.
PictureName Worn(Id<AvatarCostume> costume, bool is_rear);

}  // namespace wire::rules
