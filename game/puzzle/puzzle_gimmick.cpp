/*
 * Gives gimmicks access to their board, random times within a range, and one switch that pauses
 * them together with the effects below them.
 */
#include "game/puzzle/puzzle_gimmick.h"

#include "engine/draw/particles.h"
#include "engine/ui/tween.h"
#include "game/puzzle/puzzle_board.h"
#include "game/uikit/animation_controller.h"
#include "state/common/random.h"

namespace game {

PuzzleBoard& PuzzleGimmick::board() const {
  return PuzzleBoard::Of(*this);
}

float PuzzleGimmick::AnyTime(float least, float most) {
  // With 2 and 6 as limits, a fraction of 0.25 gives 3.
  return least + (most - least) * static_cast<float>(state::TheRandom().Fraction());
}

void PuzzleGimmick::SetPaused(bool on) {
  // Each kind of motion has its own switch, so a kind not listed here would run on during a pause.
  SetEnabled(!on);
  for (Tween* tween : object().GetAllBelow<Tween>()) tween->SetEnabled(!on);
  for (Animator* animator : object().GetAllBelow<Animator>()) animator->SetEnabled(!on);
  for (AnimationController* effect : object().GetAllBelow<AnimationController>()) effect->SetPaused(on);
  for (engine::Particles* particles : object().GetAllBelow<engine::Particles>()) particles->SetPaused(on);
}

}  // namespace game
