/*
 * Answers which pieces can follow each other, from a single link up to the longest chain on the
 * board. CanConnect checks the rules and AreNeighbours the distance; the searches combine both.
 * GetLongestChain splits the board into heaps of connected pieces and searches each for its
 * longest path, with a heap's pieces as bits of a 64-bit set.
 */
#include "state/puzzle/puzzle_chain.h"

#include <algorithm>
#include <bit>
#include <cstdint>
#include <utility>

namespace state {

using namespace PuzzleRules;

namespace {

// A set of pieces of a heap, one bit for each.
using Set = uint64_t;

constexpr Set Only(size_t i) {
  return Set{1} << i;
}

template <typename Call>
void ForEach(Set set, Call call) {
  // Clears the lowest bit each time, so pieces come in ascending order; the choice among equal
  // paths depends on this.
  for (; set; set &= set - 1) call(static_cast<size_t>(std::countr_zero(set)));
}

bool LeadsTo(const Puzzle& puzzle, const PuzzlePiece& from, const PuzzlePiece& to) {
  return AreNeighbours(from, to) && CanConnect(puzzle, from, to);
}

// Finds the longest path through a heap, from neighbour to neighbour; the first of equal ones. Trying all
// paths can take a tenth of a second, so it remembers the length for each piece and rest of the heap.
class LongestWay {
 public:
  // `next`: the pieces that each piece of the heap leads to.
  explicit LongestWay(const std::vector<Set>& next) : next_(next), length_(next.size() << next.size()) {}

  // Rebuilds the path by taking, at each step, the piece with the longest way onward. After the
  // first step the lengths needed are already remembered.
  std::vector<size_t> Find() {
    std::vector<size_t> way;
    // All bits below the size: for 3 pieces 8 - 1 = 7.
    Set rest = Only(next_.size()) - 1;
    for (Set choice = rest; choice; choice = next_[way.back()] & rest) {
      size_t first = 0;
      int longest = 0;
      ForEach(choice, [&](size_t piece) {
        const int length = From(piece, rest & ~Only(piece));
        if (length > longest) longest = length, first = piece;
      });
      way.push_back(first);
      rest &= ~Only(first);
    }
    return way;
  }

 private:
  // The length of the longest path from this piece through the rest of the heap.
  int From(size_t piece, Set rest) {
    // One row per rest, one column per piece: with 3 pieces, rest 5 and piece 1 are at 5 * 3 + 1 =
    // 16. The table more than doubles with each further piece, hence the limit on the heap. It
    // never grows, so the reference survives the recursion.
    uint8_t& length = length_[rest * next_.size() + piece];
    if (length > 0) return length;
    int more = 0;
    ForEach(next_[piece] & rest, [&](size_t next) { more = std::max(more, From(next, rest & ~Only(next))); });
    return length = static_cast<uint8_t>(1 + more);
  }

  const std::vector<Set>& next_;
  std::vector<uint8_t> length_;  // by rest and piece; 0: not known yet
};

// The longest chain through a heap; a heap that is too large to search is returned as a whole.
Pieces WayThrough(const Puzzle& puzzle, const Pieces& heap) {
  // The result is then no real path, only an upper bound for its length.
  if (heap.size() > kLargestHeapToSearch) return heap;
  std::vector<Set> next(heap.size());
  for (size_t from = 0; from < heap.size(); ++from) {
    for (size_t to = 0; to < heap.size(); ++to) {
      // Links have a direction: with no chain drawn, a food can lead to a bomb, but the bomb's id
      // doesn't match the food's on the way back.
      if (from != to && LeadsTo(puzzle, *heap[from], *heap[to])) next[from] |= Only(to);
    }
  }
  Pieces way;
  for (const size_t piece : LongestWay(next).Find()) way.push_back(heap[piece]);
  return way;
}

}  // namespace

bool AreNeighbours(const PuzzlePiece& one, const PuzzlePiece& other, float distance) {
  // The distance is a factor: for sizes 1 and 2, a factor of 0.5 allows centres up to 1.5 apart.
  return (one.place - other.place).Length() <= distance * (one.Size() + other.Size());
}

// Only the conditions of `other` are read, and one refusal is enough. FirstOk refuses nothing; it
// permits passing the same piece twice, which is how CanJoinChain asks whether a piece may begin a
// chain.
bool CanConnect(const Puzzle& puzzle, const PuzzlePiece& last, const PuzzlePiece& other, Kinds kinds) {
  bool may_begin = false;
  for (const ConnectionConditions condition : other.rules.connection_conditions) {
    switch (condition) {
      case ConnectionConditions::Null:
        break;
      case ConnectionConditions::Ng:
        return false;
      case ConnectionConditions::IdOk:
        if (kinds == Kinds::Count && last.rules.drop_id != other.rules.drop_id) return false;
        break;
      case ConnectionConditions::FirstOk:
        may_begin = true;
        break;
      case ConnectionConditions::FirstOnly:
        if (puzzle.HasChain()) return false;
        break;
      case ConnectionConditions::Connection7Type:
        if (puzzle.chain.size() < 6) return false;
        break;
    }
  }
  return may_begin || &last != &other;
}

bool CanJoinChain(const Puzzle& puzzle, const Piece& food) {
  if (!puzzle.IsRunning() || (puzzle.CountsChains() && puzzle.chains_left == 0)) return false;
  if (!puzzle.HasChain()) return CanConnect(puzzle, *food, *food);
  const PuzzlePiece& last = *puzzle.chain.back();
  return !puzzle.IsInChain(food) && CanConnect(puzzle, last, *food) && AreNeighbours(last, *food);
}

Piece FindTouchedPiece(const Puzzle& puzzle, engine::Vec2 place) {
  const auto fits = [kind = puzzle.ChainKind()](const PuzzlePiece& food) {
    return kind == -1 || food.kind == kind;
  };
  const auto touched = std::ranges::find_if(
      puzzle.pieces, [&](const Piece& food) { return (food->place - place).Length() <= food->Size() / 2; });
  const Piece under = touched == puzzle.pieces.end() ? nullptr : *touched;
  if (under && fits(*under)) return under;
  // The help reaches a different distance depending on whether the finger is on a piece of the
  // wrong kind or in a gap. If nothing fits within it, the piece under the finger is returned, or
  // null.
  float nearest = under ? kHelpFromPiece : kHelpFromGap;
  Piece meant = under;
  for (const Piece& food : puzzle.pieces) {
    const float distance = (food->place - place).Length();
    if (distance >= nearest || !fits(*food) || puzzle.IsInChain(food)) continue;
    nearest = distance;
    meant = food;
  }
  return meant;
}

void GetReachablePieces(const Puzzle& puzzle, Pieces& found) {
  // Newest first, so front() is the end of the chain and back() its beginning.
  found.assign(puzzle.chain.rbegin(), puzzle.chain.rend());
  if (found.empty()) return;
  const PuzzlePiece& first = *found.back();
  const bool is_bomb = found.front()->IsBomb();
  const auto reach = [&](const PuzzlePiece& from) {
    for (const Piece& food : puzzle.pieces) {
      if (!is_bomb && !first.rules.CanLinkTo(food->rules)) continue;
      if (AreNeighbours(from, *food) &&
          CanConnect(puzzle, from, *food, is_bomb ? Kinds::DontCount : Kinds::Count) &&
          std::ranges::find(found, food) == found.end())
        found.push_back(food);
    }
  };
  const size_t chain = found.size();
  reach(*found.front());
  if (is_bomb) return;
  // Searches onward from the new pieces only, while the list grows. The older pieces of the chain
  // are left out, because a chain continues only from its end.
  for (size_t i = chain; i < found.size(); ++i) reach(*found[i]);
}

Pieces GetLongestChain(const Puzzle& puzzle) {
  Pieces best;
  Pieces pool = puzzle.pieces;
  while (!pool.empty()) {
    // Connected pieces. A bomb belongs to the heap, but leads no further.
    Pieces heap{pool.front()};
    pool.erase(pool.begin());
    for (size_t i = 0; i < heap.size(); ++i) {
      // A copy, because push_back below may move the elements of the heap.
      const Piece from = heap[i];
      if (!from->IsFood()) continue;
      std::erase_if(pool, [&](const Piece& food) {
        const bool joins = LeadsTo(puzzle, *from, *food);
        if (joins) heap.push_back(food);
        return joins;
      });
    }
    // A heap can't give a chain longer than itself, so this saves the costly search.
    if (heap.size() < kShortestChain || heap.size() <= best.size()) continue;
    Pieces way = WayThrough(puzzle, heap);
    if (way.size() >= kShortestChain && way.size() > best.size()) best = std::move(way);
  }
  return best;
}

// Takes all direct neighbours out of `rest` before going deeper, so each piece gets into the tree
// once and the recursion ends. What no piece reaches stays in `rest`. The children are given the
// address of their parent, so the tree mustn't be moved afterwards.
void GrowTree(PieceTree& tree, Pieces& rest) {
  std::erase_if(rest, [&](const Piece& near) {
    if (!AreNeighbours(*tree.food, *near)) return false;
    tree.child.push_back(std::make_unique<PieceTree>(near, &tree));
    return true;
  });
  for (const auto& child : tree.child) GrowTree(*child, rest);
}

}  // namespace state
