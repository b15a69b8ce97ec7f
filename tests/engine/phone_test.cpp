/*
 * Runs links, posts, purchases, notifications and web pages against a data folder under the build
 * folder, a scripted server and a script in place of the desktop. Results come in two stages:
 * FinishWork lets the background work end, then Step moves the clock and runs the routines that
 * take up the result. SetManner chooses how a service behaves. It belongs to no object and so
 * outlasts a test, which is why the fixture sets the manners back.
 */
#include <fcntl.h>
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <sys/file.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include "base/files.h"
#include "base/log.h"
#include "engine/draw/label.h"
#include "engine/files/places.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/phone/manner.h"
#include "engine/phone/notifications.h"
#include "engine/phone/other_programs.h"
#include "engine/phone/page_text.h"
#include "engine/phone/social_network.h"
#include "engine/phone/store.h"
#include "engine/phone/web_page.h"
#include "engine/routine/worker.h"
#include "engine/ui/scroll.h"
#include "engine/ui/touch_area.h"
#include "tests/folders.h"
#include "tests/scripted_server.h"

namespace engine {
namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

class PhoneTest : public testing::Test {
 protected:
  PhoneTest() {
    // This has to come first: the next line deletes DataFolder() with all its contents, and the
    // variable is what leads it away from the user's own data.
    setenv("XDG_DATA_HOME", (tests::BuildFolder() + "/phone_test").c_str(), 1);
    std::filesystem::remove_all(DataFolder());
  }
  ~PhoneTest() override {
    for (const Service service : {Service::Links, Service::Posts, Service::Store})
      SetManner(service, Manner::Works);
    // Silent, unlike the others, so a later test that wants notices has to switch them on itself.
    SetManner(Service::Notifications, Manner::Silent);
    TheWorld().EndAll();
  }
  // One frame. The clock moves first, so the routines already see the new time.
  static void Step() {
    TheClock().StepBy(1 / 60.0);
    TheWorld().RunRoutines();
  }
};

TEST_F(PhoneTest, OpensOnlyWebAndMailLinks) {
  // The list isn't part of the fixture, so links opened earlier would spoil the count at the end.
  OpenedLinks().clear();
  // Calling await_resume directly, outside a coroutine, works because the answer is there without
  // waiting.
  EXPECT_TRUE(OpenLink("https://brammelden.example/help").await_resume());
  EXPECT_TRUE(OpenLink("mailto:cafe@brammelden.example").await_resume());
  for (const char* address : {"file:///etc/passwd", "", "javascript:x", "/bin/sh", "steam://run/1"}) {
    EXPECT_FALSE(OpenLink(address).await_resume()) << address;
  }
  EXPECT_EQ(OpenedLinks().size(), 2u);
}

// Otherwise a browser could keep the lock by which the server knows that a game is running.
TEST_F(PhoneTest, StartedProgramsInheritNoFiles) {
  const std::filesystem::path list = DataFolder() / "files";
  std::filesystem::create_directories(DataFolder());
  // Opened without O_CLOEXEC, so a plain fork and exec would hand this descriptor to the program.
  const int ours = open("/dev/null", O_RDONLY);
  // The shell replaces $$ with its own process number, so the list shows what the started program
  // holds open, with lines such as " 1 -> ..." for its output.
  const auto program = StartProgram({"sh", "-c", "ls -l /proc/$$/fd > '" + list.string() + "'"});
  ASSERT_TRUE(program);
  // The list is complete only once the shell has ended.
  waitpid(*program, nullptr, 0);
  close(ours);
  EXPECT_THAT(*base::ReadFile(list),
              AllOf(HasSubstr(" 1 -> "), Not(HasSubstr(fmt::format(" {} -> ", ours)))));
  EXPECT_FALSE(StartProgram({"no-such-program"}));
}

TEST_F(PhoneTest, PostsAreSavedInTheAlbum) {
  SocialNetwork& network = Object::Make("network").Add<SocialNetwork>();
  std::vector<bool> ends;
  // The outcome must still be open when the call returns, or else the caller would have been held
  // up. An outcome that doesn't come adds nothing to ends, and the last check of this test counts
  // on that.
  const auto end = [&](const Outcome& outcome) {
    EXPECT_FALSE(outcome.IsThere());
    FinishWork();
    Step();
    if (outcome.IsThere()) ends.push_back(outcome.Value());
  };
  const auto post = [&](const char* text, const std::filesystem::path& picture) {
    end(network.Post(text, picture));
  };
  // Fails because LogIn comes after it; this is the first false in ends.
  post("too early", {});
  end(network.LogIn());
  const auto shot = DataFolder() / "shot.jpg";
  base::WriteFile(shot, "a café");
  post("いらっしゃいませ", shot);
  post("text only", {});
  // A post whose picture can't be read fails as a whole: it gives the second false.
  post("no such picture", DataFolder() / "none.jpg");

  // The desktop names a folder for pictures.
  const auto names = ConfigFolder().parent_path() / "user-dirs.dirs";
  // The music folder stands first, so taking the first path in the file would save the picture in
  // the wrong place.
  base::WriteFile(names, "XDG_MUSIC_DIR=\"$HOME/ongaku\"\nXDG_PICTURES_DIR=\"" +
                             (DataFolder() / "shashin").string() + "\"\n");
  post("", shot);
  std::filesystem::remove(names);
  EXPECT_THAT(ends, ElementsAre(false, true, true, true, false, true));
  EXPECT_EQ(base::ReadFile(DataFolder() / "album/brammelden-001.txt"), "いらっしゃいませ");
  // The picture shares the number of its text. The next post gets 002, though it has no picture.
  EXPECT_EQ(base::ReadFile(DataFolder() / "album/brammelden-001.jpg"), "a café");
  EXPECT_EQ(base::ReadFile(DataFolder() / "album/brammelden-002.txt"), "text only");
  EXPECT_EQ(base::ReadFile(DataFolder() / "shashin/Brammelden/brammelden-001.jpg"), "a café");

  SetManner(Service::Posts, Manner::Silent);
  post("into the void", {});
  EXPECT_EQ(ends.size(), 6u);
}

TEST_F(PhoneTest, TheStoreKeepsAPurchaseUntilItIsConfirmed) {
  std::vector<std::string> story;
  std::string transaction;
  // Plays the part of a restart: EndAll ends the objects of the last run, so a store must not be
  // used any more once open has been called again.
  const auto open = [&](const char* server = "home") -> Store& {
    TheWorld().EndAll();
    Store& store = Object::Make("store").Add<Store>();
    // The callbacks are set before Open, so that a purchase left over from the last run finds them
    // in place.
    store.did_open = [&](bool fine) { story.push_back(fine ? "open" : "closed"); };
    store.did_buy = [&](const Store::Purchase& purchase) {
      story.push_back(purchase.product);
      transaction = purchase.transaction;
      EXPECT_THAT(purchase.receipt, testing::HasSubstr(transaction));
    };
    store.did_fail = [&](const std::string& product, Store::Failure) { story.push_back("not " + product); };
    store.Open(server, {{"gems_1", "ジュエル", 980}});
    Step();
    return store;
  };
  Store& store = open();
  EXPECT_EQ(store.Find("gems_1")->PriceText(), "￥980");
  store.Buy("gems_1");
  // This product isn't among those given to Open, so it ends in did_fail.
  store.Buy("gems_9");
  Step();
  EXPECT_THAT(story, ElementsAre("open", "gems_1", "not gems_9"));
  story.clear();
  open("town");  // another server doesn't credit the purchase
  EXPECT_THAT(story, ElementsAre("open"));
  story.clear();
  // open() runs before Confirm, so the unconfirmed purchase has been reported again and has set
  // transaction anew. After Confirm, the next start reports nothing but "open".
  open().Confirm(transaction);  // after a restart
  EXPECT_THAT(story, ElementsAre("open", "gems_1"));
  story.clear();
  open();
  EXPECT_THAT(story, ElementsAre("open"));
}

TEST_F(PhoneTest, TheStoreAsksAndSellsForPlayMoney) {
  Store& store = Object::Make("store").Add<Store>();
  int bought = 0;
  std::vector<Store::Failure> failures;
  store.did_buy = [&](const Store::Purchase&) { ++bought; };
  store.did_fail = [&](const std::string&, Store::Failure failure) { failures.push_back(failure); };
  std::vector<int> money;
  bool yes = false;
  // The answer is given within the question itself. It reads yes at that moment, so the test can
  // change its mind between purchases.
  store.ask = [&](const Store::Product&, int there, auto answer) {
    money.push_back(there);
    answer(yes);
  };
  TheClock().StepBy(0);
  TheClock().SetWallClock(*base::DateTime::Parse("2026-11-30 23:00:00"));
  store.Open("home", {{"gems_1", "ジュエル", 980}});
  Step();
  const auto buy = [&] {
    store.Buy("gems_1");
    Step();
    Step();
  };
  buy();
  yes = true;
  buy();
  buy();
  EXPECT_THAT(failures, ElementsAre(Store::Failure::Cancelled, Store::Failure::Declined));
  TheClock().SetWallClock(*base::DateTime::Parse("2027-01-01 00:00:00"));
  buy();
  // The cancelled purchase costs nothing, so the second question still finds 1000. The sale leaves
  // 1000 - 980 = 20, too little for the third. The new date is hardly more than 31 days later but
  // two calendar months on, which adds 2000 and makes 2020.
  EXPECT_THAT(money, ElementsAre(1000, 1000, 20, 2020));
  EXPECT_EQ(bought, 2);
  TheClock().SetWallClock(*base::DateTime::Parse("2026-02-01 00:00:00"));  // the clock was wrong until now
  store.Open("home", {{"gems_1", "ジュエル", 980}});
  Step();
  buy();
  TheClock().SetWallClock(*base::DateTime::Parse("2026-05-01 00:00:00"));
  buy();
  // Seen from February, one month's 1000 stands against 2 * 980 = 1960 already spent, and the
  // store shows 0 instead of a debt. By May four months have given 4000, so 4000 - 1960 = 2040 is
  // there.
  EXPECT_EQ(money[4], 0);
  EXPECT_EQ(money[5], 4000 - 2 * 980);
}

TEST_F(PhoneTest, TheStorePutsAnUnreadableFileAside) {
  const std::filesystem::path file = DataFolder() / "purchases";
  // The last line breaks off as after an interrupted write. The purchase before it is whole and
  // must still reach the player, while the file is kept byte for byte under another name.
  const std::string torn = "money 24324 600\n00000001 gems_1 home\n0000";
  base::WriteFile(file, torn);
  Store& store = Object::Make("store").Add<Store>();
  std::vector<std::string> bought;
  store.did_buy = [&](const Store::Purchase& purchase) { bought.push_back(purchase.transaction); };
  store.Open("home", {{"gems_1", "ジュエル", 980}});
  Step();
  EXPECT_THAT(bought, ElementsAre("00000001"));
  EXPECT_EQ(store.Damaged(), file.string() + ".damaged");
  EXPECT_EQ(base::ReadFile(store.Damaged()), torn);
}

// With a stand-in for the desktop, in real time.
TEST_F(PhoneTest, ANoticeComesOnceAndOnlyWhileItIsTrue) {
  const std::filesystem::path desktop = DataFolder() / "notify-send", shown = DataFolder() / "shown";
  // The script appends its third argument, the text of the notice, to a file. The quotes around $3
  // keep the shell from splitting it.
  base::WriteFile(desktop, fmt::format("#!/bin/sh\necho \"$3\" >> '{}'\n", shown.string()));
  std::filesystem::permissions(desktop, std::filesystem::perms::owner_all);
  const std::string path = getenv("PATH");
  // Programs are looked up from left to right, so the script is found before the desktop's own
  // notify-send.
  setenv("PATH", (DataFolder().string() + ":" + path).c_str(), 1);
  SetManner(Service::Notifications, Manner::Works);
  const auto in = [](int seconds) { return base::DateTime::FromUnix(time(nullptr) + seconds); };
  // Looks every 0.1 s for at most 10 s. It returns at once if the texts already match, so to show
  // that nothing more comes, a caller has to sleep first.
  const auto wait_for = [&](const std::string& texts) {
    for (int tries = 0; tries < 100 && base::ReadFile(shown) != texts; ++tries) usleep(100'000);
    EXPECT_EQ(base::ReadFile(shown), texts);
  };

  // Only the second is due within the test: the first is ten minutes away, and the third ended 30
  // seconds ago. The odd characters in the second must arrive as they are, without being run or
  // replaced by a shell.
  ScheduleNotifications({{1, in(600), "Café", "cake"},
                         {2, in(1), "Café", "bread; `x` $HOME"},
                         {3, in(-60), "Café", "a guest who has left", in(-30)}});
  wait_for("bread; `x` $HOME\n");

  // A game doesn't wait for its disk, or for the program that shows them.
  const int folder = open((DataFolder() / "notifications").c_str(), O_RDONLY);
  // A flock belongs to the opened file, so it also blocks this same process when it opens the
  // folder anew. If HoldNotifications waited for the lock here, the test would hang before the
  // close that releases it.
  flock(folder, LOCK_EX);
  HoldNotifications(true);
  close(folder);
  // Due at once, but notices are held, and the next call replaces it. The sleep gives it time to
  // appear wrongly.
  ScheduleNotifications({{1, in(0), "Café", "outdated"}});
  usleep(300'000);
  const base::DateTime done = in(0);
  ScheduleNotifications({{1, done, "Café", "cake"}});
  usleep(300'000);
  wait_for("bread; `x` $HOME\n");
  HoldNotifications(false);
  wait_for("bread; `x` $HOME\ncake\n");
  // The same notice with a time one second later counts as already shown, so "cake" must not come
  // twice.
  ScheduleNotifications({{1, done + base::Duration::WholeSeconds(1), "Café", "cake"}});  // estimated anew
  usleep(300'000);
  wait_for("bread; `x` $HOME\ncake\n");

  // The plan is emptied and the work ended before PATH is restored, so that no notice goes to the
  // real desktop.
  ScheduleNotifications({});
  FinishWork();
  setenv("PATH", path.c_str(), 1);
}

TEST(PageText, ReadsTheWordsOfAPage) {
  const auto page =
      ReadPage(R"(<!doctype html><html><head><title>no</title><style>p { x: y; }</style></head><body>
    <h1>Help &amp; more</h1><p>One<br>
      two</p><ul><li><a href="view?id=3&amp;b=1">Third</a></li></ul><p data-picture="cake">Cake</p><p></p><script>1 < 2</script></body></html>)");
  using enum PageParagraph::Kind;
  // The head, the script and the empty paragraph yield nothing. Entities are decoded in the
  // address as well as in the text, and the line break and the indentation after it become a
  // single new line.
  EXPECT_THAT(page, ElementsAre(PageParagraph{Title, "Help & more", ""}, PageParagraph{Text, "One\ntwo", ""},
                                PageParagraph{Item, "Third", "view?id=3&b=1"},
                                PageParagraph{Text, "Cake", "", "cake"}));
  EXPECT_TRUE(ReadPage("<p").empty());

  std::string deep = "<p>words";
  // A reader that called itself for each open tag would run out of stack at this depth.
  for (int i = 0; i < 200'000; ++i) deep += "<b>";
  EXPECT_THAT(ReadPage(deep), ElementsAre(PageParagraph{Text, "words"}));

  // No paragraph is too high for a texture.
  std::string words;
  // The pieces are joined again to show that splitting a long word loses or repeats nothing.
  for (const PageParagraph& paragraph : ReadPage("<p>" + std::string(100'000, 'a') + "</p>")) {
    EXPECT_LE(paragraph.text.size(), 3000);
    words += paragraph.text;
  }
  EXPECT_EQ(words, std::string(100'000, 'a'));

  const std::string here = "http://127.0.0.1:80/webview/help/index?x=/y";
  // The link replaces what follows the last slash of the path; the slash inside the query doesn't
  // count.
  EXPECT_EQ(FollowLink(here, "view?id=3"), "http://127.0.0.1:80/webview/help/view?id=3");
  EXPECT_EQ(FollowLink(here, "/top"), "http://127.0.0.1:80/top");
  EXPECT_EQ(FollowLink("http://a.example", "top"), "http://a.example/top");
  EXPECT_EQ(FollowLink(here, "https://b.example/"), "https://b.example/");
}

TEST_F(PhoneTest, PagesScrollAndFollowLinks) {
  // The heading repeats the requested path, so the first label tells which page has been loaded.
  // The sixty lines make the page higher than its 900 units, and so there is something to scroll.
  ScriptedServer server([](const ScriptedServer::Request& request) {
    std::string page = "<h1>" + request.path + "</h1><p><a href=\"/next\">on</a></p>";
    for (int i = 0; i < 60; ++i) page += "<p>line</p>";
    return request.path == "/gone" ? ScriptedServer::Ok("", "404 Not Found") : ScriptedServer::Ok(page);
  });
  WebPage& page = Object::Make("page").Add<WebPage>();
  page.SetSize({500, 900});
  const auto title = [&] {
    FinishWork();
    Step();
    return page.object().GetBelow<Label>()->text();
  };
  page.Load(server.Url() + "first");
  EXPECT_EQ(title(), "/first");
  EXPECT_LT(page.object().GetBelow<Scroll>()->VisibleShare(), 0.6f);
  page.object().GetBelow<TouchArea>()->click();
  EXPECT_EQ(title(), "/next");
  page.Load(server.Url() + "gone");
  EXPECT_EQ(title(), "ひらけませんでした。もう一度ためす");

  std::string told;
  page.message.Add([&](const std::string& address) { told = address; });
  // A click on the failure notice has to name the address that failed, not that of the last page
  // that loaded.
  page.object().GetBelow<TouchArea>()->click();
  EXPECT_EQ(told, server.Url() + "gone");
}

TEST_F(PhoneTest, TheLogHidesSecretsInAddresses) {
  ScriptedServer server(
      [](const ScriptedServer::Request&) { return ScriptedServer::Ok("", "404 Not Found"); });
  std::string log;
  // Declared after log, so it is destroyed first and can't write to a string that is gone.
  const base::LogListener listener([&](base::LogLevel, std::string_view line) { log += line; });
  Object::Make("page").Add<WebPage>().Load(server.Url() + "news?session_token=secret");
  FinishWork();
  Step();
  // "news" has to be there, or else an empty log would pass.
  EXPECT_THAT(log, AllOf(HasSubstr("news"), Not(HasSubstr("secret"))));
}

}  // namespace
}  // namespace engine
