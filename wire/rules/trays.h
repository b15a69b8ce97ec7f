#pragma once
// How fast guests empty a tray, and what they pay.

#include <cstdint>

#include "base/ticks.h"

namespace wire::rules {

// Guests eat from a tray in units of so many dishes, one unit after the other.
struct Tray {
  int32_t count = 0;           // dishes on it
  int32_t per_unit = 1;        // dishes that one unit takes, Dish::_tray_services_num
  float seconds_per_unit = 0;  // from SecondsPerUnit
  base::DateTime end;          // when the last whole unit is gone

  // Whole units left, and those with the last, smaller one.
  int32_t WholeUnits() const;
  int32_t Units() const;
  // How many units have gone by `now`, never more than there are. Taking them off `count` makes the tray
  // ready for the next call.
  int32_t UnitsGone(base::DateTime now) const;
};

// Seconds that one unit lasts, a whole number. `usual` is the dish's own time (Dish::_tray_services_time),
// `speed_percent` comes from the café's effects; every table with a chair makes it quicker.
float SecondsPerUnit(base::Span usual, int32_t speed_percent, int32_t tables_with_chair);

// How long a tray lasts that is set out now: its end less its start.
base::Span TrayTime(int32_t count, int32_t per_unit, float seconds_per_unit);

}  // namespace wire::rules
