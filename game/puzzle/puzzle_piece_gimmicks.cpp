#include "game/puzzle/puzzle_piece_gimmicks.h"

#include <algorithm>

#include "engine/object/description.h"
#include "game/puzzle/puzzle_controller.h"
#include "game/puzzle/puzzle_food_creator.h"
#include "game/puzzle/puzzle_marks.h"
#include "game/puzzle/puzzle_view.h"
#include "game/sound/cue_sound_manager.h"
#include "state/puzzle/puzzle_gimmick_target.h"

namespace game {

void PuzzlePieceGimmick::SetNextTime() {
  time_.Set(AnyTime(least_, most_));
}

void PuzzlePieceGimmick::OnFrame(float) {
  if (!time_.TimeUpdate()) return;
  SetNextTime();
  Come();
}

bool PuzzlePieceGimmick::GimmickStop(bool, bool) {
  time_.Reset();
  return true;
}

// --- fire ---

COMPONENT(PuzzleGimmickFoodFire)

void PuzzleGimmickFoodFire::Come() {
  constexpr int kFoods = 3;
  for (int i = 0; i < kFoods; ++i) {
    if (const Piece food = DrawFireTarget(game().model())) PuzzleMark::PutOn<PuzzleFireMark>(game(), food);
  }
}

// --- food bomb ---

COMPONENT(PuzzleGimmickFoodBom)

void PuzzleGimmickFoodBom::Come() {
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::SkillEffectBombParamForFood);
  InstantiateAs<AnimationController>("Puzzle/Gimmick4", &object())
      ->SetLastCallBack(Bind(this, &PuzzleGimmickFoodBom::OnStartEffectEnd));
}

void PuzzleGimmickFoodBom::OnStartEffectEnd() {
  constexpr float kFuse = 6;
  if (isOver()) return;
  if (const Piece food = DrawFoodBomTarget(game().model()))
    PuzzleMark::PutOn<PuzzleFoodBomMark>(game(), food).Light(kFuse);
}

// --- rain ---

COMPONENT(PuzzleGimmickRain)
void PuzzleGimmickRain::Describe(Description& d) {
  d.Fields<&PuzzleGimmickRain::ObjGimmickCloud_, &PuzzleGimmickRain::SpSeed_>();
  d.Handlers<&PuzzleGimmickRain::OnStartEffectEnd>();
}

void PuzzleGimmickRain::Come() {
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::GimmicNutsDesappear);
  if (std::ranges::any_of(game().model().FoodsData, [](const Piece& food) { return food->IsSeed(); })) return;
  game().View().SetBackGroundColor(true);
  ObjGimmickCloud_->SetActive(true);
}

void PuzzleGimmickRain::OnStartEffectEnd() {
  ObjGimmickCloud_->SetActive(false);
  game().ResetBackGroundColor();
  if (isOver()) return;
  const Piece seed = game().AddDropSeed(SpSeed_->picture());
  PuzzleMark::PutOn<PuzzleSeedMark>(game(), seed);
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::GimmicNutsFall);
}

bool PuzzleGimmickRain::GimmickStop(bool forcingOn, bool gameOver) {
  if (ObjGimmickCloud_->IsActiveItself()) {
    ObjGimmickCloud_->SetActive(false);
    game().ResetBackGroundColor();
  }
  return PuzzlePieceGimmick::GimmickStop(forcingOn, gameOver);
}

}  // namespace game
