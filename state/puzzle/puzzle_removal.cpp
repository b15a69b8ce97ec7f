/*
 * Ends a drawn chain and settles what it takes off the board. EndChain is the entry: a chain that
 * is long enough is taken, a shorter one that begins with a bomb explodes if the finger is on its
 * last piece, and others are just dropped. Both ways rewrite puzzle.chain as they go: they add
 * what gimmicks or the blast reach, drop what survives its hit, then score the rest and send it
 * off as a batch. Marked pieces of a taken chain explode afterwards, each as a chain of its own.
 */
#include "state/puzzle/puzzle_removal.h"

#include <algorithm>
#include <cstdint>
#include <iterator>
#include <utility>

#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_score.h"

namespace state {

using namespace PuzzleRules;

namespace {

// Hits each piece of the chain once. Those that aren't removed leave the chain.
void Hit(Puzzle& puzzle, bool is_by_bomb) {
  for (const Piece& food : puzzle.chain) --food->rules.food_hp;
  // Gimmicks may look at the whole chain to decide, so change it only after all pieces are checked.
  Pieces taken;
  // The hit is subtracted already, hence 0 more. A piece that had food_hp 2 is now at 1: it leaves
  // the chain but stays on the board, weakened.
  std::ranges::copy_if(puzzle.chain, std::back_inserter(taken),
                       [is_by_bomb](const Piece& food) { return CanRemove(*food, is_by_bomb, 0); });
  puzzle.chain = std::move(taken);
}

Pieces Marked(const Pieces& foods) {
  Pieces marked;
  for (const Piece& food : foods) {
    if (food->rules.object_type_detail == ObjectTypeDetail::GimmickBomb) marked.push_back(food);
  }
  return marked;
}

// Explodes the first piece of the chain. If a gimmick has marked it, it is leaving the board already.
void Explode(Puzzle& puzzle) {
  Pieces& chain = puzzle.chain;
  // A copy of the pointer, since Hit replaces the chain's contents below.
  const Piece bomb = chain.front();
  // The blast is centred on the last piece but reaches as far as the first one says. If the chain
  // went on from the bomb to a neighbour, it goes off there.
  for (const Piece& food : GetBlastTargets(puzzle, *chain.back(), bomb->bomb_distance)) {
    if (!food->IsBomb()) chain.push_back(food);
  }
  Hit(puzzle, true);
  int64_t score = 0;
  puzzle.ForEachGimmick([&](PuzzleGimmickBase& gimmick) {
    if (gimmick.IsHitByBomb(*bomb)) score += gimmick.GetGimmickScore();
  });
  puzzle.AddComboCounter();
  puzzle.score += GetScore(puzzle, chain, score);
  // Marked pieces that a blast has caught don't explode themselves.
  for (const Piece& food : Marked(chain)) {
    if (food != bomb) food->rules.object_type_detail = ObjectTypeDetail::None;
  }
  // TakeChain has sent this piece off already, so it must not be in a second batch.
  if (bomb->rules.object_type_detail == ObjectTypeDetail::GimmickBomb) std::erase(chain, bomb);
  if (!chain.empty()) puzzle.SendChainOff(Pace::HurryUp);
}

// Lets a marked food act as a bomb for one blast among its neighbours, then turns it back into
// food, so that it counts as such when it leaves. The added food_hp makes up for Explode hitting
// it a second time: 0, 1, 0.
void ExplodeMarked(Puzzle& puzzle, const Piece& food) {
  food->rules.object_type = ObjectType::Bomb;
  food->bomb_distance = kNeighbourDistance;
  ++food->rules.food_hp;
  puzzle.chain = {food};
  Explode(puzzle);
  food->rules.object_type = ObjectType::Food;
  food->bomb_distance = 0;
}

// Adds the pieces that the chain has reached according to their gimmicks. The last piece stays the last.
void JoinByGimmick(Puzzle& puzzle) {
  for (const Piece& food : puzzle.pieces) {
    if (food->gimmick && food->gimmick->IsReachedByChain() && !puzzle.IsInChain(food))
      puzzle.chain.insert(puzzle.chain.end() - 1, food);
  }
}

int64_t GetGimmickScore(const Pieces& chain) {
  int64_t score = 0;
  for (const Piece& food : chain) {
    if (food->gimmick) score += food->gimmick->GetGimmickScore();
  }
  return score;
}

Taken TakeChain(Puzzle& puzzle, const LetGo& how) {
  Pieces& chain = puzzle.chain;
  JoinByGimmick(puzzle);
  Hit(puzzle, false);
  if (static_cast<int>(chain.size()) < how.shortest) {
    // Too few are left after the hits, so these get theirs back; those that dropped out keep the
    // damage. Of three pieces with food_hp 1, 1 and 2 none is taken if three are needed, but all
    // end at 1, and the same chain succeeds next time.
    for (const Piece& food : chain) ++food->rules.food_hp;
    return {};
  }
  puzzle.AddComboCounter();
  // The gimmicks are asked for their points before SendChainOff, which may detach them from the
  // pieces.
  puzzle.score += GetScore(puzzle, chain, GetGimmickScore(chain));
  puzzle.SendChainOff(how.pace);
  if (puzzle.CountsChains()) --puzzle.chains_left;

  // Noted before the marked pieces explode, as each blast replaces the chain. What the blasts
  // catch isn't part of these numbers.
  const Piece last = chain.back();
  Taken taken{.pieces = static_cast<int>(chain.size()), .count = CountItems(puzzle.chain), .last = last};
  for (const Piece& food : Marked(chain)) {
    ExplodeMarked(puzzle, food);
    taken.has_blast = true;
  }
  chain.clear();
  if (taken.count < puzzle.food_big_chain_count || !puzzle.IsRunning()) return taken;
  // Pieces that one more hit wouldn't remove are no targets, so they don't grow either.
  for (const Piece& food : GetBlastTargets(puzzle, *last, kNeighbourDistance)) {
    if (MakeLarge(*food)) taken.grown.push_back(food);
  }
  return taken;
}

}  // namespace

// `hits` are hits still to come: food_hp 1 with 1 hit gives 0 and passes, food_hp 2 doesn't. A
// piece without conditions can be removed.
bool CanRemove(const PuzzlePiece& food, bool is_by_bomb, int hits) {
  return std::ranges::all_of(food.rules.remove_conditions, [&](RemoveConditions condition) {
    switch (condition) {
      case RemoveConditions::None:
        return false;
      case RemoveConditions::HpZero:
        return food.rules.food_hp - hits < 1;
      case RemoveConditions::BombOnly:
        return is_by_bomb;
      case RemoveConditions::BombOrNearChain:
        return is_by_bomb || (food.gimmick && food.gimmick->IsReachedByChain());
      default:
        return true;
    }
  });
}

Pieces GetBlastTargets(const Puzzle& puzzle, const PuzzlePiece& around, float distance) {
  Pieces targets;
  for (const Piece& food : puzzle.pieces) {
    // Whether this counts as a bomb's hit depends on the piece in the middle, not on the caller.
    if (!puzzle.IsInChain(food) && CanRemove(*food, around.IsBomb(), 1) &&
        AreNeighbours(around, *food, distance))
      targets.push_back(food);
  }
  return targets;
}

// Measures to the nearest point of the piece's square, so a place inside it is at distance 0. For
// a small piece at (0, 0), half is 42, and (50, 0) is 8 away. Bombs are left out.
Pieces GetPiecesNear(const Puzzle& puzzle, engine::Vec2 place, float distance) {
  Pieces near;
  for (const Piece& food : puzzle.pieces) {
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

Taken EndChain(Puzzle& puzzle, const LetGo& how) {
  Pieces& chain = puzzle.chain;
  Taken taken;
  if (static_cast<int>(chain.size()) >= how.shortest) {
    taken = TakeChain(puzzle, how);
  } else if (!chain.empty() && chain.front()->IsBomb() && how.is_on_last) {
    const Piece bomb = chain.front();
    Explode(puzzle);
    // The chain now holds what the blast removed, including the bomb if it was removed itself, so
    // it is counted before it is cleared.
    taken = {.pieces = static_cast<int>(chain.size()),
             .count = CountItems(puzzle.chain),
             .last = bomb,
             .has_blast = true};
  }
  chain.clear();
  return taken;
}

}  // namespace state
