/*
 * Runs the bookkeeping of one game: the constructor picks the foods and sets the limits, and the
 * other methods move pieces between the board, the chain, the leaving batches and the gimmicks.
 * SendChainOff turns the drawn chain into a batch, and TakeNextOff later removes its pieces one at
 * a time, which is when foods are counted and gauges filled. Pieces are shared pointers, so one
 * piece can be in several of these lists at once.
 */
#include "state/puzzle/puzzle.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "state/cards/card.h"
#include "state/common/random.h"
#include "state/cooking/food.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/tables/master_lookups.h"
#include "wire/rules/prizes.h"
#include "wire/structures/master_puzzle.h"

namespace state {

using namespace PuzzleRules;

namespace {

// Copies the pointers in board order, so the result stays usable while pieces leave the board.
Pieces Only(const Pieces& foods, auto fits) {
  Pieces found;
  std::ranges::copy_if(foods, std::back_inserter(found), [&](const Piece& food) { return fits(*food); });
  return found;
}

}  // namespace

// The initialisers read this->card because the parameter of that name has been moved from by then.
// This relies on card being declared before skill_counter_max and base_score, and it must not be
// null.
Puzzle::Puzzle(const PuzzleStage& stage, std::shared_ptr<Card> card,
               std::vector<wire::Id<wire::ItemPuzzle>> use_item)
    : stage_id(stage.stage_id),
      game_mode(stage.game_mode),
      card(std::move(card)),
      use_item(std::move(use_item)),
      food_big_chain_count(stage.food_big_chain_count),
      fever_max(stage.fever_count * kFeverPerPiece),
      fever_time(stage.fever_time),
      fever_add_time(stage.fever_plus_time),
      skill_counter_max(this->card->skill.use_count),
      base_score(this->card->PuzzleBaseScore()) {
  for (const auto id : stage.food_id) {
    // Zero ids and unknown foods are skipped, so the index used as PuzzlePiece::kind has no gaps.
    if (auto food = id == 0 ? nullptr : Food::FromPuzzleFood(id)) food_kinds.push_back(std::move(food));
  }
  // Has to come before the main food is drawn and foods_won is filled, or the food left out could
  // still become the main food.
  if (master::FindStageItemPickUp(this->use_item, &wire::ItemPuzzle::_vege_cut_num)) LeaveOneOut();
  if (!food_kinds.empty()) main_food_id = food_kinds[TheRandom().Below(food_kinds.size())]->puzzle_food_id;
  // These zero entries also decide what counts: AddGetFood ignores a food without one.
  for (const auto& food : food_kinds) foods_won[food->puzzle_food_id] = 0;

  // Where chains are counted, time_second is the number of chains, and the item's extra time
  // doesn't raise it.
  if (CountsChains()) chains_left = chains_max = stage.time_second;
  const auto* more_time = master::FindStageItemPickUp(this->use_item, &wire::ItemPuzzle::_add_time_limit);
  seconds_left = seconds_max =
      static_cast<float>(stage.time_second + (more_time ? more_time->_add_time_limit : 0));
}

void Puzzle::LeaveOneOut() {
  std::vector<size_t> others;
  for (size_t i = 0; i < food_kinds.size(); ++i) {
    if (!IsSpecialty(*food_kinds[i])) others.push_back(i);
  }
  // The last remaining kind is never removed, nor is anything if all are specialties.
  if (others.empty() || food_kinds.size() < 2) return;
  food_kinds.erase(food_kinds.begin() + static_cast<ptrdiff_t>(others[TheRandom().Below(others.size())]));
}

bool Puzzle::IsSpecialty(const Food& food) const {
  return std::ranges::count(card->specialty_foods_id, food.cafe_food_id) > 0;
}

bool Puzzle::IsSpecialtyId(wire::Id<wire::Vege> piece) const {
  return std::ranges::any_of(
      food_kinds, [&](const auto& food) { return food->puzzle_food_id == piece && IsSpecialty(*food); });
}

void Puzzle::AddTime(float seconds) {
  // Stops at zero, but may go beyond seconds_max.
  seconds_left = std::max(0.f, seconds_left + seconds);
}

// --- the board ---

bool Puzzle::HasRoom() const {
  // A large piece takes 1 + plus places: three pieces with plus 0, 0 and 2 take five.
  size_t taken = pieces.size();
  for (const Piece& food : pieces) taken += static_cast<size_t>(food->plus);
  return taken < kPiecesOnBoard;
}

Piece Puzzle::AddFood(int kind, size_t slot) {
  auto food = std::make_shared<PuzzlePiece>();
  food->slot = slot;
  ChangeFood(*food, kind);
  return pieces.emplace_back(std::move(food));
}

Piece Puzzle::AddBomb(float distance, size_t slot) {
  return pieces.emplace_back(std::make_shared<PuzzlePiece>(
      PuzzlePiece{.rules = PieceRules::Bomb(), .bomb_distance = distance, .slot = slot}));
}

Piece Puzzle::AddSeed(size_t slot) {
  return pieces.emplace_back(
      std::make_shared<PuzzlePiece>(PuzzlePiece{.rules = PieceRules::Seed(), .slot = slot}));
}

void Puzzle::ChangeFood(PuzzlePiece& food, int kind) const {
  food.kind = kind;
  food.rules = food_kinds[static_cast<size_t>(kind)]->piece_rules;
}

void Puzzle::GiveToGimmick(const Piece& food) {
  // Only a piece that was on the board is passed on, so a second call doesn't add it twice.
  if (std::erase(pieces, food) > 0) held_by_gimmicks.push_back(food);
}

Pieces Puzzle::GetBombs() const {
  return Only(pieces, [](const PuzzlePiece& food) { return food.IsBomb(); });
}

Pieces Puzzle::GetLargeFoods() const {
  return Only(pieces, [](const PuzzlePiece& food) { return food.IsFood() && food.plus > 0; });
}

Pieces Puzzle::GetSmallFoods() const {
  return Only(pieces, [](const PuzzlePiece& food) { return food.IsFood() && food.plus == 0; });
}

// --- the chain ---

void Puzzle::AddToChain(const Piece& food) {
  if (!IsInChain(food)) chain.push_back(food);
}

bool Puzzle::IsInChain(const Piece& food) const {
  return std::ranges::find(chain, food) != chain.end();
}

// --- off the board ---

void Puzzle::SendChainOff(Pace pace) {
  for (const Piece& food : chain) {
    // A gimmick that doesn't stop here stays on its piece, and TakeNextOff still adds its plus.
    if (food->gimmick && food->gimmick->GimmickStop(GimmickEnd::TakenByChain)) food->gimmick = nullptr;
    std::erase(pieces, food);
  }
  // The batch gets a copy; the chain itself isn't emptied here.
  leaving.push_back({chain, pace});
}

void Puzzle::SetPaceOfStopped(Pace pace) {
  const auto still = std::ranges::find(leaving, Pace::Stop, &Batch::pace);
  if (still != leaving.end()) still->pace = pace;
}

Puzzle::Harvest Puzzle::TakeNextOff(bool fills_skill_gauge) {
  Batch& batch = leaving.front();
  Harvest harvest{.food = batch.foods.front()};
  batch.foods.erase(batch.foods.begin());
  // Noted before pop_front, which destroys the batch that the reference points to.
  harvest.is_last_of_batch = batch.foods.empty();
  if (harvest.is_last_of_batch) leaving.pop_front();

  const PuzzlePiece& food = *harvest.food;
  if (food.IsBomb()) {
    if (food.rules.object_type_detail == ObjectTypeDetail::NormalBomb) ++bomb_attack_count;
    return harvest;
  }
  harvest.is_main_food = food.rules.drop_id == main_food_id;
  // Counted before the gauge is filled, so the piece that begins a fever isn't doubled by it yet.
  AddGetFood(food.rules.drop_id, food.Items() + (food.gimmick ? food.gimmick->GetGimmickPlus() : 0));
  // From here on only the gauges are concerned; outside the running phase foods still count, but
  // fill nothing.
  if (!IsRunning() || CountsChains()) return harvest;
  if (harvest.is_main_food && fills_skill_gauge) {
    harvest.fills_skill = Fill(skill_counter, skill_counter_max, 1 + food.plus);
  } else {
    // A piece with plus 2 fills as much as three plain ones. The maximum has the same factor, so
    // fever_count plain pieces fill an empty gauge.
    harvest.begins_fever = Fill(fever_counter, fever_max, kFeverPerPiece * (1 + food.plus));
  }
  return harvest;
}

void Puzzle::AddFoundMainFood(int count) {
  AddGetFood(main_food_id, count);
  found_main_foods += count;
}

void Puzzle::AddGetFood(wire::Id<wire::Vege> piece, int count) {
  const auto got = foods_won.find(piece);
  if (got == foods_won.end()) return;
  // Two pieces of a specialty during a fever count as 2 * 2 * 2 = 8.
  got->second += count * (IsFever() ? 2 : 1) * (IsSpecialtyId(piece) ? 2 : 1);
}

// --- gauges ---

bool Puzzle::Fill(int& gauge, int max, int points) {
  // A full gauge returns false, so the filling is reported once until the gauge falls again. With
  // 95 of 100, 10 points give 100 and true; the surplus is lost.
  if (gauge >= max) return false;
  gauge = std::min(max, gauge + points);
  return gauge == max;
}

void Puzzle::ResetSkillCount() {
  skill_counter = 0;
  ++skill_run_count;
}

// --- combos ---

void Puzzle::AddComboCounter() {
  combo_max = std::max(combo_max, ++combo_counter);
}

void Puzzle::ResetComboCounter() {
  combo_counter = 0;
  // The next bomb is again the first one, as at the start of the game.
  next_combo_bomb_ = NextComboBomb(0);
}

void Puzzle::SetNextComboBombTiming() {
  next_combo_bomb_ = NextComboBomb(next_combo_bomb_);
}

// --- score ---

int Puzzle::RankOf(int64_t score) const {
  const auto* rank = wire::rules::RankOf(master::Where(&wire::StageScore::_stage_id, stage_id), score);
  return rank ? rank->_rank : 1;
}

float Puzzle::GetRankProgress() const {
  const float share = wire::rules::RankShare(master::Where(&wire::StageScore::_stage_id, stage_id), score);
  // The whole part is dropped: a share of 2.75 gives 0.75.
  return share - std::floor(share);
}

}  // namespace state
