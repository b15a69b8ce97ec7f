#include "game/cooking/cuisine_facts.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/description.h"
#include "state/cards/special_efficacy.h"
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

  const int price = wire::rules::WithPercent(master.price, clerks.CafeFactorCurrency);
  LblPrice->SetText(price == master.price
                        ? fmt::format("[3B2E22]{}リル[-]", price)
                        : fmt::format("[F02E00]{}リル[-][F02E00] (+{})[-]", price, price - master.price));

  const int extra = clerks.AddCreationCount;
  LblCreateCount->SetText(extra == 0 ? fmt::format("[3B2E22]{}コ[-]", master.creationCount)
                                     : fmt::format("[3B2E22]{}コ([-][F02E00]+{}[-][3B2E22])[-]",
                                                   master.creationCount + extra, extra));

  const base::Span cut = clerks.CookingSpeedUp;
  const int64_t cut_seconds = cut.ticks / base::Span::kPerSecond;
  LblCreateTime->SetText(cut == base::Span()
                             ? fmt::format("[3B2E22]{}[-]", TimeText(master.creationTime))
                             : fmt::format("[3B2E22]{} ([-][F02E00]- {:02}:{:02}[-][3B2E22])[-]",
                                           TimeText(std::max(master.creationTime - cut, base::Span())),
                                           cut_seconds / 60, cut_seconds % 60));
}

std::string CuisineFacts::TimeText(base::Span time) {
  const int64_t seconds = time.ticks / base::Span::kPerSecond;
  const int64_t days = seconds / 86'400;
  return fmt::format("{}{:02}:{:02}:{:02}", days == 0 ? "" : fmt::format("{}.", days), seconds / 3600 % 24,
                     seconds / 60 % 60, seconds % 60);
}

}  // namespace game
