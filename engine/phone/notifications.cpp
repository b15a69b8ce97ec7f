#include "engine/phone/notifications.h"

#include <fmt/format.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>

#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "engine/files/places.h"
#include "engine/object/clock.h"
#include "engine/phone/manner.h"
#include "engine/phone/other_programs.h"
#include "engine/routine/worker.h"

namespace engine {
namespace {

// One notification per line: id, time in ticks, title and text, separated by tabs. If the desktop has a timer
// for it, the timer's name follows.
std::filesystem::path File() {
  return DataFolder() / "notifications.txt";
}

std::string Line(const Notification& notification) {
  const auto& [id, time, title, text] = notification;
  return fmt::format("{}\t{}\t{}\t{}", id, time.ticks, title, text);
}

// Returns whether the program could be started and succeeded. Blocks until then.
bool RunProgram(std::vector<std::string> words) {
  const std::optional<int> program = StartProgram(std::move(words));
  int status = 0;
  return program && waitpid(*program, &status, 0) == *program && status == 0;
}

// Reads the saved notifications and stops the desktop's timers. Notifications that the desktop has already
// shown are left out.
std::vector<Notification> Read() {
  std::vector<Notification> waiting;
  std::vector<std::string> stop = {"systemctl", "--user", "--quiet", "stop"};
  const size_t without_timers = stop.size();
  const std::string lines = base::ReadFile(File()).value_or("");
  for (const std::string_view line : base::Split(lines, '\n')) {
    const auto parts = base::Split(line, '\t');
    if (parts.size() != 4 && parts.size() != 5) continue;
    const auto id = base::ReadNumber<int>(parts[0]);
    const auto ticks = base::ReadNumber<int64_t>(parts[1]);
    if (!id || !ticks) continue;
    const Notification notification{*id, {*ticks}, std::string(parts[2]), std::string(parts[3])};
    const bool has_timer = parts.size() == 5;
    if (has_timer && notification.time <= TheClock().Utc()) continue;
    if (has_timer) stop.emplace_back(parts[4]);
    waiting.push_back(notification);
  }
  if (stop.size() > without_timers) StartWork([stop] { RunProgram(stop); });
  return waiting;
}

std::vector<Notification>& Waiting() {
  static std::vector<Notification> waiting = Read();
  return waiting;
}

void Keep() {
  std::string lines;
  for (const Notification& notification : Waiting()) lines += Line(notification) + "\n";
  if (!base::WriteFile(File(), lines)) base::LogError("Can't write {}", File().string());
}

// The program that shows it, if installed, with its arguments.
std::vector<std::string> Shower(const Notification& notification) {
  return {"notify-send", "--app-name=" + notification.title, notification.title, notification.text};
}

// Returns the name of the timer, or nothing if the desktop has no timers.
std::optional<std::string> SetTimer(const Notification& notification) {
  const std::string name = fmt::format("brammelden-{}-{}", getpid(), notification.id);
  std::vector<std::string> words = {"systemd-run",
                                    "--user",
                                    "--quiet",
                                    "--collect",
                                    "--unit=" + name,
                                    "--on-calendar=" + notification.time.Text() + " UTC",
                                    "--timer-property=AccuracySec=1s"};
  // systemd would put a variable in place of "$NAME".
  for (const std::string& word : Shower(notification)) words.push_back(base::Replace(word, "$", "$$"));
  return RunProgram(words) ? std::optional(name + ".timer") : std::nullopt;
}

}  // namespace

void ScheduleNotification(Notification notification) {
  std::erase_if(Waiting(), [&](const Notification& other) { return other.id == notification.id; });
  Waiting().push_back(std::move(notification));
  Keep();
}

void CancelAllNotifications() {
  if (Waiting().empty()) return;
  Waiting().clear();
  Keep();
}

std::vector<Notification> ScheduledNotifications() {
  return Waiting();
}

void ShowDueNotifications() {
  const base::DateTime now = TheClock().Utc();
  const auto due =
      std::ranges::stable_partition(Waiting(), [&](const auto& waits) { return waits.time > now; });
  if (due.empty()) return;
  for (const Notification& notification : due) {
    if (MannerOf(Service::Notifications) != Manner::Works) break;
    base::LogInfo("{}: {}", notification.title, notification.text);
    if (getenv("DISPLAY") || getenv("WAYLAND_DISPLAY")) {
      StartWork([notification] { RunProgram(Shower(notification)); });
    }
  }
  Waiting().erase(due.begin(), due.end());
  Keep();
}

void LeaveNotificationsToDesktop() {
  if (Waiting().empty() || MannerOf(Service::Notifications) != Manner::Works) return;
  StartWork([waiting = Waiting()] {
    std::string lines;
    for (const Notification& notification : waiting) {
      lines += Line(notification);
      if (const auto timer = SetTimer(notification)) lines += "\t" + *timer;
      lines += "\n";
    }
    if (!base::WriteFile(File(), lines)) base::LogError("Can't write {}", File().string());
  });
}

}  // namespace engine
