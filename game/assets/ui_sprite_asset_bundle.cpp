/*
 * Turns ids into an asset type, an atlas name and a sprite name, then loads the atlas and shows
 * that sprite from it. Most setters do this through Load, which gives Bundle_ a callback that
 * picks the sprite; SetAtlasCharacterFace only fetches an atlas, from which SetSpriteName picks
 * later. SetSpriteItem chooses a setter by the type of the thing and sends some results through
 * Fit, which remembers in box_ and fitted_ how large the sprite may become.
 */
#include "game/assets/ui_sprite_asset_bundle.h"

#include <fmt/format.h>

#include "base/text.h"
#include "engine/object/description.h"
#include "game/assets/asset_names.h"
#include "state/cooking/dish_master_data.h"
#include "state/cooking/food_data.h"
#include "state/missions/item_data.h"
#include "state/tables/master.h"
#include "wire/structures/master_avatar.h"
#include "wire/structures/master_furniture.h"

namespace game {

using enum AssetBundleDefine::AssetType;
using AssetBundleDefine::CommonIconType;

COMPONENT(UISpriteAssetBundle)

void UISpriteAssetBundle::Describe(Description& d) {
  Sprite::Describe(d);
  d.Fields<&UISpriteAssetBundle::Bundle_>();
}

Outcome UISpriteAssetBundle::Load(AssetType type, std::string atlas, std::string sprite) {
  // The callback owns the sprite name, since it may run long after this function has returned.
  const auto show = [this, sprite = std::move(sprite)](Atlas& pictures) {
    const PicturePtr picture = pictures.Find(sprite);
    // Where the atlas lacks the sprite, the present picture stays, and the false returned below
    // keeps Bundle_ from holding the new atlas.
    if (picture) SetPicture(picture);
    return picture != nullptr;
  };
  return Bundle_.Load(*this, type, std::move(atlas), show);
}

void UISpriteAssetBundle::SetSpriteName(std::string_view name) {
  // Does nothing until a bundle is held, so await the setter that loads the atlas before calling
  // this.
  if (Bundle_.asset()) SetPicture(Bundle_.asset()->Find(name));
}

// --- food and dishes ---

Outcome UISpriteAssetBundle::SetSpritePiece(uint64_t puzzle_food_id) {
  return Load(FoodIcon, state::FoodAssetInfo::GetAtlasAssetName(puzzle_food_id),
              state::FoodAssetInfo::GetFileName(puzzle_food_id));
}

Outcome UISpriteAssetBundle::SetSpritePuzzleFood(uint64_t puzzle_food_id) {
  // The same atlas as for SetSpritePiece; only the sprite name differs.
  return Load(FoodIcon, state::FoodAssetInfo::GetAtlasAssetName(puzzle_food_id),
              state::FoodAssetInfo::GetFoodOnlySpriteName(puzzle_food_id));
}

Outcome UISpriteAssetBundle::SetSpriteCafeFood(uint64_t cafe_food_id) {
  return Load(FoodIcon, state::FoodAssetInfo::GetAtlasCafeAssetName(cafe_food_id),
              state::FoodAssetInfo::GetCafeFileName(cafe_food_id));
}

Outcome UISpriteAssetBundle::SetSpriteDish(uint64_t id) {
  // A dish and its sign share an atlas, and their sprite names differ only by "_Icon": the sign's
  // "X_Icon" becomes "X" here.
  return Load(FoodIcon, state::DishAssetInfo::GetAtlasAssetName(id),
              base::Replace(state::DishAssetInfo::GetSpriteName(id), "_Icon", ""));
}

Outcome UISpriteAssetBundle::SetSpriteDishSign(uint64_t id) {
  return Load(FoodIcon, state::DishAssetInfo::GetAtlasAssetName(id), state::DishAssetInfo::GetSpriteName(id));
}

// --- characters ---

Outcome UISpriteAssetBundle::SetSpriteCharacterHalfStand(uint64_t id) {
  return Load(CharacterIcon, CharacterIconAssetInfo::GetHalfAtlasAssetName(id),
              CharacterIconAssetInfo::GetSpriteName(id));
}

Outcome UISpriteAssetBundle::SetSpriteCharacterIcon(uint64_t id) {
  return Load(CharacterIcon, CharacterIconAssetInfo::GetIconAtlasAssetName(id),
              CharacterIconAssetInfo::GetSpriteName(id));
}

Outcome UISpriteAssetBundle::SetSpriteStageCharacterIcon(uint64_t id) {
  return Load(CharacterIcon, CharacterIconAssetInfo::GetStageCharacterAtlasAssetName(id),
              CharacterIconAssetInfo::GetStageCharacterSpriteName(id));
}

Outcome UISpriteAssetBundle::SetSpriteCharacterSkillButtonIcon(uint64_t id) {
  return Load(CharacterIcon, CharacterIconAssetInfo::GetSkillButtonAtlasAssetName(id),
              CharacterIconAssetInfo::GetSkillButtonSpriteName(id));
}

Outcome UISpriteAssetBundle::SetSpriteCharacterStand(uint32_t asset_id, uint32_t sprite_id) {
  return Load(CharacterStand, fmt::format("at_chara{:08}", asset_id), fmt::format("{:08}", sprite_id));
}

Outcome UISpriteAssetBundle::SetAtlasCharacterFace(uint64_t id) {
  // Accepts the atlas without touching the picture, so the sprite looks the same until
  // SetSpriteName is called.
  return Bundle_.Load(*this, CharacterStand, CharacterStandAssetInfo::GetFaceLayoutName(id),
                      [](Atlas&) { return true; });
}

// --- clothes and parts of the face; the first digits of an id say where the part belongs ---

Outcome UISpriteAssetBundle::SetIconClothes(uint64_t id) {
  // Drops the leading digits, then finds the atlas, which covers 10,000 numbers. For id 20030005
  // the part is 30005, and 30005 / 10000 + 1 = 4, so the atlas ends in 00000004 and the sprite in
  // 00030005.
  const uint64_t part = id % 10'000'000;
  return Load(CharacterIcon, fmt::format("clothes/at_icon_clothes{:08}", part / 10'000 + 1),
              fmt::format("tex_icon_clothes{:08}", part));
}

Outcome UISpriteAssetBundle::SetSpriteUIFacePart(int part_type, uint64_t id) {
  // The empty first entry lets `part_type` serve as the index. The words go into the atlas and
  // sprite names as they are, so they must match the names of the bundles.
  constexpr std::string_view kParts[] = {"", "base", "eyebrows", "eye", "mouse", "hair"};
  // The range check keeps the index inside the table. Type 3 with id 30000012 gives the atlas
  // "at_faceparts_eye00000001" and the sprite "tex_faceparts_eye00000012".
  const std::string_view part = part_type >= 1 && part_type <= 5 ? kParts[part_type] : "";
  return Load(CharacterIcon, fmt::format("faceparts/at_faceparts_{}00000001", part),
              fmt::format("tex_faceparts_{}{:08}", part, id % 10'000'000));
}

// --- the puzzle ---

Outcome UISpriteAssetBundle::SetSpritePuzzleCutIn(uint64_t character_id) {
  // These names pad to seven digits, not eight: id 42 gives "at_skill0000042" and
  // "Skill0000042_Cutin".
  return Load(Puzzle, fmt::format("atlas/at_skill{:07}", character_id),
              fmt::format("Skill{:07}_Cutin", character_id));
}

Outcome UISpriteAssetBundle::LoadStage(uint64_t stage_id, std::string_view part) {
  // The back has an atlas of its own, while the other parts of the frame share one.
  const auto atlas = [part](uint64_t id) {
    return part == "Back" ? fmt::format("puzzlestage/at_puzzlestage{:07}_back", id)
                          : fmt::format("puzzlestage/at_stageui{:07}", id);
  };
  // Replaces the id before both names are built, so that atlas and sprite belong to the same
  // stage. The check is made for each atlas, so the back can fall back to stage 1 while the other
  // parts show the stage's own.
  if (!AssetBundleManager::Inst()->IsDownloaded(atlas(stage_id), Puzzle)) stage_id = 1;
  return Load(Puzzle, atlas(stage_id), fmt::format("PuzzleStage{:07}_{}", stage_id, part));
}

Outcome UISpriteAssetBundle::SetSpritePuzzleViewUp(uint64_t stage_id) {
  return LoadStage(stage_id, "Up");
}

Outcome UISpriteAssetBundle::SetSpritePuzzleViewDown(uint64_t stage_id) {
  return LoadStage(stage_id, "Down");
}

Outcome UISpriteAssetBundle::SetSpritePuzzleViewFront(uint64_t stage_id) {
  return LoadStage(stage_id, "Front");
}

Outcome UISpriteAssetBundle::SetSpritePuzzleViewBack(uint64_t stage_id) {
  return LoadStage(stage_id, "Back");
}

// --- things ---

Outcome UISpriteAssetBundle::SetSpriteFurnitureIcon(uint64_t id, int category) {
  return Load(Furniture, FurnitureAssetInfo::GetAtlasAssetName(id, category),
              FurnitureAssetInfo::GetSpriteName(id));
}

Outcome UISpriteAssetBundle::SetSpriteCommon(CommonIconType type) {
  // Indexed by the value of CommonIconType, so the order must follow that enum; values past the
  // end show the bag.
  constexpr const char* kSprites[] = {"Coin", "Gem", "KutikomiPoint", "EventPoint"};
  const auto index = static_cast<size_t>(type);
  return Load(FoodIcon, "at_coin_gem", index < std::size(kSprites) ? kSprites[index] : "Icon_Bag");
}

Outcome UISpriteAssetBundle::SetSpriteBag() {
  return Load(FoodIcon, "at_coin_gem", "Icon_Bag");
}

Outcome UISpriteAssetBundle::SetSpriteGachaTicket(uint64_t id) {
  return Load(FoodIcon, "at_gachaticket" + AtlasGroup(id, 8), fmt::format("GachaTicket{:08}", id));
}

Outcome UISpriteAssetBundle::SetSpriteCafeItem(uint64_t id) {
  return Load(FoodIcon, "at_itemcafe" + AtlasGroup(id, 8), fmt::format("ItemCafe{:08}", id));
}

Outcome UISpriteAssetBundle::Fit(Outcome picture) {
  // The sprite can be destroyed while the picture loads, so `self` is checked after the wait and
  // before any member is used.
  const Ref self(*this);
  if (!co_await picture || !self) co_return false;
  // A size other than the one set here last time comes from elsewhere and is the new box.
  // Otherwise the old box stays, so that a small picture doesn't limit the ones after it.
  if (size() != fitted_) box_ = size();
  if (box_.x > 0 && box_.y > 0) {
    const Vec2 natural = NaturalSize();
    // A 200x50 picture in a 100x100 box gets min(1, 0.5, 2) = 0.5 and becomes 100x25. The 1 keeps
    // small pictures from being enlarged: 40x40 stays 40x40.
    fitted_ = natural * std::min({1.f, box_.x / natural.x, box_.y / natural.y});
    SetSize(fitted_);
  }
  co_return true;
}

Outcome UISpriteAssetBundle::SetSpriteItem(state::Wealth type, uint64_t id) {
  switch (type) {
    case state::Wealth::Furnitures: {
      const auto* row = state::master::Get<wire::Furniture>(id);
      // The category needed for the atlas name comes from the master row; an unknown id shows the
      // bag, without fitting.
      return row ? Fit(SetSpriteFurnitureIcon(id, row->_category)) : SetSpriteBag();
    }
    case state::Wealth::Cards:
      return SetSpriteCharacterIcon(id);
    case state::Wealth::Foods:
      return SetSpriteCafeFood(id);
    case state::Wealth::Dishes:
      return SetSpriteDish(id);
    case state::Wealth::AvatarCostumes: {
      const auto* row = state::master::Get<wire::AvatarCostume>(id);
      // A missing row counts as clothes, so `row` is read below only when it exists. For parts of
      // the face, the row's type is also the `part_type`.
      const bool is_of_face =
          row && row->_equipable_type != static_cast<int32_t>(wire::SymbolDefine::AvatorCostume::Cloth);
      return Fit(is_of_face ? SetSpriteUIFacePart(row->_equipable_type, id) : SetIconClothes(id));
    }
    case state::Wealth::Gems:
      return Fit(SetSpriteCommon(CommonIconType::Gem));
    case state::Wealth::Coins:
      return SetSpriteCommon(CommonIconType::Coin);
    case state::Wealth::Exps:
      return SetSpriteCommon(CommonIconType::Exp);
    case state::Wealth::EventPoints:
      return SetSpriteCommon(CommonIconType::EventPoint);
    case state::Wealth::ItemBreakLimits:
      // The sprite's name is just the padded number: id 12 gives "00012".
      return Load(FoodIcon, "at_itembreaklimit", fmt::format("{:05}", id));
    case state::Wealth::ItemGachaTickets:
      return SetSpriteGachaTicket(id);
    case state::Wealth::ItemPuzzles:
      return Load(FoodIcon, "at_itempuzzle", fmt::format("{:05}", id));
    case state::Wealth::ItemCafes:
      return SetSpriteCafeItem(id);
  }
  // Reached by types that have no case above, so they show the bag.
  return SetSpriteBag();
}

Outcome UISpriteAssetBundle::SetSpriteItem(const state::ItemData& item) {
  return SetSpriteItem(item.type, item.id);
}

// --- banners ---

Outcome UISpriteAssetBundle::SetEventLoginBonusBackground(uint64_t login_bonus_id) {
  // Each login bonus has its own atlas, in which the sprite's name is the same.
  return Load(Background, fmt::format("event_loginbonus/at_event_loginbonus{:08}", login_bonus_id),
              "BG_EventLoginBonus");
}

Outcome UISpriteAssetBundle::SetGachaBannerTutorial(uint64_t gacha_id) {
  // The reverse of the login bonus: one atlas holds the banners, and the id only picks the sprite.
  return Load(FoodIcon, "gacha_banner_tutorial/tex_gachabanner_tutorial00000001",
              fmt::format("tex_gachabanner_tutorial{:08}", gacha_id));
}

}  // namespace game
