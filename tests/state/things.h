#pragma once
// Fixture for tests of the player's things: a new player and a stopped clock.

#include <gmock/gmock.h>

#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "engine/object/clock.h"
#include "state/common/server_time.h"
#include "state/player/player.h"
#include "state/tables/master.h"

namespace state {

constexpr base::Duration Minutes(int64_t minutes) {
  return base::Duration::WholeSeconds(60 * minutes);
}

class ThingsTest : public testing::Test {
 protected:
  ThingsTest() {
    engine::TheClock().StepBy(0);
    SetNow(base::DateTime::FromUnix(1'460'000'000));
    ThePlayer().Reset();
  }
  // Removes the master data, so that it doesn't affect other tests.
  ~ThingsTest() override {
    for (const wire::Type& type : wire::AllTypes()) master::Fill(type, {});
  }

  static void SetNow(base::DateTime now) {
    engine::TheClock().SetWallClock(now);
    SetServerTime(now);
  }
  static void Pass(base::Duration time) { SetNow(DateTimeNow() + time); }
};

template <typename Record>
wire::List<Record> ListOf(std::vector<Record> records) {
  wire::List<Record> list;
  list.clear();
  for (Record& record : records) list.push_back(std::make_shared<Record>(std::move(record)));
  return list;
}

}  // namespace state
