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

void UISpriteAssetBundle::Load(AssetType type, const std::string& atlas, std::string sprite, DidEnd did_end) {
  const auto show = [this, sprite = std::move(sprite)](Atlas& pictures) {
    const PicturePtr picture = pictures.Find(sprite);
    if (picture) SetPicture(picture);
    return picture != nullptr;
  };
  Bundle_.Load(*this, type, atlas, show, std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteName(std::string_view name) {
  if (Bundle_.asset()) SetPicture(Bundle_.asset()->Find(name));
}

// --- food and dishes ---

void UISpriteAssetBundle::SetSpritePuzzleFood(uint64_t puzzle_food_id, bool bubble_on, DidEnd did_end) {
  Load(FoodIcon, state::FoodAssetInfo::GetAtlasAssetName(puzzle_food_id),
       bubble_on ? state::FoodAssetInfo::GetFileName(puzzle_food_id)
                 : state::FoodAssetInfo::GetFoodOnlySpriteName(puzzle_food_id),
       std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteCafeFood(uint64_t cafe_food_id, DidEnd did_end) {
  Load(FoodIcon, state::FoodAssetInfo::GetAtlasCafeAssetName(cafe_food_id),
       state::FoodAssetInfo::GetCafeFileName(cafe_food_id), std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteDish(uint64_t id, bool is_icon_load, DidEnd did_end) {
  const std::string sprite = state::DishAssetInfo::GetSpriteName(id);
  Load(FoodIcon, state::DishAssetInfo::GetAtlasAssetName(id),
       is_icon_load ? base::Replace(sprite, "_Icon", "") : sprite, std::move(did_end));
}

// --- people ---

void UISpriteAssetBundle::SetSpriteCharacterHalfStand(uint64_t id, DidEnd did_end) {
  Load(CharacterIcon, CharacterIconAssetInfo::GetHalfAtlasAssetName(id),
       CharacterIconAssetInfo::GetSpriteName(id), std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteCharacterIcon(uint64_t id, DidEnd did_end) {
  Load(CharacterIcon, CharacterIconAssetInfo::GetIconAtlasAssetName(id),
       CharacterIconAssetInfo::GetSpriteName(id), std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteStageCharacterIcon(uint64_t id, DidEnd did_end) {
  Load(CharacterIcon, CharacterIconAssetInfo::GetStageCharacterAtlasAssetName(id),
       CharacterIconAssetInfo::GetStageCharacterSpriteName(id), std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteCharacterSkillButtonIcon(uint64_t id, DidEnd did_end) {
  Load(CharacterIcon, CharacterIconAssetInfo::GetSkillButtonAtlasAssetName(id),
       CharacterIconAssetInfo::GetSkillButtonSpriteName(id), std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteCharacterStand(uint32_t asset_id, uint32_t sprite_id, DidEnd did_end) {
  Load(CharacterStand, fmt::format("at_chara{:08}", asset_id), fmt::format("{:08}", sprite_id),
       std::move(did_end));
}

void UISpriteAssetBundle::SetAtlasCharacterFace(uint64_t id, DidEnd did_end) {
  Bundle_.Load(
      *this, CharacterStand, CharacterStandAssetInfo::GetFaceLayoutName(id), [](Atlas&) { return true; },
      std::move(did_end));
}

// --- clothes and parts of the face; the first digits of an id say where the part belongs ---

void UISpriteAssetBundle::SetIconClothes(uint64_t id, DidEnd did_end, bool is_icon) {
  const uint64_t part = id % 10'000'000;
  const auto end = [this, is_icon, did_end = std::move(did_end)](bool fine) {
    if (fine && !is_icon) UseNaturalSize();
    if (did_end) did_end(fine);
  };
  Load(CharacterIcon, fmt::format("clothes/at_icon_clothes{:08}", part / 10'000 + 1),
       fmt::format("tex_icon_clothes{:08}", part), end);
}

void UISpriteAssetBundle::SetSpriteUIFacePart(int part_type, uint64_t id, DidEnd did_end) {
  constexpr std::string_view kParts[] = {"", "base", "eyebrows", "eye", "mouse", "hair"};
  const std::string_view part = part_type >= 1 && part_type <= 5 ? kParts[part_type] : "";
  Load(CharacterIcon, fmt::format("faceparts/at_faceparts_{}00000001", part),
       fmt::format("tex_faceparts_{}{:08}", part, id % 10'000'000), std::move(did_end));
}

// --- the puzzle ---

void UISpriteAssetBundle::SetSpritePuzzleCutIn(uint64_t character_id, DidEnd did_end) {
  Load(Puzzle, fmt::format("atlas/at_skill{:07}", character_id),
       fmt::format("Skill{:07}_Cutin", character_id), std::move(did_end));
}

void UISpriteAssetBundle::LoadStage(uint64_t stage_id, std::string_view part, DidEnd did_end) {
  const auto atlas = [part](uint64_t id) {
    return part == "Back" ? fmt::format("puzzlestage/at_puzzlestage{:07}_back", id)
                          : fmt::format("puzzlestage/at_stageui{:07}", id);
  };
  if (!AssetBundleManager::Inst()->IsDownloaded(atlas(stage_id), Puzzle)) stage_id = 1;
  Load(Puzzle, atlas(stage_id), fmt::format("PuzzleStage{:07}_{}", stage_id, part), std::move(did_end));
}

void UISpriteAssetBundle::SetSpritePuzzleViewUp(uint64_t stage_id, DidEnd did_end) {
  LoadStage(stage_id, "Up", std::move(did_end));
}

void UISpriteAssetBundle::SetSpritePuzzleViewDown(uint64_t stage_id, DidEnd did_end) {
  LoadStage(stage_id, "Down", std::move(did_end));
}

void UISpriteAssetBundle::SetSpritePuzzleViewFront(uint64_t stage_id, DidEnd did_end) {
  LoadStage(stage_id, "Front", std::move(did_end));
}

void UISpriteAssetBundle::SetSpritePuzzleViewBack(uint64_t stage_id, DidEnd did_end) {
  LoadStage(stage_id, "Back", std::move(did_end));
}

// --- things ---

void UISpriteAssetBundle::SetSpriteFurnitureIcon(uint64_t id, int category, DidEnd did_end) {
  Load(Furniture, FurnitureAssetInfo::GetAtlasAssetName(id, category), FurnitureAssetInfo::GetSpriteName(id),
       std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteCommon(CommonIconType type, DidEnd did_end) {
  constexpr const char* kSprites[] = {"Coin", "Gem", "KutikomiPoint", "EventPoint"};
  const auto index = static_cast<size_t>(type);
  Load(FoodIcon, "at_coin_gem", index < std::size(kSprites) ? kSprites[index] : "Icon_Bag",
       std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteBag(DidEnd did_end) {
  Load(FoodIcon, "at_coin_gem", "Icon_Bag", std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteGachaTicket(uint64_t id, DidEnd did_end) {
  Load(FoodIcon, "at_gachaticket" + AtlasGroup(id, 8), fmt::format("GachaTicket{:08}", id),
       std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteCafeItem(uint64_t id, DidEnd did_end) {
  Load(FoodIcon, "at_itemcafe" + AtlasGroup(id, 8), fmt::format("ItemCafe{:08}", id), std::move(did_end));
}

UISpriteAssetBundle::DidEnd UISpriteAssetBundle::Fitting(DidEnd did_end) {
  return [this, did_end = std::move(did_end)](bool fine) {
    if (size() != fitted_) box_ = size();
    if (fine && box_.x > 0 && box_.y > 0) {
      const Vec2 natural = NaturalSize();
      fitted_ = natural * std::min({1.f, box_.x / natural.x, box_.y / natural.y});
      SetSize(fitted_);
    }
    if (did_end) did_end(fine);
  };
}

void UISpriteAssetBundle::SetSpriteItem(state::Wealth type, uint64_t id, DidEnd did_end) {
  switch (type) {
    case state::Wealth::Furnitures: {
      const auto* row = state::master::Get<wire::Furniture>(id);
      return row ? SetSpriteFurnitureIcon(id, row->_category, Fitting(std::move(did_end)))
                 : SetSpriteBag(std::move(did_end));
    }
    case state::Wealth::Cards:
      return SetSpriteCharacterIcon(id, std::move(did_end));
    case state::Wealth::Foods:
      return SetSpriteCafeFood(id, std::move(did_end));
    case state::Wealth::Dishes:
      return SetSpriteDish(id, true, std::move(did_end));
    case state::Wealth::AvatarCostumes: {
      const auto* row = state::master::Get<wire::AvatarCostume>(id);
      const bool is_of_face =
          row && row->_equipable_type != static_cast<int32_t>(wire::SymbolDefine::AvatorCostume::Cloth);
      return is_of_face ? SetSpriteUIFacePart(row->_equipable_type, id, Fitting(std::move(did_end)))
                        : SetIconClothes(id, Fitting(std::move(did_end)), true);
    }
    case state::Wealth::Gems:
      return SetSpriteCommon(CommonIconType::Gem, Fitting(std::move(did_end)));
    case state::Wealth::Coins:
      return SetSpriteCommon(CommonIconType::Coin, std::move(did_end));
    case state::Wealth::Exps:
      return SetSpriteCommon(CommonIconType::Exp, std::move(did_end));
    case state::Wealth::EventPoints:
      return SetSpriteCommon(CommonIconType::EventPoint, std::move(did_end));
    case state::Wealth::ItemBreakLimits:
      return Load(FoodIcon, "at_itembreaklimit", fmt::format("{:05}", id), std::move(did_end));
    case state::Wealth::ItemGachaTickets:
      return SetSpriteGachaTicket(id, std::move(did_end));
    case state::Wealth::ItemPuzzles:
      return Load(FoodIcon, "at_itempuzzle", fmt::format("{:05}", id), std::move(did_end));
    case state::Wealth::ItemCafes:
      return SetSpriteCafeItem(id, std::move(did_end));
  }
  SetSpriteBag(std::move(did_end));
}

void UISpriteAssetBundle::SetSpriteItem(const state::ItemData& item, DidEnd did_end) {
  SetSpriteItem(item.type, item.id, std::move(did_end));
}

// --- banners ---

void UISpriteAssetBundle::SetEventLoginBonusBackground(uint64_t login_bonus_id, DidEnd did_end) {
  Load(Background, fmt::format("event_loginbonus/at_event_loginbonus{:08}", login_bonus_id),
       "BG_EventLoginBonus", std::move(did_end));
}

void UISpriteAssetBundle::SetGachaBannerTutorial(uint64_t gacha_id, DidEnd did_end) {
  Load(FoodIcon, "gacha_banner_tutorial/tex_gachabanner_tutorial00000001",
       fmt::format("tex_gachabanner_tutorial{:08}", gacha_id), std::move(did_end));
}

}  // namespace game
