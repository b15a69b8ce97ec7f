#include "engine/phone/notifications.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <sys/file.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cmath>
#include <cstdint>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <optional>
#include <utility>

#include "base/log.h"
#include "engine/files/places.h"
#include "engine/phone/manner.h"
#include "engine/phone/other_programs.h"
#include "engine/routine/worker.h"

namespace engine {
namespace {

std::vector<Notification> scheduled;
int schedules = 0;  // how many there have been; at 0, those of an earlier run stay
bool is_held = false;

// Whether both tell the same. Their times are estimates, which differ by about a second.
bool AreAlike(const Notification& one, const Notification& other) {
  const int64_t apart = std::abs((one.time - other.time).ticks);
  return one.id == other.id && one.text == other.text && apart < base::Duration::WholeSeconds(2).ticks;
}

// Starts the program that shows these notifications. Deleting the file of an earlier one ends it.
void StartNotifier(const std::filesystem::path& file, const std::vector<Notification>& notifications) {
  std::error_code error;
  for (const auto& old : std::filesystem::directory_iterator(file.parent_path(), error)) {
    std::filesystem::remove(old, error);
  }
  if (notifications.empty()) return;
  if (!std::ofstream(file)) return base::LogError("Can't write {}", file.string());
  const std::filesystem::path self = std::filesystem::read_symlink("/proc/self/exe");
  std::vector<std::string> words = {self.parent_path() / "brammelden-notifier", file};
  for (const auto& [id, time, title, text, end] : notifications) {
    words.insert(words.end(), {fmt::to_string(time.ToUnix()), fmt::to_string(end.ToUnix()), title, text});
  }
  const std::optional<int> notifier = StartProgram(words);
  if (!notifier) return base::LogError("Can't start {}", words[0]);
  waitpid(*notifier, nullptr, 0);  // ends at once: it goes on in the background
}

// Does what was asked for last. A worker does it, because the disk may be slow.
void Apply() {
  static std::mutex turn;
  static std::atomic<int> newest = 0;
  static int started = 0, lock = -1;
  if (MannerOf(Service::Notifications) != Manner::Works) return;
  StartWork([notifications = scheduled, schedule = schedules, hold = is_held, number = ++newest] {
    const std::lock_guard one_at_a_time(turn);
    if (number != newest) return;
    const std::filesystem::path folder = DataFolder() / "notifications";
    const std::filesystem::path file = folder / fmt::format("{}-{}", getpid(), schedule);
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    // While the folder is locked, a notifier shows nothing.
    if (hold && lock < 0) {
      lock = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
      flock(lock, LOCK_SH);  // a notifier has it for a moment at most
    }
    if (std::exchange(started, schedule) != schedule) StartNotifier(file, notifications);
    if (!hold) close(std::exchange(lock, -1));
  });
}

}  // namespace

void ScheduleNotifications(std::vector<Notification> notifications) {
  std::ranges::stable_sort(notifications, {}, &Notification::time);
  if (schedules > 0 && std::ranges::equal(notifications, scheduled, AreAlike)) return;
  scheduled = std::move(notifications);
  ++schedules;
  Apply();
}

void HoldNotifications(bool on) {
  if (std::exchange(is_held, on) != on) Apply();
}

std::vector<Notification> ScheduledNotifications() {
  return is_held ? std::vector<Notification>() : scheduled;
}

}  // namespace engine
