/*
 * Keeps two layouts while the player rearranges the café: map_ takes each change at once, while
 * saved_ stays as last accepted, and the two are compared to tell what has changed. FindSpot works
 * out where a piece would land and whether it may stand there; Place then puts it down without
 * asking again, so it needs a spot free of errors. The bill is counted afresh from map_ on each
 * call. Accept makes the present state the new saved_, and ResetFurniture goes back to the old
 * one.
 */
#include "state/cafe/ui_cafe_edit_furniture_model.h"

#include <algorithm>

#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/cooking/stove_data.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"

namespace game {
namespace {

using CafeDefine::FurnitureCategory;
using CafeDefine::FurnitureErrorType;
using CafeDefine::FurnitureMainTab;

FurnitureInfo& Records() {
  return *GameDataInfo::Inst().CafeInfo->Furniture;
}

// Floors and walls cover the whole room, and one is enough.
bool IsLook(FurnitureCategory category) {
  return category == FurnitureCategory::Floor || category == FurnitureCategory::Wall;
}

// A price in either currency is enough. A kind with neither can still show up in Stock, but not in
// the two shop tabs.
bool IsForSale(const wire::Furniture& kind) {
  return kind._price_coin != 0 || kind._price_gem != 0;
}

// The festival to which a kind belongs, or null.
const wire::EventFurniture* FestivalOf(const wire::Furniture& kind) {
  return master::First(&wire::EventFurniture::_furniture_id, kind._id);
}

bool IsRunning(const wire::EventFurniture& festival) {
  return GameDataInfo::Inst().ScheduleInfo->CheckScheduleInTime(festival._event_id, Schedulable::Events);
}

}  // namespace

// --- the list of furniture ---

void UICafeEditFurnitureModel::SelectSubTab(bool isNew, FurnitureCategory kind) {
  // The two filters exclude each other: a tap on "new" clears the kind, and a tap on a kind clears
  // "new". The same tap again clears both, so the whole tab is shown.
  SubTab = isNew || kind == SubTab ? FurnitureCategory::None : kind;
  IsNew = isNew && !IsNew;
}

std::vector<FurnitureShopData> UICafeEditFurnitureModel::GetFurnitureList() const {
  std::vector<FurnitureShopData> list;
  for (const auto& kind : Records().FurnitureShop) {
    const FurnitureData* owned = map_.GetFurniture(kind->_id);
    if (owned && owned->Count == 0) owned = nullptr;  // it only stands there, still to be paid
    if (IsOffered(*kind, owned)) list.emplace_back(*kind, owned, owned && owned->IsNew, !owned);
  }
  return list;
}

// `owned` must already be null for a kind whose Count is 0, as GetFurnitureList sees to; the shop
// tabs take a mere pointer as proof that the player has one.
bool UICafeEditFurnitureModel::IsOffered(const wire::Furniture& kind, const FurnitureData* owned) const {
  const FurnitureCategory category{kind._category};
  const wire::EventFurniture* festival = FestivalOf(kind);
  const bool is_wanted = SubTab == FurnitureCategory::None || SubTab == category;
  switch (MainTab) {
    case FurnitureMainTab::Stock:
      // Floors and walls go by Count, since they are not pieces of the layout. Other kinds need
      // LeastCount above 0, the same test by which Place takes from the stock.
      return is_wanted && owned && (IsLook(category) ? owned->Count : owned->LeastCount()) > 0 &&
             (!IsNew || owned->IsNew);
    case FurnitureMainTab::All:
      // Here "new" means not owned yet, while in Stock it is the flag of the owned record.
      return is_wanted && IsForSale(kind) && !festival && (!IsNew || !owned);
    case FurnitureMainTab::Limit:
      // The chosen kind is not looked at in this tab, only "new" is.
      return IsForSale(kind) && festival && IsRunning(*festival) && (!IsNew || !owned);
  }
  return false;
}

// The first running festival in the order of the shop decides, even if several run at once.
std::optional<base::DateTime> UICafeEditFurnitureModel::GetLimitEnd() const {
  for (const auto& kind : Records().FurnitureShop) {
    const wire::EventFurniture* festival = IsForSale(*kind) ? FestivalOf(*kind) : nullptr;
    if (festival && IsRunning(*festival))
      return GameDataInfo::Inst().ScheduleInfo->GetScheduleEndTime(festival->_event_id, Schedulable::Events);
  }
  return std::nullopt;
}

// --- changes ---

UICafeEditFurnitureModel::Spot UICafeEditFurnitureModel::FindSpot(const FurnitureBaseData& kind,
                                                                  uint32_t uniqueIndex, Vec2 place,
                                                                  Direction direction) const {
  Spot spot{.direction = direction};
  if (kind.Category == FurnitureCategory::WallPaper || kind.Category == FurnitureCategory::Wall) {
    // Left of the starting point lies one wall, right of it the other, so the place alone settles
    // how the piece turns, whatever `direction` says.
    spot.direction = place.x < map_.StartingPoint.x ? Direction::Right : Direction::Top;
    spot.square = map_.GetWallSquare(place);
  } else {
    const Vec2 index = map_.GetMapToQuarterIndex(place);
    spot.square = {static_cast<int>(index.x), static_cast<int>(index.y)};
  }
  // This has to come before the footprint is measured, which depends on the final direction.
  if (kind.Category == FurnitureCategory::Chair) spot.direction = map_.FaceTable(spot.square, direction);

  // Laid out from square 0,0, so that the last square plus one is the size as turned: a last
  // square of 1,0 means 2 by 1.
  const wire::rules::Footprint there({}, spot.direction, kind.BaseWidthX, kind.BaseWidthY);
  if (!map_.CheckEnabledPlacement(uniqueIndex, kind.Category, spot.square, there.last.x + 1,
                                  there.last.y + 1)) {
    spot.error = FurnitureErrorType::PutUnable;
  } else if (uniqueIndex == 0 && !IsLook(kind.Category)) {
    // Only one more piece can break a limit; one that is merely moved is already counted in the
    // layout.
    spot.error = CheckLimits(kind.Category);
  }
  return spot;
}

// The limit for all pieces together goes first and hides the narrower ones. A limit is the number
// that may stand: with 5 allowed and 5 standing, the next is refused.
FurnitureErrorType UICafeEditFurnitureModel::CheckLimits(FurnitureCategory category) const {
  const FurnitureInfo& limits = Records();
  if (std::ssize(map_.MapFurnitureLayout()) >= limits.MaxLayoutFurniture)
    return FurnitureErrorType::PutUnableBySpace;
  const auto standing = std::ranges::count(map_.MapFurnitureLayout(), category,
                                           [](const auto& item) { return item->Category; });
  if (category == FurnitureCategory::CateringTable && standing >= limits.MaxLayoutTrayService)
    return FurnitureErrorType::CateringTablePutUnableByLevel;
  if (category == FurnitureCategory::Stove && standing >= limits.MaxLayoutStove)
    return FurnitureErrorType::StovePutUnableByLevel;
  if (category == FurnitureCategory::Table && standing >= limits.MaxLayoutTable)
    return FurnitureErrorType::TablePutUnableByLevel;
  return FurnitureErrorType::None;
}

void UICafeEditFurnitureModel::Place(const FurnitureBaseData& kind, const Spot& spot) {
  if (IsLook(kind.Category)) return map_.SetFloorWall(kind.Category, kind.FurnitureId);
  const FurnitureData* owned = map_.GetFurniture(kind.FurnitureId);
  // Asked before the piece is added, so that it doesn't count itself. Without stock it is marked
  // Sell, as still to be bought.
  const bool is_in_stock = owned && owned->LeastCount() > 0;
  map_.AddFurnitureLayout(std::make_shared<FurnitureLayoutData>(
      map_.NextUniqueIndex(), kind.FurnitureId, spot.square,
      is_in_stock ? CafeDefine::Location::Cafe : CafeDefine::Location::Sell, spot.direction));
}

// Trays are found by the client's id, stoves by the server's. A piece with server id 0 has no
// stove record to match, so the stoves are skipped for it.
bool UICafeEditFurnitureModel::HoldsDishes(const FurnitureLayoutData& item) const {
  const GameDataCafeInfo& cafe = *GameDataInfo::Inst().CafeInfo;
  if (!cafe.CuisineData->GetTrayItemsByUid(item.ClientUniqueId).empty()) return true;
  return item.ServerUniqueId != 0 && std::ranges::any_of(cafe.StoveList(), [&](const auto& stove) {
           return stove->ServerUniqueIndex == item.ServerUniqueId && stove->IsCookReserv();
         });
}

void UICafeEditFurnitureModel::Grow() {
  // Both layouts grow to the same width; otherwise the growth itself would show up as a change by
  // the player.
  map_.Grow(Records().UserReleaseHorizontal);
  saved_.Grow(Records().UserReleaseHorizontal);
}

// --- what is still to be paid ---

std::vector<UICafeEditFurnitureModel::Purchase> UICafeEditFurnitureModel::GetPurchaceList() const {
  std::vector<Purchase> list;
  for (const auto& item : map_.MapFurnitureLayout()) {
    const auto known = std::ranges::find(list, item->FurnitureId,
                                         [](const Purchase& line) { return line.furniture.FurnitureId; });
    if (known != list.end()) {
      ++known->count;
    } else {
      const FurnitureData* owned = map_.GetFurniture(item->FurnitureId);
      // The first piece of a kind starts the count at 1 less what is owned, and each further one
      // adds 1. With 3 standing and 1 owned it goes 0, 1, 2, so 2 are to be paid.
      list.push_back({*item, 1 - (owned ? owned->Count : 0)});
    }
  }
  // Only now, as a line at 0 or below may still rise while pieces are being counted. With 5 owned
  // and 2 standing it ends at -3 and goes.
  std::erase_if(list, [](const Purchase& line) { return line.count < 1; });
  const auto add_look = [&](uint64_t id, uint64_t saved) {
    const FurnitureData* owned = map_.GetFurniture(id);
    // A floor or wall costs something only if it differs from the saved one and the player has
    // none of it.
    if (id != saved && !(owned && owned->Count > 0)) list.push_back({FurnitureBaseData(id), 1});
  };
  add_look(map_.WallId, saved_.WallId);
  add_look(map_.FloorId, saved_.FloorId);
  return list;
}

UICafeEditFurnitureModel::Cost UICafeEditFurnitureModel::TotalCost() const {
  Cost cost;
  for (const auto& [furniture, count] : GetPurchaceList()) {
    // Widened before multiplying, so that a high price times a count doesn't overflow an int.
    cost.coin += int64_t{furniture.PriceCoin} * count;
    cost.gem += int64_t{furniture.PriceGem} * count;
  }
  return cost;
}

// --- the next size of the floor ---

int UICafeEditFurnitureModel::CafeExtensionCount() {
  // Never below 0, even if the floor is already wider than the level allows.
  return std::max(Records().MaxHorizontal - Records().UserReleaseHorizontal, 0);
}

int UICafeEditFurnitureModel::CafeExtensionCoin() {
  return Records().NextNeedCoins;
}

// An error other than the three for tables, stoves and counters is taken as a question about floor
// space.
std::optional<int> UICafeEditFurnitureModel::LevelFor(FurnitureErrorType error) {
  const auto limit = error == FurnitureErrorType::TablePutUnableByLevel   ? &wire::Level::_cafe_table_limit
                     : error == FurnitureErrorType::StovePutUnableByLevel ? &wire::Level::_cafe_stove_limit
                     : error == FurnitureErrorType::CateringTablePutUnableByLevel
                         ? &wire::Level::_cafe_tray_service_limit
                         : &wire::Level::_add_cafe_space_limit;
  const int now = GameDataInfo::Inst().User->UserStatus.ReviewsLevel;
  const wire::Level* present = master::First(&wire::Level::_level, now);
  for (const wire::Level& level : master::Table<wire::Level>()) {
    // Takes the first row with a higher limit, so the table has to be in order of level. At level
    // 7 with limits 4, 4, 5 for levels 7, 8, 9 the answer is 9. Without a row for the present
    // level there is no answer.
    if (present && level.*limit > present->*limit) return level._level;
  }
  return std::nullopt;
}

// --- keeping it, or not ---

void UICafeEditFurnitureModel::Accept() {
  map_.UpdateLayoutFurnitureInfo(GameDataInfo::Inst().CafeInfo->Furniture);
  // Cloned last, so that saved_ includes what the line above has just brought into map_.
  saved_ = map_.Clone();
}

void UICafeEditFurnitureModel::ResetFurniture() {
  GameDataCafeInfo& cafe = *GameDataInfo::Inst().CafeInfo;
  // The records must get saved_ before Accept, which overwrites it with a clone of map_.
  cafe.Furniture->ResetFurniture(saved_);
  cafe.UpdateData({});  // new stoves are gone, old ones back
  Accept();
}

}  // namespace game
