// Puzzles: hearts, stages and prizes.

#include "wire/api/puzzle.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <cstdint>
#include <set>
#include <string>
#include <string_view>

#include "base/text.h"
#include "server/answers/requests.h"
#include "server/rules/card_growth.h"
#include "server/rules/festivals.h"
#include "server/rules/missions.h"
#include "server/rules/numbers.h"
#include "server/rules/wealth.h"
#include "wire/rules/hearts.h"
#include "wire/rules/prizes.h"

namespace server {
namespace {

using wire::Wealth;
using Limits = wire::values::Puzzle;

// Higher than what skills can find in one game.
constexpr int32_t kMostMainFood = 99;
// Higher than what anybody can use in one game.
constexpr int32_t kMostUses = 99;

// Hearts recover with time, but the row holds only the number at the last change and the time from
// which recovery counts. This brings both up to date and then takes the cost.
void SpendHearts(Player& player, int32_t hearts) {
  wire::User& user = player.user.Change();
  const int32_t there =
      wire::rules::HeartsNow(user._puzzle_stamina, user._puzzle_stamina_last_recover_datetime, player.now);
  // Compares with the recovered number, not the stored one, which may be lower.
  RefuseIf(there < hearts, ResponseCode::PuzzleNotStaminaNum);
  // Partial recovery of a heart isn't lost.
  const int64_t back = there - user._puzzle_stamina;
  // Moves the start forward by whole hearts only. With 2 stored and 4 there now, it moves by two
  // recovery times, and the time already waited for the fifth heart still counts. At the maximum
  // nothing was recovering, so the wait begins now.
  user._puzzle_stamina_last_recover_datetime =
      there >= Limits::StaminaMax ? player.now
                                  : user._puzzle_stamina_last_recover_datetime +
                                        base::Duration{back * Limits::RecoverTimePerStamina.ticks};
  // Stores the recovered hearts less the cost: with 4 there and a cost of 1, this becomes 3. It
  // must follow the lines above, which need the old number.
  user._puzzle_stamina = there - hearts;
}

// The items to use, as "[1,3]". Those that the player doesn't own are bought.
std::set<uint64_t> TakeItems(Player& player, const std::string& list) {
  const auto ids = ReadNumbers(list);
  // Text that can't be read as a list gets a different code from a readable list with a wrong item
  // in it.
  RefuseIf(!ids, ResponseCode::BaseInputError);
  std::set<uint64_t> taken;
  for (uint64_t id : *ids) {
    const wire::ItemPuzzle* item = player.tables.puzzle_items.Find(id);
    // Each item can be used once per game: in "[1,1]" the second 1 is already in the set and is
    // refused.
    RefuseIf(!item || !taken.insert(id).second, ResponseCode::BaseInvalidRequestParam);
    // An owned item is used up first. Only without one does the player pay friend points, and the
    // item then never enters the stock.
    if (CountOf(player, Wealth::ItemPuzzles, id) > 0) {
      PayItem(player, Wealth::ItemPuzzles, id, 1);
    } else {
      PayFriendPoints(player, item->_need_friend_point);
    }
    // Counts for missions whether the item was owned or bought.
    Did(player, Deed::TakeItem, id);
  }
  return taken;
}

wire::ResponsePuzzleStart Start(Player& player, const wire::RequestPuzzleStart& request) {
  const wire::Stage* stage = player.tables.stages.Find(request._stage_id);
  // Short-circuits on an unknown stage, so the level is read only from one that exists.
  RefuseIf(!stage || stage->_release_lv > player.user->_lv, ResponseCode::BaseInvalidRequestParam);
  RefuseIf(!IsInSeason(player, player.tables.event_stages, &wire::EventStage::_stage_id, stage->_id),
           ResponseCode::PuzzleExpiredStage);
  player.cards.Get(player.user->_puzzle_user_card_id);  // refuses if the player has no puzzle partner
  SpendHearts(player, stage->_cost);
  const std::set<uint64_t> items = TakeItems(player, request._item_list);
  wire::UserPuzzleStatus& puzzle = player.puzzle.Change();
  puzzle._stage_id = stage->_id;
  // Stored as "1,3", without brackets. ExpFactor splits it at the commas when the game ends, so
  // the two formats must stay the same.
  puzzle._used_item_id = fmt::format("{}", fmt::join(items, ","));
  puzzle._start_date_time = player.now;
  // Makes the purchase of more time available again for the new game.
  player.puzzle_play.Change()._continued = false;
  // Marks a game as running. Result and Continue refuse without it, and they take the stage from
  // the puzzle row written above.
  player.user.Change()._puzzle_flag = true;
  player.user.Change()._stage_id = stage->_id;
  return {player.user.Share(), player.items.Changed()};
}

// If there is no room for it, puts the rest into the present box.
void GiveFood(Player& player, wire::Id<wire::Food> food, int32_t count) {
  wire::UserFood& row = player.foods.GetOrAdd(&wire::UserFood::_food_id, food);
  // Takes only what fits below the limit. With room for 5 and a count of 8, 5 go into stock and 3
  // into the present box.
  const int32_t taken = std::min(count, wire::values::Food::OneStockLimit - row._num);
  row._num += taken;
  row._last_get_time = player.now;
  if (taken < count) {
    SendPresent(player, wire::PresentRewardable::TooMany, 0, Wealth::Foods, food, count - taken);
  }
  // Missions count all the food won, including the part sent to the present box.
  Did(player, Deed::WinFood, food, count);
}

void GiveWonFood(Player& player, const wire::Stage& stage, const wire::StageScore& rank,
                 const wire::RequestPuzzleResult& result) {
  // The prizes are counted in puzzle pieces, and each piece stands for a food in the vegetable
  // table.
  for (const auto& [piece, count] : wire::rules::PrizesAt(rank, stage)) {
    const auto food = player.tables.veges.Get(piece)._food_id;
    const bool is_main = food == static_cast<uint64_t>(result._main_food_id);
    // The game reports how much main food its skills found, so the number is kept between 0 and
    // the constant. With a prize of 4 and a report of 120, the player gets 4 + 99 = 103. Main food
    // that isn't among the prizes gives nothing.
    GiveFood(player, food, count + (is_main ? std::clamp(result._main_food_num, 0, kMostMainFood) : 0));
  }
}

// Returns a percentage, not a multiplier: items with 20 and 30 percent give 150. The bonuses are
// added, not multiplied with each other. The caller divides by 100.
int32_t ExpFactor(const Player& player, const std::string& items) {
  float percent = 100;
  for (std::string_view id : base::Split(items, ',')) {
    const auto* item = player.tables.puzzle_items.Find(base::ReadNumber<uint64_t>(id).value_or(0));
    // An id without an item adds no bonus and doesn't stop the result.
    if (item) percent += item->_up_card_exp_pct;
  }
  return static_cast<int32_t>(percent);
}

int32_t KeepScore(Player& player, wire::Id<wire::Stage> stage, int32_t score) {
  wire::UserStage& row = player.stages.GetOrAdd(&wire::UserStage::_stage_id, stage);
  // Read before the update, because the reply to Result needs the earlier high score.
  const int32_t before = row._high_score;
  row._high_score = std::max(before, score);
  row._week_high_score = std::max(row._week_high_score, score);
  // Only a higher score moves the record, so an equal score on another stage leaves the stage of
  // the record as it was.
  if (score > player.user->_max_high_score) {
    player.user.Change()._max_high_score = score;
    player.user.Change()._max_high_score_stage_id = stage;
  }
  return before;
}

// The stage of the current game; refuses if there is none.
const wire::Stage& PlayedStage(const Player& player) {
  RefuseIf(!player.user->_puzzle_flag, ResponseCode::BaseInvalidRequestParam);
  return player.tables.stages.Get(player.puzzle->_stage_id);
}

wire::ResponsePuzzleResult Result(Player& player, const wire::RequestPuzzleResult& request) {
  const wire::Stage& stage = PlayedStage(player);
  RefuseIf(stage._id != request._stage_id, ResponseCode::BaseInvalidRequestParam);
  // Ends the game. A second Result is then refused by PlayedStage, so one start can't give prizes
  // twice.
  player.user.Change()._puzzle_flag = false;
  const auto ranks = player.tables.stage_scores.Where(&wire::StageScore::_stage_id, stage._id);
  // Must come before the maximum is taken, which needs at least one rank.
  RefuseIf(ranks.empty(), ResponseCode::BaseMasterError);
  // The server can't verify a score without the board, so it limits it to what is humanly possible.
  const int32_t best = std::ranges::max(ranks, {}, &wire::StageScore::_boundary_score)->_boundary_score;
  const int32_t score = std::clamp(request._score, 0, best * player.tables.highest_score);
  // Uses the limited score, as do the high score and the missions below.
  const wire::StageScore* rank = wire::rules::RankOf(ranks, score);
  RefuseIf(!rank, ResponseCode::BaseMasterError);

  GiveWonFood(player, stage, *rank, request);
  const wire::UserCard& partner = player.cards.Get(player.user->_puzzle_user_card_id);
  // Multiplies before dividing to lose less in whole numbers: 40 experience at 150 percent gives
  // 60, and 5 gives 7.
  GainExp(player, player.cards.Change(partner),
          rank->_get_exp * ExpFactor(player, player.puzzle->_used_item_id) / 100);
  const int32_t before = KeepScore(player, stage._id, score);
  Did(player, Deed::Play, stage._id);
  Did(player, Deed::Score, stage._id, 1, score);
  // The counts come from the game, so they are capped before they reach the missions.
  Did(player, Deed::UseSkill, stage._id, std::min(request._skill_play_count, kMostUses));
  Did(player, Deed::UseBomb, stage._id, std::min(request._bom_play_count, kMostUses));
  return {player.foods.All(), before, player.user.Share(), player.cards.Share(partner)};
}

wire::ResponsePuzzleContinuePuzzle Continue(Player& player, const wire::RequestPuzzleContinuePuzzle&) {
  // Buys more time, once per game.
  RefuseIf(wire::rules::CountsChains(PlayedStage(player)) || player.puzzle_play->_continued,
           ResponseCode::BaseInvalidRequestParam);
  PayGems(player, Limits::ContinueConsumeGem);
  // Stays set until Start clears it, so a second purchase in this game is refused.
  player.puzzle_play.Change()._continued = true;
  return {player.user.Share()};
}

wire::ResponsePuzzleSetPuzzleCard SetPuzzleCard(Player& player,
                                                const wire::RequestPuzzleSetPuzzleCard& request) {
  // Looks the card up among the player's own before storing its id. Start and Result rely on this
  // id to find the partner.
  player.user.Change()._puzzle_user_card_id = player.cards.Get(request._user_card_id)._id;
  return {player.user.Share()};
}

wire::ResponsePuzzleGet Get(Player& player, const wire::RequestPuzzleGet&) {
  return {player.stages.All()};
}

wire::ResponsePuzzleRecoverPuzzleStamina RecoverStamina(Player& player,
                                                        const wire::RequestPuzzleRecoverPuzzleStamina&) {
  const wire::User& user = *player.user;
  // Counts recovered hearts too, so a player whose hearts have filled up by waiting is refused
  // before any gems are paid.
  const int32_t hearts =
      wire::rules::HeartsNow(user._puzzle_stamina, user._puzzle_stamina_last_recover_datetime, player.now);
  RefuseIf(hearts >= Limits::StaminaMax, ResponseCode::PuzzleStaminaFull);
  PayGems(player, Limits::RecoverStaminaCostGem);
  // Fills up to the maximum whatever was left, at the same price for one missing heart as for all.
  player.user.Change()._puzzle_stamina = Limits::StaminaMax;
  return {player.user.Share()};
}

}  // namespace

// Add finds the request type from each function's second parameter, so the short names used here
// don't matter to the game.
void AddPuzzle(Requests& requests) {
  requests.Add(Start);
  requests.Add(Result);
  requests.Add(Continue);
  requests.Add(SetPuzzleCard);
  requests.Add(Get);
  requests.Add(RecoverStamina);
}

}  // namespace server
