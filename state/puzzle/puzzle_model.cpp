/*
 * Keeps the state of one puzzle game: what lies on the board, the selected chain, the batches on
 * their way off, and the gauges and counts that these feed. A piece enters FoodsData through the
 * Add functions, is gathered in SelectFoodData and goes with SetRemoveFood into RemoveNowFood,
 * from where RemoveOneFood takes it. What a piece brings is thus credited when it leaves its
 * batch, not when the chain ends. The kinds are settled in the constructor, as pieces refer to
 * FoodKinds by index.
 */
#include "state/puzzle/puzzle_model.h"

#include <algorithm>
#include <cmath>

#include "state/cards/character_data.h"
#include "state/common/random.h"
#include "state/cooking/food_data.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/tables/master_lookups.h"
#include "wire/rules/prizes.h"
#include "wire/structures/master_puzzle.h"

namespace game {

using namespace PuzzleDefine;

namespace {

Pieces Only(const Pieces& foods, auto fits) {
  Pieces found;
  std::ranges::copy_if(foods, std::back_inserter(found), [&](const Piece& food) { return fits(*food); });
  return found;
}

}  // namespace

// `card` must not be null. SkillCounterMax and BaseScore read the member Character, as the
// parameter is moved from by then, so Character has to be declared before both.
PuzzleModel::PuzzleModel(const PuzzleStageMasterData& stage, std::shared_ptr<CharacterData> card,
                         std::vector<uint64_t> useItem)
    : StageId(stage.StageId),
      GameMode(stage.GameMode),
      Character(std::move(card)),
      UseItem(std::move(useItem)),
      FoodBigChainCount(stage.FoodBigChainCount),
      FeverMax(stage.FeverCount * DGetFoodOneToCount),
      FeverTime(stage.FeverTime),
      FeverAddTime(stage.FeverPlusTime),
      SkillCounterMax(Character->Puzzle.SkillUseCount),
      BaseScore(Character->PuzzleBaseScore()) {
  for (const uint64_t id : stage.FoodId) {
    if (auto food = id == 0 ? nullptr : FoodData::FromPuzzleFood(id)) FoodKinds.push_back(std::move(food));
  }
  // One kind is dropped before the main food is drawn and the counts are set up, so that neither
  // refers to a kind that is gone.
  if (master::GetStageItemPickUp(UseItem, &wire::ItemPuzzle::_vege_cut_num)) LeaveOneOut();
  if (!FoodKinds.empty()) MainFoodId = FoodKinds[CRandom::Inst().Below(FoodKinds.size())]->PuzzleFoodId;
  // AddGetFood ignores an id that has no entry here, so each kind needs its zero.
  for (const auto& food : FoodKinds) GetFoodAll[food->PuzzleFoodId] = 0;

  // In this mode TimeSecond is a number of chains.
  if (CountsChains()) GameModeCount = GameModeCountMax = stage.TimeSecond;
  const auto* more_time = master::GetStageItemPickUp(UseItem, &wire::ItemPuzzle::_add_time_limit);
  LastGameTime = LastGameTimeMax =
      static_cast<float>(stage.TimeSecond + (more_time ? more_time->_add_time_limit : 0));
}

void PuzzleModel::LeaveOneOut() {
  std::vector<size_t> others;
  for (size_t i = 0; i < FoodKinds.size(); ++i) {
    if (!IsForte(*FoodKinds[i])) others.push_back(i);
  }
  // At least one kind must remain, and if each is a specialty of the card, none may be left out.
  if (others.empty() || FoodKinds.size() < 2) return;
  FoodKinds.erase(FoodKinds.begin() + static_cast<ptrdiff_t>(others[CRandom::Inst().Below(others.size())]));
}

bool PuzzleModel::IsForte(const FoodData& food) const {
  return std::ranges::count(Character->ForteFoodsId, food.CafeFoodId) > 0;
}

// Specialties are listed by CafeFoodId, so the piece's id is looked up in FoodKinds first. An id
// that isn't there gives false.
bool PuzzleModel::CheckForteId(uint64_t puzzleFoodId) const {
  return std::ranges::any_of(
      FoodKinds, [&](const auto& food) { return food->PuzzleFoodId == puzzleFoodId && IsForte(*food); });
}

// Negative seconds take time away, but not below zero: 2 left and -5 give 0.
void PuzzleModel::AddGameTimer(float seconds) {
  LastGameTime = std::max(0.f, LastGameTime + seconds);
}

// --- the board ---

bool PuzzleModel::HasRoom() const {
  // A piece takes 1 + plus places: 40 pieces, three of them with plus 1, take 43.
  size_t taken = FoodsData.size();
  for (const Piece& food : FoodsData) taken += static_cast<size_t>(food->plus);
  return taken < DViewObjectCountMax;
}

Piece PuzzleModel::AddFood(int indexNo, size_t slot) {
  auto food = std::make_shared<kFood>();
  food->slot = slot;
  ChangeFood(*food, indexNo);
  return FoodsData.emplace_back(std::move(food));
}

Piece PuzzleModel::AddBom(float distance, size_t slot) {
  return FoodsData.emplace_back(
      std::make_shared<kFood>(kFood{.data = PuzzleFoodData::Bom(), .bomDistance = distance, .slot = slot}));
}

Piece PuzzleModel::AddSeed(size_t slot) {
  return FoodsData.emplace_back(std::make_shared<kFood>(kFood{.data = PuzzleFoodData::Seed(), .slot = slot}));
}

// `indexNo` must be a valid index of FoodKinds. The new rules replace the old ones together with
// the FoodHp that was left, while plus, slot and gimmick stay.
void PuzzleModel::ChangeFood(kFood& food, int indexNo) const {
  food.indexNo = indexNo;
  food.data = FoodKinds[static_cast<size_t>(indexNo)]->PuzzleData;
}

// A piece that isn't on the board is ignored, so a second call doesn't list it twice. `food` is
// read again after the erase, so it must not be a reference into FoodsData.
void PuzzleModel::RemoveFood(const Piece& food) {
  if (std::erase(FoodsData, food) > 0) RemoveTargetGimmickFood.push_back(food);
}

Pieces PuzzleModel::GetBomFood() const {
  return Only(FoodsData, [](const kFood& food) { return food.IsBom(); });
}

Pieces PuzzleModel::GetPlusFood() const {
  return Only(FoodsData, [](const kFood& food) { return food.IsFood() && food.plus > 0; });
}

Pieces PuzzleModel::GetNonPlusFood() const {
  return Only(FoodsData, [](const kFood& food) { return food.IsFood() && food.plus == 0; });
}

// --- the chain ---

void PuzzleModel::AddSelectFood(const Piece& food) {
  if (!IsSelected(food)) SelectFoodData.push_back(food);
}

bool PuzzleModel::IsSelected(const Piece& food) const {
  return std::ranges::find(SelectFoodData, food) != SelectFoodData.end();
}

int PuzzleModel::GetSelectPlusCount() const {
  int count = 0;
  for (const Piece& food : SelectFoodData) count += food->Items();
  return count;
}

// --- off the board ---

void PuzzleModel::SetRemoveFood(EPuzzleRemoveFoodSpeed speed) {
  for (const Piece& food : SelectFoodData) {
    // A gimmick that doesn't let go stays on the piece, and RemoveOneFood still asks it for extra
    // foods.
    if (food->gimmick && food->gimmick->GimmickStop(false, false)) food->gimmick = nullptr;
    std::erase(FoodsData, food);
  }
  // The batch gets its own copy of the list, so SelectFoodData can be cleared afterwards.
  RemoveNowFood.push_back({SelectFoodData, speed});
}

void PuzzleModel::ChangeRemoveFoodSpeedToStopFirst(EPuzzleRemoveFoodSpeed speed) {
  const auto still = std::ranges::find(RemoveNowFood, EPuzzleRemoveFoodSpeed::Stop, &Batch::speed);
  if (still != RemoveNowFood.end()) still->speed = speed;
}

// There must be a batch with at least one piece in it.
PuzzleModel::Harvest PuzzleModel::RemoveOneFood(bool skillGaugeUp) {
  Batch& batch = RemoveNowFood.front();
  Harvest harvest{.food = batch.foods.front()};
  batch.foods.erase(batch.foods.begin());
  harvest.isLastOfBatch = batch.foods.empty();
  // This destroys what `batch` refers to, so the flag is set before and `batch` isn't used after
  // it.
  if (harvest.isLastOfBatch) RemoveNowFood.pop_front();

  const kFood& food = *harvest.food;
  if (food.IsBom()) {
    if (food.data.ObjTypeDetail == EObjectTypeDetail::NormalBom) ++BomAttackCount;
    return harvest;
  }
  harvest.isMainFood = food.data.DropId == MainFoodId;
  // Counted before the gauges move, so the piece that fills the fever's gauge isn't doubled by
  // that fever.
  AddGetFood(food.data.DropId, food.Items() + (food.gimmick ? food.gimmick->GetGimmickPlus() : 0));
  if (!isGameStart || CountsChains()) return harvest;
  if (harvest.isMainFood && skillGaugeUp) {
    harvest.fillsSkill = Fill(SkillCounter, SkillCounterMax, 1 + food.plus);
  } else {
    // FeverMax is scaled by the same DGetFoodOneToCount: with a FeverCount of 30, 30 small pieces
    // or 15 with plus 1 fill an empty gauge, if nothing drains it meanwhile.
    harvest.beginsFever = Fill(FeverCounter, FeverMax, DGetFoodOneToCount * (1 + food.plus));
  }
  return harvest;
}

// SpecialGetMainFoodCount takes the plain count, while GetFoodAll gets it with the doublings of
// AddGetFood.
void PuzzleModel::GetMainFood(int count) {
  AddGetFood(MainFoodId, count);
  SpecialGetMainFoodCount += count;
}

void PuzzleModel::AddGetFood(uint64_t puzzleFoodId, int count) {
  const auto got = GetFoodAll.find(puzzleFoodId);
  if (got == GetFoodAll.end()) return;
  // The doublings multiply: 3 foods of a specialty during a fever count as 12.
  got->second += count * (isFever() ? 2 : 1) * (CheckForteId(puzzleFoodId) ? 2 : 1);
}

// --- gauges ---

bool PuzzleModel::Fill(int& gauge, int max, int points) {
  // A full gauge returns false, so filling it is reported once. With max 10, 8 + 5 stops at 10 and
  // returns true; the next call returns false.
  if (gauge >= max) return false;
  gauge = std::min(max, gauge + points);
  return gauge == max;
}

void PuzzleModel::ResetSkillCount() {
  SkillCounter = 0;
  ++SkillRunCount;
}

// --- combos ---

void PuzzleModel::AddComboCounter() {
  ComboMax = std::max(ComboMax, ++ComboCounter);
}

// ComboMax keeps the best run, while the bombs start over from the first one.
void PuzzleModel::ResetComboCounter() {
  ComboCounter = 0;
  next_combo_bom_ = NextComboBom(0);
}

void PuzzleModel::SetNextComboBomTimming() {
  next_combo_bom_ = NextComboBom(next_combo_bom_);
}

// --- score ---

int PuzzleModel::GetNowRank() const {
  const auto* rank = wire::rules::RankOf(master::All(&wire::StageScore::_stage_id, StageId), Score);
  return rank ? rank->_rank : 1;
}

float PuzzleModel::GetScoraRateInBordet() const {
  const float share = wire::rules::RankShare(master::All(&wire::StageScore::_stage_id, StageId), Score);
  // Drops the whole part and keeps the progress within the rank: 2.25 gives 0.25, a whole number
  // gives 0.
  return share - std::floor(share);
}

}  // namespace game
