#include "game/puzzle/puzzle_finger.h"

#include <algorithm>

#include "engine/draw/camera.h"
#include "engine/ui/touches.h"
#include "game/puzzle/puzzle_controller.h"
#include "game/puzzle/puzzle_food_creator.h"
#include "game/puzzle/puzzle_skill_base.h"
#include "state/puzzle/puzzle_chain.h"

namespace game {

using Phase = engine::Touch::Phase;

void PuzzleFinger::Step(PuzzleController& game) {
  const auto place_of = [view = Camera::ViewOf(game.object()), board = game.object().WorldPosition().xy()](
                            const engine::Touch& touch) { return view.ToWorld(touch.position) - board; };
  if (finger_) {
    const engine::Touch* followed = TheInput().Find(*finger_);
    if (followed && followed->delta != Vec2{}) {
      // A quick finger leaps over whole foods between two frames: go its way in small steps.
      constexpr float kStep = 20;
      const Vec2 from = place_, way = place_of(*followed) - from;
      const float steps = std::ceil(way.Length() / kStep);
      for (float i = 1; i <= steps; ++i) {
        place_ = from + way * (i / steps);
        Drag(game, GetTouchedPiece(game.model(), place_));
      }
    }
    if (!followed || followed->phase == Phase::Ended || followed->phase == Phase::Cancelled)
      finger_ = std::nullopt;
  }
  if (!finger_ && game.model().HasSelection()) Release(game);
  for (const engine::Touch& touch : TheInput().touches()) {
    if (game.model().HasSelection()) return;
    if (touch.phase != Phase::Began || Touches::AreaAt(touch.position)) continue;
    finger_ = touch.finger;
    place_ = place_of(touch);
    Touch(game, GetTouchedPiece(game.model(), place_));
  }
}

void PuzzleFinger::Touch(PuzzleController& game, const Piece& food) {
  if (!food || !game.CanTouch() || game.Skill().RunSkill(SkillTiming::TouchStartCall, food)) return;
  if (game.AddSelectFood(food)) game.Foods().Of(*food).SetBigAnimation();
}

void PuzzleFinger::Drag(PuzzleController& game, const Piece& food) {
  if (!food || !game.CanTouch()) return;
  const Pieces& chain = game.model().select_food_data;
  if (chain.empty()) {
    Touch(game, food);
  } else if (chain.size() > 1 && food == chain[chain.size() - 2]) {
    game.CancelSelectFood();
  } else if (game.AddSelectFood(food)) {
    game.Foods().Of(*food).SetBigAnimation();
  }
}

void PuzzleFinger::Release(PuzzleController& game) {
  const Piece last = game.model().select_food_data.back();
  if (!game.CanTouch() || game.Skill().RunSkill(SkillTiming::TouchReleaseCall, last)) return;
  const bool is_on_it = (place_ - last->place).Length() < PuzzleDefine::kReleaseDistance;
  game.RemoveSelectFood(is_on_it, true);
}

}  // namespace game
