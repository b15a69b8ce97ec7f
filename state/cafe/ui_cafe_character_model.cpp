/*
 * Decides who enters, sits, eats and leaves in the café on the screen, with visits_ as the list of
 * guests present. GetAppearCusomtor picks the next guest and Enter turns the order into a visit;
 * callers then take it through sitting down, serving and Leave. An order that ends only marks its
 * visit IsClosed, and the visit stays in visits_ until Leave. A chair is recorded twice, as the
 * order's ChairId and as the map's flag for use, so TakeChair and SetSitDownPlace change both.
 */
#include "state/cafe/ui_cafe_character_model.h"

#include <algorithm>

#include "state/cafe/cafe_map_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/common/random.h"
#include "state/common/server_time.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_customers.h"

namespace game {
namespace {

using CafeDefine::CustomerType;
using CafeDefine::FurnitureCategory;

constexpr Point kStreet{18, -1};  // where guests come from; the camera doesn't see so far
constexpr base::Span kPasserInterval = base::Span::WholeSeconds(20);

CafeOrderInfo& Orders() {
  return *GameDataInfo::Inst().CafeInfo->Order;
}
VisittingCafeInfo& Visit() {
  return *GameDataInfo::Inst().VisittingCafe;
}
bool IsTutorial() {
  return GameDataInfo::Inst().Tutorial->IsStepFirstExist();
}

bool IsOrdinary(CustomerType type) {
  return type == CustomerType::Normal || type == CustomerType::Other;
}
bool IsOver(const TakeoutOrderData& order) {
  return order.Status == CustomerStatus::Clear || order.Status == CustomerStatus::Timeup;
}

// Between two ordinary guests: the more chairs, the shorter.
base::Span Interval(size_t chairs) {
  // One chair gives 4 / 1 * 5 + 10 = 30 seconds, four give 15, and eight give 12.5, cut to 12. No
  // chairs get a fixed 15, which avoids dividing by zero.
  const float seconds = chairs == 0 ? 15 : 4.f / static_cast<float>(chairs) * 5 + 10;
  return base::Span::WholeSeconds(static_cast<int64_t>(seconds));
}

template <typename T>
T AnyOf(const std::vector<T>& all) {
  return all.empty() ? T() : all[CRandom::Inst().Below(all.size())];
}

}  // namespace

UICafeCharacterModel::UICafeCharacterModel(CafeMapInfo& map) : map_(map) {
  if (!Visit().IsHome()) return;
  const auto take = [this](auto& orders) {
    // Orders that closed before this model existed are kept in closed_, so that NextWithOrder can
    // still show how they ended. An open order with the same id gets HasLeft and is passed over
    // there.
    for (const auto& closed : orders.TakeClosed()) {
      closed_.push_back(closed);
      if (const auto open = orders.Get(closed->ArrivalCustomerId)) open->HasLeft = true;
    }
  };
  take(Orders().Special);
  take(Orders().Vip);
}

// --- coming ---

CafeVisitPtr UICafeCharacterModel::GetAppearCusomtor() {
  if (IsTutorial()) return nullptr;
  CafeVisitPtr next = NextWithOrder(CustomerType::VIP);
  if (!next) next = NextWithOrder(CustomerType::Special);
  if (!next) next = NextTakeout();
  return next ? next : NextOrdinary();
}

CafeVisitPtr UICafeCharacterModel::Enter(std::shared_ptr<OrderDataBase> order) {
  order->IsSitting = false;
  const auto visit = visits_.emplace_back(std::make_shared<CafeVisit>(std::move(order)));
  // The order holds this callback and the visit holds the order, so a shared pointer would keep
  // both alive in a cycle. With a weak one the call does nothing once the visit is gone.
  const auto send_home = [weak = std::weak_ptr(visit)](bool isPleased) {
    if (const CafeVisitPtr guest = weak.lock()) guest->IsClosed = true, guest->IsPleased = isPleased;
  };
  if (auto* takeout = dynamic_cast<TakeoutOrderData*>(visit->Order.get())) {
    takeout->DidFinished = [=] { send_home(true); };
  } else if (auto* step = dynamic_cast<MultiStepOrderDataBase*>(visit->Order.get())) {
    step->DidCleared = [=] { send_home(true); };
    step->DidCanceled = [=] { send_home(false); };
    // An order can be over before its guest enters, such as one from closed_. Its callbacks may
    // not come any more, so the outcome is set here.
    if (step->IsClear() || step->IsExpire()) {
      step->InitPos = OrderDataBase::EInitPos::End;
      send_home(step->IsClear());
    }
  }
  return visit;
}

CafeVisitPtr UICafeCharacterModel::NextWithOrder(CustomerType type) {
  std::vector<StepOrderPtr> orders;
  const auto add = [&](const auto& some, auto isWanted) {
    for (const auto& order : some) {
      if (order->Type == type && isWanted(*order)) orders.push_back(order);
    }
  };
  if (Visit().IsHome()) {
    const auto still_comes = [](const MultiStepOrderDataBase& order) { return !order.HasLeft; };
    type == CustomerType::VIP ? add(Orders().Vip.List(true), still_comes)
                              : add(Orders().Special.List(true), still_comes);
    // Touched orders come first, as false sorts before true, then those with the least time left:
    // a touched one with 50 minutes goes before an untouched one with 5. Closed orders are added
    // after sorting and so come last.
    std::ranges::stable_sort(orders, {}, [](const StepOrderPtr& order) {
      return std::pair(!order->IsTouch(), order->RestTime());
    });
    add(closed_, still_comes);
  } else {
    const uint64_t owner = Visit().OwnerCurrent ? uint64_t{Visit().OwnerCurrent->_id} : 0;
    const auto wants_help = [owner](const MultiStepOrderDataBase& order) {
      return order.TargetUserId == owner && !order.HasLeft && !order.IsAllComplete() && !order.IsExpire();
    };
    type == CustomerType::VIP ? add(Visit().VipOrder, wants_help) : add(Visit().SpecialOrder, wants_help);
  }
  for (const StepOrderPtr& order : orders) {
    // FindPlace takes a chair and may send its guest away, so it runs only after Find has ruled
    // out that this guest is already here, and Enter must follow it.
    if (!Find(type, order->ArrivalCustomerId) && FindPlace(*order)) return Enter(order);
  }
  return nullptr;
}

bool UICafeCharacterModel::FindPlace(MultiStepOrderDataBase& order) {
  // With false, a chair that an ordinary guest holds will do as well; the loop below closes that
  // guest's visit. Without any chair, a touched order waits outside, while an untouched one
  // doesn't come yet.
  const Chair chair = AnyChair(false);
  order.IsOutside = !chair;
  if (chair) {
    for (const CafeVisitPtr& visit : visits_) {
      if (visit->Order->ChairId == chair->ClientUniqueId) visit->IsClosed = true;
    }
    TakeChair(order, *chair);
  } else if (order.IsTouch()) {
    order.SetMoveData(0, kStreet, FreeOutside(order.Type));
  }
  return chair || order.IsTouch();
}

Point UICafeCharacterModel::FreeOutside(CustomerType type) const {
  const int door = map_.EntrancePoint().y;
  if (type == CustomerType::VIP) return {-1, door - 2};
  // Starts at the door and steps back until nobody is in the way. With the door at y 5, a VIP
  // stands at 3 and blocks 5, 4 and 3, so another guest gets 2, or 1 if 2 is taken.
  Point place{-1, door};
  const auto is_taken = [&](const CafeVisitPtr& visit) {
    const auto* order = dynamic_cast<const MultiStepOrderDataBase*>(visit->Order.get());
    if (!order || !order->IsOutside) return false;
    // A VIP wants room around her.
    return order->Type == CustomerType::VIP ? place.y > order->ArrivePoint.y - 1
                                            : place == order->ArrivePoint;
  };
  while (std::ranges::any_of(visits_, is_taken)) --place.y;
  return place;
}

CafeVisitPtr UICafeCharacterModel::NextTakeout() {
  if (Visit().IsHome()) {
    if (Count(CustomerType::Takeout) >= Orders().TakeOutAppearCount) return nullptr;
    for (const auto& order : Orders().GetTakeoutOrderList()) {
      if (!IsOver(*order) && !Find(CustomerType::Takeout, order->ArrivalCustomerId)) return Enter(order);
    }
    return nullptr;
  }
  const auto as_many = Orders().GetCondition(CustomerType::Takeout).size();
  if (static_cast<size_t>(Count(CustomerType::Takeout)) >= as_many) return nullptr;
  // In a visited café takeouts are made up on the spot, and the counter gives each an id of its
  // own.
  return Enter(std::make_shared<TakeoutOrderData>(++next_takeout_));
}

CafeVisitPtr UICafeCharacterModel::NextOrdinary() {
  const int tables = CountTables();
  const int with_order = Count(CustomerType::Special) + Count(CustomerType::VIP);
  const int ordinary = Count(CustomerType::Normal) + Count(CustomerType::Other);
  const base::DateTime now = DateTimeNow();
  const size_t chairs = map_.GetFurnitureLayoutList(FurnitureCategory::Chair).size();
  // The two groups are compared with the tables separately, not added up: with 3 tables, 2 guests
  // with orders and 2 ordinary ones still leave room for another.
  if (with_order >= tables || ordinary >= tables || now - last_guest_ < Interval(chairs)) return nullptr;
  std::shared_ptr<OrderDataBase> order;
  const bool may_be_other = Visit().IsHome() && Count(CustomerType::Other) == 0;
  // Other guests come one at a time, in about half of the tries; a Normal one takes the turn if
  // GetOtherOrder has none.
  if (may_be_other && CRandom::Inst().Below(2)) order = Orders().GetOtherOrder();
  if (!order) order = Orders().GetNormalOrder();
  if (!order) return nullptr;
  // Set only once a guest is certain, so a try without an order doesn't start the interval again.
  // The guest enters without a chair; FindChairUseAnyone can give one later.
  last_guest_ = now;
  order->SetMoveData(0, kStreet, kStreet);
  // Must run before Enter, or the guest would find its own face among visits_ and change it.
  GiveOwnFace(*order);
  return Enter(std::move(order));
}

std::vector<CafeVisitPtr> UICafeCharacterModel::GetInitAppearCusomtor() {
  std::vector<CafeVisitPtr> seated;
  if (Visit().CafeType != CafeDefine::CafeType::NpcFriend) return seated;
  for (int table = CountTables(); table > 0; --table) {
    const Chair chair = AnyChair(true);
    const auto order = chair ? Orders().GetNormalOrder() : nullptr;
    if (!order) break;
    order->InitPos = OrderDataBase::EInitPos::End;
    GiveOwnFace(*order);
    // Marks the chair as in use, so that AnyChair(true) picks another in the next round.
    TakeChair(*order, *chair);
    seated.push_back(Enter(order));
  }
  last_guest_ = DateTimeNow();
  return seated;
}

void UICafeCharacterModel::GiveOwnFace(OrderDataBase& order) const {
  const auto is_here = [&](uint64_t face) {
    return std::ranges::any_of(visits_, [&](const auto& visit) { return visit->Order->CharacterId == face; });
  };
  if (!is_here(order.CharacterId)) return;
  std::vector<uint64_t> faces;
  for (const wire::NormalCustomer& guest : master::Table<wire::NormalCustomer>()) {
    if (!is_here(guest._character_asset_id)) faces.push_back(guest._character_asset_id);
  }
  // If all faces are taken, the duplicate stays.
  if (!faces.empty()) order.CharacterId = AnyOf(faces);
}

std::optional<PasserData> UICafeCharacterModel::GetAppearPasser() {
  const base::DateTime now = DateTimeNow();
  if (IsTutorial() || now - last_passer_ < kPasserInterval) return std::nullopt;
  // Set before the way is known, so an empty one also costs the full interval.
  last_passer_ = now;
  PasserData passer = PasserData::Any();
  return passer.Way.empty() ? std::nullopt : std::optional(std::move(passer));
}

bool UICafeCharacterModel::IsArrivalCustomer(CustomerType type) const {
  if (IsTutorial() || !Visit().IsHome()) return false;
  const CafeOrderInfo& orders = Orders();
  const auto is_due = [&](const auto& condition) {
    // For orders with steps the condition's IsComing is enough. For takeouts the list is searched,
    // and an order that is over no longer counts.
    if (!condition->IsArrival()) return false;
    if (type != CustomerType::Takeout) return !condition->IsComing();
    return std::ranges::none_of(orders.GetTakeoutOrderList(), [&](const auto& order) {
      return order->ArrivalCustomerId == condition->ArrivalCustomerId && !IsOver(*order);
    });
  };
  const int most = type == CustomerType::Takeout ? orders.TakeOutAppearCount
                   : type == CustomerType::VIP   ? orders.Vip.AppearCount
                                                 : orders.Special.AppearCount;
  return Count(type) < most && std::ranges::any_of(orders.GetCondition(type), is_due);
}

// --- going ---

void UICafeCharacterModel::Leave(const CafeVisitPtr& visit) {
  // A visit that has left already is ignored, so a second call changes nothing.
  if (std::erase(visits_, visit) == 0) return;
  SetSitDownPlace(*visit);
  if (auto* takeout = dynamic_cast<TakeoutOrderData*>(visit->Order.get())) {
    takeout->DidFinished = nullptr;
  } else if (auto* order = dynamic_cast<MultiStepOrderDataBase*>(visit->Order.get())) {
    // The order can outlive the visit, so its callbacks are cut. HasLeft decides whether
    // NextWithOrder may bring the guest back.
    order->DidCleared = order->DidCanceled = nullptr;
    order->HasLeft = visit->IsLeaving;
  }
}

void UICafeCharacterModel::TakeClosedOrders() {
  if (!Visit().IsHome()) return;
  const auto take = [this](auto& orders) {
    for (const auto& closed : orders.TakeClosed()) {
      if (CafeVisit* visit = Find(closed->Type, closed->ArrivalCustomerId)) {
        // A visit that is closed already keeps the result it has.
        if (!visit->IsClosed) visit->IsClosed = true, visit->IsPleased = closed->IsClear();
      } else if (const auto order = orders.Get(closed->ArrivalCustomerId)) {
        order->HasLeft = true;
      }
    }
  };
  take(Orders().Special);
  take(Orders().Vip);
}

bool UICafeCharacterModel::CheckExpire() {
  bool is_late = false;
  for (const CafeVisitPtr& visit : visits_) {
    const auto* order = dynamic_cast<const MultiStepOrderDataBase*>(visit->Order.get());
    if (!order || visit->IsClosed || !order->IsSitting || order->IsClosedDisplay || !order->IsExpire())
      continue;
    visit->IsClosed = is_late = true;
  }
  // Visits close in any café, but the caller hears of it only in the player's own.
  return is_late && Visit().IsHome();
}

// --- chairs ---

UICafeCharacterModel::Chair UICafeCharacterModel::AnyChair(bool isFree) const {
  std::vector<Chair> chairs = map_.GetFurnitureLayoutList(FurnitureCategory::Chair);
  std::erase_if(chairs, [&](const Chair& chair) {
    const auto sits_there = [&](const CafeVisitPtr& visit) {
      return visit->Order->ChairId == chair->ClientUniqueId && !IsOrdinary(visit->Order->Type);
    };
    // Unless a free chair is asked for, one held by an ordinary guest counts as available, while
    // one held by a guest with an order doesn't.
    return !chair->IsAvailable || (isFree ? chair->IsInUse : std::ranges::any_of(visits_, sits_there));
  });
  return AnyOf(chairs);
}

void UICafeCharacterModel::TakeChair(OrderDataBase& order, const FurnitureLayoutData& chair) {
  order.SetMoveData(chair.ClientUniqueId, kStreet, chair.PlacePoint);
  map_.SetInUse(chair.ClientUniqueId, true);
}

bool UICafeCharacterModel::FindChairUseAnyone(CafeVisit& visit) {
  const Chair chair = AnyChair(true);
  if (chair) TakeChair(*visit.Order, *chair);
  return chair != nullptr;
}

void UICafeCharacterModel::SitDown(CafeVisit& visit) {
  visit.Order->IsSitting = true;
  visit.IsWaiting = IsOrdinary(visit.Order->Type);
}

void UICafeCharacterModel::SetSitDownPlace(CafeVisit& visit) {
  // Cleared first, so that the search below finds other guests alone. FindPlace may have given the
  // chair to a guest with an order before this one got up.
  const uint32_t chair = std::exchange(visit.Order->ChairId, 0);
  visit.Order->IsSitting = visit.IsWaiting = false;
  visit.CuisineId = 0;
  if (chair == 0) return;
  map_.SetInUse(chair, std::ranges::any_of(visits_, [&](const auto& other) {
                  return other->Order->ChairId == chair;  // it was taken for somebody else meanwhile
                }));
  ShowCuisine(chair);
}

int UICafeCharacterModel::GetSittingCount() const {
  // Counts guests who hold a chair, even those still on their way to it.
  return static_cast<int>(
      std::ranges::count_if(visits_, [](const auto& visit) { return visit->Order->ChairId != 0; }));
}

// --- dishes ---

CafeVisitPtr UICafeCharacterModel::GetOrderData() {
  for (const CustomerType type : {CustomerType::Other, CustomerType::Normal}) {
    for (const CafeVisitPtr& visit : visits_) {
      if (visit->Order->Type != type || !visit->IsWaiting || visit->IsAttended) continue;
      // Marks the guest as taken, so that the next call returns another.
      visit->IsAttended = true;
      return visit;
    }
  }
  return nullptr;
}

bool UICafeCharacterModel::PlaceCuisine(CafeVisit& visit) {
  if (!visit.IsWaiting) return false;
  // The cast is unchecked; it relies on SitDown, which sets IsWaiting for ordinary guests alone.
  auto& order = static_cast<NormalOrderData&>(*visit.Order);
  order.SetOrderCuisine();
  // Without a dish the guest goes on waiting, and the call can be repeated.
  if (order.OrderCuisineId == 0) return false;
  visit.IsWaiting = false;
  visit.CuisineId = order.OrderCuisineId;
  ShowCuisine(order.ChairId);
  return true;
}

void UICafeCharacterModel::ShowCuisine(uint32_t chairId) {
  const Chair chair = map_.GetFurnitureLayout(chairId);
  if (!chair) return;
  uint64_t dish = 0;
  // Chairs with the same PairUniqueIndex belong to one table and share what is shown. Of several
  // dishes, that of the guest last in visits_ wins; 0 is passed if nobody there has one.
  for (const CafeVisitPtr& visit : visits_) {
    const Chair other = map_.GetFurnitureLayout(visit->Order->ChairId);
    if (visit->CuisineId != 0 && other && other->PairUniqueIndex == chair->PairUniqueIndex)
      dish = visit->CuisineId;
  }
  DidPlaceCuisine(chairId, dish);
}

bool UICafeCharacterModel::IsThereCuisine() const {
  if (!Visit().IsHome()) return !Visit().Trays.empty();
  return !GameDataInfo::Inst().CafeInfo->CuisineData->GetTrayItems().empty();
}

bool UICafeCharacterModel::IsTrouble() const {
  return Visit().IsHome() && !IsThereCuisine() &&
         std::ranges::any_of(visits_, [](const auto& visit) { return visit->IsWaiting; });
}

std::optional<Point> UICafeCharacterModel::GetOrderArrivePoint(const CafeVisit& visit) const {
  const Chair chair = map_.GetFurnitureLayout(visit.Order->ChairId);
  const Chair table = chair ? map_.GetFurnitureLayout(chair->PairUniqueIndex) : nullptr;
  if (!table) return std::nullopt;
  std::optional<Point> last;
  // Goes through all squares around the table and keeps the last that lies on the floor and is
  // free; the result is nullopt if none is.
  for (const Point square : table->GetAroundPlacePoint(false)) {
    if (map_.Floor().Holds(square) && !map_.GetLayoutMapByPoint(square)) last = square;
  }
  return last;
}

// --- who is there ---

int UICafeCharacterModel::LinePlace(const CafeVisit& visit) const {
  int before = 0;
  for (const CafeVisitPtr& other : visits_) {
    // visits_ is in order of entering, so the open takeouts before this one are ahead in line. Of
    // A (closed), B and C, C has place 1.
    if (other.get() == &visit) break;
    if (other->Order->Type == CustomerType::Takeout && !other->IsClosed) ++before;
  }
  return before;
}

CafeVisit* UICafeCharacterModel::Find(CustomerType type, VisitId id) const {
  // Ids are compared together with the type, since takeouts in a visited café number themselves.
  // The pointer belongs to visits_ and mustn't be kept past Leave.
  for (const CafeVisitPtr& visit : visits_) {
    if (visit->Order->Type == type && visit->Order->ArrivalCustomerId == id) return visit.get();
  }
  return nullptr;
}

int UICafeCharacterModel::Count(CustomerType type) const {
  return static_cast<int>(
      std::ranges::count_if(visits_, [&](const auto& visit) { return visit->Order->Type == type; }));
}

int UICafeCharacterModel::CountTables() const {
  return static_cast<int>(std::ranges::count_if(map_.GetFurnitureLayoutList(FurnitureCategory::Table),
                                                [](const auto& table) { return table->IsAvailable; }));
}

}  // namespace game
