// What becomes of the foods on the board: chained, taken, replaced.

#include <fmt/format.h>

#include "engine/ui/layouts.h"
#include "game/puzzle/puzzle_chain_line.h"
#include "game/puzzle/puzzle_controller.h"
#include "game/puzzle/puzzle_food_creator.h"
#include "game/puzzle/puzzle_skill_base.h"
#include "game/puzzle/puzzle_view.h"
#include "game/sound/cue_sound_manager.h"
#include "state/common/random.h"
#include "state/cooking/food_data.h"
#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_gimmick_base.h"

namespace game {

using namespace PuzzleDefine;

namespace {

// The notes climb with the chain.
void PlayNote(size_t length) {
  // The step stops at 12: a chain of 5 plays the cue with `.step05`, one of 20 with `.step12`, and
  // the first piece the plain cue.
  constexpr size_t kNotes = 12;
  const std::string cue(ToFileName(E_SE_Puzzle::ConnectFood));
  CueSoundManager::Instance().PlaySE(
      GetCueSheetName(E_SE_Puzzle::ConnectFood),
      length < 2 ? cue : fmt::format("{}.step{:02}", cue, std::min(length, kNotes)), false);
}

}  // namespace

// --- the chain ---

bool PuzzleController::CanTouch() const {
  return model_.IsPlaying() && skill_->isTouchPlayOk();
}

bool PuzzleController::AddSelectFood(const Piece& food) {
  // Checked before anything changes, so a refused piece leaves the chain, its line and the hint as
  // they were.
  if (!CanSelect(model_, food)) return false;
  model_.AddSelectFood(food);
  Line_->Show(model_);
  SetGuideOff();
  PlayNote(model_.SelectFoodData.size());
  return true;
}

void PuzzleController::CancelSelectFood() {
  // The chain must not be empty here, since pop_back has no check of its own.
  model_.SelectFoodData.pop_back();
  Line_->Show(model_);
}

// Ends the chain: game::RemoveSelectFood applies the rules to the model, and the rest brings crack
// marks, line, timers and score into step with what it returns. Taken pieces don't vanish here;
// they wait in RemoveNowFood until RemoveFoodUpdate takes them off.
Taken PuzzleController::RemoveSelectFood(bool lastTouchSameObject, bool addComboTimerSetOn,
                                         int removeLowestCount, EPuzzleRemoveFoodSpeed speed) {
  if (!model_.isSelected()) return {};
  // The number of batches that were already waiting, so that the loop below fades only the ones
  // added by this call.
  const size_t waiting = model_.RemoveNowFood.size();
  const Taken taken = game::RemoveSelectFood(model_, lastTouchSameObject, removeLowestCount, speed);
  if (model_.isGameStart) View_->ResetNonPicUpColor();
  for (const Piece& food : model_.FoodsData) {
    // Worked out anew for each piece on the board: a food whose kind has 2 FoodHp shows its crack
    // with 1 left, and loses it when the value is full again.
    const bool is_dented =
        food->IsFood() &&
        food->data.FoodHp < model_.FoodKinds[static_cast<size_t>(food->indexNo)]->PuzzleData.FoodHp;
    Foods_->Of(*food).SetDent(is_dented);
  }
  // Nothing was taken, so combo timer and score stay untouched.
  if (taken.pieces == 0) {
    Line_->Remove();
    return taken;
  }

  for (size_t i = waiting; i < model_.RemoveNowFood.size(); ++i) {
    for (const Piece& food : model_.RemoveNowFood[i].foods) Foods_->Of(*food).SetColour({1, 1, 1, 0.5f});
  }
  // The line gets the time the pieces need when they leave one by one: 6 pieces give 6 times
  // GetRemoveTime().
  Line_->Finish(taken, static_cast<float>(taken.pieces) * GetRemoveTime());
  if (!taken.grown.empty()) Foods_->Of(*taken.last).SetDot(UIFoodObject::Dot::Jewel);
  for (const Piece& food : taken.grown) Foods_->Of(*food).SetPlus(food->plus);
  if (taken.hasBlast) CueSoundManager::Instance().PlaySE(E_SE_Puzzle::BombExplosion);
  // A fever resets the combo timer whatever the caller asked for; `addComboTimerSetOn` matters
  // only outside it.
  if (model_.isFever()) {
    _comboTimer.Reset();
  } else if (addComboTimerSetOn) {
    _comboTimer.Set(ComboTime(model_.ComboCounter));
  }
  View_->SetComboLabel();
  View_->SetScore();
  if (model_.CountsChains()) View_->SetGameTimer();
  return taken;
}

void PuzzleController::SetRemoveCountView(int count, Vec2 place, float seconds) {
  Line_->ShowCount(count, place, seconds);
}

// --- the hint ---

void PuzzleController::SetGuide(bool fanIfNone) {
  const Pieces chain = GetGuidePickUp(model_);
  if (!chain.empty()) {
    View_->SetNextFoodPickUpColor(chain);
    model_.isGuideView = true;
  } else if (fanIfNone) {
    // No chain can be suggested, so the pieces are stirred instead, if the caller wants that.
    FoodFan();
  }
}

void PuzzleController::SetGuideOff() {
  if (model_.isGuideOff) return;
  _guideViewTimer.Reset();
  // Colours are restored only if a hint was showing. RemoveFoodUpdate comes here again and again,
  // and would otherwise undo other highlights.
  if (std::exchange(model_.isGuideView, false)) View_->ResetNonPicUpColor();
}

// --- off the board ---

float PuzzleController::GetRemoveTime() const {
  return model_.isFever() ? DFoodRemoveTimeFeverMode : DFoodRemoveTimeNormalMode;
}

// Works on the front batch only, so batches leave in the order they were queued. With nothing
// waiting, it starts the timer of the hint instead, unless a chain is open, the hint is showing or
// the timer already runs.
void PuzzleController::RemoveFoodUpdate() {
  if (model_.RemoveNowFood.empty()) {
    if (model_.isSelected() || !model_.isGameStart) {
      SetGuideOff();
    } else if (!model_.isGuideOff && !model_.isGuideView && !_guideViewTimer.isRunning()) {
      _guideViewTimer.Set(DGuideViewTimer);
    }
    return;
  }
  SetGuideOff();
  const PuzzleModel::Batch& batch = model_.RemoveNowFood.front();
  // A stopped batch returns before TimeUpdate is called, and it also holds back the batches behind
  // it.
  if (batch.speed == EPuzzleRemoveFoodSpeed::Stop || !_foodRemoveTimer.TimeUpdate()) return;
  // Both values are read before the loop, because each TakeOff removes the front piece. HurryUp
  // clears the whole batch in one step and with one sound; otherwise one piece goes per interval.
  const size_t count = batch.speed == EPuzzleRemoveFoodSpeed::HurryUp ? batch.foods.size() : 1;
  const bool is_blast = batch.foods.front()->IsBom();
  if (count > 1 || !is_blast) CueSoundManager::Instance().PlaySE(E_SE_Puzzle::HarvestFoot);
  for (size_t i = 0; i < count; ++i) TakeOff(is_blast);
  _foodRemoveTimer.Set(GetRemoveTime());
}

void PuzzleController::TakeOff(bool byBlast) {
  // Held by value: RemoveOneFood takes the piece out of the batch, but it is needed until the end
  // of this method.
  const Piece next = model_.RemoveNowFood.front().foods.front();
  if (next->gimmick) next->gimmick->GimmickAttack(next, byBlast);
  const PuzzleModel::Harvest harvest = model_.RemoveOneFood(skill_->CheckSkillGaugeUp());

  UIFoodObject& food = Foods_->Of(*next);
  if (next->IsBom()) {
    Object& blast = Instantiate("Prefabs/Puzzle/Eff_Blast", &View_->EffectPanel());
    // The blast grows with the bomb's reach: a bomDistance of twice DFoodDistance draws it at
    // scale 2.
    const float scale = next->bomDistance / DFoodDistance;
    blast.SetPosition(food.Place());
    blast.SetScale({scale, scale, 1});
  } else {
    Foods_->AddFoodVanish(food.Place());
  }
  // The slot is freed only at the end of the flight. Until then the object is in use although the
  // model has let go of the piece, so the pool must hold more objects than the board has pieces.
  food.FlyAway(View_->TargetOf(harvest.isMainFood),
               Bind(Foods_.get(), &PuzzleFoodCreator::RemoveObject, next->slot));
  if (harvest.fillsSkill) {
    View_->ChangeSkillGaugeView(true);
    CueSoundManager::Instance().PlaySE(E_SE_Puzzle::SkillEnable);
    skill_->RunSkill(ESkillTiming::Passive);
  }
  View_->SetSkillProgress();
  if (harvest.beginsFever) FeverStart(true);
  if (!model_.isFever()) View_->SetFever();
  // Asks for the largest number once per batch, in effect a refill: DropUpdate stops as soon as
  // the model has no room.
  if (harvest.isLastOfBatch) AddDropFood(DViewObjectCountMax);
}

void PuzzleController::RemoveFoodPreviousDelegate(const Piece& food) {
  model_.RemoveFood(food);
  Foods_->Of(*food).SetColour({});
  // The piece may be part of the open chain. The line is then drawn again without it, or removed
  // if nothing is selected any more.
  if (std::erase(model_.SelectFoodData, food) > 0)
    model_.isSelected() ? Line_->Show(model_) : Line_->Remove();
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::SkillEffectBombParamForFood);
}

void PuzzleController::RemoveFoodFireDelegate(const Piece& food) {
  model_.RemoveGimmickFood(food);
  Foods_->Of(*food).Vanish(Bind(Foods_.get(), &PuzzleFoodCreator::RemoveObject, food->slot));
  AddDropFood(1);
}

void PuzzleController::GetMainFood(Vec2 place, int count) {
  // The model counts the food at once. The object that flies is only for show and belongs to no
  // piece, which is why its slot is kept here.
  model_.GetMainFood(count);
  View_->SetSpecialFoodCount();
  const size_t slot = Foods_->CrateObject(model_.MainFoodId);
  UIFoodObject& food = Foods_->At(slot);
  food.object().SetPosition(place);
  food.ShowAndFlyAway(View_->TargetOf(true), Bind(Foods_.get(), &PuzzleFoodCreator::RemoveObject, slot));
}

// --- onto the board ---

void PuzzleController::AddDropFood(int count) {
  drops_ = std::min(drops_ + count, DViewObjectCountMax);
}

// Drops at most 10 pieces in a frame: 25 ordered pieces arrive as 10, 10 and 5.
void PuzzleController::DropUpdate() {
  if (drops_ == 0 || model_.isMainWait) return;
  constexpr int kInAFrame = 10;
  for (int i = 0; i < kInAFrame && drops_ > 0; ++i) {
    if (!model_.HasRoom() || model_.FoodKinds.empty()) {
      // Forgets the rest of the order, or it would drop later, when room appears for other
      // reasons.
      drops_ = 0;
      break;
    }
    --drops_;
    if (model_.CheckComboBomDropOk()) {
      // The bomb takes the place of one ordered food, since `drops_` was already lowered.
      model_.SetNextComboBomTimming();
      AddDropBom();
      continue;
    }
    // The random kind goes through the skill, which has the last word on what drops.
    const int kind =
        skill_->GetDropFoodIndex(static_cast<int>(CRandom::Inst().Below(model_.FoodKinds.size())));
    const uint64_t id = model_.FoodKinds[static_cast<size_t>(kind)]->PuzzleFoodId;
    const Piece food = model_.AddFood(kind, Foods_->CrateObject(id));
    food->place = Foods_->Of(*food).Place();
  }
  // New pieces can change the best chain, so a visible hint is searched for again. It passes
  // false, as a refill must not set off the fan.
  if (drops_ == 0 && model_.isGuideView) SetGuide(false);
}

Piece PuzzleController::AddDropBom(float distance) {
  const Piece bom = model_.AddBom(distance, Foods_->CrateObject(BomId));
  bom->place = Foods_->Of(*bom).Place();
  return bom;
}

Piece PuzzleController::AddDropSeed(PicturePtr picture) {
  // A seed borrows the bomb's object; ShowPicture then covers the picture that came with BomId.
  const Piece seed = model_.AddSeed(Foods_->CrateObject(BomId));
  UIFoodObject& widget = Foods_->Of(*seed);
  widget.ShowPicture(std::move(picture));
  seed->place = widget.Place();
  return seed;
}

void PuzzleController::SetPlusFood(const Piece& food) {
  if (game::SetPlusFood(*food)) Foods_->Of(*food).SetPlus(food->plus);
}

void PuzzleController::ChangeObject(const Piece& food, int indexNo) {
  if (food->indexNo == indexNo) return;
  // The model changes first, because the next line reads the DropId of the new kind.
  model_.ChangeFood(*food, indexNo);
  Foods_->Of(*food).ChangeFood(food->data.DropId);
}

// Overwrites the whole piece, so fields not named here fall back to their defaults. Slot and place
// are carried over, since they tie the piece to its object. Plus and crack are cleared by hand
// because the object keeps its own copy of them.
void PuzzleController::ChangeToBom(const Piece& food, float distance) {
  *food = {.data = PuzzleFoodData::Bom(), .bomDistance = distance, .slot = food->slot, .place = food->place};
  UIFoodObject& widget = Foods_->Of(*food);
  widget.ChangeFood(BomId);
  widget.SetPlus(0);
  widget.SetDent(false);
}

// --- all of them ---

void PuzzleController::OnButtonFan() {
  if (model_.isStop || model_.isGameEnd) return;
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::FanButton);
  FoodFan();
}

void PuzzleController::FoodFan() {
  SetGuideOff();
  CRandom& random = CRandom::Inst();
  for (const Piece& food : model_.FoodsData) {
    // Sideways a whole number from -2 to 1, and upwards from 2 to 4, so each piece is lifted.
    const Vec2 push{static_cast<float>(random.Below(4)) - 2, static_cast<float>(random.Below(3)) + 2};
    Foods_->Of(*food).SetFan(push, -5);
  }
}

void PuzzleController::HoldPieces(bool on) {
  const auto hold = [&](const Pieces& foods) {
    for (const Piece& food : foods) {
      Foods_->Of(*food).SetHeld(on);
      if (food->gimmick) food->gimmick->GimmickWait(on);
    }
  };
  // Pieces that have left FoodsData may still be visible, so those waiting for a gimmick or in a
  // batch are held as well.
  hold(model_.FoodsData);
  hold(model_.RemoveTargetGimmickFood);
  for (const PuzzleModel::Batch& batch : model_.RemoveNowFood) hold(batch.foods);
  model_.ForEachGimmick([on](PuzzleGimmickBase& gimmick) { gimmick.GimmickWait(on); });
}

}  // namespace game
