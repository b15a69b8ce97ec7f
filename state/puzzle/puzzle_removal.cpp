#include "state/puzzle/puzzle_removal.h"

#include <algorithm>

#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_score.h"

namespace state {

using namespace PuzzleDefine;

namespace {

// Hits each piece of the chain once. Those that aren't removed leave the chain.
void Hit(PuzzleModel& model, bool is_by_bomb) {
  for (const Piece& food : model.chain) --food->data.food_hp;
  // Gimmicks may look at the whole chain to decide, so change it only after all pieces are checked.
  Pieces taken;
  std::ranges::copy_if(model.chain, std::back_inserter(taken),
                       [is_by_bomb](const Piece& food) { return CanRemove(*food, is_by_bomb, 0); });
  model.chain = std::move(taken);
}

Pieces Marked(const Pieces& foods) {
  Pieces marked;
  for (const Piece& food : foods) {
    if (food->data.object_type_detail == ObjectTypeDetail::GimmickBomb) marked.push_back(food);
  }
  return marked;
}

// Explodes the first piece of the chain. If a gimmick has marked it, it is leaving the board already.
void Explode(PuzzleModel& model) {
  Pieces& chain = model.chain;
  const Piece bomb = chain.front();
  for (const Piece& food : GetBlastTargets(model, *chain.back(), bomb->bomb_distance)) {
    if (!food->IsBomb()) chain.push_back(food);
  }
  Hit(model, true);
  int64_t score = 0;
  model.ForEachGimmick([&](PuzzleGimmickBase& gimmick) {
    if (gimmick.IsHitByBomb(*bomb)) score += gimmick.GetGimmickScore();
  });
  model.AddComboCounter();
  model.score += GetScore(model, chain, score);
  // Marked pieces that a blast has caught don't explode themselves.
  for (const Piece& food : Marked(chain)) {
    if (food != bomb) food->data.object_type_detail = ObjectTypeDetail::None;
  }
  if (bomb->data.object_type_detail == ObjectTypeDetail::GimmickBomb) std::erase(chain, bomb);
  if (!chain.empty()) model.SendChainOff(Pace::HurryUp);
}

void ExplodeMarked(PuzzleModel& model, const Piece& food) {
  food->data.object_type = ObjectType::Bomb;
  food->bomb_distance = kNeighbourDistance;
  ++food->data.food_hp;
  model.chain = {food};
  Explode(model);
  food->data.object_type = ObjectType::Food;
  food->bomb_distance = 0;
}

// Adds the pieces that the chain has reached according to their gimmicks. The last piece stays the last.
void JoinByGimmick(PuzzleModel& model) {
  for (const Piece& food : model.pieces) {
    if (food->gimmick && food->gimmick->IsReachedByChain() && !model.IsInChain(food))
      model.chain.insert(model.chain.end() - 1, food);
  }
}

int64_t GetGimmickScore(const Pieces& chain) {
  int64_t score = 0;
  for (const Piece& food : chain) {
    if (food->gimmick) score += food->gimmick->GetGimmickScore();
  }
  return score;
}

Taken TakeChain(PuzzleModel& model, const LetGo& how) {
  Pieces& chain = model.chain;
  JoinByGimmick(model);
  Hit(model, false);
  if (static_cast<int>(chain.size()) < how.shortest) {
    for (const Piece& food : chain) ++food->data.food_hp;
    return {};
  }
  model.AddComboCounter();
  model.score += GetScore(model, chain, GetGimmickScore(chain));
  model.SendChainOff(how.pace);
  if (model.CountsChains()) --model.chains_left;

  const Piece last = chain.back();
  Taken taken{.pieces = static_cast<int>(chain.size()), .count = CountItems(model.chain), .last = last};
  for (const Piece& food : Marked(chain)) {
    ExplodeMarked(model, food);
    taken.has_blast = true;
  }
  chain.clear();
  if (taken.count < model.food_big_chain_count || !model.IsRunning()) return taken;
  for (const Piece& food : GetBlastTargets(model, *last, kNeighbourDistance)) {
    if (MakeLarge(*food)) taken.grown.push_back(food);
  }
  return taken;
}

}  // namespace

bool CanRemove(const PuzzlePiece& food, bool is_by_bomb, int hits) {
  return std::ranges::all_of(food.data.remove_conditions, [&](RemoveConditions condition) {
    switch (condition) {
      case RemoveConditions::None:
        return false;
      case RemoveConditions::HpZero:
        return food.data.food_hp - hits < 1;
      case RemoveConditions::BombOnly:
        return is_by_bomb;
      case RemoveConditions::BombOrNearChain:
        return is_by_bomb || (food.gimmick && food.gimmick->IsReachedByChain());
      default:
        return true;
    }
  });
}

Pieces GetBlastTargets(const PuzzleModel& model, const PuzzlePiece& around, float distance) {
  Pieces targets;
  for (const Piece& food : model.pieces) {
    if (!model.IsInChain(food) && CanRemove(*food, around.IsBomb(), 1) &&
        AreNeighbours(around, *food, distance))
      targets.push_back(food);
  }
  return targets;
}

Pieces GetPiecesNear(const PuzzleModel& model, engine::Vec2 place, float distance) {
  Pieces near;
  for (const Piece& food : model.pieces) {
    const float half = food->Size() / 2;
    const engine::Vec2 edge{std::clamp(place.x, food->place.x - half, food->place.x + half),
                            std::clamp(place.y, food->place.y - half, food->place.y + half)};
    if ((edge - place).Length() < distance && !food->IsBomb()) near.push_back(food);
  }
  return near;
}

bool MakeLarge(PuzzlePiece& food) {
  if (!food.IsFood() || food.plus >= kLargest) return false;
  ++food.plus;
  return true;
}

Taken EndChain(PuzzleModel& model, const LetGo& how) {
  Pieces& chain = model.chain;
  Taken taken;
  if (static_cast<int>(chain.size()) >= how.shortest) {
    taken = TakeChain(model, how);
  } else if (!chain.empty() && chain.front()->IsBomb() && how.is_on_last) {
    const Piece bomb = chain.front();
    Explode(model);
    taken = {.pieces = static_cast<int>(chain.size()),
             .count = CountItems(model.chain),
             .last = bomb,
             .has_blast = true};
  }
  chain.clear();
  return taken;
}

}  // namespace state
