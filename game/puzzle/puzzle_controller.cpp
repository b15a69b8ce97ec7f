#include "game/puzzle/puzzle_controller.h"

#include <cmath>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/app_mng.h"
#include "game/frame/life_cycle_manager.h"
#include "game/frame/touch_effect_control.h"
#include "game/puzzle/puzzle_chain_line.h"
#include "game/puzzle/puzzle_food_creator.h"
#include "game/puzzle/puzzle_skill.h"
#include "game/puzzle/puzzle_view.h"
#include "game/puzzle/ui_extend_window_controller.h"
#include "game/puzzle/ui_puzzle_pause_view.h"
#include "game/sound/cue_sound_manager.h"
#include "game/sound/scene_audio.h"
#include "game/uikit/ui_side_band_controller.h"
#include "state/cards/character_data.h"
#include "state/common/debug_info.h"
#include "state/cooking/food_data.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/game_data_puzzle_stage_info.h"
#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/story/food_and_puzzle.h"

namespace game {

using namespace PuzzleDefine;

COMPONENT(PuzzleController)
void PuzzleController::Describe(Description& d) {
  using C = PuzzleController;
  d.Fields<&C::View_, &C::Foods_, &C::Line_>();
  d.Handlers<&C::OnButtonFan, &C::OnButtonStop, &C::OnSkillRun, &C::ReadyGo_GoStart, &C::ReadyGoEnd,
             &C::ReadyGoExtend_GoStart, &C::ReadyGoExtendEnd, &C::SkillCutinEnd>();
}

// --- set-up ---

void PuzzleController::Init(const PuzzleStageMasterData& stage, std::vector<uint64_t> useItem) {
  CueSoundManager::Instance().Stop();
  LifeCycleManager::Inst().IsPlayingPuzzle = true;
  gimmicks_ = stage.GimmickId;
  model_ = PuzzleModel(stage, GameDataInfo::Inst().StageInfo->IdActiveCharacterData(), std::move(useItem));
  if (Debug::Global::IsPuzzle_TimeShort) model_.LastGameTime = model_.LastGameTimeMax = 10;
  skill_ = &PuzzleSkill::Create(*this);
  std::vector<uint64_t> pictures{BomId};
  for (const auto& food : model_.FoodKinds) pictures.push_back(food->PuzzleFoodId);
  Foods_->Init(pictures);
  View_->Init(model_);
  // The phone's back key does nothing while the player plays.
  AndroidInputManager::Inst().actionEntry([] {});
}

void PuzzleController::GameStart() {
  if (auto* sparkle = TouchEffectControl::Inst()) sparkle->DisableEffect();
  hears_leaving_ = LifeCycleManager::Inst().DidLeave.Hear(Guard(this, [this] { wants_pause_ = !menu_; }));
  AddDropFood(DViewObjectCountMax);
  for (const int gimmick : gimmicks_) SetGimmick(gimmick);
  View_->GameStart();
  if (TutorialManager::Util::Running<FoodAndPuzzle>()) Start(WaitForTutorial());
}

void PuzzleController::SetGimmick(int gimmickNo) {
  constexpr std::string_view kLayouts[] = {"Puzzle/Gimmick2_Back", "Puzzle/Gimmick3", "Puzzle/Gimmick1",
                                           "Puzzle/Gimmick4_Back", "Puzzle/Gimmick5", "Puzzle/Gimmick6"};
  if (gimmickNo < 1 || gimmickNo > static_cast<int>(std::size(kLayouts))) return;
  model_.GimmickObject.emplace_back(
      InstantiateAs<PuzzleGimmickBase>(kLayouts[gimmickNo - 1], &View_->GamePanel()));
}

// The tutorial explains the board before the player may start.
Routine PuzzleController::WaitForTutorial() {
  co_await Seconds(2);
  View_->ReadyGo().object().SetActive(false);
  model_.isStop = true;
  auto* step = TutorialManager::Util::Running<FoodAndPuzzle>();
  if (!step) co_return;
  step->EventPuzzleStart = Guard(this, [this] {
    constexpr float kDrawn = 0.65f;  // of よーい: the food of the day is known already
    View_->ReadyGo().object().SetActive(true);
    View_->ReadyGo().SetPlay("Ready", kDrawn);
    model_.isStop = false;
  });
  step->IsNotStartPuzzle = false;
}

void PuzzleController::ReadyGo_GoStart() {
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::PuzzleStart);
  View_->ReadyGo().SetParameter("GoStart");
}

void PuzzleController::ReadyGoEnd() {
  _foodRemoveTimer.Set(GetRemoveTime());
  model_.isGameStart = true;
  View_->ResetNonPicUpColor();
  View_->SetBackGroundColor(false);
  model_.ForEachGimmick([](PuzzleGimmickBase& gimmick) { gimmick.GimmickFirstStart(); });
  CueSoundManager::Instance().PlayBGM(E_BGM::Puzzle);
  if (AppMng::IsNeedSideBand()) UISideBandController::Create();
}

// --- a frame ---

void PuzzleController::OnFrame(float delta) {
  if (!has_begun_) {
    const auto* sounds = object().GetAbove<PuzzleAudioController>();
    if (!AssetLoadOk || (sounds && sounds->isLoading())) return;
    has_begun_ = true;
    GameStart();
  }
  if (model_.isStop) return;
  if (wants_pause_) OnButtonStop();
  DropUpdate();
  RemoveFoodUpdate();
  finger_.Step(*this);
  if (model_.isSelected() && model_.IsPlaying()) {
    GetPickUpStartPointRange(model_, reachable_);
    View_->SetNextFoodPickUpColor(reachable_);
  }
  GameTimerUpdate(delta);
  FeverUpdate();
  ComboTimerUpdate();
  GuideTimerUpdate();
}

void PuzzleController::OnAfterFrame(float) {
  for (const Piece& food : model_.FoodsData) food->place = Foods_->Of(*food).Place();
  View_->ShowLight(*Foods_);
}

void PuzzleController::GameTimerUpdate(float delta) {
  if (!model_.IsPlaying()) return;
  if (!model_.CountsChains()) {
    const float before = model_.LastGameTime;
    AddGameTimer(-delta);
    // One tick as each of the last seconds begins.
    const float left = std::ceil(model_.LastGameTime);
    if (left < std::ceil(before) && left >= 1 && left <= DTimeUpCountSoundTime)
      CueSoundManager::Instance().PlaySE(E_SE_Puzzle::CountDown);
  }
  if (model_.IsTimeUp()) Start(TimeUp());
}

void PuzzleController::AddGameTimer(float seconds) {
  constexpr float kAlarm = 5;
  model_.AddGameTimer(seconds);
  View_->SetGameTimer();
  View_->SetTimeUpCountDownEffect(model_.isGameStart && model_.LastGameTime < kAlarm);
}

void PuzzleController::ComboTimerUpdate() {
  if (!_comboTimer.TimeUpdate()) return;
  model_.ResetComboCounter();
  View_->SetComboLabel();
}

void PuzzleController::FeverUpdate() {
  if (model_.isFever()) {
    if (_feverTimer.TimeUpdate()) return FeverEnd();
    if (_feverTimer.isRunning()) View_->SetFever(1 - _feverTimer.NowDeltaTime() / _feverTimer.Interval());
    return;
  }
  // The gauge sinks as long as nothing flies away.
  if (!model_.isGameStart || !model_.RemoveNowFood.empty()) return _feverRemoveTimer.Reset();
  if (!_feverRemoveTimer.isRunning()) _feverRemoveTimer.Set(DFeverRemoveTime);
  if (!_feverRemoveTimer.TimeUpdate() || model_.FeverCounter == 0) return;
  --model_.FeverCounter;
  View_->SetFever();
}

void PuzzleController::GuideTimerUpdate() {
  if (!model_.CountsChains() && model_.isGameStart && _guideViewTimer.TimeUpdate()) SetGuide(true);
}

// --- pauses ---

void PuzzleController::Stop() {
  if (!model_.isGameStart) return;
  if (model_.isStop) {
    model_.isStop = false;
    Wait(false, true);
  } else {
    Wait(true, true);
    model_.isStop = true;
  }
}

void PuzzleController::Wait(bool on, bool isGameTimeAndTouchDisableOn) {
  if (model_.isStop) return;
  if (isGameTimeAndTouchDisableOn) model_.isWait = on;
  if (std::exchange(model_.isMainWait, on) == on) return;
  for (Timer* timer : {&_foodRemoveTimer, &_feverTimer, &_feverRemoveTimer, &_guideViewTimer, &_comboTimer})
    timer->Wait(on);
  View_->SetTimeUpCountDownEffectWait(on);
  skill_->Wait(on);
  HoldPieces(on);
}

void PuzzleController::OnButtonStop() {
  if (!model_.isGameStart || model_.isGameEnd || model_.isWait || model_.isStop) return;
  wants_pause_ = false;
  Stop();
  menu_ = InstantiateAs<UIPuzzlePauseView>(UIPuzzlePauseView::kLayout, &object());
  menu_->Init(Guard(this, [this](bool isGivenUp) {
    if (!isGivenUp) return Stop();
    LifeCycleManager::Inst().IsPlayingPuzzle = false;
    DidGiveUp();
  }));
}

// --- time-up ---

Routine PuzzleController::TimeUp() {
  constexpr float kNearNextRank = 0.8f;
  RemoveSelectFood(true, true);
  // More seconds don't help where chains are counted.
  if (!model_.CountsChains() && !model_.isExtended && model_.GetScoraRateInBordet() > kNearNextRank) {
    model_.isExtended = true;
    Stop();
    View_->SetFoodsSeen(false);
    View_->SetBackGroundColor(true);
    const bool has_more_time = co_await Ask<UIExtendWindowController>(&std::as_const(model_));
    View_->SetFoodsSeen(true);
    if (has_more_time) {
      AddGameTimer(DExtendTime);
      View_->ReadyGoExtend().object().SetActive(true);
      co_return;
    }
    Stop();
  }
  GameEnd();
}

void PuzzleController::ReadyGoExtend_GoStart() {
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::PuzzleStart);
  View_->ReadyGoExtend().SetParameter("GoStart");
}

void PuzzleController::ReadyGoExtendEnd() {
  ResetBackGroundColor();
  View_->ResetNonPicUpColor();
  Stop();
}

// --- fever ---

void PuzzleController::FeverStart(bool addTimeOn) {
  if (addTimeOn) AddGameTimer(model_.FeverAddTime);
  View_->SetFever();
  View_->SetFeverEffect(true);
  View_->SetBackGroundColor(true);
  _feverTimer.Set(model_.FeverTime);
  _comboTimer.Reset();
  CueSoundManager::Instance().PlayBGMOnBeat(E_BGM::PuzzleFever);
}

void PuzzleController::FeverEnd() {
  _feverTimer.Reset();
  model_.FeverCounter = 0;
  View_->SetFever();
  View_->SetFeverEffect(false);
  ResetBackGroundColor();
  if (model_.ComboCounter > 0) _comboTimer.Set(ComboTime(model_.ComboCounter));
  CueSoundManager::Instance().PlayBGMOnBeat(E_BGM::Puzzle);
}

void PuzzleController::ResetBackGroundColor() {
  if (!model_.isFever() && !skill_->isSkillRunning()) View_->SetBackGroundColor(false);
}

// --- the partner's skill ---

void PuzzleController::OnSkillRun() {
  if (model_.isSkillOk() && model_.IsPlaying() && !skill_->isPassiveSkill()) SkillRun();
}

void PuzzleController::SkillRun() {
  RemoveSelectFood(true, true);
  model_.ResetSkillCount();
  Wait(true, true);
  View_->SetBackGroundColor(true);
  View_->SetSkillRunView(true);
  View_->SetSkillBackEffect(skill_->BackEffect());
  View_->SetSkillProgress();
  if (const std::string cue = skill_->CutInSound(); !cue.empty())
    CueSoundManager::Instance().PlaySE(GetCueSheetName(E_SE_Puzzle::SkillCutIn), cue, false);
  CharaVoiceManager::PlayPuzzleSkillVoice(model_.Character->CharacterId);
}

void PuzzleController::SkillCutinEnd() {
  Wait(false, true);
  View_->SetSkillRunView(false);
  if (!skill_->RunSkill(ESkillTiming::First)) SkillEndCallback();
}

void PuzzleController::AutoSkillRun() {
  model_.ResetSkillCount();
  View_->ChangeSkillGaugeView(false);
  View_->SetSkillProgress();
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::SkillCutIn);
  CharaVoiceManager::PlayPuzzleSkillVoice(model_.Character->CharacterId);
}

void PuzzleController::SkillEndCallback() {
  ResetBackGroundColor();
  View_->SetSkillBackEffect({});
}

}  // namespace game
