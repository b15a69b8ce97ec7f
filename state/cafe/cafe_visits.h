#pragma once
// The customers in the café on show: who comes next, who sits where, and who waits for a dish.

#include <cstdint>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

#include "base/event.h"
#include "base/ticks.h"
#include "state/cafe/passer.h"
#include "state/orders/order.h"

namespace state {

class FloorPlan;
class FurniturePiece;
class StepOrder;

// The visit of one customer. The order may outlive the visit, and continue in another one.
struct CafeVisit {
  explicit CafeVisit(std::shared_ptr<OrderBase> order) : order(std::move(order)) {}

  const std::shared_ptr<OrderBase> order;
  bool is_waiting = false;       // sits and wants a dish
  bool is_attended = false;      // a clerk is about to bring it
  wire::Id<wire::Dish> dish_id;  // on the table; 0 for none
  bool is_closed = false;        // must leave
  bool is_pleased = false;       // got everything that was ordered
  bool is_leaving = false;       // is walking out
};
using CafeVisitPtr = std::shared_ptr<CafeVisit>;

// The figures on the map follow this model and report their progress to it. Tests use it without figures.
class CafeVisits {
 public:
  // The café on show is the one that VisitedCafe::cafe_type names; `map` must outlive this.
  explicit CafeVisits(FloorPlan& map);

  // --- coming and going ---
  // The customer who comes in now, or null. Call it every three seconds. Customers with orders already have
  // their place. The visit lasts until Leave.
  CafeVisitPtr NextCustomer();
  // The customers who already sit in the neighbour's café when the player arrives.
  std::vector<CafeVisitPtr> GetFirstCustomers();
  // Ends the visit of a customer who has left or was removed from the map, and frees the chair.
  void Leave(const CafeVisitPtr& visit);
  // A passer for the street, every twenty seconds.
  std::optional<Passer> NextPasser();
  const std::vector<CafeVisitPtr>& All() const { return visits_; }

  // Whether it is time to ask the server for a takeout customer, a special customer or a VIP.
  bool IsTimeToAskFor(CustomerType type) const;
  // Sends customers home whose orders the server has closed.
  void TakeClosedOrders();
  // Sends customers home whose time is over. Returns true if there were any in the player's café: the caller
  // then requests the list of orders, which makes the server close theirs.
  bool SendExpiredHome();

  // --- chairs ---
  // Gives an ordinary customer a free chair at a table. False if there is none.
  bool FindChair(CafeVisit& visit);
  // The customer sits down; an ordinary one then waits for a dish.
  void SitDown(CafeVisit& visit);
  // The customer gets up, and their dish is removed.
  void StandUp(CafeVisit& visit);
  int GetSittingCount() const;

  // --- dishes ---
  // The next customer for a clerk to serve, or null. Customers who represent other players come first.
  CafeVisitPtr NextToServe();
  // Gives a waiting customer a dish from the counters. False if they don't wait any more, or if there are no
  // dishes. Only the picture changes: the trays earn the coins.
  bool PlaceDish(CafeVisit& visit);
  bool HasDishes() const;
  // The free square beside the customer's table from which a clerk serves, if there is one.
  std::optional<Point> FindServingPoint(const CafeVisit& visit) const;
  // Whether a customer waits and all counters are empty.
  bool LacksDishes() const;
  // The table of this chair gets a dish; 0 clears the table.
  base::Event<PieceId, wire::Id<wire::Dish>> did_place_dish;

  // --- the line at the shop window ---
  // The number of takeout customers ahead of this one.
  int LinePlace(const CafeVisit& visit) const;

 private:
  using Chair = std::shared_ptr<FurniturePiece>;

  CafeVisitPtr Enter(std::shared_ptr<OrderBase> order);
  // The next customer with an order in steps.
  CafeVisitPtr NextWithOrder(CustomerType type);
  CafeVisitPtr NextTakeout();
  CafeVisitPtr NextOrdinary();
  // Finds a chair for an order's customer, or a place in the street. False if there is neither.
  bool FindPlace(StepOrder& order);
  // A random chair at a table, or null.
  Chair AnyFreeChair() const;
  // The same, but also one from which an ordinary customer makes room.
  Chair AnyChairForOrder() const;
  void TakeChair(OrderBase& order, const FurniturePiece& chair);
  Point FreeOutside(CustomerType type) const;
  CafeVisit* Find(CustomerType type, VisitId id) const;
  int Count(CustomerType type) const;
  int CountTables() const;
  void GiveOwnFace(OrderBase& order) const;
  void ShowDish(PieceId chair_id);

  FloorPlan& map_;
  std::vector<CafeVisitPtr> visits_;  // in the order in which they came
  // Orders closed while the player was elsewhere. Their customers still appear, and leave.
  std::vector<std::shared_ptr<StepOrder>> closed_;
  base::DateTime last_customer_, last_passer_;
  uint64_t next_takeout_ = 0;  // numbers the takeout customers of a visited café
};

}  // namespace state
