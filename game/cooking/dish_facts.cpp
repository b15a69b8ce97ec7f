/*
 * Writes a dish's numbers into labels, taking the plain values from its recipe and the help from
 * the given clerks. Price, count and time follow one pattern: without a bonus the recipe's value
 * stands alone in one colour, and with a bonus the result and the difference appear, the
 * difference in a second colour.
 */
#include "game/cooking/dish_facts.h"

#include <fmt/format.h>

#include <cstdint>

#include "engine/object/description.h"
#include "state/cards/special_efficacy.h"
#include "state/common/countdown.h"
#include "state/cooking/dish.h"
#include "state/story/tutorial_steps.h"
#include "wire/rules/dishes.h"

namespace game {

COMPONENT(DishFacts)

void DishFacts::Show(const state::Dish& dish, const state::SpecialEfficacy& clerks) {
  const state::Recipe& master = dish.recipe;
  LabelDishName_->SetText(master.dish_name);
  LabelDishPossession_->SetText(fmt::format("×{}", dish.TotalCount()));

  // A factor that leaves the price unchanged counts as no bonus. If 100 becomes 120, the label
  // reads "120リル (+20)".
  const int price = wire::rules::TrayCoin(master.price, clerks.cafe_factor_currency);
  LabelPrice_->SetText(price == master.price
                           ? fmt::format("[3B2E22]{}リル[-]", price)
                           : fmt::format("[F02E00]{}リル[-][F02E00] (+{})[-]", price, price - master.price));

  // In the first tutorial, no clerk helps: only the recipe's number counts.
  const int extra = state::Tutorials::Running<state::CreateDishStep>() ? 0 : clerks.add_creation_count;
  // The first number already includes the bonus: a recipe for 3 with 2 extra reads "5コ(+2)".
  LabelCreateCount_->SetText(extra == 0 ? fmt::format("[3B2E22]{}コ[-]", master.creation_count)
                                        : fmt::format("[3B2E22]{}コ([-][F02E00]+{}[-][3B2E22])[-]",
                                                      master.creation_count + extra, extra));

  // Whole seconds; the division drops fractions, so a cut below one second shows as none. A cut of
  // 90 seconds reads "- 01:30", and one of an hour "- 60:00", as minutes don't carry over into
  // hours.
  const int64_t time = master.creation_time.ticks / base::Duration::kPerSecond;
  const int64_t cut = clerks.cooking_speed_up.ticks / base::Duration::kPerSecond;
  LabelCreateTime_->SetText(cut == 0 ? fmt::format("[3B2E22]{}[-]", state::Countdown(time))
                                     : fmt::format("[3B2E22]{} ([-][F02E00]- {:02}:{:02}[-][3B2E22])[-]",
                                                   state::Countdown(time - cut), cut / 60, cut % 60));
}

}  // namespace game
