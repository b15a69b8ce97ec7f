#include "game/puzzle/puzzle_controller.h"

#include <cmath>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/app_manager.h"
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
#include "state/cards/card_data.h"
#include "state/common/debug_info.h"
#include "state/cooking/food_data.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/puzzle_bonus.h"
#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/story/food_and_puzzle.h"

namespace game {

using namespace PuzzleDefine;

COMPONENT(PuzzleController)
void PuzzleController::Describe(Description& d) {
  using C = PuzzleController;
  d.Fields<&C::View_, &C::Foods_, &C::Line_>();
  d.Handlers<&C::OnButtonFan, &C::OnButtonStop, &C::OnSkillRun, &C::ReadyGoStart, &C::ReadyGoEnd,
             &C::ReadyGoExtendStart, &C::ReadyGoExtendEnd, &C::SkillCutInEnd>();
}

// --- set-up ---

void PuzzleController::Init(const PuzzleStageMasterData& stage, std::vector<uint64_t> use_item) {
  CueSoundManager::Inst().Stop();
  LifeCycleManager::Inst().is_playing_puzzle = true;
  gimmicks_ = stage.gimmick_id;
  model_ = PuzzleModel(stage, GameDataInfo::Inst().stage_info->ActiveCard(), std::move(use_item));
  if (Debug::Global::is_puzzle_time_short) model_.last_game_time = model_.last_game_time_max = 10;
  skill_ = &PuzzleSkill::Create(*this);
  std::vector<uint64_t> pictures{kBombId};
  for (const auto& food : model_.food_kinds) pictures.push_back(food->puzzle_food_id);
  Foods_->Init(pictures);
  View_->Init(model_);
  // The phone's back key does nothing while the player plays.
  AndroidInputManager::Inst().SetAction([] {});
}

void PuzzleController::GameStart() {
  if (auto* sparkle = TouchEffectControl::Inst()) sparkle->DisableEffect();
  hears_leaving_ = LifeCycleManager::Inst().did_leave.Hear(Guard(this, [this] { wants_pause_ = !menu_; }));
  AddDropFood(kViewObjectCountMax);
  for (const int gimmick : gimmicks_) SetGimmick(gimmick);
  View_->GameStart();
  if (TutorialManager::Util::Running<FoodAndPuzzle>()) Start(WaitForTutorial());
}

void PuzzleController::SetGimmick(int gimmick_no) {
  constexpr std::string_view kLayouts[] = {"puzzle/GimmickFoodFire", "puzzle/GimmickStone",
                                           "puzzle/GimmickCyclone",  "puzzle/GimmickFoodBomb",
                                           "puzzle/GimmickRain",     "puzzle/GimmickMushroom"};
  if (gimmick_no < 1 || gimmick_no > static_cast<int>(std::size(kLayouts))) return;
  model_.gimmick_object.emplace_back(
      InstantiateAs<PuzzleGimmickBase>(kLayouts[gimmick_no - 1], &View_->GamePanel()));
}

// The tutorial explains the board before the player may start.
Routine PuzzleController::WaitForTutorial() {
  co_await Seconds(2);
  View_->ReadyGo().object().SetActive(false);
  model_.is_stop = true;
  auto* step = TutorialManager::Util::Running<FoodAndPuzzle>();
  if (!step) co_return;
  step->event_puzzle_start = Guard(this, [this] {
    constexpr float kDrawn = 0.65f;  // of よーい: the food of the day is known already
    View_->ReadyGo().object().SetActive(true);
    View_->ReadyGo().SetPlay("Ready", kDrawn);
    model_.is_stop = false;
  });
  step->is_not_start_puzzle = false;
}

void PuzzleController::ReadyGoStart() {
  CueSoundManager::Inst().PlaySe(SePuzzle::PuzzleStart);
  View_->ReadyGo().SetParameter("GoStart");
}

void PuzzleController::ReadyGoEnd() {
  food_remove_timer_.Set(GetRemoveTime());
  model_.is_game_start = true;
  View_->ResetNonPickUpColour();
  View_->SetBackgroundColour(false);
  model_.ForEachGimmick([](PuzzleGimmickBase& gimmick) { gimmick.GimmickFirstStart(); });
  CueSoundManager::Inst().PlayBgm(Bgm::Puzzle);
  if (AppManager::NeedsSideBands()) UISideBandController::Create();
}

// --- a frame ---

void PuzzleController::OnFrame(float delta) {
  if (!has_begun_) {
    const auto* sounds = object().GetAbove<PuzzleAudioController>();
    if (!asset_load_ok || (sounds && sounds->IsLoading())) return;
    has_begun_ = true;
    GameStart();
  }
  if (model_.is_stop) return;
  if (wants_pause_) OnButtonStop();
  DropUpdate();
  RemoveFoodUpdate();
  finger_.Step(*this);
  if (model_.HasSelection() && model_.IsPlaying()) {
    GetReachablePieces(model_, reachable_);
    View_->SetNextFoodPickUpColour(reachable_);
  }
  GameTimerUpdate(delta);
  stirred_.Tick();
  FeverUpdate();
  ComboTimerUpdate();
  GuideTimerUpdate();
}

void PuzzleController::OnAfterFrame(float) {
  for (const Piece& food : model_.foods_data) food->place = Foods_->Of(*food).Place();
  View_->ShowLight(*Foods_);
}

void PuzzleController::GameTimerUpdate(float delta) {
  if (!model_.IsPlaying()) return;
  if (!model_.CountsChains()) {
    const float before = model_.last_game_time;
    AddGameTimer(-delta);
    // One tick as each of the last seconds begins.
    const float left = std::ceil(model_.last_game_time);
    if (left < std::ceil(before) && left >= 1 && left <= kTimeUpCountSoundTime)
      CueSoundManager::Inst().PlaySe(SePuzzle::CountDown);
  }
  if (model_.IsTimeUp()) Start(TimeUp());
}

void PuzzleController::AddGameTimer(float seconds) {
  constexpr float kAlarm = 5;
  model_.AddGameTimer(seconds);
  View_->SetGameTimer();
  View_->SetTimeUpCountDownEffect(model_.is_game_start && model_.last_game_time < kAlarm);
}

void PuzzleController::ComboTimerUpdate() {
  if (!combo_timer_.Tick()) return;
  model_.ResetComboCounter();
  View_->SetComboLabel();
}

void PuzzleController::FeverUpdate() {
  if (model_.IsFever()) {
    if (fever_timer_.Tick()) return FeverEnd();
    if (fever_timer_.IsRunning()) View_->SetFever(1 - fever_timer_.Elapsed() / fever_timer_.Interval());
    return;
  }
  // The gauge sinks as long as nothing flies away.
  if (!model_.is_game_start || !model_.remove_now_food.empty()) return fever_remove_timer_.Reset();
  if (!fever_remove_timer_.IsRunning()) fever_remove_timer_.Set(kFeverRemoveTime);
  if (!fever_remove_timer_.Tick() || model_.fever_counter == 0) return;
  --model_.fever_counter;
  View_->SetFever();
}

void PuzzleController::GuideTimerUpdate() {
  if (!model_.CountsChains() && model_.is_game_start && guide_view_timer_.Tick()) SetGuide(true);
}

// --- pauses ---

void PuzzleController::Stop() {
  if (!model_.is_game_start) return;
  if (model_.is_stop) {
    model_.is_stop = false;
    Wait(false, true);
  } else {
    Wait(true, true);
    model_.is_stop = true;
  }
}

void PuzzleController::Wait(bool on, bool is_game_time_and_touch_disable_on) {
  if (model_.is_stop) return;
  if (is_game_time_and_touch_disable_on) model_.is_wait = on;
  if (std::exchange(model_.is_main_wait, on) == on) return;
  for (Timer* timer : {&food_remove_timer_, &fever_timer_, &fever_remove_timer_, &guide_view_timer_,
                       &combo_timer_, &stirred_})
    timer->Wait(on);
  View_->SetTimeUpCountDownEffectWait(on);
  skill_->Wait(on);
  HoldPieces(on);
}

void PuzzleController::OnButtonStop() {
  if (!model_.is_game_start || model_.is_game_end || model_.is_wait || model_.is_stop) return;
  wants_pause_ = false;
  Stop();
  menu_ = InstantiateAs<UIPuzzlePauseView>(UIPuzzlePauseView::kLayout, &object());
  menu_->Init(Guard(this, [this](bool is_given_up) {
    if (!is_given_up) return Stop();
    LifeCycleManager::Inst().is_playing_puzzle = false;
    did_give_up();
  }));
}

// --- time-up ---

Routine PuzzleController::TimeUp() {
  RemoveSelectFood(true, true);
  // More seconds don't help where chains are counted.
  if (!model_.CountsChains() && !model_.is_extended && IsMoreTimeWorthwhile(model_)) {
    model_.is_extended = true;
    Stop();
    View_->SetFoodsSeen(false);
    View_->SetBackgroundColour(true);
    const bool has_more_time = co_await Ask<UIExtendWindowController>(&std::as_const(model_));
    View_->SetFoodsSeen(true);
    if (has_more_time) {
      AddGameTimer(kExtendTime);
      View_->ReadyGoExtend().object().SetActive(true);
      co_return;
    }
    Stop();
  }
  GameEnd();
}

void PuzzleController::ReadyGoExtendStart() {
  CueSoundManager::Inst().PlaySe(SePuzzle::PuzzleStart);
  View_->ReadyGoExtend().SetParameter("GoStart");
}

void PuzzleController::ReadyGoExtendEnd() {
  ResetBackgroundColour();
  View_->ResetNonPickUpColour();
  Stop();
}

// --- fever ---

void PuzzleController::FeverStart(bool add_time_on) {
  if (add_time_on) AddGameTimer(model_.fever_add_time);
  View_->SetFever();
  View_->SetFeverEffect(true);
  View_->SetBackgroundColour(true);
  fever_timer_.Set(model_.fever_time);
  combo_timer_.Reset();
  CueSoundManager::Inst().PlayBgmOnBeat(Bgm::PuzzleFever);
}

void PuzzleController::FeverEnd() {
  fever_timer_.Reset();
  model_.fever_counter = 0;
  View_->SetFever();
  View_->SetFeverEffect(false);
  ResetBackgroundColour();
  if (model_.combo_counter > 0) combo_timer_.Set(ComboTime(model_.combo_counter));
  CueSoundManager::Inst().PlayBgmOnBeat(Bgm::Puzzle);
}

void PuzzleController::ResetBackgroundColour() {
  if (!model_.IsFever() && !skill_->IsSkillRunning()) View_->SetBackgroundColour(false);
}

// --- the partner's skill ---

void PuzzleController::OnSkillRun() {
  if (model_.IsSkillOk() && model_.IsPlaying() && !skill_->IsPassiveSkill()) SkillRun();
}

void PuzzleController::SkillRun() {
  RemoveSelectFood(true, true);
  model_.ResetSkillCount();
  Wait(true, true);
  View_->SetBackgroundColour(true);
  View_->SetSkillRunView(true);
  View_->SetSkillBackEffect(skill_->BackEffect());
  View_->SetSkillProgress();
  if (const std::string cue = skill_->CutInSound(); !cue.empty())
    CueSoundManager::Inst().PlaySe(GetCueSheetName(SePuzzle::SkillCutIn), cue, false);
  CharacterVoiceManager::PlayPuzzleSkillVoice(model_.card->card_id);
}

void PuzzleController::SkillCutInEnd() {
  Wait(false, true);
  View_->SetSkillRunView(false);
  if (!skill_->RunSkill(SkillTiming::First)) SkillEndCallback();
}

void PuzzleController::AutoSkillRun() {
  model_.ResetSkillCount();
  View_->ChangeSkillGaugeView(false);
  View_->SetSkillProgress();
  CueSoundManager::Inst().PlaySe(SePuzzle::SkillCutIn);
  CharacterVoiceManager::PlayPuzzleSkillVoice(model_.card->card_id);
}

void PuzzleController::SkillEndCallback() {
  ResetBackgroundColour();
  View_->SetSkillBackEffect({});
}

}  // namespace game
