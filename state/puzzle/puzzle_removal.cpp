#include "state/puzzle/puzzle_removal.h"

#include <algorithm>

#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_score.h"

namespace game {

using namespace PuzzleDefine;

namespace {

// Hits each piece of the chain once. Those that stand it leave the chain.
void Hit(PuzzleModel& model, bool rootBom) {
  for (const Piece& food : model.SelectFoodData) --food->data.FoodHp;
  // A mark may look at the whole chain to tell whether its piece goes.
  Pieces taken;
  std::ranges::copy_if(model.SelectFoodData, std::back_inserter(taken),
                       [rootBom](const Piece& food) { return CheckRemoveConditions(*food, rootBom, 0); });
  model.SelectFoodData = std::move(taken);
}

Pieces Marked(const Pieces& foods) {
  Pieces marked;
  for (const Piece& food : foods) {
    if (food->data.ObjTypeDetail == EObjectTypeDetail::GimmickBom) marked.push_back(food);
  }
  return marked;
}

// Sets off the first piece of the chain. One that a gimmick has marked is on its way off the board already.
void Explode(PuzzleModel& model) {
  Pieces& chain = model.SelectFoodData;
  const Piece bom = chain.front();
  for (const Piece& food : GetBomTarget(model, *chain.back(), bom->bomDistance)) {
    if (!food->IsBom()) chain.push_back(food);
  }
  Hit(model, true);
  int64_t score = 0;
  model.ForEachGimmick([&](PuzzleGimmickBase& gimmick) {
    if (gimmick.SetBomAttack(*bom)) score += gimmick.GetGimmickScore();
  });
  model.AddComboCounter();
  model.Score += GetScore(model, score);
  // What a blast has caught doesn't explode by itself.
  for (const Piece& food : Marked(chain)) {
    if (food != bom) food->data.ObjTypeDetail = EObjectTypeDetail::None;
  }
  if (bom->data.ObjTypeDetail == EObjectTypeDetail::GimmickBom) std::erase(chain, bom);
  if (!chain.empty()) model.SetRemoveFood(EPuzzleRemoveFoodSpeed::HurryUp);
}

void ExplodeMarked(PuzzleModel& model, const Piece& food) {
  food->data.ObjType = EObjectType::Bom;
  food->bomDistance = DFoodDistance;
  ++food->data.FoodHp;
  model.SelectFoodData = {food};
  Explode(model);
  food->data.ObjType = EObjectType::Food;
  food->bomDistance = 0;
}

// Pieces that the chain reached by what marks them join it. Its last piece stays the last.
void JoinByGimmick(PuzzleModel& model) {
  for (const Piece& food : model.FoodsData) {
    if (food->gimmick && food->gimmick->CheckGimmickSelect() && !model.IsSelected(food))
      model.SelectFoodData.insert(model.SelectFoodData.end() - 1, food);
  }
}

int64_t GetGimmickScore(const Pieces& chain) {
  int64_t score = 0;
  for (const Piece& food : chain) {
    if (food->gimmick) score += food->gimmick->GetGimmickScore();
  }
  return score;
}

Taken TakeChain(PuzzleModel& model, int removeLowestCount, EPuzzleRemoveFoodSpeed speed) {
  Pieces& chain = model.SelectFoodData;
  JoinByGimmick(model);
  Hit(model, false);
  if (static_cast<int>(chain.size()) < removeLowestCount) {
    for (const Piece& food : chain) ++food->data.FoodHp;
    return {};
  }
  model.AddComboCounter();
  model.Score += GetScore(model, GetGimmickScore(chain));
  model.SetRemoveFood(speed);
  if (model.CountsChains()) --model.GameModeCount;

  const Piece last = chain.back();
  Taken taken{.pieces = static_cast<int>(chain.size()), .count = model.GetSelectPlusCount(), .last = last};
  for (const Piece& food : Marked(chain)) {
    ExplodeMarked(model, food);
    taken.hasBlast = true;
  }
  chain.clear();
  if (taken.count < model.FoodBigChainCount || !model.isGameStart) return taken;
  for (const Piece& food : GetBomTarget(model, *last, DFoodDistance)) {
    if (SetPlusFood(*food)) taken.grown.push_back(food);
  }
  return taken;
}

}  // namespace

bool CheckRemoveConditions(const kFood& food, bool rootBom, int damage) {
  return std::ranges::all_of(food.data.RemoveConditions, [&](ERemoveConditions condition) {
    switch (condition) {
      case ERemoveConditions::None:
        return false;
      case ERemoveConditions::HpZero:
        return food.data.FoodHp - damage < 1;
      case ERemoveConditions::BomOnly:
        return rootBom;
      case ERemoveConditions::BomOrNearChain:
        return rootBom || (food.gimmick && food.gimmick->CheckGimmickSelect());
      default:
        return true;
    }
  });
}

Pieces GetBomTarget(const PuzzleModel& model, const kFood& around, float distance) {
  Pieces targets;
  for (const Piece& food : model.FoodsData) {
    if (!model.IsSelected(food) && CheckRemoveConditions(*food, around.IsBom(), 1) &&
        CheckFoodRange(around, *food, distance))
      targets.push_back(food);
  }
  return targets;
}

Pieces GetBomTarget(const PuzzleModel& model, Vec2 place, float distance, bool isFoodOnly) {
  Pieces targets;
  for (const Piece& food : model.FoodsData) {
    const float half = food->Size() / 2;
    const Vec2 edge{std::clamp(place.x, food->place.x - half, food->place.x + half),
                    std::clamp(place.y, food->place.y - half, food->place.y + half)};
    if ((edge - place).Length() < distance && !(isFoodOnly && food->IsBom())) targets.push_back(food);
  }
  return targets;
}

bool SetPlusFood(kFood& food) {
  if (!food.IsFood() || food.plus >= DPuzzleControllerPlusMax) return false;
  ++food.plus;
  return true;
}

Taken RemoveSelectFood(PuzzleModel& model, bool lastTouchSameObject, int removeLowestCount,
                       EPuzzleRemoveFoodSpeed speed) {
  Pieces& chain = model.SelectFoodData;
  Taken taken;
  if (static_cast<int>(chain.size()) >= removeLowestCount) {
    taken = TakeChain(model, removeLowestCount, speed);
  } else if (!chain.empty() && chain.front()->IsBom() && lastTouchSameObject) {
    const Piece bom = chain.front();
    Explode(model);
    taken = {.pieces = static_cast<int>(chain.size()),
             .count = model.GetSelectPlusCount(),
             .last = bom,
             .hasBlast = true};
  }
  chain.clear();
  return taken;
}

}  // namespace game
