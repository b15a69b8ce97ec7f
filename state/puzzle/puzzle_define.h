#pragma once
// The numbers of the puzzle. Places and lengths are units of the board, whose middle is (0, 0); times are
// seconds.

#include "engine/object/matrix.h"

namespace state::PuzzleDefine {

// --- the board ---
constexpr int kViewObjectCountMax = 45;  // pieces that fill it; a large one takes the room of two
constexpr float kPieceSize = 84;         // of a piece's picture
constexpr float kPlusAddScale = 0.6f;    // by which a large one is larger
constexpr int kPuzzleControllerPlusMax = 1;
// Its edges, for what crosses it.
constexpr engine::Vec3 kPuzzleViewMaxTransformUp{0, 280, 1};
constexpr engine::Vec3 kPuzzleViewMaxTransformLeft{-280, -10, 1};
constexpr engine::Vec3 kPuzzleViewMaxTransformRight{280, -10, 1};
constexpr engine::Vec3 kPuzzleViewMaxTransformDown{0, -300, 1};

// --- chains ---
constexpr float kFoodDistance = 0.75f;               // neighbours: up to this share of both sizes added up
constexpr int kFoodRemoveLowestCount = 3;            // the shortest chain that is taken
constexpr float kFoodHelpDistance = 100;             // how far from a wrong piece a finger finds a right one,
constexpr float kPuzzleViewFirstLineDistance = 110;  // and how far from a gap
constexpr float kReleaseDistance = 60;               // a finger that leaves within it is still on its piece
constexpr float kGuideViewTimer = 3;                 // until the game shows a chain
constexpr int kMaxGuideSearchCount = 12;             // larger heaps are shown whole

// --- what was chained goes piece by piece ---
constexpr float kFoodRemoveTimeNormalMode = 0.1f;
constexpr float kFoodRemoveTimeFeverMode = 0.05f;

// --- fever ---
constexpr int kGetFoodOneToCount = 10;    // points of the gauge that a piece brings
constexpr float kFeverRemoveTime = 0.2f;  // until one point is lost again

// --- the end ---
constexpr float kTimeUpCountSoundTime = 3;  // one tick at 3, 2 and 1 seconds left
constexpr float kLastBonusWaitTimer = 1.5f;
constexpr int kExtendTime = 10, kExtendGem = 10;  // a continue: seconds, and what they cost

// --- what the screen has room for ---
constexpr int kPuzzleViewMaxComboMax = 999;

// How long after a chain the next one still counts for the combo.
float ComboTime(int combo);
// Bombs fall at certain combos. The one after `combo`, which must be such a one, or 0 for the first.
int NextComboBomb(int combo);

// The pace at which a taken chain goes; one that stops waits until somebody gives it another.
enum class PuzzleRemoveFoodSpeed { Normal = 0, Stop = 1, HurryUp = 2 };

}  // namespace state::PuzzleDefine
