/*
 * Writes the name, price, number, time and possession of a dish into labels, with the clerks' help
 * worked in. Each figure has a plain form for when the clerks change nothing, and one that shows
 * the difference in a second colour.
 */
#include "game/cooking/cuisine_facts.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "state/cards/special_efficacy.h"
#include "state/common/countdown.h"
#include "state/cooking/cuisine_data.h"
#include "wire/rules/dishes.h"

namespace game {

void CuisineFacts::Describe(Description& d) {
  d.Fields<&CuisineFacts::LblCuisineName, &CuisineFacts::LblPrice, &CuisineFacts::LblCreateCount,
           &CuisineFacts::LblCreateTime, &CuisineFacts::LblCuisinePossession>();
}

void CuisineFacts::Show(const CuisineData& dish, const SpecialEfficacy& clerks) const {
  const CuisineMasterData& master = dish.data;
  LblCuisineName->SetText(master.cuisineName);
  LblCuisinePossession->SetText(fmt::format("×{}", dish.TotalItemCount()));

  // Compares the results, not the percentage, so a bonus too small to change the price isn't
  // shown. A rise from 100 to 120 reads "120リル (+20)".
  const int price = wire::rules::WithPercent(master.price, clerks.CafeFactorCurrency);
  LblPrice->SetText(price == master.price
                        ? fmt::format("[3B2E22]{}リル[-]", price)
                        : fmt::format("[F02E00]{}リル[-][F02E00] (+{})[-]", price, price - master.price));

  // The total comes first: 10 dishes and 2 extra read "12コ(+2)".
  const int extra = clerks.AddCreationCount;
  LblCreateCount->SetText(extra == 0 ? fmt::format("[3B2E22]{}コ[-]", master.creationCount)
                                     : fmt::format("[3B2E22]{}コ([-][F02E00]+{}[-][3B2E22])[-]",
                                                   master.creationCount + extra, extra));

  // Whole seconds; fractions are dropped. A cut of 90 seconds shows as "- 01:30", and one of 3900
  // as "- 65:00", as minutes don't roll over into hours.
  const int64_t time = master.creationTime.ticks / base::Span::kPerSecond;
  const int64_t cut = clerks.CookingSpeedUp.ticks / base::Span::kPerSecond;
  LblCreateTime->SetText(cut == 0 ? fmt::format("[3B2E22]{}[-]", Countdown(time))
                                  : fmt::format("[3B2E22]{} ([-][F02E00]- {:02}:{:02}[-][3B2E22])[-]",
                                                Countdown(time - cut), cut / 60, cut % 60));
}

}  // namespace game
