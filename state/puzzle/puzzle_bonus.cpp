#include "state/puzzle/puzzle_bonus.h"

#include <algorithm>

#include "state/puzzle/puzzle_removal.h"
#include "state/puzzle/puzzle_score.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_puzzle.h"

namespace state {

Pieces GetPartnerBonus(const PuzzleModel& model) {
  Pieces foods;
  if (model.skill_counter == 0) return foods;
  std::ranges::copy_if(model.pieces, std::back_inserter(foods),
                       [&](const Piece& food) { return food->data.drop_id == model.main_food_id; });
  const size_t share =
      foods.size() * static_cast<size_t>(model.skill_counter) / static_cast<size_t>(model.skill_counter_max);
  foods.resize(std::min(foods.size(), std::max<size_t>(share, 1)));
  return foods;
}

int64_t GetItemBonus(const PuzzleModel& model, int64_t score) {
  const auto* item = master::GetStageItemPickUp(model.use_item, &wire::ItemPuzzle::_up_score_pct);
  return item ? static_cast<int64_t>(static_cast<float>(score) *
                                     (static_cast<float>(item->_up_score_pct) / 100))
              : 0;
}

int64_t EstimateFinalScore(const PuzzleModel& model) {
  int64_t score = model.score;
  for (const Piece& bomb : model.GetBombs()) {
    Pieces blast = GetBlastTargets(model, *bomb, bomb->bomb_distance);
    blast.push_back(bomb);
    score += GetScore(model, blast, 0);
  }
  if (const Pieces foods = GetPartnerBonus(model); !foods.empty()) score += GetScore(model, foods, 0);
  return score + GetItemBonus(model, score);
}

bool IsMoreTimeWorthwhile(const PuzzleModel& model) {
  constexpr float kNear = 0.8f;
  return model.GetRankProgress() > kNear && model.RankOf(EstimateFinalScore(model)) == model.GetNowRank();
}

}  // namespace state
