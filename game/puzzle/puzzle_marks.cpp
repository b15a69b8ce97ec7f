#include "game/puzzle/puzzle_marks.h"

#include <algorithm>

#include "engine/object/description.h"
#include "game/puzzle/puzzle_controller.h"
#include "game/puzzle/puzzle_food_creator.h"
#include "game/puzzle/puzzle_view.h"

namespace game {

using PuzzleDefine::EObjectTypeDetail;

Object& PuzzleMark::WidgetOf(PuzzleController& game, const kFood& food) {
  return game.Foods().Of(food).object();
}

void PuzzleMark::OnAfterFrame(float) {
  const float scale = food_->Size() / PuzzleDefine::DPieceSize;
  object().SetTurn(object().parent()->turn() * -1);
  object().SetScale({scale, scale, 1});
}

// --- fire ---

COMPONENT(PuzzleFireMark)
void PuzzleFireMark::Describe(Description& d) {
  d.Fields<&PuzzleFireMark::ObjGimmickPrevious2_, &PuzzleFireMark::AnimCtrl_>();
  d.Handlers<&PuzzleFireMark::FireEndCallBack>();
}

void PuzzleFireMark::OnFrame(float) {
  if (near_.TimeUpdate()) ObjGimmickPrevious2_->SetActive(true);
  if (!burning_.TimeUpdate()) return;
  AnimCtrl_->SetParameter("ToFlameFairy2");
  game().RemoveFoodPreviousDelegate(food_);
}

void PuzzleFireMark::FireEndCallBack() {
  game().RemoveFoodFireDelegate(food_);
}

bool PuzzleFireMark::GimmickStop(bool, bool) {
  object().DestroyNow();
  return true;
}

// --- fuse ---

COMPONENT(PuzzleFoodBomMark)
void PuzzleFoodBomMark::Describe(Description& d) {
  d.Fields<&PuzzleFoodBomMark::ObjGimmickEffectBom_, &PuzzleFoodBomMark::ObjGimmickEffectEnd_>();
  d.Handlers<&PuzzleFoodBomMark::OnEndEffect>();
}

void PuzzleFoodBomMark::Light(float seconds) {
  food_->data.ObjTypeDetail = EObjectTypeDetail::GimmickBom;
  fuse_.Set(seconds);
}

void PuzzleFoodBomMark::SetBomEffect(Object& bom) {
  ObjGimmickEffectBom_->DestroyNow();
  ObjGimmickEffectBom_ = &bom;
}

void PuzzleFoodBomMark::OnFrame(float) {
  if (!fuse_.TimeUpdate()) return;
  food_->data.ObjTypeDetail = EObjectTypeDetail::None;
  food_->gimmick = nullptr;
  ObjGimmickEffectBom_->SetActive(false);
  ObjGimmickEffectEnd_->SetActive(true);
}

// At time-up it may still matter for the bonuses.
bool PuzzleFoodBomMark::GimmickStop(bool forcingOn, bool gameOver) {
  if (gameOver) return false;
  fuse_.Reset();
  if (!forcingOn) return false;  // a chain has it: it goes off when its turn comes
  food_->data.ObjTypeDetail = EObjectTypeDetail::None;
  object().DestroyNow();
  return true;
}

void PuzzleFoodBomMark::GimmickAttack(const Piece& food, bool) {
  // Another blast may have been faster.
  if (food->data.ObjTypeDetail == EObjectTypeDetail::GimmickBom) {
    Object& blast = Instantiate("Puzzle/Gimmick4_BomWind", &game().View().GamePanel());
    const float scale = 1 + 0.3f * static_cast<float>(food->plus);
    blast.SetPosition(food->place);
    blast.SetScale({scale, scale, 1});
  }
  object().Destroy();
}

// --- seed ---

COMPONENT(PuzzleSeedMark)

bool PuzzleSeedMark::CheckGimmickSelect() {
  constexpr float kDistance = 140;
  const bool is_reached = std::ranges::any_of(game().model().SelectFoodData, [&](const Piece& food) {
    return (food->place - food_->place).Length() <= kDistance;
  });
  if (is_reached && !std::exchange(has_paid_, true)) game().GetMainFood(food_->place, 1);
  return is_reached;
}

bool PuzzleSeedMark::GimmickStop(bool forcingOn, bool gameOver) {
  if (!forcingOn || gameOver) return false;
  object().DestroyNow();
  return true;
}

}  // namespace game
