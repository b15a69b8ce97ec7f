/*
 * Turns the ids of food, characters, clothes, stages and items into the names of a bundle and of a
 * picture in it, and shows that picture when the bundle has come. Apart from the faces, the
 * setters go through Load, which leaves overlapping requests to Bundle_. SetSpriteItem picks the
 * setter by the kind of item and falls back to a bag. Fit can follow a load to adapt the size to
 * the picture.
 */
#include "game/assets/bundle_sprite.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "base/text.h"
#include "engine/object/description.h"
#include "state/cooking/food.h"
#include "state/cooking/recipe.h"
#include "state/missions/reward.h"
#include "state/tables/master.h"
#include "wire/structures/master_avatar.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_furniture.h"

namespace game {
namespace {

// The number in the name of an atlas, which ten ids share.
std::string AtlasGroup(uint64_t id) {
  // Ids 1230 to 1239 all give "00001230".
  return fmt::format("{:08}", id / 10 * 10);
}

}  // namespace

namespace rules = wire::rules;
using enum ArtKinds::AssetType;
using ArtKinds::CommonIconType;

COMPONENT(BundleSprite)

void BundleSprite::Describe(Description& d) {
  Sprite::Describe(d);
  // As a field, the bundle goes along when a sprite is copied, so SetSpriteName works on the copy
  // too.
  d.Fields<&BundleSprite::Bundle_>();
}

Outcome BundleSprite::Load(AssetType type, std::string atlas, std::string sprite) {
  // If the bundle lacks the picture, this returns false and the sprite keeps its old one.
  const auto show = [this, sprite = std::move(sprite)](Atlas& pictures) {
    const PicturePtr picture = pictures.Find(sprite);
    if (picture) SetPicture(picture);
    return picture != nullptr;
  };
  return Bundle_.Load(*this, type, std::move(atlas), show);
}

Outcome BundleSprite::Load(AssetType type, rules::PictureName picture) {
  return Load(type, std::move(picture.bundle), std::move(picture.sprite));
}

void BundleSprite::SetSpriteName(std::string_view name) {
  // Searches the bundle that is held now, so a call before the first bundle has come has no
  // effect.
  if (Bundle_.asset()) SetPicture(Bundle_.asset()->Find(name));
}

// --- food and dishes ---

Outcome BundleSprite::SetSpritePiece(wire::Id<wire::Vege> puzzle_food_id) {
  return Load(FoodIcon, state::FoodPictures::GetAtlasAssetName(puzzle_food_id),
              state::FoodPictures::GetFileName(puzzle_food_id));
}

Outcome BundleSprite::SetSpritePuzzleFood(wire::Id<wire::Vege> puzzle_food_id) {
  return Load(FoodIcon, state::FoodPictures::GetAtlasAssetName(puzzle_food_id),
              state::FoodPictures::GetFoodOnlySpriteName(puzzle_food_id));
}

Outcome BundleSprite::SetSpriteCafeFood(wire::Id<wire::Food> cafe_food_id) {
  return Load(FoodIcon, state::FoodPictures::GetAtlasCafeAssetName(cafe_food_id),
              state::FoodPictures::GetCafeFileName(cafe_food_id));
}

Outcome BundleSprite::SetSpriteDish(wire::Id<wire::Dish> id) {
  // The atlas holds two pictures of a dish, whose names differ only in "_Icon". This one is
  // without it, and SetSpriteDishSign takes the one with it.
  return Load(FoodIcon, state::DishPictures::GetAtlasAssetName(id),
              base::Replace(state::DishPictures::GetSpriteName(id), "_Icon", ""));
}

Outcome BundleSprite::SetSpriteDishSign(wire::Id<wire::Dish> id) {
  return Load(FoodIcon, state::DishPictures::GetAtlasAssetName(id), state::DishPictures::GetSpriteName(id));
}

// --- characters ---

Outcome BundleSprite::SetSpriteCharacterHalfStand(wire::Id<wire::CharacterAsset> id) {
  return Load(CharacterIcon, rules::HalfIcon(id));
}

Outcome BundleSprite::SetSpriteCharacterIcon(wire::Id<wire::CharacterAsset> id) {
  return Load(CharacterIcon, rules::SquareIcon(id));
}

Outcome BundleSprite::SetSpriteStageCharacterIcon(wire::Id<wire::CharacterAsset> id) {
  return Load(CharacterIcon, rules::StageIcon(id));
}

Outcome BundleSprite::SetSpriteCharacterSkillButtonIcon(wire::Id<wire::Card> card) {
  return Load(CharacterIcon, rules::SkillButton(card));
}

Outcome BundleSprite::SetSpriteCharacterStand(wire::Id<wire::CharacterAsset> id) {
  return Load(CharacterStand, fmt::format("at_chara{:08}", id), fmt::format("{:08}", id));
}

Outcome BundleSprite::SetAtlasCharacterFace(wire::Id<wire::CharacterAsset> id) {
  // No picture is chosen here. Returning true makes Bundle_ keep the bundle, so that SetSpriteName
  // can then switch between its faces without loading again.
  return Bundle_.Load(*this, CharacterStand, rules::Face(id, 0).bundle, [](Atlas&) { return true; });
}

// --- clothes and parts of the face; the first digits of an id say where the part belongs ---

Outcome BundleSprite::SetIconClothes(wire::Id<wire::AvatarCostume> id) {
  // Drops the digits that say where the part belongs. Each atlas covers 10,000 numbers, counted
  // from 1: id 20030005 leaves 30005, which is "tex_icon_clothes00030005" in
  // "clothes/at_icon_clothes00000004".
  const uint64_t part = uint64_t{id} % 10'000'000;
  return Load(CharacterIcon, fmt::format("clothes/at_icon_clothes{:08}", part / 10'000 + 1),
              fmt::format("tex_icon_clothes{:08}", part));
}

Outcome BundleSprite::SetSpriteUIFacePart(int part_type, wire::Id<wire::AvatarCostume> id) {
  // The first entry is a filler, so that part types 1 to 5 can be used as indexes. Type 3 with id
  // 30000012 gives "tex_faceparts_eye00000012" in "faceparts/at_faceparts_eye00000001".
  constexpr std::string_view kParts[] = {"", "base", "eyebrows", "eye", "mouse", "hair"};
  const std::string_view part = part_type >= 1 && part_type <= 5 ? kParts[part_type] : "";
  return Load(CharacterIcon, fmt::format("faceparts/at_faceparts_{}00000001", part),
              fmt::format("tex_faceparts_{}{:08}", part, uint64_t{id} % 10'000'000));
}

// --- the puzzle ---

Outcome BundleSprite::SetSpritePuzzleCutIn(wire::Id<wire::Card> card) {
  return Load(Puzzle, fmt::format("atlas/at_skill{:07}", card), fmt::format("Skill{:07}_Cutin", card));
}

Outcome BundleSprite::LoadStage(wire::Id<wire::Stage> stage_id, std::string_view part) {
  // "Back" has an atlas of its own; the other parts of a stage share one.
  const auto atlas = [part](wire::Id<wire::Stage> id) {
    return part == "Back" ? fmt::format("puzzlestage/at_puzzlestage{:07}_back", id)
                          : fmt::format("puzzlestage/at_stageui{:07}", id);
  };
  // A stage whose atlas isn't on the disk is shown with the pictures of stage 1 instead of being
  // downloaded now. The id is replaced before both names are built, so atlas and sprite stay a
  // pair: "Up" of a missing stage 12 becomes "PuzzleStage0000001_Up" in
  // "puzzlestage/at_stageui0000001".
  if (!TheAssetBundles().IsDownloaded(atlas(stage_id), Puzzle)) stage_id = 1;
  return Load(Puzzle, atlas(stage_id), fmt::format("PuzzleStage{:07}_{}", stage_id, part));
}

Outcome BundleSprite::SetSpritePuzzleViewUp(wire::Id<wire::Stage> stage_id) {
  return LoadStage(stage_id, "Up");
}

Outcome BundleSprite::SetSpritePuzzleViewDown(wire::Id<wire::Stage> stage_id) {
  return LoadStage(stage_id, "Down");
}

Outcome BundleSprite::SetSpritePuzzleViewFront(wire::Id<wire::Stage> stage_id) {
  return LoadStage(stage_id, "Front");
}

Outcome BundleSprite::SetSpritePuzzleViewBack(wire::Id<wire::Stage> stage_id) {
  return LoadStage(stage_id, "Back");
}

// --- things ---

Outcome BundleSprite::SetSpriteFurnitureIcon(wire::Id<wire::Furniture> id, int category) {
  return Load(Furniture, rules::FurnitureIcon(id, category));
}

Outcome BundleSprite::SetSpriteCommon(CommonIconType type) {
  // In the order of CommonIconType, whose values are the indexes. A value outside of it gives the
  // bag.
  constexpr const char* kSprites[] = {"Coin", "Gem", "KutikomiPoint", "EventPoint"};
  const auto index = static_cast<size_t>(type);
  return Load(FoodIcon, "at_coin_gem", index < std::size(kSprites) ? kSprites[index] : "Icon_Bag");
}

Outcome BundleSprite::SetSpriteBag() {
  return Load(FoodIcon, "at_coin_gem", "Icon_Bag");
}

Outcome BundleSprite::SetSpriteGachaTicket(wire::Id<wire::ItemAsset> id) {
  // Ten tickets share an atlas: id 1234 is "GachaTicket00001234" in "at_gachaticket00001230".
  return Load(FoodIcon, "at_gachaticket" + AtlasGroup(uint64_t{id}), fmt::format("GachaTicket{:08}", id));
}

Outcome BundleSprite::SetSpriteCafeItem(wire::Id<wire::ItemAsset> id) {
  return Load(FoodIcon, "at_itemcafe" + AtlasGroup(uint64_t{id}), fmt::format("ItemCafe{:08}", id));
}

Outcome BundleSprite::Fit(Outcome picture) {
  const Ref self(*this);
  // The sprite may be destroyed while the picture loads, so this is checked before any member is
  // used.
  if (!co_await picture || !self) co_return false;
  // A size other than the last fitted one was set from outside and is the new box. Otherwise the
  // size is this function's own result, and taking it as the box would shrink the sprite with each
  // picture.
  if (size() != fitted_) box_ = size();
  if (box_.x > 0 && box_.y > 0) {
    const Vec2 natural = NaturalSize();
    // Keeps the proportions and never enlarges. In a box of 100 x 100, a picture of 200 x 100 is
    // scaled by 0.5 to 100 x 50. A following one of 50 x 100 is still measured against 100 x 100
    // and keeps its size.
    fitted_ = natural * std::min({1.f, box_.x / natural.x, box_.y / natural.y});
    SetSize(fitted_);
  }
  co_return true;
}

Outcome BundleSprite::SetSpriteItem(state::Wealth type, wire::AnyId id) {
  // The type decides which table or naming scheme the id belongs to; the same number means
  // different things for different types.
  switch (type) {
    case state::Wealth::Furnitures: {
      const auto* kind = state::master::Find<wire::Furniture>(id);
      // The atlas depends on the category, which only the table knows, so an unknown id gets the
      // bag.
      return kind ? Fit(SetSpriteFurnitureIcon(id, kind->_category)) : SetSpriteBag();
    }
    case state::Wealth::Cards: {
      const auto* card = state::master::Find<wire::Card>(id);
      // A card is shown by the icon of its character, whose id differs from the card's.
      return card ? SetSpriteCharacterIcon(card->_character_asset_id) : SetSpriteBag();
    }
    case state::Wealth::Foods:
      return SetSpriteCafeFood(id);
    case state::Wealth::Dishes:
      return SetSpriteDish(id);
    case state::Wealth::AvatarCostumes: {
      const auto* costume = state::master::Find<wire::AvatarCostume>(id);
      // A costume that isn't in the table is treated as clothing, which needs no more than the id.
      const bool is_of_face =
          costume && costume->_equipable_type != static_cast<int32_t>(wire::AvatarSlot::Cloth);
      return Fit(is_of_face ? SetSpriteUIFacePart(costume->_equipable_type, id) : SetIconClothes(id));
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
      // All of these share one atlas, with ids of five digits as names: 7 is "00007".
      return Load(FoodIcon, "at_itembreaklimit", fmt::format("{:05}", uint64_t{id}));
    case state::Wealth::ItemGachaTickets:
      return SetSpriteGachaTicket(id);
    case state::Wealth::ItemPuzzles:
      return Load(FoodIcon, "at_itempuzzle", fmt::format("{:05}", uint64_t{id}));
    case state::Wealth::ItemCafes:
      return SetSpriteCafeItem(id);
  }
  // Reached by types without a case above.
  return SetSpriteBag();
}

Outcome BundleSprite::SetSpriteItem(const state::Reward& item) {
  return SetSpriteItem(item.type, item.id);
}

// --- banners ---

Outcome BundleSprite::SetEventLoginBonusBackground(wire::Id<wire::LoginBonus> login_bonus_id) {
  // Each login bonus has its own bundle, but the picture has the same name in all of them.
  return Load(Background, fmt::format("event_loginbonus/at_event_loginbonus{:08}", login_bonus_id),
              "BG_EventLoginBonus");
}

Outcome BundleSprite::SetGachaBannerTutorial(uint64_t gacha_id) {
  // Here it is the other way round: the bundle is fixed, and the id only chooses the picture in
  // it.
  return Load(FoodIcon, "gacha_banner_tutorial/tex_gachabanner_tutorial00000001",
              fmt::format("tex_gachabanner_tutorial{:08}", gacha_id));
}

}  // namespace game
