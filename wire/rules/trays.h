#pragma once
// How fast customers empty a tray, and how long it lasts.

#include <cstdint>

#include "base/ticks.h"

namespace wire::rules {

// Customers eat from a tray in units of several dishes, one unit after the other.
struct Tray {
  int32_t count = 0;           // dishes on it
  int32_t per_unit = 1;        // dishes that one unit takes, Dish::_tray_services_num
  float seconds_per_unit = 0;  // from SecondsPerUnit
  base::DateTime end;          // when the last whole unit is eaten

  // The number of complete units left, and the number including a last, incomplete one.
  int32_t WholeUnits() const;
  int32_t Units() const;
  // The number of units eaten by `now`, at most all of them. Subtract them from `count` before the next call.
  int32_t UnitsGone(base::DateTime now) const;
};

// Seconds until one unit is eaten, an integer. `usual` is the dish's own time (Dish::_tray_services_time) and
// `speed_percent` comes from the café's effects. Every table with a chair shortens it.
float SecondsPerUnit(base::Duration usual, int32_t speed_percent, int32_t tables_with_chair);

// How long a tray lasts from now on: its end minus its start.
base::Duration TrayTime(int32_t count, int32_t per_unit, float seconds_per_unit);

}  // namespace wire::rules
