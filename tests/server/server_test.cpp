// Communication over HTTP, like a starting game.

#include "server/server.h"

#include <gmock/gmock.h>

#include <chrono>
#include <ctime>
#include <filesystem>
#include <memory>
#include <string>
#include <vector>

#include "base/files.h"
#include "engine/net/http.h"
#include "server/early.h"
#include "tests/folders.h"
#include "tests/server/phone.h"
#include "wire/records.h"

namespace server {
namespace {

// Content with only the tables.
std::filesystem::path Content() {
  return std::filesystem::path(tests::SourceFolder()) / "content";
}

// The address is copied into the function, so the phone doesn't depend on the Server object and
// can outlive it. The connection is held by a shared pointer, so copies of the function keep using
// the same one. If a post fails, the error text takes the place of the reply.
Phone PhoneFor(const Server& server) {
  auto web = std::make_shared<engine::HttpConnection>();
  return Phone([web, url = server.Url()](const std::string& path, const std::string& form) {
    const auto reply = web->Post(url + path, form);
    return reply.IsOk() ? reply.bytes : reply.error;
  });
}

// Sends the requests strictly from left to right, as the fold over the comma operator guarantees.
// A failed expectation doesn't stop the rest, and the path in the message helps to tell which
// request it was.
template <typename... Requests>
void AskAll(Phone& phone, const Requests&... requests) {
  const auto ask = [&](const auto& request) {
    EXPECT_EQ(phone.Try(request), ResponseCode::BaseSuccess) << phone.path;
  };
  (ask(requests), ...);
}

// The player closes the game and opens it again.
TEST(Server, CanReuseItsPortAtOnce) {
  auto server = std::make_unique<Server>(Settings{.content = Content()});
  const int port = server->Port();
  Phone phone = PhoneFor(*server);
  ASSERT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);
  // The old server has to be gone before the next line. Assigning the new one directly would
  // construct it while the old one still held the port.
  server = nullptr;  // with the connection still open
  server = std::make_unique<Server>(Settings{.content = Content(), .port = port});
  EXPECT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);
}

// Games have a separate account for each server.
TEST(Server, KeepsItsIdForever) {
  const auto folder = std::filesystem::path(tests::BuildFolder()) / "tests/server_id";
  std::filesystem::remove_all(folder);
  std::filesystem::create_directories(folder);
  // Each call starts and destroys a server of its own, so an id can only stay the same between
  // calls through the data folder. A failed request gives an empty string.
  const auto id = [](const std::filesystem::path& data) {
    const Server server({.data = data, .content = Content()});
    const auto reply = engine::HttpConnection().Get(server.Url() + "id");
    return reply.IsOk() ? reply.bytes : "";
  };
  const std::string first = id(folder);
  // Also rules out that two failed requests pass as equal ids below.
  EXPECT_EQ(first.size(), 32u);
  EXPECT_EQ(id(folder), first);
  EXPECT_NE(id({}), first);
}

// Tables are rebuilt while others play.
TEST(Server, SendsEachNewTableOnce) {
  namespace fs = std::filesystem;
  const fs::path folder = fs::path(tests::BuildFolder()) / "tests/new_tables",
                 served = folder / "served/masterdata";
  // Links left by an earlier run are removed themselves, without touching the content they point
  // to.
  fs::remove_all(folder);
  fs::create_directories(served);
  for (const char* part : {"tables", "pages"}) fs::create_directory_symlink(Content() / part, folder / part);
  // Writes an empty table file and sets its time back, so that a test can choose the table's age
  // without waiting.
  const auto build = [&](const std::string& table, int seconds_ago) {
    base::WriteFile(served / (table + ".dat"), "");
    fs::last_write_time(served / (table + ".dat"),
                        fs::file_time_type::clock::now() - std::chrono::seconds(seconds_ago));
  };
  // Returns the names of the updated tables and moves the phone's revision to the one in the
  // reply. The next call therefore asks only for what changed after this one.
  const auto fetch = [](Phone& phone) {
    const auto lists = phone.Ask<wire::ResponseDownloadGetList2>(wire::RequestDownloadGetList2{});
    phone.common._resource_revision = (lists->_resource_revision - base::kJapan).ToUnix();
    const auto& names = lists->_masterdata_model_name_list_by_updated;
    return std::vector<std::string>(names.begin(), names.end());
  };
  build("Dish", 100);
  build("Food", 0);
  {
    const Server server({.content = folder});
    Phone phone = PhoneFor(server);
    phone.LogIn();
    // One second after the start of Unix time, so both tables count as newer.
    phone.common._resource_revision = 1;
    EXPECT_THAT(fetch(phone), testing::UnorderedElementsAre("Dish", "Food"));
    build("Stage", 0);  // possibly within the same second
    // Food may be listed again if its time falls within the same second, so only Stage is
    // required.
    EXPECT_THAT(fetch(phone), testing::Contains("Stage"));
    EXPECT_EQ(phone.Try(wire::RequestUserSync{}), ResponseCode::BaseSuccess);
    // As if the clock had been set back.
    build("Food", 50);
    build("Stage", 50);
    // The names don't matter here. The call renews the phone's revision, and the request after it
    // must be accepted although the file times went backwards.
    fetch(phone);
    EXPECT_EQ(phone.Try(wire::RequestUserSync{}), ResponseCode::BaseSuccess);
  }
  const Server server({.content = folder});
  Phone phone = PhoneFor(server);
  phone.LogIn();
  // Lies between the ages of the tables: Dish is at least 100 seconds old, Food and Stage about
  // 50. The margin is ten seconds, so a longer pause since those two were built would make them
  // look old as well.
  phone.common._resource_revision = std::time(nullptr) - 60;
  // An ordinary request is refused until the phone has fetched the list, and is accepted right
  // after that.
  EXPECT_EQ(phone.Try(wire::RequestUserSync{}), ResponseCode::BaseUpdatedMasterdata);
  EXPECT_THAT(fetch(phone), testing::UnorderedElementsAre("Food", "Stage"));
  EXPECT_EQ(phone.Try(wire::RequestUserSync{}), ResponseCode::BaseSuccess);
  EXPECT_THAT(fetch(phone), testing::IsEmpty());
}

TEST(Server, AnswersTheWholeStartUp) {
  const Server server({.content = Content(), .adjust = StartEarlyWithOneTable});
  Phone phone = PhoneFor(server);
  ASSERT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);
  const auto user = phone.Last<wire::ResponseAccountLogin>()->_user_data;
  EXPECT_GE(user->_id, 1001u);
  EXPECT_TRUE(user->_first_tutorial_finished_flag);

  const auto lists = phone.Ask<wire::ResponseDownloadGetList2>(wire::RequestDownloadGetList2{});
  EXPECT_EQ(lists->_masterdata_model_name_list.size(), 124u);
  // The server's own address ends with a slash, while the one sent to the game comes without it.
  EXPECT_EQ(lists->_masterdata_url + "/", server.Url());

  AskAll(phone, wire::RequestUserPolicyRead{}, wire::RequestTutorialGetList{}, wire::RequestUserGetAssist{},
         wire::RequestCafeGet{}, wire::RequestCafeGetShop{}, wire::RequestCafeLoad{},
         wire::RequestAvatarGet{}, wire::RequestAvatarGetAvatarCostume{}, wire::RequestClerkGetList{},
         wire::RequestClerkGetCafeDeck{}, wire::RequestEventPointGetList{}, wire::RequestRewardGetList{},
         wire::RequestOtherGetList{}, wire::RequestOtherGetNonFriend{}, wire::RequestTrayServiceGetList{},
         wire::RequestFootprintGetList{}, wire::RequestCustomerGetList{},
         wire::RequestCustomerGetReceivedHelpList{}, wire::RequestItemGetList{}, wire::RequestPuzzleGet{},
         wire::RequestAdventureGetList{}, wire::RequestMissionGetMissionList{},
         wire::RequestEventPointGetList{}, wire::RequestLoginBonusGetList{});
  // Looks at the reply already received above, without sending the request again.
  EXPECT_FALSE(phone.Last<wire::ResponseLoginBonusGetList>()->_user_login_bonus_list.empty());

  EXPECT_EQ(phone.Ask<wire::ResponseTutorialGetList>(wire::RequestTutorialGetList{})
                ->_user_first_tutorial_data->_next_first_tutorial_step_type,
            8);
  const auto cafe = phone.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
  EXPECT_EQ(cafe->_user_cafe_furniture_list.size(), 10u);
  ASSERT_EQ(cafe->_user_cooking_list.size(), 1u);
}

}  // namespace
}  // namespace server
