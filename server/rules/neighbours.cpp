/*
 * Creates neighbours from their rows in the tables, lets them grow and keeps their kitchens busy.
 * LiveOn opens the café of a new neighbour or adds the experience of the days since the last
 * update, and furnishes the café anew when the level changes. SetKitchen works on the furniture
 * that this leaves behind, so LiveOn has to have run first. Nothing happens between calls: elapsed
 * days are computed from the last login, and dishes are given start times in the past.
 */
#include "server/rules/neighbours.h"

#include <cstdint>
#include <vector>

#include "server/rules/floor_plan.h"
#include "server/rules/new_player.h"
#include "server/rules/trays.h"
#include "server/rules/wealth.h"
#include "wire/rules/game_day.h"

namespace server {
namespace {

using wire::FurnitureCategory;
using wire::Wealth;

constexpr int32_t kLastLevel = 17;
// Stoves only get dishes that take at least this long, half an hour.
constexpr base::Duration kSlowDish = base::Duration::WholeSeconds(1800);

// Plans share their ids with the players they describe, so finding one is also the test for being
// a neighbour.
const wire::Neighbour* PlanOf(const Tables& tables, wire::Id<wire::User> id) {
  return tables.neighbours.Find(&wire::Neighbour::_id, id);
}

// OpenCafe must come first, because it overwrites the whole user row and creates the deck to which
// the three cards are added.
void MoveIn(Player& player, const wire::Neighbour& plan) {
  OpenCafe(player);
  wire::User& user = player.user.Change();
  user._user_name = plan._user_name;
  user._cafe_name = plan._cafe_name;
  user._one_word_message = plan._one_word_message;
  user._max_high_score = plan._best_score;
  user._max_high_score_stage_id = plan._best_stage_id;
  user._first_tutorial_finished_flag = true;
  user._last_login_datetime = player.now;
  player.cafe.Change()._floor_furniture_id = plan._floor_furniture_id;
  player.cafe.Change()._wall_furniture_id = plan._wall_furniture_id;
  for (const auto costume :
       {plan._clothes_id, plan._skin_id, plan._brows_id, plan._eyes_id, plan._mouth_id, plan._hair_id}) {
    const int32_t part = player.tables.costumes.Get(costume)._equipable_type;
    // Replaces what OpenCafe put on the same part of the body, so that one costume is worn per
    // part.
    player.worn.GetOrAdd(&wire::UserEquipAvatarCostume::_equipable_type, part)._avatar_costume_id = costume;
  }
  for (const auto card : {plan._first_card_id, plan._second_card_id, plan._third_card_id}) {
    // The card has to be owned before it joins the deck, since the member refers to the player's
    // own row for it.
    Give(player, Wealth::Cards, card, 1);
    player.deck_members.Add({._user_cafe_deck_id = user._main_user_cafe_deck_id,
                             ._user_card_id = player.cards.Find(&wire::UserCard::_card_id, card)->_id,
                             ._card_id = card});
  }
}

// Furnishes the café for the player's level and clears the kitchen.
void Rebuild(Player& player) {
  const Tables& tables = player.tables;
  // Cookings and trays refer to placed furniture by id, and all of that is replaced here.
  for (const auto* row : player.cookings.Everything()) player.cookings.Remove(*row);
  for (const auto* row : player.trays.Everything()) player.trays.Remove(*row);
  for (const auto* row : player.placed.Everything()) player.placed.Remove(*row);
  wire::User& user = player.user.Change();
  const wire::Level* level = tables.levels.Find(&wire::Level::_level, user._lv);
  user._add_cafe_space_count = level ? level->_add_cafe_space_limit : 0;
  const int32_t room = (*tables.spaces.begin())->_spaces_num + user._add_cafe_space_count;
  // The layout is drawn for the largest room. If that were 20 squares and the room had 14, less
  // would be 6, and a piece at 8 would move to 2.
  const int32_t less =
      wire::kNeighbourRoom - room;  // squares are counted from the street, where the room grows
  for (const auto* piece :
       tables.neighbour_furniture.Where(&wire::NeighbourFurniture::_neighbour_id, player.id)) {
    if (piece->_lv > user._lv) continue;
    player.placed.Add({._furniture_id = piece->_furniture_id,
                       ._position_x = piece->_position_x - less,
                       ._position_y = piece->_position_y - less,
                       ._direction = piece->_direction});
  }
  // Chairs are paired last, when all pieces have been placed.
  PairChairs(player);
}

// The cooking time at the lowest grade.
base::Duration TimeOf(const Player& player, const wire::Dish& dish) {
  for (const wire::Grade* grade : player.tables.grades.Where(&wire::Grade::_dish_id, dish._id)) {
    if (grade->_grade_type == 0) return grade->_create_end_time;
  }
  return {};
}

// Leaves a dish alone while it is cooking, and clears finished ones before starting another.
void PutOnStove(Player& player, wire::Id<wire::UserCafeFurniture> stove,
                const std::vector<const wire::Dish*>& dishes) {
  const auto on_it = player.cookings.Where(&wire::UserCooking::_user_cafe_furniture_id, stove);
  if (!on_it.empty() && on_it.back()->_cooking_end_time > player.now) return;
  for (const wire::UserCooking* done : on_it) player.cookings.Remove(*done);
  const wire::Dish& dish = *player.chance.Pick(dishes);
  const base::Duration time = TimeOf(player, dish);
  // The dish is already partly cooked. For one of 3600 seconds and a draw of 25, 900 seconds have
  // gone by and it ends in 2700.
  const auto gone = static_cast<int64_t>(time.TotalSeconds() * player.chance.Draw(10, 60) / 100);
  const base::DateTime start = player.now - base::Duration::WholeSeconds(gone);
  player.cookings.Add({._user_cafe_furniture_id = stove,
                       ._dish_id = dish._id,
                       ._cooking_start_time = start,
                       ._cooking_end_time = start + time,
                       ._cooking_num = dish._create_num,
                       ._cooking_add_num = dish._create_num});
}

// A tray with dishes left stays as it is; an empty one is cleared before it is filled again.
void PutOnCounter(Player& player, wire::Id<wire::UserCafeFurniture> counter,
                  const std::vector<const wire::Dish*>& dishes) {
  const auto* tray = player.trays.Find(&wire::UserTrayService::_user_cafe_furniture_id, counter);
  if (tray && DishesLeft(player, *tray) > 0) return;
  ClearTray(player, counter);
  FillTray(player, counter, player.chance.Pick(dishes)->_id, player.chance.Draw(40, 120));
}

}  // namespace

bool IsNeighbour(const Tables& tables, wire::Id<wire::User> player) {
  return PlanOf(tables, player);
}

void LiveOn(Player& player) {
  const wire::Neighbour* plan = PlanOf(player.tables, player.id);
  if (!plan) return;
  // Must be read before MoveIn, which creates the user row.
  const bool is_new = !player.user.Exists();
  if (is_new) MoveIn(player, *plan);
  wire::User& user = player.user.Change();
  const base::DateTime today = wire::rules::GameDay(player.now);
  // Counts changes of the game day, not spans of 24 hours. Three days at a daily 200 bring 600
  // experience in a single step.
  const auto days = static_cast<int64_t>(
      (today - wire::rules::GameDay(user._last_login_datetime)).TotalSeconds() / (24 * 3600));
  if (!is_new && days <= 0) return;
  // Kept for comparison with the level after the cap. A neighbour already at the last level is set
  // back to it, so the café isn't rebuilt every day.
  const int32_t level = user._lv;
  EarnExp(player, is_new ? plan->_exp : days * plan->_daily_exp);
  if (user._lv >= kLastLevel) {
    user._lv = kLastLevel;
    user._exp = 0;
  }
  if (!is_new) user._last_login_datetime = today;
  if (is_new || user._lv != level) Rebuild(player);
}

// Counters may get any ordinary dish the level allows, stoves only the slow ones among them;
// without a slow dish the stoves stay untouched.
void SetKitchen(Player& player) {
  if (!IsNeighbour(player.tables, player.id)) return;
  std::vector<const wire::Dish*> dishes, slow;
  for (const auto& dish : player.tables.dishes) {
    if (dish->_type != 0 || dish->_need_lv > player.user->_lv) continue;
    dishes.push_back(dish.get());
    if (TimeOf(player, *dish) >= kSlowDish) slow.push_back(dish.get());
  }
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    const int32_t category = player.tables.furniture.Get(piece->_furniture_id)._category;
    if (category == FurnitureCategory::Stove && !slow.empty()) PutOnStove(player, piece->_id, slow);
    if (category == FurnitureCategory::CateringTable) PutOnCounter(player, piece->_id, dishes);
  }
}

}  // namespace server
