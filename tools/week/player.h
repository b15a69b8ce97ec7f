#pragma once
// A new café, and somebody who plays it sensibly: cooks what fits until the next visit, plays puzzles while
// there are hearts, buys what helps and now and then something pretty.

#include <deque>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "tools/build/tables.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/master_puzzle.h"
#include "wire/structures/master_rewards.h"

namespace tools {

// What a visit to the café was like.
struct Visit {
  double hour, minutes;  // since midnight of the first day; how long it took
  int level_before, level;
  int exp, earned, spent, coins, jewels;
  int cooked, puzzles;
  double cooking_hours;
  std::string ranks;              // of the puzzles, "BBA"; "$" is SS
  std::vector<std::string> news;  // what was new to the player
  int saving;                     // the price of the next useful thing
};

class WeekPlayer {
 public:
  // `rules` are the server's numbers by their names (tables/server/rules.csv). The tables must be in order.
  WeekPlayer(const Tables& tables, std::map<std::string, int> rules, double first_hour);

  // Comes at an hour since midnight of the first day, stays so many minutes, and cooks for the gap until the
  // next visit, in seconds.
  Visit Play(double hour, double minutes, double gap);

  // --- everything since the beginning ---
  int level() const { return level_; }
  int jewels() const { return income_.at("jewels") + rules_.at("start_gems"); }
  int event_points() const { return points_; }
  // Coins of "trays", "takeout", "guests", "rewards".
  int Income(const std::string& purse) { return income_[purse]; }
  // How often "served", "cooked", "puzzles", "takeouts", "guests".
  int Count(const std::string& what) { return counts_[{what, 0}]; }

 private:
  struct Cooking {
    const wire::Dish* dish;
    double ready;
  };
  struct Tray {
    const wire::Dish* dish;
    int count;
    double eating;  // seconds since the last dish was gone
  };
  struct Order {
    uint64_t dish;
    int count, step;
  };
  struct Guest {
    std::string name;
    uint64_t id;
    int reward;  // kind of reward for all steps; the next kind is for one
    std::vector<Order> orders;
    double until;
  };
  using Counts = std::map<std::pair<std::string, uint64_t>, int>;

  const wire::Level& Limits() const { return *All<wire::Level>()[static_cast<size_t>(level_ - 1)].record; }
  std::vector<const wire::Dish*> OpenDishes() const;
  int GradeOf(const wire::Dish& dish);
  double CookingTime(const wire::Dish& dish);
  int Friendship() const;
  std::string Title(uint64_t story) const;
  // Dishes that somebody waits for.
  std::map<uint64_t, int> Wanted() const;

  void Earn(int coins, int exp, int jewels, const std::string& purse);
  void Gain(int kind, uint64_t id);
  void Advance(double seconds);
  void Eat(std::optional<Tray>& tray, double seconds);
  void TakeOrders();
  void Invite();
  template <typename Customer, typename CustomerOrder>
  void Seat(const Customer& customer, wire::Id<Customer> CustomerOrder::*owner, int reward);
  void GreetDay(int day);

  // What the player can do. Each takes some seconds, or none if there is nothing to do.
  double Collect();
  double Deliver();
  double Shop();
  double Cook(double left, double gap);
  double Puzzle();
  void FinishMissions();
  bool Reached(const wire::MissionClearWay& way, bool is_daily);
  int CountForTitle(wire::SymbolDefine::FameMissionClearWay way);

  template <typename Record>
  const std::vector<Row<Record>>& All() const {
    return tables_.All<Record>();
  }

  const Tables& tables_;
  std::map<uint64_t, std::vector<Row<wire::NeedFood>>> needs_;     // by dish
  std::map<uint64_t, std::vector<Row<wire::Grade>>> grades_;       // by dish
  std::map<uint64_t, std::vector<Row<wire::StageScore>>> scores_;  // by stage
  std::map<std::pair<int, uint64_t>, std::vector<Row<wire::Reward>>> rewards_;
  std::map<std::string, int> rules_;

  double now_;
  int level_ = 1, exp_ = 5, coins_ = 3015, hearts_ = 5, points_ = 0, intimacy_ = 0;
  double heart_seconds_ = 0;
  std::map<uint64_t, int> foods_, stock_, cooked_;  // by food or dish
  std::vector<std::deque<Cooking>> stoves_{1};
  std::vector<std::optional<Tray>> trays_{1};
  int seats_ = 1, size_ = 0;
  std::set<uint64_t> decoration_;
  uint64_t card_ = 0;
  int card_exp_ = 0, card_level_ = 1, practice_ = 0;
  std::set<uint64_t> cards_;
  int tickets_ = 0;
  struct Takeout {
    uint64_t person;
    const wire::Dish* dish;
    int count;
  };
  std::vector<Takeout> takeouts_;
  std::map<uint64_t, double> takeout_at_;  // when each person may come again
  std::map<std::string, double> back_;  // when a guest may come again
  std::vector<Guest> guests_;
  std::optional<double> vip_at_;
  std::set<std::tuple<int, uint64_t, int>> done_;  // kind of reward, its id, the day of daily ones
  std::set<std::string> met_;
  std::vector<std::string> news_;
  std::map<std::string, int> income_;
  Counts counts_, morning_;
  double cooking_seconds_ = 0;
  int today_ = -1, days_ = 0, visits_ = 0;
  bool is_here_ = false;
  // of this visit
  int spent_ = 0, bought_ = 0, saving_ = 0;
  std::string ranks_;
};

}  // namespace tools
