/*
 * Builds a dish's data from the master tables for one grade, and answers questions about it: which
 * foods it needs, which categories it is in, how many event points it earns. The constructor does
 * the table lookups once and copies the values, so a Recipe keeps its grade's numbers until
 * another is built. Event points join the dish's own value with effects read from the player at
 * the time of the call. The picture names depend on the id alone.
 */
#include "state/cooking/recipe.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/missions/events.h"
#include "state/player/avatar.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/rules/dishes.h"
#include "wire/rules/event_points.h"
#include "wire/structures/master_dishes.h"
#include "wire/values.h"

namespace state {
namespace {

using wire::DishFilterCategory;

// Event and Other are mapped by name; the rest are cast, so their numbers must agree in both
// enums. Categories that aren't filters of a dish, such as All, must be dealt with before this, as
// RecipeChoice::IsShown does.
DishFilterCategory FilterOf(DishCategory category) {
  if (category == DishCategory::Event) return DishFilterCategory::Event;
  if (category == DishCategory::Other) return DishFilterCategory::Other;
  return DishFilterCategory{static_cast<int>(category)};
}

}  // namespace

// Gives only the extra points, reckoned from the total of all dishes; TotalPoint adds that total
// itself.
int EventPointResult::AddPoint() const {
  return wire::rules::ExtraEventPoints(base_point * count, add_percent_furniture, add_percent_avatar,
                                       add_percent_item);
}

Recipe::Recipe(wire::Id<wire::Dish> id, int grade) : dish_id(id) {
  const auto* dish = master::Find<wire::Dish>(id);
  const auto* at_grade = master::Find(&wire::Grade::_dish_id, id, &wire::Grade::_grade_type, grade);
  // Both rows are needed before anything is copied, so a missing grade also leaves just the id and
  // the defaults, never a half-filled recipe.
  if (!dish || !at_grade) return;
  dish_name = dish->_name;
  dish_type = dish->_type;
  dish_category = {dish->_filter_category1, dish->_filter_category2, dish->_filter_category3};
  for (const auto* need : master::Where(&wire::NeedFood::_dish_id, id)) {
    // The server handles dishes that are ingredients: it takes them from the stock, or refuses.
    if (need->_selectable_type == wire::NeedKind::Dish) continue;
    required_foods.push_back({need->_selectable_id, need->_num});
  }
  creation_level = dish->_need_lv;
  // The time stands in the grade's own row, while price and experience are worked out from the
  // dish's base values and the grade.
  creation_time = at_grade->_create_end_time;
  creation_count = dish->_create_num;
  tray_service_num = dish->_tray_services_num;
  order_time = dish->_tray_services_time;
  price = wire::rules::PriceAtGrade(dish->_price, grade);
  exp = wire::rules::ExpAtGrade(dish->_exp, grade);
  event_point_ = dish->_event_point;
}

std::vector<wire::Id<wire::Food>> Recipe::RequiredFoodIds() const {
  std::vector<wire::Id<wire::Food>> ids;
  for (const RequiredFood& food : required_foods) ids.push_back(food.id);
  return ids;
}

// One match among the dish's three filters is enough. An unknown dish has none and is in no
// category.
bool Recipe::IsInCategory(DishCategory category) const {
  return std::ranges::any_of(dish_category, [&](int own) { return FilterOf(category) == own; });
}

EventPointResult Recipe::GetEventPointEfficacyResult(int count) const {
  const auto& player = ThePlayer();
  const auto event = player.events->Running();
  // Filled by position: avatar comes before furniture, as in EventPointResult. All are plain ints,
  // so a swap would compile unnoticed. The last percentage counts only while a buffed event runs.
  return {event_point_, count, player.avatar->Efficacy().event_point_up,
          player.cafe->furniture->Efficacy().event_point_up,
          event && event->IsBuffed() ? wire::values::EventPoint::EventPointUpRatio : 0};
}

uint64_t Recipe::GetNextLevelExp(wire::Id<wire::Dish> dish_id, int now_level) {
  const auto* grade = master::Find(&wire::Grade::_dish_id, dish_id, &wire::Grade::_grade_type, now_level);
  // 0 means that the tables have no row for this dish and grade, or that the row itself says 0.
  return grade ? grade->_next_grade_up_num : 0;
}

// One bundle holds the pictures of ten dishes.
std::string DishPictures::GetAtlasAssetName(wire::Id<wire::Dish> dish_id) {
  // Ids 1 to 10 share a bundle: 10 gives 9 / 10 = 0 and "at_cuisine0000", 11 gives
  // "at_cuisine0010". Raising id 0 to 1 keeps the unsigned subtraction from wrapping.
  return fmt::format("at_cuisine{:03}0", (std::max<uint64_t>(uint64_t{dish_id}, 1) - 1) / 10);
}

std::string DishPictures::GetSpriteName(wire::Id<wire::Dish> dish_id) {
  return fmt::format("Cuisine{:05}_Icon", dish_id);
}

}  // namespace state
