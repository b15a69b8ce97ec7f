#pragma once
// Sprites that show downloaded pictures.

#include <functional>
#include <string>

#include "engine/draw/sprite.h"
#include "game/assets/bundle_picture.h"
#include "wire/symbols.h"

namespace state {
class ItemData;
}
namespace game {

// A sprite with a setter for each kind of picture. It shows the old picture until the new one is there, then
// calls `did_end`, which may be empty, with true; with false where the picture can't be had. That may happen
// within the call. When several are under way, the last one asked for stays.
class UISpriteAssetBundle : public Sprite {
 public:
  using AssetType = AssetBundleDefine::AssetType;
  using DidEnd = std::function<void(bool)>;

  static void Describe(Description& d);

  // Food and dishes.
  void SetSpritePuzzleFood(uint64_t puzzle_food_id, bool bubble_on, DidEnd did_end = {});
  void SetSpriteCafeFood(uint64_t cafe_food_id, DidEnd did_end = {});
  void SetSpriteDish(uint64_t id, bool is_icon_load, DidEnd did_end = {});

  // People. Ids are those of their pictures.
  void SetSpriteCharacterHalfStand(uint64_t id, DidEnd did_end = {});
  void SetSpriteCharacterIcon(uint64_t id, DidEnd did_end = {});
  void SetSpriteStageCharacterIcon(uint64_t id, DidEnd did_end = {});
  void SetSpriteCharacterSkillButtonIcon(uint64_t id, DidEnd did_end = {});
  void SetSpriteCharacterStand(uint32_t asset_id, uint32_t sprite_id, DidEnd did_end = {});
  // The faces of somebody who stands in a story; SetSpriteName then shows one.
  void SetAtlasCharacterFace(uint64_t id, DidEnd did_end = {});

  // Clothes and parts of the face. Without `is_icon` the sprite takes the picture's own size.
  void SetIconClothes(uint64_t id, DidEnd did_end, bool is_icon);
  // `part_type`: 1 skin, 2 brows, 3 eyes, 4 mouth, 5 hair.
  void SetSpriteUIFacePart(int part_type, uint64_t id, DidEnd did_end = {});

  // The puzzle: places on the maps, who plays, and the frame of a stage (that of stage 1 until it is
  // downloaded).
  void SetSpritePuzzleCutIn(uint64_t character_id, DidEnd did_end = {});
  void SetSpritePuzzleViewUp(uint64_t stage_id, DidEnd did_end = {});
  void SetSpritePuzzleViewDown(uint64_t stage_id, DidEnd did_end = {});
  void SetSpritePuzzleViewFront(uint64_t stage_id, DidEnd did_end = {});
  void SetSpritePuzzleViewBack(uint64_t stage_id, DidEnd did_end = {});

  // Things that one can own or win.
  void SetSpriteFurnitureIcon(uint64_t id, int category, DidEnd did_end = {});
  void SetSpriteCommon(AssetBundleDefine::CommonIconType type, DidEnd did_end = {});
  void SetSpriteBag(DidEnd did_end = {});
  void SetSpriteGachaTicket(uint64_t id, DidEnd did_end = {});
  void SetSpriteCafeItem(uint64_t id, DidEnd did_end = {});
  // Any of them. Furniture, costumes and gems are made to fit the sprite's box.
  void SetSpriteItem(wire::SymbolDefine::Wealth type, uint64_t id, DidEnd did_end = {});
  void SetSpriteItem(const state::ItemData& item, DidEnd did_end = {});

  // Banners.
  void SetEventLoginBonusBackground(uint64_t login_bonus_id, DidEnd did_end = {});
  void SetGachaBannerTutorial(uint64_t gacha_id, DidEnd did_end = {});

  // Shows another picture of the same bundle.
  void SetSpriteName(std::string_view name);

 private:
  void Load(AssetType type, const std::string& atlas, std::string sprite, DidEnd did_end);
  // A part of the frame around the puzzle: that of stage 1 where the stage's own hasn't been downloaded.
  void LoadStage(uint64_t stage_id, std::string_view part, DidEnd did_end);
  // Calls `did_end` when the sprite has the picture's own size, made smaller where that doesn't fit its box.
  DidEnd Fitting(DidEnd did_end);

  BundlePicture Bundle_;
  Vec2 box_, fitted_;
};

}  // namespace game
