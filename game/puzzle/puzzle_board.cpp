/*
 * Joins the rules in puzzle_ to the widgets in Foods_ and View_; the slot of a piece leads to its
 * widget. A finished chain puts batches into puzzle_.leaving, RemoveFoodUpdate takes them off in
 * time, and the last piece of a batch asks for new ones, which DropUpdate creates. Step drives
 * this and the timers, and OnAfterFrame carries the places of the widgets back into the pieces.
 * Init has to come first, since it sets the game and the skill that the other methods use.
 */
#include "game/puzzle/puzzle_board.h"

#include <fmt/format.h>

#include <algorithm>
#include <string>
#include <utility>
#include <vector>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/puzzle/puzzle_chain_line.h"
#include "game/puzzle/puzzle_food_pool.h"
#include "game/puzzle/puzzle_hud.h"
#include "game/puzzle/puzzle_skill.h"
#include "game/sound/cue_sounds.h"
#include "state/common/random.h"
#include "state/cooking/food.h"
#include "state/puzzle/puzzle_chain.h"
#include "state/puzzle/puzzle_gimmick_base.h"

namespace game {

using namespace state::PuzzleRules;

namespace {

// The pitch rises with the length of the chain.
void PlayNote(size_t length) {
  constexpr size_t kNotes = 12;
  const std::string cue(ToFileName(SePuzzle::ConnectFood));
  // A chain of 1 plays the plain cue, a chain of 2 "step02", and from 12 on it stays at "step12".
  TheCueSounds().PlaySe(GetCueSheetName(SePuzzle::ConnectFood),
                        length < 2 ? cue : fmt::format("{}.step{:02}", cue, std::min(length, kNotes)), false);
}

}  // namespace

COMPONENT(PuzzleBoard)

void PuzzleBoard::Init(state::Puzzle game) {
  puzzle_ = std::move(game);
  skill_ = &PuzzleSkill::Create(*this);
  // The picture of the bomb is needed beside those of the foods, because bombs and seeds are
  // created with it.
  std::vector<wire::Id<wire::Vege>> pictures{kBombId};
  for (const auto& food : puzzle_.food_kinds) pictures.push_back(food->puzzle_food_id);
  Foods_->Init(pictures);
  View_->Init(puzzle_);
  food_remove_timer_.Set(GetRemoveTime());
}

void PuzzleBoard::Step() {
  // Runs before the removal, so pieces that a batch asks for in this step begin to drop in the
  // next one.
  DropUpdate();
  RemoveFoodUpdate();
  stir_timer_.Tick();
  FeverUpdate();
  ComboTimerUpdate();
  GuideTimerUpdate();
}

void PuzzleBoard::StopPlay() {
  if (puzzle_.IsFever()) FeverEnd();
  skill_->EndNow();
  combo_timer_.Reset();
  HideHint();
  View_->Highlight({});
}

void PuzzleBoard::OnAfterFrame(float) {
  // The widgets move by themselves, so the pieces have to be told where they are now.
  for (const state::Piece& food : puzzle_.pieces) food->place = Foods_->Of(*food).Place();
  View_->ShowLight(*Foods_);
}

// --- pausing ---

std::shared_ptr<void> PuzzleBoard::Pause() {
  // Pauses nest: with two holders the first one stops the board, and it goes on only when both
  // have let go. The handle owns nothing; its deleter counts down, and does nothing if the board
  // has gone before it.
  if (puzzle_.pauses++ == 0) SetPaused(true);
  return {this, [board = Ref<PuzzleBoard>(*this)](void*) {
            if (board && --board->puzzle_.pauses == 0) board->SetPaused(false);
          }};
}

void PuzzleBoard::SetPaused(bool on) {
  // A timer that is missing from this list would run on during a pause.
  for (state::Timer* timer : {&food_remove_timer_, &fever_timer_, &fever_remove_timer_, &guide_view_timer_,
                              &combo_timer_, &stir_timer_})
    timer->SetPaused(on);
  View_->SetAlarmPaused(on);
  skill_->SetPaused(on);
  const auto pause = [&](const state::Pieces& foods) {
    for (const state::Piece& food : foods) {
      Foods_->Of(*food).SetPaused(on);
      if (food->gimmick) food->gimmick->SetPaused(on);
    }
  };
  // A piece is on the board, held by a gimmick or waiting to leave, and its widget has to stop in
  // each of these places.
  pause(puzzle_.pieces);
  pause(puzzle_.held_by_gimmicks);
  for (const state::Puzzle::Batch& batch : puzzle_.leaving) pause(batch.foods);
  puzzle_.ForEachGimmick([on](state::PuzzleGimmickBase& gimmick) { gimmick.SetPaused(on); });
}

// --- the chain ---

bool PuzzleBoard::CanTouch() const {
  return puzzle_.IsPlaying() && skill_->MayTouch();
}

bool PuzzleBoard::AddToChain(const state::Piece& food) {
  if (!state::CanJoinChain(puzzle_, food)) return false;
  puzzle_.AddToChain(food);
  Line_->Show(puzzle_);
  HideHint();
  // Comes after the piece has joined, so the first piece plays the note for a length of 1.
  PlayNote(puzzle_.chain.size());
  return true;
}

void PuzzleBoard::ShortenChain() {
  // The chain must not be empty.
  puzzle_.chain.pop_back();
  Line_->Show(puzzle_);
}

state::Taken PuzzleBoard::EndChain(const state::LetGo& how) {
  if (!puzzle_.HasChain()) return {};
  // Batches of earlier chains may still wait here. With 2 of them, the new ones begin at index 2,
  // and only their foods are made half transparent below.
  const size_t waiting = puzzle_.leaving.size();
  const state::Taken taken = state::EndChain(puzzle_, how);
  if (puzzle_.IsRunning()) View_->EndHighlight();
  ShowDents();
  // Nothing was taken, so the line goes and the combo timer and the score display are left as they
  // are.
  if (taken.pieces == 0) {
    Line_->Remove();
    return taken;
  }

  for (size_t i = waiting; i < puzzle_.leaving.size(); ++i) {
    for (const state::Piece& food : puzzle_.leaving[i].foods) Foods_->Of(*food).SetColour({1, 1, 1, 0.5f});
  }
  // The line lasts as long as its pieces need to leave one by one.
  Line_->Finish(taken, static_cast<float>(taken.pieces) * GetRemoveTime());
  if (!taken.grown.empty()) Foods_->Of(*taken.last).SetDot(PuzzleFood::Dot::Gem);
  for (const state::Piece& food : taken.grown) Foods_->Of(*food).SetPlus(food->plus);
  if (taken.has_blast) TheCueSounds().PlaySe(SePuzzle::BombExplosion);
  // In a fever the combo timer stands still; outside it, each chain that takes something starts it
  // anew. Once the game no longer runs, it is not touched.
  if (puzzle_.IsFever()) {
    combo_timer_.Reset();
  } else if (puzzle_.IsRunning()) {
    combo_timer_.Set(ComboTime(puzzle_.combo_counter));
  }
  View_->ShowCombo();
  View_->ShowScore();
  if (puzzle_.CountsChains()) View_->ShowTime();
  return taken;
}

// Shows a crack on foods that have survived a hit, with a sound when it appears.
void PuzzleBoard::ShowDents() {
  bool has_cracked = false;
  for (const state::Piece& food : puzzle_.pieces) {
    // IsFood is asked first, because only then is the kind used as an index. A food is dented if
    // it has fewer hit points left than its kind starts with.
    const bool is_dented =
        food->IsFood() &&
        food->rules.food_hp < puzzle_.food_kinds[static_cast<size_t>(food->kind)]->piece_rules.food_hp;
    PuzzleFood& widget = Foods_->Of(*food);
    // Has to be compared before SetDent. Several new cracks make one sound together, and old ones
    // make none.
    has_cracked |= is_dented && !widget.IsDented();
    widget.SetDent(is_dented);
  }
  if (has_cracked) TheCueSounds().PlaySe(SePuzzle::SkillEffectStuck);
}

// --- off the board ---

float PuzzleBoard::GetRemoveTime() const {
  return puzzle_.IsFever() ? kSecondsPerPieceInFever : kSecondsPerPiece;
}

void PuzzleBoard::RemoveFoodUpdate() {
  if (puzzle_.leaving.empty()) {
    // With nothing on its way out, the wait for a hint begins, unless a chain is being drawn or
    // the game does not run. A hint that is shown or already timed is not started again.
    if (puzzle_.HasChain() || !puzzle_.IsRunning()) {
      HideHint();
    } else if (gives_hints && !is_guide_view_ && !guide_view_timer_.IsRunning()) {
      guide_view_timer_.Set(kSecondsToHint);
    }
    return;
  }
  HideHint();
  const state::Puzzle::Batch& batch = puzzle_.leaving.front();
  // A stopped batch does not even tick the timer, and it holds up the batches behind it, since
  // only the front one is looked at.
  if (batch.pace == Pace::Stop || !food_remove_timer_.Tick()) return;
  // In a hurry a batch of 7 leaves in one step, otherwise one piece leaves each time the timer
  // runs out. The number is fixed before the loop because TakeOff empties the batch.
  const size_t count = batch.pace == Pace::HurryUp ? batch.foods.size() : 1;
  const bool is_blast = batch.foods.front()->IsBomb();
  // A single bomb gets no harvest sound.
  if (count > 1 || !is_blast) TheCueSounds().PlaySe(SePuzzle::HarvestFood);
  for (size_t i = 0; i < count; ++i) TakeOff();
  food_remove_timer_.Set(GetRemoveTime());
}

void PuzzleBoard::TakeOff() {
  // A copy of the handle, so the piece can still be used after the batch has given it up.
  const state::Piece next = puzzle_.leaving.front().foods.front();
  if (next->gimmick) next->gimmick->PieceIsTaken(next);
  const state::Puzzle::Harvest harvest = puzzle_.TakeNextOff(skill_->FillsGauge());

  PuzzleFood& food = Foods_->Of(*next);
  if (next->IsBomb()) {
    Object& blast = Instantiate("puzzle/BlastEffect", &View_->EffectPanel());
    // The effect grows with the reach of the bomb: twice the neighbour distance gives a scale of
    // 2.
    const float scale = next->bomb_distance / kNeighbourDistance;
    blast.SetPosition(food.Place());
    blast.SetScale({scale, scale, 1});
  } else {
    Foods_->AddFoodVanish(food.Place());
  }
  // The slot stays taken during the flight and is given back by the callback.
  food.FlyAway(View_->TargetOf(harvest.is_main_food),
               Bind(Foods_.get(), &PuzzleFoodPool::RemoveObject, next->slot));
  if (harvest.fills_skill) {
    View_->ShowSkillReady(true);
    TheCueSounds().PlaySe(SePuzzle::SkillEnable);
    skill_->RunSkill(SkillTiming::Passive);
  }
  View_->ShowSkillGauge();
  if (harvest.begins_fever) {
    AddTime(puzzle_.fever_add_time);
    FeverStart();
  }
  if (!puzzle_.IsFever()) View_->ShowFever();
  // Asks for a whole board, more than will fit; DropUpdate stops when there is no room.
  if (harvest.is_last_of_batch) DropFoods(kPiecesOnBoard);
}

void PuzzleBoard::GiveFoodToGimmick(const state::Piece& food) {
  puzzle_.GiveToGimmick(food);
  Foods_->Of(*food).SetColour({});
  // The food may have been part of the chain being drawn. The line is then drawn again, or removed
  // if no chain is left.
  if (std::erase(puzzle_.chain, food) > 0) puzzle_.HasChain() ? Line_->Show(puzzle_) : Line_->Remove();
  TheCueSounds().PlaySe(SePuzzle::SkillEffectBombParamForFood);
}

void PuzzleBoard::LetGimmickFoodVanish(const state::Piece& food) {
  puzzle_.TakeFromGimmick(food);
  Foods_->Of(*food).Vanish(Bind(Foods_.get(), &PuzzleFoodPool::RemoveObject, food->slot));
  DropFoods(1);
}

void PuzzleBoard::AddFoundMainFood(Vec2 place, int count) {
  puzzle_.AddFoundMainFood(count);
  View_->ShowFoundMainFoods();
  // This food is a mere picture without a piece in the puzzle. One flies, whatever the count.
  const size_t slot = Foods_->CreateObject(puzzle_.main_food_id);
  PuzzleFood& food = Foods_->At(slot);
  food.object().SetPosition(place);
  food.ShowAndFlyAway(View_->TargetOf(true), Bind(Foods_.get(), &PuzzleFoodPool::RemoveObject, slot));
}

// --- onto the board ---

void PuzzleBoard::DropFoods(int count) {
  // Requests add up to one board at most, so batches that end close together do not pile up.
  drops_ = std::min(drops_ + count, kPiecesOnBoard);
}

void PuzzleBoard::DropUpdate() {
  if (drops_ == 0 || puzzle_.IsPaused()) return;
  // Spreads the work over frames: 25 waiting pieces take three steps, with 10, 10 and 5.
  constexpr int kInAFrame = 10;
  for (int i = 0; i < kInAFrame && drops_ > 0; ++i) {
    if (!puzzle_.HasRoom() || puzzle_.food_kinds.empty()) {
      // What finds no room is forgotten, not kept for later.
      drops_ = 0;
      break;
    }
    --drops_;
    if (puzzle_.HasEarnedBomb()) {
      // Set before the bomb drops, so that the next round of this loop asks about the following
      // bomb. The bomb uses up one of the drops.
      puzzle_.SetNextComboBombTiming();
      DropBomb();
      continue;
    }
    // The skill gets the random kind and has the last word on it.
    const int kind =
        skill_->KindToDrop(static_cast<int>(state::TheRandom().Below(puzzle_.food_kinds.size())));
    const auto id = puzzle_.food_kinds[static_cast<size_t>(kind)]->puzzle_food_id;
    const state::Piece food = puzzle_.AddFood(kind, Foods_->CreateObject(id));
    food->place = Foods_->Of(*food).Place();
  }
  if (drops_ == 0 && is_guide_view_) SetGuide(false);
}

state::Piece PuzzleBoard::DropBomb(float distance) {
  const state::Piece bomb = puzzle_.AddBomb(distance, Foods_->CreateObject(kBombId));
  bomb->place = Foods_->Of(*bomb).Place();
  return bomb;
}

state::Piece PuzzleBoard::DropSeed(PicturePtr picture) {
  // A seed borrows the widget of a bomb and then covers it with its own picture.
  const state::Piece seed = puzzle_.AddSeed(Foods_->CreateObject(kBombId));
  PuzzleFood& widget = Foods_->Of(*seed);
  widget.ShowPicture(std::move(picture));
  seed->place = widget.Place();
  return seed;
}

void PuzzleBoard::MakeLarge(const state::Piece& food) {
  // The widget changes only if the rules let the food grow.
  if (state::MakeLarge(*food)) Foods_->Of(*food).SetPlus(food->plus);
}

void PuzzleBoard::ChangeFood(const state::Piece& food, int kind) {
  if (food->kind == kind) return;
  puzzle_.ChangeFood(*food, kind);
  PuzzleFood& widget = Foods_->Of(*food);
  widget.ChangeFood(food->rules.drop_id);
  widget.SetDent(false);
}

// Overwrites the piece in place, so that lists which hold it see the bomb. Slot and place are
// carried over, as the slot leads to the widget; the fields not named here fall back to their
// defaults.
void PuzzleBoard::ChangeToBomb(const state::Piece& food, float distance) {
  *food = {.rules = state::PieceRules::Bomb(),
           .bomb_distance = distance,
           .slot = food->slot,
           .place = food->place};
  PuzzleFood& widget = Foods_->Of(*food);
  widget.ChangeFood(kBombId);
  widget.SetPlus(0);
  widget.SetDent(false);
}

// --- the fan ---

void PuzzleBoard::OnButtonFan() {
  constexpr float kInTheAir = 0.8f;
  // Presses within 0.8 seconds of the last one are ignored. The timer also stands still in a
  // pause.
  if (!puzzle_.IsPlaying() || stir_timer_.IsRunning()) return;
  stir_timer_.Set(kInTheAir);
  TheCueSounds().PlaySe(SePuzzle::FanButton);
  FoodFan();
}

void PuzzleBoard::FoodFan() {
  HideHint();
  state::Random& random = state::TheRandom();
  for (const state::Piece& food : puzzle_.pieces) {
    // Sideways the push is -2 to 1, upwards 2 to 4, in whole steps and drawn anew for each piece.
    const Vec2 push{static_cast<float>(random.Below(4)) - 2, static_cast<float>(random.Below(3)) + 2};
    Foods_->Of(*food).SetFan(push, -5);
  }
}

}  // namespace game
