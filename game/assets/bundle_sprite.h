#pragma once
// Sprites that show downloaded pictures.

#include <string>

#include "engine/draw/sprite.h"
#include "game/assets/picture_bundle.h"
#include "wire/symbols.h"

namespace state {
class Reward;
}
namespace game {

// A sprite with a setter for each kind of picture. The old picture stays until the new one is loaded; one in
// memory is shown at once. If several are being loaded, the last one requested wins. Await a setter to find
// out whether the picture is available.
class BundleSprite : public Sprite {
 public:
  using AssetType = ArtKinds::AssetType;

  static void Describe(Description& d);

  // Foods and dishes: a piece of the puzzle with its bubble and without it, a food in the kitchen, a dish,
  // and the small one that floats above a stove or tray.
  Outcome SetSpritePiece(uint64_t puzzle_food_id);
  Outcome SetSpritePuzzleFood(uint64_t puzzle_food_id);
  Outcome SetSpriteCafeFood(uint64_t cafe_food_id);
  Outcome SetSpriteDish(uint64_t id);
  Outcome SetSpriteDishSign(uint64_t id);

  // Characters, by the ids of their pictures.
  Outcome SetSpriteCharacterHalfStand(uint64_t id);
  Outcome SetSpriteCharacterIcon(uint64_t id);
  Outcome SetSpriteStageCharacterIcon(uint64_t id);
  Outcome SetSpriteCharacterSkillButtonIcon(uint64_t id);
  Outcome SetSpriteCharacterStand(uint32_t asset_id, uint32_t sprite_id);
  // The faces of a character in a story; SetSpriteName then shows one.
  Outcome SetAtlasCharacterFace(uint64_t id);

  // Clothes and parts of the face.
  Outcome SetIconClothes(uint64_t id);
  // `part_type`: 1 skin, 2 brows, 3 eyes, 4 mouth, 5 hair.
  Outcome SetSpriteUIFacePart(int part_type, uint64_t id);

  // The puzzle: the partner's cut-in, and the frame of a stage (that of stage 1 until the stage's own is
  // downloaded).
  Outcome SetSpritePuzzleCutIn(uint64_t character_id);
  Outcome SetSpritePuzzleViewUp(uint64_t stage_id);
  Outcome SetSpritePuzzleViewDown(uint64_t stage_id);
  Outcome SetSpritePuzzleViewFront(uint64_t stage_id);
  Outcome SetSpritePuzzleViewBack(uint64_t stage_id);

  // Things that the player can own or win.
  Outcome SetSpriteFurnitureIcon(uint64_t id, int category);
  Outcome SetSpriteCommon(ArtKinds::CommonIconType type);
  Outcome SetSpriteBag();
  Outcome SetSpriteGachaTicket(uint64_t id);
  Outcome SetSpriteCafeItem(uint64_t id);
  // Any of these. Furniture, costumes and gems are scaled to fit the sprite's box.
  Outcome SetSpriteItem(wire::Wealth type, uint64_t id);
  Outcome SetSpriteItem(const state::Reward& item);

  // Banners.
  Outcome SetEventLoginBonusBackground(uint64_t login_bonus_id);
  Outcome SetGachaBannerTutorial(uint64_t gacha_id);

  // Shows another picture of the same bundle.
  void SetSpriteName(std::string_view name);

 private:
  Outcome Load(AssetType type, std::string atlas, std::string sprite);
  // A part of the frame around the puzzle: that of stage 1 where the stage's own hasn't been downloaded.
  Outcome LoadStage(uint64_t stage_id, std::string_view part);
  // Gives the sprite the size of the new picture, reduced to fit its box.
  Outcome Fit(Outcome picture);

  PictureBundle Bundle_;
  Vec2 box_, fitted_;
};

}  // namespace game
