#pragma once
// What the partner can do for the player in the puzzle.

#include <string>

#include "engine/object/component.h"
#include "game/names.h"
#include "state/puzzle/puzzle_piece.h"

namespace game {

// The moments of a game at which a skill may act.
enum class SkillTiming { First = 1, TouchStartCall = 4, TouchReleaseCall = 5, Passive = 6 };

// The board asks and tells the partner's skill here; each kind takes what concerns it. It stands on the
// object of the game's controller, which makes it when the game is set up. This base does nothing: used, it
// ends at once.
class PuzzleSkillBase : public Component {
 public:
  // Offers a moment: the skill was used and its cut-in is over (First); its gauge has just become full
  // (Passive); a finger comes to a piece, or leaves the last one of its chain. True: the skill does what is
  // to be done, and the board nothing. After First it calls PuzzleBoard::SkillEndCallback once it is
  // done.
  virtual bool RunSkill(SkillTiming timing, const state::Piece& touched = nullptr) { return false; }
  // It acts by itself when its gauge is full, and the player can't use it.
  virtual bool IsPassiveSkill() const { return false; }
  // It is at work: the board stays dark.
  virtual bool IsSkillRunning() const { return false; }
  // Fingers reach the board.
  virtual bool MayTouch() const { return true; }

  // Main foods fill its gauge now; otherwise they count for the fever.
  virtual bool FillsGauge() const { return true; }
  // Which kind of food falls where chance has chosen this one; PuzzlePiece::kind.
  virtual int KindToDrop(int chosen) const { return chosen; }

  // The board is held, or goes on: so does its time.
  virtual void Wait(bool on) {}
  // The game is over: what still runs has its end now, before the bonuses.
  virtual void EndNow() {}

  // What is heard with its cut-in, a cue of the puzzle's sheet; and the bundle that is seen behind the foods
  // as long as it works. Empty for none.
  virtual std::string CutInSound() const { return {}; }
  virtual std::string BackEffect() const { return {}; }
};

}  // namespace game
