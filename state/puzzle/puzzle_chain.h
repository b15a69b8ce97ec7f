#pragma once
// The rules for linking pieces: what a finger can link and still reach, and the longest possible chain.

#include <memory>
#include <vector>

#include "state/puzzle/puzzle.h"

namespace state {

// Whether two pieces are neighbours: their centres are at most this share of the sum of their sizes apart.
bool AreNeighbours(const PuzzlePiece& one, const PuzzlePiece& other,
                   float distance = PuzzleRules::kNeighbourDistance);

// Whether `other` can be linked to `last` in the current chain. If both are the same piece: whether it can
// begin a chain. After a bomb, pass Kinds::DontCount.
enum class Kinds { Count, DontCount };
bool CanConnect(const Puzzle& puzzle, const PuzzlePiece& last, const PuzzlePiece& other,
                Kinds kinds = Kinds::Count);

// Whether a finger on the piece adds it to the chain, or begins one with it.
bool CanJoinChain(const Puzzle& puzzle, const Piece& food);

// The piece that a finger at this position means, or null: the one under it or, if there is none or it
// doesn't fit the chain, a near one that does.
Piece FindTouchedPiece(const Puzzle& puzzle, engine::Vec2 place);

// The chain, last piece first, then all pieces that it can still reach, nearer ones first. After a bomb these
// are only its neighbours. Overwrites `found`; reuse it for the next frame.
void GetReachablePieces(const Puzzle& puzzle, Pieces& found);

// The longest chain on the board, or the first of equal ones; none if it has fewer than three pieces. More
// than twelve connected pieces are returned as a whole.
Pieces GetLongestChain(const Puzzle& puzzle);

// Neighbouring pieces as a tree.
struct PieceTree {
  Piece food;
  PieceTree* parent = nullptr;
  std::vector<std::unique_ptr<PieceTree>> child;
};
// Moves the neighbours of the tree's piece from `rest` to its children, then does the same for each child.
void GrowTree(PieceTree& tree, Pieces& rest);

}  // namespace state
