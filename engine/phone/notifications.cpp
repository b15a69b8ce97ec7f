#include "engine/phone/notifications.h"

#include <fmt/format.h>
#include <sys/wait.h>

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

// One notification per line: id, time in ticks, title and text, separated by tabs.
std::filesystem::path File() {
  return DataFolder() / "notifications.txt";
}

std::vector<Notification> Read() {
  std::vector<Notification> waiting;
  const std::string lines = base::ReadFile(File()).value_or("");
  for (const std::string_view line : base::Split(lines, '\n')) {
    const auto parts = base::Split(line, '\t');
    if (parts.size() != 4) continue;
    const auto id = base::ReadNumber<int>(parts[0]);
    const auto ticks = base::ReadNumber<int64_t>(parts[1]);
    if (id && ticks) waiting.push_back({*id, {*ticks}, std::string(parts[2]), std::string(parts[3])});
  }
  return waiting;
}

std::vector<Notification>& Waiting() {
  static std::vector<Notification> waiting = Read();
  return waiting;
}

void Keep() {
  std::string lines;
  for (const auto& [id, time, title, text] : Waiting()) {
    lines += fmt::format("{}\t{}\t{}\t{}\n", id, time.ticks, title, text);
  }
  if (!base::WriteFile(File(), lines)) base::LogError("Can't write {}", File().string());
}

// Uses notify-send, if it is installed.
void ShowOnDesktop(Notification notification) {
  const std::optional<int> program = StartProgram(
      {"notify-send", "--app-name=" + notification.title, notification.title, notification.text});
  if (program) waitpid(*program, nullptr, 0);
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
  const base::DateTime now = TheClock().WallClock();
  const auto due =
      std::ranges::stable_partition(Waiting(), [&](const auto& waits) { return waits.time > now; });
  if (due.empty()) return;
  for (const Notification& notification : due) {
    if (MannerOf(Service::Notifications) != Manner::Works) break;
    base::LogInfo("{}: {}", notification.title, notification.text);
    if (getenv("DISPLAY") || getenv("WAYLAND_DISPLAY")) {
      StartWork([notification] { ShowOnDesktop(notification); });
    }
  }
  Waiting().erase(due.begin(), due.end());
  Keep();
}

}  // namespace engine
