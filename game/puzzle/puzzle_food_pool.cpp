/*
 * Lends out ready-made food objects and puffs, so that a piece costs a search and an Init instead
 * of a new object. There is no separate list of free slots: whether an object is active decides
 * it, so switching a food on or off elsewhere would also change who owns its slot. Foods are added
 * if they run out, while the number of puffs is fixed after Init.
 */
#include "game/puzzle/puzzle_food_pool.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "state/cooking/food.h"
#include "state/puzzle/puzzle_gimmick_base.h"

namespace game {
namespace {

// More than a full board: taken foods keep their objects until they have flown away.
constexpr size_t kFoods = 64;
constexpr size_t kPuffs = 45;

// New pieces start in rows above the board.
Vec2 FirstPlace(size_t slot) {
  // Eight in a row, 70 apart: slot 10 is the third of the second row and starts at (-140, 660).
  constexpr size_t kAcross = 8;
  constexpr float kStep = 70;
  return {-280 + kStep * static_cast<float>(slot % kAcross),
          590 + kStep * static_cast<float>(slot / kAcross)};
}

}  // namespace

COMPONENT(PuzzleFoodPool)

void PuzzleFoodPool::Init(const std::vector<wire::Id<wire::Vege>>& foods) {
  for (const wire::Id<wire::Vege> food : foods) {
    pictures_.push_back(TheAssetBundles().GetAssetBundle(state::FoodPictures::GetAtlasAssetName(food),
                                                         ArtKinds::AssetType::FoodIcon));
  }
  while (foods_.size() < kFoods) {
    foods_.emplace_back(InstantiateAs<PuzzleFood>(state::FoodPictures::GetLayoutName(), Foods_.get()));
    foods_.back()->object().SetActive(false);
  }
  while (puffs_.size() < kPuffs) {
    puffs_.emplace_back(Instantiate("puzzle/VanishEffect", Effects_.get()));
    puffs_.back()->SetActive(false);
  }
}

size_t PuzzleFoodPool::CreateObject(wire::Id<wire::Vege> puzzle_food_id) {
  size_t slot = 0;
  while (slot < foods_.size() && foods_[slot]->object().IsActiveItself()) ++slot;
  if (slot == foods_.size())
    foods_.emplace_back(InstantiateAs<PuzzleFood>(state::FoodPictures::GetLayoutName(), Foods_.get()));
  foods_[slot]->Init(puzzle_food_id, FirstPlace(slot));
  return slot;
}

void PuzzleFoodPool::RemoveObject(size_t slot) {
  Object& food = At(slot).object();
  // Marks go before the object is free, or the next piece in this slot would show them.
  for (state::PuzzleGimmickBase* gimmick : food.GetAllBelow<state::PuzzleGimmickBase>())
    gimmick->object().Destroy();
  food.SetActive(false);
}

void PuzzleFoodPool::AddFoodVanish(Vec2 place) {
  for (const auto& puff : puffs_) {
    if (puff->IsActiveItself()) continue;
    puff->SetPosition(place);
    return puff->SetActive(true);
  }
}

}  // namespace game
