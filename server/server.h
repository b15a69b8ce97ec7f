#pragma once
// The game's server, for players on this machine. In a test,
//
//   server::Server server({.adjust = server::StartEarly, .now = [] { return clock; }});
//   game.Connect(server.Url());
//
// starts a server on a free port that keeps everything in memory.

#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "base/content.h"
#include "base/ticks.h"

namespace server {

class Api;

// The server's address as written in URLs: "127.0.0.1:41234", "[::1]:41234".
std::string HostAndPort(std::string_view address, int port);
// True if a server with this address listens on all interfaces. Games can't use it to connect.
bool IsEverywhere(std::string_view address);

// Date and time in Japan, which determine the game's days.
base::DateTime JapanTime();

struct Settings {
  // The folder of the players' cafés; empty: they are kept in memory only.
  std::filesystem::path data = {};
  std::filesystem::path content = base::ContentFolder();
  std::string address = "127.0.0.1";
  int port = 0;  // 0: any free one
  // Called before the first request, to change how requests are answered.
  std::function<void(Api&)> adjust = {};
  // Called on any thread.
  std::function<base::DateTime()> now = JapanTime;
};

class Server {
 public:
  // Answers requests as soon as it is created. Throws if it can't start, because the port is taken or a table
  // has a mistake.
  explicit Server(Settings settings);
  // Finishes the current requests.
  ~Server();

  // "http://127.0.0.1:41234/"
  std::string Url() const;
  int Port() const;

  // While closed, nobody can log in.
  void CloseForMaintenance(bool closed);

 private:
  struct Parts;
  std::unique_ptr<Parts> parts_;
};

}  // namespace server
