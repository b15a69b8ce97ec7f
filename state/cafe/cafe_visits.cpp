/*
 * Decides who comes into the café, where they sit, whom to serve next and when they go.
 * NextCustomer picks an order and Enter lists its visit in visits_; an ordinary customer then
 * passes through FindChair, SitDown, NextToServe and PlaceDish. Closing a visit only marks it: it
 * keeps its chair and is counted until Leave takes it off the list. The chair ids in the orders
 * and the in-use marks on the map must agree, which TakeChair and StandUp see to.
 */
#include "state/cafe/cafe_visits.h"

#include <algorithm>

#include "state/cafe/cafe.h"
#include "state/cafe/floor_plan.h"
#include "state/common/random.h"
#include "state/common/server_time.h"
#include "state/cooking/cafe_dishes.h"
#include "state/friends/visited_cafe.h"
#include "state/orders/cafe_orders.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"
#include "state/tables/master.h"
#include "wire/structures/master_customers.h"

namespace state {
namespace {

constexpr Point kStreet{18, -1};  // where customers come from, out of the camera's view
constexpr base::Duration kPasserInterval = base::Duration::WholeSeconds(20);

bool IsTutorial() {
  return ThePlayer().tutorial->AreFirstStepsLeft();
}

// These customers eat from the trays and must give up their chairs to customers with orders.
bool IsOrdinary(CustomerType type) {
  return type == CustomerType::Normal || type == CustomerType::Other;
}
bool IsOver(const TakeoutOrder& order) {
  return order.status == CustomerStatus::Clear || order.status == CustomerStatus::Timeup;
}

// The time between two ordinary customers; shorter with more chairs.
base::Duration Interval(size_t chairs) {
  // One chair gives 30 seconds, two give 20, three give 16 once the fraction is cut, and many
  // approach 10. No chairs are a case of their own, to avoid dividing by zero.
  const float seconds = chairs == 0 ? 15 : 4.f / static_cast<float>(chairs) * 5 + 10;
  return base::Duration::WholeSeconds(static_cast<int64_t>(seconds));
}

template <typename T>
T AnyOf(const std::vector<T>& all) {
  // An empty list gives a default value, which is null for chairs; callers test for that.
  return all.empty() ? T() : all[TheRandom().Below(all.size())];
}

}  // namespace

CafeVisits::CafeVisits(FloorPlan& map) : map_(map) {
  if (!ThePlayer().visit->IsHome()) return;
  const auto take = [this](auto& orders) {
    for (const auto& closed : orders.TakeClosed()) {
      closed_.push_back(closed);
      // Orders that closed before this object existed may still make their appearance from
      // closed_. Marking the open order with the same id as gone makes NextWithOrder pass it over.
      if (const auto open = orders.Find(closed->arrival_customer_id)) open->has_left = true;
    }
  };
  take(ThePlayer().cafe->orders->special);
  take(ThePlayer().cafe->orders->vip);
}

// --- coming ---

CafeVisitPtr CafeVisits::NextCustomer() {
  if (IsTutorial()) return nullptr;
  // Each of these steps already enters the customer it finds, so a later one may run only if the
  // earlier ones returned null.
  CafeVisitPtr next = NextWithOrder(CustomerType::Vip);
  if (!next) next = NextWithOrder(CustomerType::Special);
  if (!next) next = NextTakeout();
  return next ? next : NextOrdinary();
}

CafeVisitPtr CafeVisits::Enter(std::shared_ptr<OrderBase> order) {
  order->is_sitting = false;
  const auto visit = visits_.emplace_back(std::make_shared<CafeVisit>(std::move(order)));
  // The order keeps these callbacks and the visit owns the order, so a shared pointer here would
  // be a cycle that never frees either.
  const auto send_home = [weak = std::weak_ptr(visit)](bool is_pleased) {
    if (const CafeVisitPtr customer = weak.lock())
      customer->is_closed = true, customer->is_pleased = is_pleased;
  };
  visit->order->did_cleared = [=] { send_home(true); };
  visit->order->did_canceled = [=] { send_home(false); };
  const auto* step = dynamic_cast<const StepOrder*>(visit->order.get());
  // An order that is already clear or expired closes its visit on entry, pleased only if clear.
  // The visit is still listed until Leave.
  if (step && (step->IsClear() || step->IsExpired())) {
    visit->order->is_there = true;
    send_home(step->IsClear());
  }
  return visit;
}

CafeVisitPtr CafeVisits::NextWithOrder(CustomerType type) {
  std::vector<StepOrderPtr> orders;
  const auto add = [&](const auto& some, auto is_wanted) {
    for (const auto& order : some) {
      if (order->type == type && is_wanted(*order)) orders.push_back(order);
    }
  };
  if (ThePlayer().visit->IsHome()) {
    const auto still_comes = [](const StepOrder& order) { return !order.has_left; };
    type == CustomerType::Vip ? add(ThePlayer().cafe->orders->vip.Open(), still_comes)
                              : add(ThePlayer().cafe->orders->special.Open(), still_comes);
    // Taken orders come first because false sorts before true, then those with the least time: a
    // taken one with 50 seconds left precedes an untaken one with 10. Ties keep their order.
    std::ranges::stable_sort(orders, {}, [](const StepOrderPtr& order) {
      return std::pair(!order->IsTaken(), order->RestTime());
    });
    // Added after the sort, so closed orders come behind all open ones.
    add(closed_, still_comes);
  } else {
    const uint64_t owner = ThePlayer().visit->owner ? uint64_t{ThePlayer().visit->owner->_id} : 0;
    // In a friend's café only orders addressed to its owner that still need help bring a customer.
    const auto wants_help = [owner](const StepOrder& order) {
      return order.target_user_id == owner && !order.has_left && !order.IsAllComplete() && !order.IsExpired();
    };
    type == CustomerType::Vip ? add(ThePlayer().visit->vip_orders, wants_help)
                              : add(ThePlayer().visit->special_orders, wants_help);
  }
  for (const StepOrderPtr& order : orders) {
    // FindPlace must be asked last, since it takes the chair and may send somebody away.
    if (!Find(type, order->arrival_customer_id) && FindPlace(*order)) return Enter(order);
  }
  return nullptr;
}

// With no chair to be had, only a customer whose order is taken comes, and waits outside; the
// others are tried again at a later call.
bool CafeVisits::FindPlace(StepOrder& order) {
  const Chair chair = AnyChairForOrder();
  order.is_outside = !chair;
  if (chair) {
    for (const CafeVisitPtr& visit : visits_) {
      // AnyChairForOrder leaves only ordinary customers here. Until the old one has left, two
      // visits name the same chair, which StandUp allows for.
      if (visit->order->chair_id == chair->piece_id) visit->is_closed = true;
    }
    TakeChair(order, *chair);
  } else if (order.IsTaken()) {
    order.SetPlaces(0, kStreet, FreeOutside(order.type));
  }
  return chair || order.IsTaken();
}

Point CafeVisits::FreeOutside(CustomerType type) const {
  const int door = map_.EntrancePoint().y;
  if (type == CustomerType::Vip) return {-1, door - 2};
  Point place{-1, door};
  // With the door at y 5 and a VIP at y 3, the places 5, 4 and 3 are refused, and the next
  // customer stands at y 2. Without a VIP only the exact place of another customer is refused.
  const auto is_taken = [&](const CafeVisitPtr& visit) {
    const auto* order = dynamic_cast<const StepOrder*>(visit->order.get());
    if (!order || !order->is_outside) return false;
    // Keep more room around a VIP.
    return order->type == CustomerType::Vip ? place.y > order->arrive_point.y - 1
                                            : place == order->arrive_point;
  };
  while (std::ranges::any_of(visits_, is_taken)) --place.y;
  return place;
}

CafeVisitPtr CafeVisits::NextTakeout() {
  if (ThePlayer().visit->IsHome()) {
    if (Count(CustomerType::Takeout) >= ThePlayer().cafe->orders->takeout_appear_count) return nullptr;
    for (const auto& order : ThePlayer().cafe->orders->TakeoutOrders()) {
      if (!IsOver(*order) && !Find(CustomerType::Takeout, order->arrival_customer_id)) return Enter(order);
    }
    return nullptr;
  }
  // Away from home there are no real takeout orders, so some are made up with running numbers, as
  // many at once as the player's own café has takeout conditions.
  const auto as_many = ThePlayer().cafe->orders->GetCondition(CustomerType::Takeout).size();
  if (static_cast<size_t>(Count(CustomerType::Takeout)) >= as_many) return nullptr;
  return Enter(std::make_shared<TakeoutOrder>(++next_takeout_));
}

CafeVisitPtr CafeVisits::NextOrdinary() {
  const int ordinary = Count(CustomerType::Normal) + Count(CustomerType::Other);
  const base::DateTime now = DateTimeNow();
  const size_t chairs = map_.GetPieces(FurnitureCategory::Chair).size();
  // There is at most one ordinary customer for each available table, even if it has several
  // chairs.
  if (ordinary >= CountTables() || now - last_customer_ < Interval(chairs)) return nullptr;
  if (!AnyChairForOrder()) return nullptr;  // customers with orders have taken them all
  std::shared_ptr<OrderBase> order;
  const bool may_be_other = ThePlayer().visit->IsHome() && Count(CustomerType::Other) == 0;
  // At most one customer of type Other is there at a time, and only at home. If the draw fails or
  // no such order exists, a normal one is used.
  if (may_be_other && TheRandom().Below(2)) order = ThePlayer().cafe->orders->NextOtherOrder();
  if (!order) order = ThePlayer().cafe->orders->NextNormalOrder();
  if (!order) return nullptr;
  // Set only once there is an order, so a failed try doesn't start the wait anew.
  last_customer_ = now;
  order->SetPlaces(0, kStreet, kStreet);
  // Must come before Enter: once listed, the order would find its own face among those present and
  // change it needlessly.
  GiveOwnFace(*order);
  return Enter(std::move(order));
}

// Fills an NPC friend's café at the start, one customer per available table, until chairs or
// orders run out. Enter leaves them not sitting, so SitDown must follow before they can be served.
std::vector<CafeVisitPtr> CafeVisits::GetFirstCustomers() {
  std::vector<CafeVisitPtr> seated;
  if (ThePlayer().visit->cafe_type != CafeType::NpcFriend) return seated;
  for (int table = CountTables(); table > 0; --table) {
    const Chair chair = AnyFreeChair();
    const auto order = chair ? ThePlayer().cafe->orders->NextNormalOrder() : nullptr;
    if (!order) break;
    order->is_there = true;
    GiveOwnFace(*order);
    // Marks the chair as in use, so the next round can't draw it again.
    TakeChair(*order, *chair);
    seated.push_back(Enter(order));
  }
  last_customer_ = DateTimeNow();
  return seated;
}

void CafeVisits::GiveOwnFace(OrderBase& order) const {
  const auto is_here = [&](wire::Id<wire::CharacterAsset> face) {
    return std::ranges::any_of(visits_,
                               [&](const auto& visit) { return visit->order->character_id == face; });
  };
  if (!is_here(order.character_id)) return;
  std::vector<wire::Id<wire::CharacterAsset>> faces;
  for (const wire::NormalCustomer& customer : master::Table<wire::NormalCustomer>()) {
    if (!is_here(customer._character_asset_id)) faces.push_back(customer._character_asset_id);
  }
  // If every face is already present, the order keeps its own and two customers look alike.
  if (!faces.empty()) order.character_id = AnyOf(faces);
}

std::optional<Passer> CafeVisits::NextPasser() {
  const base::DateTime now = DateTimeNow();
  if (IsTutorial() || now - last_passer_ < kPasserInterval) return std::nullopt;
  // Set even if no way is found, so the next try also waits the full 20 seconds.
  last_passer_ = now;
  Passer passer = Passer::Any();
  return passer.way.empty() ? std::nullopt : std::optional(std::move(passer));
}

bool CafeVisits::IsTimeToAskFor(CustomerType type) const {
  if (IsTutorial() || !ThePlayer().visit->IsHome()) return false;
  const CafeOrders& orders = *ThePlayer().cafe->orders;
  // A condition is due if its customer may arrive and isn't on the way already. For takeout, a
  // finished order with the same id doesn't stand in the way of a new one.
  const auto is_due = [&](const auto& condition) {
    if (!condition->IsArrival()) return false;
    if (type != CustomerType::Takeout) return !condition->IsComing();
    return std::ranges::none_of(orders.TakeoutOrders(), [&](const auto& order) {
      return order->arrival_customer_id == condition->arrival_customer_id && !IsOver(*order);
    });
  };
  // The server alone limits VIPs: it says whether any may still come.
  const bool may_come = type == CustomerType::Takeout ? Count(type) < orders.takeout_appear_count
                        : type == CustomerType::Vip   ? orders.vip.appear_count > 0
                                                      : Count(type) < orders.special.appear_count;
  return may_come && std::ranges::any_of(orders.GetCondition(type), is_due);
}

// --- going ---

void CafeVisits::Leave(const CafeVisitPtr& visit) {
  // A second call for the same visit does nothing. The argument must not refer into visits_
  // itself, as it is still read after the erase.
  if (std::erase(visits_, visit) == 0) return;
  StandUp(*visit);
  // The order can outlive the visit in the café's lists, so it lets go of the callbacks.
  visit->order->did_cleared = visit->order->did_canceled = nullptr;
  // If the visit isn't marked as leaving, the order stays eligible and NextWithOrder can bring the
  // customer in again.
  if (auto* order = dynamic_cast<StepOrder*>(visit->order.get())) order->has_left = visit->is_leaving;
}

void CafeVisits::TakeClosedOrders() {
  if (!ThePlayer().visit->IsHome()) return;
  const auto take = [this](auto& orders) {
    for (const auto& closed : orders.TakeClosed()) {
      if (CafeVisit* visit = Find(closed->type, closed->arrival_customer_id)) {
        // A visit that is closed already keeps its first outcome.
        if (!visit->is_closed) visit->is_closed = true, visit->is_pleased = closed->IsClear();
      } else if (const auto order = orders.Find(closed->arrival_customer_id)) {
        // Unlike in the constructor, a customer who isn't here when the order closes doesn't come
        // any more.
        order->has_left = true;
      }
    }
  };
  take(ThePlayer().cafe->orders->special);
  take(ThePlayer().cafe->orders->vip);
}

bool CafeVisits::SendExpiredHome() {
  bool is_late = false;
  for (const CafeVisitPtr& visit : visits_) {
    const auto* order = dynamic_cast<const StepOrder*>(visit->order.get());
    // Only customers who sit are sent home; one still on the way is caught by a later call.
    // Skipping closed visits means that each is reported once.
    if (!order || visit->is_closed || !order->is_sitting || order->is_closed || !order->IsExpired()) continue;
    visit->is_closed = is_late = true;
  }
  return is_late && ThePlayer().visit->IsHome();
}

// --- chairs ---

CafeVisits::Chair CafeVisits::AnyFreeChair() const {
  std::vector<Chair> chairs = map_.GetPieces(FurnitureCategory::Chair);
  std::erase_if(chairs, [](const Chair& chair) { return !chair->is_available || chair->is_in_use; });
  return AnyOf(chairs);
}

CafeVisits::Chair CafeVisits::AnyChairForOrder() const {
  std::vector<Chair> chairs = map_.GetPieces(FurnitureCategory::Chair);
  std::erase_if(chairs, [this](const Chair& chair) {
    // The map's in-use mark isn't asked here, because a chair held by an ordinary customer is
    // still to be had.
    const auto stays_there = [&](const CafeVisitPtr& visit) {
      return visit->order->chair_id == chair->piece_id && !IsOrdinary(visit->order->type);
    };
    return !chair->is_available || std::ranges::any_of(visits_, stays_there);
  });
  return AnyOf(chairs);
}

void CafeVisits::TakeChair(OrderBase& order, const FurniturePiece& chair) {
  order.SetPlaces(chair.piece_id, kStreet, chair.place_point);
  map_.SetInUse(chair.piece_id, true);
}

bool CafeVisits::FindChair(CafeVisit& visit) {
  const Chair chair = AnyFreeChair();
  if (chair) TakeChair(*visit.order, *chair);
  return chair != nullptr;
}

void CafeVisits::SitDown(CafeVisit& visit) {
  visit.order->is_sitting = true;
  // Customers with step orders never wait for a dish from the trays, so NextToServe passes them
  // over.
  visit.is_waiting = IsOrdinary(visit.order->type);
}

void CafeVisits::StandUp(CafeVisit& visit) {
  // Cleared first, so that the search below can't find this visit as the chair's holder.
  const PieceId chair = std::exchange(visit.order->chair_id, {});
  visit.order->is_sitting = visit.is_waiting = false;
  visit.dish_id = {};
  if (chair == 0) return;
  map_.SetInUse(chair, std::ranges::any_of(visits_, [&](const auto& other) {
                  return other->order->chair_id == chair;  // another customer may have taken it
                }));
  // Comes after dish_id is cleared, so the table shows another guest's dish or none.
  ShowDish(chair);
}

int CafeVisits::GetSittingCount() const {
  // Counts everybody who has a chair, those still walking to it included.
  return static_cast<int>(
      std::ranges::count_if(visits_, [](const auto& visit) { return visit->order->chair_id != 0; }));
}

// --- dishes ---

CafeVisitPtr CafeVisits::NextToServe() {
  // Customers of type Other are served before normal ones, and within a type whoever came first.
  for (const CustomerType type : {CustomerType::Other, CustomerType::Normal}) {
    for (const CafeVisitPtr& visit : visits_) {
      if (visit->order->type != type || !visit->is_waiting || visit->is_attended) continue;
      // Keeps the next call from handing out the same customer while the dish is on its way.
      visit->is_attended = true;
      return visit;
    }
  }
  return nullptr;
}

bool CafeVisits::PlaceDish(CafeVisit& visit) {
  // The customer may have stood up since NextToServe chose him. The cast below also relies on this
  // test, as only ordinary customers wait.
  if (!visit.is_waiting) return false;
  auto& order = static_cast<NormalOrder&>(*visit.order);
  order.SetOrderDish();
  // No dish could be chosen, so the customer goes on waiting.
  if (order.order_dish_id == 0) return false;
  visit.is_waiting = false;
  visit.dish_id = order.order_dish_id;
  ShowDish(order.chair_id);
  return true;
}

void CafeVisits::ShowDish(PieceId chair_id) {
  const Chair chair = map_.FindPiece(chair_id);
  if (!chair) return;
  wire::Id<wire::Dish> dish;
  for (const CafeVisitPtr& visit : visits_) {
    const Chair other = map_.FindPiece(visit->order->chair_id);
    // Chairs with the same partner share a table, and so the dish on it. If several guests there
    // have one, the latest in the list wins; if none has, the zero id is passed on.
    if (visit->dish_id != 0 && other && other->partner_id == chair->partner_id) dish = visit->dish_id;
  }
  did_place_dish(chair_id, dish);
}

bool CafeVisits::HasDishes() const {
  if (!ThePlayer().visit->IsHome()) return !ThePlayer().visit->trays.empty();
  return !ThePlayer().cafe->dishes->GetTrayItems().empty();
}

bool CafeVisits::LacksDishes() const {
  return ThePlayer().visit->IsHome() && !HasDishes() &&
         std::ranges::any_of(visits_, [](const auto& visit) { return visit->is_waiting; });
}

std::optional<Point> CafeVisits::FindServingPoint(const CafeVisit& visit) const {
  const Chair chair = map_.FindPiece(visit.order->chair_id);
  const Chair table = chair ? map_.FindPiece(chair->partner_id) : nullptr;
  if (!table) return std::nullopt;
  std::optional<Point> last;
  for (const Point square : table->SquaresAround()) {
    // Squares under chairs or other pieces drop out. The last free one in the table's own order is
    // used, and a table that is walled in gives nothing.
    if (map_.Floor().Holds(square) && !map_.FindPieceAt(square)) last = square;
  }
  return last;
}

// --- who is there ---

int CafeVisits::LinePlace(const CafeVisit& visit) const {
  int before = 0;
  for (const CafeVisitPtr& other : visits_) {
    // Only those listed earlier count, and closed ones don't: third in line becomes second as soon
    // as one ahead is closed.
    if (other.get() == &visit) break;
    if (other->order->type == CustomerType::Takeout && !other->is_closed) ++before;
  }
  return before;
}

// The id is compared together with the type. The pointer is good only while the visit is listed.
CafeVisit* CafeVisits::Find(CustomerType type, VisitId id) const {
  for (const CafeVisitPtr& visit : visits_) {
    if (visit->order->type == type && visit->order->arrival_customer_id == id) return visit.get();
  }
  return nullptr;
}

int CafeVisits::Count(CustomerType type) const {
  return static_cast<int>(
      std::ranges::count_if(visits_, [&](const auto& visit) { return visit->order->type == type; }));
}

int CafeVisits::CountTables() const {
  return static_cast<int>(std::ranges::count_if(map_.GetPieces(FurnitureCategory::Table),
                                                [](const auto& table) { return table->is_available; }));
}

}  // namespace state
