#include <fmt/format.h>
#include <malloc.h>
#include <sys/stat.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdint>
#include <cstdio>
#include <exception>
#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <thread>
#include <utility>

#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "server/early.h"
#include "server/server.h"
#include "server/store/data_folder.h"

namespace {

constexpr std::string_view kHelp =
    R"(brammelden-server stores the players' cafés and answers their games.

  --data DIR      folder of the cafés (default: brammelden/server in $XDG_DATA_HOME)
  --port P        default: any free port at the first start, then always the same
  --address A     address to listen on (default: 127.0.0.1, for this machine only)
  --content DIR   output of brammelden-content (default: content beside the program's folder)
  --for-games     ends when no program holds a shared lock on DIR/games any more
  --early         new players start past the first steps, with something of everything
  --help          prints this text

Prints "listening on ADDRESS:PORT" as soon as it is ready. If another server already uses the same folder, prints
that server's address and ends; fails if a different address or port was requested.
)";

constexpr std::string_view kThisMachine = "127.0.0.1";

volatile std::sig_atomic_t asked_to_end = 0;

int Fail(std::string_view what) {
  base::LogError("{}", what);
  return 2;
}

struct Options {
  server::Settings settings{.data = server::UsualDataFolder(), .address = ""};  // empty: not set
  bool for_games = false;
};

// The address at which the server of a data folder listens, or last did.
struct Place {
  std::string address;
  uint16_t port = 0;
};

std::optional<Place> ReadPlace(const std::filesystem::path& file) {
  const std::string text = base::ReadFile(file).value_or("");
  const size_t colon = text.rfind(':');
  const auto port = base::ReadNumber<uint16_t>(std::string_view(text).substr(colon + 1));
  if (!port) return std::nullopt;
  if (colon == text.npos) return Place{std::string(kThisMachine), *port};  // written by an older version
  return Place{base::Replace(base::Replace(text.substr(0, colon), "[", ""), "]", ""), *port};
}

// Another server uses this data folder. That is fine if it listens where this one should.
int LeaveTo(Place other, const server::Settings& asked) {
  const bool is_everywhere = server::IsEverywhere(other.address);
  if ((!asked.address.empty() && asked.address != other.address && !is_everywhere) ||
      (asked.port && asked.port != other.port)) {
    return Fail(fmt::format(
        "another server has these cafés, and listens on {}: end it first, or the game that started it",
        server::HostAndPort(other.address, other.port)));
  }
  if (is_everywhere) other.address = asked.address.empty() ? kThisMachine : asked.address;
  fmt::print("listening on {}\n", server::HostAndPort(other.address, other.port));
  return 0;
}

// Uses the same port as last time, unless it is taken.
std::unique_ptr<server::Server> OpenAgain(server::Settings settings, const std::optional<Place>& last) {
  if (last && !settings.port) {
    try {
      settings.port = last->port;
      return std::make_unique<server::Server>(settings);
    } catch (const std::exception&) {
      settings.port = 0;
    }
  }
  return std::make_unique<server::Server>(settings);
}

int Serve(Options options) {
  auto& [settings, for_games] = options;
  server::OpenDataFolder(settings.data);
  const auto file = settings.data / "port";
  for (int tries = 0; !server::Lock(settings.data / "lock"); ++tries) {
    if (const auto other = ReadPlace(file)) return LeaveTo(*other, settings);
    // The other server is still starting for the first time.
    if (tries == 100)
      return Fail(fmt::format("another server has {} and doesn't answer", settings.data.string()));
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
  }
  if (settings.address.empty()) settings.address = kThisMachine;
  const auto server = OpenAgain(settings, ReadPlace(file));
  const std::string place = server::HostAndPort(settings.address, server->Port());
  base::WriteFile(file, place);
  fmt::print("listening on {}\n", place);
  std::fflush(stdout);

  // The game that started the server holds its lock by now. If a new game starts while the server is ending,
  // it waits for this lock.
  while (!asked_to_end && !(for_games && server::Lock(settings.data / "games"))) {
    std::this_thread::sleep_for(std::chrono::milliseconds(200));
  }
  return 0;
}

// Signals that end the program cleanly, and signals that it ignores.
void SetSignals(bool for_games) {
  const auto end = [](int) { asked_to_end = 1; };
  std::signal(SIGTERM, end);
  // The server must outlive the terminal of the first game, if others are still running.
  if (for_games) setsid();
  for (int signal : {SIGINT, SIGHUP}) std::signal(signal, for_games ? SIG_IGN : end);
  std::signal(SIGXFSZ, SIG_IGN);  // treat a reached file size limit like a full disk
}

}  // namespace

int main(int argc, char** argv) {
  Options options;
  server::Settings& settings = options.settings;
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
      options.for_games = true;
      continue;
    }
    if (i + 1 == argc) return Fail(fmt::format("{}: unknown option or missing value; see --help", option));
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
      return Fail(fmt::format("{} {}: unknown option or invalid value; see --help", option, value));
    }
  }
  umask(077);                          // only the owner may read the players' data
  mallopt(M_MMAP_THRESHOLD, 1 << 20);  // return the memory of password hashes to the system immediately
  SetSignals(options.for_games);
  base::ShowTimes();
  try {
    return Serve(std::move(options));
  } catch (const std::exception& error) {
    return Fail(error.what());
  }
}
