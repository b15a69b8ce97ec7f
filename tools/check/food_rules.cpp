// Foods, dishes and puzzle stages.

#include <algorithm>
#include <array>
#include <cstdint>
#include <map>
#include <set>
#include <utility>
#include <vector>

#include "tools/check/rules.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_puzzle.h"

namespace tools {
namespace {

std::array<wire::Id<wire::Vege>, 5> FoodsOf(const wire::Stage& stage) {
  return {stage._vege_id1, stage._vege_id2, stage._vege_id3, stage._vege_id4, stage._vege_id5};
}

// The stages that are open at the dish's level must yield its foods, or the player could never cook it.
void CheckIngredients(const Checked& check, const Row<wire::Dish>& dish,
                      const std::vector<Row<wire::NeedFood>>& needs) {
  const auto& stages = check.All<wire::Stage>();
  const auto& gifts = check.All<wire::FoodDefault>();
  if (needs.empty() || needs.size() > 4) check.Wrong(dish, "a dish is made of one to four foods");
  for (const auto& need : needs) {
    if (!ById(check.All<wire::Food>(), need->_selectable_id) || need->_num < 1) {
      check.Wrong(need, "a dish needs foods, at least one of each");
    }
    const bool grows = std::ranges::any_of(stages, [&](const auto& stage) {
      const auto foods = FoodsOf(*stage.record);
      // The stage lists ids of puzzle pieces and the dish ids of foods. CheckFood demands that
      // both are the same number, so they can be compared. A dish of level 5 may use a stage that
      // opens at 5, but not one that opens at 6.
      return stage->_release_lv <= dish->_need_lv && std::ranges::count(foods, need->_selectable_id);
    });
    // A food that FoodDefault gives will do as well, however little of it there is.
    if (!grows && !Find(gifts, &wire::FoodDefault::_food_id, need->_selectable_id)) {
      check.Wrong(need, "no place gives food {} at level {}", need->_selectable_id, dish->_need_lv);
    }
  }
}

// The first steps cook toast, so it must exist at the right price, and the new café must have enough food for
// it.
void CheckFirstDish(const Checked& check, const std::vector<Row<wire::NeedFood>>& needs) {
  constexpr uint64_t kToast = 1001;
  const auto& dishes = check.All<wire::Dish>();
  const auto* toast = ById(dishes, kToast);
  // The price counts for the whole dish: 5 pieces at 3 each make 15, as do 15 at 1.
  if (!toast || (*toast)->_name != "食パン" || (*toast)->_need_lv != 1 ||
      (*toast)->_create_num * (*toast)->_price != 15) {
    // Without the right toast, the amounts below aren't checked.
    return check.Lacks<wire::Dish>("the first steps cook 1001, 食パン, at level 1, worth 15 in all");
  }
  const auto& gifts = check.All<wire::FoodDefault>();
  for (const auto& need : needs) {
    if (need->_dish_id != kToast) continue;
    const auto* gift = Find(gifts, &wire::FoodDefault::_food_id, need->_selectable_id);
    // A food that FoodDefault doesn't list fails like one with too little.
    if (!gift || (*gift)->_food_count < need->_num)
      check.Wrong(need, "FoodDefault must hold enough for the first toast");
  }
}

}  // namespace

// Matches foods with puzzle pieces first, then checks each dish with its grades, level and foods.
// The toast comes last, as one dish with rules of its own.
void CheckFood(const Checked& check) {
  const auto& foods = check.All<wire::Food>();
  const auto& pieces = check.All<wire::Vege>();
  for (const auto& food : foods) {
    if (!ById(pieces, food->_id))
      check.Wrong(food, "every food is a puzzle piece: Vege has no id {}", food->_id);
  }
  for (const auto& piece : pieces) {
    if (piece->_id != uint64_t{piece->_food_id}) check.Wrong(piece, "id and food_id are the same number");
    if (piece->_id == 999) check.Wrong(piece, "999 is the bomb");
  }

  const auto& all_needs = check.All<wire::NeedFood>();
  // Not const: [] adds an empty group for a dish without rows, which is then reported.
  auto needs = By(all_needs, &wire::NeedFood::_dish_id);
  auto grades = By(check.All<wire::Grade>(), &wire::Grade::_dish_id);
  const auto& levels = check.All<wire::Level>();
  for (const auto& dish : check.All<wire::Dish>()) {
    const auto& own = grades[dish->_id];
    if (own.size() != 4) {
      check.Wrong(dish, "needs four grades");
    } else {
      // From here on own has exactly four rows, so own[0] to own[3] exist.
      CheckCounts(check, own, &wire::Grade::_grade_type, 0, "grades 0 to 3 in their order");
      const int one = own[0]->_next_grade_up_num, two = own[1]->_next_grade_up_num,
                three = own[2]->_next_grade_up_num;
      // The first three numbers are totals, so 10, 30, 60 and 0 pass, while 10, 10, 60 and 0 fail
      // because the second isn't above the first.
      if (one < 1 || two <= one || three <= two || own[3]->_next_grade_up_num) {
        check.Wrong(own[0], "next_grade_up_num rises (it counts from the first dish) and ends with 0");
      }
    }
    if (dish->_tray_services_num != 1 || dish->_tray_services_time < base::Duration::Seconds(1) ||
        dish->_create_num < 1) {
      check.Wrong(dish, "tray_services_num is 1; the time on the tray and create_num are above 0");
    }
    const std::set<int> categories{dish->_filter_category1, dish->_filter_category2, dish->_filter_category3};
    // A set is sorted, so its ends are the smallest and the largest category. Categories may
    // repeat: 3, 3 and 10 pass for a dish of type 1, and fail for other types.
    if (*categories.begin() < 1 || *categories.rbegin() > 11 ||
        categories.contains(10) != (dish->_type == 1)) {
      check.Wrong(dish, "categories are 1 to 11, and 10 belongs to festival dishes (type 1)");
    }
    if (!ById(levels, dish->_need_lv)) check.Wrong(dish, "need_lv lies beyond the last level");
    CheckIngredients(check, dish, needs[dish->_id]);
  }
  CheckFirstDish(check, all_needs);
}

void CheckStages(const Checked& check) {
  auto scores = By(check.All<wire::StageScore>(), &wire::StageScore::_stage_id);
  const auto& stages = check.All<wire::Stage>();
  const auto& maps = check.All<wire::WorldMap>();
  const auto& festive = check.All<wire::EventStage>();
  std::map<std::pair<wire::Id<wire::WorldMap>, int>, int> places;
  for (const auto& stage : stages) {
    const auto& own = scores[stage->_id];
    // The first score is read only if there are six.
    if (own.size() != 6 || own[0]->_boundary_score != 0)
      check.Wrong(stage, "needs six scores, the first from 0");
    CheckCounts(check, own, &wire::StageScore::_rank, 1, "ranks 1 to 6 in their order");
    CheckRises(check, own, &wire::StageScore::_boundary_score, "boundary_score");
    const auto foods = FoodsOf(*stage.record);
    // A set drops repeats, so a food listed twice leaves four.
    if (std::set(foods.begin(), foods.end()).size() != 5) check.Wrong(stage, "needs five different foods");
    if (std::max({stage->_gimmick_id1, stage->_gimmick_id2, stage->_gimmick_id3}) > 6)
      check.Wrong(stage, "gimmicks are 0 to 6");
    if (stage->_mode < 0 || stage->_mode > 1 || stage->_position < 1 || stage->_position > 5 ||
        stage->_cost < 1 || stage->_cost > 5) {
      check.Wrong(stage, "mode 0 or 1, place 1 to 5, 1 to 5 hearts");
    }
    // Fields count in the order of the table: a new one added at the end becomes the closed one,
    // and the former last field can have stages.
    if (stage->_world_map_id == maps.back()->_id) check.Wrong(stage, "the last field is never open");
    const bool is_festive = Find(festive, &wire::EventStage::_stage_id, stage->_id);
    // The field is used without a test, because references were checked before this rule runs.
    if (is_festive != ((*ById(maps, stage->_world_map_id))->_map_type == wire::WorldMapType::Event)) {
      check.Wrong(stage, "festival places, and only they, stand on the festival field");
    }
    // emplace keeps the first stage on a place, so a later one on the same field and position is
    // reported with that line.
    const auto [first, is_free] =
        places.emplace(std::pair(stage->_world_map_id, stage->_position), stage.line);
    if (!is_free) check.Wrong(stage, "stands on the place of line {}", first->second);
  }
  // The empty table is tested first, as stages[0] is read after it.
  if (stages.empty() || stages[0]->_id != 1 || stages[0]->_position != 1 || stages[0]->_release_lv != 1) {
    check.Lacks<wire::Stage>("stage 1 is the first, on place 1, open from the start");
  }
}

}  // namespace tools
