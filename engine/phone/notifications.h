#pragma once
// Short messages that come up outside the game when their time has come.

#include <string>
#include <vector>

#include "base/ticks.h"

namespace engine {

struct Notification {
  int id = 0;
  base::DateTime time;  // of the place where the player is
  std::string title;
  std::string text;

  bool operator==(const Notification&) const = default;
};

// Those that wait are kept in a file, so that they outlive the program. Main thread only.
//
// Takes the place of a waiting one with the same id.
void ScheduleNotification(Notification notification);
void CancelAllNotifications();
std::vector<Notification> ScheduledNotifications();

// Shows those whose time has come: on the desktop if it can, else in the log. The frame loop calls it now and
// then.
void ShowDueNotifications();

}  // namespace engine
