#pragma once
// Notifications that appear on the desktop at a given time, even if the game has ended by then.

#include <string>
#include <vector>

#include "base/ticks.h"

namespace engine {

struct Notification {
  int id = 0;
  base::DateTime time;  // UTC
  std::string title;
  std::string text;
  base::DateTime end = base::DateTime::Max();  // UTC; after this it isn't true any more

  bool operator==(const Notification&) const = default;
};

// Replaces all scheduled notifications, including those of an earlier run of the game. Main thread only.
void ScheduleNotifications(std::vector<Notification> notifications);
// While this is on, no notification appears. Those that are due meanwhile appear afterwards, unless they have
// been replaced. It ends with the program, however that ends.
void HoldNotifications(bool on);
// Those that this run has scheduled; none while they are held. For tests.
std::vector<Notification> ScheduledNotifications();

}  // namespace engine
