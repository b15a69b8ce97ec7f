// A day in a café: the game's own estimates must always agree with the server.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <filesystem>
#include <string>

#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "game/api/account_api.h"
#include "game/api/cafe_api.h"
#include "game/api/cooking_api.h"
#include "game/api/tray_service_api.h"
#include "server/server.h"
#include "state/cafe/cafe.h"
#include "state/cafe/cafe_trays.h"
#include "state/cafe/furnishings.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/stove.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/reply/reply_dispatch.h"
#include "state/reply/server.h"
#include "tests/folders.h"
#include "tests/full_pantry.h"
#include "tests/game/frames.h"
#include "tests/state/tables.h"
#include "tests/state/things.h"

namespace game {
namespace {

// Connects the real game state to a server in the same process. The tables are read first, and the
// saved login is cleared so that the first login creates a new player. A message meant for the
// player counts as a failure of the test.
class DayInTheLifeTest : public state::ThingsTest {
 protected:
  DayInTheLifeTest() {
    state::ReadTables();
    state::SavedLogin::ClearAll();
    state::Server::SetLocalUrl(server_.Url());
    TheServerLine().surroundings = {
        .sign = [this](wire::RequestBase& common) { common._user_id = player_.user->user_id; },
        .apply_reply = state::ApplyReply,
        .tell = [](std::string message) -> Outcome {
          ADD_FAILURE() << message;
          co_return true;
        },
    };
  }
  ~DayInTheLifeTest() override { TheWorld().EndAll(); }

  // Runs the game until the server has answered, without letting time pass.
  template <typename Result>
  Result Await(api::OutcomeOf<Result> outcome) {
    // Each frame moves the clock on, so the time is put back after it. Otherwise the waits would
    // add up and the hours of the test would no longer be exact.
    const base::DateTime now = engine::TheClock().WallClock();
    for (int frame = 0; frame < 100 && !outcome.IsThere(); ++frame) {
      Frames(1);
      SetNow(now);
    }
    return outcome.Value();
  }

  // A new day begins at five in the morning and needs a new login.
  void LogIn() {
    TheServerLine().Reset();
    // The first login has no saved account and sends 0; an empty text cannot be read as a number.
    const uint64_t id =
        state::SavedLogin::account_id.empty() ? 0 : std::stoull(state::SavedLogin::account_id);
    Await(AccountApi::Login(state::SavedLogin::account_token, id));
  }

  // Puts the finished dishes of a stove on a free counter, or into the stock if there is none.
  void TakeOff(state::Stove& stove) {
    const auto cooking = stove.CurrentCooking();
    const auto counter = std::ranges::find_if(cafe_.furniture->pieces, [&](const auto& item) {
      return item->category == state::FurnitureCategory::CateringTable &&
             cafe_.dishes->GetTrayItemsOf(item->piece_id).empty();
    });
    const bool is_full = counter == cafe_.furniture->pieces.end();
    EXPECT_TRUE(
        Await(is_full ? CookingApi::Get(cooking->id)
                      : TrayServiceApi::SetFromCooking((*counter)->saved_id, cooking->id, cooking->count)));
    // Done after the request, which still needs the id and the count of the dish.
    stove.RemoveCooking(cooking->id);
  }

  // A summary of what the player sees.
  std::string Picture() const {
    // One text holds everything that is compared, so a failure shows both states side by side.
    // Finished or waiting dishes on the stoves are not part of it.
    const auto& status = player_.user->status;
    std::string picture = fmt::format("level {}, {} coins", status.cafe_level, status.coin);
    for (const auto& dish : cafe_.dishes->All()) {
      picture += fmt::format("; {}: {} in stock, {} on trays", dish->recipe.dish_name, dish->StockCount(),
                             dish->TrayCount());
    }
    return picture;
  }

  // The server takes its time from the game's clock, so both calculate with the same moments even
  // when a whole day passes within the test.
  server::Server server_{{.content = std::filesystem::path(tests::SourceFolder()) / "content",
                          .adjust = server::StartWithFullPantry,
                          .now = [] { return engine::TheClock().WallClock(); }}};
  state::Player& player_ = state::ThePlayer();
  state::Cafe& cafe_ = *player_.cafe;
};

TEST_F(DayInTheLifeTest, TheGameEstimatesWhatTheServerCounts) {
  LogIn();
  Await(CafeApi::Get());
  Await(CafeApi::Load());
  Await(TrayServiceApi::GetList(Cup::Hidden));
  const int64_t coins_at_start = player_.user->status.coin;

  for (uint64_t hour = 0; hour < 24; ++hour) {
    for (const auto& stove : cafe_.Stoves()) {
      if (stove->HasFinishedDish()) TakeOff(*stove);
      if (stove->IsCooking()) continue;
      // Takes turns through three dishes: 1001 in hour 0, 1002 in hour 1, 1003 in hour 2 and 1001
      // again in hour 3. A stove that is still cooking keeps its dish.
      Await(CookingApi::Set(stove->saved_id, 1001 + hour % 3));
    }
    // The guests eat after every single second, so that the game's estimate is built up in small
    // steps before it is compared.
    for (int second = 0; second < 3600; ++second) {
      Pass(base::Duration::WholeSeconds(1));
      cafe_.trays->EatFromTrays();
    }

    // Must be taken before the login, which replaces the estimates with the server's numbers.
    const std::string expected = Picture();
    LogIn();
    Await(CafeApi::Get());
    Await(TrayServiceApi::GetList(Cup::Hidden));
    EXPECT_EQ(Picture(), expected) << "after hour " << hour;
  }
  // Makes sure that dishes were really sold, as two idle sides would agree as well.
  EXPECT_GT(player_.user->status.coin, coins_at_start + 500);
}

}  // namespace
}  // namespace game
