/*
 * Simulates somebody who plays the café game in a series of visits, with prices, times and rewards
 * from the game's tables. Play first lets the time since the last visit pass, then repeats acts:
 * the first of Collect, Deliver, Shop, Cook and Puzzle that finds something to do returns the
 * seconds it took, the others 0. Advance then spends these seconds, in which trays empty, hearts
 * return and guests arrive. Money and experience go through Earn, rewards through Gain, and
 * counts_ gathers what missions and titles are measured by.
 */
#include "tools/week/player.h"

#include <fmt/format.h>

#include <numeric>

#include "tools/check/rules.h"
#include "wire/rules/dishes.h"
#include "wire/rules/takeout.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/master_stories.h"

namespace tools {
namespace {

using wire::SymbolDefine::FameMissionClearWay;
using wire::SymbolDefine::FurnitureCategory;
using wire::SymbolDefine::MissionClearWay;
using wire::SymbolDefine::Rewardable;
using wire::SymbolDefine::Wealth;

constexpr double kHour = 3600;
constexpr uint64_t kLockedStage = 111;
// In seconds, more than thirty years: a time that no simulated week reaches.
constexpr double kNever = 1e9;

int Int(auto value) {
  return static_cast<int>(value);
}

// The first of those that are worth most.
template <typename Range, typename Worth>
auto Best(const Range& choices, Worth worth) {
  // Returns an iterator, which is the end for an empty range. Callers make sure that there is a
  // choice before they follow it.
  return std::ranges::max_element(choices, {}, worth);
}

}  // namespace

// Groups the tables by dish, stage and reward key once, since the acts look them up all the time.
// The partner, card_, is the first card among the rewards of the tutorial's draw; 0 means that
// none has been found yet.
WeekPlayer::WeekPlayer(const Tables& tables, std::map<std::string, int> rules, double first_hour)
    : tables_(tables), rules_(std::move(rules)), now_(first_hour * kHour) {
  needs_ = By(All<wire::NeedFood>(), &wire::NeedFood::_dish_id);
  grades_ = By(All<wire::Grade>(), &wire::Grade::_dish_id);
  scores_ = By(All<wire::StageScore>(), &wire::StageScore::_stage_id);
  for (const auto& reward : All<wire::Reward>()) {
    rewards_[{reward->_rewardable_type, reward->_rewardable_id}].push_back(reward);
    if (!card_ && reward->_rewardable_type == Rewardable::TutorialGachaLotteryResults &&
        reward->_wealth_type == Wealth::Cards) {
      card_ = reward->_wealth_id;
    }
  }
  cards_.insert(card_);
  for (const auto& gift : All<wire::FoodDefault>()) foods_[gift->_food_id] = gift->_food_count;
}

// Keeps the order of the table, on which Puzzle relies when it takes the last ones. The pointers
// lead to the tables' own records.
std::vector<const wire::Dish*> WeekPlayer::OpenDishes() const {
  std::vector<const wire::Dish*> dishes;
  for (const auto& dish : All<wire::Dish>()) {
    if (dish->_need_lv <= level_) dishes.push_back(dish.record.get());
  }
  return dishes;
}

// Counts the thresholds that the number cooked so far has reached. With thresholds 10, 30 and 0,
// 12 servings give grade 1; a 0 is never counted. The result is also an index into the dish's
// rows, as in CookingTime.
int WeekPlayer::GradeOf(const wire::Dish& dish) {
  return Int(std::ranges::count_if(grades_[dish._id], [&](const auto& grade) {
    return grade->_next_grade_up_num > 0 && cooked_[dish._id] >= grade->_next_grade_up_num;
  }));
}

double WeekPlayer::CookingTime(const wire::Dish& dish) {
  return grades_[dish._id][static_cast<size_t>(GradeOf(dish))]->_create_end_time.TotalSeconds();
}

// The table holds the points from one level to the next, so they are summed up: with 10, 20 and
// 30, the levels begin at 10, 30 and 60, and an intimacy of 35 is level 3. Rows of other rarities
// add nothing.
int WeekPlayer::Friendship() const {
  const int rarity = (*ById(All<wire::Card>(), card_))->_rarity;
  int steps = 0, level = 1;
  for (const auto& step : All<wire::CardFriendship>()) {
    if (step->_rarity == rarity) level += intimacy_ >= (steps += step->_next_exp);
  }
  return level;
}

std::string WeekPlayer::Title(uint64_t story) const {
  return "「" + (*ById(All<wire::Adventure>(), story))->_title_name + "」";
}

// Servings that waiting people still need, by dish. Collect keeps them off the trays, and Cook
// prefers dishes that fall short of them.
std::map<uint64_t, int> WeekPlayer::Wanted() const {
  std::map<uint64_t, int> wanted;
  for (const auto& [person, dish, count] : takeouts_) wanted[dish->_id] += count;
  for (const Guest& guest : guests_) {
    for (const Order& order : guest.orders) wanted[order.dish] += order.count;
  }
  return wanted;
}

// --- what comes in ---

void WeekPlayer::Earn(int coins, int exp, int jewels, const std::string& purse) {
  // income_ only grows; Play finds the income of a visit by subtracting an earlier copy.
  coins_ += coins;
  income_[purse] += coins;
  income_["jewels"] += jewels;
  exp_ += exp;
  income_["exp"] += exp;
  // One gain can be worth several levels: with 130 points and needs of 50 and 60, two levels are
  // gained and 20 points stay. At the last level, the points just add up.
  while (level_ < std::ssize(All<wire::Level>()) && exp_ >= Limits()._next_up_exp) {
    exp_ -= Limits()._next_up_exp;
    ++level_;
    // A new level fills the hearts at once.
    hearts_ = 5;
    for (const auto& dish : All<wire::Dish>()) {
      if (dish->_need_lv == level_) news_.push_back(dish->_name);
    }
    for (const auto& stage : All<wire::Stage>()) {
      if (stage->_release_lv == level_ && stage->_id != kLockedStage) news_.push_back(stage->_name);
    }
    if (Limits()._adventure_id) news_.push_back(Title(Limits()._adventure_id));
    const bool has_vip = std::ranges::any_of(All<wire::VipCustomer>(),
                                             [&](const auto& vip) { return vip->_cafe_level_min <= level_; });
    // Set once, at the first level that has such a customer; from then on TakeOrders moves it
    // forward.
    if (!vip_at_ && has_vip) vip_at_ = now_ + rules_["vip_first"];
  }
}

void WeekPlayer::Gain(int kind, uint64_t id) {
  // A key without rewards gives an empty list, so nothing happens. Coins and experience go through
  // Earn and can therefore raise the level in the middle of the list.
  for (const auto& reward : rewards_[{kind, id}]) {
    const int count = reward->_wealth_count;
    switch (Wealth{reward->_wealth_type}) {
      case Wealth::Foods:
        foods_[reward->_wealth_id] += count;
        break;
      case Wealth::EventPoints:
        points_ += count;
        break;
      case Wealth::Gems:
        Earn(0, 0, count, "rewards");
        break;
      case Wealth::Coins:
        Earn(count, 0, 0, "rewards");
        break;
      case Wealth::Exps:
        Earn(0, count, 0, "rewards");
        break;
      case Wealth::ItemGachaTickets:
        // Just these two kinds of ticket can be used for draws; others are ignored.
        tickets_ += reward->_wealth_id == 201 || reward->_wealth_id == 202 ? count : 0;
        break;
      case Wealth::Cards:
        // A card that is already owned changes nothing and is no news.
        if (cards_.insert(reward->_wealth_id).second)
          news_.push_back((*ById(All<wire::Card>(), reward->_wealth_id))->_card_name);
        break;
      default:
        break;
    }
  }
}

// Splits the time into steps of at most a minute, so that arrivals and meals interleave: 110 s
// become 60 and 50. Zero or negative time does nothing, for instance when the last visit ran
// beyond the start of this one.
void WeekPlayer::Advance(double seconds) {
  const double end = now_ + seconds;
  while (now_ < end) {
    const double step = std::min(60.0, end - now_);
    now_ += step;
    // The clock for the next heart runs only below 5 hearts. A step is much shorter than the 900 s
    // for a heart, so one check per step is enough.
    heart_seconds_ = hearts_ < 5 ? heart_seconds_ + step : 0;
    if (heart_seconds_ >= 900) {
      heart_seconds_ -= 900;
      ++hearts_;
    }
    // Trays are emptied while the player is away too.
    for (auto& tray : trays_) {
      if (tray) Eat(tray, step);
    }
    if (is_here_) TakeOrders();  // guests only come while somebody is in the café
  }
}

void WeekPlayer::Eat(std::optional<Tray>& tray, double seconds) {
  const wire::Dish& dish = *tray->dish;
  // More seats make guests eat faster, down to 0.3 of the time: no seats give 1, five give about
  // 0.71, so that 60 s become 43.
  const double crowd = 0.7 * std::pow(0.9, seats_) + 0.3;
  const double each = std::ceil(dish._tray_services_time.TotalSeconds() * crowd);
  tray->eating += seconds;
  const int eaten = std::min(tray->count, Int(tray->eating / each));
  // The remainder is carried to the next step. With 43 s for a serving, a minute serves one and
  // leaves 17 s; without it, dishes slower than a step would never be eaten.
  tray->eating -= eaten * each;
  tray->count -= eaten;
  if (eaten) {
    counts_[{"served", 0}] += eaten;
    points_ += eaten * dish._event_point;
    Earn(eaten * wire::rules::PriceAtGrade(dish._price, GradeOf(dish)), eaten, 0, "trays");
    // Special guests are attracted by what is eaten, but not while the player is away.
    if (is_here_) Invite();
  }
  // An empty tray can take a different dish in Collect.
  if (!tray->count) tray.reset();
}

void WeekPlayer::TakeOrders() {
  for (const auto& person : All<wire::TakeoutCustomer>()) {
    double& comes_at = takeout_at_[person->_character_asset_id];
    if (std::ssize(takeouts_) == Limits()._takeout_customer_limit || now_ < comes_at ||
        level_ < person->_cafe_level_min || level_ > person->_cafe_level_max)
      continue;
    // Keeps this person from ordering again while the order waits; Deliver sets the real time of
    // the next one.
    comes_at = kNever;
    const auto dishes = wire::rules::TakeoutDishes(OpenDishes(), level_);
    // Dish and amount follow from the time and the level instead of chance, so the same week
    // always plays the same. With rules of 2 and 4 at level 10, the amount is between 2 and 6.
    const int minute = Int(now_) / 60, least = rules_["takeout_dishes_min"],
              most = rules_["takeout_dishes_max"];
    takeouts_.push_back({person->_character_asset_id,
                         dishes[static_cast<size_t>(minute + level_) % dishes.size()],
                         least + minute % (most - least + 1 + level_ / 5)});
  }
  if (vip_at_ && now_ >= *vip_at_) {
    const auto& vips = All<wire::VipCustomer>();
    const auto vip = std::ranges::find_if(
        vips, [&](const auto& v) { return v->_cafe_level_min <= level_ && level_ <= v->_cafe_level_max; });
    if (vip != vips.end())
      Seat(*vip->record, &wire::VipCustomerOrder::_vip_customer_id, Int(Rewardable::VipCustomers));
    *vip_at_ += rules_["vip_pause"];
  }
}

// Called by Eat after something was served. A guest must suit the level, have stayed away long
// enough and not be seated already; a name without an entry in back_ may come at once.
void WeekPlayer::Invite() {
  auto seated = std::ranges::count(guests_, Int(Rewardable::SpecialCustomers), &Guest::reward);
  for (const auto& guest : All<wire::SpecialCustomer>()) {
    if (guest->_cafe_level_min <= level_ && level_ <= guest->_cafe_level_max &&
        seated < Limits()._special_customer_limit && now_ >= back_[guest->_name] &&
        !std::ranges::count(guests_, guest->_name, &Guest::name)) {
      Seat(*guest.record, &wire::SpecialCustomerOrder::_special_customer_id,
           Int(Rewardable::SpecialCustomers));
      // Counted here as well, because the limit must hold within this loop.
      ++seated;
    }
  }
}

// Serves both kinds of customers; `owner` is the field by which their orders refer to them. Orders
// are added step by step, so Deliver, which takes the first that it can fill, prefers the earlier
// steps.
template <typename Customer, typename CustomerOrder>
void WeekPlayer::Seat(const Customer& customer, wire::Id<Customer> CustomerOrder::*owner, int reward) {
  Guest guest{customer._name, customer._id, reward, {}, now_ + customer._return_time.TotalSeconds()};
  for (int step = 1; step <= 3; ++step) {
    for (const auto& order : All<CustomerOrder>()) {
      const int count = step == 1   ? order->_dish_count_by_step_1
                        : step == 2 ? order->_dish_count_by_step_2
                                    : order->_dish_count_by_step_3;
      if (order.record.get()->*owner == customer._id) guest.orders.push_back({order->_dish_id, count, step});
    }
  }
  guests_.push_back(std::move(guest));
  if (met_.insert(customer._name).second) news_.push_back(customer._name);
}

// --- what the player does ---

double WeekPlayer::Deliver() {
  // Fills at most one order per call, takeout before guests, and returns the seconds for it. An
  // order is filled completely or not at all.
  for (auto order = takeouts_.begin(); order != takeouts_.end(); ++order) {
    // Copies, because the order is erased before they are used for the last time.
    const auto [person, dish, count] = *order;
    if (stock_[dish->_id] < count) continue;
    stock_[dish->_id] -= count;
    takeouts_.erase(order);
    takeout_at_[person] = now_ + rules_["takeout_pause"];
    const int price = wire::rules::PriceAtGrade(count * dish->_price, GradeOf(*dish));
    // The bonus is a percentage, rounded down: a price of 250 with a bonus of 30 gives 325.
    Earn(price * (100 + rules_["takeout_bonus"]) / 100, count * dish->_exp + 4, 0, "takeout");
    ++counts_[{"takeouts", 0}];
    return 5;
  }
  const auto leave = [&](auto guest) {
    back_[guest->name] = now_ + rules_["guest_pause"];
    return guests_.erase(guest);
  };
  for (auto guest = guests_.begin(); guest != guests_.end();) {
    if (now_ > guest->until) {
      // Whoever has waited too long goes without the final reward, but keeps to the same pause
      // before coming back.
      guest = leave(guest);
      continue;
    }
    const auto order =
        std::ranges::find_if(guest->orders, [&](const Order& o) { return stock_[o.dish] >= o.count; });
    if (order == guest->orders.end()) {
      ++guest;
      continue;
    }
    const auto [id, count, step] = *order;
    const wire::Dish& dish = *ById(All<wire::Dish>(), id)->record;
    stock_[id] -= count;
    guest->orders.erase(order);
    // Guests pay the plain price, without the dish's grade.
    Earn(count * dish._price, count * dish._exp, 0, "guests");
    // The last order of a step brings that step's reward. Its ids run through three steps per
    // guest: guest 4, step 2 is (4 - 1) * 3 + 2 = 11.
    if (!std::ranges::count(guest->orders, step, &Order::step)) {
      Gain(guest->reward + 1, (guest->id - 1) * 3 + static_cast<uint64_t>(step));
    }
    if (guest->orders.empty()) {
      Gain(guest->reward, guest->id);
      ++counts_[{"guests", 0}];
      // The iterator is invalid afterwards, which is harmless only because the function returns
      // right away.
      leave(guest);
    }
    return 4;
  }
  return 0;
}

double WeekPlayer::Collect() {
  // Finished dishes come first, as they free a stove and can fill orders. One stove or one tray is
  // handled per call.
  for (auto& stove : stoves_) {
    if (stove.empty() || stove.front().ready > now_) continue;
    const wire::Dish& dish = *stove.front().dish;
    stove.pop_front();
    // cooked_ only grows and determines the grade; stock_ is used up.
    cooked_[dish._id] += dish._create_num;
    stock_[dish._id] += dish._create_num;
    return 4;
  }
  const auto wanted = Wanted();
  for (auto& tray : trays_) {
    std::vector<std::pair<int, const wire::Dish*>> spare;  // what nobody waits for
    for (const auto& [id, count] : stock_) {
      const auto order = wanted.find(id);
      // With 12 in stock and 5 ordered, 7 may go on a tray.
      const int left = count - (order == wanted.end() ? 0 : order->second);
      const wire::Dish* dish = ById(All<wire::Dish>(), id)->record.get();
      // A tray holds one kind of dish, so one in use can only be refilled with the same.
      if (left > 0 && (!tray || tray->dish == dish)) spare.emplace_back(left, dish);
    }
    if (spare.empty()) continue;
    // Compares the value of the whole amount: 4 servings at 150 win over 10 at 50.
    const auto [count, dish] = *Best(spare, [](const auto& s) { return s.first * s.second->_price; });
    stock_[dish->_id] -= count;
    if (!tray) tray = Tray{dish, 0, 0};
    tray->count += count;
    return 4;
  }
  return 0;
}

double WeekPlayer::Cook(double left, double gap) {
  // With more than seven minutes left, the player waits for dishes; otherwise they are meant for
  // the next visit.
  const bool stays = left > 420;
  auto wanted = Wanted();
  auto coming = stock_;
  for (const auto& stove : stoves_) {
    for (const Cooking& cooking : stove)
      coming[cooking.dish->_id] = stock_[cooking.dish->_id] + cooking.dish->_create_num;
  }
  std::set<uint64_t> asked;  // by the festival that every new café finds
  for (const auto& mission : All<wire::EventMission>()) {
    if (mission->_event_id != 1 || done_.contains({Int(Rewardable::EventMissions), mission->_id, 0}))
      continue;
    for (const auto& way : All<wire::MissionClearWay>()) {
      if (way->_mission_detail_id == mission->_mission_detail_id && way->_mission_clearable_type == 1)
        asked.insert(way->_mission_clearable_id);
    }
  }
  const auto worth = [&](const wire::Dish* dish) {
    const auto& needs = needs_[dish->_id];
    const int foods = std::accumulate(needs.begin(), needs.end(), 0,
                                      [](int sum, const auto& need) { return sum + need->_num; });
    const double value = dish->_create_num * (dish->_price + 4 + 2 * dish->_event_point);
    // While staying, stove time is scarce, so value per second counts, with a minute added per
    // dish. Before leaving, it is value per ingredient. A value of 400 is worth 400 / 300 for a
    // dish of 240 s, or 400 / 20 with 12 ingredients.
    return stays ? value / (CookingTime(*dish) + 60) : value / (8 + foods);
  };
  for (auto& stove : stoves_) {
    // One dish cooks and one may wait behind it.
    if (stove.size() >= 2) continue;
    const double start = stove.empty() ? now_ : stove.back().ready;
    // The dish must be ready before the visit ends or, when leaving, not much later than the next
    // one begins: 300 s left and a gap of 7200 s allow 8625 s.
    const double until = now_ + (stays ? left : (left + gap) * 1.15);
    std::vector<const wire::Dish*> fitting, best;
    for (const wire::Dish* dish : OpenDishes()) {
      const bool has_all = std::ranges::all_of(
          needs_[dish->_id], [&](const auto& need) { return foods_[need->_selectable_id] >= need->_num; });
      if (!has_all || start + CookingTime(*dish) > until) continue;
      fitting.push_back(dish);
      if (wanted[dish->_id] > std::max(coming[dish->_id], 0) || asked.contains(dish->_id))
        best.push_back(dish);
    }
    // If nothing that is ordered or asked for can be made, any dish that fits will do.
    if (best.empty()) best = fitting;
    if (best.empty()) continue;
    const wire::Dish* dish = *Best(best, worth);
    const double time = CookingTime(*dish);
    // Before leaving, a short dish isn't put behind another one: with a gap of 7200 s, it must
    // take more than 720 s.
    if (!stays && !stove.empty() && time <= 0.1 * gap) continue;
    // Ingredients are taken when the dish is queued, so the next call can't plan with them again.
    for (const auto& need : needs_[dish->_id]) foods_[need->_selectable_id] -= need->_num;
    stove.push_back({dish, start + time});
    // Id 0 holds the total, the dish's own id its share; missions can ask for either.
    ++counts_[{"cooked", 0}];
    ++counts_[{"cooked", dish->_id}];
    cooking_seconds_ += time;
    return 9;
  }
  return 0;
}

double WeekPlayer::Puzzle() {
  std::map<uint64_t, int> wanted;
  std::vector<const wire::Dish*> dishes = OpenDishes();
  // Only the last eight open dishes decide which ingredients are worth finding.
  if (dishes.size() > 8) dishes.erase(dishes.begin(), dishes.end() - 8);
  for (const wire::Dish* dish : dishes) {
    for (const auto& need : needs_[dish->_id]) wanted[need->_selectable_id] += need->_num;
  }
  const wire::Card& card = *ById(All<wire::Card>(), card_)->record;
  std::vector<int> caps;
  for (const auto& limit : All<wire::CardBreakLimit>()) {
    if (limit->_rarity == card._rarity) caps.push_back(limit->_after_lv);
  }
  // Grows quickly at first and never reaches 1: 0 after no puzzles, 0.5 after 40, 0.75 after 120.
  const double practice = practice_ / (practice_ + 40.0);

  using Foods = std::array<std::pair<uint64_t, int>, 5>;
  const auto result = [&](const wire::Stage& stage) -> std::pair<const wire::StageScore*, Foods> {
    // The ranks are made for hands: the third for a slow one, the fifth for a practised one.
    const auto& ranks = scores_[stage._id];
    const double score = std::lerp(ranks[2]->_boundary_score, ranks[4]->_boundary_score, practice);
    const wire::StageScore* rank = nullptr;
    for (const auto& row : ranks) {
      // The last rank whose boundary is reached. This needs rows in rising order and at least five
      // of them per stage.
      if (row->_boundary_score <= score) rank = row.record.get();
    }
    return {rank,
            {{{stage._vege_id1, rank->_get_food_num1},
              {stage._vege_id2, rank->_get_food_num2},
              {stage._vege_id3, rank->_get_food_num3},
              {stage._vege_id4, rank->_get_food_num4},
              {stage._vege_id5, rank->_get_food_num5}}}};
  };
  std::vector<const wire::Stage*> open;
  for (const auto& stage : All<wire::Stage>()) {
    if (stage->_release_lv <= level_ && stage->_cost <= hearts_ && stage->_id != kLockedStage &&
        stage->_mode == 0)
      open.push_back(stage.record.get());
  }
  // Without enough hearts for a stage there is no puzzle, and Best would have nothing to choose.
  if (open.empty()) return 0;
  const wire::Stage& stage = **Best(open, [&](const wire::Stage* s) {
    double help = 0;
    // An ingredient counts for more the more the dishes need it and the less is in store: 5 finds
    // of one needed 4 times, with 4 in store, give 20 / 10 = 2. The 6 also prevents a division by
    // zero. The sum is then taken per heart.
    for (const auto& [food, count] : result(*s).second)
      help += double(count) * wanted[food] / (6 + foods_[food]);
    return help / s->_cost;
  });
  const auto [rank, found] = result(stage);
  for (const auto& [food, count] : found) {
    foods_[food] += count;
    counts_[{"foods", 0}] += count;
  }
  foods_[found[static_cast<size_t>(practice_ % 5)].first] += 3;  // the partner's own find
  hearts_ -= stage._cost;
  ++practice_;
  ++counts_[{"puzzles", 0}];
  ++counts_[{"puzzles", stage._id}];
  card_exp_ += rank->_get_exp;
  // Stops at the first limit for this rarity. Experience beyond a level is kept for the next.
  while (card_level_ < caps[0]) {
    const auto& levels = All<wire::CardLevel>();
    const auto step = std::ranges::find_if(
        levels, [&](const auto& l) { return l->_rarity == card._rarity && l->_lv == card_level_; });
    if (card_exp_ < (*step)->_next_exp) break;
    card_exp_ -= (*step)->_next_exp;
    ++card_level_;
  }
  // Rank 1 is "D" and rank 6 is "$".
  ranks_ += "DCBAS$"[rank->_rank - 1];
  return 110;
}

double WeekPlayer::Shop() {
  // Pieces with a coin price of 0 can't be bought with coins and are skipped; the result is 0 if
  // there are none.
  const auto cheapest = [&](FurnitureCategory category) {
    int price = 0;
    for (const auto& piece : All<wire::Furniture>()) {
      if (piece->_category == category && piece->_price_coin && (!price || piece->_price_coin < price))
        price = piece->_price_coin;
    }
    return price;
  };
  enum Wish { Room, Stove, Seats, TrayTable };
  std::vector<std::pair<int, Wish>> wishes;
  const wire::AddCafeSpace& space = *All<wire::AddCafeSpace>()[static_cast<size_t>(size_)].record;
  if (std::ssize(stoves_) < Limits()._cafe_stove_limit)
    wishes.emplace_back(cheapest(FurnitureCategory::Stove), Stove);
  if (std::ssize(trays_) < Limits()._cafe_tray_service_limit)
    wishes.emplace_back(cheapest(FurnitureCategory::CateringTable), TrayTable);
  if (seats_ < Limits()._cafe_table_limit)
    wishes.emplace_back(cheapest(FurnitureCategory::Table) + cheapest(FurnitureCategory::Chair), Seats);
  if (size_ < Limits()._add_cafe_space_limit) wishes.emplace_back(space._next_need_coin, Room);
  // Sorts by price, so the cheapest extension is bought first; at equal prices the order of the
  // enum decides.
  std::ranges::sort(wishes);
  // Also remembered when there isn't enough money: it limits the spending on decoration below and
  // appears in the visit's report.
  saving_ = wishes.empty() ? 0 : wishes[0].first;
  if (!wishes.empty() && coins_ >= saving_) {
    coins_ -= saving_;
    spent_ += saving_;
    switch (wishes[0].second) {
      case Stove:
        stoves_.emplace_back();
        break;
      case TrayTable:
        trays_.emplace_back();
        break;
      case Seats:
        ++seats_;
        break;
      case Room:
        ++size_;
        news_.push_back(fmt::format("{0} × {0}", space._spaces_num + 1));
        break;
    }
    return 12;
  }
  // Something pretty, with a part of what is left.
  const wire::Furniture* pretty = nullptr;
  for (const auto& piece : All<wire::Furniture>()) {
    // Each piece is bought once at most. With 1000 coins and 1200 to save for, it may cost (1000 -
    // 600) * 0.6 = 240.
    if (piece->_price_coin && piece->_category >= 4 && !decoration_.contains(piece->_id) &&
        piece->_price_coin <= (coins_ - saving_ * 0.5) * 0.6 &&
        (!pretty || piece->_price_coin > pretty->_price_coin)) {
      pretty = piece.record.get();
    }
  }
  // bought_ starts again at 0 with each visit, so this allows two pieces per visit, and in total
  // more in a larger café.
  if (!pretty || std::ssize(decoration_) >= 12 + 6 * size_ || bought_ >= 2) return 0;
  coins_ -= pretty->_price_coin;
  spent_ += pretty->_price_coin;
  decoration_.insert(pretty->_id);
  ++bought_;
  return 15;
}

// --- missions, titles and bonuses ---

bool WeekPlayer::Reached(const wire::MissionClearWay& way, bool is_daily) {
  // Daily missions count from the morning: with 40 now and 33 then, 7 are done. Others count from
  // the very beginning.
  const auto since = [&](const std::string& what) {
    const std::pair key{what, way._mission_clearable_id};
    return counts_[key] - (is_daily ? morning_[key] : 0);
  };
  int done = 0;
  switch (MissionClearWay{way._mission_clearable_type}) {
    case MissionClearWay::DishesCookingCreate:
      done = since("cooked");
      break;
    case MissionClearWay::DishesTrayServiceServe:
    case MissionClearWay::DishesTrayServiceServeByStock:
      done = since("served");
      break;
    case MissionClearWay::StagesPuzzleClearCount:
      done = since("puzzles");
      break;
    case MissionClearWay::PuzzleSkillsClearUse:
    case MissionClearWay::PuzzleBombUse:
      // Puzzles aren't played in detail, so each is taken to use two skills and two bombs.
      done = 2 * since("puzzles");
      break;
    case MissionClearWay::FoodsCollect:
      done = since("foods");
      break;
    case MissionClearWay::TakeoutCustomersDishDelivery:
      done = since("takeouts");
      break;
    case MissionClearWay::CafeClerkTouch:
    case MissionClearWay::FriendCookingOrClerkHelp:
      done = since("visits");
      break;
    case MissionClearWay::CafeChangeName:
      // Treated as done as soon as it is asked for.
      done = 1;
      break;
    case MissionClearWay::FriendSendRequest:
      done = visits_ > 3;
      break;
    case MissionClearWay::GachaCount:
      done = counts_[{"draws", 0}];
      break;
    default:
      break;
  }
  return done >= way._mission_clearable_count;
}

int WeekPlayer::CountForTitle(FameMissionClearWay way) {
  switch (way) {
    case FameMissionClearWay::DishesCookingCreate:
      return Count("cooked");
    case FameMissionClearWay::DishesTrayServiceServe:
      return Count("served");
    case FameMissionClearWay::StagesPuzzleClearCount:
      return Count("puzzles");
    case FameMissionClearWay::TakeoutCustomersDishDelivery:
      return Count("takeouts");
    case FameMissionClearWay::SpecialCustomersDishDelivery:
      return Count("guests");
    case FameMissionClearWay::FoodsCollect:
      return Count("foods");
    // Level 1 is the start, so this is the number of rises.
    case FameMissionClearWay::CafeFriendshipUp:
      return Friendship() - 1;
    case FameMissionClearWay::FriendCookingOrClerkHelp:
      return Count("visits");
    default:
      return 0;
  }
}

void WeekPlayer::FinishMissions() {
  // A group of missions: each gives something, and all together once more.
  const auto finish = [&](const auto& missions, auto group_field, uint64_t group, Rewardable one,
                          Rewardable all) {
    // The day is part of the key, so daily missions can be done again tomorrow; for others it is 0
    // and they count once.
    const int day = one == Rewardable::DailyMissions ? today_ : 0;
    bool is_whole = true;
    for (const auto& mission : missions) {
      if (mission.record.get()->*group_field != group) continue;
      const auto& way = *Find(All<wire::MissionClearWay>(), &wire::MissionClearWay::_mission_detail_id,
                              mission->_mission_detail_id);
      const std::tuple key{Int(one), mission->_id, day};
      if (!done_.contains(key) && Reached(*way.record, one == Rewardable::DailyMissions)) {
        done_.insert(key);
        Gain(Int(one), mission->_id);
      }
      is_whole &= done_.contains(key);
    }
    // emplace succeeds only the first time, which keeps the group's reward from being given again.
    if (is_whole && done_.emplace(Int(all), group, day).second) Gain(Int(all), group);
  };
  for (const auto& page : All<wire::BeginnerMissionPage>()) {
    if (done_.contains({Int(Rewardable::BeginnerMissionPages), page->_id, 0})) continue;
    finish(All<wire::BeginnerMission>(), &wire::BeginnerMission::_beginner_mission_page_id, page->_id,
           Rewardable::BeginnerMissions, Rewardable::BeginnerMissionPages);
    // Just the first unfinished page is open; the next one has to wait for the next call.
    break;
  }
  const auto& groups = All<wire::DailyMissionGroup>();
  // The groups take turns: with three of them, day 4 has the one at index 1.
  finish(All<wire::DailyMission>(), &wire::DailyMission::_daily_mission_group_id,
         groups[static_cast<size_t>(today_) % groups.size()]->_id, Rewardable::DailyMissions,
         Rewardable::DailyMissionGroups);
  finish(All<wire::EventMission>(), &wire::EventMission::_event_id, 1, Rewardable::EventMissions,
         Rewardable::EventMissionGroups);

  for (const auto& title : All<wire::FameMission>()) {
    const int kind = (*ById(All<wire::FameMissionClearWay>(), title->_fame_mission_clear_way_id))
                         ->_fame_mission_clearable_type;
    const int done = CountForTitle(FameMissionClearWay{kind});
    // The order of the conditions matters: emplace marks the title as received, so the count must
    // be checked before it. The same holds for the bonuses below.
    if (done < title->_fame_mission_clear_way_count ||
        !done_.emplace(Int(Rewardable::FameMissions), title->_id, 0).second)
      continue;
    Gain(Int(Rewardable::FameMissions), title->_id);
    news_.push_back("『" + title->_name + "』");
  }
  for (const auto& bonus : All<wire::EventPointBonus>()) {
    if (bonus->_event_id != 1 || points_ < bonus->_point ||
        !done_.emplace(Int(Rewardable::EventPointBonuses), bonus->_id, 0).second)
      continue;
    Gain(Int(Rewardable::EventPointBonuses), bonus->_id);
    for (const auto& story : All<wire::EventAdventure>()) {
      if (story->_event_adventure_fireable_type == 2 && story->_event_adventure_fireable_id == bonus->_id)
        news_.push_back(Title(story->_adventure_id));
    }
  }
}

void WeekPlayer::GreetDay(int day) {
  today_ = day;
  for (const uint64_t bonus : {1, 2}) {
    std::vector<uint64_t> days;
    for (const auto& row : All<wire::LoginBonusSheetDay>()) {
      const auto& sheet = *ById(All<wire::LoginBonusSheet>(), row->_login_bonus_sheet_id);
      if (sheet->_login_bonus_id == bonus && sheet->_sheet_count == 1) days.push_back(row->_id);
    }
    // Counts days with a visit, not calendar days, so a missed day loses no gift. After the last
    // one there are no more.
    if (days_ < std::ssize(days))
      Gain(Int(Rewardable::LoginBonusSheetDays), days[static_cast<size_t>(days_)]);
  }
  ++days_;
  // The starting point for Reached. What was served during the absence is already included and
  // doesn't count for the new day.
  morning_ = counts_;
}

Visit WeekPlayer::Play(double hour, double minutes, double gap) {
  Visit visit{.hour = hour, .level_before = level_};
  // Copied before time passes, so that what the trays earned since the last visit belongs to this
  // one.
  auto income = income_;
  auto counts = counts_;
  const double cooking = cooking_seconds_;
  Advance(hour * kHour - now_);
  spent_ = bought_ = 0;
  ranks_.clear();
  if (!visits_) {
    Advance(8 * 60);  // the first steps, which end with the first toast on the tray
    std::ranges::copy(std::array<std::string, 3>{Title(Limits()._adventure_id), "first steps", "食パン"},
                      std::back_inserter(news_));
  }
  // A day begins at five in the morning: hour 28.5 still belongs to day 0, hour 29 to day 1.
  if (const int day = Int((hour - 5) / 24); day != today_) GreetDay(day);
  // Set only after the absence has been simulated; otherwise takeout customers would have come
  // during it.
  is_here_ = true;
  ++counts_[{"visits", 0}];  // each with a touch for the staff and some help next door
  const int before = Friendship();
  intimacy_ += rules_["touch_intimacy"];  // one touch for the partner
  for (const auto& story : All<wire::CardAdventure>()) {
    // Reports the stories whose level this one touch has just reached.
    if (story->_card_id == card_ && before < Int(story->_card_level) &&
        Int(story->_card_level) <= Friendship())
      news_.push_back(Title(story->_adventure_id));
  }
  const double end = hour * kHour + minutes * 60;
  // Finished work and waiting people come before spending, cooking and puzzles. If nothing can be
  // done, 25 s pass, and after five such rounds in a row the visit ends early. The last act may
  // run past the planned end.
  for (int idle = 0; now_ < end && idle < 5;) {
    const double left = end - now_;
    double took = Collect();
    if (!took) took = Deliver();
    if (!took) took = Shop();
    if (!took) took = Cook(left, gap);
    if (!took) took = Puzzle();
    FinishMissions();
    // Uses up the tickets at once; missions see these draws in the next round.
    counts_[{"draws", 0}] += std::exchange(tickets_, 0);
    idle = took ? 0 : idle + 1;
    Advance(took ? took : 25);
  }
  is_here_ = false;
  ++visits_;

  const auto earned = [&](const char* what) { return income_[what] - income[what]; };
  // The real length, which can differ from `minutes` in both directions.
  visit.minutes = (now_ - hour * kHour) / 60;
  visit.level = level_;
  visit.exp = earned("exp");
  visit.earned = earned("trays") + earned("takeout") + earned("guests") + earned("rewards");
  visit.spent = spent_;
  visit.coins = coins_;
  visit.jewels = earned("jewels");
  visit.cooked = counts_[{"cooked", 0}] - counts[{"cooked", 0}];
  visit.puzzles = counts_[{"puzzles", 0}] - counts[{"puzzles", 0}];
  visit.cooking_hours = (cooking_seconds_ - cooking) / kHour;
  visit.ranks = ranks_;
  // Empties the list, so news that arises before the next visit is reported there.
  visit.news = std::exchange(news_, {});
  visit.saving = saving_;
  return visit;
}

}  // namespace tools
