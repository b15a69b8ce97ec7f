/*
 * Turns the touches of each frame into a chain on the board. Step first moves the finger it
 * follows, then releases the chain if that finger is gone, and only then looks for a new one. The
 * partner's skill is asked before a chain begins or ends and can take over the touch.
 */
#include "game/puzzle/puzzle_finger.h"

#include <cmath>

#include "engine/draw/camera.h"
#include "engine/ui/touches.h"
#include "game/puzzle/puzzle_board.h"
#include "game/puzzle/puzzle_food_pool.h"
#include "game/puzzle/puzzle_skill_base.h"
#include "state/puzzle/puzzle_chain.h"

namespace game {

using TouchPhase = engine::Touch::Phase;

void PuzzleFinger::Step(PuzzleBoard& board) {
  const auto place_of = [view = Camera::ViewOf(board.object()), middle = board.object().WorldPosition().xy()](
                            const engine::Touch& touch) { return view.ToWorld(touch.position) - middle; };
  if (finger_) {
    const engine::Touch* followed = TheInput().Find(*finger_);
    if (followed && followed->delta != Vec2{}) {
      // A fast finger skips whole foods between two frames, so follow its way in small steps.
      constexpr float kStep = 20;
      // A way of 50 is cut into 3 steps of about 17, so no step is longer than kStep.
      const Vec2 from = place_, way = place_of(*followed) - from;
      const float steps = std::ceil(way.Length() / kStep);
      for (float i = 1; i <= steps; ++i) {
        place_ = from + way * (i / steps);
        Drag(board, state::FindTouchedPiece(board.puzzle(), place_));
      }
    }
    // Checked after the move, so the last stretch before the finger lifts still counts.
    if (!followed || followed->phase == TouchPhase::Ended || followed->phase == TouchPhase::Cancelled)
      finger_ = std::nullopt;
  }
  // If the board ignores touches just now, Release does nothing and the chain stays. This line
  // then tries again in the next frame.
  if (!finger_ && board.puzzle().HasChain()) Release(board);
  for (const engine::Touch& touch : TheInput().touches()) {
    // Once a chain exists, the other touches of the frame are left alone.
    if (board.puzzle().HasChain()) return;
    if (touch.phase != TouchPhase::Began || Touches::AreaAt(touch.position)) continue;
    finger_ = touch.finger;
    place_ = place_of(touch);
    Touch(board, state::FindTouchedPiece(board.puzzle(), place_));
  }
}

void PuzzleFinger::Touch(PuzzleBoard& board, const state::Piece& food) {
  if (!food || !board.CanTouch() || board.Skill().RunSkill(SkillTiming::TouchStartCall, food)) return;
  if (board.AddToChain(food)) board.Foods().Of(*food).SetBigAnimation();
}

void PuzzleFinger::Drag(PuzzleBoard& board, const state::Piece& food) {
  if (!food || !board.CanTouch()) return;
  const state::Pieces& chain = board.puzzle().chain;
  // The finger may have come down beside the foods, so the chain can also begin with the first
  // food it reaches.
  if (chain.empty()) {
    Touch(board, food);
  } else if (chain.size() > 1 && food == chain[chain.size() - 2]) {
    // In a chain A, B, C, going back to B takes C off.
    board.ShortenChain();
  } else if (board.AddToChain(food)) {
    board.Foods().Of(*food).SetBigAnimation();
  }
}

void PuzzleFinger::Release(PuzzleBoard& board) {
  // A copy, because ending the chain may empty it. Step calls this only with a chain, so there is
  // a last piece.
  const state::Piece last = board.puzzle().chain.back();
  if (!board.CanTouch() || board.Skill().RunSkill(SkillTiming::TouchReleaseCall, last)) return;
  const bool is_on_it = (place_ - last->place).Length() < state::PuzzleRules::kReleaseDistance;
  board.EndChain({.is_on_last = is_on_it});
}

}  // namespace game
