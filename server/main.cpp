#include <fmt/format.h>
#include <sys/stat.h>

#include <csignal>
#include <cstdio>
#include <thread>

#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "server/early.h"
#include "server/server.h"
#include "server/store/data_folder.h"

namespace {

constexpr std::string_view kHelp =
    R"(brammelden-server keeps the cafés of the players on this machine and answers their games.

  --data DIR      where the cafés are kept (default: brammelden/server below $XDG_DATA_HOME)
  --port P        default: any free one at the first start, and the same one ever after
  --address A     whom to listen to (default: 127.0.0.1, this machine alone)
  --content DIR   what brammelden-content has built (default: content beside the program's folder)
  --for-games     ends with the last program that holds a shared lock on DIR/games
  --early         new players begin past the first steps, with something of everything
  --help          this text

It says "listening on ADDRESS:PORT" as soon as it answers. If another one serves the same cafés already, it says
where that one listens, and ends.
)";

volatile std::sig_atomic_t asked_to_end = 0;

int Fail(std::string_view what) {
  fmt::print(stderr, "brammelden-server: {}\n", what);
  return 2;
}

// With the port of the last time, unless somebody else has it by now.
std::unique_ptr<server::Server> OpenAgain(server::Settings settings, std::optional<uint16_t> last_port) {
  if (last_port) {
    try {
      settings.port = *last_port;
      return std::make_unique<server::Server>(settings);
    } catch (const std::exception&) {
      settings.port = 0;
    }
  }
  return std::make_unique<server::Server>(settings);
}

int Serve(server::Settings settings, bool for_games) {
  server::OpenDataFolder(settings.data);
  const auto place = settings.data / "port";
  for (int tries = 0; !server::Lock(settings.data / "lock"); ++tries) {
    if (const auto port = base::ReadFile(place)) {
      fmt::print("listening on {}:{}\n", settings.address, *port);
      return 0;
    }
    // The other one is just starting for the first time.
    if (tries == 100)
      return Fail(fmt::format("another server has {} and doesn't answer", settings.data.string()));
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
  }
  const auto last_port =
      settings.port ? std::nullopt : base::ReadNumber<uint16_t>(base::ReadFile(place).value_or(""));
  const auto server = OpenAgain(settings, last_port);
  base::WriteFile(place, std::to_string(server->Port()));
  fmt::print("listening on {}:{}\n", settings.address, server->Port());
  std::fflush(stdout);

  // Who started it has its lock by now. A game that comes later than the last one has left waits for its own
  // until this program is over.
  while (!asked_to_end && !(for_games && server::Lock(settings.data / "games"))) {
    std::this_thread::sleep_for(std::chrono::milliseconds(200));
  }
  return 0;
}

}  // namespace

int main(int argc, char** argv) {
  server::Settings settings{.data = server::UsualDataFolder()};
  bool for_games = false;
  for (int i = 1; i < argc; ++i) {
    const std::string_view option = argv[i];
    if (option == "--help") {
      fmt::print("{}", kHelp);
      return 0;
    }
    if (option == "--early") {
      settings.adjust = server::StartEarly;
      continue;
    }
    if (option == "--for-games") {
      for_games = true;
      continue;
    }
    if (i + 1 == argc) return Fail(fmt::format("{} says nothing to me; see --help", option));
    const std::string_view value = argv[++i];
    if (option == "--data") {
      settings.data = value;
    } else if (option == "--address") {
      settings.address = value;
    } else if (option == "--content") {
      settings.content = value;
    } else if (const auto port = base::ReadNumber<uint16_t>(value); option == "--port" && port) {
      settings.port = *port;
    } else {
      return Fail(fmt::format("{} {} says nothing to me; see --help", option, value));
    }
  }
  umask(077);  // the players' cafés are nobody else's business
  for (int signal : {SIGINT, SIGTERM}) std::signal(signal, [](int) { asked_to_end = 1; });
  try {
    return Serve(std::move(settings), for_games);
  } catch (const std::exception& error) {
    return Fail(error.what());
  }
}
