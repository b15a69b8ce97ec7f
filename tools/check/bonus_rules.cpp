// What furniture and clothes promise.

#include <cstdint>

#include "base/text.h"
#include "tools/build/plain_table.h"
#include "tools/check/rules.h"
#include "wire/rules/dishes.h"
#include "wire/rules/event_points.h"
#include "wire/structures/master_avatar.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"

namespace tools {
namespace {

using wire::CafeEffectable;

// A piece of furniture has an effect only through a row of the running festival.
void CheckFestivalsOf(const Checked& check) {
  const size_t festivals = check.All<wire::Event>().size();
  // Groups the rows by the effect they name; an effect without rows gets an empty group.
  auto rows = By(check.All<wire::EventFurnitureEffect>(), &wire::EventFurnitureEffect::_furniture_effect_id);
  for (const auto& bonus : check.All<wire::FurnitureEffect>()) {
    const size_t named = rows[bonus->_id].size();
    if (named == 0) check.Wrong(bonus, "never works: EventFurnitureEffect has no row for it");
    // With 4 festivals, 1 or 4 rows pass, while 2 or 3 are reported.
    if (named > 1 && named != festivals) {
      check.Wrong(bonus, "{} of {} festivals name it in EventFurnitureEffect: one, or all of them", named,
                  festivals);
    }
  }
}

// Finds the points for a touch in the server's rules; 0 if the key is absent or its value isn't a
// number.
int32_t TouchIntimacy(const Checked& check) {
  for (const PlainRow& row : ReadPlainTable(check.content / "tables/server/rules.csv")) {
    if (row["key"] == "touch_intimacy") return base::ReadNumber<int32_t>(row["value"]).value_or(0);
  }
  return 0;
}

// Whether `percent` adds anything to a single dish. The game cuts every result to a whole number.
bool AddsTo(const wire::Dish& dish, CafeEffectable kind, int32_t percent) {
  switch (kind) {
    case CafeEffectable::CoinUp:
      return wire::rules::TrayCoin(dish._price, percent) > dish._price;
    case CafeEffectable::ExpUp:
      return wire::rules::OrderExp(static_cast<float>(dish._exp), static_cast<float>(percent), 1, 0) >
             dish._exp;
    default:
      // Reached only for EventPoints, as CheckIsFelt lets no other kind through. The result here
      // is the extra alone, hence the comparison with 0 instead of the dish's own value.
      return wire::rules::ExtraEventPoints(dish._event_point, percent, 0, 0) > 0;
  }
}

// Everything can be had from the first level on, so a bonus must be felt at every level.
template <typename Bonus>
void CheckIsFelt(const Checked& check) {
  const int32_t touch = TouchIntimacy(check);
  for (const auto& bonus : check.All<Bonus>()) {
    const CafeEffectable kind{bonus->_effect_type};
    const auto percent = static_cast<int32_t>(bonus->_effect_value);
    // Friendship depends on no dish or level, so it is tested once, and the next condition moves
    // on to the next bonus.
    if (kind == CafeEffectable::FriendshipExpUp && wire::rules::WithPercent(touch, percent) == touch)
      check.Wrong(bonus, "{} % adds nothing to the {} points of a touch", percent, touch);
    if (kind != CafeEffectable::CoinUp && kind != CafeEffectable::ExpUp &&
        kind != CafeEffectable::EventPoints)
      continue;
    for (const auto& level : check.All<wire::Level>()) {
      size_t dishes = 0, raised = 0;
      for (const auto& dish : check.All<wire::Dish>()) {
        // Only dishes available at this level count. A bonus on event points is measured against
        // the dishes that have some.
        if (dish->_need_lv > level->_level || (kind == CafeEffectable::EventPoints && !dish->_event_point))
          continue;
        ++dishes;
        raised += AddsTo(*dish.record, kind, percent);
      }
      // Doubling avoids a rounded half: of 5 dishes, 3 raised ones pass (6 >= 5) and 2 don't (4 <
      // 5). Without any dishes the level passes, as 0 >= 0.
      if (2 * raised >= dishes) continue;
      check.Wrong(bonus, "{} % adds nothing to {} of the {} dishes of level {}; it should raise half of them",
                  percent, dishes - raised, dishes, level->_level);
      // Stops at the first level that fails, so the bonus isn't reported again for each later one.
      break;
    }
  }
}

}  // namespace

void CheckBonuses(const Checked& check) {
  CheckFestivalsOf(check);
  // Both tables have the fields _effect_type and _effect_value, which the template reads.
  CheckIsFelt<wire::FurnitureEffect>(check);
  CheckIsFelt<wire::AvatarCostumeEffect>(check);
}

}  // namespace tools
