#pragma once
// Which pieces belong together: what a finger may link, what it can still reach, and the longest chain there
// is.

#include "state/puzzle/puzzle_model.h"

namespace state {

// Whether two pieces are neighbours: their middles are no farther apart than this share of both their sizes.
bool AreNeighbours(const PuzzlePiece& one, const PuzzlePiece& other,
                   float distance = PuzzleDefine::kFoodDistance);

// Whether `other` lets itself be linked to `same`, as the chain stands now. Given the same piece twice,
// whether it may begin a chain. Without `check_id_on` the kinds don't count.
bool CanConnect(const PuzzleModel& model, const PuzzlePiece& same, const PuzzlePiece& other,
                bool check_id_on = true);

// Whether a finger on the piece begins the chain with it, or adds it.
bool CanSelect(const PuzzleModel& model, const Piece& food);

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
// Hangs those neighbours below the piece that are still in `food`, then theirs below them; what hangs
// somewhere is no longer in `food`.
void GetLineConnectPath(PieceTree& base_food, Pieces& food);

}  // namespace state
