/*
 * Keeps a pool of food objects and one of puffs, both filled up front by Init, and lends foods out
 * by their index. The active flag of an object is the only sign that it is in use: CreateObject
 * takes the first inactive food, and RemoveObject frees a slot by switching its object off. The
 * list of foods only grows, so a slot stays valid for as long as a piece refers to it.
 */
#include "game/puzzle/puzzle_food_creator.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "state/cooking/food_data.h"
#include "state/puzzle/puzzle_gimmick_base.h"

namespace game {
namespace {

// More than a full board: taken foods keep their objects until they have flown away.
constexpr size_t kFoods = 64;
constexpr size_t kPuffs = 45;

// New pieces start in rows above the board.
Vec2 FirstPlace(size_t slot) {
  // Slot 0 starts at (-280, 590), slot 7 at (210, 590), and slot 8 opens the next row at (-280,
  // 660).
  constexpr size_t kAcross = 8;
  constexpr float kStep = 70;
  return {-280 + kStep * static_cast<float>(slot % kAcross),
          590 + kStep * static_cast<float>(slot / kAcross)};
}

}  // namespace

COMPONENT(PuzzleFoodCreator)

void PuzzleFoodCreator::Init(const std::vector<wire::Id<wire::Vege>>& foods) {
  for (const wire::Id<wire::Vege> food : foods) {
    pictures_.push_back(AssetBundleManager::Inst()->GetAssetBundle(
        state::FoodAssetInfo::GetAtlasAssetName(food), AssetBundleDefine::AssetType::FoodIcon));
  }
  while (foods_.size() < kFoods) {
    foods_.emplace_back(InstantiateAs<UIFoodObject>(state::FoodAssetInfo::GetLayoutName(), Foods_.get()));
    foods_.back()->object().SetActive(false);
  }
  while (puffs_.size() < kPuffs) {
    puffs_.emplace_back(Instantiate("puzzle/VanishEffect", Effects_.get()));
    puffs_.back()->SetActive(false);
  }
}

size_t PuzzleFoodCreator::CreateObject(wire::Id<wire::Vege> puzzle_food_id) {
  size_t slot = 0;
  while (slot < foods_.size() && foods_[slot]->object().IsActiveItself()) ++slot;
  // With all objects in use the pool grows by one, and `slot` is then the index of the new one.
  if (slot == foods_.size())
    foods_.emplace_back(InstantiateAs<UIFoodObject>(state::FoodAssetInfo::GetLayoutName(), Foods_.get()));
  foods_[slot]->Init(puzzle_food_id, FirstPlace(slot));
  return slot;
}

void PuzzleFoodCreator::RemoveObject(size_t slot) {
  Object& food = At(slot).object();
  for (state::PuzzleGimmickBase* gimmick : food.GetAllBelow<state::PuzzleGimmickBase>())
    gimmick->object().Destroy();
  food.SetActive(false);
}

void PuzzleFoodCreator::AddFoodVanish(Vec2 place) {
  for (const auto& puff : puffs_) {
    if (puff->IsActiveItself()) continue;
    puff->SetPosition(place);
    return puff->SetActive(true);
  }
}

}  // namespace game
