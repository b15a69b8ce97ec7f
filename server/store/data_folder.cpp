#include "server/store/data_folder.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <pwd.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <condition_variable>
#include <cstdlib>
#include <stdexcept>
#include <string>

#include "base/log.h"
#include "server/store/database.h"

namespace server {
namespace {

namespace fs = std::filesystem;

constexpr auto kBetweenCopies = std::chrono::hours(20);
constexpr auto kBetweenSteps = std::chrono::milliseconds(25);  // of copying; players are answered meanwhile

std::runtime_error CantWrite(const fs::path& file, const std::error_code& why) {
  return std::runtime_error(fmt::format("{} can't be written: {}", file.string(), why.message()));
}

std::string NameOf(uid_t user) {
  const passwd* entry = getpwuid(user);
  return entry ? entry->pw_name : std::to_string(user);
}

// Throws if this user may not write the file, for example because it was put there with sudo.
void CheckAccess(const fs::path& file) {
  if (eaccess(file.c_str(), R_OK | W_OK) == 0 || errno == ENOENT) return;
  const std::error_code why(errno, std::generic_category());
  struct stat found = {};
  if (stat(file.c_str(), &found) != 0 || found.st_uid == geteuid()) throw CantWrite(file, why);
  throw std::runtime_error(
      fmt::format("{0} belongs to {1}. Give it to {2}, and start again: sudo chown {2} '{0}'", file.string(),
                  NameOf(found.st_uid), NameOf(geteuid())));
}

fs::path CopyOf(fs::path database) {
  return database.replace_filename(database.stem().string() + "-copy.db");
}

// Renames the last copy of lost cafés, because the next daily copy would replace it. Returns its new name.
fs::path PutAside(const fs::path& copy) {
  fs::path aside = copy;
  for (int number = 1; fs::exists(aside); ++number) {
    aside.replace_filename(fmt::format("{}-{}.db", copy.stem().string(), number));
  }
  fs::rename(copy, aside);
  return aside;
}

bool IsEmpty(const fs::path& file) {
  std::error_code missing;
  return fs::file_size(file, missing) == 0 || missing;
}

// Throws if any page of the database is damaged. Takes a sixth of a second for 3,000 cafés.
void Check(const fs::path& file) {
  Database database(file);
  Query check = database.Ask("PRAGMA quick_check(1)");
  if (!check.Next() || check.Text(0) != "ok") throw std::runtime_error(std::string(check.Text(0)));
}

// A copy from the future is old, too: the clock was wrong when it was made.
bool IsRecent(const fs::path& copy) {
  std::error_code missing;
  const auto age = fs::file_time_type::clock::now() - fs::last_write_time(copy, missing);
  return !missing && age >= age.zero() && age < kBetweenCopies;
}

// Waits until the whole file is on the disk.
void Flush(const fs::path& file) {
  const int handle = open(file.c_str(), O_RDONLY | O_CLOEXEC);
  const bool is_flushed = fsync(handle) == 0;
  const std::error_code why(errno, std::generic_category());
  close(handle);
  if (!is_flushed) throw CantWrite(file, why);
}

// Returns false as soon as the server ends.
bool Wait(const std::stop_token& end, std::chrono::milliseconds time) {
  std::mutex mutex;
  std::unique_lock lock(mutex);
  std::condition_variable_any ended;
  ended.wait_for(lock, end, time, [] { return false; });
  return !end.stop_requested();
}

// Returns false if nobody has played yet, or if the server ends.
bool Copy(Database& cafes, std::mutex& of_cafes, const fs::path& copy, const std::stop_token& end) {
  std::unique_lock lock(of_cafes);
  if (!cafes.Ask("SELECT 1 FROM account").Next()) return false;
  return cafes.CopyTo(copy, [&] {
    lock.unlock();
    const bool goes_on = Wait(end, kBetweenSteps);
    lock.lock();
    return goes_on;
  });
}

// Replaces the last copy of the cafés in `file`. Throws if the fresh one is damaged.
void Replace(const fs::path& fresh, const fs::path& file) {
  Check(fresh);
  Flush(fresh);
  // The copy must be of use to the player, too, if root has started the server once.
  struct stat cafes = {};
  if (stat(file.c_str(), &cafes) == 0) static_cast<void>(chown(fresh.c_str(), cafes.st_uid, cafes.st_gid));
  fs::rename(fresh, CopyOf(file));
}

}  // namespace

fs::path UsualDataFolder() {
  const char* data = std::getenv("XDG_DATA_HOME");
  const char* home = std::getenv("HOME");
  const fs::path share = data && *data ? data : fs::path(home ? home : ".") / ".local/share";
  return share / "brammelden/server";
}

void OpenDataFolder(const fs::path& folder) {
  std::error_code why;
  fs::create_directories(folder, why);
  if (why) throw CantWrite(folder, why);
  // Other folders may contain more, and be meant for other users, too.
  if (folder == UsualDataFolder()) fs::permissions(folder, fs::perms::owner_all, why);
  if (access(folder.c_str(), W_OK | X_OK) != 0) throw CantWrite(folder, {errno, std::generic_category()});
}

bool Lock(const fs::path& file) {
  const int handle = open(file.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  if (handle < 0) throw CantWrite(file, {errno, std::generic_category()});
  if (flock(handle, LOCK_EX | LOCK_NB) == 0) return true;
  close(handle);
  return false;
}

fs::path CafesIn(const fs::path& folder) {
  const fs::path database = folder / "cafes.db";
  if (!fs::exists(database)) {
    if (fs::exists(CopyOf(database))) {
      base::LogWarning("{} is missing, so all cafés start anew. {} is its last copy.", database.string(),
                       PutAside(CopyOf(database)).string());
    }
    return database;
  }
  std::error_code ignored;
  fs::permissions(database, fs::perms::owner_read | fs::perms::owner_write, ignored);
  for (const char* part : {"", "-wal"}) CheckAccess(database.string() + part);
  try {
    if (IsEmpty(database)) {
      // The first start was interrupted before anybody played.
      if (IsEmpty(database.string() + "-wal") && !fs::exists(CopyOf(database))) return database;
      throw std::runtime_error("it is empty");
    }
    Check(database);
    return database;
  } catch (const DatabaseInUse&) {
    throw;
  } catch (const DiskFull&) {
    throw;
  } catch (const std::exception& error) {
    const fs::path copy = CopyOf(database);
    const std::string way_out =
        fs::exists(copy)
            ? fmt::format(
                  "{} is the last copy that was whole: put it in its place (and remove cafes.db-wal), or",
                  copy.string())
            : "There is no copy:";
    throw std::runtime_error(
        fmt::format("The cafés in {} can't be read ({}). {} take the file away to begin anew.",
                    database.string(), error.what(), way_out));
  }
}

DailyCopy::DailyCopy(const fs::path& file, Database& cafes, std::mutex& of_cafes,
                     std::chrono::milliseconds between_looks) {
  if (file.empty()) return;
  thread_ = std::jthread([=, &cafes, &of_cafes](std::stop_token end) {
    const fs::path fresh = CopyOf(file).string() + ".new";
    std::error_code ignored;
    do {
      if (IsRecent(CopyOf(file))) continue;
      fs::remove(fresh, ignored);  // from a server that was killed
      try {
        // The players need room, too.
        if (FreeSpace(file) < 2 * fs::file_size(file)) throw DiskFull("the disk is nearly full");
        if (Copy(cafes, of_cafes, fresh, end)) Replace(fresh, file);
      } catch (const std::exception& error) {
        base::LogWarning("{}: no copy could be made: {}", file.string(), error.what());
      }
      fs::remove(fresh, ignored);
    } while (Wait(end, between_looks));
  });
}

}  // namespace server
