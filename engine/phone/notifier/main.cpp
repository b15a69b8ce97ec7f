// Shows notifications at their time. The game starts this program, because it may end before them:
//   brammelden-notifier FILE TIME END TITLE TEXT [TIME END TITLE TEXT]...
// Times are in seconds since 1970. The file exists as long as the notifications are true. While the player
// looks at the game, it locks the file's folder.

#include <fcntl.h>
#include <signal.h>
#include <sys/file.h>
#include <sys/inotify.h>
#include <time.h>
#include <unistd.h>

#include <filesystem>
#include <string>

namespace {

// From now on, deleting the file ends this program, whatever it is waiting for: it gets a signal that it
// doesn't handle. Returns false if the file doesn't exist any more.
bool EndWith(const char* file) {
  const int changes = inotify_init1(IN_CLOEXEC);
  fcntl(changes, F_SETOWN, getpid());
  fcntl(changes, F_SETFL, O_ASYNC);
  return inotify_add_watch(changes, file, IN_DELETE_SELF) >= 0;
}

// By the clock on the wall, so it also ends right after the computer has slept or its clock was set.
void WaitUntil(time_t time) {
  const timespec then{time, 0};
  clock_nanosleep(CLOCK_REALTIME, TIMER_ABSTIME, &then, nullptr);
}

void WaitUntilPlayerLooksAway(const std::filesystem::path& folder) {
  const int lock = open(folder.c_str(), O_RDONLY | O_CLOEXEC);
  flock(lock, LOCK_EX);
  close(lock);
}

void Show(const char* title, const char* text) {
  if (fork() != 0) return;
  const std::string sender = "--app-name=" + std::string(title);
  execlp("notify-send", "notify-send", sender.c_str(), title, text, nullptr);
  _exit(1);
}

}  // namespace

int main(int count, char** words) {
  if (count < 2 || daemon(0, 0) != 0 || !EndWith(words[1])) return 1;
  signal(SIGCHLD, SIG_IGN);  // nobody waits for notify-send
  for (int i = 2; i + 3 < count; i += 4) {
    WaitUntil(std::stoll(words[i]));
    WaitUntilPlayerLooksAway(std::filesystem::path(words[1]).parent_path());
    if (time(nullptr) <= std::stoll(words[i + 1])) Show(words[i + 2], words[i + 3]);
  }
}
