// A day in a café: the game counts along by itself, and what the server says now and then is no surprise.

#include "base/files.h"
#include "engine/net/http.h"
#include "game/cafe/cafe_tray_service.h"
#include "game/cafe/furniture_info.h"
#include "game/cards/deck_info.h"
#include "game/cooking/cuisine_data.h"
#include "game/cooking/stove_data.h"
#include "game/data/game_data_cafe_character_info.h"
#include "game/data/game_data_cafe_cuisine_data_info.h"
#include "game/data/game_data_cafe_info.h"
#include "game/data/user_info.h"
#include "server/early.h"
#include "server/server.h"
#include "tests/game/things.h"
#include "tests/server/phone.h"
#include "wire/csv.h"
#include "wire/records.h"

namespace game {
namespace {

void LoadMasterData() {
  for (const wire::Type& type : wire::AllTypes()) {
    if (type.Role() != wire::Role::Table) continue;
    const auto path =
        std::filesystem::path(SOURCE_DIR) / "content/tables" / (std::string(type.Name()) + ".csv");
    const auto text = base::ReadFile(path);
    if (!text) continue;
    std::vector<wire::AnyRecord> rows;
    for (const auto& row : wire::ReadCsv(type, *text, [](int, const std::string&) {}))
      rows.emplace_back(type, row);
    master::Fill(type, {type, rows});
  }
}

class DayInTheLifeTest : public ThingsTest {
 protected:
  DayInTheLifeTest() {
    LoadMasterData();
    EXPECT_EQ(phone_.LogIn(), server::ResponseCode::BaseSuccess);
    player_.User->UpdateData(phone_.Last<wire::ResponseAccountLogin>()->_user_data.get());
  }

  // Asks the server and takes over what it says.
  template <typename Reply, typename Request>
  std::shared_ptr<Reply> Ask(const Request& request) {
    const auto reply = phone_.Ask<Reply>(request);
    Take(*reply);
    return reply;
  }

  // Sets the finished dishes of a stove before the guests; into the stock, if every counter is full.
  void TakeOff(StoveData& stove) {
    const auto cooking = stove.NowCooking();
    for (const auto& counter : cafe_.Furniture->FurnitureLayout) {
      if (counter->Category != CafeDefine::FurnitureCategory::CateringTable) continue;
      if (!cafe_.CuisineData->GetTrayItemsByUid(counter->ClientUniqueId).empty()) continue;
      Ask<wire::ResponseTrayServiceSetFromCooking>(
          wire::RequestTrayServiceSetFromCooking{counter->ServerUniqueId, cooking->UniqueID, cooking->Count});
      return stove.RemoveCookAt(0);
    }
    Ask<wire::ResponseCookingGet>(wire::RequestCookingGet{cooking->UniqueID});
    stove.RemoveCookAt(0);
  }

  void Take(const wire::ResponseCafeGet& reply) {
    cafe_.Furniture->UpdateData(reply._user_furniture_list, true);
    cafe_.CuisineData->UpdateData(reply._user_dish_list);
    cafe_.CuisineData->UpdateData(reply._user_grade_list, true);
  }
  void Take(const wire::ResponseCafeLoad& reply) {
    cafe_.Furniture->UpdateDataFloorAndWall(*reply._user_cafe_data);
    cafe_.Furniture->UpdateData(reply._user_cafe_furniture_list, true);
    cafe_.UpdateData(reply._user_cooking_list);
  }
  void Take(const wire::ResponseClerkGetList& reply) { cafe_.CharaData->UpdateData(reply._user_card_list); }
  void Take(const wire::ResponseClerkGetCafeDeck& reply) {
    player_.Deck->UpdateData(reply._user_cafe_deck_list, reply._user_cafe_deck_member_list,
                             reply._user_cafe_card_touch_lock_list);
  }
  void Take(const wire::ResponseTrayServiceSetFromCooking& reply) {
    cafe_.CuisineData->UpdateData(reply._user_dish_list);
    cafe_.CuisineData->UpdateData(wire::List<wire::UserGrade>{reply._user_grade_data}, false);
    TakeTrays(reply);
  }
  void Take(const wire::ResponseCookingGet& reply) {
    cafe_.CuisineData->UpdateData(wire::List<wire::UserDish>{reply._user_dish_data});
    cafe_.CuisineData->UpdateData(wire::List<wire::UserGrade>{reply._user_grade_data}, false);
  }
  void Take(const wire::ResponseCafeSync& reply) { TakeTrays(reply); }
  void TakeTrays(const auto& reply) {
    cafe_.CuisineData->UpdateData(reply._user_tray_service_list);
    cafe_.TrayService->UpdateData(reply._user_tray_service_list);
    player_.User->UpdateTimeData(reply._user_data.get());
  }
  void Take(const wire::ResponseCookingSet& reply) { cafe_.UpdateCook(*reply._user_cooking_data); }

  server::Server server_{{.content = std::filesystem::path(SOURCE_DIR) / "content",
                          .adjust = server::StartEarly,
                          .now = [] { return engine::TheClock().WallClock(); }}};
  engine::HttpConnection line_;
  server::Phone phone_{[this](const std::string& path, const std::string& form) {
    return line_.Post(server_.Url() + path, form).bytes;
  }};
  GameDataInfo& player_ = GameDataInfo::Inst();
  GameDataCafeInfo& cafe_ = *player_.CafeInfo;
};

TEST_F(DayInTheLifeTest, TheGameCountsAsTheServerDoes) {
  Ask<wire::ResponseCafeGet>(wire::RequestCafeGet{});
  Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{});
  Ask<wire::ResponseClerkGetCafeDeck>(wire::RequestClerkGetCafeDeck{});
  Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
  Ask<wire::ResponseCafeSync>(wire::RequestCafeSync{});
  const UserInfo::Status& status = player_.User->UserStatus;
  const int64_t coins_at_start = status.Coin;

  for (int hour = 0; hour < 24; ++hour) {
    for (const auto& stove : cafe_.StoveList()) {
      if (stove->IsCookComplete()) TakeOff(*stove);
      if (!stove->IsCook()) {
        Ask<wire::ResponseCookingSet>(wire::RequestCookingSet{stove->ServerUniqueIndex, 1001u + hour % 3});
      }
    }
    for (int second = 0; second < 3600; ++second) {
      Pass(base::Span::WholeSeconds(1));
      cafe_.TrayService->TrayedCuisineUpdate();
    }

    phone_.LogIn();  // at five in the morning a new day begins
    const auto truth = phone_.Ask<wire::ResponseCafeSync>(wire::RequestCafeSync{});
    EXPECT_EQ(status.Coin, truth->_user_data->_coin) << "after hour " << hour;
    EXPECT_EQ(status.ReviewsLevel, truth->_user_data->_lv) << "after hour " << hour;
    for (const auto& tray : truth->_user_tray_service_list) {
      const auto counter = cafe_.Furniture->GetFurnitureLayoutData(tray->_user_cafe_furniture_id);
      const auto dish = cafe_.CuisineData->GetCuisineData(tray->_dish_id);
      EXPECT_EQ(dish->CountOnTray(counter->ClientUniqueId), tray->_num) << "after hour " << hour;
    }
    Take(*truth);
  }

  EXPECT_GT(status.Coin, coins_at_start + 500);
  for (const auto& stock : phone_.Ask<wire::ResponseCafeGet>(wire::RequestCafeGet{})->_user_dish_list) {
    EXPECT_EQ(cafe_.CuisineData->GetCuisineData(stock->_dish_id)->StockCount(), stock->_num);
  }
}

}  // namespace
}  // namespace game
