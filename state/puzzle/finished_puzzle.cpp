/*
 * Works out what a finished puzzle has brought: its rank, the foods and the card's experience, and
 * a text for sharing the score. Rank, RankShare and FoodsWon look up the stage's score rows anew
 * on each call and leave the choice among them to the wire rules, so they agree with each other.
 */
#include "state/puzzle/finished_puzzle.h"

#include <fmt/format.h>

#include <algorithm>

#include "base/text.h"
#include "state/cards/card.h"
#include "state/common/cafe_name.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/reply/web_pages.h"
#include "state/tables/master.h"
#include "state/tables/master_lookups.h"
#include "wire/rules/prizes.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_puzzle.h"

namespace state {
namespace {

std::vector<const wire::StageScore*> RanksOf(wire::Id<wire::Stage> stage) {
  return master::Where(&wire::StageScore::_stage_id, stage);
}

}  // namespace

float FinishedPuzzle::RankShare() const {
  return wire::rules::RankShare(RanksOf(stage_id), score);
}

int FinishedPuzzle::Rank() const {
  const wire::StageScore* rank = wire::rules::RankOf(RanksOf(stage_id), score);
  // A score that reaches no row still counts as rank 1.
  return rank ? rank->_rank : 1;
}

std::vector<FinishedPuzzle::Counter> FinishedPuzzle::FoodsWon() const {
  const auto* stage = master::Find<wire::Stage>(stage_id);
  const wire::StageScore* rank = wire::rules::RankOf(RanksOf(stage_id), score);
  if (!is_booked || !stage || !rank) return {};
  std::vector<wire::rules::Prize> prizes = wire::rules::PrizesAt(*rank, *stage);
  // Moves the main food to the front; the others keep their order.
  std::ranges::stable_partition(prizes, [&](const auto& prize) { return prize.piece == main_food_id; });
  std::vector<Counter> foods;
  for (const auto& [piece, count] : prizes) {
    if (const auto* row = master::Find(piece)) foods.push_back({row->_food_id, count});
  }
  return foods;
}

int FinishedPuzzle::ExpWon(const Card& after) const {
  int exp = after.level_exp - card->level_exp;
  // Experience counts within a level, so each level passed adds its full cost. From level 3 with
  // 80 to level 5 with 10, where the levels cost 100 and 150, it is 10 - 80 + 100 + 150 = 180.
  for (int level = card->level; level < after.level; ++level) exp += card->GetNextLevelExp(level);
  return exp;
}

std::string FinishedPuzzle::ScoreText() const {
  const User::Status& player = ThePlayer().user->status;
  return fmt::format("{}で{}点を獲得！ カフェ名:{} Id:{} #ブラメルデン{}",
                     master::NameOf<wire::Stage>(stage_id), base::WithCommas(score),
                     NameForOthers(player.cafe_name, player.user_name), player.user_token,
                     Server::IsOnThisMachine() ? "" : " " + WebPages::Store());
}

}  // namespace state
