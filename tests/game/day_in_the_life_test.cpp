// A day in a café: the game counts along by itself, and what the server says now and then is no surprise.

#include <fmt/format.h>

#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "game/api/account_api.h"
#include "game/api/cafe_api.h"
#include "game/api/cooking_api.h"
#include "game/api/tray_service_api.h"
#include "server/server.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/cooking/stove_data.h"
#include "state/player/player_profile.h"
#include "state/player/user_info.h"
#include "state/reply/reply_dispatch.h"
#include "state/reply/server.h"
#include "tests/folders.h"
#include "tests/full_pantry.h"
#include "tests/game/frames.h"
#include "tests/state/tables.h"
#include "tests/state/things.h"

namespace game {
namespace {

class DayInTheLifeTest : public ThingsTest {
 protected:
  DayInTheLifeTest() {
    ReadTables();
    PlayerProfile::ClearAll();
    Server::SetLocalUrl(server_.Url());
    NetManager::Inst().surroundings = {
        .sign = [this](wire::RequestBase& common) { common._user_id = player_.User->UserID; },
        .SetAutoEvent = SetAutoEvent,
        .tell = [](const std::string& message, const auto&) { ADD_FAILURE() << message; },
    };
  }
  ~DayInTheLifeTest() override { World::Inst().EndAll(); }

  // Lets the game speak with its server until it has called back; the time stands still.
  void Ask(const std::function<void(std::function<void()> didEnd)>& call) {
    const base::DateTime now = engine::TheClock().WallClock();
    bool done = false;
    call([&] { done = true; });
    for (int frame = 0; frame < 100 && !done; ++frame) {
      Frames(1);
      SetNow(now);
    }
    ASSERT_TRUE(done);
  }

  // A new day begins at five in the morning, and then everybody logs in again.
  void LogIn() {
    NetManager::Inst().Reset();
    const uint64_t id = PlayerProfile::AccountID.empty() ? 0 : std::stoull(PlayerProfile::AccountID);
    Ask([&](auto end) {
      AccountApi::Login(PlayerProfile::AccountToken, id, [=](const BRMResponse&) { end(); });
    });
  }

  // Sets the finished dishes of a stove before the guests; into the stock, if every counter is full.
  void TakeOff(StoveData& stove) {
    const auto cooking = stove.NowCooking();
    const auto took_off = [&stove, cooking](std::function<void()> end) {
      return [&stove, cooking, end = std::move(end)](bool ok) {
        EXPECT_TRUE(ok);
        stove.RemoveCook(cooking->UniqueID);
        end();
      };
    };
    for (const auto& counter : cafe_.Furniture->FurnitureLayout) {
      if (counter->Category != CafeDefine::FurnitureCategory::CateringTable) continue;
      if (!cafe_.CuisineData->GetTrayItemsByUid(counter->ClientUniqueId).empty()) continue;
      return Ask([&](auto end) {
        TrayServiceApi::SetFromCooking(counter->ServerUniqueId, cooking->UniqueID, cooking->Count,
                                       took_off(end));
      });
    }
    Ask([&](auto end) { CookingApi::Get(cooking->UniqueID, took_off(end)); });
  }

  // What the player sees of all this.
  std::string Picture() const {
    const auto& status = player_.User->UserStatus;
    std::string picture = fmt::format("level {}, {} coins", status.ReviewsLevel, status.Coin);
    for (const auto& dish : cafe_.CuisineData->CuisineList()) {
      picture += fmt::format("; {}: {} in stock, {} on trays", dish->data.cuisineName, dish->StockCount(),
                             dish->TrayCount());
    }
    return picture;
  }

  server::Server server_{{.content = std::filesystem::path(SOURCE_DIR) / "content",
                          .adjust = server::StartWithFullPantry,
                          .now = [] { return engine::TheClock().WallClock(); }}};
  GameDataInfo& player_ = GameDataInfo::Inst();
  GameDataCafeInfo& cafe_ = *player_.CafeInfo;
};

TEST_F(DayInTheLifeTest, TheGameCountsAsTheServerDoes) {
  LogIn();
  Ask(CafeApi::Get);
  Ask(CafeApi::Load);
  Ask(TrayServiceApi::GetList);
  const int64_t coins_at_start = player_.User->UserStatus.Coin;

  for (uint64_t hour = 0; hour < 24; ++hour) {
    for (const auto& stove : cafe_.StoveList()) {
      if (stove->IsCookComplete()) TakeOff(*stove);
      if (stove->IsCook()) continue;
      Ask([&](auto end) {
        CookingApi::Set(stove->ServerUniqueIndex, 1001 + hour % 3, [=](bool) { end(); });
      });
    }
    for (int second = 0; second < 3600; ++second) {
      Pass(base::Span::WholeSeconds(1));
      cafe_.TrayService->TrayedCuisineUpdate();
    }

    const std::string expected = Picture();
    LogIn();
    Ask(CafeApi::Get);
    Ask(TrayServiceApi::GetList);
    EXPECT_EQ(Picture(), expected) << "after hour " << hour;
  }
  EXPECT_GT(player_.User->UserStatus.Coin, coins_at_start + 500);
}

}  // namespace
}  // namespace game
