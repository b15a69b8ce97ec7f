#include "state/puzzle/puzzle_result_model.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/cards/character_data.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/reply/web_url_define.h"
#include "state/tables/master.h"
#include "state/tables/master_lookups.h"
#include "wire/rules/prizes.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_puzzle.h"

namespace game {
namespace {

std::vector<const wire::StageScore*> RanksOf(uint64_t stageId) {
  return master::All(&wire::StageScore::_stage_id, stageId);
}

}  // namespace

float PuzzleResultModel::RankShare() const {
  return wire::rules::RankShare(RanksOf(StageId), Score);
}

int PuzzleResultModel::Rank() const {
  const wire::StageScore* rank = wire::rules::RankOf(RanksOf(StageId), Score);
  return rank ? rank->_rank : 1;
}

std::vector<PuzzleResultModel::Counter> PuzzleResultModel::FoodsWon() const {
  const auto* stage = master::Get<wire::Stage>(StageId);
  const wire::StageScore* rank = wire::rules::RankOf(RanksOf(StageId), Score);
  if (!IsBooked || !stage || !rank) return {};
  std::vector<wire::rules::Prize> prizes = wire::rules::PrizesAt(*rank, *stage);
  std::ranges::stable_partition(prizes, [&](const auto& prize) { return prize.piece == MainFoodId; });
  std::vector<Counter> foods;
  for (const auto& [piece, count] : prizes) {
    if (const auto* row = master::Get(piece)) foods.push_back({row->_food_id, count});
  }
  return foods;
}

int PuzzleResultModel::ExpWon(const CharacterData& after) const {
  int exp = after.LvExp - Character->LvExp;
  for (int level = Character->Lv; level < after.Lv; ++level) exp += Character->GetNextLevelExp(level);
  return exp;
}

std::string PuzzleResultModel::ScoreText() const {
  const UserInfo::Status& player = GameDataInfo::Inst().User->UserStatus;
  return fmt::format("{}で{}点を獲得！ カフェ名:{} Id:{} #ブラメルデン {}",
                     master::NameOf<wire::Stage>(StageId), Score, player.CafeName, player.UserToken,
                     WebURLDefine::STORE_URL());
}

}  // namespace game
