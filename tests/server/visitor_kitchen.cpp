// How the simulated player cooks and gathers food.

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <functional>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "tests/server/visitor.h"
#include "wire/api/cooking.h"
#include "wire/api/item.h"
#include "wire/api/puzzle.h"
#include "wire/api/tray_service.h"

namespace server {
namespace {

constexpr uint64_t kLid = 101;  // ItemCafe that finishes a cooking

// The row with this value in a field, or null.
template <typename Record, typename Value>
const Record* Find(const wire::List<Record>& rows, Value Record::*field, std::type_identity_t<Value> value) {
  // The value's type follows from the field alone, so that callers can pass anything that converts
  // to it. The result points into the list's own row, and is valid only as long as that row
  // exists.
  const auto row = std::ranges::find_if(rows, [&](const auto& each) { return (*each).*field == value; });
  return row == rows.end() ? nullptr : row->get();
}

// The number in that row; 0 if there is none.
template <typename Record, typename What>
int32_t Count(const wire::List<Record>& rows, What Record::*field, std::type_identity_t<What> what) {
  const Record* row = Find(rows, field, what);
  return row ? row->_num : 0;
}

}  // namespace

bool Visitor::IsCold(const wire::UserCafeFurniture* stove) const {
  // A finished dish that hasn't been collected still occupies its stove.
  return !Find(cafe_->_user_cooking_list, &wire::UserCooking::_user_cafe_furniture_id, stove->_id);
}

int32_t Visitor::ColdStoves() const {
  return static_cast<int32_t>(
      std::ranges::count_if(Pieces(Category::Stove), std::bind_front(&Visitor::IsCold, this)));
}

int64_t Visitor::Collect() {
  for (const auto& cooking : cafe_->_user_cooking_list) {
    // If a finished dish is refused, the next one is tried.
    if (cooking->_cooking_end_time <= town_.now && Works(wire::RequestCookingGet{cooking->_id})) return 4;
  }
  return 0;
}

// Puts dishes that nobody has ordered on the trays, most expensive first.
int64_t Visitor::Serve() {
  std::vector<std::tuple<int32_t, int32_t, wire::Id<wire::Dish>>> spare;
  for (const auto& dish : cafe_->_user_dish_list) {
    // With 10 in stock and 4 wanted, 6 are spare. Looking up a dish that nobody wants adds it to
    // wanted_ with 0, which Ordered ignores, since no stock is below 0.
    const int32_t count = dish->_num - wanted_[dish->_dish_id];
    if (count > 0)
      spare.emplace_back(count * tables_.dishes.Get(dish->_dish_id)._price, count, dish->_dish_id);
  }
  // Compares the worth of the whole pile, not the price of one dish: 3 dishes for 20 coins (60)
  // come before 10 for 5 (50).
  std::ranges::sort(spare, std::greater());
  for (const auto& [worth, count, dish] : spare) {
    for (const auto* counter : Pieces(Category::CateringTable)) {
      if (Works(wire::RequestTrayServiceSetFromStock{counter->_id, dish, count})) return 4;
    }
  }
  return 0;
}

// Ordered dishes that aren't cooking yet.
std::vector<const wire::Dish*> Visitor::Ordered() const {
  std::vector<const wire::Dish*> ordered;
  for (const auto& [dish, count] : wanted_) {
    int32_t coming = Count(cafe_->_user_dish_list, &wire::UserDish::_dish_id, dish);
    // What is on the stoves counts like stock. If 10 are wanted, 4 are there and 5 are cooking,
    // the dish is still missing; with 6 cooking it isn't.
    for (const auto& cooking : cafe_->_user_cooking_list)
      coming += cooking->_dish_id == dish ? cooking->_cooking_add_num : 0;
    if (coming < count) ordered.push_back(tables_.dishes.Find(dish));
  }
  return ordered;
}

Visitor::Foods Visitor::FoodsFor(const std::vector<const wire::Dish*>& dishes) const {
  Foods foods;
  for (const wire::Dish* dish : dishes) {
    // Counts one cooking of each dish, and adds up foods that several dishes share.
    for (const auto* need : tables_.need_foods.Where(&wire::NeedFood::_dish_id, dish->_id))
      foods[need->_selectable_id] += need->_num;
  }
  return foods;
}

base::Duration Visitor::TimeOf(const wire::Dish& dish) const {
  // The time depends on the player's grade for this dish. Without any practice, the grade is
  // looked up by the dish itself. Despite its name, _create_end_time is a duration.
  const auto* practice = Find(cafe_->_user_grade_list, &wire::UserGrade::_dish_id, dish._id);
  const auto* grade = practice ? tables_.grades.Find(practice->_grade_id)
                               : tables_.grades.Find(&wire::Grade::_dish_id, dish._id);
  return grade->_create_end_time;
}

// Fills a stove with a dish that will be ready in time: before the end of a long visit, or for the next one.
// Ordered dishes come first, may take longer during an absence, and their foods are reserved.
int64_t Visitor::Cook() {
  const auto ordered = Ordered();
  Foods kept = FoodsFor(ordered);
  std::vector<std::pair<double, const wire::Dish*>> choices;
  for (const auto& dish : tables_.dishes) {
    const bool is_ordered = std::ranges::count(ordered, dish.get());
    const Foods foods = FoodsFor({dish.get()});
    const bool has_all = std::ranges::all_of(foods, [&](const auto& food) {
      const int32_t there = Count(cafe_->_user_food_list, &wire::UserFood::_food_id, food.first);
      // Other dishes must leave enough for the ordered ones: with 10 of a food there and 4 kept, a
      // recipe that needs 7 is out, unless it was ordered itself.
      return there >= food.second + (is_ordered ? 0 : kept[food.first]);
    });
    if (dish->_need_lv > user_->_lv || !has_all) continue;
    // In a long visit, the income per minute counts, otherwise the income per food.
    double cost = Stays() ? TimeOf(*dish).TotalSeconds() + 60 : 8;
    for (const auto& [food, count] : foods) cost += Stays() ? 0 : count;
    // For example, 10 dishes at a price of 6 without event points are worth 100. In a long visit,
    // 240 seconds of cooking make the cost 300 and the result 0.33; otherwise 12 foods make it 20
    // and the result 5.
    const double worth = dish->_create_num * (dish->_price + 4 + 2 * dish->_event_point) / cost;
    // The factor puts ordered dishes ahead of the others without losing the order among
    // themselves.
    choices.emplace_back(is_ordered ? 1000 * worth : worth, dish.get());
  }
  // Compares only the worth, so that equal dishes stay in the order of the table instead of being
  // sorted by their addresses.
  std::ranges::stable_sort(choices, std::greater(), [](const auto& choice) { return choice.first; });
  for (const auto* stove : Pieces(Category::Stove)) {
    // A stove can have several cookings in a row, and a new one starts when the last of them ends.
    base::DateTime start = town_.now;
    for (const auto& cooking : cafe_->_user_cooking_list) {
      if (cooking->_user_cafe_furniture_id == stove->_id) start = std::max(start, cooking->_cooking_end_time);
    }
    for (const auto& [worth, dish] : choices) {
      // If the stove is busy for 5 more minutes, a dish that takes 10 is ready in 15, which is too
      // late for a player who leaves in 12.
      const bool is_in_time = start + TimeOf(*dish) <= (Stays() ? leaves_ : returns_);
      if (!is_in_time && (Stays() || !std::ranges::count(ordered, dish))) continue;
      if (Works(wire::RequestCookingSet{stove->_id, dish->_id})) return ++visit_.cooked, 9;
      break;  // the stove is full
    }
  }
  return 0;
}

// Cooks two dishes: each time others of the three newest, if there is food for them.
int64_t Visitor::CookWhatIsNew() {
  if (visit_.cooked == 2) return 0;
  std::vector<const wire::Dish*> dishes = tables_.dishes.Everything();
  std::erase_if(dishes, [&](const wire::Dish* dish) { return dish->_need_lv > user_->_lv; });
  // Together with the stable sort, this puts the later row first among dishes of the same level.
  std::ranges::reverse(dishes);
  std::ranges::stable_sort(dishes, std::greater(), &wire::Dish::_need_lv);
  // Moves the start by one with each dish and each visit. If the newest are A, B and C, the second
  // visit begins with B and then C, the third with C and then A. At least three dishes must be
  // available at the player's level.
  std::rotate(dishes.begin(), dishes.begin() + (visits_ + visit_.cooked) % 3, dishes.begin() + 3);
  auto stoves = Pieces(Category::Stove);
  // Cold stoves are tried first, then those that are already in use.
  std::ranges::stable_partition(stoves, std::bind_front(&Visitor::IsCold, this));
  for (const wire::Dish* dish : dishes) {
    for (const auto* stove : stoves) {
      if (Works(wire::RequestCookingSet{stove->_id, dish->_id})) return ++visit_.cooked, 9;
    }
  }
  return 0;
}

int64_t Visitor::Gather() {
  // Two games in one visit, three in the next.
  if (is_casual_ && visit_.plays == 2 + visits_ % 2) return 0;
  std::vector<const wire::Dish*> dishes = tables_.dishes.Everything();
  std::erase_if(dishes, [&](const wire::Dish* dish) { return dish->_need_lv > user_->_lv; });
  Foods needed = FoodsFor(dishes);
  // Foods for missing orders weigh five times more, on top of their share in the recipes. If all
  // recipes need 3 of a food and an order needs 2, that makes 13.
  for (const auto& [food, count] : FoodsFor(Ordered())) needed[food] += 5 * count;
  std::vector<std::pair<double, const wire::Stage*>> places;
  for (const auto& place : tables_.stages) {
    double help = 0;
    for (const auto piece :
         {place->_vege_id1, place->_vege_id2, place->_vege_id3, place->_vege_id4, place->_vege_id5}) {
      const auto food = tables_.veges.Get(piece)._food_id;
      // The more of a food is there, the less another one helps: a need of 12 counts 2 with none
      // in stock, and 0.5 with 18. The 6.0 also prevents a division by zero.
      help += needed[food] / (6.0 + Count(cafe_->_user_food_list, &wire::UserFood::_food_id, food));
    }
    places.emplace_back(help / place->_cost, place.get());
  }
  std::ranges::stable_sort(places, std::greater(), [](const auto& place) { return place.first; });
  for (const auto& [help, place] : places) {
    // If a place is refused, the next best is tried.
    if (!Works(wire::RequestPuzzleStart{place->_id, "[]"})) continue;
    // The ranks are made for different players: the third for a slow one, the fifth for a practised one.
    const auto ranks = tables_.stage_scores.Where(&wire::StageScore::_stage_id, place->_id);
    // Grows with each game but never reaches 1: it is 0 at first, 0.5 after 40 games and 0.75
    // after 120. With boundaries of 1,000 and 3,000, the 40 games give a score of 2,000. The stage
    // needs at least five ranks for this.
    const double skill = practice_ / (practice_ + 40.0);
    const double score = std::lerp(ranks[2]->_boundary_score, ranks[4]->_boundary_score, skill);
    // The game has been started, so its result must be accepted.
    EXPECT_TRUE(
        Works(wire::RequestPuzzleResult{._stage_id = place->_id,
                                        ._score = static_cast<int32_t>(score),
                                        ._main_food_id = static_cast<int32_t>(uint64_t{place->_vege_id1}),
                                        ._main_food_num = 3,
                                        ._user_card_id = user_->_puzzle_user_card_id,
                                        ._item_list = "[]",
                                        ._play_data_list = "[]",
                                        ._bom_play_count = 2,
                                        ._skill_play_count = 2}));
    ++practice_;
    ++visit_.plays;
    return 110;
  }
  return 0;
}

// Uses an item instead of waiting.
int64_t Visitor::Hurry() {
  // Shortly before leaving there is no use for it, because the dishes can finish during the
  // absence.
  if (!Stays()) return 0;
  const auto items = phone_.Ask<wire::ResponseItemGetList>(wire::RequestItemGetList{});
  if (!Count(items->_user_item_list, &wire::UserItem::_useable_id, kLid)) return 0;
  for (const auto& cooking : cafe_->_user_cooking_list) {
    const base::Duration rest = cooking->_cooking_end_time - town_.now;
    // The item isn't used for the last minute of cooking, nor if more time is left than it can
    // skip. The request names the stove, not the cooking.
    if (rest > base::Duration::WholeSeconds(60) &&
        rest <= tables_.cafe_items.Get(kLid)._cafe_effectable_time &&
        Works(wire::RequestCookingPromptlyComplete{cooking->_user_cafe_furniture_id}))
      return 5;
  }
  return 0;
}

}  // namespace server
