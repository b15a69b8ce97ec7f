#pragma once
// The partner's skill, as the board sees it.

#include <string>

#include "engine/object/component.h"
#include "game/names.h"
#include "state/puzzle/puzzle_piece.h"

namespace game {

// The moments of a game at which a skill may act.
enum class SkillTiming { First = 1, TouchStartCall = 4, TouchReleaseCall = 5, Passive = 6 };

// The board calls these functions; each kind overrides what it needs. The skill is on the board's
// object, and is created when the game is set up. This base does nothing: its use ends at once.
class PuzzleSkillBase : public Component {
 public:
  // Called when the skill was used and its cut-in is over (First), when its gauge has become full (Passive),
  // when a finger reaches a piece, and when it leaves the last piece of its chain. True if the skill handles
  // this itself: the board then does nothing. After First, the skill calls PuzzleBoard::SkillEndCallback once
  // it is done.
  virtual bool RunSkill(SkillTiming timing, const state::Piece& touched = nullptr) { return false; }
  // Whether it acts by itself when its gauge is full. The player can't use it then.
  virtual bool IsPassiveSkill() const { return false; }
  // Whether it is running: the board stays dark.
  virtual bool IsSkillRunning() const { return false; }
  // Whether touches reach the board.
  virtual bool MayTouch() const { return true; }

  // Whether main foods fill its gauge now; otherwise they count for the fever.
  virtual bool FillsGauge() const { return true; }
  // The kind of food that falls instead of the randomly chosen one; a PuzzlePiece::kind.
  virtual int KindToDrop(int chosen) const { return chosen; }

  // The board is paused or continues, and with it the skill's time.
  virtual void SetPaused(bool on) {}
  // Time is up: ends a running skill, before the bonuses.
  virtual void EndNow() {}

  // The sound of its cut-in, a cue of the puzzle's sheet; and the bundle that is shown behind the foods while
  // it is running. Empty for none.
  virtual std::string CutInSound() const { return {}; }
  virtual std::string BackEffect() const { return {}; }
};

}  // namespace game
