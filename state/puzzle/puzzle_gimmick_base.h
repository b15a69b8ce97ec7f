#pragma once
// What makes trouble at a stage: fires, stones, a whirlwind.

#include "engine/object/component.h"
#include "state/puzzle/puzzle_piece.h"

namespace state {

// The board tells its gimmicks here what happens and asks what they make of it; each kind takes what concerns
// it, and this base does nothing. One may stand on the board, or mark a single piece. It keeps its own time,
// unless GimmickWait holds it. One whose object is gone counts as absent.
class PuzzleGimmickBase : public engine::Component {
 public:
  // The play begins. Only for those of the stage.
  virtual void GimmickFirstStart() {}
  // It has to end. By force at the end of the game: first at time-up (`game_over`), when marks may still
  // matter for the bonuses, then for good. Otherwise because a chain took the piece that it marks. True: it
  // has let go of its piece.
  virtual bool GimmickStop(bool forcing_on, bool game_over) { return false; }
  // The board is held, or goes on.
  virtual void GimmickWait(bool on) {}

  // --- a bomb went off: only those of the stage ---
  // Whether it was hit; then its score counts.
  virtual bool SetBombAttack(const PuzzlePiece& bomb) { return false; }

  // --- the piece that it marks ---
  // A chain was let go: whether it reached this piece, which then joins it. Asked again for pieces that can
  // be taken in no other way.
  virtual bool IsReachedByChain() { return false; }
  // The piece is taken off the board, perhaps by a bomb.
  virtual void GimmickAttack(const Piece& food, bool root_bomb) {}
  // Foods that it brings beyond its own.
  virtual int GetGimmickPlus() const { return 0; }

  // Points for a hit, or for a chain through its piece.
  virtual int64_t GetGimmickScore() const { return 0; }
};

}  // namespace state
