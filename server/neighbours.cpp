/*
 * Plays the neighbours, who are players like others except that their id is in the neighbours
 * table. LiveOn creates such a player from its plan and lets it earn experience for the days gone
 * by, refurnishing the café when the level changes. SetKitchen then puts dishes on the stoves and
 * counters it finds there, so it needs the level and furniture that LiveOn has set.
 * HearFromNeighbours works from the other side: for a player past the tutorial it lets neighbours
 * accept requests, drop in and ask to be friends.
 */
#include "server/neighbours.h"

#include <algorithm>

#include "server/floor_plan.h"
#include "server/friends.h"
#include "server/helps.h"
#include "server/new_player.h"
#include "server/others.h"
#include "server/trays.h"
#include "server/wealth.h"
#include "wire/rules/game_day.h"

namespace server {
namespace {

using wire::SymbolDefine::FurnitureCategory;
using wire::SymbolDefine::Wealth;

// LiveOn holds neighbours at this level, with no experience towards the next.
constexpr int32_t kLastLevel = 17;
constexpr int32_t kLastRoom = 9;  // the squares for which the furniture is planned
// Half an hour; SetKitchen puts only dishes that take at least this long on a stove.
constexpr base::Span kSlowDish = base::Span::WholeSeconds(1800);

// Null for everybody who isn't a neighbour; the other functions tell the two apart by this.
const wire::Neighbour* PlanOf(const Tables& tables, wire::Id<wire::User> id) {
  return tables.neighbours.Find(&wire::Neighbour::_id, id);
}

void MoveIn(Player& player, const wire::Neighbour& plan) {
  // Comes first, since the deck that the cards below join is read from the user's row.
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
  for (const uint64_t costume :
       {plan._clothes_id, plan._skin_id, plan._brows_id, plan._eyes_id, plan._mouth_id, plan._hair_id}) {
    // The plan only names costumes. Which part of the body each one takes is read from its own
    // row, and that part is the key of what is worn.
    const int32_t part = player.tables.costumes.Get(costume)._equipable_type;
    player.worn.Own(&wire::UserEquipAvatarCostume::_equipable_type, part)._avatar_costume_id = costume;
  }
  for (const uint64_t card : {plan._first_card_id, plan._second_card_id, plan._third_card_id}) {
    // The card must be given before it joins the deck, because the deck needs the id of the
    // player's own card row.
    Give(player, static_cast<int32_t>(Wealth::Cards), card, 1);
    player.deck_members.Add({._user_cafe_deck_id = user._main_user_cafe_deck_id,
                             ._user_card_id = player.cards.Find(&wire::UserCard::_card_id, card)->_id,
                             ._card_id = card});
  }
}

// Furnishes the café as it is at the player's level. The kitchen begins anew.
void Rebuild(Player& player) {
  const Tables& tables = player.tables;
  // Dishes and trays point to pieces of furniture by row id, and those rows are replaced below, so
  // they all go together.
  for (const auto* row : player.cookings.Everything()) player.cookings.Remove(*row);
  for (const auto* row : player.trays.Everything()) player.trays.Remove(*row);
  for (const auto* row : player.placed.Everything()) player.placed.Remove(*row);
  wire::User& user = player.user.Change();
  const wire::Level* level = tables.levels.Find(&wire::Level::_level, user._lv);
  user._add_cafe_space_count = level ? level->_add_cafe_space_limit : 0;
  // The squares by which the room is smaller than the planned one. If the first space has 5 and
  // the level adds 2, less is 9 - 5 - 2 = 2, and a piece planned at x 6 stands at 4.
  const int32_t less = kLastRoom - tables.spaces.begin()->get()->_spaces_num - user._add_cafe_space_count;
  for (const auto* piece :
       tables.neighbour_furniture.Where(&wire::NeighbourFurniture::_neighbour_id, player.id)) {
    if (piece->_lv > user._lv) continue;
    player.placed.Add({._furniture_id = piece->_furniture_id,
                       ._position_x = piece->_position_x - less,
                       ._position_y = piece->_position_y - less,
                       ._direction = piece->_direction});
  }
  // Runs after the loop, when all chairs and tables are in place.
  PairChairs(player);
}

// The time in which somebody without practice cooks it.
base::Span TimeOf(const Player& player, const wire::Dish& dish) {
  for (const wire::Grade* grade : player.tables.grades.Where(&wire::Grade::_dish_id, dish._id)) {
    if (grade->_grade_type == 0) return grade->_create_end_time;
  }
  // Without a grade of type 0 the time is empty, so SetKitchen doesn't take the dish for a slow
  // one.
  return {};
}

void PutOnStove(Player& player, wire::Id<wire::UserCafeFurniture> stove,
                const std::vector<const wire::Dish*>& dishes) {
  const auto on_it = player.cookings.Where(&wire::UserCooking::_user_cafe_furniture_id, stove);
  // What still cooks is left alone, so repeated calls don't change the dish. Finished dishes are
  // removed and make way for a new one.
  if (!on_it.empty() && on_it.back()->_cooking_end_time > player.now) return;
  for (const wire::UserCooking* done : on_it) player.cookings.Remove(*done);
  const wire::Dish& dish = *player.chance.Pick(dishes);
  const base::Span time = TimeOf(player, dish);
  // Pretends that the dish was begun a while ago, with 10 to 60 percent of its time gone. For 3600
  // seconds and a draw of 25, it started 900 seconds ago and is ready in 2700.
  const auto gone = static_cast<int64_t>(time.TotalSeconds() * player.chance.Draw(10, 60) / 100);
  const base::DateTime start = player.now - base::Span::WholeSeconds(gone);
  player.cookings.Add({._user_cafe_furniture_id = stove,
                       ._dish_id = dish._id,
                       ._cooking_start_time = start,
                       ._cooking_end_time = start + time,
                       ._cooking_num = dish._create_num,
                       ._cooking_add_num = dish._create_num});
}

void PutOnCounter(Player& player, wire::Id<wire::UserCafeFurniture> counter,
                  const std::vector<const wire::Dish*>& dishes) {
  const auto* tray = player.trays.Find(&wire::UserTrayService::_user_cafe_furniture_id, counter);
  // A tray is filled anew only when it is empty, with 40 to 120 of one dish.
  if (tray && DishesLeft(player, *tray) > 0) return;
  ClearTray(player, counter);
  FillTray(player, counter, player.chance.Pick(dishes)->_id, player.chance.Draw(40, 120));
}

// From half to one and a half of the usual pause after `last`, and never at night.
base::DateTime NextCall(Player& player, base::DateTime last, base::Span usual) {
  const auto seconds = static_cast<int32_t>(usual.TotalSeconds());
  // For a usual pause of 3600 seconds this draws between 1800 and 5400.
  const base::DateTime next =
      last + base::Span::WholeSeconds(player.chance.Draw(seconds / 2, seconds + seconds / 2));
  const base::DateTime morning = next.Midnight() + base::Span::WholeSeconds(7 * 3600);
  const base::DateTime night = next.Midnight() + base::Span::WholeSeconds(23 * 3600);
  // Calls fall between 7 and 23 o'clock. One at 3:00 moves to 7:00 of the same day, one at 23:30
  // to 7:00 of the next.
  if (next < morning) return morning;
  return next < night ? next : morning + base::Span::WholeSeconds(24 * 3600);
}

// The neighbours who are friends, or those who aren't.
std::vector<Player*> Callers(Player& player, bool friends) {
  std::vector<Player*> callers;
  for (const auto& neighbour : player.tables.neighbours) {
    if (AreFriends(player, neighbour->_id) == friends) callers.push_back(&OpenOther(player, neighbour->_id));
  }
  return callers;
}

// A neighbour looks in, and helps in the kitchen or greets the staff.
void Call(Player& player, Player& caller, base::DateTime when) {
  wire::User& who = caller.user.Change();
  // The visit may be dated earlier than the last login, which must not move back.
  who._last_login_datetime = std::max(who._last_login_datetime, when);
  for (const wire::UserCooking* cooking : player.cookings.Everything()) {
    // The first dish that can be sped up ends the visit. If there is none, one of the staff is
    // greeted instead, if there are any.
    if (SpeedUp(player, cooking->_id, caller.id, when)) return;
  }
  const auto staff = Staff(player);
  if (!staff.empty()) Greet(player, player.chance.Pick(staff)->_user_card_id, caller.id, when);
}

// Each asks once, and only one at a time.
void AskOnce(Player& player, Player& caller) {
  auto& asked = player.neighbour_calls.Change()._asked;
  // The list may be unset, and is made an empty one before it is searched and added to.
  if (!asked) asked.clear();
  const bool one_waits = std::ranges::any_of(player.received_requests.Everything(), [&](const auto* row) {
    return PlanOf(player.tables, row->_user_id);
  });
  if (one_waits || std::ranges::count(asked, caller.id) ||
      MayAsk(caller, player) != ResponseCode::BaseSuccess)
    return;
  // Remembered for good, so this neighbour doesn't ask again even if the player declines.
  asked.push_back(caller.id);
  AskToBeFriends(caller, player);
}

void AnswerRequests(Player& player) {
  for (const wire::UserFriendRequest* sent : player.sent_requests.Everything()) {
    if (!PlanOf(player.tables, sent->_target_user_id)) continue;
    Player& neighbour = OpenOther(player, sent->_target_user_id);
    const auto* got = neighbour.received_requests.Find(&wire::UserReceivedFriendRequest::_user_id, player.id);
    // The neighbour accepts once the request has waited for neighbour_accepts and both sides have
    // room. Until then it stays, and the next call looks again.
    if (got && got->_asked + player.tables.neighbour_accepts <= player.now && HasRoomForFriend(player) &&
        HasRoomForFriend(neighbour))
      BecomeFriends(player, neighbour);
  }
}

}  // namespace

bool IsNeighbour(const Player& player) {
  return PlanOf(player.tables, player.id);
}

void LiveOn(Player& player) {
  const wire::Neighbour* plan = PlanOf(player.tables, player.id);
  if (!plan) return;
  const bool is_new = !player.user.Exists();
  if (is_new) MoveIn(player, *plan);
  wire::User& user = player.user.Change();
  const base::DateTime today = wire::rules::GameDay(player.now);
  // Whole game days since the last login. After 3 days with a daily experience of 200, EarnExp
  // gets 600.
  const auto days = static_cast<int64_t>(
      (today - wire::rules::GameDay(user._last_login_datetime)).TotalSeconds() / (24 * 3600));
  // Has lived this day already, so asking again on the same day changes nothing.
  if (!is_new && days <= 0) return;
  // Kept for the comparison below, since EarnExp can raise the level in the user's row.
  const int32_t level = user._lv;
  EarnExp(player, is_new ? plan->_exp : days * plan->_daily_exp);
  if (user._lv >= kLastLevel) {
    user._lv = kLastLevel;
    user._exp = 0;
  }
  if (!is_new) user._last_login_datetime = today;
  // Rebuilding empties the kitchen, so it is done only for a new café or a new level. At the last
  // level the cap restores the old value, and the café stays.
  if (is_new || user._lv != level) Rebuild(player);
}

void SetKitchen(Player& player) {
  if (!IsNeighbour(player)) return;
  std::vector<const wire::Dish*> dishes, slow;
  for (const auto& dish : player.tables.dishes) {
    // Takes dishes of type 0 that the neighbour's level allows.
    if (dish->_type != 0 || dish->_need_lv > player.user->_lv) continue;
    dishes.push_back(dish.get());
    if (TimeOf(player, *dish) >= kSlowDish) slow.push_back(dish.get());
  }
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    const int32_t category = player.tables.furniture.Get(piece->_furniture_id)._category;
    // Stoves get slow dishes, so that there is something left to speed up; a stove stays as it is
    // if the level has no slow dish yet. Counters take any dish of the list.
    if (FurnitureCategory::Stove == category && !slow.empty()) PutOnStove(player, piece->_id, slow);
    if (FurnitureCategory::CateringTable == category) PutOnCounter(player, piece->_id, dishes);
  }
}

void HearFromNeighbours(Player& player) {
  if (!player.user->_first_tutorial_finished_flag) return;
  AnswerRequests(player);
  const Tables& tables = player.tables;
  // The first time only sets the dates, and nobody calls yet. The assignment replaces the whole
  // row, so the row's id is handed over.
  if (!player.neighbour_calls.Exists()) {
    player.neighbour_calls.Change() = {._id = player.neighbour_calls->_id,
                                       ._next_friend = NextCall(player, player.now, tables.neighbour_friend),
                                       ._next_stranger = player.now + tables.neighbour_first,
                                       ._next_call = player.now + tables.neighbour_asks};
    return;
  }
  // Both kinds of callers share this; `next` picks the date that belongs to the kind.
  const auto look_in = [&](base::DateTime wire::UserNeighbourCalls::*next, base::Span pause, bool friends) {
    const base::DateTime when = (*player.neighbour_calls).*next;
    if (when > player.now) return;
    // Counts from now and not from the missed date, so after days away one caller comes and not a
    // whole queue. It is set even if nobody can call, so the next try waits for a full pause.
    player.neighbour_calls.Change().*next = NextCall(player, player.now, pause);
    const std::vector<Player*> callers = Callers(player, friends);
    if (callers.empty()) return;
    Player& caller = *player.chance.Pick(callers);
    // The visit bears the date for which it was planned, which may lie well in the past.
    Call(player, caller, when);
    if (!friends) AskOnce(player, caller);
  };
  look_in(&wire::UserNeighbourCalls::_next_friend, tables.neighbour_friend, true);
  look_in(&wire::UserNeighbourCalls::_next_stranger, tables.neighbour_stranger, false);
}

}  // namespace server
