#pragma once
// Which pieces belong together: what a finger may link, what it can still reach, and the longest chain there
// is.

#include "state/puzzle/puzzle_model.h"

namespace state {

// Whether two pieces are neighbours: their middles are no farther apart than this share of both their sizes.
bool AreNeighbours(const PuzzlePiece& one, const PuzzlePiece& other,
                   float distance = PuzzleDefine::kNeighbourDistance);

// Whether `other` lets itself be linked to `last`, as the chain stands now. Given the same piece twice,
// whether it may begin a chain. After a bomb the kinds don't count.
enum class Kinds { Count, DontCount };
bool CanConnect(const PuzzleModel& model, const PuzzlePiece& last, const PuzzlePiece& other,
                Kinds kinds = Kinds::Count);

// Whether a finger on the piece adds it to the chain, or begins one with it.
bool CanJoinChain(const PuzzleModel& model, const Piece& food);

// The piece that a finger at this place of the board means. While a chain is drawn, that is one of its kind
// which it lacks, also if the finger is a little beside it; the piece right under it otherwise. Null if it
// means none.
Piece GetTouchedPiece(const PuzzleModel& model, engine::Vec2 place);

// The chain, its last piece first, then all that it can still reach, nearer ones first. After a bomb only
// what touches it. `found` is filled anew; keep it for the next frame.
void GetReachablePieces(const PuzzleModel& model, Pieces& found);

// The longest chain on the board, of which the first counts; none if that has fewer than three pieces. A heap
// of more than twelve comes whole.
Pieces GetLongestChain(const PuzzleModel& model);

// Ways from one piece to the next, as a tree.
struct PieceTree {
  Piece food;
  PieceTree* parent = nullptr;
  std::vector<std::unique_ptr<PieceTree>> child;
};
// Moves the neighbours of the tree's piece out of `rest` and below it, then theirs below them.
void GrowTree(PieceTree& tree, Pieces& rest);

}  // namespace state
