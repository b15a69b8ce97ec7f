/*
 * Joins a dish's master row with the row of its grade into one set of values, and works out event
 * points and picture names. The constructor does the lookups once, and price and experience are
 * scaled by the grade there, so another grade needs a new object. Event points are computed on
 * request instead, because clothes, furniture and the running event can change meanwhile.
 */
#include "state/cooking/cuisine_master_data.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_avatar_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/rules/dishes.h"
#include "wire/rules/event_points.h"
#include "wire/structures/master_dishes.h"
#include "wire/values.h"

namespace game {
namespace {

using CafeDefine::CuisineCategory;
using wire::SymbolDefine::DishFilterCategory;

// Event and Other are matched by name; the remaining categories are converted by their number.
DishFilterCategory FilterOf(CuisineCategory category) {
  if (category == CuisineCategory::Event) return DishFilterCategory::Event;
  if (category == CuisineCategory::Other) return DishFilterCategory::Other;
  return DishFilterCategory{static_cast<int>(category)};
}

}  // namespace

int EventPointResult::AddPoint() const {
  // The percentages apply to the points of all dishes together: 3 dishes of 10 points enter as 30.
  // The rule takes furniture before avatar, unlike the struct's fields.
  return wire::rules::ExtraEventPoints(BasePoint * Count, AddPercentFurniture, AddPercentAvatar,
                                       AddPercentItem);
}

CuisineMasterData::CuisineMasterData(uint64_t id, int grade) : cuisineId(id) {
  const auto* dish = master::Get<wire::Dish>(id);
  const auto* at_grade = master::First(&wire::Grade::_dish_id, id, &wire::Grade::_grade_type, grade);
  // Without both rows the object keeps its defaults: no name, no foods, price 0, but one dish for
  // each tray service.
  if (!dish || !at_grade) return;
  cuisineName = dish->_name;
  cuisineType = dish->_type;
  cuisineCategory = {dish->_filter_category1, dish->_filter_category2, dish->_filter_category3};
  for (const auto* need : master::All(&wire::NeedFood::_dish_id, id)) {
    // Dishes that go into another one are the server's business: it takes them from the stock, or refuses.
    if (wire::SymbolDefine::NeedFood::Dish == need->_selectable_type) continue;
    requiredFoodList.push_back({need->_selectable_id, need->_num});
  }
  creationLevel = dish->_need_lv;
  creationTime = at_grade->_create_end_time;
  creationCount = dish->_create_num;
  trayServiceNum = dish->_tray_services_num;
  orderTime = dish->_tray_services_time;
  price = wire::rules::PriceAtGrade(dish->_price, grade);
  exp = wire::rules::ExpAtGrade(dish->_exp, grade);
  event_point_ = dish->_event_point;
}

std::vector<uint64_t> CuisineMasterData::RequiredFoodIds() const {
  std::vector<uint64_t> ids;
  for (const RequiredFood& food : requiredFoodList) ids.push_back(food.id);
  return ids;
}

bool CuisineMasterData::CheckCategory(CuisineCategory category) const {
  // One match among the dish's three categories is enough.
  return std::ranges::any_of(cuisineCategory, [&](int own) { return FilterOf(category) == own; });
}

EventPointResult CuisineMasterData::GetEventPointEfficacyResult(int count) const {
  const auto& player = GameDataInfo::Inst();
  const auto event = player.EventPoint->GetInSessionData();
  // The values fill the fields of EventPointResult in order. They are all ints, so the compiler
  // wouldn't notice two swapped percentages. Without a running event, or with one that isn't
  // buffed, the item adds 0.
  return {event_point_, count, player.Avatar->Efficacy().EventPointUp,
          player.CafeInfo->Furniture->CreateEfficacy().EventPointUp,
          event && event->IsBuffed() ? wire::ValueDefine::EventPoint::EventPointUpRatio : 0};
}

uint64_t CuisineMasterData::GetNextLevelExp(uint64_t cuisineId, int nowLv) {
  const auto* grade = master::First(&wire::Grade::_dish_id, cuisineId, &wire::Grade::_grade_type, nowLv);
  // 0 means that the table has no row for this dish and grade.
  return grade ? grade->_next_grade_up_num : 0;
}

// One bundle holds the pictures of ten dishes.
std::string CuisineAssetInfo::GetAtlasAssetName(uint64_t cuisineId) {
  // Ids count from 1, so 1 to 10 share "at_cuisine0000" and 11 to 20 "at_cuisine0010". The max
  // keeps id 0 from wrapping around in the unsigned subtraction.
  return fmt::format("at_cuisine{:03}0", (std::max<uint64_t>(cuisineId, 1) - 1) / 10);
}

std::string CuisineAssetInfo::GetSpriteName(uint64_t cuisineId) {
  return fmt::format("Cuisine{:05}_Icon", cuisineId);
}

}  // namespace game
