#include <fmt/format.h>
#include <gmock/gmock.h>

#include "base/digest.h"
#include "engine/files/download_cache.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/assets/ui_texture_asset_bundle.h"
#include "game/net/net_manager.h"
#include "state/reply/server.h"
#include "tests/folders.h"
#include "tests/scripted_server.h"

namespace game {
namespace {

using testing::ElementsAre;
using enum AssetBundleDefine::AssetType;

// A server with three bundles, and a player who answers when asked.
class AssetBundleTest : public testing::Test {
 protected:
  void SetUp() override {
    setenv("XDG_CACHE_HOME", (BUILD_DIR + "/asset_bundle_test").c_str(), 1);
    AssetBundleManager::CacheClear();
    for (const auto type : AssetBundleDefine::kAssetTypeName) Put(type, std::string(type) + "_art", 1);
    Begin();
  }
  void TearDown() override { World::Inst().EndAll(); }

  // The game is started.
  void Begin() {
    World::Inst().EndAll();
    Object::Make("_GlobalData").KeepAcrossScenes();
    state::Server::SetAssetBundleUrl(server_.Url() + "data");
    NetManager::Inst().surroundings.ask = [this](const std::string& question, auto answer) {
      if (question.starts_with("タイトル画面")) return answer(true);
      ++asked_;
      down_ = false;
      answer(retry_);
    };
    NetManager::Inst().surroundings.reboot = [this] { ++reboots_; };
  }

  // Puts a bundle with one picture of that name on the server.
  void Put(std::string_view type, const std::string& name, int version) {
    Pack pack;
    pack.sheets.push_back({1, 1, {"no picture, but it isn't drawn either"}});
    pack.pictures[name] = {.area = {0, 0, 1, 1}, .size = {static_cast<float>(version), 1}};
    const std::string bytes = pack.Write();
    const std::string folder = "/data/" + std::string(type) + "/android/";
    files_[folder + name + ".dat"] = bytes;
    files_[folder + std::string(type) + ".dat"] = fmt::format(
        "{},{},{},0123456789abcdef0123456789abcdef,{}\n", name, version, base::Crc(bytes), bytes.size());
  }

  template <typename Ended>
  void StepUntil(Ended ended) {
    for (int frame = 0; frame < 200 && !ended(); ++frame) {
      FinishWork();
      TheClock().StepBy(1 / 60.0);
      World::Inst().RunRoutines();
    }
    EXPECT_TRUE(ended());
  }

  // What the game does at each start; says whether all went well.
  bool Start() {
    fetched_.clear();
    AssetBundleManager& manager = *AssetBundleManager::Inst();
    std::optional<bool> end;
    manager.ReadLocalVersionList("");
    manager.FetchServerVersionList([&](bool fine) {
      if (!fine) return end.emplace(false), void();
      manager.NewVersionCheck([&](std::vector<AssetListFile> files) {
        fetched_.clear();
        manager.NewVersionUpdate(
            std::move(files), [](int) {}, [&](bool did) { end = did; });
      });
    });
    StepUntil([&] { return end.has_value(); });
    return *end;
  }

  std::map<std::string, std::string> files_;
  std::vector<std::string> fetched_;
  bool down_ = false, retry_ = true;
  int asked_ = 0, reboots_ = 0;
  ScriptedServer server_{[this](const ScriptedServer::Request& request) {
    const std::string path = request.path.substr(0, request.path.find('?'));
    fetched_.push_back(path.substr(path.rfind('/') + 1));
    if (down_ && fetched_.size() > 3) return ScriptedServer::Answer{"", true};
    return files_.contains(path) ? ScriptedServer::Ok(files_[path]) : ScriptedServer::Ok("", "404 Not Found");
  }};
};

TEST_F(AssetBundleTest, DownloadsWhatIsNewAndNothingTwice) {
  EXPECT_FALSE(AssetBundleManager::Inst()->HasLocalVersionList());
  EXPECT_TRUE(Start());
  EXPECT_EQ(fetched_.size(), 7u);
  EXPECT_TRUE(AssetBundleManager::Inst()->HasLocalVersionList());

  Begin();
  EXPECT_TRUE(Start());
  EXPECT_THAT(fetched_, ElementsAre());

  Put("puzzle", "puzzle_art", 2);
  EXPECT_TRUE(Start());
  EXPECT_THAT(fetched_, ElementsAre("puzzle_art.dat"));
  Begin();
  EXPECT_TRUE(Start());
  EXPECT_THAT(fetched_, ElementsAre());
}

TEST_F(AssetBundleTest, AsksWhenTheServerDiesAndGoesOnFromThere) {
  down_ = true;  // after three files; back when the player has answered
  EXPECT_TRUE(Start());
  EXPECT_EQ(asked_, 1);
  EXPECT_FALSE(AssetBundleManager::Inst()->IsLoading());
}

TEST_F(AssetBundleTest, GivingUpEndsEverythingAndKeepsWhatHasCome) {
  ASSERT_TRUE(Start());
  for (const auto type : AssetBundleDefine::kAssetTypeName) Put(type, std::string(type) + "_art", 2);
  retry_ = false;
  files_.erase("/data/charaicon/android/charaicon_art.dat");
  int answers = 0;
  EXPECT_FALSE(Start());
  EXPECT_EQ(asked_, 1);
  EXPECT_EQ(reboots_, 1);

  // Who asks for art now gets an answer, too.
  AssetBundleManager& manager = *AssetBundleManager::Inst();
  manager.GetAssetBundle("charaicon_art", CharacterIcon, [&](const AssetRef& asset) { answers += !asset; });
  manager.GetAssetBundle("puzzle_art", Puzzle, [&](const AssetRef& asset) { answers += !asset; });
  StepUntil([&] { return !manager.IsLoading(); });
  EXPECT_EQ(answers, 2);

  Put("charaicon", "charaicon_art", 2);
  EXPECT_TRUE(Start());
  EXPECT_THAT(fetched_, ElementsAre("charaicon_art.dat", "charastand_art.dat", "puzzle_art.dat"));
}

TEST_F(AssetBundleTest, RefetchesDamagedBundlesThreeTimesUnasked) {
  files_["/data/puzzle/android/puzzle_art.dat"] += "!";
  retry_ = false;
  EXPECT_FALSE(Start());
  EXPECT_EQ(std::ranges::count(fetched_, "puzzle_art.dat"), 4);
  EXPECT_EQ(asked_, 1);
}

TEST_F(AssetBundleTest, ABundleLivesAsLongAsSomebodyHoldsIt) {
  ASSERT_TRUE(Start());
  AssetBundleManager& manager = *AssetBundleManager::Inst();
  std::vector<AssetRef> held;
  const auto take = [&](const AssetRef& asset) { held.push_back(asset); };
  manager.GetAssetBundle("Puzzle_Art", Puzzle, take);
  manager.GetAssetBundle("puzzle_art.dat", Puzzle, take);
  EXPECT_TRUE(held.empty() && manager.IsLoading());
  StepUntil([&] { return !manager.IsLoading(); });
  manager.GetAssetBundle("puzzle_art", Puzzle, take);  // answers at once
  ASSERT_EQ(held.size(), 3u);
  EXPECT_TRUE(held[0] && held[0] == held[1] && held[1] == held[2]);

  const std::weak_ptr<Atlas> asset = held[0];
  held.clear();
  EXPECT_TRUE(asset.expired());
  EXPECT_THAT(fetched_, testing::SizeIs(7));  // all of it came from the disk

  // Missing on the phone: fetched when wanted, but not by who only takes what is there.
  DownloadCache(BUILD_DIR + "/asset_bundle_test/brammelden/bundles").Clear();
  manager.GetDownloadedAssetBundle("puzzle_art", Puzzle, take);
  manager.GetDownloadedAssetBundle("", Puzzle, take);
  manager.GetAssetBundle("", Puzzle, take);
  EXPECT_THAT(held, ElementsAre(nullptr, nullptr));
  manager.GetAssetBundle("puzzle_art", Puzzle, take);
  manager.GetAssetBundle("unheard_of", Puzzle, take);
  StepUntil([&] { return held.size() == 4; });
  EXPECT_TRUE(!held[2] && held[3]);
}

TEST_F(AssetBundleTest, WidgetsHoldTheBundleOfTheirPicture) {
  ASSERT_TRUE(Start());
  AssetBundleManager& manager = *AssetBundleManager::Inst();
  UITextureAssetBundle& widget = Object::Make("widget").Add<UITextureAssetBundle>();
  std::vector<bool> ends;
  const auto end = [&](bool fine) { ends.push_back(fine); };
  const auto bundle = [&](const char* name) {
    AssetRef held;
    manager.GetAssetBundle(name, Background, [&](const AssetRef& asset) { held = asset; });
    StepUntil([&] { return !manager.IsLoading(); });
    return std::weak_ptr<Atlas>(held);
  };
  widget.LoadBackground("background_art", end);
  EXPECT_FALSE(widget.picture());
  const std::weak_ptr<Atlas> art = bundle("background_art");
  EXPECT_TRUE(widget.picture() && !art.expired());

  Object& copy = Instantiate(widget.object());
  widget.object().DestroyNow();
  EXPECT_FALSE(art.expired());
  copy.Get<UITextureAssetBundle>()->LoadBackground("no_such_art", end);
  StepUntil([&] { return ends.size() == 2; });
  EXPECT_THAT(ends, ElementsAre(true, false));
  EXPECT_TRUE(copy.Get<UITextureAssetBundle>()->picture());  // the old one stays

  copy.DestroyNow();
  World::Inst().RunEndOfFrame();
  EXPECT_TRUE(art.expired());

  UITextureAssetBundle& late = Object::Make("late").Add<UITextureAssetBundle>();
  late.LoadBackground("background_art", end);
  late.object().DestroyNow();  // nobody waits any more
  StepUntil([&] { return !manager.IsLoading(); });
  EXPECT_EQ(ends.size(), 2u);
}

}  // namespace
}  // namespace game
