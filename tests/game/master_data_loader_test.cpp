// Master data on its way from the server through the cache into memory, and the possible errors.

#include "game/net/master_data_loader.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/files/places.h"
#include "state/player/player.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/tables/master.h"
#include "tests/game/frames.h"
#include "tests/scripted_server.h"
#include "wire/master_file.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_dishes.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

class MasterDataLoaderTest : public testing::Test {
 protected:
  // Login and cache outlive a test, so both are cleared for every test to begin with downloads.
  MasterDataLoaderTest() {
    state::SavedLogin::ClearAll();  // an earlier test may have used another server
    MasterDataLoader::RemoveMasterData();
  }
  ~MasterDataLoaderTest() override { TheWorld().EndAll(); }

  // Restarts the game; only the cache is kept.
  void Load() {
    TheWorld().EndAll();
    // Emptying the table makes sure that a food found afterwards comes from this load and not from
    // memory.
    state::master::Set<wire::Food>({});
    // Four names give two tables: the folder and the ending are stripped from Card, Unheard isn't
    // a known table, and the second Food is a repetition.
    TheMasterDataLoader().Init(server.Url() + "masterdata", {"Food", "tables/Card.dat", "Unheard", "Food"});
    EXPECT_EQ(TheMasterDataLoader().Count(), 2);
    LoadAgain();
  }
  // Loads the list of the last Init once more. The records are cleared, so the checks that follow
  // see this load alone.
  void LoadAgain() {
    asked.clear();
    ends.clear();
    loaded = 0;
    BootLoad();
    Frames();
  }
  Outcome BootLoad() {
    // An entry is added when the load ends, whether well or badly. A load that is cut off never
    // gets past the co_await and leaves the list as it was.
    ends.push_back(co_await TheMasterDataLoader().BootLoad([this] { ++loaded; }));
    co_return true;
  }
  // What the server answers for Food; tests replace it to change or spoil the table.
  std::string food = wire::WriteMasterFile({std::make_shared<wire::Food>(wire::Food{7, 0, "たまご"})});
  std::vector<std::string> asked;
  std::string query;
  std::vector<bool> ends;
  int loaded = 0;  // tables
  // Declared last, so it starts after the members its handler uses and stops before they are
  // destroyed.
  ScriptedServer server{[this](const ScriptedServer::Request& request) {
    // Splits at the question mark. Without one, find gives npos, the path is the whole text and
    // the query is empty.
    const std::string path = request.path.substr(0, request.path.find('?'));
    asked.push_back(path);
    query = request.path.substr(path.size());
    // Other tables get a valid file without rows, so they load without error.
    return ScriptedServer::Ok(path == "/masterdata/Food.dat" ? food : wire::WriteMasterFile({}));
  }};
};

TEST_F(MasterDataLoaderTest, DownloadsOnceThenOnlyWhatChanged) {
  state::ThePlayer().user->user_id = 8;
  state::ThePlayer().user->last_revision = 9;
  Load();
  EXPECT_THAT(asked, ElementsAre("/masterdata/Food.dat", "/masterdata/Card.dat"));
  EXPECT_EQ(query,
            "?_api_id=0&_user_id=8&_session_token=&_api_token=&_platform=2&_resource_revision=9&_wait=0");
  EXPECT_THAT(ends, ElementsAre(true));
  EXPECT_EQ(loaded, 2);
  EXPECT_EQ(state::master::Find<wire::Food>(7)->_name, "たまご");

  // The memory was emptied but the cache kept, so both tables load without a single request.
  Load();
  EXPECT_THAT(asked, IsEmpty());
  EXPECT_EQ(loaded, 2);
  EXPECT_EQ(state::master::Find<wire::Food>(7)->_name, "たまご");

  food = wire::WriteMasterFile({std::make_shared<wire::Food>(wire::Food{7, 0, "金のたまご"})});
  // A name with its ending works like the plain one. Card stays in the cache, so the next load
  // asks for Food alone.
  TheMasterDataLoader().ClearLocalCaches({"Food.dat", "../../precious"});
  LoadAgain();
  EXPECT_THAT(asked, ElementsAre("/masterdata/Food.dat"));
  EXPECT_EQ(state::master::Find<wire::Food>(7)->_name, "金のたまご");
}

TEST_F(MasterDataLoaderTest, ANewListEndsTheLoadOfTheOldOne) {
  for (const int frames : {1, 3}) {  // while the cache is read, and while files are downloaded
    SCOPED_TRACE(frames);
    MasterDataLoader::RemoveMasterData();
    TheMasterDataLoader().Init(server.Url() + "masterdata", {"Food", "Card"});
    BootLoad();
    Frames(frames);
    const int before = loaded;
    // The old load is still under way here. From now on it may neither count another table nor
    // report an end.
    TheMasterDataLoader().Init(server.Url() + "masterdata", {"Card"});
    Frames();
    EXPECT_EQ(loaded, before);
    EXPECT_THAT(ends, IsEmpty());
  }
  LoadAgain();
  EXPECT_THAT(ends, ElementsAre(true));
  // The second list has one table, and nothing of the first list is added to it.
  EXPECT_EQ(loaded, 1);
}

TEST_F(MasterDataLoaderTest, DamagedCacheHealsItself) {
  Load();
  for (const auto& file : std::filesystem::directory_iterator(CacheFolder() / "param")) {
    std::fstream bytes(file.path(), std::ios::in | std::ios::out | std::ios::binary);
    bytes.seekg(9);
    const int byte = bytes.get();  // every build has another key, so the byte could be anything
    // A file stream needs a seek between reading and writing, and get has moved the position on to
    // 10 as well. Inverting the byte makes sure that it differs from what was there.
    bytes.seekp(9);
    bytes.put(static_cast<char>(~byte));
  }
  Load();
  EXPECT_THAT(asked, UnorderedElementsAre("/masterdata/Food.dat", "/masterdata/Card.dat"));
  EXPECT_THAT(ends, ElementsAre(true));
  // Food was written to the cache again by the load. Clerk was never on the list, so there is
  // nothing to load.
  EXPECT_TRUE(MasterDataLoader::LocalLoad(wire::TypeOf<wire::Food>()));
  EXPECT_FALSE(MasterDataLoader::LocalLoad(wire::TypeOf<wire::Clerk>()));
}

TEST_F(MasterDataLoaderTest, AfterAFailureOnlyWhatIsMissingComes) {
  Load();
  TheMasterDataLoader().ClearLocalCaches({"Food"});
  // Keeps the good file for later while the server answers with something that can't be read.
  const std::string good = std::exchange(food, "rubbish");
  LoadAgain();  // nobody answers the question whether to retry
  EXPECT_THAT(ends, ElementsAre(false));
  // Card still comes from the cache; the failure of one table doesn't undo the other.
  EXPECT_EQ(loaded, 1);
  food = good;
  LoadAgain();
  EXPECT_THAT(asked, ElementsAre("/masterdata/Food.dat"));
  EXPECT_THAT(ends, ElementsAre(true));
}

TEST_F(MasterDataLoaderTest, WithoutCacheEverythingCountsAsOutdated) {
  Load();
  state::SavedLogin::last_revision = "1460000000";
  MasterDataLoader::RemoveMasterData();
  // The revision goes with the cache: if it were kept, it would vouch for tables that are no
  // longer there.
  EXPECT_EQ(state::SavedLogin::last_revision, "0");
  Load();
  EXPECT_EQ(asked.size(), 2);
}

}  // namespace
}  // namespace game
