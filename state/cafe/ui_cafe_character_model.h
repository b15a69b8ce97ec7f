#pragma once
// Who is in the café on show: who comes next, who sits where, and who waits for a dish.

#include <memory>
#include <optional>
#include <vector>

#include "base/event.h"
#include "base/ticks.h"
#include "state/cafe/passer_data.h"
#include "state/orders/order_data.h"

namespace state {

class CafeMapInfo;
class FurniturePiece;
class StepOrder;

// One guest, from the street back to the street. His order may outlive him, and come again with another
// guest.
struct CafeVisit {
  explicit CafeVisit(std::shared_ptr<OrderBase> order) : order(std::move(order)) {}

  const std::shared_ptr<OrderBase> order;
  bool is_waiting = false;       // he sits and wants a dish
  bool is_attended = false;      // a clerk is about to bring it
  wire::Id<wire::Dish> dish_id;  // before him; 0 without
  bool is_closed = false;        // he has to go
  bool is_pleased = false;       // he got what he wanted
  bool is_leaving = false;       // he is on his way home
};
using CafeVisitPtr = std::shared_ptr<CafeVisit>;

// The figures on the map follow it, and tell it how far they are. It works without them, too: tests let a day
// pass in a blink.
class UICafeCharacterModel {
 public:
  // The café on show is the one that VisitingCafeInfo::cafe_type names; `map` must outlive this.
  explicit UICafeCharacterModel(CafeMapInfo& map);

  // --- coming and going ---
  // Who comes in now, mostly nobody; to be asked every three seconds. Guests with orders have a chair
  // already. Whoever came is in the café until Leave.
  CafeVisitPtr GetAppearingCustomer();
  // Those who sit in the neighbour's café when the player comes, each already on his chair.
  std::vector<CafeVisitPtr> GetFirstCustomers();
  // He has gone, or was taken off the map: chair, order and plate go with him.
  void Leave(const CafeVisitPtr& visit);
  // Somebody for the street, every twenty seconds.
  std::optional<PasserData> GetAppearingPasser();
  const std::vector<CafeVisitPtr>& Visits() const { return visits_; }

  // Whether it is time to ask the server for a takeout guest, a special guest or a Vip.
  bool IsTimeToAskFor(CafeDefine::CustomerType type) const;
  // Sends those home whose orders the server has closed, whoever asked it.
  void TakeClosedOrders();
  // Sends those home whose time is over. True if there was anybody: the server closes their orders when it is
  // asked for all of them.
  bool SendExpiredHome();

  // --- chairs ---
  // An ordinary guest takes a free chair at a table. False if there is none.
  bool FindChair(CafeVisit& visit);
  // He sits there now, and an ordinary guest wants something to eat.
  void SitDown(CafeVisit& visit);
  // He gets up; the last one at a table leaves it empty.
  void StandUp(CafeVisit& visit);
  int GetSittingCount() const;

  // --- dishes ---
  // The next guest for a clerk, other players first; null if nobody waits.
  CafeVisitPtr NextToServe();
  // Puts something from the counters before a guest who still waits. False if he doesn't, or if there is
  // nothing. It is for the eye: the counters themselves earn the coins.
  bool PlaceDish(CafeVisit& visit);
  bool HasDishes() const;
  // The free square beside a guest's table from which he is served, if there is one.
  std::optional<Point> GetServingPoint(const CafeVisit& visit) const;
  // Somebody waits, and all counters are empty.
  bool LacksDishes() const;
  // The table of this chair gets a dish; 0: it is cleared.
  base::Event<PieceId, wire::Id<wire::Dish>> did_place_dish;

  // --- the line at the shop window ---
  // How many takeout guests stand before him.
  int LinePlace(const CafeVisit& visit) const;

 private:
  using CustomerType = CafeDefine::CustomerType;
  using Chair = std::shared_ptr<FurniturePiece>;

  CafeVisitPtr Enter(std::shared_ptr<OrderBase> order);
  // The next who brings an order of dishes.
  CafeVisitPtr NextWithOrder(CustomerType type);
  CafeVisitPtr NextTakeout();
  CafeVisitPtr NextOrdinary();
  // A chair for somebody who brings an order, or a place in the street; false if there is neither.
  bool FindPlace(StepOrder& order);
  // Any chair at a table that is free, or only taken by an ordinary guest.
  Chair AnyChair(bool is_free) const;
  void TakeChair(OrderBase& order, const FurniturePiece& chair);
  Point FreeOutside(CustomerType type) const;
  CafeVisit* Find(CustomerType type, VisitId id) const;
  int Count(CustomerType type) const;
  int CountTables() const;
  void GiveOwnFace(OrderBase& order) const;
  void ShowDish(PieceId chair_id);

  CafeMapInfo& map_;
  std::vector<CafeVisitPtr> visits_;  // in the order in which they came
  // Closed while the player was elsewhere: he sees their guests go.
  std::vector<std::shared_ptr<StepOrder>> closed_;
  base::DateTime last_customer_, last_passer_;
  uint64_t next_takeout_ = 0;  // numbers those of a visited café
};

}  // namespace state
