#pragma once
// Somebody who plays by requests alone. He sees what the game shows him: prices, recipes, what he owns. Its
// rules he doesn't know: he tries what he would like best, and the server says what goes.

#include <map>
#include <set>

#include "tests/server/world.h"
#include "wire/api/cafe.h"
#include "wire/api/customer.h"
#include "wire/api/mission.h"

namespace server {

// What a visit to his café was like.
struct Visit {
  base::DateTime begin;
  int64_t planned = 0, minutes = 0;  // minutes; the second until there was nothing left to do
  int32_t level_before = 0, level = 0;
  int64_t earned = 0, spent = 0, coins = 0;  // the last: what was left
  int64_t gifts = 0;                         // the part of it that nobody paid for a dish
  int64_t while_away = 0;                    // what guests had paid before he came
  int32_t wish = 0;                          // what the next useful thing costs; 0: there is none
  int32_t cooked = 0, plays = 0, takeouts = 0, orders = 0;
  int32_t heard = 0, heard_again = 0;   // orders; those that the same guest had the last time, too
  int32_t stoves = 0, cold_stoves = 0;  // when he left
  std::vector<std::string> hungry;      // who went without what he had ordered
  std::vector<std::string> news;        // what he hadn't seen before
  std::vector<std::string> helpers;     // what he bought because it helps
  int64_t away = 0, open = 0;           // minutes until he comes again; those with something on the counters
};

// The diligent one plans: what pays, what guests wait for, what is ready when he returns. The casual one
// plays a little, cooks once before he goes, and buys what he likes.
enum class Manner { Diligent, Casual };

class Visitor {
 public:
  static constexpr uint64_t kTenForJewels = 2;  // GachaDetail

  // Takes the first steps.
  explicit Visitor(Town& town, Manner manner = Manner::Diligent);

  // Comes for at most so many minutes, then stays away. What he cooks last is for his return.
  Visit Come(int64_t minutes, int64_t minutes_away);

  // --- since the beginning ---
  int32_t Jewels() const { return user_->_free_gem + jewels_spent_; }
  // How many things came for a reason: its kind and its row.
  int64_t PresentsFor(std::pair<int32_t, uint64_t> reason) { return presents_[reason]; }
  std::shared_ptr<wire::ResponseMissionGetMissionList> Missions();

 private:
  using Category = wire::SymbolDefine::FurnitureCategory;
  using Foods = std::map<uint64_t, int32_t>;  // how many of each
  struct Wish {
    int32_t price = 0;
    std::vector<const wire::Furniture*> kinds;  // one before the other; none for a larger café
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

  // What he can do, what he likes best first. Each takes some seconds, or none if it can't be done.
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
  bool Stays() const { return leaves_ - town_.now > base::Span::WholeSeconds(420); }
  bool IsCold(const wire::UserCafeFurniture* stove) const;
  int32_t ColdStoves() const;
  std::vector<const wire::Dish*> Ordered() const;
  Foods FoodsFor(const std::vector<const wire::Dish*>& dishes) const;
  base::Span TimeOf(const wire::Dish& dish) const;

  // --- visitor_shop.cpp ---
  std::vector<const wire::UserCafeFurniture*> Pieces(Category category) const;
  std::vector<Wish> Wishes() const;
  int32_t PriceOfNextWish() const;  // 0 without one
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
  std::map<uint64_t, int32_t> wanted_;  // dishes for which somebody waits
  std::set<std::string> known_;
  std::set<uint64_t> bought_;  // what is only pretty
  std::map<std::pair<int32_t, uint64_t>, int64_t> presents_;
  std::map<std::string, uint64_t> last_orders_;  // by the guest's name
  int32_t visits_ = 0, practice_ = 0, jewels_spent_ = 0;
  bool has_presents_ = false;
  // of this visit
  Visit visit_;
  base::DateTime leaves_, returns_;
  int32_t treats_ = 0;
};

}  // namespace server
