#pragma once
// Sprites that show downloaded pictures.

#include <functional>
#include <string>

#include "engine/draw/sprite.h"
#include "game/assets/bundle_picture.h"
#include "wire/symbols.h"

namespace game {

class ItemData;

// A sprite with a setter for each kind of picture. It shows the old picture until the new one is there, then
// calls `didEnd`, which may be empty, with true; with false where the picture can't be had. That may happen
// within the call. When several are under way, the last one asked for stays.
class UISpriteAssetBundle : public Sprite {
 public:
  using AssetType = AssetBundleDefine::AssetType;
  using DidEnd = std::function<void(bool)>;

  static void Describe(Description& d);

  // Food and dishes.
  void SetSpritePuzzleFood(uint64_t puzzleFoodId, bool bubbleOn, DidEnd didEnd = {});
  void SetSpriteCafeFood(uint64_t cafeFoodId, DidEnd didEnd = {});
  void SetSpriteCuisine(uint64_t id, bool isIconLoad, DidEnd didEnd = {});

  // People. Ids are those of their pictures.
  void SetSpriteCharaHalfStand(uint64_t id, DidEnd didEnd = {});
  void SetSpriteCharaIcon(uint64_t id, DidEnd didEnd = {});
  void SetSpriteStageCharaIcon(uint64_t id, DidEnd didEnd = {});
  void SetSpriteCharaSkillButtonIcon(uint64_t id, DidEnd didEnd = {});
  void SetSpriteCharaStand(uint32_t idAsset, uint32_t idSprite, DidEnd didEnd = {});
  // The faces of somebody who stands in a story; SetSpriteName then shows one.
  void SetAtlasCharaFace(uint64_t id, DidEnd didEnd = {});

  // Clothes and parts of the face. Without `isIcon` the sprite takes the picture's own size.
  void SetIconClothes(uint64_t id, DidEnd didEnd, bool isIcon);
  // `partType`: 1 skin, 2 brows, 3 eyes, 4 mouth, 5 hair.
  void SetSpriteUiFacePart(int partType, uint64_t id, DidEnd didEnd = {});

  // The puzzle: places on the maps, who plays, and the frame of a stage (that of stage 1 until it is
  // downloaded).
  void SetSpritePuzzleCutIn(uint64_t charaId, DidEnd didEnd = {});
  void SetSpritePuzzleViewUp(uint64_t stageId, DidEnd didEnd = {});
  void SetSpritePuzzleViewDown(uint64_t stageId, DidEnd didEnd = {});
  void SetSpritePuzzleViewFront(uint64_t stageId, DidEnd didEnd = {});
  void SetSpritePuzzleViewBack(uint64_t stageId, DidEnd didEnd = {});

  // Things that one can own or win.
  void SetSpriteFurnitureIcon(uint64_t id, int category, DidEnd didEnd = {});
  void SetSpriteCommon(AssetBundleDefine::CommonIconType type, DidEnd didEnd = {});
  void SetSpriteBag(DidEnd didEnd = {});
  void SetSpritGachaTicket(uint64_t id, DidEnd didEnd = {});
  void SetSpriteCafeItem(uint64_t id, DidEnd didEnd = {});
  // Any of them. Furniture, costumes and gems are made to fit the sprite's box.
  void SetSpriteItem(wire::SymbolDefine::Wealth type, uint64_t id, DidEnd didEnd = {});
  void SetSpriteItem(const ItemData& item, DidEnd didEnd = {});

  // Banners.
  void SetEventLoginBonusBG(uint64_t loginBonusId, DidEnd didEnd = {});
  void SetGachaBannerTutorial(uint64_t gachaId, DidEnd didEnd = {});

  // Shows another picture of the same bundle.
  void SetSpriteName(std::string_view name);

 private:
  void Load(AssetType type, const std::string& atlas, std::string sprite, DidEnd didEnd);
  // A part of the frame around the puzzle: that of stage 1 where the stage's own hasn't been downloaded.
  void LoadStage(uint64_t stageId, std::string_view part, DidEnd didEnd);
  // Calls `didEnd` when the sprite has the picture's own size, made smaller where that doesn't fit its box.
  DidEnd Fitting(DidEnd didEnd);

  BundlePicture bundle_;
  Vec2 box_, fitted_;
};

}  // namespace game
