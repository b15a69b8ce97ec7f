#pragma once
// Sprites that show downloaded pictures.

#include <cstdint>
#include <string>
#include <string_view>

#include "engine/draw/sprite.h"
#include "game/assets/picture_bundle.h"
#include "wire/id.h"
#include "wire/rules/pictures.h"
#include "wire/symbols.h"

namespace wire {
struct AvatarCostume;
struct Card;
struct CharacterAsset;
struct Dish;
struct Food;
struct Furniture;
struct ItemAsset;
struct LoginBonus;
struct Stage;
struct Vege;
}  // namespace wire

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
  Outcome SetSpritePiece(wire::Id<wire::Vege> puzzle_food_id);
  Outcome SetSpritePuzzleFood(wire::Id<wire::Vege> puzzle_food_id);
  Outcome SetSpriteCafeFood(wire::Id<wire::Food> cafe_food_id);
  Outcome SetSpriteDish(wire::Id<wire::Dish> id);
  Outcome SetSpriteDishSign(wire::Id<wire::Dish> id);

  // Characters. A card has a skill button of its own.
  Outcome SetSpriteCharacterHalfStand(wire::Id<wire::CharacterAsset> id);
  Outcome SetSpriteCharacterIcon(wire::Id<wire::CharacterAsset> id);
  Outcome SetSpriteStageCharacterIcon(wire::Id<wire::CharacterAsset> id);
  Outcome SetSpriteCharacterSkillButtonIcon(wire::Id<wire::Card> card);
  Outcome SetSpriteCharacterStand(wire::Id<wire::CharacterAsset> id);
  // The faces of a character in a story; SetSpriteName then shows one.
  Outcome SetAtlasCharacterFace(wire::Id<wire::CharacterAsset> id);

  // Clothes and parts of the face.
  Outcome SetIconClothes(wire::Id<wire::AvatarCostume> id);
  // `part_type`: 1 skin, 2 brows, 3 eyes, 4 mouth, 5 hair.
  Outcome SetSpriteUIFacePart(int part_type, wire::Id<wire::AvatarCostume> id);

  // The puzzle: the partner's cut-in, and the frame of a stage (that of stage 1 until the stage's own is
  // downloaded).
  Outcome SetSpritePuzzleCutIn(wire::Id<wire::Card> card);
  Outcome SetSpritePuzzleViewUp(wire::Id<wire::Stage> stage_id);
  Outcome SetSpritePuzzleViewDown(wire::Id<wire::Stage> stage_id);
  Outcome SetSpritePuzzleViewFront(wire::Id<wire::Stage> stage_id);
  Outcome SetSpritePuzzleViewBack(wire::Id<wire::Stage> stage_id);

  // Things that the player can own or win.
  Outcome SetSpriteFurnitureIcon(wire::Id<wire::Furniture> id, int category);
  Outcome SetSpriteCommon(ArtKinds::CommonIconType type);
  Outcome SetSpriteBag();
  Outcome SetSpriteGachaTicket(wire::Id<wire::ItemAsset> id);
  Outcome SetSpriteCafeItem(wire::Id<wire::ItemAsset> id);
  // Any of these. Furniture, costumes and gems are scaled to fit the sprite's box.
  Outcome SetSpriteItem(wire::Wealth type, wire::AnyId id);
  Outcome SetSpriteItem(const state::Reward& item);

  // Banners.
  Outcome SetEventLoginBonusBackground(wire::Id<wire::LoginBonus> login_bonus_id);
  Outcome SetGachaBannerTutorial(uint64_t gacha_id);

  // Shows another picture of the same bundle.
  void SetSpriteName(std::string_view name);

 private:
  Outcome Load(AssetType type, std::string atlas, std::string sprite);
  Outcome Load(AssetType type, wire::rules::PictureName picture);
  // A part of the frame around the puzzle: that of stage 1 where the stage's own hasn't been downloaded.
  Outcome LoadStage(wire::Id<wire::Stage> stage_id, std::string_view part);
  // Gives the sprite the size of the new picture, reduced to fit its box.
  Outcome Fit(Outcome picture);

  PictureBundle Bundle_;
  Vec2 box_, fitted_;
};

}  // namespace game
