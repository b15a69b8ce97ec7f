// Cafés must survive the end of their server, however it ends.

#include <fmt/format.h>
#include <sys/prctl.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <thread>
#include <vector>

#include "base/receipt.h"
#include "engine/net/http.h"
#include "server/api.h"
#include "server/server.h"
#include "tests/folders.h"
#include "tests/server/world.h"
#include "wire/records.h"
#include "wire/rules/packs.h"
#include "wire/values.h"

namespace server {
namespace {

// A server in a separate process, which can be killed.
class Process {
 public:
  explicit Process(const std::filesystem::path& data) {
    int port_pipe[2];
    if (pipe(port_pipe) != 0) throw std::runtime_error("no pipe");
    process_ = fork();
    if (process_ == 0) {
      prctl(PR_SET_PDEATHSIG, SIGKILL);  // ends it if the test crashes
      std::signal(SIGXFSZ, SIG_IGN);     // as the server's program does
      const Server server({.data = data,
                           .content = std::filesystem::path(tests::SourceFolder()) / "content",
                           .adjust = [](Api& api) {
                             api.OnNewPlayer([](Player& player) { player.user.Change()._free_gem = 10'000; });
                           }});
      const int port = server.Port();
      if (write(port_pipe[1], &port, sizeof port) != sizeof port) _exit(1);
      while (true) pause();
    }
    if (read(port_pipe[0], &port_, sizeof port_) != sizeof port_) throw std::runtime_error("no port");
    for (int end : port_pipe) close(end);
  }
  ~Process() {
    kill(process_, SIGKILL);
    waitpid(process_, nullptr, 0);
  }

  // Simulates a full disk: the process can't write anything until this is called with false.
  void FillDisk(bool full) const {
    const rlimit limit{full ? 0 : RLIM_INFINITY, RLIM_INFINITY};
    ASSERT_EQ(prlimit(process_, RLIMIT_FSIZE, &limit, nullptr), 0);
  }

  pid_t id() const { return process_; }
  engine::HttpReply Post(engine::HttpConnection& web, const std::string& path,
                         const std::string& form) const {
    return web.Post(fmt::format("http://127.0.0.1:{}/{}", port_, path), form);
  }

 private:
  pid_t process_ = 0;
  int port_ = 0;
};

std::filesystem::path EmptyFolder(const std::string& name) {
  const auto folder = std::filesystem::path(tests::BuildFolder()) / "tests" / name;
  std::filesystem::remove_all(folder);
  std::filesystem::create_directories(folder);
  return folder;
}

constexpr int kTimes = 36;  // from 20 kinds of dishes in stock to 200

wire::rules::PackOffer SmallestPack(bool is_first) {
  const auto& tables = TestTables();
  const auto first = tables.first_packs.Everything();
  const auto festive = tables.festive_packs.Everything();
  return wire::rules::OfferOf(*tables.packs.Find(1), first, festive,
                              {.has_bought = !is_first,
                               .is_running = [](auto) { return false; },
                               .bought = [](auto) { return 0; }})
      .value();
}

// Extends the stock until the maximum is reached, and draws and buys gems in between.
void BuyRoom(Phone& phone, const std::function<void(int bought)>& before) {
  ASSERT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);
  constexpr uint64_t kOneDraw = 1;
  const int draw_price = TestTables().gacha_draws.Get(kOneDraw)._consumable_cost;
  int left = 10'000, paid = 0;
  const std::string pack = std::string(wire::values::ProductIdPrefix::Googleplay) + "1";
  for (int bought = 0; bought < kTimes; ++bought) {
    before(bought);
    const auto room = phone.Ask<wire::ResponseUserAddDishStock>(wire::RequestUserAddDishStock{});
    EXPECT_EQ(room->_user_data->_add_dish_stock_num, 5 * (bought + 1));
    EXPECT_EQ(room->_user_data->_free_gem, left -= wire::values::Dish::AddStockNeedGem);
    const auto draw = phone.Ask<wire::ResponseGachaDraw>(wire::RequestGachaDraw{kOneDraw});
    EXPECT_EQ(draw->_user_data->_free_gem, left -= draw_price);
    const std::string transaction = fmt::format("{}-{}", phone.account._id, bought);
    const auto gems = phone.Ask<wire::ResponsePurchasePurchaseAndroid>(
        wire::RequestPurchasePurchaseAndroid{base::WriteReceipt({pack, transaction}), 0});
    const auto offer = SmallestPack(bought == 0);
    EXPECT_EQ(gems->_user_data->_free_gem, left += offer.free_gems);
    EXPECT_EQ(gems->_user_data->_android_gem, paid += offer.paid_gems);
  }
  ASSERT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);
  EXPECT_EQ(phone.Last<wire::ResponseAccountLogin>()->_user_data->_free_gem, left);
}

TEST(Cafes, SurviveAKillInTheMiddleOfPaying) {
  const std::filesystem::path data = EmptyFolder("survival");
  auto server = std::make_unique<Process>(data);
  int deaths = 0;
  std::jthread killer;
  // Like the game after a connection error: repeats the request until it gets a reply.
  Phone phone([&](const std::string& path, const std::string& form) {
    while (true) {
      engine::HttpConnection web({.silence = std::chrono::seconds(60)});  // for machines under heavy load
      const auto reply = server->Post(web, path, form);
      if (reply.IsOk()) return reply.bytes;
      ++deaths;
      killer = {};  // a process that forks while a thread ends can inherit a locked heap
      server.reset();
      server = std::make_unique<Process>(data);
    }
  });

  const auto written = [log = data / "cafes.db-wal"] {
    std::error_code missing;
    return std::filesystem::file_size(log, missing);
  };
  BuyRoom(phone, [&](int bought) {
    if (bought % 6 != 5) return;
    // Kills it as soon as it has written something: often the reply is lost then, but not what was paid.
    killer = std::jthread([=, process = server->id(), before = written()](const std::stop_token& end) {
      while (written() == before && !end.stop_requested()) {
      }
      kill(process, SIGKILL);
    });
  });
  EXPECT_GE(deaths, 1);
}

TEST(Cafes, ReportAFullDiskAndContinueWhenThereIsRoom) {
  const Process server(EmptyFolder("full_disk"));
  engine::HttpConnection web;
  Phone phone(
      [&](const std::string& path, const std::string& form) { return server.Post(web, path, form).bytes; });
  ASSERT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);
  const auto cafe = phone.account._user_id;
  server.FillDisk(true);
  EXPECT_EQ(phone.LogIn(), ResponseCode::BaseDiskFull);
  server.FillDisk(false);
  EXPECT_EQ(phone.LogIn(), ResponseCode::BaseSuccess);
  EXPECT_EQ(phone.account._user_id, cafe);
}

TEST(Cafes, AreServedSideBySide) {
  const Process server(EmptyFolder("side_by_side"));
  std::vector<std::jthread> players;
  for (int i = 0; i < 20; ++i) {
    players.emplace_back([&] {
      engine::HttpConnection web({.silence = std::chrono::seconds(60)});  // for machines under heavy load
      Phone phone([&](const std::string& path, const std::string& form) {
        return server.Post(web, path, form).bytes;
      });
      BuyRoom(phone, [](int) {});
    });
  }
}

}  // namespace
}  // namespace server
