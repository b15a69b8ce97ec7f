#pragma once
// A server without a network, whose clock and random numbers the test sets.

#include <cstdint>
#include <filesystem>
#include <functional>
#include <string>

#include "server/api.h"
#include "server/early.h"
#include "tests/change_player.h"
#include "tests/folders.h"
#include "tests/server/phone.h"

namespace server {

inline const Tables& TestTables() {
  static const Tables tables(std::filesystem::path(tests::SourceFolder()) / "content/tables");
  return tables;
}

// New players begin with the first steps.
class Town {
 public:
  explicit Town(base::DateTime start, const std::filesystem::path& database = {},
                const Tables& tables = TestTables())
      : now(start), api({.database = database, .now = [this] { return now; }}, tables) {
    api.chance().Set(1);
  }

  // A phone with a logged-in player.
  Phone NewPlayer() {
    Phone phone = NewPhone();
    EXPECT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);
    return phone;
  }
  Phone NewPhone() {
    return Phone([this](const std::string& path, const std::string& form) { return api.Answer(path, form); });
  }
  void Change(Phone& phone, const std::function<void(Player&)>& change) {
    ChangeOnRequest(api.requests(), change);
    ASSERT_EQ(phone.Try(wire::RequestPuzzleRetire{}), ResponseCode::BaseSuccess);
  }
  void Wait(int64_t seconds) { now = now + base::Duration::WholeSeconds(seconds); }

  base::DateTime now;
  Api api;
};

// New players are past the first steps and have something of everything.
class World : public Town {
 public:
  explicit World(const std::filesystem::path& database = {},
                 base::DateTime start = *base::DateTime::Parse("2026-04-01 12:00:00"),
                 const Tables& tables = TestTables())
      : Town(start, database, tables) {
    StartEarlyWithOneTable(api);
  }
};

}  // namespace server
