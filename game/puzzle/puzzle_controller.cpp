/*
 * Runs a round of the puzzle from set-up to time-up. Init hands the board a model and OnFrame
 * waits for the assets before it calls GameStart; from then on each frame passes through pause
 * wish, finger, highlight, clock and board in that order. The phase in the model decides what may
 * happen, and ReadyGoEnd moves it to Running. The member pause_ holds the board for as long as it
 * is set, so every path that sets it must either clear it later or leave the game.
 */
#include "game/puzzle/puzzle_controller.h"

#include <cmath>

#include "engine/ui/layouts.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/life_cycle_manager.h"
#include "game/frame/touch_effect_control.h"
#include "game/puzzle/puzzle_view.h"
#include "game/puzzle/screens.h"
#include "game/puzzle/ui_puzzle_pause_view.h"
#include "game/sound/cue_sound_manager.h"
#include "game/sound/scene_audio.h"
#include "game/uikit/ui_side_band_controller.h"
#include "state/common/debug_info.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/puzzle_bonus.h"
#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/story/tutorial_steps.h"

namespace game {

using namespace state::PuzzleDefine;
using Phase = state::PuzzleModel::Phase;

COMPONENT(PuzzleController)

// --- set-up ---

void PuzzleController::Init(const state::PuzzleStageMasterData& stage,
                            std::vector<wire::Id<wire::ItemPuzzle>> use_item) {
  CueSoundManager::Inst().Stop();
  LifeCycleManager::Inst().is_playing_puzzle = true;
  gimmicks_ = stage.gimmick_id;
  // The item list is moved into the model, and the model into the board, so neither local may be
  // used after these lines.
  state::PuzzleModel game(stage, state::GameDataInfo::Inst().stage_info->ActiveCard(), std::move(use_item));
  if (state::Debug::Global::is_puzzle_time_short) game.seconds_left = game.seconds_max = 10;
  Board_->Init(std::move(game));
  // The phone's back key does nothing during a game.
  AndroidInputManager::Inst().SetAction([] {});
}

void PuzzleController::GameStart() {
  model().phase = Phase::GettingReady;
  if (auto* sparkle = TouchEffectControl::Inst()) sparkle->DisableEffect();
  // Leaving the program only records a wish, which OnFrame carries out. If the board is already
  // held, no second pause is asked for.
  hears_leaving_ = LifeCycleManager::Inst().did_leave.Hear(Guard(this, [this] { wants_pause_ = !pause_; }));
  Board_->DropFoods(kPiecesOnBoard);
  for (const int gimmick : gimmicks_) SetGimmick(gimmick);
  View_->GameStart();
  // With this tutorial step running, WaitForTutorial takes over the ready animation that
  // View_->GameStart has just begun.
  if (state::TutorialManager::Running<state::FoodAndPuzzleStep>()) Start(WaitForTutorial());
}

void PuzzleController::SetGimmick(int gimmick_no) {
  constexpr std::string_view kLayouts[] = {"puzzle/GimmickFoodFire", "puzzle/GimmickStone",
                                           "puzzle/GimmickCyclone",  "puzzle/GimmickFoodBomb",
                                           "puzzle/GimmickRain",     "puzzle/GimmickMushroom"};
  // Gimmick numbers count from 1, so 2 gives kLayouts[1], the stone. Numbers such as 0 or 7 add no
  // gimmick.
  if (gimmick_no < 1 || gimmick_no > static_cast<int>(std::size(kLayouts))) return;
  model().gimmicks.emplace_back(
      InstantiateAs<state::PuzzleGimmickBase>(kLayouts[gimmick_no - 1], &View_->GamePanel()));
}

// The tutorial explains the board before the game starts.
Routine PuzzleController::WaitForTutorial() {
  co_await Seconds(2);
  View_->ReadyGo().object().SetActive(false);
  // The step is looked up again because the tutorial may have moved on during the two seconds.
  auto* step = state::TutorialManager::Running<state::FoodAndPuzzleStep>();
  if (!step) co_return;
  step->begin_game = Guard(this, [this] {
    constexpr float kDrawn = 0.65f;  // the part of よーい in which the main food is drawn; it is skipped
    View_->ReadyGo().object().SetActive(true);
    View_->ReadyGo().SetPlay("Ready", kDrawn);
  });
  // Progress changes last, so that begin_game is already in place when the tutorial sees SetUp.
  step->progress = state::FoodAndPuzzleStep::Progress::SetUp;
}

void PuzzleController::ReadyGoStart() {
  CueSoundManager::Inst().PlaySe(SePuzzle::PuzzleStart);
  View_->ReadyGo().SetParameter("GoStart");
}

void PuzzleController::ReadyGoEnd() {
  // The phase comes first, so the gimmicks start in a game that is already running.
  model().phase = Phase::Running;
  View_->EndHighlight();
  View_->DarkenBoard(false);
  model().ForEachGimmick([](state::PuzzleGimmickBase& gimmick) { gimmick.GimmickStart(); });
  CueSoundManager::Inst().PlayBgm(Bgm::Puzzle);
  UISideBandController::Create();
}

// --- a frame ---

void PuzzleController::OnFrame(float delta) {
  // GameStart leaves this phase at once, so it runs a single time. The frame that starts the game
  // then goes on through the steps below.
  if (model().phase == Phase::Waiting) {
    const auto* sounds = object().GetAbove<PuzzleAudioController>();
    if (!asset_load_ok || (sounds && sounds->IsLoading())) return;
    GameStart();
  }
  // The wish is cleared in Pause, not here. If the player left while the game wasn't playing, it
  // is tried again each frame until the menu can open.
  if (wants_pause_) OnButtonStop();
  finger_.Step(*Board_);
  // This comes after the finger's step, so the highlight fits the chain as it stands in this
  // frame.
  if (model().HasChain() && model().IsPlaying()) {
    state::GetReachablePieces(model(), reachable_);
    View_->Highlight(reachable_);
  }
  GameTimerUpdate(delta);
  Board_->Step();
}

void PuzzleController::GameTimerUpdate(float delta) {
  if (!model().IsPlaying()) return;
  // Where chains are counted the clock stands still, and only IsTimeUp decides about the end.
  if (!model().CountsChains()) {
    const float before = model().seconds_left;
    Board_->AddTime(-delta);
    // One tick at the beginning of each of the last seconds.
    const float left = std::ceil(model().seconds_left);
    // Rounding up finds the frame in which a new second begins. From 3.01 to 2.99 it falls from 4
    // to 3 and ticks if 3 is within kSecondsToTick; at 0 there is no tick.
    if (left < std::ceil(before) && left >= 1 && left <= kSecondsToTick)
      CueSoundManager::Inst().PlaySe(SePuzzle::CountDown);
  }
  if (model().IsTimeUp()) Start(TimeUp());
}

// --- pauses ---

void PuzzleController::OnButtonStop() {
  if (model().IsPlaying()) Start(Pause());
}

Routine PuzzleController::Pause() {
  wants_pause_ = false;
  pause_ = Board_->Hold();
  auto* menu = InstantiateAs<UIPuzzlePauseView>(UIPuzzlePauseView::kLayout, &object());
  // A false answer means going on, so the hold is dropped. Otherwise the board stays held while
  // did_give_up takes over.
  if (!co_await menu->Ask()) {
    pause_ = nullptr;
    co_return;
  }
  LifeCycleManager::Inst().is_playing_puzzle = false;
  did_give_up();
}

// --- time-up ---

Routine PuzzleController::TimeUp() {
  // The open chain is closed first, so it still counts before more time is offered or the game
  // ends.
  Board_->EndChain();
  // More seconds don't help where chains are counted.
  if (!model().CountsChains() && !has_offered_time_ && state::IsMoreTimeWorthwhile(model())) {
    // Set before the question is asked, so the offer comes once a game, whatever the answer.
    has_offered_time_ = true;
    pause_ = Board_->Hold();
    View_->SetFoodsSeen(false);
    View_->DarkenBoard(true);
    const bool has_more_time = co_await Ask(AskForMoreTime{&model()});
    View_->SetFoodsSeen(true);
    if (has_more_time) {
      Board_->AddTime(kMoreTime);
      View_->ReadyGoExtend().object().SetActive(true);
      // The hold stays on here. The extend animation plays first, and ReadyGoExtendEnd then lets
      // the board go on.
      co_return;
    }
    pause_ = nullptr;
  }
  GameEnd();
}

void PuzzleController::ReadyGoExtendStart() {
  CueSoundManager::Inst().PlaySe(SePuzzle::PuzzleStart);
  View_->ReadyGoExtend().SetParameter("GoStart");
}

void PuzzleController::ReadyGoExtendEnd() {
  Board_->ResetBackgroundColour();
  View_->EndHighlight();
  pause_ = nullptr;
}

}  // namespace game
