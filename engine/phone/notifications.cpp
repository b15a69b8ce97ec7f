#include "engine/phone/notifications.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <sys/file.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <fstream>

#include "base/files.h"
#include "base/log.h"
#include "engine/files/places.h"
#include "engine/phone/manner.h"
#include "engine/phone/other_programs.h"
#include "engine/routine/worker.h"

namespace engine {
namespace {

// The game locks it to hold the notifications.
std::filesystem::path Folder() {
  return DataFolder() / "notifications";
}

std::vector<Notification> scheduled;
std::filesystem::path scheduled_file;  // in that folder; without it, they aren't true any more
bool is_held = false;

// Whether both tell the same. Their times are estimates, which differ by about a second.
bool AreAlike(const Notification& one, const Notification& other) {
  const int64_t apart = std::abs((one.time - other.time).ticks);
  return one.id == other.id && one.text == other.text && apart < base::Duration::WholeSeconds(2).ticks;
}

// Starts the program that waits for them, because the game may end before.
void StartNotifier() {
  const std::filesystem::path self = std::filesystem::read_symlink("/proc/self/exe");
  std::vector<std::string> words = {self.parent_path() / "brammelden-notifier", scheduled_file};
  for (const auto& [id, time, title, text, end] : scheduled) {
    words.insert(words.end(), {fmt::to_string(time.ToUnix()), fmt::to_string(end.ToUnix()), title, text});
  }
  StartWork([words] {
    const std::optional<int> notifier = StartProgram(words);
    if (!notifier) return base::LogError("Can't start {}", words[0]);
    waitpid(*notifier, nullptr, 0);  // ends at once: it goes on in the background
  });
}

}  // namespace

void ScheduleNotifications(std::vector<Notification> notifications) {
  std::ranges::stable_sort(notifications, {}, &Notification::time);
  if (base::Exists(scheduled_file) && std::ranges::equal(notifications, scheduled, AreAlike)) return;
  scheduled = std::move(notifications);
  if (MannerOf(Service::Notifications) != Manner::Works) return;
  std::error_code error;
  std::filesystem::create_directories(Folder(), error);
  for (const auto& old : std::filesystem::directory_iterator(Folder(), error)) {
    std::filesystem::remove(old, error);
  }
  if (scheduled.empty()) return;
  static int count = 0;
  scheduled_file = Folder() / fmt::format("{}-{}", getpid(), ++count);  // never the name of an earlier one
  if (!std::ofstream(scheduled_file)) return base::LogError("Can't write {}", scheduled_file.string());
  StartNotifier();
}

void HoldNotifications(bool on) {
  static int lock = -1;
  if (on == is_held) return;
  is_held = on;
  if (!on) return void(close(std::exchange(lock, -1)));
  if (MannerOf(Service::Notifications) != Manner::Works) return;
  std::error_code error;
  std::filesystem::create_directories(Folder(), error);
  lock = open(Folder().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  flock(lock, LOCK_SH);  // a notifier has it for a moment at most
}

std::vector<Notification> ScheduledNotifications() {
  return is_held ? std::vector<Notification>() : scheduled;
}

}  // namespace engine
