/*
 * Calculates how fast a tray's dishes are eaten and how many units are gone at a given time.
 * TrayTime counts whole units, while Units also counts a partly filled one.
 */
#include "wire/rules/trays.h"

#include <algorithm>
#include <cmath>

#include "wire/rules/dishes.h"
#include "wire/values.h"

namespace wire::rules {

int32_t Tray::WholeUnits() const {
  return count / std::max(per_unit, 1);
}

int32_t Tray::Units() const {
  const int32_t size = std::max(per_unit, 1);
  // Rounds up: 7 dishes at 3 per unit are 3 units, but 2 whole ones.
  return (std::max(count, 0) + size - 1) / size;
}

int32_t Tray::UnitsGone(base::DateTime now) const {
  const int32_t units = Units();
  if (seconds_per_unit <= 0) return now < end ? 0 : units;
  const double left = (end - now).TotalSeconds();
  // With 3 whole units of 10 seconds and 15 seconds left, one is gone, as 20 > 15 but 10 isn't.
  const int32_t last = WholeUnits() - 1;
  int32_t gone = 0;
  while (gone < units && seconds_per_unit * static_cast<float>(last - gone) > left) ++gone;
  return gone;
}

float SecondsPerUnit(base::Duration usual, int32_t speed_percent, int32_t tables_with_chair) {
  constexpr float kSlowest = values::TrayService::MinConsumeSpeedRate;
  constexpr float kOneTable = values::TrayService::OneTableRate;
  const float time =
      static_cast<float>(usual.TotalSeconds()) * (static_cast<float>(speed_percent) + 100.0f) / 100.0f;
  // Without tables the power is 1, and so is the factor.
  const float factor = static_cast<float>(std::pow(static_cast<double>(kOneTable), tables_with_chair) *
                                          static_cast<double>(1.0f - kSlowest)) +
                       kSlowest;
  return std::max(std::ceil(time * factor), 0.0f);
}

base::Duration TrayTime(int32_t count, int32_t per_unit, float seconds_per_unit) {
  // The integer division comes first, so a partly filled unit adds no time.
  return base::Duration::Seconds(static_cast<double>(seconds_per_unit) * (count / std::max(per_unit, 1)));
}

}  // namespace wire::rules
