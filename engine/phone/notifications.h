#pragma once
// Notifications that appear outside the game at a given time.

#include <string>
#include <vector>

#include "base/ticks.h"

namespace engine {

struct Notification {
  int id = 0;
  base::DateTime time;  // UTC
  std::string title;
  std::string text;

  bool operator==(const Notification&) const = default;
};

// Scheduled notifications are saved in a file, so they outlive the program. Main thread only.
//
// A new notification replaces a scheduled one with the same id.
void ScheduleNotification(Notification notification);
void CancelAllNotifications();
std::vector<Notification> ScheduledNotifications();

// Shows notifications that are due, on the desktop if possible, otherwise in the log. The frame loop calls
// this regularly.
void ShowDueNotifications();

// Lets the desktop show the scheduled notifications after the program has ended, if it has timers for that
// (systemd). The next start takes back those that are still to come. Call it last, when the player quits.
void LeaveNotificationsToDesktop();

}  // namespace engine
