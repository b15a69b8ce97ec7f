#include <gmock/gmock.h>

#include "base/files.h"
#include "engine/files/places.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/phone/manner.h"
#include "engine/phone/other_programs.h"
#include "engine/phone/social_network.h"
#include "engine/phone/store.h"

namespace engine {
namespace {

using testing::ElementsAre;

class PhoneTest : public testing::Test {
 protected:
  PhoneTest() {
    setenv("XDG_DATA_HOME", BUILD_DIR "/phone_test", 1);
    std::filesystem::remove_all(DataFolder());
  }
  ~PhoneTest() override {
    for (const Service service : {Service::Links, Service::Posts, Service::Store})
      SetManner(service, Manner::Works);
    World::Inst().EndAll();
  }
  static void Step() {
    TheClock().StepBy(1 / 60.0);
    World::Inst().RunRoutines();
  }
};

TEST_F(PhoneTest, OpensOnlyPagesAndLetters) {
  OpenedLinks().clear();
  EXPECT_TRUE(OpenLink("https://brammelden.example/help"));
  EXPECT_TRUE(OpenLink("mailto:cafe@brammelden.example"));
  for (const char* address : {"file:///etc/passwd", "", "javascript:x", "/bin/sh", "steam://run/1"}) {
    EXPECT_FALSE(OpenLink(address)) << address;
  }
  EXPECT_EQ(OpenedLinks().size(), 2u);
}

TEST_F(PhoneTest, PostsLieInTheOutbox) {
  SocialNetwork& network = Object::Make("network").Add<SocialNetwork>();
  network.SetName("twitter");
  std::vector<bool> ends;
  const auto end = [&](bool fine) { ends.push_back(fine); };
  network.Post("too early", {}, end);
  network.LogIn(end);
  EXPECT_TRUE(ends.empty());
  Step();
  base::WriteFile(DataFolder() / "shot.jpg", "a café");
  network.Post("いらっしゃいませ", DataFolder() / "shot.jpg", end);
  network.Post("text only", {}, end);
  network.Post("no such picture", DataFolder() / "none.jpg", end);
  Step();
  EXPECT_THAT(ends, ElementsAre(false, true, true, true, false));
  EXPECT_EQ(base::ReadFile(DataFolder() / "outbox/twitter-001.txt"), "いらっしゃいませ");
  EXPECT_EQ(base::ReadFile(DataFolder() / "outbox/twitter-001.jpg"), "a café");
  EXPECT_EQ(base::ReadFile(DataFolder() / "outbox/twitter-002.txt"), "text only");

  SetManner(Service::Posts, Manner::Silent);
  network.Post("into the void", {}, end);
  Step();
  EXPECT_EQ(ends.size(), 5u);
}

TEST_F(PhoneTest, TheStoreKeepsAPurchaseUntilItIsConfirmed) {
  std::vector<std::string> story;
  std::string transaction;
  const auto open = [&]() -> Store& {
    World::Inst().EndAll();
    Store& store = Object::Make("store").Add<Store>();
    store.didOpen = [&](bool fine) { story.push_back(fine ? "open" : "closed"); };
    store.didBuy = [&](const Store::Purchase& purchase) {
      story.push_back(purchase.product);
      transaction = purchase.transaction;
      EXPECT_THAT(purchase.receipt, testing::HasSubstr(transaction));
    };
    store.didFail = [&](const std::string& product, Store::Failure) { story.push_back("not " + product); };
    store.Open({{"gems_1", "ジュエル", 1200}});
    Step();
    return store;
  };
  Store& store = open();
  EXPECT_EQ(store.Find("gems_1")->PriceText(), "¥1,200");
  store.Buy("gems_1");
  store.Buy("gems_9");
  Step();
  EXPECT_THAT(story, ElementsAre("open", "gems_1", "not gems_9"));
  story.clear();
  open().Confirm(transaction);  // after a restart
  EXPECT_THAT(story, ElementsAre("open", "gems_1"));
  story.clear();
  open();
  EXPECT_THAT(story, ElementsAre("open"));
}

}  // namespace
}  // namespace engine
