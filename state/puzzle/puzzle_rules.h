#pragma once
// The constants of the puzzle. Positions and lengths are in units of the board, whose centre is (0, 0); times
// are in seconds.

#include "engine/object/geometry.h"

namespace state::PuzzleRules {

// --- the board ---
constexpr int kPiecesOnBoard = 45;    // when it is full; a large one counts as two
constexpr float kPieceSize = 84;      // width of a piece's picture
constexpr float kLargeByMore = 0.6f;  // a large piece is 60 % larger
constexpr int kLargest = 1;           // highest PuzzlePiece::plus

// --- chains ---
constexpr float kNeighbourDistance = 0.75f;  // at most this share of both sizes added up
constexpr int kShortestChain = 3;            // shorter chains aren't taken
constexpr float kHelpFromPiece = 100;        // at most, from a finger on a wrong piece to a right one
constexpr float kHelpFromGap = 110;          // at most, from a finger in a gap to a right one
constexpr float kReleaseDistance = 60;       // a finger released within it still touches its piece
constexpr float kSecondsToHint = 3;          // until the game shows a possible chain
constexpr int kLargestHeapToSearch = 12;     // larger heaps are shown as a whole

// --- taken chains leave the board piece by piece ---
constexpr float kSecondsPerPiece = 0.1f;
constexpr float kSecondsPerPieceInFever = 0.05f;

// --- fever ---
constexpr int kFeverPerPiece = 10;           // points that a piece adds to the gauge
constexpr float kSecondsToLoseFever = 0.2f;  // until one point is lost again

// --- the end ---
constexpr float kSecondsToTick = 3;  // one tick at 3, 2 and 1 seconds left
constexpr float kSecondsBeforeBonuses = 1.5f;
constexpr int kMoreTime = 10;  // the seconds of a continue

// --- what the screen has room for ---
constexpr int kMostCombosShown = 999;

// The time after a chain in which the next one continues the combo.
float ComboTime(int combo);
// The next combo after `combo` that earns a bomb. `combo` must be one that does, or 0.
int NextComboBomb(int combo);

// How a taken chain leaves the board: piece by piece, only after Puzzle::SetPaceOfStopped, or at once.
enum class Pace { Normal, Stop, HurryUp };

}  // namespace state::PuzzleRules
