#include "game/assets/ui_sprite_asset_bundle.h"

#include <fmt/format.h>

#include "base/text.h"
#include "engine/object/description.h"
#include "game/assets/asset_names.h"
#include "state/cooking/cuisine_master_data.h"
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
  d.Fields<&UISpriteAssetBundle::bundle_>();
}

void UISpriteAssetBundle::Load(AssetType type, const std::string& atlas, std::string sprite, DidEnd didEnd) {
  const auto show = [this, sprite = std::move(sprite)](Atlas& pictures) {
    const PicturePtr picture = pictures.Find(sprite);
    if (picture) SetPicture(picture);
    return picture != nullptr;
  };
  bundle_.Load(*this, type, atlas, show, std::move(didEnd));
}

void UISpriteAssetBundle::SetSpriteName(std::string_view name) {
  if (bundle_.asset()) SetPicture(bundle_.asset()->Find(name));
}

// --- food and dishes ---

void UISpriteAssetBundle::SetSpritePuzzleFood(uint64_t puzzleFoodId, bool bubbleOn, DidEnd didEnd) {
  Load(foodicon, FoodAssetInfo::GetAtlasAssetName(puzzleFoodId),
       bubbleOn ? FoodAssetInfo::GetFileName(puzzleFoodId)
                : FoodAssetInfo::GetFoodOnlySpriteName(puzzleFoodId),
       std::move(didEnd));
}

void UISpriteAssetBundle::SetSpriteCafeFood(uint64_t cafeFoodId, DidEnd didEnd) {
  Load(foodicon, FoodAssetInfo::GetAtlasCafeAssetName(cafeFoodId), FoodAssetInfo::GetCafeFileName(cafeFoodId),
       std::move(didEnd));
}

void UISpriteAssetBundle::SetSpriteCuisine(uint64_t id, bool isIconLoad, DidEnd didEnd) {
  const std::string sprite = CuisineAssetInfo::GetSpriteName(id);
  Load(foodicon, CuisineAssetInfo::GetAtlasAssetName(id),
       isIconLoad ? base::Replace(sprite, "_Icon", "") : sprite, std::move(didEnd));
}

// --- people ---

void UISpriteAssetBundle::SetSpriteCharaHalfStand(uint64_t id, DidEnd didEnd) {
  Load(charaicon, CharaIconAssetInfo::GetHalfAtlasAssetName(id), CharaIconAssetInfo::GetSpriteName(id),
       std::move(didEnd));
}

void UISpriteAssetBundle::SetSpriteCharaIcon(uint64_t id, DidEnd didEnd) {
  Load(charaicon, CharaIconAssetInfo::GetIconAtlasAssetName(id), CharaIconAssetInfo::GetSpriteName(id),
       std::move(didEnd));
}

void UISpriteAssetBundle::SetSpriteStageCharaIcon(uint64_t id, DidEnd didEnd) {
  Load(charaicon, CharaIconAssetInfo::GetStageCharaAtlasAssetName(id),
       CharaIconAssetInfo::GetStageCharaSpriteName(id), std::move(didEnd));
}

void UISpriteAssetBundle::SetSpriteCharaSkillButtonIcon(uint64_t id, DidEnd didEnd) {
  Load(charaicon, CharaIconAssetInfo::GetSkillButtonAtlasAssetName(id),
       CharaIconAssetInfo::GetSkillButtonSpriteName(id), std::move(didEnd));
}

void UISpriteAssetBundle::SetSpriteCharaStand(uint32_t idAsset, uint32_t idSprite, DidEnd didEnd) {
  Load(charastand, fmt::format("at_chara{:08}", idAsset), fmt::format("{:08}", idSprite), std::move(didEnd));
}

void UISpriteAssetBundle::SetAtlasCharaFace(uint64_t id, DidEnd didEnd) {
  bundle_.Load(
      *this, charastand, CharaStandAssetInfo::CreatePrefabCharaFace(id), [](Atlas&) { return true; },
      std::move(didEnd));
}

// --- clothes and parts of the face; the first digits of an id say where the part belongs ---

void UISpriteAssetBundle::SetIconClothes(uint64_t id, DidEnd didEnd, bool isIcon) {
  const uint64_t part = id % 10'000'000;
  const auto end = [this, isIcon, didEnd = std::move(didEnd)](bool fine) {
    if (fine && !isIcon) UseNaturalSize();
    if (didEnd) didEnd(fine);
  };
  Load(charaicon, fmt::format("clothes/at_icon_clothes{:08}", part / 10'000 + 1),
       fmt::format("tex_icon_clothes{:08}", part), end);
}

void UISpriteAssetBundle::SetSpriteUiFacePart(int partType, uint64_t id, DidEnd didEnd) {
  constexpr std::string_view kParts[] = {"", "base", "eyebrows", "eye", "mouse", "hair"};
  const std::string_view part = partType >= 1 && partType <= 5 ? kParts[partType] : "";
  Load(charaicon, fmt::format("faceparts/at_faceparts_{}00000001", part),
       fmt::format("tex_faceparts_{}{:08}", part, id % 10'000'000), std::move(didEnd));
}

// --- the puzzle ---

void UISpriteAssetBundle::SetSpritePuzzleCutIn(uint64_t charaId, DidEnd didEnd) {
  Load(puzzle, fmt::format("atlas/at_skill{:07}", charaId), fmt::format("Skill{:07}_Cutin", charaId),
       std::move(didEnd));
}

void UISpriteAssetBundle::LoadStage(uint64_t stageId, std::string_view part, DidEnd didEnd) {
  const auto atlas = [part](uint64_t id) {
    return part == "Back" ? fmt::format("puzzlestage/at_puzzlestage{:07}_back", id)
                          : fmt::format("puzzlestage/at_stageui{:07}", id);
  };
  if (!AssetBundleManager::Inst()->CheckAssetBundleName(atlas(stageId), puzzle)) stageId = 1;
  Load(puzzle, atlas(stageId), fmt::format("PuzzleStage{:07}_{}", stageId, part), std::move(didEnd));
}

void UISpriteAssetBundle::SetSpritePuzzleViewUp(uint64_t stageId, DidEnd didEnd) {
  LoadStage(stageId, "Up", std::move(didEnd));
}

void UISpriteAssetBundle::SetSpritePuzzleViewDown(uint64_t stageId, DidEnd didEnd) {
  LoadStage(stageId, "Down", std::move(didEnd));
}

void UISpriteAssetBundle::SetSpritePuzzleViewFront(uint64_t stageId, DidEnd didEnd) {
  LoadStage(stageId, "Front", std::move(didEnd));
}

void UISpriteAssetBundle::SetSpritePuzzleViewBack(uint64_t stageId, DidEnd didEnd) {
  LoadStage(stageId, "Back", std::move(didEnd));
}

// --- things ---

void UISpriteAssetBundle::SetSpriteFurnitureIcon(uint64_t id, int category, DidEnd didEnd) {
  Load(furniture, FurnitureAssetInfo::GetAtlasAssetName(id, category), FurnitureAssetInfo::GetSpriteName(id),
       std::move(didEnd));
}

void UISpriteAssetBundle::SetSpriteCommon(CommonIconType type, DidEnd didEnd) {
  constexpr const char* kSprites[] = {"Coin", "Gem", "KutikomiPoint", "EventPoint"};
  const auto index = static_cast<size_t>(type);
  Load(foodicon, "at_coin_gem", index < std::size(kSprites) ? kSprites[index] : "Icon_Bag",
       std::move(didEnd));
}

void UISpriteAssetBundle::SetSpriteBag(DidEnd didEnd) {
  Load(foodicon, "at_coin_gem", "Icon_Bag", std::move(didEnd));
}

void UISpriteAssetBundle::SetSpritGachaTicket(uint64_t id, DidEnd didEnd) {
  Load(foodicon, "at_gachaticket" + AtlasGroup(id, 8), fmt::format("GachaTicket{:08}", id),
       std::move(didEnd));
}

void UISpriteAssetBundle::SetSpriteCafeItem(uint64_t id, DidEnd didEnd) {
  Load(foodicon, "at_itemcafe" + AtlasGroup(id, 8), fmt::format("ItemCafe{:08}", id), std::move(didEnd));
}

UISpriteAssetBundle::DidEnd UISpriteAssetBundle::Fitting(DidEnd didEnd) {
  return [this, didEnd = std::move(didEnd)](bool fine) {
    if (size() != fitted_) box_ = size();
    if (fine && box_.x > 0 && box_.y > 0) {
      const Vec2 natural = NaturalSize();
      fitted_ = natural * std::min({1.f, box_.x / natural.x, box_.y / natural.y});
      SetSize(fitted_);
    }
    if (didEnd) didEnd(fine);
  };
}

void UISpriteAssetBundle::SetSpriteItem(Wealth type, uint64_t id, DidEnd didEnd) {
  switch (type) {
    case Wealth::Furnitures: {
      const auto* row = master::Get<wire::Furniture>(id);
      return row ? SetSpriteFurnitureIcon(id, row->_category, Fitting(std::move(didEnd)))
                 : SetSpriteBag(std::move(didEnd));
    }
    case Wealth::Cards:
      return SetSpriteCharaIcon(id, std::move(didEnd));
    case Wealth::Foods:
      return SetSpriteCafeFood(id, std::move(didEnd));
    case Wealth::Dishes:
      return SetSpriteCuisine(id, true, std::move(didEnd));
    case Wealth::AvatarCostumes: {
      const auto* row = master::Get<wire::AvatarCostume>(id);
      const bool is_of_face =
          row && row->_equipable_type != static_cast<int32_t>(wire::SymbolDefine::AvatorCostume::Cloth);
      return is_of_face ? SetSpriteUiFacePart(row->_equipable_type, id, Fitting(std::move(didEnd)))
                        : SetIconClothes(id, Fitting(std::move(didEnd)), true);
    }
    case Wealth::Gems:
      return SetSpriteCommon(CommonIconType::Gem, Fitting(std::move(didEnd)));
    case Wealth::Coins:
      return SetSpriteCommon(CommonIconType::Coin, std::move(didEnd));
    case Wealth::Exps:
      return SetSpriteCommon(CommonIconType::Exp, std::move(didEnd));
    case Wealth::EventPoints:
      return SetSpriteCommon(CommonIconType::EventPoint, std::move(didEnd));
    case Wealth::ItemBreakLimits:
      return Load(foodicon, "at_itembreaklimit", fmt::format("{:05}", id), std::move(didEnd));
    case Wealth::ItemGachaTickets:
      return SetSpritGachaTicket(id, std::move(didEnd));
    case Wealth::ItemPuzzles:
      return Load(foodicon, "at_itempuzzle", fmt::format("{:05}", id), std::move(didEnd));
    case Wealth::ItemCafes:
      return SetSpriteCafeItem(id, std::move(didEnd));
  }
  SetSpriteBag(std::move(didEnd));
}

void UISpriteAssetBundle::SetSpriteItem(const ItemData& item, DidEnd didEnd) {
  SetSpriteItem(item.Type, item.Id, std::move(didEnd));
}

// --- banners ---

void UISpriteAssetBundle::SetEventLoginBonusBG(uint64_t loginBonusId, DidEnd didEnd) {
  Load(background, fmt::format("event_loginbonus/at_event_loginbonus{:08}", loginBonusId),
       "BG_EventLoginBonus", std::move(didEnd));
}

void UISpriteAssetBundle::SetGachaBannerTutorial(uint64_t gachaId, DidEnd didEnd) {
  Load(foodicon, "gacha_banner_tutorial/tex_gachabanner_tutorial00000001",
       fmt::format("tex_gachabanner_tutorial{:08}", gachaId), std::move(didEnd));
}

}  // namespace game
