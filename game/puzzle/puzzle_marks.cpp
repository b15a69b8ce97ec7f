/*
 * Runs the marks that hang on single foods: each is a child of its food's widget and acts on the
 * food through the board. Timers are stepped in OnFrame, while chains and the end of the game
 * arrive through the other overrides. GimmickStop returns true when it has destroyed the mark and
 * false when the mark stays.
 */
#include "game/puzzle/puzzle_marks.h"

#include <algorithm>
#include <utility>

#include "engine/object/description.h"
#include "game/puzzle/puzzle_board.h"
#include "game/puzzle/puzzle_food_pool.h"
#include "game/puzzle/puzzle_hud.h"

namespace game {

using state::PuzzleRules::ObjectTypeDetail;

Object& PuzzleMark::WidgetOf(PuzzleBoard& board, const state::PuzzlePiece& food) {
  return board.Foods().Of(food).object();
}

void PuzzleMark::OnAfterFrame(float) {
  // Cancels the turn of the rolling parent and follows the food's size: twice the usual piece size
  // gives scale 2.
  const float scale = food_->Size() / state::PuzzleRules::kPieceSize;
  object().SetTurn(object().parent()->turn() * -1);
  object().SetScale({scale, scale, 1});
}

// --- fire ---

COMPONENT(PuzzleFireMark)

void PuzzleFireMark::OnFrame(float) {
  if (near_.Tick()) ObjectGimmickPrevious2_->SetActive(true);
  if (!burning_.Tick()) return;
  // The food is handed over while the flames play, and vanishes only in FireEndCallback.
  AnimationController_->SetParameter("ToFlameFairy2");
  board().GiveFoodToGimmick(food_);
}

void PuzzleFireMark::FireEndCallback() {
  board().LetGimmickFoodVanish(food_);
}

bool PuzzleFireMark::GimmickStop(state::GimmickEnd) {
  object().DestroyNow();
  return true;
}

// --- fuse ---

COMPONENT(PuzzleFoodBombMark)

void PuzzleFoodBombMark::Light(float seconds) {
  // This type is what PieceIsTaken looks for to decide whether there is a blast.
  food_->rules.object_type_detail = ObjectTypeDetail::GimmickBomb;
  fuse_.Set(seconds);
}

void PuzzleFoodBombMark::SetBombEffect(Object& bomb) {
  // The new picture takes the place of the old one, so the end of the fuse hides the right one.
  ObjectGimmickEffectBomb_->DestroyNow();
  ObjectGimmickEffectBomb_ = &bomb;
}

void PuzzleFoodBombMark::OnFrame(float) {
  if (!fuse_.Tick()) return;
  food_->rules.object_type_detail = ObjectTypeDetail::None;
  // Frees the food for another mark, while this one stays to play its end effect.
  food_->gimmick = nullptr;
  ObjectGimmickEffectBomb_->SetActive(false);
  ObjectGimmickEffectEnd_->SetActive(true);
}

// Stays after time-up, because it still matters for the bonuses.
bool PuzzleFoodBombMark::GimmickStop(state::GimmickEnd why) {
  using enum state::GimmickEnd;
  if (why == TimeUp) return false;
  // Stopped before the chain gets here; a fuse running out meanwhile would turn the food back into
  // a plain one.
  fuse_.Reset();
  if (why == TakenByChain) return false;  // it explodes when its turn comes
  food_->rules.object_type_detail = ObjectTypeDetail::None;
  object().DestroyNow();
  return true;
}

void PuzzleFoodBombMark::PieceIsTaken(const state::Piece& food) {
  // Another explosion may have come first.
  if (food->rules.object_type_detail == ObjectTypeDetail::GimmickBomb) {
    // Hung on the panel and not on the mark, which is destroyed below. A plus of 2 gives scale
    // 1.6.
    Object& blast = Instantiate("puzzle/FoodBombWind", &board().View().GamePanel());
    const float scale = 1 + 0.3f * static_cast<float>(food->plus);
    blast.SetPosition(food->place);
    blast.SetScale({scale, scale, 1});
  }
  object().Destroy();
}

// --- seed ---

COMPONENT(PuzzleSeedMark)

bool PuzzleSeedMark::IsReachedByChain() {
  constexpr float kDistance = 140;
  const bool is_reached = std::ranges::any_of(board().puzzle().chain, [&](const state::Piece& food) {
    return (food->place - food_->place).Length() <= kDistance;
  });
  // Pays only once, though later calls still report that the seed is reached.
  if (is_reached && !std::exchange(has_paid_, true)) board().AddFoundMainFood(food_->place, 1);
  return is_reached;
}

bool PuzzleSeedMark::GimmickStop(state::GimmickEnd why) {
  // Anything short of the end of the game leaves the seed in place.
  if (why != state::GimmickEnd::GameOver) return false;
  object().DestroyNow();
  return true;
}

}  // namespace game
