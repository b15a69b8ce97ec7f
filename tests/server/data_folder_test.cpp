/*
 * Checks how the server treats its data folder when the database is empty, locked, damaged, lost
 * or another user's, and when the disk is full. The fixture gives each test a fresh folder; tests
 * then spoil a file in it, start a server or a part of one, and look at the error text or at the
 * copy beside the database. Copies are made in the background, so tests poll for them with a time
 * limit.
 */
#include "server/store/data_folder.h"

#include <gmock/gmock.h>
#include <sqlite3.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cstdint>
#include <exception>
#include <filesystem>
#include <functional>
#include <limits>
#include <memory>
#include <mutex>
#include <stdexcept>
#include <string>
#include <string_view>
#include <system_error>
#include <thread>

#include "base/files.h"
#include "base/log.h"
#include "server/server.h"
#include "tests/folders.h"
#include "tests/server/world.h"

namespace server {
namespace {

namespace fs = std::filesystem;
using testing::HasSubstr;

class DataFolderTest : public testing::Test {
 protected:
  DataFolderTest() {
    // The folder has the same name in each test, so what the last one left must go first.
    fs::remove_all(folder_);
    OpenDataFolder(folder_);
  }

  // The reason why a server doesn't start there; empty if it does.
  std::string Start() const {
    try {
      // The server lives just until the return, so afterwards the test can change the files or
      // start the next one.
      const Server server({.data = folder_, .content = fs::path(tests::SourceFolder()) / "content"});
      return "";
    } catch (const std::exception& error) {
      return error.what();
    }
  }

  // Returns false after ten seconds.
  static bool ComesTrue(const std::function<bool()>& is_true) {
    for (int tries = 0; !is_true() && tries < 1000; ++tries) {
      std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
    // Looks once more after the last pause, so a condition that came true during it still counts.
    return is_true();
  }
  bool HasNewCopy() const {
    std::error_code missing;
    const auto age = fs::file_time_type::clock::now() - fs::last_write_time(copy_, missing);
    // A copy dated far in the future isn't new either, hence the lower limit. The error is tested
    // first, because the age means nothing without a file.
    return !missing && age > -std::chrono::hours(1) && age < std::chrono::hours(1);
  }
  // Somebody plays, and the next server makes a copy.
  void MakeCopy() const {
    // This world is gone at the end of the statement, so the database is closed before the next
    // one opens it. The second world has to stay while the copy is being made.
    World(cafes_).NewPlayer();
    const World next(cafes_);
    ASSERT_TRUE(ComesTrue([this] { return HasNewCopy(); }));
  }

  const fs::path folder_ = fs::path(tests::BuildFolder()) / "tests/data_folder";
  const fs::path cafes_ = folder_ / "cafes.db", copy_ = folder_ / "cafes-copy.db";
};

TEST_F(DataFolderTest, ReportsAnUnwritableFolder) {
  // A folder can't be opened for writing even by root, so this fails for each user, unlike missing
  // permissions.
  fs::create_directory(folder_ / "lock");
  EXPECT_THAT([&] { Lock(folder_ / "lock"); },
              testing::ThrowsMessage<std::runtime_error>(
                  testing::AllOf(HasSubstr((folder_ / "lock").string()), HasSubstr("directory"))));
  base::WriteFile(folder_ / "file", "");
  EXPECT_THAT([&] { OpenDataFolder(folder_ / "file/cafes"); },
              testing::ThrowsMessage<std::runtime_error>(HasSubstr("Not a directory")));
}

// The first start was interrupted by a full disk or a crash.
TEST_F(DataFolderTest, AnEmptyFileIsANewDatabase) {
  base::WriteFile(cafes_, "");
  EXPECT_EQ(Start(), "");
}

TEST_F(DataFolderTest, ALockedDatabaseIsReported) {
  EXPECT_EQ(Start(), "");
  sqlite3* viewer = nullptr;
  ASSERT_EQ(sqlite3_open(cafes_.c_str(), &viewer), SQLITE_OK);
  // BEGIN alone locks nothing in SQLite; the SELECT takes the read lock, and the open transaction
  // keeps it until the viewer is closed.
  ASSERT_EQ(sqlite3_exec(viewer, "BEGIN; SELECT * FROM account", nullptr, nullptr, nullptr), SQLITE_OK);
  EXPECT_THAT(Start(), testing::AllOf(HasSubstr(cafes_.string()), HasSubstr("another program"),
                                      testing::Not(HasSubstr("begin anew"))));
  sqlite3_close(viewer);
  EXPECT_EQ(Start(), "");
}

TEST_F(DataFolderTest, ADamagedDatabaseIsNeverReplacedSilently) {
  MakeCopy();
  const fs::path changes = cafes_.string() + "-wal";
  // An empty database file counts as damaged here, unlike in the test of the first start, because
  // there are other files beside it that show there were cafés.
  for (const char* left : {"", "by a server that was killed"}) {
    base::WriteFile(changes, left);
    for (const char* broken : {"", "these are no cafés, and never have been"}) {
      base::WriteFile(cafes_, broken);
      EXPECT_THAT(Start(), testing::AllOf(HasSubstr(cafes_.string()), HasSubstr(copy_.string())))
          << broken << left;
    }
  }
  // The log belongs to the damaged database, so it has to go before the copy takes that place.
  fs::remove(changes);
  fs::copy_file(copy_, cafes_, fs::copy_options::overwrite_existing);
  EXPECT_EQ(Start(), "");
}

TEST_F(DataFolderTest, TheLastCopyOfLostCafesIsNeverReplaced) {
  // Each round loses the cafés and starts anew, so the new copy needs the old one's name and the
  // old one must be set aside. The second round shows that the first one kept isn't overwritten.
  for (const char* kept : {"cafes-copy-1.db", "cafes-copy-2.db"}) {
    MakeCopy();
    const auto cafes = base::ReadFile(copy_);
    fs::remove(cafes_);
    EXPECT_EQ(Start(), "");
    MakeCopy();  // of the cafés that began anew
    EXPECT_EQ(base::ReadFile(folder_ / kept), cafes);
  }
}

// A player who followed the advice for a damaged database would lose a day here.
TEST_F(DataFolderTest, ADatabaseOfAnotherUserIsReportedAsSuch) {
  if (geteuid() != 0) GTEST_SKIP() << "only root can give files away";
  constexpr uid_t kNobody = 65534;
  EXPECT_EQ(Start(), "");
  ASSERT_EQ(chown(cafes_.c_str(), kNobody, kNobody), 0);
  MakeCopy();  // once as root
  struct stat copy = {};
  stat(copy_.c_str(), &copy);
  // A copy made by root must belong to the owner of the database, who couldn't use it otherwise.
  EXPECT_EQ(copy.st_uid, kNobody);

  ASSERT_EQ(chown(cafes_.c_str(), 0, 0), 0);
  const fs::path before = fs::current_path();
  fs::current_path(folder_);  // nobody may be unable to come here from above
  ASSERT_EQ(seteuid(kNobody), 0);
  EXPECT_THAT([] { CafesIn("."); },
              testing::ThrowsMessage<std::runtime_error>(testing::AllOf(
                  HasSubstr("cafes.db belongs to root"), testing::Not(HasSubstr("cafes-copy.db")))));
  // The user and the current folder belong to the whole process, so both must be restored for the
  // tests that follow.
  ASSERT_EQ(seteuid(0), 0);
  fs::current_path(before);
}

TEST_F(DataFolderTest, ARunningServerRenewsItsCopy) {
  MakeCopy();
  Database cafes(cafes_);
  std::mutex of_cafes;
  const DailyCopy daily(cafes_, cafes, of_cafes, std::chrono::milliseconds(1));
  // One day old, then 8760 hours ahead: a copy from the future must be renewed too, or there would
  // be none for a year.
  for (const int hours : {-24, 24 * 365}) {  // the clock was a year ahead once
    fs::last_write_time(copy_, fs::file_time_type::clock::now() + std::chrono::hours(hours));
    EXPECT_TRUE(ComesTrue([this] { return HasNewCopy(); })) << hours;
  }

  // If something is in its way for a moment, it tries again soon.
  const fs::path obstacle = copy_.string() + ".new";
  std::atomic<bool> is_logged = false;
  const base::LogListener log([&](base::LogLevel, std::string_view) { is_logged = true; });
  // The obstacle must be there before the copy is made to look old, or the copy could succeed
  // first. It has something in it, so it can't be removed like a plain file.
  fs::create_directories(obstacle / "here");
  fs::last_write_time(copy_, fs::file_time_type::clock::now() - std::chrono::hours(24));
  EXPECT_TRUE(ComesTrue([&] { return is_logged.load(); }));
  fs::remove_all(obstacle);
  EXPECT_TRUE(ComesTrue([this] { return HasNewCopy(); }));
}

TEST_F(DataFolderTest, TheLastSpaceOnTheDiskIsForThoseWhoPlay) {
  std::unique_ptr<Api> api;
  const auto open = [&](uintmax_t kept_free) {
    // Closes the database before it is opened again with another limit.
    api.reset();
    api = std::make_unique<Api>(Api::Settings{.database = cafes_, .now = JapanTime, .kept_free = kept_free},
                                TestTables());
  };
  // Looks up the Api at each request, so the phones outlive the change from one to the next.
  const auto send = [&](const std::string& path, const std::string& form) { return api->Answer(path, form); };
  Phone mina(send), stranger(send);
  open(1000);
  EXPECT_EQ(mina.LogIn(), ResponseCode::BaseSuccess);
  // No disk has that much space, so it counts as full. Mina has an account by now and may go on,
  // while the stranger would need a new one.
  open(std::numeric_limits<uintmax_t>::max());
  EXPECT_EQ(mina.LogIn(), ResponseCode::BaseSuccess);
  EXPECT_EQ(stranger.LogIn(), ResponseCode::BaseDiskFull);
}

TEST(FreeSpaceTest, ADiskWithoutASizeIsNotFull) {
  EXPECT_GT(FreeSpace("/proc"), 1'000'000'000u);
}

TEST_F(DataFolderTest, DamageIsFoundAndNeverCopied) {
  MakeCopy();
  std::string cafes = *base::ReadFile(cafes_);
  ASSERT_GT(cafes.size(), 100'000u);
  // Overwrites one block of 4096 bytes in the middle, starting at a multiple of 4096. With 110,000
  // bytes, half is 55,000, which is rounded down to 53,248. The beginning of the file stays
  // intact, so it still looks like a database.
  std::fill_n(cafes.begin() + cafes.size() / 2 / 4096 * 4096, 4096, 'x');
  base::WriteFile(cafes_, cafes);
  EXPECT_THAT(Start(), HasSubstr(copy_.string()))
      << "the database is checked even if the copy is only seconds old";

  // If it happens while the server runs, the good copy stays.
  const auto yesterday = fs::file_time_type::clock::now() - std::chrono::hours(24);
  // Makes the copy due for renewal, so that the attempt starts without a day's wait.
  fs::last_write_time(copy_, yesterday);
  std::atomic<bool> is_logged = false;
  const base::LogListener log([&](base::LogLevel, std::string_view) { is_logged = true; });
  Database damaged(cafes_);
  std::mutex of_cafes;
  const DailyCopy daily(cafes_, damaged, of_cafes);
  EXPECT_TRUE(ComesTrue([&] { return is_logged.load(); }));
  // The message came from the failed attempt, and the unchanged time shows that the good copy
  // hasn't been written to.
  EXPECT_EQ(fs::last_write_time(copy_), yesterday);
}

}  // namespace
}  // namespace server
