/*
 * Derives what the result screen shows from a finished game's stage, score and card. Rank, share
 * and foods come from the stage's score rows in the master tables, which are looked up again at
 * each call, so the answers follow the fields as they are at that moment.
 */
#include "state/puzzle/puzzle_result_model.h"

#include <fmt/format.h>

#include <algorithm>

#include "base/text.h"
#include "state/cards/card_data.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/reply/web_url_define.h"
#include "state/tables/master.h"
#include "state/tables/master_lookups.h"
#include "wire/rules/prizes.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_puzzle.h"

namespace state {
namespace {

std::vector<const wire::StageScore*> RanksOf(wire::Id<wire::Stage> stage) {
  return master::All(&wire::StageScore::_stage_id, stage);
}

}  // namespace

float PuzzleResultModel::RankShare() const {
  return wire::rules::RankShare(RanksOf(stage_id), score);
}

int PuzzleResultModel::Rank() const {
  const wire::StageScore* rank = wire::rules::RankOf(RanksOf(stage_id), score);
  // Without a matching row the rank is still 1, whereas FoodsWon then returns nothing.
  return rank ? rank->_rank : 1;
}

std::vector<PuzzleResultModel::Counter> PuzzleResultModel::FoodsWon() const {
  const auto* stage = master::Get<wire::Stage>(stage_id);
  const wire::StageScore* rank = wire::rules::RankOf(RanksOf(stage_id), score);
  if (!is_booked || !stage || !rank) return {};
  std::vector<wire::rules::Prize> prizes = wire::rules::PrizesAt(*rank, *stage);
  // Being stable, the partition moves the main food to the front and leaves the others in their
  // order.
  std::ranges::stable_partition(prizes, [&](const auto& prize) { return prize.piece == main_food_id; });
  std::vector<Counter> foods;
  for (const auto& [piece, count] : prizes) {
    if (const auto* row = master::Get(piece)) foods.push_back({row->_food_id, count});
  }
  return foods;
}

// From level 3 with 40 points to level 5 with 10, the difference is -30. If the steps from 3 and
// from 4 need 100 and 120, the result is 190. Within one level the loop adds nothing.
int PuzzleResultModel::ExpWon(const CardData& after) const {
  int exp = after.level_exp - card->level_exp;
  for (int level = card->level; level < after.level; ++level) exp += card->GetNextLevelExp(level);
  return exp;
}

std::string PuzzleResultModel::ScoreText() const {
  const UserInfo::Status& player = GameDataInfo::Inst().user->user_status;
  return fmt::format("{}で{}点を獲得！ カフェ名:{} Id:{} #ブラメルデン{}",
                     master::NameOf<wire::Stage>(stage_id), base::WithCommas(score), player.cafe_name,
                     player.user_token, Server::IsOnThisMachine() ? "" : " " + WebUrlDefine::StoreUrl());
}

}  // namespace state
