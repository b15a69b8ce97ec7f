/*
 * Plays game starts against a scripted server: lists name the bundles and their versions, changed
 * bundles are fetched into a cache folder, and pictures are then taken from there. Start() runs
 * Download() with StepUntil(), the frame loop that also moves other unfinished outcomes along.
 * Tests steer the server through files_ and down_, answer its questions through retry_, and read
 * the effects from fetched_, asked_ and reboots_. Begin() acts as a restart that leaves the disk
 * as it is, which is why SetUp() clears the cache before calling it.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include <algorithm>
#include <cstdlib>
#include <map>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "base/digest.h"
#include "engine/files/download_cache.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_bundles.h"
#include "game/assets/bundle_texture.h"
#include "game/net/server_line.h"
#include "state/reply/server.h"
#include "tests/folders.h"
#include "tests/scripted_server.h"

namespace game {
namespace {

using testing::ElementsAre;
using enum ArtKinds::AssetType;

// A server with three bundles, and a player who answers questions.
class AssetBundleTest : public testing::Test {
 protected:
  void SetUp() override {
    // Must come before CacheClear(), so that the cache in the test's own folder is the one that
    // gets emptied.
    setenv("XDG_CACHE_HOME", (tests::BuildFolder() + "/asset_bundle_test").c_str(), 1);
    AssetBundles::CacheClear();
    for (const auto type : ArtKinds::kAssetTypeName) Put(type, std::string(type) + "_art", 1);
    Begin();
  }
  void TearDown() override { TheWorld().EndAll(); }

  // Starts the game.
  void Begin() {
    TheWorld().EndAll();
    Object::Make("_GlobalData").KeepAcrossScenes();
    state::Server::SetDownloadsUrl(server_.Url() + "data");
    // The question about the title screen gets a yes without being counted, so asked_ counts the
    // remaining questions. Answering one of those also brings the server back.
    TheServerLine().surroundings.ask = [this](std::string question) -> Outcome {
      if (question.starts_with("タイトル画面")) co_return true;
      ++asked_;
      down_ = false;
      co_return retry_;
    };
    TheServerLine().surroundings.reboot = [this] { ++reboots_; };
  }

  // Puts a bundle with one picture of this name on the server.
  void Put(std::string_view type, const std::string& name, int version) {
    Pack pack;
    pack.sheets.push_back({1, 1, {"no picture, but it isn't drawn either"}});
    // The version doubles as the picture's width, so two versions of a bundle differ in content
    // and not just in their list entry.
    pack.pictures[name] = {.area = {0, 0, 1, 1}, .size = {static_cast<float>(version), 1}};
    const std::string bytes = pack.Write();
    const std::string folder = "/data/" + std::string(type) + "/android/";
    files_[folder + name + ".dat"] = bytes;
    // Replaces the whole list of this type, which therefore names a single bundle. Put("puzzle",
    // "puzzle_art", 2) stores the pack as puzzle_art.dat, and in puzzle.dat one line with the
    // name, 2, the checksum and the size of that pack.
    files_[folder + std::string(type) + ".dat"] = fmt::format(
        "{},{},{},0123456789abcdef0123456789abcdef,{}\n", name, version, base::Crc(bytes), bytes.size());
  }

  // Finishes background work at the start of each frame, so that routines can find its results in
  // the same frame. The limit of 200 frames, about 3.3 seconds of game time, turns an outcome that
  // never arrives into a failed check instead of a hang.
  template <typename Ended>
  void StepUntil(Ended ended) {
    for (int frame = 0; frame < 200 && !ended(); ++frame) {
      FinishWork();
      TheClock().StepBy(1 / 60.0);
      TheWorld().RunRoutines();
    }
    EXPECT_TRUE(ended());
  }

  // Does what the game does at each start; returns true on success.
  bool Start() {
    const Outcome whole = Download();
    StepUntil([&] { return whole.IsThere(); });
    return whole.Value();
  }
  Outcome Download() {
    fetched_.clear();
    const auto changed = co_await TheAssetBundles().FindChanges(Extent::WholeGame);
    if (!changed) co_return false;
    // Drops the requests made while looking for changes, so that fetched_ then names what the
    // download itself asked for. When the search fails, this isn't reached and its requests stay
    // listed.
    fetched_.clear();
    co_return co_await TheAssetBundles().Download(*changed);
  }

  std::map<std::string, std::string> files_;
  std::vector<std::string> fetched_;
  bool down_ = false, retry_ = true;
  int asked_ = 0, reboots_ = 0;
  // Declared after the members its handler uses, so they exist before the server starts and are
  // destroyed after it.
  ScriptedServer server_{[this](const ScriptedServer::Request& request) {
    const std::string path = request.path.substr(0, request.path.find('?'));
    fetched_.push_back(path.substr(path.rfind('/') + 1));
    // The current request is already in fetched_, so three requests are served and the fourth
    // since the last clear fails.
    if (down_ && fetched_.size() > 3) return ScriptedServer::Answer{"", true};
    return files_.contains(path) ? ScriptedServer::Ok(files_[path]) : ScriptedServer::Ok("", "404 Not Found");
  }};
};

TEST_F(AssetBundleTest, DownloadsOnlyNewBundles) {
  EXPECT_FALSE(AssetBundles::WasDownloaded(Extent::WholeGame));
  EXPECT_TRUE(Start());
  EXPECT_EQ(fetched_.size(), 7u);
  EXPECT_TRUE(AssetBundles::WasDownloaded(Extent::WholeGame));

  // The bundles on disk still match the lists after a restart, so nothing is fetched.
  Begin();
  EXPECT_TRUE(Start());
  EXPECT_THAT(fetched_, ElementsAre());

  Put("puzzle", "puzzle_art", 2);
  EXPECT_TRUE(Start());
  EXPECT_THAT(fetched_, ElementsAre("puzzle_art.dat"));
  // The new version has to be remembered on disk as well, or this start would fetch puzzle_art.dat
  // once more.
  Begin();
  EXPECT_TRUE(Start());
  EXPECT_THAT(fetched_, ElementsAre());
}

TEST_F(AssetBundleTest, AsksWhenTheServerFailsAndResumes) {
  down_ = true;  // after three files, until the player has answered
  EXPECT_TRUE(Start());
  // One question is enough: answering it resets down_, and retry_ is still true, so the download
  // goes on.
  EXPECT_EQ(asked_, 1);
  EXPECT_FALSE(TheAssetBundles().IsLoading());
}

TEST_F(AssetBundleTest, GivingUpKeepsFinishedDownloads) {
  ASSERT_TRUE(Start());
  for (const auto type : ArtKinds::kAssetTypeName) Put(type, std::string(type) + "_art", 2);
  retry_ = false;
  // The list still names version 2 of this bundle, so the search for changes finds it, but
  // fetching it gets a 404.
  files_.erase("/data/charaicon/android/charaicon_art.dat");
  EXPECT_FALSE(Start());
  EXPECT_EQ(asked_, 1);
  EXPECT_EQ(reboots_, 1);

  // Requests for pictures get an answer in this state, too.
  AssetBundles& manager = TheAssetBundles();
  const auto icon = manager.GetAssetBundle("charaicon_art", CharacterIcon);
  const auto puzzle = manager.GetAssetBundle("puzzle_art", Puzzle);
  StepUntil([&] { return icon.IsThere() && puzzle.IsThere(); });
  EXPECT_FALSE(icon.Value() || puzzle.Value() || manager.IsLoading());

  // With retry_ still false, this start succeeds only if no question comes up. The background
  // bundle is missing from the expected requests because its version 2 was kept from the start
  // that was given up.
  Put("charaicon", "charaicon_art", 2);
  EXPECT_TRUE(Start());
  EXPECT_THAT(fetched_, ElementsAre("charaicon_art.dat", "charastand_art.dat", "puzzle_art.dat"));
}

TEST_F(AssetBundleTest, RetriesDamagedBundlesThreeTimes) {
  // The list was written before this extra byte, so neither size nor checksum fits. The first
  // fetch and three retries make four requests, and then the player is asked once.
  files_["/data/puzzle/android/puzzle_art.dat"] += "!";
  retry_ = false;
  EXPECT_FALSE(Start());
  EXPECT_EQ(std::ranges::count(fetched_, "puzzle_art.dat"), 4);
  EXPECT_EQ(asked_, 1);
}

TEST_F(AssetBundleTest, AsksWhenAFileCausesAnError) {
  retry_ = false;
  // An exception from the code that stores a file must end as a question and a false outcome, not
  // escape into the frame loop.
  const auto keep = [](const std::string&) -> bool { throw std::runtime_error("out of memory"); };
  const Outcome fetched = TheDownloads().Fetch({{"puzzle/android/puzzle_art.dat", keep}});
  StepUntil([&] { return fetched.IsThere(); });
  EXPECT_FALSE(fetched.Value());
  EXPECT_EQ(asked_, 1);
}

TEST_F(AssetBundleTest, ABundleIsUnloadedWithItsLastUser) {
  ASSERT_TRUE(Start());
  AssetBundles& manager = TheAssetBundles();
  // Case and the .dat ending don't matter in names: both spellings, and the plain one below, must
  // lead to the same shared Atlas.
  std::vector<OutcomeOf<AssetRef>> held = {manager.GetAssetBundle("Puzzle_Art", Puzzle),
                                           manager.GetAssetBundle("puzzle_art.dat", Puzzle)};
  EXPECT_TRUE(!held[0].IsThere() && manager.IsLoading());
  StepUntil([&] { return !manager.IsLoading(); });
  held.push_back(manager.GetAssetBundle("puzzle_art", Puzzle));
  ASSERT_TRUE(held[2].IsThere() && held[2].Value());  // immediately
  EXPECT_TRUE(held[0].Value() == held[1].Value() && held[1].Value() == held[2].Value());

  // A weak pointer doesn't count as a user, so clearing the held outcomes releases the last
  // references and the Atlas goes away.
  const std::weak_ptr<Atlas> asset = held[0].Value();
  held.clear();
  EXPECT_TRUE(asset.expired());
  EXPECT_THAT(fetched_, testing::SizeIs(7));  // everything came from the disk

  // A missing file is downloaded when it is needed, but not by functions that only use existing files.
  DownloadCache(tests::BuildFolder() + "/asset_bundle_test/brammelden/bundles").Clear();
  // All four must be answered at once, without running a frame: the first may not download, two
  // have an empty name, and the last is in no list.
  for (const auto& nothing :
       {manager.GetDownloadedAssetBundle("puzzle_art", Puzzle), manager.GetDownloadedAssetBundle("", Puzzle),
        manager.GetAssetBundle("", Puzzle), manager.GetAssetBundle("unheard_of", Puzzle)}) {
    EXPECT_TRUE(nothing.IsThere() && !nothing.Value());
  }
  const auto fetched = manager.GetAssetBundle("puzzle_art", Puzzle);
  StepUntil([&] { return fetched.IsThere(); });
  EXPECT_TRUE(fetched.Value());
}

TEST_F(AssetBundleTest, AWidgetKeepsTheBundleOfItsPicture) {
  ASSERT_TRUE(Start());
  AssetBundles& manager = TheAssetBundles();
  BundleTexture& widget = Object::Make("widget").Add<BundleTexture>();
  // Returns a weak pointer, because a strong one would keep the bundle loaded and hide whether the
  // widget does.
  const auto bundle = [&](const char* name) {
    const auto held = manager.GetAssetBundle(name, Background);
    StepUntil([&] { return held.IsThere(); });
    return std::weak_ptr<Atlas>(held.Value());
  };
  const Outcome first = widget.LoadBackground("background_art");
  EXPECT_FALSE(widget.picture());
  // The frames run in here also let the widget's own load finish, so first has its value
  // afterwards.
  const std::weak_ptr<Atlas> art = bundle("background_art");
  EXPECT_TRUE(first.Value() && widget.picture() && !art.expired());

  // The copy has to count as a user of its own, or destroying the original would unload the
  // picture it shows.
  Object& copy = Instantiate(widget.object());
  widget.object().DestroyNow();
  EXPECT_FALSE(art.expired());
  const Outcome second = copy.Get<BundleTexture>()->LoadBackground("no_such_art");
  EXPECT_FALSE(second.Value());
  EXPECT_TRUE(copy.Get<BundleTexture>()->picture());  // keeps the old one

  copy.DestroyNow();
  TheWorld().RunEndOfFrame();
  EXPECT_TRUE(art.expired());

  // The widget is gone before its picture arrives. The outcome must still finish, with false, so
  // that nobody waits for it forever.
  BundleTexture& late = Object::Make("late").Add<BundleTexture>();
  const Outcome third = late.LoadBackground("background_art");
  late.object().DestroyNow();
  StepUntil([&] { return third.IsThere(); });
  EXPECT_FALSE(third.Value());
}

}  // namespace
}  // namespace game
