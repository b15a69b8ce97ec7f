#include <fmt/format.h>
#include <malloc.h>
#include <sys/stat.h>
#include <unistd.h>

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
where that one listens, and ends. Asked for another place than that, it fails.
)";

constexpr std::string_view kThisMachine = "127.0.0.1";

volatile std::sig_atomic_t asked_to_end = 0;

int Fail(std::string_view what) {
  fmt::print(stderr, "brammelden-server: {}\n", what);
  return 2;
}

struct Options {
  server::Settings settings{.data = server::UsualDataFolder(), .address = ""};  // empty: nobody asked for one
  bool for_games = false;
};

// Where the server of a folder listens, or did last.
struct Place {
  std::string address;
  uint16_t port = 0;
};

std::optional<Place> ReadPlace(const std::filesystem::path& file) {
  const std::string text = base::ReadFile(file).value_or("");
  const size_t colon = text.rfind(':');
  const auto port = base::ReadNumber<uint16_t>(std::string_view(text).substr(colon + 1));
  if (!port) return std::nullopt;
  if (colon == text.npos) return Place{std::string(kThisMachine), *port};  // of a server before this one
  return Place{base::Replace(base::Replace(text.substr(0, colon), "[", ""), "]", ""), *port};
}

// Another server has these cafés. That is all right if it listens where this one should.
int LeaveTo(Place other, const server::Settings& asked) {
  const bool is_everywhere = server::IsEverywhere(other.address);
  if ((!asked.address.empty() && asked.address != other.address && !is_everywhere) ||
      (asked.port && asked.port != other.port)) {
    return Fail(fmt::format("another server has these cafés, and listens on {}: end it first",
                            server::HostAndPort(other.address, other.port)));
  }
  if (is_everywhere) other.address = asked.address.empty() ? kThisMachine : asked.address;
  fmt::print("listening on {}\n", server::HostAndPort(other.address, other.port));
  return 0;
}

// With the port of the last time, unless somebody else has it by now.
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
    // The other one is just starting for the first time.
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

  // Who started it has its lock by now. A game that comes later than the last one has left waits for its own
  // until this program is over.
  while (!asked_to_end && !(for_games && server::Lock(settings.data / "games"))) {
    std::this_thread::sleep_for(std::chrono::milliseconds(200));
  }
  return 0;
}

// What ends the program in good order, and what doesn't touch it.
void SetSignals(bool for_games) {
  const auto end = [](int) { asked_to_end = 1; };
  std::signal(SIGTERM, end);
  // With games it lives as long as the last of them, whatever becomes of the first one's terminal.
  if (for_games) setsid();
  for (int signal : {SIGINT, SIGHUP}) std::signal(signal, for_games ? SIG_IGN : end);
  std::signal(SIGXFSZ, SIG_IGN);  // a file that may grow no further is a full disk like any other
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
  umask(077);                          // the players' cafés are nobody else's business
  mallopt(M_MMAP_THRESHOLD, 1 << 20);  // the memory of whole files goes back at once
  SetSignals(options.for_games);
  try {
    return Serve(std::move(options));
  } catch (const std::exception& error) {
    return Fail(error.what());
  }
}
