#pragma once
// Gimmicks, the obstacles of a stage: fires, stones, whirlwinds.

#include <cstdint>

#include "engine/object/component.h"
#include "state/puzzle/puzzle_piece.h"

namespace state {

// Why a gimmick must end: a chain takes the piece that it marks; time is up, but marks still matter for the
// bonuses; or the bonuses are over, too.
enum class GimmickEnd { TakenByChain, TimeUp, GameOver };

// The board calls these functions to report events and to ask for the gimmick's effects. Each kind overrides
// what it needs; the defaults do nothing. A gimmick belongs to the stage or marks a single piece. It keeps
// its own time, except while it is paused. A gimmick whose object was destroyed counts as absent.
class PuzzleGimmickBase : public engine::Component {
 public:
  // The game begins. Called only for the stage's gimmicks.
  virtual void GimmickStart() {}
  // True if it has released the piece that it marks.
  virtual bool GimmickStop(GimmickEnd why) { return false; }
  // The board is paused or continues.
  virtual void SetPaused(bool on) {}

  // --- a bomb has exploded; called only for the stage's gimmicks ---
  // Whether it was hit; GetGimmickScore is then added to the score.
  virtual bool IsHitByBomb(const PuzzlePiece& bomb) { return false; }

  // --- the piece that it marks ---
  // A chain has ended: whether it reached this piece, which then joins the chain. Also asked for pieces that
  // can't be removed otherwise.
  virtual bool IsReachedByChain() { return false; }
  // The piece leaves the board.
  virtual void PieceIsTaken(const Piece& food) {}
  // Extra foods that its piece yields.
  virtual int GetGimmickPlus() const { return 0; }

  // Points for a hit, or for a chain through its piece.
  virtual int64_t GetGimmickScore() const { return 0; }
};

}  // namespace state
