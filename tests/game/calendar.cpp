// Every test of the game starts on the same day, during the winter festival, so that results depend neither
// on today's date nor on earlier tests.

#include <gtest/gtest.h>

#include "engine/object/clock.h"
#include "game/names.h"

namespace game {
namespace {

class Calendar : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override {
    engine::TheClock().StepBy(0);
    engine::TheClock().SetWallClock(*base::DateTime::Parse("2026-12-24 12:00:00"));
  }
};

const bool is_listening = (testing::UnitTest::GetInstance()->listeners().Append(new Calendar), true);

}  // namespace
}  // namespace game
