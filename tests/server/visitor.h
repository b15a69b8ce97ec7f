#pragma once
// A simulated player who only uses requests. They know what the game shows: prices, recipes, their own
// things. They don't know the rules; they try what they like best, and the server accepts or refuses it.

#include <cstdint>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <utility>
#include <vector>

#include "tests/server/world.h"
#include "wire/api/cafe.h"
#include "wire/api/customer.h"
#include "wire/api/mission.h"

namespace server {

// Statistics of a visit to the café.
struct Visit {
  base::DateTime begin;
  int64_t planned = 0, minutes = 0;  // `minutes`: until there was nothing left to do
  int32_t level_before = 0, level = 0;
  int64_t earned = 0, spent = 0, coins = 0;  // `coins`: at the end of the visit
  int64_t gifts = 0;                         // the part of `earned` that wasn't paid for dishes
  int64_t while_away = 0;                    // paid by guests since the last visit
  int32_t wish = 0;                          // price of the next useful thing; 0: there is none
  int32_t cooked = 0, plays = 0, takeouts = 0, orders = 0;
  int32_t heard = 0, heard_again = 0;   // orders, and those that are the same as the guest's last one
  int32_t stoves = 0, cold_stoves = 0;  // at the end of the visit
  std::vector<std::string> hungry;      // guests whose orders weren't fulfilled
  std::vector<std::string> news;        // things seen for the first time
  std::vector<std::string> helpers;     // useful things that were bought
  int64_t away = 0, open = 0;  // minutes until the next visit, and how many of them had dishes on the trays
};

// A diligent player plans: what pays best, what guests wait for, what will be ready at the next visit. A
// casual one plays a little, cooks once before leaving, and buys what looks nice.
enum class Manner { Diligent, Casual };

class Visitor {
 public:
  static constexpr uint64_t kTenForGems = 2;  // GachaDetail

  // Completes the first steps.
  explicit Visitor(Town& town, Manner manner = Manner::Diligent);

  // Plays for at most `minutes`, then stays away. The last dishes cooked are for the next visit.
  Visit Come(int64_t minutes, int64_t minutes_away);

  // --- since the beginning ---
  int32_t Gems() const { return user_->_free_gem + gems_spent_; }
  // The number of presents received for a reason: its kind and its row.
  int64_t PresentsFor(std::pair<int32_t, uint64_t> reason) { return presents_[reason]; }
  std::shared_ptr<wire::ResponseMissionGetMissionList> Missions();

 private:
  using Category = wire::FurnitureCategory;
  using Foods = std::map<wire::Id<wire::Food>, int32_t>;
  struct Wish {
    int32_t price = 0;
    std::vector<const wire::Furniture*> kinds;  // placed in order; empty for a larger café
  };

  template <typename Request>
  bool Works(const Request& request) {
    const bool works = phone_.Try(request) == ResponseCode::BaseSuccess;
    Note();
    return works;
  }
  void Note();
  void Look();
  void Learn(const std::string& name);
  void LearnLevels();

  void TakeFirstSteps();
  void GreetStaff();
  void GreetGuests();
  template <typename Kind, typename Touch>
  void TakeOrders(const wire::List<typename Kind::Guest>& here, const wire::List<typename Kind::Guest>& gone);
  template <typename Kind, typename Delivery, typename Reply>
  bool Bring(const wire::List<typename Kind::Guest>& guests, const wire::List<typename Kind::Order>& orders,
             std::shared_ptr<typename Kind::Guest> Reply::*served);

  // Possible actions, the most attractive first. Each returns the seconds it took, or 0 if it isn't possible.
  int64_t OpenPresents();
  int64_t Collect();
  int64_t Deliver();
  int64_t Serve();
  int64_t Shop();
  int64_t Cook();
  int64_t CookWhatIsNew();
  int64_t Gather();
  int64_t Hurry();

  // --- visitor_kitchen.cpp ---
  bool Stays() const { return leaves_ - town_.now > base::Duration::WholeSeconds(420); }
  bool IsCold(const wire::UserCafeFurniture* stove) const;
  int32_t ColdStoves() const;
  std::vector<const wire::Dish*> Ordered() const;
  Foods FoodsFor(const std::vector<const wire::Dish*>& dishes) const;
  base::Duration TimeOf(const wire::Dish& dish) const;

  // --- visitor_shop.cpp ---
  std::vector<const wire::UserCafeFurniture*> Pieces(Category category) const;
  std::vector<Wish> Wishes() const;
  int32_t PriceOfNextWish() const;  // 0 if there is none
  bool FulfilWish();
  bool TreatHimself();
  bool Place(const std::vector<const wire::Furniture*>& kinds);

  Town& town_;
  const bool is_casual_;
  const Tables& tables_ = TestTables();
  Phone phone_;
  std::shared_ptr<wire::User> user_;
  std::shared_ptr<wire::ResponseCafeLoad> cafe_;
  std::shared_ptr<wire::ResponseCustomerGetList> guests_;
  std::map<wire::Id<wire::Dish>, int32_t> wanted_;  // by guests
  std::set<std::string> known_;
  std::set<wire::Id<wire::Furniture>> bought_;  // decorative things
  std::map<std::pair<int32_t, uint64_t>, int64_t> presents_;
  std::map<std::string, uint64_t> last_orders_;  // by the guest's name
  int32_t visits_ = 0, practice_ = 0, gems_spent_ = 0;
  bool has_presents_ = false;
  // of this visit
  Visit visit_;
  base::DateTime leaves_, returns_;
  int32_t treats_ = 0;
};

}  // namespace server
