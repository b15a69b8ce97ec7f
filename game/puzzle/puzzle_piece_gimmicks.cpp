// Gimmicks that mark single pieces of the puzzle board, again and again. The marks are in puzzle_marks.h.

#include <algorithm>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "game/puzzle/puzzle_board.h"
#include "game/puzzle/puzzle_food_pool.h"
#include "game/puzzle/puzzle_gimmick.h"
#include "game/puzzle/puzzle_hud.h"
#include "game/puzzle/puzzle_marks.h"
#include "game/sound/cue_sounds.h"
#include "state/puzzle/puzzle_gimmick_target.h"

namespace game {

// Acts every few seconds, at random intervals.
class PuzzlePieceGimmick : public PuzzleGimmick {
 public:
  void GimmickStart() override { SetNextTime(); }
  bool GimmickStop(state::GimmickEnd why) override;
  void OnFrame(float delta) override;

 protected:
  PuzzlePieceGimmick(float least, float most) : least_(least), most_(most) {}
  virtual void Come() = 0;
  // After it was stopped it marks nothing more, but its effect may still play.
  bool IsOver() const { return !time_.IsRunning(); }

 private:
  void SetNextTime();

  float least_, most_;  // seconds
  state::Timer time_;
};

// Fairies mark three foods at once.
class PuzzleGimmickFoodFire final : public PuzzlePieceGimmick {
 public:
  PuzzleGimmickFoodFire() : PuzzlePieceGimmick(8, 13) {}

 private:
  void Come() override;
};

// A cake bursts and hides a bomb in a food.
class PuzzleGimmickFoodBomb final : public PuzzlePieceGimmick {
 public:
  PuzzleGimmickFoodBomb() : PuzzlePieceGimmick(8, 13) {}

 private:
  void Come() override;
  Routine HideBomb();
};

// A cloud drops a seed, unless there is one already.
class PuzzleGimmickRain final : public PuzzlePieceGimmick {
 public:
  PuzzleGimmickRain() : PuzzlePieceGimmick(5, 8) {}
  bool GimmickStop(state::GimmickEnd why) override;
  HANDLER(OnStartEffectEnd);

 private:
  void Come() override;

  FIELDS(Ref<Object>, ObjectGimmickCloud_);
  FIELDS(Ref<Sprite>, SpriteSeed_);
};

void PuzzlePieceGimmick::SetNextTime() {
  time_.Set(AnyTime(least_, most_));
}

void PuzzlePieceGimmick::OnFrame(float) {
  if (!time_.Tick()) return;
  SetNextTime();
  Come();
}

bool PuzzlePieceGimmick::GimmickStop(state::GimmickEnd) {
  time_.Reset();
  return true;
}

// --- fire ---

COMPONENT(PuzzleGimmickFoodFire)

void PuzzleGimmickFoodFire::Come() {
  constexpr int kFoods = 3;
  for (int i = 0; i < kFoods; ++i) {
    if (const state::Piece food = state::DrawFireTarget(board().puzzle()))
      PuzzleMark::PutOn<PuzzleFireMark>(board(), food);
  }
}

// --- food bomb ---

COMPONENT(PuzzleGimmickFoodBomb)

void PuzzleGimmickFoodBomb::Come() {
  TheCueSounds().PlaySe(SePuzzle::SkillEffectBombParamForFood);
  Start(HideBomb());
}

Routine PuzzleGimmickFoodBomb::HideBomb() {
  constexpr float kFuse = 6;
  co_await InstantiateAs<AnimationController>("puzzle/GimmickFoodBombStart", &object())->Ended();
  if (IsOver()) co_return;
  if (const state::Piece food = state::DrawFoodBombTarget(board().puzzle()))
    PuzzleMark::PutOn<PuzzleFoodBombMark>(board(), food).Light(kFuse);
}

// --- rain ---

COMPONENT(PuzzleGimmickRain)

void PuzzleGimmickRain::Come() {
  TheCueSounds().PlaySe(SePuzzle::GimmickNutsDisappear);
  if (std::ranges::any_of(board().puzzle().pieces, [](const state::Piece& food) { return food->IsSeed(); }))
    return;
  board().View().DarkenBoard(true);
  ObjectGimmickCloud_->SetActive(true);
}

void PuzzleGimmickRain::OnStartEffectEnd() {
  ObjectGimmickCloud_->SetActive(false);
  board().ResetBackgroundColour();
  if (IsOver()) return;
  const state::Piece seed = board().DropSeed(SpriteSeed_->picture());
  PuzzleMark::PutOn<PuzzleSeedMark>(board(), seed);
  TheCueSounds().PlaySe(SePuzzle::GimmickNutsFall);
}

bool PuzzleGimmickRain::GimmickStop(state::GimmickEnd why) {
  if (ObjectGimmickCloud_->IsActiveItself()) {
    ObjectGimmickCloud_->SetActive(false);
    board().ResetBackgroundColour();
  }
  return PuzzlePieceGimmick::GimmickStop(why);
}

}  // namespace game
