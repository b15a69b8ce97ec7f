/*
 * Leads a game from loading to time-up. OnFrame waits for the assets, calls GameStart once, and
 * from then on steps finger, clock and board; ReadyGoEnd sets the phase in which the clock runs.
 * Pause and TimeUp are routines that wait for the player's answer while frames go on. They share
 * `pause_`, a token that keeps the board paused for as long as it is held, so each way out of them
 * must either release it or leave that to a later step.
 */
#include "game/puzzle/puzzle_game.h"

#include <cmath>
#include <utility>

#include "engine/ui/layouts.h"
#include "game/frame/back_key.h"
#include "game/frame/life_cycle.h"
#include "game/puzzle/pause_menu.h"
#include "game/puzzle/puzzle_hud.h"
#include "game/puzzle/screens.h"
#include "game/sound/cue_sounds.h"
#include "game/sound/scene_sounds.h"
#include "game/uikit/side_bands.h"
#include "state/common/debug.h"
#include "state/player/player.h"
#include "state/puzzle/puzzle_bonus.h"
#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/story/tutorial_steps.h"

namespace game {

using namespace state::PuzzleRules;
using Phase = state::Puzzle::Phase;

COMPONENT(PuzzleGame)

// --- set-up ---

void PuzzleGame::Init(const state::PuzzleStage& stage, std::vector<wire::Id<wire::ItemPuzzle>> use_item) {
  TheCueSounds().Stop();
  undisturbed_.emplace();
  // Only remembered here: GameStart creates the gimmicks, after loading is over.
  gimmicks_ = stage.gimmick_id;
  state::Puzzle game(stage, state::ThePlayer().stages->ActiveCard(), std::move(use_item));
  if (state::Debug::is_puzzle_time_short) game.seconds_left = game.seconds_max = 10;
  Board_->Init(std::move(game));
  // The phone's back key does nothing during a game.
  TheBackKey().SetAction([] {});
}

void PuzzleGame::GameStart() {
  puzzle().phase = Phase::GettingReady;
  no_sparkle_.emplace();
  // Only notes the wish, and not if the board is already paused; OnFrame opens the menu.
  hears_leaving_ = TheLifeCycle().did_leave.Hear(Guard(this, [this] { wants_pause_ = !pause_; }));
  Board_->DropFoods(kPiecesOnBoard);
  for (const int gimmick : gimmicks_) SetGimmick(gimmick);
  View_->GameStart();
  if (state::Tutorials::Running<state::FoodAndPuzzleStep>()) Start(WaitForTutorial());
}

void PuzzleGame::SetGimmick(int gimmick_no) {
  constexpr std::string_view kLayouts[] = {"puzzle/PuzzleGimmickFoodFire", "puzzle/PuzzleGimmickStone",
                                           "puzzle/PuzzleGimmickCyclone",  "puzzle/PuzzleGimmickFoodBomb",
                                           "puzzle/PuzzleGimmickRain",     "puzzle/PuzzleGimmickMushroom"};
  // Numbers count from 1: 1 picks the first layout and 6 the last. Others, such as 0, add no
  // gimmick.
  if (gimmick_no < 1 || gimmick_no > static_cast<int>(std::size(kLayouts))) return;
  puzzle().gimmicks.emplace_back(
      InstantiateAs<state::PuzzleGimmickBase>(kLayouts[gimmick_no - 1], &View_->GamePanel()));
}

// The tutorial explains the board before the game starts.
Routine PuzzleGame::WaitForTutorial() {
  co_await Seconds(2);
  View_->ReadyGo().object().SetActive(false);
  // Looked up again after the wait, as the step may have ended in those two seconds.
  auto* step = state::Tutorials::Running<state::FoodAndPuzzleStep>();
  if (!step) co_return;
  step->begin_game = Guard(this, [this] {
    constexpr float kDrawn = 0.65f;  // the part of よーい in which the main food is drawn; it is skipped
    View_->ReadyGo().object().SetActive(true);
    View_->ReadyGo().SetPlay("Ready", kDrawn);
  });
  step->progress = state::FoodAndPuzzleStep::Progress::SetUp;
}

void PuzzleGame::ReadyGoStart() {
  TheCueSounds().PlaySe(SePuzzle::PuzzleStart);
  View_->ReadyGo().SetParameter("GoStart");
}

void PuzzleGame::ReadyGoEnd() {
  puzzle().phase = Phase::Running;
  View_->EndHighlight();
  View_->DarkenBoard(false);
  puzzle().ForEachGimmick([](state::PuzzleGimmickBase& gimmick) { gimmick.GimmickStart(); });
  TheCueSounds().PlayBgm(Bgm::Puzzle);
  SideBands::Create();
}

// --- a frame ---

void PuzzleGame::OnFrame(float delta) {
  // Runs in each frame until everything is loaded; GameStart then changes the phase, so it isn't
  // called twice.
  if (puzzle().phase == Phase::Waiting) {
    const auto* sounds = object().GetAbove<PuzzleSounds>();
    if (!asset_load_ok || (sounds && sounds->IsLoading())) return;
    GameStart();
  }
  // OnButtonStop does nothing unless the game is being played, and only Pause clears the wish.
  // Leaving during the countdown therefore opens the menu once play begins.
  if (wants_pause_) OnButtonStop();
  finger_.Step(*Board_);
  if (puzzle().HasChain() && puzzle().IsPlaying()) {
    state::GetReachablePieces(puzzle(), reachable_);
    View_->Highlight(reachable_);
  }
  GameTimerUpdate(delta);
  Board_->Step();
}

void PuzzleGame::GameTimerUpdate(float delta) {
  if (!puzzle().IsPlaying()) return;
  if (!puzzle().CountsChains()) {
    const float before = puzzle().seconds_left;
    Board_->AddTime(-delta);
    // One tick at the beginning of each of the last seconds.
    const float left = std::ceil(puzzle().seconds_left);
    // Ticks when the rounded-up seconds change: from 3.01 to 2.99 they fall from 4 to 3. The lower
    // limit keeps it silent at 0.
    if (left < std::ceil(before) && left >= 1 && left <= kSecondsToTick)
      TheCueSounds().PlaySe(SePuzzle::CountDown);
  }
  if (puzzle().IsTimeUp()) Start(TimeUp());
}

// --- pauses ---

void PuzzleGame::OnButtonStop() {
  if (puzzle().IsPlaying()) Start(Pause());
}

Routine PuzzleGame::Pause() {
  wants_pause_ = false;
  pause_ = Board_->Pause();
  no_sparkle_.reset();
  auto* menu = InstantiateAs<PauseMenu>(PauseMenu::kLayout, &object());
  // False means that the player goes on, so the pause is released and the game continues.
  if (!co_await menu->Ask()) {
    no_sparkle_.emplace();
    pause_ = nullptr;
    co_return;
  }
  // The game was given up, and there is no result to wait for. `pause_` stays set, which keeps the
  // board still behind the last picture.
  undisturbed_.reset();
  did_give_up();
}

// --- time-up ---

Routine PuzzleGame::TimeUp() {
  Board_->EndChain();
  // More seconds don't help where chains are counted.
  if (!puzzle().CountsChains() && !has_offered_time_ && state::IsMoreTimeWorthwhile(puzzle())) {
    // Set before the question, so that a second time-up goes straight to GameEnd.
    has_offered_time_ = true;
    pause_ = Board_->Pause();
    View_->SetFoodsSeen(false);
    View_->DarkenBoard(true);
    const bool has_more_time = co_await Ask(AskForMoreTime{&puzzle()});
    View_->SetFoodsSeen(true);
    if (has_more_time) {
      Board_->AddTime(kMoreTime);
      View_->ReadyGoExtend().object().SetActive(true);
      // Returns with `pause_` still held: the board rests during the second countdown, and
      // ReadyGoExtendEnd releases it.
      co_return;
    }
    // Declined: the board must move again for the ending.
    pause_ = nullptr;
  }
  GameEnd();
}

void PuzzleGame::ReadyGoExtendStart() {
  TheCueSounds().PlaySe(SePuzzle::PuzzleStart);
  View_->ReadyGoExtend().SetParameter("GoStart");
}

void PuzzleGame::ReadyGoExtendEnd() {
  Board_->ResetBackgroundColour();
  View_->EndHighlight();
  pause_ = nullptr;
}

}  // namespace game
