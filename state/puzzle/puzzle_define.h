#pragma once
// The numbers of the puzzle. Places and lengths are units of the board, whose middle is (0, 0); times are
// seconds.

#include "engine/object/matrix.h"

namespace state::PuzzleDefine {

// --- the board ---
constexpr int kPiecesOnBoard = 45;    // that fill it; a large one takes the room of two
constexpr float kPieceSize = 84;      // of a piece's picture
constexpr float kLargeByMore = 0.6f;  // the share by which a large one is larger
constexpr int kLargest = 1;           // of PuzzlePiece::plus

// --- chains ---
constexpr float kNeighbourDistance = 0.75f;  // up to this share of both sizes added up
constexpr int kShortestChain = 3;            // that is taken
constexpr float kHelpFromPiece = 100;        // how far from a wrong piece a finger finds a right one,
constexpr float kHelpFromGap = 110;          // and how far from a gap
constexpr float kReleaseDistance = 60;       // a finger that leaves within it is still on its piece
constexpr float kSecondsToHint = 3;          // until the game shows a chain
constexpr int kLargestHeapToSearch = 12;     // larger ones are shown whole

// --- what was chained goes piece by piece ---
constexpr float kSecondsPerPiece = 0.1f;
constexpr float kSecondsPerPieceInFever = 0.05f;

// --- fever ---
constexpr int kFeverPerPiece = 10;           // points of the gauge that a piece brings
constexpr float kSecondsToLoseFever = 0.2f;  // until one of them is lost again

// --- the end ---
constexpr float kSecondsToTick = 3;  // one tick at 3, 2 and 1 seconds left
constexpr float kSecondsBeforeBonuses = 1.5f;
constexpr int kMoreTime = 10, kMoreTimeGems = 10;  // a continue: seconds, and what they cost

// --- what the screen has room for ---
constexpr int kMostCombosShown = 999;

// How long after a chain the next one still counts for the combo.
float ComboTime(int combo);
// Bombs fall at certain combos. The one after `combo`, which must be such a one, or 0 for the first.
int NextComboBomb(int combo);

// How a taken chain leaves the board: piece by piece, not before PuzzleModel::SetPaceOfStopped, or all at
// once.
enum class Pace { Normal, Stop, HurryUp };

}  // namespace state::PuzzleDefine
