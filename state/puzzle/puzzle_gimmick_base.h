#pragma once
// What makes trouble at a stage: fires, stones, a whirlwind.

#include "engine/object/component.h"
#include "state/puzzle/puzzle_piece.h"

namespace state {

// Why a gimmick has to end: a chain takes the piece that it marks; time is up, but its mark may still matter
// for the bonuses; or they are over, too.
enum class GimmickEnd { TakenByChain, TimeUp, GameOver };

// The board tells its gimmicks here what happens and asks what they make of it; each kind takes what concerns
// it, and this base does nothing. One may stand on the board, or mark a single piece. It keeps its own time,
// unless GimmickWait holds it. One whose object is gone counts as absent.
class PuzzleGimmickBase : public engine::Component {
 public:
  // The player may begin. Only those of the stage hear of it.
  virtual void GimmickStart() {}
  // True: it has let go of the piece that it marks.
  virtual bool GimmickStop(GimmickEnd why) { return false; }
  // The board is held, or goes on.
  virtual void GimmickWait(bool on) {}

  // --- a bomb went off: only those of the stage ---
  // Whether it was hit; then GetGimmickScore counts.
  virtual bool IsHitByBomb(const PuzzlePiece& bomb) { return false; }

  // --- the piece that it marks ---
  // A chain was let go: whether it reached this piece, which then joins it. Asked again for pieces that can
  // be taken in no other way.
  virtual bool IsReachedByChain() { return false; }
  // The piece leaves the board.
  virtual void PieceIsTaken(const Piece& food) {}
  // Foods that it brings beyond its own.
  virtual int GetGimmickPlus() const { return 0; }

  // Points for a hit, or for a chain through its piece.
  virtual int64_t GetGimmickScore() const { return 0; }
};

}  // namespace state
